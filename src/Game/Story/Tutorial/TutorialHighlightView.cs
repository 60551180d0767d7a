namespace Pallmere.Game.Story;

/// <param name="ElementToPointTo">An element of a screen, or an object of the world.</param>
/// <param name="Offset">Canvas units.</param>
/// <param name="ShowHighlightVfx">A ring comes first, and the hand a moment later.</param>
public sealed record TutorialHighlightViewData(
    Transform ElementToPointTo, Vector2 Offset, bool MirrorX, bool MirrorY, float RotationDegrees, bool ShowHighlightVfx) : IUiData;

/// <summary>A screen with a hand that stays on its target while that or the camera moves.</summary>
public abstract class PointingHandView : GameUiView
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>Its middle is the finger's tip.</summary>
    [UiRef] public Rectangle HandTransform = null!;

    /// <summary>Where it points at, in pixels of the window.</summary>
    public IEnumerable<Vector2> Targets => Points.OfType<Vector2>().Select(
        point => ScreenSpaceUtil.VirtualSpaceToDeviceSpace(ScreenSpaceUtil.VirtualCameraToVirtualSpace(point, Canvas), Canvas));

    /// <summary>From the canvas's middle.</summary>
    protected abstract Vector2?[] Points { get; }

    protected abstract void AlignToTargetTransform(float deltaTime);

    protected override void OnOpeningView() =>
        TickProvider.Subscribe(AlignToTargetTransform, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdateAfterCamera);

    protected override void OnClosingView() => TickProvider.Unsubscribe(AlignToTargetTransform, TriggerType.OncePerLateUpdateAfterCamera);

    /// <summary>None for a target that is gone or hidden.</summary>
    protected Vector2? PlaceOf(Transform? target) => target switch
    {
        null or { SceneObject.IsActive: false } => null,
        Rectangle element => ScreenSpaceUtil.DeviceSpaceToVirtualCameraSpace(
            element.SceneObject.GetInParents<UiCanvas>().ToPixel(element.ToWorldPoint(new Vector3(element.Rect.Center, 0))), Canvas),
        _ => ScreenSpaceUtil.WorldToVirtualCameraSpace(target.Position, GameWorldReferenceService.GameCamera!.Camera, Canvas),
    };

    /// <summary>Nowhere hides it.</summary>
    protected static void Put(Rectangle element, Vector2? place)
    {
        element.SceneObject.ActiveSelf = place != null;
        if (place is { } point && Vector2.Distance(point, element.AnchoredPosition) > 0.01f)
            element.AnchoredPosition = point;
    }
}

/// <summary>The hand that taps on one target, or pulls at it.</summary>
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
        // Near the right or the lower edge the hand comes from the other side, or it would hang outside the window.
        var room = ScreenSpaceUtil.GetVirtualCameraSpaceSize(Canvas) / 2 - new Vector2(HandSize);
        HandTransform.LocalScale =
            new Vector3(_data.MirrorX || anchor?.X > room.X ? -1 : 1, _data.MirrorY || anchor?.Y < -room.Y ? -1 : 1, 1);
        Put(HighlightVfx, _data.ShowHighlightVfx ? anchor : null);
        Put(HandTransform, Time.Now >= _handComesAt ? anchor + _data.Offset : null);
    }
}
