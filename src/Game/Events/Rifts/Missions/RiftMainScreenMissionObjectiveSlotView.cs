namespace Pallmere.Game.Events;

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
            new GoalTooltipViewData(quests.GetConditionDescriptionLocaKey(quest, condition), quest, condition);
    }

    protected override void OnCreated() => DeliverGuidanceButton.Clicked.Add(
        () => DeepLinkGuidanceService.GuideMeToQuestCondition(_conditionId, _questId, DeliverGuidanceButton.Rectangle));
}
