/*
 * Drives the open panel: it shows the time left, keeps the skip price current and carries out the
 * payment. OnLoaded must come first because it supplies the close callback. Begin then sets the
 * object and its process, and OnOpened starts a tick that refreshes the price each second until
 * OnClosing. Both skip buttons go through PayForSkip to OnSkipTimeAccepted, which publishes the
 * skip and closes the panel. OnClosed reads _timerSkipped to tell a skip from a decline.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows what an object is doing and for how long, and sells the rest of the time.</summary>
public sealed partial class SkipTimerView : Component
{
    private const string IsVisible = "ActionPanelIsVisible";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    [UiRef] public Animator Animator = null!;
    [UiRef] public CooldownView CooldownView = null!;
    [UiRef] public ProductionBoostOverlayView ProductionBoostView = null!;
    [UiRef] public SceneObject ButtonGroup = null!;
    [UiRef] public PremiumButtonView SkipTimerButton = null!;
    [UiRef] public CostButtonWidget UseConsumableButton = null!;
    [UiRef] public CostButtonWidget RefuelButton = null!;

    /// <summary>The height above the object at which the camera looks from its greatest distance, in world units.</summary>
    public float MinZoomYOffset = 4;

    /// <summary>The height above the object at which the camera looks from its smallest distance.</summary>
    public float MaxZoomYOffset = 2;

    public float MoveToPositionDuration = 0.25f;

    /// <summary>
    /// Set once in OnLoaded, while the two callbacks below are replaced by Begin for each object.
    /// </summary>
    private Action _onCloseCallback = null!;
    private Action? _onAcceptCallback;
    private Action? _onDeclineCallback;
    private EntityId _entityId;
    private ProcessId _processId;
    private Key _worldObjectZoneType;
    private bool _timerSkipped;

    private DateTime Now => TimeService.GetDateTimeNow();

    private IZoneStageDataProvider Stage => InfoService.Stage;

    public void OnLoaded(Action close)
    {
        _onCloseCallback = close;
        // Added here and not in Begin, since adding it for each shown object would start several
        // payments with one click.
        SkipTimerButton.PremiumButton.Clicked.Add(PayWithHardCurrencyButtonClicked);
    }

    public void OnOpened()
    {
        Animator.SetBool(IsVisible, true);
        TickProvider.Subscribe(OnTick, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    public void OnClosing()
    {
        Animator.SetBool(IsVisible, false);
        CooldownView.StopUpdate();
        // Ends the subscription made in OnOpened; otherwise the price would still be updated for a
        // closed panel.
        TickProvider.Unsubscribe(OnTick, TriggerType.OncePerSecondRealTime);
    }

    public void OnClosed()
    {
        if (!_timerSkipped)
        {
            // Any close without a skip counts as a decline. The selection is cleared only if it is
            // still this object, so that a newly selected one keeps it.
            _onDeclineCallback?.Invoke();
            if (WorldObjectSelectionService.IsSelected(_entityId))
                WorldObjectSelectionService.DeselectGameWorldObject();
        }

        MessageHub.Publish(new SkipTimerViewClosedEvent());
    }

    private void InitProcess(ProcessId processId)
    {
        _processId = processId;
        // Without a valid process there is no time to show or sell. The boosts are hidden in
        // either case, because they may stem from the object shown before.
        SkipTimerButton.SceneObject.ActiveSelf = CooldownView.SceneObject.ActiveSelf = processId.IsValid;
        ProductionBoostView.HideBoosts();
        if (!processId.IsValid)
            return;
        CooldownView.StartUpdate(processId);
        ProductionBoostView.SetupProductionBoosts(processId);
        TimePriceUpdate();
    }

    private void SetPosition(EntityId entityId)
    {
        var camera = GameWorldReferenceService.GameCamera!;
        // Maps the camera distance to 0 at the nearest and 1 at the farthest point. At distance 15
        // in a range of 10 to 30, zoom is 0.25, and with the default offsets the height is 2 +
        // 0.25 * 2 = 2.5.
        var zoom = Math.Clamp((camera.CurrentCameraDistance - camera.MinDistance) / (camera.MaxDistance - camera.MinDistance), 0, 1);
        var place = Stage.Location.GetWorldPositionFromEntity(WorldAssetService.FindSpot(InfoService, entityId))
            .ToVector3() + float.Lerp(MaxZoomYOffset, MinZoomYOffset, zoom) * Vector3.UnitY;
        var stages = InfoService.Player.Stage;
        // Follows the view direction from the raised point down to the stage plane, so that a
        // camera aimed at the hit has that point in its line of sight. Without a hit the camera
        // stays where it is.
        if (RayCastService.RayCastStagePlane(
            new Ray(place, camera.Camera.Transform.Forward), stages.GetStageConfig(stages.CurrentStage), out var hit))
        {
            camera.MoveCameraTarget(hit.Point, MoveToPositionDuration, Eases.OutQuad);
        }
    }

    private void OnTick(float deltaTime) => TimePriceUpdate();

    private void TimePriceUpdate()
    {
        // Since && binds before ||, this returns for an invalid process, or for one that has a
        // negative time left but isn't finished. The last price then stays on the button.
        if (!_processId.IsValid || !Stage.Process.IsFinished(_processId, Now) && TimeLeft() < TimeSpan.Zero)
            return;
        var price = SkipTimerCost();
        // A price of 0 is shown as 1, but the button is disabled, so there is nothing to buy for
        // it.
        SkipTimerButton.PremiumPrice = Math.Max(1, price);
        SkipTimerButton.PremiumButton.Interactable = price > 0;
    }

    /// <summary>
    /// A process whose data are gone counts as having no time left.
    /// </summary>
    private TimeSpan TimeLeft() =>
        Stage.Process.HasProcessData(_processId) ? Stage.Process.GetTimeUntilProcessFinished(_processId, Now) : TimeSpan.Zero;

    /// <summary>
    /// The price is what the player needs for the remaining whole seconds; the cast cuts off
    /// fractions, so 90.7 seconds count as 90.
    /// </summary>
    private int SkipTimerCost() =>
        InfoService.Player.HardCurrency.CanPayWithHardCurrency(Key.ProductionTime, (int)TimeLeft().TotalSeconds).NeededAmount;

    private void PayWithHardCurrencyButtonClicked() => PayForSkip(new ZoneIntData(Key.HardCurrency, SkipTimerCost()), SkipTimerButton);

    private void ConsumeItemButtonClicked(ZoneIntData cost) => PayForSkip(cost, null);

    /// <summary>
    /// The premium button also marks the means of payment: it is null for the consumable, which
    /// makes useHardCurrency false. The end of the process serves as the time-out, because after
    /// that there is nothing left to skip.
    /// </summary>
    private void PayForSkip(ZoneIntData cost, PremiumButtonView? premiumButton) => ItemDeductionService.Deduct(new()
    {
        Costs = [cost],
        ProcessId = _processId,
        PremiumButton = premiumButton,
        TimeOut = Stage.Process.GetEndTime(_processId),
        OnPlayerExecuteDeductionAction = _ => OnSkipTimeAccepted(useHardCurrency: premiumButton != null),
    });

    private void OnSkipTimeAccepted(bool useHardCurrency)
    {
        // This is set first, because the object is told of the timer's end during the action and may close the panel at once.
        _timerSkipped = true;
        MessageHub.Publish(new ZoneSkipTimerAction { Id = _entityId, PayWithHardCurrency = useHardCurrency });
        CooldownView.StopUpdate();
        // The accept callback runs before the close, so the owner knows of the skip when the panel
        // goes away.
        _onAcceptCallback?.Invoke();
        _onCloseCallback();
    }

    /// <summary>
    /// Passes on the means of payment that the deduction reports. _timerSkipped stays false, so
    /// closing after a refuel still calls the decline callback.
    /// </summary>
    private void PublishRefuelAction(ZoneIntData fuel) => ItemDeductionService.Deduct(new()
    {
        Costs = [fuel],
        OnPlayerMissingBuildingAction = _onCloseCallback,
        OnPlayerExecuteDeductionAction = useHardCurrency =>
        {
            MessageHub.Publish(new ZoneAutoProductionRefuelAction { Id = _entityId, UseHardCurrency = useHardCurrency });
            _onCloseCallback();
        },
    });
}
