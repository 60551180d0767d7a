namespace Pallmere.Game.Server;

/// <summary>Hands the server's pushes to whom they concern.</summary>
public interface IMultiplayerDataChangedService : IBaseService;
