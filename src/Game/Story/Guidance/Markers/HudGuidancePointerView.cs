using Game.Utils;

namespace Pallmere.Game.Story;

/// <summary>Shows an arrow at the edge of the window for every highlighted object that isn't visible.</summary>
public sealed class HudGuidancePointerView : AbstractGuidancePointerView
{
    /// <summary>The space that an arrow needs, in canvas units.</summary>
    private const float Room = 110;

    [UiRef] public Template DirectionMarker = null!;

    private readonly Dictionary<EntityId, DirectionMarkerView> _activeDirectionMarkers = [];
    private SimplePool<DirectionMarkerView> _directionMarkerPool = null!;

    public IReadOnlyDictionary<EntityId, DirectionMarkerView> Markers => _activeDirectionMarkers;

    private Func<Vector2, bool> IsTaken => field ??= spot =>
        HudDock.Covers(spot + Canvas.Rectangle.Size / 2, Room) || GameWorldOverlayService.IsOnBubble(spot, Room);

    protected override IEnumerable<EntityId> MarkedEntities => _activeDirectionMarkers.Keys;

    protected override void OnLoaded() => _directionMarkerPool = CreatePool<DirectionMarkerView>(DirectionMarker);

    protected override void UpdateMarker(EntityId entity, UIHighlightService.HighlightData highlight, GuidedPlace place, bool isSeen)
    {
        if (isSeen || !highlight.AllowDirectionMarker)
        {
            DespawnMarker(entity);
            return;
        }

        if (!_activeDirectionMarkers.TryGetValue(entity, out var marker))
        {
            // The camera may be on its way to the object.
            if (ReferenceService.GameCamera!.IsCurrentlyMovingToTarget())
                return;
            marker = _activeDirectionMarkers[entity] = _directionMarkerPool.Spawn();
        }

        if (!marker.SceneObject.ActiveSelf)
            marker.ShowMarker(entity, place.Type, AssetCategory.Icon);
        marker.SetPointerTarget(place.Position, GetProjectedWorldPoint(place.Position), highlight.CameraMoveOffset, IsTaken);
    }

    protected override void DespawnMarker(EntityId entityId)
    {
        if (!_activeDirectionMarkers.Remove(entityId, out var marker) || !marker.IsAlive())
            return;
        marker.SceneObject.ActiveSelf = false;
        _directionMarkerPool.Despawn(marker);
    }
}
