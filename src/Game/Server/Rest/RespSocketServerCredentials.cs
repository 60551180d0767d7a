namespace Pallmere.Game.Server;

/// <summary>This isn't a record, because the text of a record would contain the token.</summary>
public sealed class RespSocketServerCredentials
{
    public string? SocketServerUrl { get; init; }
    public string? SocketServerToken { get; init; }
}
