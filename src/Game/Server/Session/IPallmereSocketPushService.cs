namespace Pallmere.Game.Server;

/// <summary>Listens for the server's pushes.</summary>
public interface IPallmereSocketPushService : IBaseService;
