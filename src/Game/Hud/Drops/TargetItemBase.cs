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
