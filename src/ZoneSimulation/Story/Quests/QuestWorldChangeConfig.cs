/*
 * Describes how quests change the world: entities are unveiled, removed or upgraded, stages get
 * other weather or prefabs, and characters move. Apart from QuestAutoGuidanceConfig, the records
 * have a Trigger that picks the moment in the quest's life. ZoneQuestLifecycleLogic passes the
 * matching QuestLifecycleEvent to its environment logic at each of these moments.
 */
namespace Modules.ZoneSimulation.Config.Quests;

public enum QuestLifecycleEvent
{
    /// <summary>
    /// Being 0, this is also the value of a Trigger that was left unset.
    /// </summary>
    QuestStart = 0,
    QuestGoalComplete = 1,
    QuestComplete = 2,
}

/// <summary>
/// When goals are met or the quest completes, UnveilHiddenEntities runs before the quest's state
/// changes and Update after it. At the start just Update is called.
/// </summary>
[JsonRecord]
public struct QuestUnveilConfig : IQuestId
{
    public EntityId QuestId;
    /// <summary>
    /// The entity concerned, not the quest. In QuestToNpcLocationChange and
    /// QuestEntityUpgradeConfig, the field of this name holds the quest's id instead.
    /// </summary>
    public EntityId EntityId;
    public UnveilGroupId UnveilGroupId;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestRemoveEntityConfig : IQuestId
{
    public EntityId QuestId;
    public EntityId EntityId;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestStageWeatherConfig : IQuestId
{
    public EntityId QuestId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    [FilterByArcheType(ZoneArchetype.WeatherConditionType)] public Key WeatherCondition;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestStagePrefabsConfig : IQuestId
{
    public EntityId QuestId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    [FilterByArcheType(ZoneArchetype.StagePrefabsConfig)] public Key StagePrefabsConfig;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestToNpcLocationChange : IQuestId
{
    public EntityId EntityId;
    public EntityId NpcEntityId;
    public EntityId ZoneMarkerId;
    public int RotationStep;
    public bool Park;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct QuestEntityUpgradeConfig : IQuestId
{
    public EntityId EntityId;
    public EntityId UpgradeEntity;
    public QuestLifecycleEvent Trigger;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct QuestAutoGuidanceConfig : IQuestId
{
    public EntityId QuestId;
    public EntityId EntityId;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}
