/*
 * Shows the time that one point of energy takes, with either a progress bar towards the next point
 * or, when the energy is full, the current and the greatest amount. Fill draws the first state,
 * and once the screen is open a tick redraws it every second of game time until closing
 * unsubscribes it. ZoneType decides whether the main or the rift's energy service supplies the
 * numbers. The pass's own countdown runs separately through its timer, which starts and stops with
 * the same two hooks.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows how fast energy regenerates, and what the energy pass would change.</summary>
public sealed class EnergyTooltipView : GameTooltipView
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IEnergyViewService MainEnergy = null!;
    [Install] public IRiftEnergyViewService RiftEnergy = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public TimerView CooldownView = null!;
    [UiRef] public SceneObject CooldownProgress = null!;
    [UiRef] public SceneObject OverfillEnergyContainer = null!;
    [UiRef] public Label OverfillText = null!;
    [UiRef] public SceneObject EnergyPassContainer = null!;
    [UiRef] public SceneObject EnergyPassNoPassContainer = null!;
    [UiRef] public SceneObject EnergyPassTimerContainer = null!;
    [UiRef] public Button ShowEnergyPass = null!;
    [UiRef] public TimerWithColor GoldenPassTimer = null!;
    public Color BoostColor;
    public Color NormalColor;
    public PanelStyle ProgressBarBoost = null!;
    public PanelStyle ProgressBarNormal = null!;

    /// <summary>In a rift, the same bar shows the rift's energy, which no pass affects.</summary>
    private IEnergyViewService EnergyViewService => ZoneType == Key.RiftEnergy ? RiftEnergy : MainEnergy;

    private IZoneGoldenPassEventInfo Pass => Player.GoldenPassEvents;

    protected override void OnLoaded() => ShowEnergyPass.Clicked.Add(OnShowEnergyPass);

    protected override void Fill() => UpdateView(0);

    protected override void OnOpenedView()
    {
        TickProvider.Subscribe(UpdateView, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime);
        // The function is evaluated anew for the timer, so an event that ends while the tooltip is
        // open yields zero instead of a query for an event that isn't there.
        GoldenPassTimer.StartTimerUpdate(() => Pass.HasActiveEvent() ? Pass.GetTimeUntilActiveEventEnd(Now) : TimeSpan.Zero);
    }

    protected override void OnClosingView()
    {
        // Needs the same handler and trigger type as the subscription. Otherwise the tick would go
        // on updating a closed screen.
        TickProvider.Unsubscribe(UpdateView, TriggerType.OncePerSecondGameTime);
        GoldenPassTimer.StopTimerUpdate();
    }

    /// <summary>
    /// The elapsed time isn't used. Every call reads the services afresh, which is why Fill can
    /// pass 0.
    /// </summary>
    private void UpdateView(float deltaTime)
    {
        // In a rift this is false, which also turns off the boost colours, the faster bar and the
        // pass's container below.
        var hasEvent = EnergyViewService == MainEnergy && Pass.HasActiveEvent();
        // Less than one missing point counts as full, and so does a negative number, when the
        // energy exceeds its maximum.
        var isFull = EnergyViewService.GetMissingEnergy() < 1;
        var isFaster = hasEvent && Pass.IsRegenTimeReduced(Now);
        var perPoint = TimeSpan.FromSeconds(EnergyViewService.GetEnergyFillDuration(Now));
        OverfillEnergyContainer.ActiveSelf = isFull;
        CooldownProgress.ActiveSelf = !isFull;
        if (isFull)
        {
            OverfillText.Text = $"{EnergyViewService.GetEnergyDisplayed()}/{EnergyViewService.GetMaxEnergy()}";
            OverfillText.Color = hasEvent && Pass.IsEnergyStorageCapIncreased(Now) ? BoostColor : NormalColor;
        }
        else
        {
            CooldownView.UpdateProgressBar(EnergyViewService.GetDurationToNextEnergyGeneration(Now), perPoint);
            CooldownProgress.Find("Fill")!.Get<Panel>()!.Style = isFaster ? ProgressBarBoost : ProgressBarNormal;
        }

        // Stands outside the branches because the time per point is shown even when the energy is
        // full.
        CooldownView.UpdateTimer(perPoint);
        CooldownView.TimeLeftText.Color = isFaster ? BoostColor : NormalColor;
        // Without an unlocked pass, the offer appears only while the shop is active. With an
        // unlocked one, the shop doesn't matter.
        EnergyPassContainer.ActiveSelf = hasEvent && Pass.HasEnergyBoost() && (Pass.IsEnergyPassUnlocked() || ShopServiceWrapper.IsActive);
        // Reads back the value set just above, so a hidden container also counts as not unlocked.
        // Exactly one of the two inner states is then active.
        var isUnlocked = EnergyPassContainer.ActiveSelf && Pass.IsEnergyPassUnlocked();
        EnergyPassTimerContainer.ActiveSelf = isUnlocked;
        EnergyPassNoPassContainer.ActiveSelf = !isUnlocked;
    }

    private void OnShowEnergyPass()
    {
        CloseView();
        DeepLinkGuidanceService.GuideMeTo(Key.EnergyPassRewardIncreaseStorageCap);
    }
}
