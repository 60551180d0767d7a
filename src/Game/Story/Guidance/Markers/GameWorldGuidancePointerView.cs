using Game.Utils;

namespace Pallmere.Game.Story;

/// <summary>
/// Shows an arrow at every visible highlighted object, at a point where the object can be clicked. An object in the fog gets a bubble with
/// a question mark, and an object behind something else gets a bubble with its picture.
/// </summary>
public sealed class GameWorldGuidancePointerView : AbstractGuidancePointerView
{
    private const float LeastLift = 2;

    /// <summary>The seconds between two checks of whether an object is visible.</summary>
    private const float LookInterval = 0.2f;

    // The seconds between two checks of a hidden object. They are longer, because it takes many rays to be sure that an object isn't
    // visible.
    private const float HiddenLookInterval = 0.6f;

    [Install] public IPlainSight PlainSight = null!;

    [UiRef] public Template PositionMarker = null!;
    [UiRef] public Template HiddenMarker = null!;

    private readonly Dictionary<EntityId, PositionMarkerView> _markers = [];
    private readonly Dictionary<EntityId, (double Until, bool IsHidden, Vector3? Spot)> _looks = [];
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
        if (!isSeen || !highlight.AllowPositionMarker)
        {
            DespawnMarker(entity);
            return;
        }

        Vector3? spot = null;
        var bubble = GameWorldOverlayService.FindBubbleOf(entity);
        var isHidden = highlight.ShowHiddenMarker
            || bubble == null && (IsHidden(entity, out spot) || IsUnderBubble(GetProjectedWorldPoint(spot ?? place.Top)));
        if (_markers.TryGetValue(entity, out var old) && old is HiddenPositionMarkerView != isHidden)
            DespawnMarker(entity);
        if (!_markers.TryGetValue(entity, out var marker))
        {
            marker = SpawnPositionMarker(entity, isHidden, place.Size);
            (marker as HiddenPositionMarkerView)?.ShowPicture(highlight.ShowHiddenMarker ? null : place.Type);
        }

        if (isHidden)
            marker.SetMarkerTarget(GetProjectedWorldPoint(place.Position + VectorMaths.Up * LeastLift));
        else if (bubble is { } area)
            marker.SetMarkerTarget(TopOf(area));
        else
            marker.SetMarkerTarget(GetProjectedWorldPoint(spot ?? place.Top));
        marker.Lean = FindLean(marker);
    }

    /// <summary>The lowest marker on the screen is the nearest one, so it is drawn last.</summary>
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
        _looks.Remove(entityId);
        if (!_markers.Remove(entityId, out var marker) || !marker.IsAlive())
            return;
        marker.ShowMarker(false);
        PoolOf(marker is HiddenPositionMarkerView).Despawn(marker);
    }

    private float FindLean(PositionMarkerView marker)
    {
        float? second = null;
        foreach (var lean in Leans)
        {
            var arrow = marker.MiddleOfArrow(lean);
            if (!HasRoomForArrow(marker.Entity, arrow))
                continue;
            if (!GameWorldOverlayService.IsOnBubble(arrow, PositionMarkerView.ArrowRadius))
                return lean;
            second ??= lean;
        }

        return second ?? 0;
    }

    /// <summary>
    /// Returns whether an arrow would point at the bubble of another object. The costs that rise from a plot during farming don't count,
    /// because they only pass over the next one.
    /// </summary>
    private bool IsUnderBubble(Vector2 tip) => !CropFarmingState.Active && GameWorldOverlayService.IsOnBubble(tip, margin: 1);

    private bool IsHidden(EntityId entity, out Vector3? spot)
    {
        if (!_looks.TryGetValue(entity, out var look) || Time.SinceStart >= look.Until)
        {
            var isHidden = PlainSight.IsHidden(entity, out var found);
            _looks[entity] = look = (Time.SinceStart + (isHidden ? HiddenLookInterval : LookInterval), isHidden, found);
        }

        spot = look.Spot;
        return look.IsHidden;
    }

    private PositionMarkerView SpawnPositionMarker(EntityId entity, bool isHidden, Vector3 size)
    {
        var marker = _markers[entity] = PoolOf(isHidden).Spawn();
        marker.Entity = entity;
        marker.ShowSelectionMarkerAtTarget(size);
        _hasNewMarker = true;
        return marker;
    }

    private SimplePool<PositionMarkerView> PoolOf(bool isHidden) => isHidden ? _hiddenMarkerPool : _positionMarkerPool;
}
