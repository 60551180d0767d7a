/*
 * Turns a quest config into the lookup tables that story quests, stage milestones and event
 * milestones have in common. The constructor builds them at once: conditions by type through
 * Conditions, other rows through Table, SharedKeyTable or set resolvers. Derived classes pass in
 * their config and a DataCache, then add tables of their own. ConditionsFromQuest is a plain
 * dictionary that is computed once, so conditions added to the config later don't reach it.
 */
namespace Modules.ZoneSimulation;

public abstract class ZoneBaseQuestDesignAccess : BaseDesignAccess, IZoneBaseQuestDesignAccess
{
    protected ZoneBaseQuestDesignAccess(ZoneBaseQuestConfig questsConfig, ZoneDataAccessFactory.DataCache dataCache)
        : base(dataCache)
    {
        ResourceCollectedDesign = Conditions(ref questsConfig.ResourceCollectedConditions);
        PlayerHasSolvedWorldPuzzleDesign = Conditions(ref questsConfig.PlayerHasSolvedWorldPuzzleConditions);
        ActionPerformedDesign = Conditions(ref questsConfig.ActionPerformedConditions);
        PlayerHasConditionDesign = Conditions(ref questsConfig.PlayerHasConditions);
        PayFromInventoryConditionDesign = Conditions(ref questsConfig.PayFromInventoryConditions);
        PlayerHasBuildingConditionDesign = Conditions(ref questsConfig.PlayerHasBuildingConditions);
        PlayerHasUnveiledConditionDesign = Conditions(ref questsConfig.PlayerHasUnveiledConditions);
        PlayerHasRemovedConditionDesign = Conditions(ref questsConfig.PlayerHasRemovedConditions);
        PlayerHasEncounteredAnimalConditionDesign = Conditions(ref questsConfig.PlayerHasEncounteredAnimalConditions);

        // There is no key selector here, unlike in Table, because the elements themselves make up
        // the set.
        QuestOrConditions = ZoneDataAccessFactory.CreateSetResolver(ref questsConfig.OrConditions, dataCache);
        QuestConditionIdToIndex = Table(x => x.EntityId, ref questsConfig.QuestConditionToIndex);
        QuestStages = Table(x => x.QuestId, ref questsConfig.Stages);
        QuestDescriptions = Table(x => x.EntityId, ref questsConfig.QuestsDescription);
        Quests = ZoneDataAccessFactory.CreateSetResolver(ref questsConfig.Quests, dataCache);
        // Several rows may name the same quest, so this list needs the table for shared keys.
        QuestCompletedTriggers = SharedKeyTable(x => x.QuestId, ref questsConfig.QuestCompletedTrigger);

        // The key of each position is the quest at that position, so a quest id leads to its rank
        // in the config. With quests A, B and C, the id of C leads to 2. The positions are counted
        // once, here, but the key selector reads questsConfig.Quests whenever it is called, so the
        // two have to stay in step.
        var positions = ListExtensions.Range(0, questsConfig.Quests.Count);
        QuestPriority = Table(i => questsConfig.Quests[i], ref positions);
        ConditionsFromQuest = ComputeConditionsFromQuest(questsConfig);
    }

    public IQuestConditionDesignAccess<ResourceCollectedCondition> ResourceCollectedDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasSolvedWorldPuzzleCondition> PlayerHasSolvedWorldPuzzleDesign { get; }
    public IQuestConditionDesignAccess<ActionPerformedCondition> ActionPerformedDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasCondition> PlayerHasConditionDesign { get; }
    public IQuestConditionDesignAccess<PayFromInventoryCondition> PayFromInventoryConditionDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasBuildingCondition> PlayerHasBuildingConditionDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasUnveiledCondition> PlayerHasUnveiledConditionDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasRemovedCondition> PlayerHasRemovedConditionDesign { get; }
    public IQuestConditionDesignAccess<PlayerHasEncounteredAnimalCondition> PlayerHasEncounteredAnimalConditionDesign { get; }
    public IZoneCompositeSetReadAccess<ZoneQuestOrConditionConfig> QuestOrConditions { get; }
    public IZoneListReadAccess<QuestInt, EntityId> QuestConditionIdToIndex { get; }
    public IZoneListReadAccess<QuestStage, EntityId> QuestStages { get; }
    public IZoneListReadAccess<QuestText, EntityId> QuestDescriptions { get; }
    public IZoneListReadAccess<int, EntityId> QuestPriority { get; }
    public IZoneCompositeSetReadAccess<EntityId> Quests { get; }
    /// <summary>
    /// A quest without conditions has no entry, so use TryGetValue for ids that may lack one.
    /// </summary>
    public IReadOnlyDictionary<EntityId, List<IQuestCondition>> ConditionsFromQuest { get; }
    public IZoneDuplicateKeysListReadAccess<ZoneQuestCompletedTriggerConfig, EntityId> QuestCompletedTriggers { get; }

    /// <summary>
    /// Each group keeps the order of AllConditions. If the conditions belong to quests 7, 8 and 7,
    /// the result has two entries: 7 with the first and third condition, and 8 with the second.
    /// </summary>
    private static Dictionary<EntityId, List<IQuestCondition>> ComputeConditionsFromQuest(ZoneBaseQuestConfig questsConfig) =>
        questsConfig.AllConditions
            .GroupBy(condition => condition.QuestEntityId)
            .ToDictionary(conditions => conditions.Key, conditions => conditions.ToList());

    /// <summary>
    /// Hands on the config's list field by reference, together with the DataCache given to the base
    /// constructor.
    /// </summary>
    private QuestConditionDesignAccess<T> Conditions<T>(ref List<T> configList)
        where T : struct, IQuestCondition =>
        new(ref configList, DataCache);
}
