/*
 * Drives quests through the same lifecycle logic as normal play, but with cinematics switched off.
 * CheatCompleteQuest chains the smaller steps: start if needed, complete the conditions, then
 * complete the quest. The state is read again between the steps, because each one can change it.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// Completes story quests without playing, for developers. Objects that a quest upgrades are unveiled first, as they would be in play.
/// </summary>
public sealed class ZoneQuestsCheatLogic(
    IZoneLocator locator, ZoneQuestLifecycleLogic questLogic) : ZoneLogic(locator), IZoneQuestsCheatLogic
{
    public void CheatUnlockQuest(EntityId questId)
    {
        CheatUnveilQuestUpgradeEntities(questId, QuestLifecycleEvent.QuestStart);
        questLogic.StartQuest(questId, isExport: false, scheduleCinematics: false);
    }

    public void CheatCompleteQuestConditions(EntityId questId, bool forceComplete)
    {
        // With forceComplete the conditions are completed in any state. Without it, anything but
        // an active quest is left alone.
        if (StateOf(questId) != QuestState.Active && !forceComplete)
            return;

        CheatUnveilQuestUpgradeEntities(questId, QuestLifecycleEvent.QuestGoalComplete);
        foreach (var goal in questLogic.Goals.GetAllConditionsOfQuest(questId))
            questLogic.Goals.CompleteCondition(goal);

        // Reported once after the loop, so the lifecycle logic sees all the goals done together.
        questLogic.OnQuestConditionChanged(questId, scheduleCinematic: false);
    }

    public void CheatCompleteQuestCondition(EntityId questId, EntityId conditionId)
    {
        if (StateOf(questId) != QuestState.Active)
            return;

        questLogic.Goals.CompleteCondition(conditionId);
        questLogic.OnQuestConditionChanged(questId, scheduleCinematic: false);
    }

    public void CheatCompleteQuest(EntityId questId)
    {
        if (StateOf(questId) == QuestState.NotStarted)
            CheatUnlockQuest(questId);

        CheatCompleteQuestConditions(questId, forceComplete: false);
        // The condition change may already have completed the quest, and then it must not be
        // completed a second time.
        if (StateOf(questId) == QuestState.Completed)
            return;

        CheatUnveilQuestUpgradeEntities(questId, QuestLifecycleEvent.QuestComplete);
        var triggers = Design.BaseQuestGd.QuestCompletedTriggers.GetList();
        // Completing this quest can start its follow-ups, so the entities they upgrade at their
        // start are unveiled beforehand. This includes follow-ups that still wait for other
        // triggers.
        foreach (var followUp in triggers.Where(trigger => trigger.QuestToBeCompleted == questId))
            CheatUnveilQuestUpgradeEntities(followUp.QuestId, QuestLifecycleEvent.QuestStart);

        questLogic.CompleteQuest(questId, scheduleCinematics: false);
    }

    public void CheatCompleteAllActiveQuests(bool andFollowup)
    {
        List<EntityId> open;
        // Without andFollowup there is a single pass. With it, if completing quest A starts B, the
        // second pass completes B and the third finds nothing and ends the loop.
        do
        {
            open = questLogic.State.GetAllActiveQuests().FilteredList(quest => StateOf(quest) != QuestState.Completed);
            open.ForEach(CheatCompleteQuest);
        }
        while (andFollowup && open.Count > 0);
    }

    /// <summary>
    /// Marks the quest directly instead of calling CompleteQuest, so nothing is unveiled here. The
    /// check afterwards lets quests that waited for it start.
    /// </summary>
    public void CheatAddToCompletedQuests(EntityId questId)
    {
        questLogic.State.MarkQuestAsCompleted(questId);
        questLogic.CheckForNewQuestsToStart(scheduleCinematics: false);
    }

    private QuestState StateOf(EntityId questId) => questLogic.State.GetQuestState(questId);

    private void CheatUnveilQuestUpgradeEntities(EntityId questId, QuestLifecycleEvent trigger)
    {
        var unveilLogic = Locator.UnveilLogic;
        foreach (var upgrade in Design.BaseQuestGd.QuestEntityUpgradeChanges.Get(questId))
        {
            var entity = upgrade.UpgradeEntity;
            if (upgrade.Trigger != trigger || unveilLogic.IsEntityUnveiled(entity))
                continue;

            // A hidden object is unveiled by itself. Any other is covered by its group, so the
            // whole group is unveiled.
            if (Design.StageObjects.Get(entity).Hidden)
                unveilLogic.UnveilEntity(entity);
            else
                unveilLogic.UnveilGroupCascading(unveilLogic.GetUnveilGroupFromEntity(entity), Now);
        }
    }
}
