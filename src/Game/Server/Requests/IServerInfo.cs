namespace Pallmere.Game.Server;

/// <summary>The views' read access to what the server's answers have brought.</summary>
public interface IServerInfo;
