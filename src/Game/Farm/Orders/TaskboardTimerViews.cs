/*
 * Holds the countdowns of the order board and the panel for the video order. TaskboardTimerView
 * turns an end time into whole seconds and passes them to Show, which the skip timer overrides to
 * update its price as well. The video panel uses the plain countdown while it waits and a button
 * once a video can be watched. After the video, the panel either publishes the watched action
 * directly or opens the reward screen first.
 */
namespace Pallmere.Game.Farm;

/// <summary>Counts down to the next order of a slot.</summary>
public abstract class TaskboardTimerView : Component
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Label TimerLabel = null!;

    protected DateTime CooldownEnd { get; private set; }

    public virtual void SetData(DateTime cooldownEnd)
    {
        CooldownEnd = cooldownEnd;
        // Refreshes at once, so the label doesn't show an old value until the next tick.
        UpdateTimerAndCost(0);
    }

    public void StartTimer() => TickProvider.Subscribe(UpdateTimerAndCost, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);

    public void StopTimerIfRunning() => TickProvider.Unsubscribe(UpdateTimerAndCost, TriggerType.OncePerSecondRealTime);

    /// <summary>
    /// Receives seconds that are already clamped to zero or more, so overrides need no check for
    /// negative time.
    /// </summary>
    protected virtual void Show(int secondsLeft) => TimerLabel.Text = StringViewFormatter.TimeToString(secondsLeft);

    protected override void OnDisabled() => StopTimerIfRunning();

    /// <summary>
    /// The tick's own argument is unused: the time left comes from the clock, so late or missed
    /// ticks cause no drift.
    /// </summary>
    private void UpdateTimerAndCost(float timer) => Show(Math.Max(0, (int)(CooldownEnd - TimeService.GetDateTimeNow()).TotalSeconds));
}

public sealed class TaskboardVideoAdTimerView : TaskboardTimerView;

/// <summary>Also lets the player skip the wait, for a price that falls with the time.</summary>
public sealed class TaskboardSkipTimerView : TaskboardTimerView
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public PremiumButtonView SkipButton = null!;

    private Action? _onSkipped;

    /// <summary>
    /// Replaces the earlier callback instead of adding to it, so only the last one set is called.
    /// </summary>
    public void SetOnSkippedAction(Action onSkipped) => _onSkipped = onSkipped;

    public override void SetData(DateTime cooldownEnd)
    {
        SkipButton.SceneObject.ActiveSelf = true;
        // The base call reaches the overridden Show, so the price and the button's state are also
        // set before the first tick.
        base.SetData(cooldownEnd);
    }

    protected override void Show(int secondsLeft)
    {
        base.Show(secondsLeft);
        var price = ZoneInfoService.Player.HardCurrency.CanPayWithHardCurrency(Key.QuestTime, secondsLeft).NeededAmount;
        SkipButton.PremiumPrice = Math.Max(1, price);
        SkipButton.PremiumButton.Interactable = price > 0;
    }

    protected override void OnCreated() => SkipButton.PremiumButton.Clicked.Add(SkipTimerClicked);

    /// <summary>
    /// The cost is the price on the button at the moment of the click, and the deduction gets the
    /// end of the wait as its time limit.
    /// </summary>
    private void SkipTimerClicked() => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, SkipButton.PremiumPrice)],
        PremiumButton = SkipButton,
        TimeOut = CooldownEnd,
        OnPlayerExecuteDeductionAction = _ =>
        {
            // Runs only when the service carries out the deduction. The button is hidden last, so
            // it ends up hidden even if the callback showed it again.
            _onSkipped?.Invoke();
            SkipButton.SceneObject.ActiveSelf = false;
        },
    });
}

/// <summary>Shows the details of the order that the player delivers by watching a video.</summary>
public sealed class TaskBoardVideoAdView : SubPresenter, ITaskBoardSubView
{
    [Install] public IVideoAdsService VideoAdsService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public Button WatchVideoAdButton = null!;
    [UiRef] public TaskboardVideoAdTimerView VideoAdTimer = null!;

    private EntityId _buildingId;
    private ITaskboardViewModel _model = null!;

    // The slot, which is read each time because every video changes its rewards and its timer.
    private ZoneOrderBoardSlotState SlotData => _model.GetSlotData(_model.GetSlotsAmount());

    /// <summary>
    /// Must run before the countdown is shown or the button is clicked, as both depend on these two
    /// fields.
    /// </summary>
    public void SetData(EntityId entityId, ITaskboardViewModel taskBoardViewModel)
    {
        _buildingId = entityId;
        _model = taskBoardViewModel;
    }

    public void ShowSkipTimerPanel()
    {
        VideoAdTimer.SceneObject.ActiveSelf = true;
        VideoAdTimer.SetData(InfoService.Stage.Process.GetEndTime(SlotData.CooldownProcessId));
        VideoAdTimer.StartTimer();
    }

    public void ShowOrderDetails()
    {
        VideoAdTimer.SceneObject.ActiveSelf = false;
        WatchVideoAdButton.SceneObject.ActiveSelf = true;
    }

    public void Hide()
    {
        VideoAdTimer.SceneObject.ActiveSelf = false;
        WatchVideoAdButton.SceneObject.ActiveSelf = false;
    }

    protected override void OnLoaded() =>
        WatchVideoAdButton.Clicked.Add(() => VideoAdsService.ShowRewardedVideoAd(_buildingId, ShowVideoAdReward));

    private void ShowVideoAdReward()
    {
        // The order is read before anything is published, since the watched action can change what
        // SlotData returns.
        var order = SlotData.OrderConfigData;
        // With server confirmation, the action is published straight away and no reward screen is
        // opened from here. Without it, the action waits for the screen's CompleteCallback, and
        // the screen gets its own list of the rewards.
        if (InfoService.Player.VideoAdsPlacementInfo.IsVideoAdsServerConfirmationEnabled())
            PublishWatched();
        else
            MessageHub.Publish(new OpenRewardScreenCommand([.. order.Reward], CompleteCallback: PublishWatched, NpcType: order.Npc));
    }

    private void PublishWatched() => VideoAdsService.PublishVideoAdWatchedAction(_buildingId, EntityId.Invalid);
}
