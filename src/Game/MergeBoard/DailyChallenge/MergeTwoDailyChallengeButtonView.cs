/*
 * Keeps the daily challenge button on the board in step with the player's challenge. Opening
 * subscribes to the challenge events and runs UpdateViewAndTimer, which redraws the button and
 * adds a timed task that calls it again when the countdown ends. Completed tasks and weekly
 * milestones show a short popup and send rewards flying, without touching the countdown. A claim
 * only publishes an action; the redraw follows when the event about the claimed prize arrives.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the progress towards the day's prize on the board's screen. The prize is claimed here.</summary>
public sealed class MergeTwoDailyChallengeButtonView : MergeBoardPart
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Button Button = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;
    [UiRef] public AnimatorLight MainAnimator = null!;
    [UiRef] public AnimatorLight TaskCompletedBubbleAnimator = null!;
    [UiRef] public ZoneTypeImage TaskCompletedBubbleImage = null!;
    [UiRef] public AnimatorLight WeeklyMilestoneReachedPopupAnimator = null!;
    [UiRef] public ImageWithNumber WeeklyMilestoneRewardPopupImage = null!;
    [UiRef] public ImageWithNumber RewardImage = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public TimerWithColor Timer = null!;

    /// <summary>
    /// The pending refresh. UpdateTimer calls StopTimer before it adds a new task, so repeated
    /// refreshes don't pile up tasks.
    /// </summary>
    private TimedTask _timedTask;

    public bool IsVisible => Challenge.IsFeatureUnlocked();

    private IZoneDailyChallengeInfo Challenge => InfoService.Player.DailyChallengeInfo;

    protected override void OnLoaded()
    {
        Button.Clicked.Add(BoardView.MergeTwoPopupService.OpenMergeTwoDailyChallengePopup);
        ClaimButton.Clicked.Add(ClaimFinalDailyChallengeReward);
    }

    protected override void OnOpening()
    {
        On<MergeTwoDailyChallengeTaskCompleted>(OnDailyChallengeTaskCompleted);
        On<MergeTwoWeeklyMilestoneReached>(OnWeeklyMilestoneReached);
        On<MergeTwoDailyChallengeFinalRewardClaimed>(_ => UpdateViewAndTimer());
        On<MergeTwoNewDailyChallengeWasStarted>(_ => UpdateViewAndTimer());
        On<MergeTwoDailyChallengeEndTimeCheated>(_ => UpdateViewAndTimer());
        UpdateViewAndTimer();
        TaskCompletedBubbleAnimator.SetAnimationStateImmediately("Invisible");
        WeeklyMilestoneReachedPopupAnimator.SetAnimationStateImmediately("Invisible");
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        StopTimer();
    }

    /// <summary>
    /// Jumps to the given state and then requests "Invisible" at once, so that no later call is
    /// needed to hide the popup.
    /// </summary>
    private static void PopUp(AnimatorLight popup, string state)
    {
        popup.SetAnimationStateImmediately(state);
        popup.AnimationState = "Invisible";
    }

    private void UpdateViewAndTimer()
    {
        SceneObject.ActiveSelf = IsVisible;
        // Comes after the visibility is set and before the early return, so the margin is also
        // updated when the button is hidden.
        BoardView.UpdateLeftMargin();
        if (!IsVisible)
            return;

        UpdateView();
        UpdateTimer();
    }

    private void UpdateView()
    {
        var isClaimable = Challenge.IsCurrentDailyChallengeClaimable();
        var isClaimed = Challenge.IsCurrentDailyChallengeClaimed();
        RewardImage.Set(Challenge.GetDailyChallengeFinalReward());
        ProgressBar.Show(Challenge.GetCompletedDailyChallengeTaskCount(false), Challenge.GetCurrentDailyChallengeTaskCount(false));
        // Claimable is tested before claimed, and "Normal" covers a challenge that is neither.
        MainAnimator.SetAnimationStateImmediately(isClaimable ? "PriceReadyToClaim" : isClaimed ? "DailyPriceFinished" : "Normal");
        ClaimButton.SceneObject.ActiveSelf = isClaimable;
        ClaimedTick.ActiveSelf = isClaimed;
    }

    private void UpdateTimer()
    {
        StopTimer();
        var isClaimed = Challenge.IsCurrentDailyChallengeClaimed();
        // Rounded down to whole seconds. With 59.9 seconds left, the task runs after 59; if about
        // 0.9 is left then, that refresh gets 0, hides the timer and adds no further task.
        var seconds = (float)Math.Floor(Remaining().TotalSeconds);
        Timer.SceneObject.ActiveSelf = seconds > 0 && (!isClaimed || Challenge.NextDailyChallengeExists());
        if (seconds <= 0)
            return;

        Timer.StartTimerUpdate(Remaining);
        _timedTask = TimedTaskService.AddTask(seconds, _ => UpdateViewAndTimer());

        // Reads the clock on each call, so the timer can keep asking for the current value. The
        // choice between the two countdowns is fixed by the captured isClaimed until UpdateTimer
        // runs again.
        TimeSpan Remaining() =>
            isClaimed
                ? Challenge.GetTimeUntilNextDailyChallenge(BoardView.Now)
                : Challenge.GetRemainingDailyChallengeDuration(BoardView.Now);
    }

    private void StopTimer()
    {
        Timer.StopTimerUpdate();
        // The view can close when the service is no longer active. The task is then left alone
        // instead of calling into a stopped service.
        if (TimedTaskService is IBaseService { IsActive: true })
            TimedTaskService.RemoveTask(ref _timedTask);
    }

    private void ClaimFinalDailyChallengeReward()
    {
        // The reward is read and sent flying before the action is published, so the flight shows
        // the prize as it was before the claim.
        Fly([Challenge.GetDailyChallengeFinalReward()]);
        MessageHub.Publish(new ZoneDailyChallengeClaimDailyRewardAction());
    }

    private void OnDailyChallengeTaskCompleted(MergeTwoDailyChallengeTaskCompleted completed)
    {
        UpdateView();
        // Null and empty rewards both end here, after the progress has already been redrawn.
        if (completed.Rewards is not [var first, ..])
            return;

        TaskCompletedBubbleImage.ZoneType = first.ZoneType;
        PopUp(TaskCompletedBubbleAnimator, "TaskFinished");
        // The bubble shows the first reward whatever its type, but weekly points don't fly: of a
        // resource and weekly points, only the resource does.
        Fly(completed.Rewards.Where(static reward => reward.ZoneType != Key.WeeklyProgressPoints));
    }

    private void OnWeeklyMilestoneReached(MergeTwoWeeklyMilestoneReached reached)
    {
        if (reached.Rewards is not [var first, ..])
            return;

        WeeklyMilestoneRewardPopupImage.Set(first);
        PopUp(WeeklyMilestoneReachedPopupAnimator, "Appear");
        Fly(reached.Rewards);
    }

    private void Fly(IEnumerable<ZoneIntData> rewards) => FlyingResourceUtilities.Spawn(rewards, (Rectangle)Transform, MessageHub);
}
