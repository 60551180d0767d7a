using Game.Utils;

namespace Pallmere.Game.Story;

/// <summary>
/// A screen that shows markers for the highlighted entities. It is updated in every frame after the camera and the bubbles have moved.
/// </summary>
public abstract class AbstractGuidancePointerView : GameUiView
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IUIHighlightService UIHighlightService = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public HudDock HudDock = null!;
    [Install] public CropFarmingState CropFarmingState = null!;

    /// <summary>
    /// The angles in degrees by which an arrow can lean, so that nothing hides it and it hides no price of another object.
    /// </summary>
    protected static readonly float[] Leans = [0, 45, -45, 80, -80];

    /// <summary>The height at which an arrow points if nothing hides its object, as a share of the object's height.</summary>
    private const float HeightOfTip = 0.65f;

    protected abstract IEnumerable<EntityId> MarkedEntities { get; }

    private Camera Camera => ReferenceService.GameCamera!.Camera;

    /// <param name="place">The place of the entity, including the highlight's offset.</param>
    protected abstract void UpdateMarker(EntityId entity, UIHighlightService.HighlightData highlight, GuidedPlace place, bool isSeen);

    protected abstract void DespawnMarker(EntityId entityId);

    protected virtual void OnMarkersUpdated() { }

    protected override void OnOpenedView()
    {
        foreach (var entity in MarkedEntities.Where(entity => !UIHighlightService.IsHighlighted(entity)).ToList())
            DespawnMarker(entity);
        MessageHub.Subscribe<UIHighlightService.WorldObjectUiHighlightEvent>(OnWorldObjectHighlighted, this);
        TickProvider.Subscribe(UpdateObjectHighlight, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateEndOfFrame);
    }

    protected override void OnClosingView() => TickProvider.Unsubscribe(UpdateObjectHighlight, TriggerType.OncePerLateUpdateEndOfFrame);

    /// <summary>
    /// Returns the position relative to the middle of the canvas. A point behind the camera is moved in front of it first, because it would
    /// otherwise be mirrored.
    /// </summary>
    protected Vector2 GetProjectedWorldPoint(Vector3 point)
    {
        var eye = Camera.Transform;
        var depth = Vector3.Dot(eye.Forward, point - eye.Position);
        return ScreenSpaceUtil.WorldToVirtualCameraSpace(depth > 0 ? point : point - eye.Forward * (depth * 1.01f), Camera, Canvas);
    }

    protected static Vector2 TopOf(Rect bubble) => new(bubble.Center.X, bubble.Max.Y);

    protected SimplePool<T> CreatePool<T>(Template marker) where T : Component => new(() =>
    {
        var made = marker.Instantiate(SceneObject);
        made.ActiveSelf = false;
        return made.Get<T>()!;
    }, initialSize: 2);

    /// <summary>Returns whether the window shows the whole arrow. Its middle is measured from the middle of the canvas.</summary>
    protected bool HasRoomForArrow(EntityId entity, Vector2 middle) =>
        IsInView(middle, PositionMarkerView.ArrowRadius) && !IsOnOtherCard(entity, middle);

    private void UpdateObjectHighlight(float deltaTime)
    {
        if (ReferenceService.GameCamera == null)
            return;
        var frustum = new Frustum(Camera.ViewProjection);
        foreach (var (entity, highlight) in UIHighlightService.GetAllHighlights())
        {
            if (!GuidedPlace.TryFind(InfoService, entity, out var place) || CropFarmingState.Active && !IsFarmed(place.Type))
            {
                DespawnMarker(entity);
                continue;
            }

            place = place with { Position = place.Position + highlight.Offset.ToVector3() };
            var isSeen = frustum.Sees(new Bounds(place.Position, place.Size)) && !(highlight.AllowDirectionMarker && IsSignHidden(entity, highlight, place));
            UpdateMarker(entity, highlight, place, isSeen);
        }

        OnMarkersUpdated();
    }

    /// <summary>
    /// Returns whether things of this type are sown, harvested or fed. A player who is about to do that needs no arrow to anything else.
    /// </summary>
    private static bool IsFarmed(Key type) =>
        ZoneKeyLookUp.GetArchetype(type) is ZoneArchetype.FarmPlotType or ZoneArchetype.FeedingSlot;

    /// <summary>
    /// Returns whether the HUD, a card or the edge of the window hides the sign over the object. That is the arrow, or the bubble of a landmark,
    /// which has no arrow.
    /// </summary>
    private bool IsSignHidden(EntityId entity, UIHighlightService.HighlightData highlight, GuidedPlace place)
    {
        var bubble = GameWorldOverlayService.FindBubbleOf(entity);
        if (!highlight.AllowPositionMarker)
        {
            var sign = bubble?.Center ?? GetProjectedWorldPoint(place.Top) + PositionMarkerView.WayToArrow(0);
            return !IsInView(sign) || IsOnOtherCard(entity, sign);
        }

        var tip = bubble is { } area ? TopOf(area) : GetProjectedWorldPoint(place.Position + VectorMaths.Up * (place.Size.Y * HeightOfTip));
        foreach (var lean in Leans)
        {
            if (HasRoomForArrow(entity, tip + PositionMarkerView.WayToArrow(lean)))
                return !IsInView(tip);
        }

        return true;
    }

    /// <summary>Returns whether a place is in the window and beside the buttons of the HUD.</summary>
    private bool IsInView(Vector2 place, float margin = 0) =>
        new Rect(Canvas.Rectangle.Size / -2, Canvas.Rectangle.Size).Grow(-margin).Contains(place)
            && !HudDock.Covers(place + Canvas.Rectangle.Size / 2, margin);

    private bool IsOnOtherCard(EntityId entity, Vector2 place) =>
        GameWorldOverlayService.IsOnOtherCard(entity, place, PositionMarkerView.ArrowRadius);

    private void OnWorldObjectHighlighted(UIHighlightService.WorldObjectUiHighlightEvent message)
    {
        if (!message.Highlight)
            DespawnMarker(message.EntityId);
    }
}
