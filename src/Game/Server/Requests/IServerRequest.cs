using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>A request to the server that isn't an action in the game. The record itself is the body.</summary>
public interface IServerRequest
{
    /// <summary>The path of the request, which follows the address of the server.</summary>
    string RequestEndpoint { get; }
}

/// <inheritdoc cref="IServerRequest"/>
public abstract record ServerRequest([property: JsonIgnore] string RequestEndpoint) : IServerRequest;

/// <summary>
/// A request that is never repeated, and that fails if it can't be sent soon, because the player is waiting for the result.
/// </summary>
public abstract record PromptRequest(string RequestEndpoint) : ServerRequest(RequestEndpoint);

/// <summary>
/// A request that changes something on the server, and so is never repeated. If its answer is lost, nobody knows whether the change was
/// made, and the game loads its state again.
/// </summary>
public abstract record ChangeRequest(string RequestEndpoint) : PromptRequest(RequestEndpoint);

/// <summary>A change to the farm itself. A refusal is announced in the same words wherever the player has asked for it.</summary>
public abstract record FarmChangeRequest(string RequestEndpoint) : ChangeRequest(RequestEndpoint);

public sealed record NicknameUpdateRequest(string Nickname) : ChangeRequest("/pallmere/account/updateNickname");
