namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The state of story quests. Completed ones are stored with the player, so they stay when their stage is removed.</summary>
public sealed class ZoneQuestStateLogic(
    IZoneLocator locator,
    IZoneSetWriteAccess<EntityId> questsCompletedStates,
    IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
    IZoneListReadAccess<QuestStage, EntityId> questStages)
    : ZoneBaseQuestStateLogic(locator, questStates, questStages)
{
    public override bool IsQuestCompleted(EntityId quest) => questsCompletedStates.Contains(quest);

    public override void ResetCompletedQuest(EntityId questId) => questsCompletedStates.RemoveIfPresent(questId);

    public override void ResetCompletedQuestsFromStage(EntityId stageId)
    {
        foreach (var quest in QuestStages.Where(quest => quest.StageId == stageId))
            ResetCompletedQuest(quest.QuestId);
    }

    protected override void AddToQuestCompleted(EntityId questId) => questsCompletedStates.Add(questId);
}
