namespace Pallmere.Game.Story;

/// <param name="ElementToPointTo">An element of a screen or an object in the world.</param>
/// <param name="Offset">The offset in canvas units.</param>
/// <param name="ShowHighlightVfx">Whether a ring appears first, and the hand a moment later.</param>
public sealed record TutorialHighlightViewData(
    Transform ElementToPointTo, Vector2 Offset, bool MirrorX, bool MirrorY, float RotationDegrees, bool ShowHighlightVfx) : IUiData;

/// <summary>A screen with a hand that follows its target when the target or the camera moves.</summary>
public abstract class PointingHandView : GameUiView
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The hand. The tip of its finger is in the middle of this rectangle.</summary>
    [UiRef] public Rectangle HandTransform = null!;

    /// <summary>The positions at which the hand points, in pixels of the window.</summary>
    public IEnumerable<Vector2> Targets => Points.OfType<Vector2>().Select(
        point => ScreenSpaceUtil.VirtualSpaceToDeviceSpace(ScreenSpaceUtil.VirtualCameraToVirtualSpace(point, Canvas), Canvas));

    /// <summary>The positions at which the hand points, relative to the middle of the canvas.</summary>
    protected abstract Vector2?[] Points { get; }

    protected abstract void AlignToTargetTransform(float deltaTime);

    protected override void OnOpeningView() =>
        TickProvider.Subscribe(AlignToTargetTransform, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateAfterCamera);

    protected override void OnClosingView() => TickProvider.Unsubscribe(AlignToTargetTransform, TriggerType.OncePerLateUpdateAfterCamera);

    /// <summary>Returns the position of a target, or null if it doesn't exist any more or is hidden.</summary>
    protected Vector2? PlaceOf(Transform? target) => target switch
    {
        null or { SceneObject.IsActive: false } => null,
        Rectangle element => ScreenSpaceUtil.DeviceSpaceToVirtualCameraSpace(
            element.SceneObject.GetInParents<UiCanvas>().ToPixel(element.ToWorldPoint(new Vector3(element.Rect.Center, 0))), Canvas),
        _ => ScreenSpaceUtil.WorldToVirtualCameraSpace(target.Position, GameWorldReferenceService.GameCamera!.Camera, Canvas),
    };

    /// <summary>Moves an element to a place, or hides it if there is none.</summary>
    protected static void Put(Rectangle element, Vector2? place)
    {
        element.SceneObject.ActiveSelf = place != null;
        if (place is { } point && Vector2.Distance(point, element.AnchoredPosition) > 0.01f)
            element.AnchoredPosition = point;
    }
}

/// <summary>A hand that taps on a target or pulls at it.</summary>
public sealed class TutorialHighlightView : PointingHandView
{
    private const float HandSize = 220;

    [UiRef] public Rectangle HighlightVfx = null!;
    public float HandPointerDelay = 0.3f;

    private TutorialHighlightViewData? _data;
    private double _handComesAt;

    protected override Vector2?[] Points => [PlaceOf(_data?.ElementToPointTo)];

    public override void SetInitialData(IUiData? data)
    {
        _data = (TutorialHighlightViewData)data!;
        _handComesAt = Time.Now + (_data.ShowHighlightVfx ? HandPointerDelay : 0);
        HandTransform.LocalRotation = Rotation.Euler(0, 0, _data.RotationDegrees);
        AlignToTargetTransform(0);
    }

    protected override void AlignToTargetTransform(float deltaTime)
    {
        if (_data == null)
            return;
        var anchor = PlaceOf(_data.ElementToPointTo);
        // Near the right or lower edge the hand is mirrored, because it would otherwise be outside the window.
        var room = ScreenSpaceUtil.GetVirtualCameraSpaceSize(Canvas) / 2 - new Vector2(HandSize);
        HandTransform.LocalScale =
            new Vector3(_data.MirrorX || anchor?.X > room.X ? -1 : 1, _data.MirrorY || anchor?.Y < -room.Y ? -1 : 1, 1);
        Put(HighlightVfx, _data.ShowHighlightVfx ? anchor : null);
        Put(HandTransform, Time.Now >= _handComesAt ? anchor + _data.Offset : null);
    }
}
