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
    private DirectionMarkerView? _placedMarker;

    public IReadOnlyDictionary<EntityId, DirectionMarkerView> Markers => _activeDirectionMarkers;

    private Func<Vector2, bool> IsUnderHud => field ??= spot => HudDock.Covers(spot + Canvas.Rectangle.Size / 2, Room);

    private Func<Vector2, bool> IsTaken => field ??= spot => GameWorldOverlayService.IsOnBubble(spot, Room) || IsOnEarlierMarker(spot);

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
        _placedMarker = marker;
        marker.SetPointerTarget(place.Position, GetProjectedWorldPoint(place.Position), highlight.CameraMoveOffset, IsUnderHud, IsTaken);
    }

    protected override void DespawnMarker(EntityId entityId)
    {
        if (!_activeDirectionMarkers.Remove(entityId, out var marker) || !marker.IsAlive())
            return;
        marker.SceneObject.ActiveSelf = false;
        _directionMarkerPool.Despawn(marker);
    }
    /// <summary>Each marker only makes way for those before it. Otherwise two markers would drive each other back and forth.</summary>
    private bool IsOnEarlierMarker(Vector2 spot)
    {
        foreach (var marker in _activeDirectionMarkers.Values)
        {
            if (marker == _placedMarker)
                return false;
            if (marker.IsNear(spot))
                return true;
        }

        return false;
    }
}
