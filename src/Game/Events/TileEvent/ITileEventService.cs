namespace Pallmere.Game.Events;

/// <summary>Controls the Truffle Hunt on the client.</summary>
public interface ITileEventService : IEventBaseService
{
    /// <summary>Returns the board, or null unless the player's event is running and its board is loaded.</summary>
    TileEventSceneView? GetSceneView();

    /// <summary>Opens the board, or tells the player that the event isn't running.</summary>
    void EnterActiveTileEvent();
}
