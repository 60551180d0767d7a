namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The running quests of one quest system. Subclasses store the completed ones.</summary>
public abstract class ZoneBaseQuestStateLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
    IZoneListReadAccess<QuestStage, EntityId> questStages)
    : ZoneLogic(locator)
{
    protected IZoneListReadAccess<QuestStage, EntityId> QuestStages { get; } = questStages;

    public abstract bool IsQuestCompleted(EntityId quest);

    public abstract void ResetCompletedQuestsFromStage(EntityId stageId);

    public abstract void ResetCompletedQuest(EntityId questId);

    /// <summary>
    /// Returns all running quests, including those whose goals are complete. It reads the live list, so copy the result before starting or
    /// ending quests.
    /// </summary>
    public IEnumerable<EntityId> GetAllActiveQuests() => questStates.Select(quest => quest.EntityId);

    /// <summary>Whether the quest is running. It is false again after the quest was completed.</summary>
    public bool IsQuestStarted(EntityId quest) => questStates.Contains(quest);

    public QuestState GetQuestState(EntityId questId) =>
        IsQuestCompleted(questId) ? QuestState.Completed : questStates.TryGet(questId)?.State ?? QuestState.NotStarted;

    public int GetPlayerLevelWhenQuestWasStarted(EntityId questId) => questStates.Get(questId).StartLevel;

    public void StartQuest(EntityId questId)
    {
        var level = Locator.LevelLogic.GetLevel(Key.PlayerCharacter);
        questStates.Add(new() { EntityId = questId, State = QuestState.Active, StartLevel = level }, StageOf(questId));
    }

    public void MarkConditionAsCompleted(EntityId questId) =>
        questStates.Set(questStates.Get(questId) with { State = QuestState.GoalsCompleted });

    public void MarkQuestAsCompleted(EntityId questId)
    {
        CleanUpQuest(questId);
        AddToQuestCompleted(questId);
    }

    public void CleanUpQuest(EntityId questId) => questStates.RemoveIfPresent(questId);

    protected abstract void AddToQuestCompleted(EntityId questId);

    protected EntityId StageOf(EntityId questId) => QuestStages.Get(questId).StageId;
}
