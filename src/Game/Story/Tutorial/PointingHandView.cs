namespace Pallmere.Game.Story;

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
