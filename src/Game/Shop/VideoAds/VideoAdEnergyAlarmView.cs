/*
 * A state chart shows the offer for 10 seconds at most and then waits until the conditions allow
 * another. Two timestamps decide whether an offer may run, while two timed tasks only wake the
 * chart when such a time is reached. While waiting, the chart also reacts to events that can
 * change the conditions, so nothing is polled. UpdateOffer runs on ticks only while the offer is
 * shown.
 */
namespace Pallmere.Game.Shop;

/// <summary>Offers a video for energy beside the energy bar, from time to time and for a few seconds.</summary>
public sealed class VideoAdEnergyAlarmView : SubPresenter
{
    private const float InitialStartupCooldown = 20;
    private const float EnergyAlarmDisplayDuration = 10;

    /// <summary>In a narrow window the resource bars need two lines, and the buttons of the events are directly below them.</summary>
    private const float WidthOfEventButtons = 420;

    /// <summary>The leftmost place for the middle of the offer, beside the button of the quests.</summary>
    private const float LeftmostMiddle = 400;

    [Install] public IInfoService InfoService = null!;
    [Install] public IVideoAdsService VideoAdsService = null!;
    [Install] public IVideoAdsMediatorService VideoAdsMediatorService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Animator EnergyAlarmAnimator = null!;
    [UiRef] public Button WatchButton = null!;
    [UiRef] public Image CooldownCircleImage = null!;
    [UiRef] public Label EnergyText = null!;

    private readonly IStateChartEvent _energyBarShown = StateChartFactory.CreateEvent("EvEnergyBarShown");
    private readonly IStateChartEvent _cooldownReady = StateChartFactory.CreateEvent("EvCooldownReady");
    private readonly IStateChartEvent _alarmOver = StateChartFactory.CreateEvent("EvEnergyAlarmTimeOver");
    private IStateChart? _stateChart;
    /// <summary>
    /// The default is the earliest date, so Remaining is far below zero before the first offer and
    /// doesn't block it.
    /// </summary>
    private DateTime _energyAlarmStartTime;
    private DateTime _energyAlarmNextStartTime;
    private TimedTask _cooldownTask;
    private TimedTask _displayTask;

    private static EntityId Placement => EntityIdConstants.VideoAdEnergyAlarm;

    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Not limited to zero: 3 seconds after the start it is 7, and after 12 seconds it is -2.
    /// </summary>
    private float Remaining => EnergyAlarmDisplayDuration - (float)(Now - _energyAlarmStartTime).TotalSeconds;

    private float Cooldown => InfoService.GameDesign.VideoAds.Get(Placement).AdCooldownInSeconds;

    protected override void OnLoaded()
    {
        _stateChart = StateChartFactory.Create(SetupStateChart);
        _stateChart.Start();
        WatchButton.Clicked.Add(WatchButtonClicked);
        // The chart must exist before this call, because the task triggers it.
        Schedule(ref _cooldownTask, InitialStartupCooldown, _cooldownReady);
    }

    /// <summary>
    /// The startup state has no transition for this event, so opening the bar doesn't shorten the
    /// first wait.
    /// </summary>
    protected override void OnOpened() => _stateChart?.TriggerWhenAtRest(_energyBarShown);

    protected override void OnDestroyed()
    {
        // Tasks are scheduled only after the chart is created, so without a chart there is nothing
        // to remove.
        if (_stateChart == null)
            return;
        _stateChart.Stop();
        TimedTaskService.RemoveTask(ref _cooldownTask);
        TimedTaskService.RemoveTask(ref _displayTask);
    }

    private void SetupStateChart(IStateChartEditor editor)
    {
        var startup = editor.State("WaitingForInitialCooldown");
        var choice = editor.Choice("ShouldStartEnergyAlarmChoice");
        var waiting = editor.State("WaitingForConditions");
        var showing = editor.State("ShowingEnergyAlarm");

        editor.Initial().Transition().Target(startup);
        startup.Event(_cooldownReady).Target(choice);
        choice.Transition().Condition(ShouldStartEnergyAlarm).Target(showing);
        choice.Transition().ElseCondition().Target(waiting);

        waiting.Entry(() => SetRunning(false));
        // Each of these events can make a condition true that failed before. If another one still
        // fails, the choice leads straight back here.
        waiting.Event(_energyBarShown).Target(choice);
        waiting.Event(_cooldownReady).Target(choice);
        waiting.Event<ZoneProcessFinishedEvent>(finished => InfoService.Player.VideoAdsInfo.IsTimerOf(Placement, finished.ProcessId))
            .Target(choice);
        waiting.Event<ZoneCinematicFinishedEvent>().Target(choice);
        waiting.Event<ZoneEnergyChangedEvent>().Target(choice);

        showing.Entry(StartEnergyAlarm);
        showing.Entry(() => TickProvider.Subscribe(UpdateOffer, SubscriptionOrigin.Zone));
        // Has no target, so reopening the bar refreshes the offer without restarting its 10
        // seconds.
        showing.Event(_energyBarShown).Effect(ShowEnergyAlarm);
        showing.Event(_alarmOver).Target(waiting);
        // Pairs with the subscription on entry. Without it the updates would go on after the offer
        // is hidden.
        showing.Exit(() => TickProvider.Unsubscribe(UpdateOffer));
    }

