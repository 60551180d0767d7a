/*
 * Fills the daily challenge popup from the player's challenge info. Opening subscribes to progress
 * and to the start of a new challenge, and both run the same UpdateView, which redraws the prize,
 * the timers, the task cards and the weekly part from scratch. The timers run on between redraws
 * until they are no longer wanted or the view closes.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the tasks of the day, the prize and the weekly prizes. The prize itself is claimed on the board.</summary>
public sealed class MergeTwoDailyChallengeView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ScrollView Scroll = null!;
    [UiRef] public UiPooledItemsHandler TaskList = null!;
    [UiRef] public ImageWithNumber FinalRewardImage = null!;
    [UiRef] public ProgressBarSizeDeltaView FinalRewardProgressBar = null!;
    [UiRef] public TimerWithColor DailyChallengeTimer = null!;
    [UiRef] public TimerWithColor NextDailyChallengeTimer = null!;
    [UiRef] public SceneObject CompletedBanner = null!;
    [UiRef] public MergeTwoWeeklyChallengeView WeeklyChallengeView = null!;

    private IZoneDailyChallengeInfo Challenge => InfoService.Player.DailyChallengeInfo;

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<MergeTwoDailyChallengeProgressMade>(_ => UpdateView(), this);
        MessageHub.Subscribe<MergeTwoNewDailyChallengeWasStarted>(_ => UpdateView(), this);
        UpdateView();
        // Done only on opening, not in UpdateView, so progress made while the popup is open
        // doesn't move the player's scroll position.
        Scroll.Offset = Vector2.Zero;
    }

    protected override void OnClosed()
    {
        DailyChallengeTimer.StopTimerUpdate();
        NextDailyChallengeTimer.StopTimerUpdate();
    }

    private void UpdateView()
    {
        var isClaimed = Challenge.IsCurrentDailyChallengeClaimed();
        var total = Challenge.GetCurrentDailyChallengeTaskCount(false);
        FinalRewardImage.SceneObject.ActiveSelf = !isClaimed;
        CompletedBanner.ActiveSelf = isClaimed;
        FinalRewardImage.Set(Challenge.GetDailyChallengeFinalReward());
        // Capped so that the bar can't overrun: 6 completed of 5 is shown as 5 of 5.
        FinalRewardProgressBar.Show(Math.Min(Challenge.GetCompletedDailyChallengeTaskCount(false), total), total);
        if (isClaimed)
            FinalRewardProgressBar.SetText("");

        // The two conditions exclude each other. Before the claim the time left for this challenge
        // is shown, afterwards the wait for the next one, if there is one.
        UpdateTimer(DailyChallengeTimer, !isClaimed, Challenge.GetRemainingDailyChallengeDuration);
        UpdateTimer(NextDailyChallengeTimer, isClaimed && Challenge.NextDailyChallengeExists(), Challenge.GetTimeUntilNextDailyChallenge,
            Loca.GetText("DailyChallenge.nextIn") + "  ");
        UpdateTaskViews();
        WeeklyChallengeView.UpdateView(Challenge);
    }

    /// <summary>
    /// Shows the timer while it is wanted and time remains, and stops it otherwise. A timer that is
    /// already running isn't restarted, since Remaining reads the clock again on each call.
    /// </summary>
    private void UpdateTimer(TimerWithColor timer, bool isWanted, Func<DateTime, TimeSpan> remainingAt, string prefix = "")
    {
        timer.SceneObject.ActiveSelf = isWanted && Remaining() > TimeSpan.Zero;
        if (!timer.SceneObject.ActiveSelf)
            timer.StopTimerUpdate();
        else if (!timer.IsTimerRunning())
            timer.StartTimerUpdate(Remaining, textPrefix: prefix);

        TimeSpan Remaining() => remainingAt(TimeService.GetDateTimeNow());
    }

    private void UpdateTaskViews()
    {
        // Splits the unlocked tasks by completion and keeps their order within each half. If tasks
        // 0 to 3 are unlocked and only 1 is done, the cards are 0, 2, 3 and then 1. A half without
        // tasks is an empty sequence, so it needs no check.
        var byCompletion = Enumerable.Range(0, Challenge.GetCurrentDailyChallengeTaskCount(true))
            .Where(Challenge.IsTaskUnlocked).ToLookup(Challenge.IsTaskCompleted);
        TaskList.DespawnAll();
        AddCards(byCompletion[false]);
        // One placeholder stands for all bonus tasks that are still locked. It is spawned between
        // the open and the completed tasks.
        if (!Challenge.AreAllBonusTasksUnlocked())
            TaskList.Spawn<MergeTwoDailyChallengeTaskView>().SetLocked(Challenge.GetTasksRequiredToUnlockNextBonusTask());
        AddCards(byCompletion[true]);

        void AddCards(IEnumerable<int> tasks)
        {
            foreach (var index in tasks)
                TaskList.Spawn<MergeTwoDailyChallengeTaskView>().UpdateView(Challenge.GetTaskInfo(index), Challenge.GetTaskProgress(index));
        }
    }
}
