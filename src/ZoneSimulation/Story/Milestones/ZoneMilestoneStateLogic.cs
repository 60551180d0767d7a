namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The state of milestone quests. Claimed ones are stored with their stage, and removed with it.</summary>
public sealed class ZoneMilestoneStateLogic(
    IZoneLocator locator,
    IZoneDictionaryListWriteAccess<EntityId, EntityId> questsCompletedStates,
    IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
    IZoneListReadAccess<QuestStage, EntityId> questStages)
    : ZoneBaseQuestStateLogic(locator, questStates, questStages)
{
    public override bool IsQuestCompleted(EntityId quest) => questsCompletedStates.GetListOrEmpty(StageOf(quest)).Contains(quest);

    public override void ResetCompletedQuestsFromStage(EntityId stageId)
    {
        if (questsCompletedStates.GetListOrEmpty(stageId).Count > 0)
            questsCompletedStates.GetWritableList(stageId).Clear();
    }

    /// <summary>Called for every quest, including those of other systems.</summary>
    public override void ResetCompletedQuest(EntityId questId)
    {
        if (QuestStages.Contains(questId) && IsQuestCompleted(questId))
            questsCompletedStates.GetWritableList(StageOf(questId)).Remove(questId);
    }

    protected override void AddToQuestCompleted(EntityId questId) => questsCompletedStates.GetWritableList(StageOf(questId)).Add(questId);
}
