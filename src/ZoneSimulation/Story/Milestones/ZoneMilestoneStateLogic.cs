namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Claimed milestone quests are kept in their stage, and go with it.</summary>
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

    /// <summary>Every system is told, whichever the quest belongs to.</summary>
    public override void ResetCompletedQuest(EntityId questId)
    {
        if (QuestStages.Contains(questId) && IsQuestCompleted(questId))
            questsCompletedStates.GetWritableList(StageOf(questId)).Remove(questId);
    }

    protected override void AddToQuestCompleted(EntityId questId) => questsCompletedStates.GetWritableList(StageOf(questId)).Add(questId);
}
