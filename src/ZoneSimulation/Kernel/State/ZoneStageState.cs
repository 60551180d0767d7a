/*
 * Holds the saved progress of one stage as plain data, with one list for each kind of thing that
 * can change. ZoneStateContainer keeps these records in its Stages list and finds one by EntityId.
 * Both computed properties derive from that same field, so it has to be set before either is read.
 * No field has an initializer, so a list that nothing has assigned is null rather than empty.
 */
namespace Modules.ZoneSimulation.State;

/// <summary>The state of one stage.</summary>
[JsonRecord]
public class ZoneStageState : IContainerWithKey<EntityId>
{
    /// <summary>
    /// Computed from EntityId at each read, so the two can't differ; changing EntityId also changes
    /// the key.
    /// </summary>
    public EntityId ContainerKey => EntityId;

    /// <summary>
    /// The key follows the StageData prefix directly, without a separator.
    /// </summary>
    public string GameStateContainerId => $"{GameStateContainerIds.StageData}{EntityId.Key}";

    /// <summary>
    /// ZoneStateContainer.GetStage returns the first stage with this id, so a second stage with the
    /// same id would never be found there.
    /// </summary>
    public EntityId EntityId;
    public int ApiLevel;
    public string Id;
    public string OwnerId;
    public List<EntityId> PlayerPlacedEntities;
    public List<ZoneProductionBuildingState> ZoneProductionBuildingData;
    public List<ZoneAutoProductionState> ZoneAutoProductionData;
    public List<ZoneMerchantBuildingState> ZoneMerchantBuildingData;
    public List<ZoneTypeState> ZoneTypeData;
    public List<ZoneConstructionState> Constructions;
    public List<EntityId> StartedConstructions;
    public List<ZoneProcessState> ProcessData;
    public List<ZoneProductionState> ProductionData;
    public List<ZoneAnimalState> AnimalData;
    public List<ZoneAnimalFeedState> AnimalFeedData;
    public List<ZoneAnimalFeedingSlotState> StockedAnimalFeedingSlots;
    public List<ZoneOneTimeRewardState> OneTimeRewards;
    public List<ZoneInvestedEnergyState> InvestedEnergyData;
    public List<ZoneResourcesGrantedState> ResourcesGrantedData;
    public List<ZoneLocationState> Locations;
    public List<ZoneParentState> Parents;
    /// <summary>
    /// Like the other id lists here, this is a list and not a set, so an id that is added twice
    /// stays in it twice.
    /// </summary>
    public List<EntityId> RemovedEntities;
    public List<EntityId> LootedEntities;
    public List<EntityId> UnlockedTreasures;
    public List<UnveilGroupId> UnveiledGroups;
    public List<ZoneResourceFactoryState> ResourceFactory;
    public List<ZoneImpostorState> Impostors;
    public List<ZoneVisualProgressionBuildingState> VisualProgressionBuildingStates;
    public List<Key> PendingVisualProgressionBuildingUpgrades;
    public List<ZoneMultiCollectableState> MultiCollectableStates;
    public List<Key> StageChallengesForceCompleted;
    public List<Key> StageChallengeClaimedRewards;
    public List<ZoneConversionBuildingState> ConversionBuildingData;
    public List<ZoneAnimalEncounterState> AnimalEncounters;
    public List<ZoneNpcHomeState> NpcHomes;
    /// <summary>
    /// The quest lists for the stage and event milestones below have the same element types as this
    /// pair, so the compiler doesn't notice an entry that is put into the wrong list.
    /// </summary>
    public List<ZoneQuestState> QuestsData;
    public List<ZoneQuestConditionState> QuestsGoalCounters;
    public List<ZoneQuestState> StageMilestonesQuestsData;
    public List<ZoneQuestConditionState> StageMilestonesGoalCounters;
    public List<EntityId> StageMilestonesCompletedQuests;
    public List<int> StageMilestonesClaimedMilestones;
    public List<ZoneQuestState> EventMilestonesQuestsData;
    public List<ZoneQuestConditionState> EventMilestonesGoalCounters;
    public List<EntityId> EventMilestonesCompletedQuests;
    public Key WeatherCondition;
    public Key StagePrefabsConfig;
    public List<ZoneNpcDialogState> NpcDialogData;
    public List<ZoneWorldPuzzleState> WorldPuzzles;
    public List<ZoneMergeTwoPendingGiftQueueState> MergeTwoPendingGiftQueueStates;
    public List<ZoneMergeTwoInventoryState> MergeTwoInventoryStates;
    public List<ZoneIntData> StageInventory;
}
