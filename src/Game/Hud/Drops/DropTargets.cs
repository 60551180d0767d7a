namespace Pallmere.Game.Hud;

/// <summary>A place where flying goods can land while it is switched on.</summary>
public abstract class TargetItemBase : Component
{
    [Install] public IMessageHubService MessageHub = null!;

    public ZoneTypeNames.Group ResourceCategory;
    public Key SubType;

    /// <summary>Whether only its own type may land here, and not the whole category.</summary>
    public bool ForceSpecificId;

    /// <summary>If there are several targets, goods fly to the one with the lowest number.</summary>
    public int PriorityOrder;

    public Action? OnSourceArrivedAction { get; set; }

    /// <summary>Whether goods that land here are being spent, so that no counter may rise.</summary>
    protected virtual bool IsPayment => false;

    /// <summary>Returns the distance from an icon to this target, in canvas units.</summary>
    public abstract Vector2 GetSourceOffset(UiCanvas canvas, Rect itemRect);

    public void OnSourceArrived(MovingItemResource source)
    {
        MessageHub.Publish(new ResourceDropArrivedEvent(source.SubGroup, IsPayment ? 0 : source.Amount));
        ShowArrival();
        OnSourceArrivedAction?.Invoke();
    }

    protected abstract void ShowArrival();

    protected override void OnEnabled() => ItemManager.RegisterTarget(this);

    protected override void OnDisabled() => ItemManager.UnregisterTarget(this);
}

/// <summary>An element of a screen on which goods can land.</summary>
public sealed class BrellowResourceDropTarget : TargetItemBase
{
    /// <summary>The animation for goods that land. Without one, the element swells for a moment.</summary>
    [UiRef(Optional = true)] public SimpleUiAnimation? OnSourceArrivedAnimation;

    /// <summary>Whether the parent swells instead of the element, for one of several targets inside a button.</summary>
    public bool SwellsParent;

    public override Vector2 GetSourceOffset(UiCanvas canvas, Rect itemRect) =>
        ScreenSpaceUtil.RectTransformToVirtualCameraSpace((Rectangle)Transform, canvas, Vector2.Zero) - itemRect.Center;

    protected override void ShowArrival()
    {
        if (OnSourceArrivedAnimation != null)
            OnSourceArrivedAnimation.Play(backwards: false);
        else
            UiHelperUtils.PunchScaleFeedback(SwellsParent ? SceneObject.Parent!.Transform : Transform);
    }
}

/// <summary>An object in the world on which goods can land.</summary>
public sealed class BrellowResourceWorldDropTarget : TargetItemBase
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    /// <summary>The distance from the object to the place where goods land, in world units.</summary>
    public Vector3 Offset;
    public float ShakeFeedbackTime = 0.5f;
    public Vector3 ShakeForce = new(0, 0.15f, 0);

    protected override bool IsPayment => true;

    public override Vector2 GetSourceOffset(UiCanvas canvas, Rect itemRect) =>
        ScreenSpaceUtil.WorldToVirtualCameraSpace(
            Transform.Position + Offset, GameWorldReferenceService.GameCamera!.Camera, canvas) - itemRect.Min;

    protected override void ShowArrival()
    {
        if (ShakeForce.LengthSquared() < 1e-10f || ShakeFeedbackTime <= 0)
            return;
        Tween.KillAll(SceneObject, complete: true);
        Transform.PunchScale(ShakeForce, ShakeFeedbackTime).Play();
    }
}
