/*
 * Draws the tasks in two passes: Show fills the task views from the model, which still holds the
 * earlier state, and then updates them from the live pass data so that their bars animate the
 * difference. The model catches up in the next late update. While the tab is open, task messages
 * run the same live update again. A bar that fills up raises a cheer and sends its points flying,
 * and DoTasksRefresh reloads the ongoing tasks once none of their bars is left to fill.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the tasks of the pass below the rewards of the next column. Progress since the last visit is animated when the tab opens.
/// </summary>
public sealed class GoldenPassTasksView : GoldenPassTabView
{
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ZoneTypeImage EventProgressPointType = null!;
    [UiRef] public GoldenPassEventProgressBar EventProgressBar = null!;
    [UiRef] public ImageWithNumber CurrentFreeReward = null!;
    [UiRef] public ImageWithNumber CurrentEnergyReward = null!;
    [UiRef] public ImageWithNumber CurrentGoldReward = null!;
    [UiRef] public ImageWithNumber CurrentGoldMilestoneReward = null!;
    [UiRef] public ImageWithNumber NextMilestoneReward = null!;
    [UiRef] public ZoneTypeImage ProgressTypeIcon = null!;
    [UiRef] public LocalizedMeshText CurrentMilestoneLabel = null!;
    [UiRef] public SceneObject NextMilestoneRewardContainer = null!;
    [UiRef] public SceneObject ProgressBarCheckmark = null!;
    [UiRef] public SceneObject EndOfEventOverlay = null!;
    [UiRef] public SceneObject TasksViewport = null!;
    [UiRef] public TimerWithColor DailyTaskTimer = null!;
    [UiRef] public TimerWithColor OngoingTaskTimer = null!;
    [UiRef] public DailyTaskGoldenPassTaskView[] DailyTasks = [];
    [UiRef] public OngoingTaskGoldenPassTaskView[] OngoingTasks = [];

    private DateTime Now => TimeService.GetDateTimeNow();

    public override void OnLoaded()
    {
        base.OnLoaded();
        EventProgressBar.ProgressBarCompleteEvent += UpdateHeaderWithViewModelData;
        foreach (var view in DailyTasks.Concat<GoldenPassTaskView>(OngoingTasks))
            view.ProgressBarFullEvent += () => OnTaskAnimationComplete(view);
        Array.ForEach(OngoingTasks, view => view.ReadyForTaskRefreshEvent += DoTasksRefresh);
    }

    public override void ApplyNewEventModel()
    {
        EventProgressPointType.ZoneType = ProgressTypeIcon.ZoneType = Model.EventProgressType;
        EventProgressBar.Init(Model);
    }

    public void Show()
    {
        Appear();
        // These subscriptions belong to this tab and end in the base Hide, so each Show needs a
        // Hide before the next one.
        MessageHub.Subscribe<ZoneFinishedGoldenPassTaskEvent>(_ => UpdateViewsWithZoneSimulationData(), this);
        MessageHub.Subscribe<ZoneProgressGoldenPassTaskEvent>(_ => UpdateViewsWithZoneSimulationData(), this);
        DailyTaskTimer.StartTimerUpdate(() => Pass.GetTimeUntilNextEventDay(Now));
        OngoingTaskTimer.StartTimerUpdate(() => Pass.GetTimeUntilNextOngoingTasks(Now));

        // Sorting comes before the views are filled, so that the order doesn't change under a
        // running bar.
        Model.SortOngoingTasksByProgress();
        DailyTasks.ShowEach(Model.DailyTasks, (view, task) => view.Init(task, Model.EventProgressType));
        OngoingTasks.ShowEach(Model.OngoingTasks, (view, task) => view.Init(task, Model.EventProgressType));
        UpdateViewsWithZoneSimulationData();
        EventProgressBar.UpdateView();
        InNextLateUpdate(() =>
        {
            Model.UpdateProgress();
            Model.UpdateTasks();
            // If a task bar still has to fill, the event bar stays where it is, so that it doesn't
            // run ahead of points that have yet to fly.
            if (!DailyTasks.Concat<GoldenPassTaskView>(OngoingTasks).Any(static view => view.HasPointsToRelease))
                EventProgressBar.UpdateView();
        });
    }

    public override void Hide()
    {
        DailyTaskTimer.StopTimerUpdate();
        OngoingTaskTimer.StopTimerUpdate();
        base.Hide();
    }

    private void UpdateViewsWithZoneSimulationData()
    {
        UpdateHeaderWithViewModelData();
        UpdateTaskViews(Pass.GetCurrentDailyTasks(), DailyTasks);
        UpdateTaskViews(Pass.GetCurrentOngoingTasks(), OngoingTasks);
    }

    private void UpdateTaskViews(IReadOnlyList<ZoneGoldenPassTaskInfo> zoneData, IEnumerable<GoldenPassTaskView> views)
    {
        foreach (var view in views.Where(static view => view.SceneObject.ActiveSelf))
        {
            // StableIndex is the task's place in the live list, and an index past its end gives a
            // default entry. A finished ongoing task may have lost its place to a new one, so its
            // final count is looked up by id and still animated. If no case applies, the view
            // keeps what it shows.
            var current = zoneData.ElementAtOrDefault(view.TaskInfo.StableIndex);
            // A daily task can be drawn again on a later day, and then starts from the beginning.
            if (current.EntityId == view.TaskInfo.EntityId && current.ProgressCount >= view.CurrentTaskProgress)
                view.UpdateView(current.ProgressCount);
            else if (view is OngoingTaskGoldenPassTaskView && Pass.GetFinishedUnseenTaskInfo(view.TaskInfo.EntityId) is { } finished)
                view.UpdateView(finished.ProgressCount);
            else if (current.EntityId.IsValid)
                view.Init(current, Model.EventProgressType);
        }
    }

    private void UpdateHeaderWithViewModelData()
    {
        UpdateBuyButtons();
        // The reward images describe the column after the last one unlocked in the model, not in
        // the live data, so they move on only when the model does.
        var hasNext = Pass.IsRewardIndexValid(Model.LastUnlockedRewardColumnIndex + 1);
        ProgressBarCheckmark.ActiveSelf = EndOfEventOverlay.ActiveSelf = !hasNext;
        TasksViewport.ActiveSelf = hasNext;

        var next = hasNext ? Pass.GetRewardInfo(Model.LastUnlockedRewardColumnIndex + 1) : default;
        Show(CurrentFreeReward, true, next.NormalReward);
        Show(CurrentEnergyReward, Model.IsEnergyPassUnlocked, next.EnergyReward);
        // IsMilestoneReward chooses between the two gold images, so at most one of them is shown.
        Show(CurrentGoldReward, Model.IsGoldenPassUnlocked && !next.IsMilestoneReward, next.GoldReward);
        Show(CurrentGoldMilestoneReward, Model.IsGoldenPassUnlocked && next.IsMilestoneReward, next.GoldReward, "x");

        var milestone = hasNext ? Pass.GetNextMilestoneReward() : null;
        NextMilestoneRewardContainer.ActiveSelf = milestone != null;
        if (milestone is not { } goal)
            return;
        // With a milestone at 500 points and a live progress of 420, the number is the missing 80.
        // The icon comes from the gold lane only if paid lanes are shown.
        NextMilestoneReward.Set((ShowsPaidLanes ? goal.GoldReward : goal.NormalReward).ZoneType, goal.ProgressRequirement - Pass.GetActiveEventProgress());
        CurrentMilestoneLabel.SetParameters(Pass.GetUnlockedMilestoneRewardCount() + 1);

        // Fills an image only if it is shown, because next is just a default entry when no reward
        // is left.
        void Show(ImageWithNumber image, bool isOwned, ZoneIntData reward, string prefix = "")
        {
            image.SceneObject.ActiveSelf = hasNext && isOwned;
            if (hasNext && isOwned)
                image.Set(reward, prefix);
        }
    }

    private void OnTaskAnimationComplete(GoldenPassTaskView view)
    {
        Cheer();
        FlyingResourceUtilities.Spawn(
            [new ZoneIntData(Model.EventProgressType, view.TaskInfo.ProgressReward)], (Rectangle)view.TaskReward.Transform, MessageHub);
    }

    private void DoTasksRefresh()
    {
        // If another task's bar is still filling, that task will ask instead.
        if (Array.Exists(OngoingTasks, static view => view.HasPointsToRelease))
            return;
        // The order is sorted again after the update, since the list may now hold other tasks, and
        // the views are then bound to it from scratch.
        Model.UpdateOngoingTasks();
        Model.SortOngoingTasksByProgress();
        OngoingTasks.ShowEach(Model.OngoingTasks, (view, task) => view.Init(task, Model.EventProgressType));
    }
}
