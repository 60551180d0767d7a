/*
 * A state chart drives this view. Its choice leads to the available or the cooldown state, and
 * both fill the screen through Show. A click in the available state starts the video, and the
 * closing of the overlay leads either to a short reward pause or straight back to the choice.
 * SetInitialData must store the entity and process ids before it starts the chart, because the
 * chart's conditions and entry actions read them.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows a row of rewards, each of which needs a video, and the time until the next row.</summary>
public sealed class VideoAdCampaignView : GameUiView
{
    private const float RewardAnimationSeconds = 2;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IVideoAdsService VideoAdsService = null!;

    [UiRef] public Button WatchButton = null!;
    [UiRef] public Label TimerLabel = null!;
    [UiRef] public TimerWithColor Timer = null!;
    [UiRef] public SceneObject TimerPanel = null!;
    [UiRef] public VideoAdCampaignRewardItemView[] RewardComponents = null!;
    [UiRef] public SceneObject ActiveCampaignContainer = null!;
    [UiRef] public SceneObject CampaignCooldownContainer = null!;
    [UiRef] public Label HintText = null!;
    [UiRef] public SceneObject NpcGroup = null!;

    private readonly IStateChartEvent _watchVideoAdRequested = StateChartFactory.CreateEvent("WatchVideoAdRequestedEvent");
    /// <summary>
    /// Null until SetInitialData has run, so clicks and closing use a null check.
    /// </summary>
    private IStateChart? _stateChart;
    private EntityId _entityId;
    private ProcessId _processId;

    private DateTime Now => TimeService.GetDateTimeNow();

    private IZoneVideoAdsPlacementInfo Placements => InfoService.Player.VideoAdsPlacementInfo;

    public override void SetInitialData(IUiData? data)
    {
        // The data must be an EntityViewData, otherwise the cast throws.
        _entityId = ((EntityViewData)data!).EntityId;
        _processId = InfoService.Player.VideoAdsInfo.GetCycleProcessId(_entityId);
        HintText.Text = Translate("Campaign.hint", Translate(UiLoca.LocaName(Key.WiseOldLadyNPC)));
        _stateChart = StateChartFactory.Create(SetupStateChart);
        _stateChart.Start();
    }

    /// <summary>
    /// Only the available state has a transition for this event, so a click in another state starts
    /// no second video.
    /// </summary>
    protected override void OnLoaded() => WatchButton.Clicked.Add(() => _stateChart?.Trigger(_watchVideoAdRequested));

    protected override void OnClosingView() => _stateChart?.Stop();

    private void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("IsVideoAdCampaignAvailableChoice");
        var available = editor.State("VideoAdCampaignAvailableState");
        var cooldown = editor.State("CooldownState");
        var watching = editor.State("WatchVideoAdState");
        var rewarding = editor.State("ShowRewardAnimationState");

        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(() => Placements.HasAvailableVideoAd(_entityId, Now)).Target(available);
        choice.Transition().ElseCondition().Target(cooldown);

        foreach (var state in new[] { available, cooldown })
        {
            state.Entry(() => Show(isAvailable: state == available));
            // The end of the cycle changes which rewards and times apply, so both states ask the
            // choice again. Other processes are ignored.
            state.Event<ZoneProcessFinishedEvent>(finished => finished.ProcessId == _processId).Target(choice);
            state.Exit(Timer.StopTimerUpdate);
        }

        available.Event(_watchVideoAdRequested).Target(watching);

        // The callback registers the video, so that the player also gets a reward that is reported late.
        watching.Entry(() => VideoAdsService.ShowRewardedVideoAd(_entityId, Credit));
        // After an error the choice runs again, and Show refreshes the screen for the state it
        // picks.
        watching.On<ZoneVideoAdErrorOccuredEvent>().Target(choice);
        watching.On<VideoAdAndLoadingOverlayClosedEvent>(overlay => overlay.SuccessfulWatch).Target(rewarding);
        watching.On<VideoAdAndLoadingOverlayClosedEvent>(overlay => !overlay.SuccessfulWatch).Target(choice);

        // The button stays disabled during the pause of 2 seconds, until Show enables it again in
        // the next state.
        rewarding.Entry(() => WatchButton.Interactable = false);
        rewarding.TransitionDelayed(choice, RewardAnimationSeconds);
    }

    private void Credit()
    {
        // The callback can arrive when the view is already closed. The watch is published in
        // either case, and only the update of the items depends on an open view.
        VideoAdsService.PublishVideoAdWatchedAction(_entityId, EntityId.Invalid);
        if (this.IsAlive() && IsOpen)
            UpdateRewards();
    }

    private void Show(bool isAvailable)
    {
        WatchButton.Interactable = true;
        TimerLabel.Text = Translate(isAvailable ? "Campaign.endsIn" : "Campaign.nextIn");
        NpcGroup.ActiveSelf = ActiveCampaignContainer.ActiveSelf = isAvailable;
        CampaignCooldownContainer.ActiveSelf = !isAvailable;
        // A process that has already ended gives zero or a negative time. The panel is then hidden
        // and no countdown starts.
        TimerPanel.ActiveSelf = TimeLeft() > TimeSpan.Zero;
        if (TimerPanel.ActiveSelf)
            Timer.StartTimerUpdate(TimeLeft);
        if (isAvailable)
            UpdateRewards();
    }

    private TimeSpan TimeLeft() => InfoService.Stage.Process.GetEndTime(_processId) - Now;

    private void UpdateRewards()
    {
        // The number of watched videos is also the index of the next reward. With 2 watched and 4
        // slots, items 0 and 1 are earned, item 2 is open and item 3 is locked. Items from index 4
        // on are hidden.
        var watched = InfoService.Player.VideoAdsInfo.GetWatchedAdsInCycle(_entityId, Now);
        var slots = Placements.GetAllVideoAdRewardsOfPlacementInCycle(_entityId);
        foreach (var (index, item) in RewardComponents.Index())
        {
            item.SceneObject.ActiveSelf = index < slots.Count;
            // Shows only the first reward of a slot, so each slot needs at least one.
            if (index < slots.Count)
                item.Set(slots[index].Rewards[0], isEarned: index < watched, isLocked: index > watched);
        }
    }
}
