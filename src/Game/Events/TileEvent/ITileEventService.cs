namespace Pallmere.Game.Events;

/// <summary>Runs the tile event.</summary>
public interface ITileEventService : IEventBaseService
{
    /// <summary>None unless the player's event runs and its board is loaded.</summary>
    TileEventSceneView? GetSceneView();

    /// <summary>Opens the board, or says that the event isn't running.</summary>
    void EnterActiveTileEvent();
}
