/*
 * Enters the active tile event when its object in the world is clicked.
 */
namespace Pallmere.Game.Events;

public sealed class EventAreaTileEventStageEntranceView : EventEntranceView
{
    [Install] public ITileEventService TileEventService = null!;

    protected override void OnClicked() => TileEventService.EnterActiveTileEvent();
}
