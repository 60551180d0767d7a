namespace Pallmere.Game.Events;

/// <summary>Shows the marks over the tile event's board.</summary>
public interface ITileEventOverlayService : IBaseService;
