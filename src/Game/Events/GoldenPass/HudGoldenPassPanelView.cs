/*
 * Drives the pass panel on the HUD with a state chart that starts in OnOpened and ends after
 * OnClosed. The chart first chooses between a hidden panel, an invitation and the active pass. In
 * the active state, a task event stores its task in _taskInfo and leads through an animation step
 * back to the active state, whose entry redraws the panel. _currentRewardIndex is kept while the
 * panel is closed and separates the columns already shown from new ones, which get a banner until
 * the player opens the rewards or has nothing left to claim.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the pass on the HUD, with its next reward and the progress towards it. When a task advances, the task is shown for a moment.
/// </summary>
public sealed class HudGoldenPassPanelView : Component
{
    [Install] public IGoldenPassEventService GoldenPassService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject Panel = null!;
    [UiRef] public Button GoldenPassButton = null!;
    [UiRef] public SceneObject CollectableRewardsPanel = null!;
    [UiRef] public SceneObject CardGlow = null!;
    [UiRef] public SceneObject NewRewardsBanner = null!;
    [UiRef] public SceneObject NextReward = null!;
    [UiRef] public ZoneTypeImage NextRewardIcon = null!;
    [UiRef] public Label NextRewardAmount = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgressBar = null!;
    [UiRef] public ProgressBarSizeDeltaView TaskProgressBar = null!;
    [UiRef] public SceneObject TaskFinishPanel = null!;
    [UiRef] public SimpleUiAnimation TaskUpdate = null!;
    [UiRef] public SimpleUiAnimation HighlightProgressBar = null!;
    [UiRef] public SimpleUiAnimation NewRewardProgressbarAnimation = null!;
    [UiRef] public ZoneTypeImage UpdatedTaskTypeImage = null!;

    /// <summary>Shows the name and the remaining time of a season that the player hasn't joined.</summary>
    [UiRef] public SceneObject Invitation = null!;
    [UiRef] public TimerWithColor InvitationTimer = null!;

    /// <summary>One element for each <see cref="CardStyle"/>.</summary>
    [UiRef] public SceneObject[] MainCards = [];
    [UiRef] public SceneObject EnergyCardBehind = null!;
    [UiRef] public SceneObject FreeCardBehind = null!;

    public UiViewType GoldenPassUiViewType = null!;
    public UiViewType StartViewType = null!;

    private readonly IStateChartEvent _closeEvent = StateChartFactory.CreateEvent("evClose");
    private readonly IStateChartEvent _finishedCollectEventsEvent = StateChartFactory.CreateEvent("evFinishedCollectEvents");
    private IStateChart _stateChart = null!;
    /// <summary>
    /// Kept when the HUD closes, so that opening it again during the same season preserves the
    /// news, while another season resets it.
    /// </summary>
    private EntityId _currentPassId;
    private ZoneGoldenPassTaskInfo _taskInfo;

    // The first column that the panel hasn't shown as reached. It is also 0 while that isn't known.
    private int _currentRewardIndex;

    /// <summary>
    /// The values serve as indexes into MainCards, so the elements there must keep this order:
    /// Milestone needs the fourth one.
    /// </summary>
    public enum CardStyle
    {
        FreePass,
        EnergyPass,
        GoldenPass,
        Milestone,
    }

    private IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    public void OnLoaded()
    {
        GoldenPassButton.Clicked.Add(OnButtonClicked);
        _stateChart = StateChartFactory.Create(editor => editor.StateUntil("GameUiViewState", _closeEvent).Nest(SetupStateChart));
        TaskUpdate.OnAnimationFinished = OnAnimationFinished;
        NewRewardProgressbarAnimation.OnAnimationFinished = OnNewRewardProgressbar;
    }

    public void OnOpened()
    {
        ShowLine(RewardProgressBar.SceneObject);
        _stateChart.Start();
    }

    public void OnClosed() => _stateChart.TriggerWhenAtRest(_closeEvent);

    private void SetupStateChart(IStateChartEditor editor)
    {
        var enabledChoice = editor.Choice("isFeatureEnabledAndActive");
        var animationChoice = editor.Choice("TaskAnimationChoice");
        var waiting = editor.State("WaitForActivation");
        var invited = editor.State("NotJoined");
        var active = editor.State("ActiveGoldenPassState");
        var collecting = editor.State("CollectTaskEventsState");
        var completed = editor.Step("TaskCompletedState", active, ShowFinishTaskAnimation);

        editor.Initial().Transition().Target(enabledChoice);
        // A pass in progress goes before an invitation, and the panel stays hidden if neither
        // condition holds.
        enabledChoice.Transition().Condition(IsFeatureEnabledAndActive).Target(active);
        enabledChoice.Transition().Condition(() => GoldenPassService.ShouldOpenStartGoldenPassEventPopup()).Target(invited);
        enabledChoice.Transition().ElseCondition().Target(waiting);
        waiting.Entry(() => Panel.ActiveSelf = false);
        waiting.On<GoldenPassEventService.GoldenPassEventStartedEvent>().Target(enabledChoice);
        invited.Entry(ShowInvitation);
        invited.Exit(HideInvitation);

        active.Entry(ShowEventButton);
        active.On<ZoneFinishedGoldenPassTaskEvent>(finished => StoreTaskInfo(finished.FinishedTask)).Target(completed);
        active.On<ZoneProgressGoldenPassTaskEvent>(moved => StoreTaskInfo(moved.UpdatedTaskInfo)).Target(collecting);

        // The delayed event holds the animation back until the other tasks that advance at the
        // same time have been compared. If one of them is finished, the choice leads to the
        // completion step instead of the progress step.
        collecting.Entry(() => _stateChart.TriggerDelayed(_finishedCollectEventsEvent));
        collecting.EventEffect<ZoneProgressGoldenPassTaskEvent>(moved => CheckIfHasMoreProgress(moved.UpdatedTaskInfo));
        collecting.EventEffect<ZoneFinishedGoldenPassTaskEvent>(finished => CheckIfHasMoreProgress(finished.FinishedTask));
        collecting.Event(_finishedCollectEventsEvent).Target(animationChoice);
        animationChoice.Transition().Condition(() => _taskInfo.IsFinished).Target(completed);
        animationChoice.Transition().ElseCondition().Target(editor.Step("TaskUpdatedState", active, ShowTaskProgressAnimation));

        foreach (var state in new[] { waiting, invited })
            state.On<GoldenPassEventService.GoldenPassEventActiveEvent>().Target(enabledChoice);
        // The end of a season can change the result of the first choice, so these states return to
        // it instead of picking a successor themselves.
        foreach (var state in new[] { invited, active, collecting })
        {
            state.On<GoldenPassEventService.GoldenPassEventEndedEvent>().Target(enabledChoice);
            state.On<GoldenPassEventService.GoldenPassEventDisabledEvent>().Target(enabledChoice);
        }
    }

    private void ShowInvitation()
    {
        Panel.ActiveSelf = Invitation.ActiveSelf = true;
        NextReward.ActiveSelf = TaskUpdate.SceneObject.ActiveSelf = false;
        CollectableRewardsPanel.ActiveSelf = CardGlow.ActiveSelf = false;
        Pass.TryGetRunningEvent(TimeService.GetDateTimeNow(), out var season);
        // The season is read once on entry, but the clock on each call, so the remaining time
        // shrinks without another lookup.
        InvitationTimer.StartTimerUpdate(() => season.EndTime - TimeService.GetDateTimeNow());
    }

    /// <summary>
    /// Brings back what ShowInvitation hid, except for the claim panel and the glow, which
    /// UpdateView sets from the unclaimed rewards.
    /// </summary>
    private void HideInvitation()
    {
        InvitationTimer.StopTimerUpdate();
        Invitation.ActiveSelf = false;
        NextReward.ActiveSelf = TaskUpdate.SceneObject.ActiveSelf = true;
    }

    private bool IsFeatureEnabledAndActive() =>
        GoldenPassService.HasActiveRunningEvent()
            && GoldenPassService.IsEventFeatureUnlocked()
            && GoldenPassService.IsEventFeatureFlagEnabled();

    private bool StoreTaskInfo(ZoneGoldenPassTaskInfo task)
    {
        _taskInfo = task;
        return true;
    }

    /// <summary>If several tasks advance in the same frame, the first completed one is shown, or else the most advanced.</summary>
    private void CheckIfHasMoreProgress(ZoneGoldenPassTaskInfo task)
    {
        // A tie goes to the later task. With 0.4 stored, another 0.4 replaces it, then a finished
        // task replaces that, and nothing replaces the finished one.
        if (!_taskInfo.IsFinished && (task.IsFinished || task.GetShareDone() >= _taskInfo.GetShareDone()))
            _taskInfo = task;
    }

    /// <summary>
    /// Runs on each entry to the active state, so also after a task's animation step, which is how
    /// new points reach the panel.
    /// </summary>
    private void ShowEventButton()
    {
        var isNewPass = Pass.GetActiveEventId() != _currentPassId;
        if (isNewPass)
        {
            _currentPassId = Pass.GetActiveEventId();
            _taskInfo = default;
            // The previous season may have left the check mark of its final reward in place of the
            // bar.
            ShowLine(RewardProgressBar.SceneObject);
        }

        // News survives only within the same pass, with a known column and something to claim.
        // Otherwise the current state becomes the baseline, and UpdateView draws it without a
        // banner.
        if (isNewPass || _currentRewardIndex == 0 || !Pass.HasUnclaimedRewards())
            ForgetNews();
        Panel.ActiveSelf = true;
        UpdateView();
    }

    /// <summary>
    /// Draws either the news or the plain progress. If columns up to index 2 are reached and
    /// _currentRewardIndex is 2, column 2 is news. If it is 3, the bar just shows the points since
    /// column 2.
    /// </summary>
    private void UpdateView()
    {
        var index = Pass.GetLastRewardIndex();
        var (last, next) = Pass.GetStepAfter(index);
        var progress = Pass.GetActiveEventProgress();
        // After the final reward there is no next column, so the large index is cut down to the
        // last one: index 9 if there are 10 columns.
        var shown = Pass.GetRewardInfo(
            Math.Min(Pass.HasReachedFinalReward() ? int.MaxValue : _currentRewardIndex, Pass.GetRewardCount() - 1));
        CollectableRewardsPanel.ActiveSelf = CardGlow.ActiveSelf = Pass.HasUnclaimedRewards();
        if (index >= _currentRewardIndex && _currentRewardIndex != 0)
        {
            NewRewardsBanner.ActiveSelf = true;
            if (progress != last)
            {
                // OnNewRewardProgressbar draws the new state when this animation ends. Returning
                // here keeps the previous reward and count visible until then.
                NewRewardProgressbarAnimation.Play(backwards: false);
                return;
            }

            // The points stand exactly on the column just reached, so the bar is shown full
            // instead of empty for the next column. With columns at 20 and 30 and 30 points, it
            // shows 10 of 10.
            var step = last - Pass.GetRewardInfo(Math.Max(0, index - 1)).ProgressRequirement;
            ShowProgress(step, step);
        }
        else
        {
            if (Pass.HasReachedFinalReward())
                ShowLine(TaskFinishPanel);
            else
                ShowProgress(progress - last, next - last);
            _currentRewardIndex = index + 1;
        }

        ShowBestReward(shown);
    }

    /// <summary>
    /// Both numbers count from the last reached column, not from the start of the season. With
    /// columns at 100 and 150 and a total of 120, the bar shows 20 of 50.
    /// </summary>
    private void ShowProgress(int points, int needed)
    {
        RewardProgressBar.SetItemType(Pass.GetActiveEventProgressType());
        RewardProgressBar.ShowCount(points, needed);
    }

    private void ShowBestReward(ZoneGoldenPassRewardInfo column)
    {
        var hasGold = Pass.IsGoldenPassUnlocked();
        var hasEnergy = Pass.IsEnergyPassUnlocked();
        // The highest unlocked pass decides the reward, gold before energy before free. A
        // milestone column gets its own card only with the gold pass; without it, the column looks
        // like the others.
        var (reward, style) = hasGold ? (column.GoldReward, column.IsMilestoneReward ? CardStyle.Milestone : CardStyle.GoldenPass)
            : hasEnergy ? (column.EnergyReward, CardStyle.EnergyPass)
            : (column.NormalReward, CardStyle.FreePass);
        NextRewardIcon.ZoneType = reward.ZoneType;
        NextRewardAmount.Text = $"{reward.Value}";
        foreach (var (index, card) in MainCards.Index())
            card.ActiveSelf = index == (int)style;
        EnergyCardBehind.ActiveSelf = hasGold && hasEnergy;
        FreeCardBehind.ActiveSelf = hasGold || hasEnergy;
    }

    private void ShowFinishTaskAnimation()
    {
        // No new column was reached, so the check mark for the task is enough. Otherwise the bar
        // is highlighted, and the UpdateView that follows in the active state presents the column.
        if (Pass.GetLastRewardIndex() < _currentRewardIndex)
        {
            ShowTask(TaskFinishPanel);
            return;
        }

        HighlightProgressBar.SceneObject.ActiveSelf = NewRewardsBanner.ActiveSelf = true;
        HighlightProgressBar.Play(backwards: false);
    }

    private void ShowTaskProgressAnimation()
    {
        TaskProgressBar.ShowCount(_taskInfo.ProgressCount, _taskInfo.Goal.Value);
        ShowTask(TaskProgressBar.SceneObject);
    }

    private void ShowTask(SceneObject line)
    {
        // ShowLine hides the task's picture, so it has to run before the picture is switched on.
        ShowLine(line);
        UpdatedTaskTypeImage.ZoneType = _taskInfo.Goal.ZoneType;
        UpdatedTaskTypeImage.SceneObject.ActiveSelf = true;
        TaskUpdate.Play(backwards: false);
    }

    /// <summary>Shows one of the two bars or the check mark, because all three are in the same place.</summary>
    private void ShowLine(SceneObject line)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[RewardProgressBar.SceneObject, TaskProgressBar.SceneObject, TaskFinishPanel])
            other.ActiveSelf = other == line;
        UpdatedTaskTypeImage.SceneObject.ActiveSelf = false;
    }

    /// <summary>
    /// The season may end while the animation plays, so the final reward is only asked for while an
    /// event is active.
    /// </summary>
    private void OnAnimationFinished() =>
        ShowLine(Pass.HasActiveEvent() && Pass.HasReachedFinalReward() ? TaskFinishPanel : RewardProgressBar.SceneObject);

    private void OnNewRewardProgressbar()
    {
        if (!Pass.HasActiveEvent())
            return;
        // Moves the baseline past the reached column before drawing. Without this, UpdateView
        // would find the same news and play the animation again. The banner stays, because only
        // ForgetNews hides it.
        _currentRewardIndex = Pass.GetLastRewardIndex() + 1;
        UpdateView();
    }

    /// <summary>
    /// Treats each column reached so far as seen: with index 2 as the last one, the next news
    /// starts at column 3.
    /// </summary>
    private void ForgetNews()
    {
        _currentRewardIndex = Pass.GetLastRewardIndex() + 1;
        HighlightProgressBar.Stop(reset: true);
        HighlightProgressBar.SceneObject.ActiveSelf = NewRewardsBanner.ActiveSelf = false;
    }

    private void OnButtonClicked()
    {
        if (GoldenPassService.ShouldOpenStartGoldenPassEventPopup())
        {
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(StartViewType));
            return;
        }

        var tab = GoldenPassTabType.Tasks;
        // While the intro cinematic is scheduled, the screen opens on the tasks even if rewards
        // are waiting, and the news is kept for a later click.
        if (Pass.HasUnclaimedRewards() && !CinematicService.IsCinematicScheduled(Key.GoldenPass_Intro2))
        {
            ForgetNews();
            tab = GoldenPassTabType.Rewards;
        }

        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(GoldenPassUiViewType, new GoldenPassScreenPresenter.GoldenPassViewData(tab)));
    }
}
