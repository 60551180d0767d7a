namespace Modules.ZoneSimulation.Logic.Quests;

public interface IZoneQuestsInfo : IQuestSystemInfo
{
    EntityId GetQuestIdOfCondition(EntityId conditionId);
    bool HasCompletedQuestsOnStage(EntityId stageId);
    int CountQuestsOnStage(EntityId stageId, bool excludeInProgress, bool excludeHidden, bool excludeInactive);
    EntityId FindFirstReadyToBeCompletedQuest(List<EntityId> excluded);
    EntityId FindFirstReadyToPayQuest(DateTime executionTime);
    EntityId GetFirstAvailableQuestInQuestLine(EntityId questId);
    IEnumerable<EntityId> GetAllActiveQuests(bool sort, bool excludeHidden);
    int GetCompletedQuestAmountInQuestLine(EntityId questId);
    int GetRemainingQuestAmountInQuestLine(EntityId questId);
    List<ZoneIntData> GetUncollectedRewardsFromFinishedQuests(EntityId stageId);
    bool TryGetQuestRequiredToUnlockQuest(EntityId questId, out EntityId requiredQuest);
    bool IsQuestCompleted(EntityId quest);
    bool IsQuestStarted(EntityId quest);
    QuestState GetQuestState(EntityId quest);
    ZoneQuestSkin GetQuestSkin(EntityId quest);
    List<QuestText> GetActiveQuestNames();
    bool IsQuestVisibleForPlayer(EntityId quest);
    string GetConditionDescriptionLocaKey(EntityId quest, EntityId condition);
    string GetQuestDescriptionLocaKey(EntityId quest);
    string GetQuestNameLocaKey(EntityId quest);
    List<QuestUnlockId> GetQuestUnlocks(EntityId quest);
    ZoneTypeNames.Key GetNpc(EntityId quest);
    List<ZoneIntData> GetQuestRewards(EntityId quest);
    EntityId GetQuestStageId(EntityId quest);
    bool IsQuestBlockedByStartDelay(EntityId quest, DateTime time);
    TimeSpan? GetRemainingBlockingDuration(EntityId quest, DateTime time);
    List<EntityId> GetAllConditionsOfQuest(EntityId quest, bool sorted);
    bool AreAllConditionsMet(EntityId quest);
    bool IsEntityUnveiledByQuest(EntityId entityId);
}

public interface IZoneQuestLogic : IZoneQuestsInfo, IZoneQuestsCheatLogic
{
    IZoneQuestUpdateLogic UpdateLogic { get; }
    void SetupInitialQuests();
    void CleanUpActiveQuestsFromStage(EntityId stageId);
    void CleanUpActiveQuest(EntityId questId);
    void CompleteQuest(EntityId questId);
    void SkipCondition(EntityId conditionId);

    /// <summary>The player's level when the quest started.</summary>
    int GetStartLevel(EntityId questId);
}
