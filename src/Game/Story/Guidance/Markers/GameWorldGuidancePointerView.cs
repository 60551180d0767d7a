using Game.Utils;

namespace Pallmere.Game.Story;

/// <summary>Hangs an arrow over every highlighted object in view, or a question mark where it lies in the fog.</summary>
public sealed class GameWorldGuidancePointerView : AbstractGuidancePointerView
{
    private const float LeastLift = 2;

    /// <summary>Canvas units by which the arrow makes room for its object's bubble.</summary>
    private const float BubbleHeight = 230;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;

    [UiRef] public Template PositionMarker = null!;
    [UiRef] public Template HiddenMarker = null!;

    private readonly Dictionary<EntityId, PositionMarkerView> _markers = [];
    private SimplePool<PositionMarkerView> _positionMarkerPool = null!;
    private SimplePool<PositionMarkerView> _hiddenMarkerPool = null!;
    private bool _hasNewMarker;

    public IReadOnlyDictionary<EntityId, PositionMarkerView> Markers => _markers;

    protected override IEnumerable<EntityId> MarkedEntities => _markers.Keys;

    protected override void OnLoaded()
    {
        _positionMarkerPool = CreatePool<PositionMarkerView>(PositionMarker);
        _hiddenMarkerPool = CreatePool<PositionMarkerView>(HiddenMarker);
    }

    protected override void UpdateMarker(EntityId entity, UIHighlightService.HighlightData highlight, GuidedPlace place, bool isSeen)
    {
        // While this screen was closed, the entity may have got a highlight of the other kind.
        if (!isSeen || _markers.TryGetValue(entity, out var old) && old is HiddenPositionMarkerView != highlight.ShowHiddenMarker)
            DespawnMarker(entity);
        if (!isSeen || !highlight.AllowPositionMarker)
            return;
        if (!_markers.TryGetValue(entity, out var marker))
            marker = SpawnPositionMarker(entity, highlight.ShowHiddenMarker, place.Size);
        var lift = highlight.ShowHiddenMarker ? LeastLift : MathF.Max(place.Size.Y, LeastLift);
        var top = GetProjectedWorldPoint(place.Position + VectorMaths.Up * lift);
        marker.SetMarkerTarget(HasBubble(entity) ? top with { Y = BubbleHeight + GetProjectedWorldPoint(place.Top).Y } : top);
    }

    /// <summary>The lowest marker on the screen is the nearest, and is drawn last.</summary>
    protected override void OnMarkersUpdated()
    {
        if (!_hasNewMarker)
            return;
        _hasNewMarker = false;
        foreach (var marker in _markers.Values.OrderByDescending(static marker => marker.Transform.LocalPosition.Y))
            marker.SceneObject.SiblingIndex = int.MaxValue;
    }

    protected override void DespawnMarker(EntityId entityId)
    {
        if (!_markers.Remove(entityId, out var marker) || !marker.IsAlive())
            return;
        marker.ShowMarker(false);
        PoolOf(marker is HiddenPositionMarkerView).Despawn(marker);
    }

    private bool HasBubble(EntityId entity)
    {
        var bubbles = GameWorldOverlayService.GetOverlayEntities();
        for (var i = 0; i < bubbles.Count; i++)
        {
            if (bubbles[i].Id.EntityId == entity && !bubbles[i].Unregister)
                return true;
        }

        return false;
    }

    private PositionMarkerView SpawnPositionMarker(EntityId entity, bool showHiddenMarker, Vector3 size)
    {
        var marker = _markers[entity] = PoolOf(showHiddenMarker).Spawn();
        marker.Entity = entity;
        marker.ShowSelectionMarkerAtTarget(size);
        _hasNewMarker = true;
        return marker;
    }

    private SimplePool<PositionMarkerView> PoolOf(bool isHidden) => isHidden ? _hiddenMarkerPool : _positionMarkerPool;
}
