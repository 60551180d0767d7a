using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Events;

public sealed class RiftMainScreenMissionSlotView : CharacterWidget
{
    /// <summary>The stamp on a completed mission.</summary>
    [UiRef] public SimpleUiAnimation Animator = null!;

    [UiRef] public LocalizedMeshText MissionName = null!;
    [UiRef] public LocalizedMeshText MissionDescription = null!;
    [UiRef] public UiPooledItemsHandler MissionObjectivesPool = null!;
    [UiRef] public RewardRowView MissionRewards = null!;
    [UiRef] public Button ClaimRewardButton = null!;

    private EntityId _missionId;
    private bool _completedAnimationPlayed;

    public void SetMission(EntityId quest)
    {
        var quests = Player.QuestsInfo;
        var isCompleted = quests.IsQuestCompleted(quest);
        var wasStamped = _completedAnimationPlayed && quest == _missionId;
        _missionId = quest;
        _completedAnimationPlayed = isCompleted;
        Animator.SceneObject.ActiveSelf = isCompleted;
        if (isCompleted && !wasStamped)
            Animator.Play(backwards: false);
        else if (isCompleted && !Animator.Playing)
            Animator.Rewind(toEnd: true);

        MissionName.Key = quests.GetQuestNameLocaKey(quest);
        MissionDescription.Key = quests.GetQuestDescriptionLocaKey(quest);
        MissionRewards.Show([new(Key.RiftPoints, Player.RiftInfo.GetRiftPointsFromMission(quest)), .. quests.GetQuestRewards(quest)]);
        MissionObjectivesPool.Show(
            isCompleted ? [] : quests.GetAllConditionsOfQuest(quest, sorted: true),
            (RiftMainScreenMissionObjectiveSlotView slot, EntityId condition) => slot.SetCondition(quest, condition));
        ClaimRewardButton.SceneObject.ActiveSelf = !isCompleted && quests.AreAllConditionsMet(quest);
    }

    protected override void OnCreated() =>
        ClaimRewardButton.Clicked.Add(() => MessageHub.Publish(new ZoneCompleteQuestAction { Quest = _missionId }));
}

public sealed class RiftMainScreenMissionObjectiveSlotView : CharacterWidget
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public QuestOverviewGoalView QuestGoalView = null!;
    [UiRef] public Button DeliverGuidanceButton = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    private EntityId _questId;
    private EntityId _conditionId;

    public void SetCondition(EntityId quest, EntityId condition)
    {
        _questId = quest;
        _conditionId = condition;
        var quests = Player.QuestsInfo;
        var goal = QuestGoalModel.Of(condition, quests, Now);
        QuestGoalView.SetData(goal);
        TooltipSource.Enabled = !goal.IsMet && goal.Current < goal.Required;
        DeliverGuidanceButton.SceneObject.ActiveSelf = goal.PayPrice != null && !TooltipSource.Enabled;
        if (!TooltipSource.Enabled)
            return;

        TooltipSource.ZoneTypeSource = quests.GetConditionInfo(condition).GetGuidanceZoneType(condition);
        TooltipSource.ToolTipAdditionalData =
            new OverrideTextTooltipViewData(quests.GetConditionDescriptionLocaKey(quest, condition), null!);
    }

    protected override void OnCreated() => DeliverGuidanceButton.Clicked.Add(
        () => DeepLinkGuidanceService.GuideMeToQuestCondition(_conditionId, _questId, DeliverGuidanceButton.Rectangle));
}

public sealed class RiftMainScreenTaskPanel : CharacterWidget
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public ZoneTypeImage TaskIcon = null!;
    [UiRef] public LocalizedMeshText Description = null!;
    [UiRef] public Label Counter = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label RewardAmount = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Button GuidanceButton = null!;

    public UiViewType MainViewType = null!;

    private Key _task;
    private bool _alreadyFinished;

    private enum TaskState
    {
        Active = 0,
        AnimateToFinished = 1,
        Finished = 2,
    }

    public void SetTask(StageChallengeInfo task, ZoneIntData reward)
    {
        var isDone = task.CollectedItemCount >= task.TotalItemCount;
        var state = !isDone
            ? TaskState.Active
            : task.ChallengeKey != _task || _alreadyFinished
            ? TaskState.Finished
            : TaskState.AnimateToFinished;
        _task = task.ChallengeKey;
        _alreadyFinished = isDone;
        GuidanceButton.SceneObject.ActiveSelf = !isDone;
        TaskIcon.ZoneType = _task;
        Description.Key = UiLoca.LocaName(_task);
        Counter.Text = $"{Math.Min(task.CollectedItemCount, task.TotalItemCount)} / {task.TotalItemCount}";
        RewardIcon.ZoneType = reward.ZoneType;
        RewardAmount.Text = $"{reward.Value}";
        Animator.SetInteger("RiftTaskState", (int)state);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(GuideMeToStageChallenge);

    private void GuideMeToStageChallenge()
    {
        if (GuidanceService.GuideMeToStageChallenge(_task))
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(MainViewType));
    }
}
