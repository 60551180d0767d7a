namespace Pallmere.Game.MergeBoard;

/// <summary>Starts each day's challenge.</summary>
public interface IDailyChallengeService : IBaseService;

/// <inheritdoc cref="IDailyChallengeService"/>
public sealed class DailyChallengeService : BaseService, IDailyChallengeService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITickProvider TickProvider = null!;

    private TimedTask _startNextDailyChallengeTask;

    private IZoneDailyChallengeInfo Challenge => InfoService.Player.DailyChallengeInfo;

    /// <summary>Long past when none was ever started.</summary>
    private TimeSpan TimeUntilNext => Challenge.GetTimeUntilNextDailyChallenge(TimeService.GetDateTimeNow());

    protected override void StartService()
    {
        AfterAction<ZoneCharacterLevelUpInfoEvent>(TryStartingNextDailyChallenge);
        AfterAction<MergeTwoNewDailyChallengeWasStarted>(ScheduleTaskForNextDailyChallenge);
        AfterAction<ZoneDailyChallengeClaimDailyRewardAction>(ScheduleTaskForNextDailyChallenge);
        AfterAction<MergeTwoDailyChallengeEndTimeCheated>(ScheduleTaskForNextDailyChallenge);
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

    /// <summary>These messages come while the simulation is still at work.</summary>
    private void AfterAction<T>(Action react) where T : IMessage => MessageHub.Subscribe<T>(
        _ => TickProvider.TriggerDelayed(() =>
        {
            if (IsActive)
                react();
        }),
        this);

    /// <summary>From the second day on the rules allow a start at any time, and a start wipes the day's progress.</summary>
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
