namespace Pallmere.Game.Events;

/// <summary>Runs the tile event.</summary>
public interface ITileEventService : IBaseService;
