/*
 * Keeps the location of the visible event that ends next below this object, and rebuilds it when
 * the event service returns a different template. Without a template the anchor stays empty.
 */
namespace Pallmere.Game.World;

/// <summary>Holds the location of the one event that the map shows. The location updates itself.</summary>
public sealed class WorldMapEventAnchor : Component
{
    private Template? _shown;

    [Install] public ISeasonalEventService SeasonalEventService = null!;

    public void UpdateEventButton()
    {
        var wanted = SeasonalEventService.GetWorldMapStagePrefab(SeasonalEventService.GetNextEndingVisibleEventTypeInWorldMap() switch
        {
            Key.MazeEvent => Events.SeasonalEventService.EventType.MazeEvent,
            Key.TileEvent => Events.SeasonalEventService.EventType.TileEvent,
            Key.TimedStageEvent => Events.SeasonalEventService.EventType.TimedStageEvent,
            _ => Events.SeasonalEventService.EventType.None,
        });
        if (wanted == _shown)
            return;
        // The children must vanish at once, because the loop looks for the last child until none
        // is left.
        while (SceneObject.Children is [.., var last])
            last.DestroyNow();
        (_shown = wanted)?.Instantiate(SceneObject);
    }
}
