namespace Pallmere.Game.Server;

/// <summary>The one socket over which pushes and chat arrive.</summary>
public interface IStompSocketService : IBaseService;
