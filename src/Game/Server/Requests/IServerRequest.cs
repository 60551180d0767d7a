using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>Something to ask of the server that is no zone action. The record itself is the body of the post.</summary>
public interface IServerRequest
{
    /// <summary>What follows the server's address.</summary>
    string RequestEndpoint { get; }
}

/// <inheritdoc cref="IServerRequest"/>
public abstract record ServerRequest([property: JsonIgnore] string RequestEndpoint) : IServerRequest;

public sealed record NicknameUpdateRequest(string Nickname) : ServerRequest("/pallmere/account/updateNickname");
