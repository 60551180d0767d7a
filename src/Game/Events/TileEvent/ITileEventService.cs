namespace Pallmere.Game.Events;

/// <summary>Runs the tile event.</summary>
public interface ITileEventService : IEventBaseService
{
    /// <summary>Opens the board, or says that the event isn't running.</summary>
    void EnterActiveTileEvent();
}
