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

public sealed record NicknameUpdateRequest(string Nickname) : ServerRequest("/pallmere/account/updateNickname");
