namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Completed story quests are kept with the player, so they outlast their stage.</summary>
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
