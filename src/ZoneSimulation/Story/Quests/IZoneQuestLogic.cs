/*
 * Separates reading a quest system from changing it. IZoneQuestsInfo answers questions about
 * quests, their goals, rewards and texts, while IZoneQuestLogic adds the commands and cheats.
 * Goals have entity ids of their own, and GetQuestIdOfCondition leads from a goal back to its
 * quest.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public interface IZoneQuestsInfo : IQuestSystemInfo
{
    EntityId GetQuestIdOfCondition(EntityId conditionId);
    bool HasCompletedQuestsOnStage(EntityId stageId);
    int CountQuestsOnStage(EntityId stageId, bool excludeInProgress, bool excludeHidden, bool excludeInactive);
    EntityId FindFirstReadyToBeCompletedQuest(List<EntityId>? excluded);
    EntityId FindFirstReadyToPayQuest(DateTime executionTime);
    EntityId GetFirstAvailableQuestInQuestLine(EntityId questId);
    IEnumerable<EntityId> GetAllActiveQuests(bool sort, bool excludeHidden);
    int GetCompletedQuestAmountInQuestLine(EntityId questId);
    int GetRemainingQuestAmountInQuestLine(EntityId questId);
    List<EntityId> GetQuestsToPay(EntityId stageId);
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
    Key GetNpc(EntityId quest);
    List<ZoneIntData> GetQuestRewards(EntityId quest);
    EntityId GetQuestStageId(EntityId quest);
    bool IsQuestBlockedByStartDelay(EntityId quest, DateTime time);
    TimeSpan? GetRemainingBlockingDuration(EntityId quest, DateTime time);
    /// <summary>
    /// When sorting, the lifecycle class treats a goal without a display index as index 0, so it
    /// lands among the first.
    /// </summary>
    List<EntityId> GetAllConditionsOfQuest(EntityId quest, bool sorted);
    bool AreAllConditionsMet(EntityId quest);
    bool IsEntityUnveiledByQuest(EntityId entityId);
    IEnumerable<EntityId> GetAllAutoGuidanceEntitiesOfQuest(EntityId quest);
    void GetQuestDependenciesOfQuest(EntityId questId, List<EntityId> result);
    bool TryGetLevelRequiredToUnlockQuest(EntityId questId, out int requiredLevel);
    List<DataQuestCondition> GetAdminToolInfo(EntityId questId);

    /// <summary>The goals of all running quests.</summary>
    IEnumerable<EntityId> GetAllConditions();

    /// <summary>
    /// Worth asking before reading an amount, since the lifecycle class takes the count of added-up
    /// goals from the entry of a running goal.
    /// </summary>
    bool HasActiveCondition(EntityId conditionId);
    bool IsConditionMet(EntityId conditionId);
    /// <summary>
    /// The lifecycle class measures world-based goals afresh until they are met and then returns
    /// the required amount, so losing the items later doesn't lower a finished goal. Other goals
    /// return their stored count.
    /// </summary>
    int GetCurrentConditionAmount(EntityId conditionId, DateTime time);
    bool IsConditionSkippable(EntityId conditionId);

    /// <summary>The price in hard currency, or null if the goal can't be skipped.</summary>
    int? GetSkipPrice(EntityId conditionId);

    bool IsPayCondition(EntityId conditionId);
    /// <summary>
    /// In the lifecycle class this needs a pay goal that is unmet, has no met alternative, and is
    /// covered by the inventory: 9 of 10 items give false.
    /// </summary>
    bool CanPayCondition(EntityId conditionId, DateTime time);
    ZoneIntData? GetPayFromInventoryPrice(EntityId conditionId);
    ZoneQuestOrConditionConfig? GetOrCondition(EntityId conditionId);
    /// <summary>
    /// Null if no goal belongs to a pair. The index refers to the given sequence: for goals A, B, C
    /// with B and C paired it is 1, so pass them in the order in which the index will be used.
    /// </summary>
    int? GetOrConditionIndex(IEnumerable<EntityId> questConditionsOfQuest);

    /// <summary>Whether one of two alternative goals is met. The given goal must be one of such a pair.</summary>
    bool IsOrConditionFulfilled(EntityId conditionId);
}

public interface IZoneQuestLogic : IZoneQuestsInfo, IZoneQuestsCheatLogic
{
    /// <summary>
    /// Kept apart from the commands because IZoneQuestSystemsLogic has the same interface, so an
    /// event can be reported to one system or to all of them.
    /// </summary>
    IZoneQuestUpdateLogic UpdateLogic { get; }
    void SetupInitialQuests();
    void CleanUpActiveQuestsFromStage(EntityId stageId);
    void CleanUpActiveQuest(EntityId questId);
    void CompleteQuest(EntityId questId);
    void RemoveConditionState(EntityId questId);
    /// <summary>
    /// The lifecycle class throws if the goal isn't skippable and checks that it's running before
    /// it deducts the price, so a refused skip costs nothing.
    /// </summary>
    void SkipCondition(EntityId conditionId);

    /// <summary>The player's level when the quest started.</summary>
    int GetStartLevel(EntityId questId);
}
