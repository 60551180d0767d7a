/*
 * Describes quests through tables that are mostly keyed by quest or goal id. Goals are split by
 * kind, one property for each condition type, so the goals of a mixed quest are spread over
 * several properties. ConditionsFromQuest brings them together under the quest id. Story quests,
 * stage milestones and event milestones extend this interface with their own data.
 */
namespace Modules.ZoneSimulation;

/// <summary>The design data that all quest systems have.</summary>
public interface IZoneBaseQuestDesignAccess
{
    /// <summary>
    /// A quest with two resource goals and one building goal has two entries under its id here and
    /// one in PlayerHasBuildingConditionDesign.
    /// </summary>
    IQuestConditionDesignAccess<ResourceCollectedCondition> ResourceCollectedDesign { get; }
    IQuestConditionDesignAccess<PlayerHasSolvedWorldPuzzleCondition> PlayerHasSolvedWorldPuzzleDesign { get; }
    IQuestConditionDesignAccess<ActionPerformedCondition> ActionPerformedDesign { get; }
    IQuestConditionDesignAccess<PlayerHasCondition> PlayerHasConditionDesign { get; }
    IQuestConditionDesignAccess<PayFromInventoryCondition> PayFromInventoryConditionDesign { get; }
    IQuestConditionDesignAccess<PlayerHasBuildingCondition> PlayerHasBuildingConditionDesign { get; }
    IQuestConditionDesignAccess<PlayerHasUnveiledCondition> PlayerHasUnveiledConditionDesign { get; }
    IQuestConditionDesignAccess<PlayerHasRemovedCondition> PlayerHasRemovedConditionDesign { get; }
    IQuestConditionDesignAccess<PlayerHasEncounteredAnimalCondition> PlayerHasEncounteredAnimalConditionDesign { get; }
    IZoneCompositeSetReadAccess<ZoneQuestOrConditionConfig> QuestOrConditions { get; }
    IZoneListReadAccess<QuestInt, EntityId> QuestConditionIdToIndex { get; }
    IZoneListReadAccess<QuestStage, EntityId> QuestStages { get; }
    IZoneListReadAccess<QuestText, EntityId> QuestDescriptions { get; }

    /// <summary>The position of each quest in the design. 0 is the most important.</summary>
    IZoneListReadAccess<int, EntityId> QuestPriority { get; }

    IZoneCompositeSetReadAccess<EntityId> Quests { get; }

    /// <summary>The goals of each quest, except those to unveil objects.</summary>
    IReadOnlyDictionary<EntityId, List<IQuestCondition>> ConditionsFromQuest { get; }

    IZoneDuplicateKeysListReadAccess<ZoneQuestCompletedTriggerConfig, EntityId> QuestCompletedTriggers { get; }
}
