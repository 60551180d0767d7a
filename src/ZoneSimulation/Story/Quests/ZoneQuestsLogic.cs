/*
 * Builds the parts of the story quest system and passes each call on to the part that is
 * responsible. State logic answers what has happened, metadata what the design says, trigger logic
 * what must come first, and the goals handle conditions. The lifecycle logic joins these for
 * starting, completing and cleaning up quests. Facts from the game do not come through the methods
 * here but through UpdateLogic, which works on the same lifecycle object. The parts share their
 * instances, so a change made through one is seen by the others.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The system of story quests. It combines its parts, and all other code uses them through this class.</summary>
public sealed class ZoneQuestsLogic : IZoneQuestLogic
{
    private readonly ZoneQuestStateLogic _stateLogic;
    private readonly ZoneQuestMetaDataLogic _metaDataInfo;
    private readonly ZoneQuestSetupEnvironmentLogic _setupEnvironmentLogic;
    private readonly ZoneStoryQuestConditionStateLogic _conditionStateLogic;
    private readonly ZoneQuestStartTriggerLogic _triggerLogic;
    private readonly ZoneQuestConditionLifecycleLogic _goals;
    private readonly ZoneQuestLifecycleLogic _questLifecycleLogic;
    private readonly ZoneQuestsCheatLogic _cheatLogic;

    /// <summary>
    /// The order follows the dependencies: each part receives the ones built before it, so moving a
    /// line up can hand over a field that is still null. Of the parts, only the state logic
    /// receives the two quest stores, and only the condition state logic receives the store for
    /// conditions. Other parts have to go through these two to change state.
    /// </summary>
    public ZoneQuestsLogic(
        IZoneLocator locator,
        IZoneGameDesignBootstrap gameDesign,
        IZoneFeatureFlagsLogic featureFlagsLogic,
        IZoneSetWriteAccess<EntityId> questsCompletedStates,
        IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates)
    {
        var design = gameDesign.BaseQuestGd;
        _stateLogic = new(locator, questsCompletedStates, questStates, design.QuestStages);
        _setupEnvironmentLogic = new(locator, _stateLogic);
        _metaDataInfo = new(locator, design, _stateLogic);
        _conditionStateLogic = new(locator, conditionStates, _metaDataInfo);
        _triggerLogic = new(_stateLogic, featureFlagsLogic, design);
        _goals = new(locator, design, _stateLogic, _metaDataInfo, _conditionStateLogic);
        _questLifecycleLogic = new(locator, design, _stateLogic, _metaDataInfo, _goals, _setupEnvironmentLogic, _triggerLogic);
        _cheatLogic = new(locator, _questLifecycleLogic);
        UpdateLogic = new ZoneStoryQuestUpdateLogic(_questLifecycleLogic);
    }

    /// <summary>
    /// ZoneQuestSystemsLogic keeps this reference from its own creation on, so it must be set in
    /// the constructor and not change later.
    /// </summary>
    public IZoneQuestUpdateLogic UpdateLogic { get; }

    /// <summary>
    /// The normal way to complete a quest, with cinematics. The cheats call the same lifecycle
    /// method but switch them off.
    /// </summary>
    public void CompleteQuest(EntityId questId) => _questLifecycleLogic.CompleteQuest(questId, scheduleCinematics: true);

    public int GetStartLevel(EntityId questId) => _stateLogic.GetPlayerLevelWhenQuestWasStarted(questId);

    /// <summary>
    /// Counts the predecessors that the trigger logic finds, walking the quest line again on each
    /// call.
    /// </summary>
    public int GetCompletedQuestAmountInQuestLine(EntityId questId) => _triggerLogic.GetPredecessors(questId).Count();

    public int GetRemainingQuestAmountInQuestLine(EntityId questId) => _triggerLogic.GetSuccessors(questId).Count();

    /// <summary>
    /// Completed quests are skipped in the search. If none is left, the result is false and
    /// requiredQuest is EntityId.Invalid, so callers must check the result before they use the id.
    /// </summary>
    public bool TryGetQuestRequiredToUnlockQuest(EntityId questId, out EntityId requiredQuest)
    {
        var required = _triggerLogic.FindRequiredQuest(questId, skipComplete: true);
        requiredQuest = required ?? EntityId.Invalid;
        return required != null;
    }

    public string GetQuestNameLocaKey(EntityId quest) => ZoneQuestMetaDataLogic.QuestNameLocaKey(quest);

    public string GetQuestDescriptionLocaKey(EntityId quest) => ZoneQuestMetaDataLogic.QuestDescriptionLocaKey(quest);

    public string GetConditionDescriptionLocaKey(EntityId quest, EntityId condition) =>
        ZoneQuestMetaDataLogic.ConditionDescriptionLocaKey(quest, condition);

    public IQuestConditionTypeInfo GetConditionInfo(EntityId condition) => _goals.GetConditionLogic(condition);

    /// <summary>
    /// Tells only whether the condition state logic has the condition. Whether it is fulfilled is a
    /// separate question for IsConditionMet.
    /// </summary>
    public bool HasActiveCondition(EntityId conditionId) => _conditionStateLogic.HasCondition(conditionId);

    /// <summary>
    /// Passes IsConditionMet along as a callback, so the alternatives are judged by the same stored
    /// state as single conditions.
    /// </summary>
    public bool IsOrConditionFulfilled(EntityId conditionId) => _goals.OrConditions.IsOrConditionFulfilled(conditionId, IsConditionMet);

    public void SetupInitialQuests() => _questLifecycleLogic.SetupInitialQuests();

    public void CleanUpActiveQuestsFromStage(EntityId stageId) => _questLifecycleLogic.CleanUpActiveQuestsFromStage(stageId);

    public void CleanUpActiveQuest(EntityId questId) => _questLifecycleLogic.CleanUpActiveQuest(questId);

    public bool HasCompletedQuestsOnStage(EntityId stageId) => _questLifecycleLogic.HasCompletedQuestsOnStage(stageId);

    /// <summary>
    /// The three flags have the same type, so swapping two of them would still compile but count
    /// the wrong quests.
    /// </summary>
    public int CountQuestsOnStage(EntityId stageId, bool excludeInProgress, bool excludeHidden, bool excludeInactive) =>
        _questLifecycleLogic.CountQuestsOnStage(stageId, excludeInProgress, excludeHidden, excludeInactive);

    public EntityId FindFirstReadyToBeCompletedQuest(List<EntityId>? excluded) =>
        _questLifecycleLogic.FindFirstReadyToBeCompletedQuest(excluded);

    public EntityId FindFirstReadyToPayQuest(DateTime executionTime) => _questLifecycleLogic.FindFirstReadyToPayQuest(executionTime);

    public EntityId GetFirstAvailableQuestInQuestLine(EntityId questId) => _questLifecycleLogic.GetFirstAvailableQuestInQuestLine(questId);

    public IEnumerable<EntityId> GetAllActiveQuests(bool sort, bool excludeHidden) =>
        _questLifecycleLogic.GetAllActiveQuests(sort, excludeHidden);

    public List<EntityId> GetQuestsToPay(EntityId stageId) => _questLifecycleLogic.GetQuestsToPay(stageId);

    public List<ZoneIntData> GetUncollectedRewardsFromFinishedQuests(EntityId stageId) =>
        _questLifecycleLogic.GetUncollectedRewardsFromFinishedQuests(stageId);

    public bool ContainsQuest(EntityId quest) => _questLifecycleLogic.ContainsQuest(quest);

    /// <summary>
    /// Answered from the stored set of completed quests, which is kept apart from the states of
    /// running quests.
    /// </summary>
    public bool IsQuestCompleted(EntityId quest) => _stateLogic.IsQuestCompleted(quest);

    public bool IsQuestStarted(EntityId quest) => _stateLogic.IsQuestStarted(quest);

    public QuestState GetQuestState(EntityId quest) => _stateLogic.GetQuestState(quest);

    public ZoneQuestSkin GetQuestSkin(EntityId quest) => _metaDataInfo.GetQuestSkin(quest);

    /// <summary>
    /// The list can include hidden quests, because the metadata applies no visibility filter to it.
    /// </summary>
    public List<QuestText> GetActiveQuestNames() => _metaDataInfo.GetActiveQuestNames();

    /// <summary>
    /// Stricter than a negated IsQuestHidden: the feature flag must allow the quest, and it must be
    /// active or have its goals completed.
    /// </summary>
    public bool IsQuestVisibleForPlayer(EntityId quest) => _metaDataInfo.IsQuestVisibleForPlayer(quest);

    public string GetName(EntityId quest) => _metaDataInfo.GetName(quest);

    public bool IsQuestHidden(EntityId quest) => _metaDataInfo.IsQuestHidden(quest);

    /// <summary>
    /// Returns every unlock, whatever its type, while GetQuestRewards shows only those that are
    /// buildings.
    /// </summary>
    public List<QuestUnlockId> GetQuestUnlocks(EntityId quest) => _metaDataInfo.GetQuestUnlocks(quest);

    public Key GetNpc(EntityId quest) => _metaDataInfo.GetNpc(quest);

    /// <summary>
    /// Meant for display: features are left out, and each unlocked building appears with an amount
    /// of 1. It is therefore not the full list of what completing the quest grants.
    /// </summary>
    public List<ZoneIntData> GetQuestRewards(EntityId quest) => _metaDataInfo.GetQuestRewards(quest);

    public EntityId GetQuestStageId(EntityId quest) => _metaDataInfo.GetQuestStageId(quest);

    /// <summary>
    /// Uses the time of the caller, so the answer can be given for a moment other than now.
    /// </summary>
    public bool IsQuestBlockedByStartDelay(EntityId quest, DateTime time) => _metaDataInfo.IsQuestBlockedByStartDelay(quest, time);

    /// <summary>
    /// Null means that the quest is not delayed. A value is always greater than zero.
    /// </summary>
    public TimeSpan? GetRemainingBlockingDuration(EntityId quest, DateTime time) => _metaDataInfo.GetRemainingBlockingDuration(quest, time);

    public EntityId GetQuestIdOfCondition(EntityId conditionId) => _goals.GetQuestIdOfCondition(conditionId);

    /// <summary>
    /// Null has to be handled apart from a price, as the result is optional.
    /// </summary>
    public ZoneIntData? GetPayFromInventoryPrice(EntityId conditionId) => _goals.GetPayFromInventoryPrice(conditionId);

    public List<DataQuestCondition> GetAdminToolInfo(EntityId questId) => _goals.GetAdminToolInfo(questId);

    public int GetCurrentConditionAmount(EntityId conditionId, DateTime time) => _goals.GetCurrentConditionAmount(conditionId, time);

    /// <summary>
    /// Null is a different answer from a price of 0, so it should not be replaced by 0.
    /// </summary>
    public int? GetSkipPrice(EntityId conditionId) => _goals.GetSkipPrice(conditionId);

    /// <summary>
    /// Takes the id of a quest, unlike SkipCondition and the other methods nearby that take the id
    /// of a condition.
    /// </summary>
    public void RemoveConditionState(EntityId questId) => _goals.RemoveConditionState(questId);

    public void SkipCondition(EntityId conditionId) => _goals.SkipCondition(conditionId);

    public List<EntityId> GetAllConditionsOfQuest(EntityId quest, bool sorted) => _goals.GetAllConditionsOfQuest(quest, sorted);

    /// <summary>
    /// Goes to the goals and not to the condition state logic, which answers for single conditions
    /// in IsConditionMet.
    /// </summary>
    public bool AreAllConditionsMet(EntityId quest) => _goals.AreAllConditionsMet(quest);

    public bool IsConditionSkippable(EntityId conditionId) => _goals.IsConditionSkippable(conditionId);

    public bool IsPayCondition(EntityId conditionId) => _goals.IsPayCondition(conditionId);

    public bool CanPayCondition(EntityId conditionId, DateTime time) => _goals.CanPayCondition(conditionId, time);

    public bool IsConditionMet(EntityId conditionId) => _conditionStateLogic.IsConditionMet(conditionId);

    public IEnumerable<EntityId> GetAllConditions() => _conditionStateLogic.GetAllConditions();

    public ZoneQuestOrConditionConfig? GetOrCondition(EntityId conditionId) => _goals.OrConditions.GetOrCondition(conditionId);

    public int? GetOrConditionIndex(IEnumerable<EntityId> questConditionsOfQuest) =>
        _goals.OrConditions.GetOrConditionIndex(questConditionsOfQuest);

    /// <summary>
    /// Derived from the trigger of the unveiling and the state of its quest, not from the unveil
    /// logic. An entity that was unveiled in some other way can give false.
    /// </summary>
    public bool IsEntityUnveiledByQuest(EntityId entityId) => _setupEnvironmentLogic.IsEntityUnveiledByQuest(entityId);

    public IEnumerable<EntityId> GetAllAutoGuidanceEntitiesOfQuest(EntityId quest) =>
        _setupEnvironmentLogic.GetAllAutoGuidanceEntitiesOfQuest(quest);

    /// <summary>
    /// The caller supplies the list, and the trigger logic works on that same instance.
    /// </summary>
    public void GetQuestDependenciesOfQuest(EntityId questId, List<EntityId> result) =>
        _triggerLogic.GetQuestDependenciesOfQuest(questId, result);

    /// <summary>
    /// The result tells whether the quest has a level trigger at all, not whether the player has
    /// reached the level.
    /// </summary>
    public bool TryGetLevelRequiredToUnlockQuest(EntityId questId, out int requiredLevel) =>
        _triggerLogic.TryGetLevelRequiredToUnlockQuest(questId, out requiredLevel);

    public void CheatUnlockQuest(EntityId questId) => _cheatLogic.CheatUnlockQuest(questId);

    public void CheatCompleteQuestConditions(EntityId questId, bool forceComplete) =>
        _cheatLogic.CheatCompleteQuestConditions(questId, forceComplete);

    public void CheatCompleteQuestCondition(EntityId questId, EntityId conditionId) =>
        _cheatLogic.CheatCompleteQuestCondition(questId, conditionId);

    /// <summary>
    /// Also works for a quest that is not started, which is started first, and does nothing more
    /// once the quest is completed.
    /// </summary>
    public void CheatCompleteQuest(EntityId questId) => _cheatLogic.CheatCompleteQuest(questId);

    public void CheatCompleteAllActiveQuests(bool andFollowup) => _cheatLogic.CheatCompleteAllActiveQuests(andFollowup);

    public void CheatAddToCompletedQuests(EntityId questId) => _cheatLogic.CheatAddToCompletedQuests(questId);
}
