namespace Pallmere.Game.MergeBoard;

/// <summary>Starts the challenge of each day, and tells the player about its rewards.</summary>
public interface IDailyChallengeService : IBaseService;

/// <inheritdoc cref="IDailyChallengeService"/>
public sealed class DailyChallengeService : BaseService, IDailyChallengeService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IInterruptionService InterruptionService = null!;
    [Install] public IDialogService DialogService = null!;

    /// <summary>Texts about rewards. They wait for the main HUD and the end of all dialogs, because they would cover a screen.</summary>
    private readonly List<string> _news = [];

    private TimedTask _startNextDailyChallengeTask;

    private IZoneDailyChallengeInfo Challenge => InfoService.Player.DailyChallengeInfo;

    /// <summary>The time until the next challenge. It is far below zero if there has never been one.</summary>
    private TimeSpan TimeUntilNext => Challenge.GetTimeUntilNextDailyChallenge(TimeService.GetDateTimeNow());

    protected override void StartService()
    {
        AfterAction<ZoneCharacterLevelUpInfoEvent>(TryStartingNextDailyChallenge);
        AfterAction<MergeTwoNewDailyChallengeWasStarted>(ScheduleTaskForNextDailyChallenge);
        AfterAction<ZoneDailyChallengeClaimDailyRewardAction>(ScheduleTaskForNextDailyChallenge);
        AfterAction<MergeTwoDailyChallengeEndTimeCheated>(ScheduleTaskForNextDailyChallenge);
        MessageHub.Subscribe<MergeTwoDailyChallengeTaskCompleted>(completed => Tell(completed.Rewards), this);
        MessageHub.Subscribe<MergeTwoWeeklyMilestoneReached>(reached => Tell(reached.Rewards), this);
        MessageHub.Subscribe<MainHudStateEnteredEvent>(_ => ShowNews(), this);
        if (TimeUntilNext > TimeSpan.Zero)
            ScheduleTaskForNextDailyChallenge();
        else
            TryStartingNextDailyChallenge();
    }

    protected override void StopService()
    {
        TimedTaskService.RemoveTask(ref _startNextDailyChallengeTask);
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>
    /// Reacts to a message after the action has ended, because these messages are published while the simulation is still working.
    /// </summary>
    private void AfterAction<T>(Action react) where T : IMessage => MessageHub.Subscribe<T>(
        _ => TickProvider.TriggerDelayed(() =>
        {
            if (IsActive)
                react();
        }),
        this);

    /// <summary>
    /// Tells the player about a reward. Most tasks are completed away from the board, where the reward would have no visible reason. The
    /// board shows it in its own way.
    /// </summary>
    private void Tell(List<ZoneIntData> rewards)
    {
        if (MainHudService.IsMergeTwoScreenActive() || InterruptionService.IsKeepingSilence())
            return;
        _news.AddRange(rewards.Where(static reward => reward.ZoneType != Key.WeeklyProgressPoints)
            .Select(static reward => Loca.GetText("DailyChallenge.paid", reward.Value, UiLoca.NameOf(reward.ZoneType, reward.Value))));
        // The words of the quest that has completed the task are scheduled a moment later.
        TickProvider.TriggerDelayed(() =>
        {
            if (IsActive && MainHudService.IsMainHudStateActive())
                ShowNews();
        });
    }

    private void ShowNews()
    {
        if (DialogService.HasPendingDialog())
            return;
        _news.ForEach(text => MessageHub.Publish(new ShowNotificationTextEvent(text, SpawnPositions.Center, FloatingTime: 2)));
        _news.Clear();
    }

    /// <summary>
    /// Starts the next challenge only when it is due. From the second day on, the rules would allow a start at any time, and a start
    /// deletes the progress of the day.
    /// </summary>
    private void TryStartingNextDailyChallenge()
    {
        if (TimeUntilNext <= TimeSpan.Zero && Challenge.CanStartNewDailyChallenge(TimeService.GetDateTimeNow()))
            MessageHub.PublishDeferred(new ZoneDailyChallengeStartNewDailyChallengeAction());
    }

    private void ScheduleTaskForNextDailyChallenge()
    {
        TimedTaskService.RemoveTask(ref _startNextDailyChallengeTask);
        var seconds = (float)Math.Truncate(Math.Max(TimeUntilNext.TotalSeconds, 0) + 1);
        _startNextDailyChallengeTask = TimedTaskService.AddTask(seconds, _ => TryStartingNextDailyChallenge());
    }
}
