namespace Pallmere.Game.Story;

/// <summary>Shows the next open goal of a quest, with a button that leads the player to it.</summary>
public sealed class QuestInfoTooltipView : GameTooltipView
{
    [UiRef] public QuestConditionInfoView Condition = null!;

    [Install] private readonly IDeepLinkGuidanceService _guidanceService = null!;
    [UiRef] private readonly LocalizedMeshText _text = null!;

    private EntityId Quest => TooltipData.ReferenceId;

    protected override void Fill()
    {
        var quests = Player.QuestsInfo;
        var goal = quests.GetAllConditionsOfQuest(Quest, sorted: true).Find(goal => !quests.IsConditionMet(goal));
        Condition.SceneObject.ActiveSelf = goal.IsValid;
        if (goal.IsInvalid)
            return;
        _text.Key = quests.GetConditionDescriptionLocaKey(Quest, goal);
        Condition.SetView(goal, OnGuidanceClicked);
    }

    private void OnGuidanceClicked(EntityId goal)
    {
        var isOpen = Player.QuestsInfo.HasActiveCondition(goal) && !Player.QuestsInfo.IsConditionMet(goal);
        if (!isOpen)
            return;
        // If there is no way to the goal, another tooltip appears here and says so.
        Hide();
        _guidanceService.GuideMeToQuestCondition(goal, Quest, TooltipData.Target);
    }
}
