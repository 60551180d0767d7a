namespace Pallmere.Game.Events;

/// <summary>The common part of both tabs. They sell the lanes of the pass, and tell the screen when something can be celebrated.</summary>
public abstract class GoldenPassTabView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IShopServiceWrapper ShopService = null!;

    [UiRef] public GamePassButtonView BuyEnergyPassButtonView = null!;
    [UiRef] public GamePassButtonView BuyGoldenPassButtonView = null!;

    public event Action? EnergyPassUnlockRequest;

    public event Action? GoldenPassUnlockRequest;

    public event Action? RewardingEventHappened;

    /// <summary>
    /// The state that the screen shows, which is set each time it opens. The service drops its own copy at the end of a season, a moment
    /// before the screen closes.
    /// </summary>
    public GoldenPassViewModel Model { get; set; } = null!;

    protected IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    public virtual void OnLoaded()
    {
        BuyEnergyPassButtonView.GamePassButtonClickedEvent += () => EnergyPassUnlockRequest?.Invoke();
        BuyGoldenPassButtonView.GamePassButtonClickedEvent += () => GoldenPassUnlockRequest?.Invoke();
    }

    public abstract void ApplyNewEventModel();

    public virtual void Hide()
    {
        SceneObject.ActiveSelf = false;
        MessageHub.Forget(this);
    }

    protected void Appear()
    {
        SceneObject.ActiveSelf = true;
        MessageHub.Subscribe<CashShopPurchaseCompleteEvent>(OnPurchaseCompletedEvent, this);
    }

    protected void Cheer() => RewardingEventHappened?.Invoke();

    /// <summary>Runs the action in the next late update, unless the tab was destroyed by then.</summary>
    protected void InNextLateUpdate(Action action) => TickProvider.TriggerDelayed(() =>
    {
        if (this.IsAlive() && IsRunning && Pass.HasActiveEvent())
            action();
    });

    protected bool ShowsPaidLanes => ShopService.ShowsPassLane(Model.IsEnergyPassUnlocked || Model.IsGoldenPassUnlocked);

    protected void UpdateBuyButtons()
    {
        BuyEnergyPassButtonView.SceneObject.ActiveSelf = BuyGoldenPassButtonView.SceneObject.ActiveSelf = ShowsPaidLanes;
        BuyEnergyPassButtonView.UpdateView(Model.IsEnergyPassPendingPurchase, Model.IsEnergyPassUnlocked);
        BuyGoldenPassButtonView.UpdateView(Model.IsGoldenPassPendingPurchase, Model.IsGoldenPassUnlocked);
    }

    private void OnPurchaseCompletedEvent(CashShopPurchaseCompleteEvent purchase)
    {
        if (purchase.OfferId != Pass.GetEnergyPassShopOfferId() && purchase.OfferId != Pass.GetGoldenPassShopOfferId())
            return;
        Model.UpdatePassUnlocks();
        UpdateBuyButtons();
    }
}
