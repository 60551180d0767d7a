/*
 * Defines what limits when a quest may start or be worked on, as records keyed by quest through
 * IQuestId. A quest can have several ZoneQuestCompletedTriggerConfig records, and then all of them
 * must be met.
 */
namespace Modules.ZoneSimulation.Config.Quests.StartConditions;

[JsonRecord]
public struct ZoneQuestCompletedTriggerConfig : IQuestId
{
    public EntityId QuestId;
    [ForeignKey(Context = IdContext.Quest)] public EntityId QuestToBeCompleted;
    /// <summary>
    /// If true, the trigger is met as soon as the required quest reaches GoalsCompleted, before its
    /// rewards are paid. If false, it has to be Completed.
    /// </summary>
    public bool GoalsCompleteMode;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct ZoneQuestLevelReachedTriggerConfig : IQuestId
{
    public EntityId QuestId;
    public int Level;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct ZoneQuestStageEnteredTriggerConfig : IQuestId
{
    public EntityId QuestId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageToBeEntered;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct ZoneQuestFeatureFlag : IQuestId
{
    public EntityId QuestId;
    public GameFeatureFlags Value;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct ZoneQuestStartDelayConfig : IQuestId
{
    public EntityId EntityId;
    public int StartDelayInDays;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}
