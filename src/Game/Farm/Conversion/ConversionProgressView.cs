/*
 * Shows the progress, prizes and cooldown of one conversion building. Init stores the building and
 * its configuration, which the other methods need, and then subscribes to messages. UpdatePanel
 * swaps the bar for the timer, and UpdateFillAmount spreads the points over the segments, which
 * fill one after another and send off a prize when full. Each segment keeps its state and its
 * boost until BeginAnew sets them again after a cooldown. Disabling ends the subscriptions, so
 * Init is needed again afterwards.
 */
namespace Pallmere.Game.Farm;

/// <summary>The bar of a conversion building, with a segment for each prize. During the cooldown, a timer replaces it.</summary>
public sealed class ConversionProgressView : Component
{
    public const int MaxFillAmount = ZoneConversionBuildingLogic.MaxFillAmount;

    private const string CooldownTextSuffix = ".cooldownText";
    private const int TimeTextSize = 42;
    /// <summary>
    /// Reached also means that the prize of a segment has been dealt with. A preview does not undo
    /// it; only an instant fill does.
    /// </summary>
    private const int Idle = 0, Preview = 1, Reached = 2;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public ZoneTypeImage ProgressBarImage = null!;
    [UiRef] public SceneObject ProgressContainer = null!;
    [UiRef] public ConversionProgressMilestoneView[] MilestoneResourceContainers = [];
    [UiRef] public SceneObject CooldownContainer = null!;
    [UiRef] public LocalizedMeshText CooldownText = null!;
    [UiRef] public Label CooldownTimerText = null!;
    [UiRef] public CostButtonWidget SkipCooldownButton = null!;

    public UiViewType CashShopViewType = null!;

    private EntityId _buildingId;
    private ZoneConversionBuildingConfig _config;

    /// <summary>Raised when the bar has reached its value.</summary>
    public event Action? ProgressbarFillComplete;

    /// <summary>
    /// The segments stand for equal parts of the points, so their average is the share of the whole
    /// bar. Average throws if there are no segments.
    /// </summary>
    public float ProgressBarFillAmount => MilestoneResourceContainers.Average(segment => segment.ProgressBar.FillAmount);

    private IZoneConversionBuildingDataProvider Buildings => InfoService.Stage.ConversionBuildings;

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>Returns what the player really gets. Food is eaten at once, so this is its energy.</summary>
    public static ZoneIntData GetFinalConvertedResource(IInfoService info, ZoneIntData resource) =>
        info.Player.RiftEnergy.TryGetEnergyConsumableEnergyAmount(resource.ZoneType, out var energy)
        || info.Player.Energy.TryGetEnergyConsumableEnergyAmount(resource.ZoneType, out energy) ? energy : resource;

    public void Init(ZoneIntData resource, EntityId buildingId)
    {
        _buildingId = buildingId;
        _config = Buildings.GetConversionBuildingConfig(InfoService.Stage.ZoneType.Get(buildingId));
        ProgressBarImage.ZoneType = _config.ZoneType;
        foreach (var segment in MilestoneResourceContainers)
        {
            segment.TargetResourceImage.ZoneType = resource.ZoneType;
            segment.AmountText.Text = "+" + StringViewFormatter.IntToStringSeparator(resource.Value);
        }

        // The configuration must be set before this, because the cooldown panel reads it.
        BeginAnew();
        MessageHub.Subscribe<ConversionBuildingCooldownFinishedEvent>(OnCooldownFinished, this);
        MessageHub.Subscribe<ZoneProductionProcessAmountBoosted>(OnAmountBoosted, this);
    }

    public void UpdatePanel()
    {
        var isResting = Buildings.IsOnCooldown(_buildingId, Now);
        CooldownContainer.ActiveSelf = isResting;
        ProgressContainer.ActiveSelf = !isResting;
        // Stopping first keeps a repeated call during the cooldown from subscribing the countdown
        // twice.
        StopCountdown();
        if (isResting)
            UpdateCooldownPanel();
    }

    public void UpdateFillAmount(bool instant)
    {
        var points = Buildings.GetFillAmount(_buildingId);
        // The preview is moved to the real points, which drops a preview of goods that were not
        // converted.
        SetPreviewAmount(points);
        var delay = 0f;
        foreach (var (index, segment) in MilestoneResourceContainers.Index())
        {
            var bar = segment.ProgressBar;
            // With three segments and half of MaxFillAmount, the shares are 1.5, 0.5 and -0.5: one
            // full segment, one half full and one empty.
            var share = ShareOf(index, points);
            // Removes the callback of an earlier fill, which would still report its old share.
            bar.OnComplete = null;
            if (instant)
            {
                bar.SetPercentageInstantly(share);
                // An instant fill marks full segments without sending a prize, so a later animated
                // fill does not send it either.
                segment.ActiveState = share >= 1 ? Reached : Idle;
                continue;
            }

            // FillSpeed counts as the seconds for a whole segment: at 2, going from 0.25 to 1
            // takes 1.5 seconds. The share is clamped because it can lie outside 0 to 1. The sum
            // of these times delays the next segment until this one has stopped.
            var seconds = bar.FillSpeed * MathF.Abs(Math.Clamp(share, 0, 1) - bar.FillAmount);
            bar.OnComplete = _ => OnSegmentArrived(segment, share);
            bar.SetPercentage(share, delay: delay);
            delay += seconds;
        }

        // An animated fill raises the event from OnSegmentArrived instead.
        if (instant)
            ProgressbarFillComplete?.Invoke();
    }

