using System.Runtime.Serialization;

namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>The quests of one quest system on all stages, as lists of records that begin with the quest's id.</summary>
[JsonRecord]
public abstract class ZoneBaseQuestConfig
{
    public abstract EntityId ContainerId { get; set; }

    /// <summary>The quests by priority, the most important first.</summary>
    public List<EntityId> Quests;
    public List<QuestStage> Stages;
    public List<QuestText> QuestsDescription;
    public List<QuestText> GameDesignId;
    public List<ZoneQuestCompletedTriggerConfig> QuestCompletedTrigger;
    public List<ActionPerformedCondition> ActionPerformedConditions;
    public List<ResourceCollectedCondition> ResourceCollectedConditions;
    public List<PlayerHasCondition> PlayerHasConditions;
    public List<PlayerHasBuildingCondition> PlayerHasBuildingConditions;
    public List<PlayerHasUnveiledCondition> PlayerHasUnveiledConditions;
    public List<PlayerHasRemovedCondition> PlayerHasRemovedConditions;
    public List<PlayerHasEncounteredAnimalCondition> PlayerHasEncounteredAnimalConditions;
    public List<PlayerHasSolvedWorldPuzzleCondition> PlayerHasSolvedWorldPuzzleConditions;
    public List<PayFromInventoryCondition> PayFromInventoryConditions;
    public List<ZoneQuestOrConditionConfig> OrConditions;
    public List<ZoneQuestLevelBasedConditionGoals> LevelBasedConditionGoals;
    public List<QuestInt> QuestConditionToIndex;

    /// <summary>The goals in the order in which quests show them, except those to unveil objects.</summary>
    [FormatIgnore, IgnoreDataMember]
    public IEnumerable<IQuestCondition> AllConditions =>
    [
        .. ActionPerformedConditions,
        .. ResourceCollectedConditions,
        .. PlayerHasConditions,
        .. PlayerHasBuildingConditions,
        .. PlayerHasRemovedConditions,
        .. PlayerHasEncounteredAnimalConditions,
        .. PlayerHasSolvedWorldPuzzleConditions,
        .. PayFromInventoryConditions,
    ];
}