    /// <summary>
    /// The test of Remaining matters if the cooldown is shorter than the display time, because an
    /// offer that was clicked away early still counts as running until its 10 seconds are over.
    /// </summary>
    private bool ShouldStartEnergyAlarm() => SceneObject.IsActive && Remaining <= 0 && Now >= _energyAlarmNextStartTime
        && VideoAdsMediatorService.IsRewardedVideoAdAvailable && MainHudService.IsMainHudStateActive()
        && InfoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(Placement, Now)
        && !CinematicService.HasPendingCinematic() && !CinematicService.IsCinematicPlaying() && LacksEnergy();

    private bool LacksEnergy() => InfoService.Player.Energy.GetCurrentEnergy(Now) < InfoService.Player.Energy.GetCurrentMaxEnergy(Now);

    private void StartEnergyAlarm()
    {
        // Set first, because ShowEnergyAlarm draws the circle from Remaining.
        _energyAlarmStartTime = Now;
        // The cooldown counts from the start of the offer, not from its end. With 60 seconds, the
        // next offer may come 50 seconds after this one runs out.
        _energyAlarmNextStartTime = Now.AddSeconds(Cooldown);
        Schedule(ref _displayTask, EnergyAlarmDisplayDuration, _alarmOver);
        Schedule(ref _cooldownTask, Cooldown, _cooldownReady);
        ShowEnergyAlarm();
    }

    private void ShowEnergyAlarm()
    {
        SetRunning(true);
        UpdateOffer(0);
        var rewards = InfoService.Player.VideoAdsPlacementInfo.GetNextVideoAdWatchRewards(Placement, Now, usePeekRandom: true);
        // Only the first reward's value is shown.
        EnergyText.Text = $"+{rewards.FirstOrDefault().Value}";
    }

    private void SetRunning(bool isRunning)
    {
        WatchButton.SceneObject.ActiveSelf = isRunning;
        EnergyAlarmAnimator.SetBool("isRunning", isRunning);
    }

    private void UpdateOffer(float delta)
    {
        // The circle is full at 10 seconds and a quarter full at 2.5. The lower limit covers a
        // tick that comes after the end but before the chart has left the state.
        CooldownCircleImage.FillAmount = Math.Max(Remaining, 0) / EnergyAlarmDisplayDuration;
        // The player may resize the window while the offer is shown.
        var isNarrow = SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle.Size.X < Split.WideCanvas;
        // Moves the offer left by 420, but not past the leftmost middle. With the slot at X 1000
        // the result is -420, and at X 600 it is -200, which ends at 400.
        var aside = Math.Max(-WidthOfEventButtons, LeftmostMiddle - SceneObject.GetInParents<HudSlot>()!.Target.X);
        WatchButton.Rectangle.AnchoredPosition = new Vector2(isNarrow ? aside : 0, 0);
    }

    private void WatchButtonClicked()
    {
        // The button can still be visible for a moment after the time is up.
        if (Remaining <= 0)
            return;
        VideoAdsService.ShowRewardedVideoAd(Placement, OnVideoWatched);
        // Hides the offer without waiting for the display task. If that task fires later, the
        // waiting state has no transition for its event.
        _stateChart!.TriggerWhenAtRest(_alarmOver);
    }

    private void OnVideoWatched()
    {
        // Moves the cooldown to begin at the end of the video. The cooldown task keeps its earlier
        // time, and if it fires too soon, the choice leads back to waiting.
        _energyAlarmNextStartTime = Now.AddSeconds(Cooldown);
        VideoAdsService.ClaimWatchReward(Placement);
    }

    private void Schedule(ref TimedTask task, float seconds, IStateChartEvent chartEvent)
    {
        // Removes the task held in the same field first, so that each field has one pending task
        // at most and an old one can't trigger the chart.
        TimedTaskService.RemoveTask(ref task);
        task = TimedTaskService.AddTask(seconds, _ => _stateChart!.TriggerWhenAtRest(chartEvent));
    }
}