    public void SetPreviewAmount(int points)
    {
        foreach (var (index, segment) in MilestoneResourceContainers.Index())
        {
            var share = ShareOf(index, points);
            // Previewing fewer points must not take back a segment that is already reached, or its
            // prize would fly again.
            if (segment.ActiveState != Reached)
                segment.ActiveState = share >= 1 ? Preview : Idle;
            ((PreviewProgressBar)segment.ProgressBar).SetPreviewInstantly(share);
        }
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
        StopCountdown();
    }

    /// <summary>Returns the filled share of a segment. 0 or less is an empty one, and 1 or more a full one.</summary>
    private float ShareOf(int segment, int points) => (float)(MilestoneResourceContainers.Length * points) / MaxFillAmount - segment;

    private void BeginAnew()
    {
        // 100 percent means no boost, so a boost from the round before does not carry over.
        foreach (var segment in MilestoneResourceContainers)
            segment.BoostedMultiplierPercent = 100;
        UpdatePanel();
        UpdateFillAmount(instant: true);
    }

    private void OnSegmentArrived(ConversionProgressMilestoneView segment, float share)
    {
        // A full segment completes again on each later update. The state check keeps its prize
        // from being sent twice.
        if (share >= 1 && segment.ActiveState != Reached)
            OnMilestoneReached(segment);
        // This holds only for the segment in which the points end. With shares 1.5, 0.5 and -0.5,
        // the second one raises the event, so it comes once per fill.
        if (share is > 0 and <= 1)
            ProgressbarFillComplete?.Invoke();
    }

    private void OnMilestoneReached(ConversionProgressMilestoneView segment)
    {
        // Food is replaced by its energy here, so that what flies is what the player gets.
        var prize = GetFinalConvertedResource(InfoService, _config.TargetResource);
        var amount = InfoService.Stage.Boost.GetBoostedProductionAmount(prize.Value, Now, TimeSpan.Zero, ProcessId.Invalid, _buildingId);
        var place = SceneObject.GetInParents<UiCanvas>()!.ToPixel(segment.TargetResourceImage.Transform.Position);
        MessageHub.Publish(new ResourcesDroppedEvent(prize.ZoneType, amount * (segment.BoostedMultiplierPercent / 100), place));
        segment.ActiveState = Reached;
    }

    private void OnAmountBoosted(ZoneProductionProcessAmountBoosted boost)
    {
        if (boost.BuildingEntityId == _buildingId)
        {
            // An index without a segment is ignored.
            MilestoneResourceContainers.ElementAtOrDefault(boost.MilestoneIndex)?.BoostedMultiplierPercent =
                boost.ProductionMultiplierPercent;
        }
    }

    private void OnCooldownFinished(ConversionBuildingCooldownFinishedEvent finished)
    {
        if (finished.EntityId == _buildingId)
            BeginAnew();
    }

    private void UpdateCooldownPanel()
    {
        CooldownText.Key = GameEnum.GetName(_config.ZoneType) + CooldownTextSuffix;
        // Called directly, so the timer has its text before the first tick.
        CountDown(0);
        TickProvider.Subscribe(CountDown, SubscriptionOrigin.Zone, TriggerType.OncePer200MsGameTime);

        // A configured amount of 0 still costs one item.
        var cost = new ZoneIntData(_config.CooldownSkipItem, Math.Max(1, _config.CooldownSkipItemAmount));
        // Without a skip item in the configuration, the cooldown cannot be shortened and the
        // button is hidden.
        SkipCooldownButton.SceneObject.ActiveSelf = cost.ZoneType != Key.None;
        if (cost.ZoneType == Key.None)
            return;
        // The button also works for a player who lacks the item if the shop can be opened for it.
        SkipCooldownButton.Interactable = Owns(cost) || ShouldOpenCashShopPackages(cost);
        SkipCooldownButton.SetInitialData(cost, ConsumeItemButtonClicked);
    }

    private void CountDown(float deltaTime)
    {
        // Ticks can still come after the cooldown has ended. The text then stays until
        // ConversionBuildingCooldownFinishedEvent brings the bar back.
        if (Buildings.IsOnCooldown(_buildingId, Now))
        {
            CooldownTimerText.Text =
                GameUiView.TimeToString((long)Buildings.GetRemainingCooldownTime(_buildingId, Now).TotalSeconds, TimeTextSize);
        }
    }

    /// <summary>
    /// The trigger type must be the same as in the subscription.
    /// </summary>
    private void StopCountdown() => TickProvider.Unsubscribe(CountDown, TriggerType.OncePer200MsGameTime);

    private bool Owns(ZoneIntData cost) => InfoService.Player.Items.GetAmount(cost.ZoneType, Now) >= cost.Value;

    private bool ShouldOpenCashShopPackages(ZoneIntData cost) => cost.ZoneType == Key.DryIce && ShopServiceWrapper.IsActive;

    private void ConsumeItemButtonClicked(ZoneIntData cost)
    {
        // The amount is checked again, because it may have changed since the button was set up.
        if (Owns(cost))
        {
            // The request times out when the cooldown process ends, as there is nothing left to
            // skip then. The skip is published only once the player has paid.
            ItemDeductionService.Deduct(new()
            {
                Costs = [cost],
                OnPlayerExecuteDeductionAction = _ => MessageHub.Publish(new ZoneConversionBuildingSkipCooldownAction { Id = _buildingId }),
                TimeOut = InfoService.Stage.Process.GetEndTime(Buildings.GetCooldownProcess(_buildingId)),
            });
        }
        else if (ShouldOpenCashShopPackages(cost))
        {
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CashShopViewType, new CashShopData(OfferType.Packs)));
        }
    }
}
