/*
 * Holds the design records that describe quests: stage, texts, skin, dialogs, cinematics, rewards
 * and unlocks. The quest's id is called QuestId in some records and EntityId in others; records
 * that implement IQuestId expose it under one name, QuestEntityId, so that shared code can key
 * them alike. Logic classes look the records up by id and treat optional ones as absent when
 * nothing is found.
 */
namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>
/// Each quest needs a record here, because GetQuestStageId reads it without a fallback.
/// CountQuestsOnStage goes through these records, so a second one for the same quest would be
/// counted as another quest.
/// </summary>
[JsonRecord]
public struct QuestStage : IQuestId
{
    public EntityId QuestId;
    public EntityReference StageId;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestText : IQuestId
{
    public EntityId EntityId;
    public string StringValue;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct QuestBool : IQuestId
{
    public EntityId QuestId;
    public bool Value;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

/// <summary>
/// In QuestConditionToIndex the EntityId is that of a goal, not of a quest: GetQuestConditionIndex
/// looks it up by condition id.
/// </summary>
[JsonRecord]
public struct QuestInt
{
    public EntityId EntityId;
    public int Value;
}

[JsonRecord]
public struct QuestSkin : IQuestId
{
    public EntityId QuestId;
    public ZoneQuestSkin Value;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

/// <summary>
/// The numbers are also a sort order. GetAllActiveQuests sorts by skin in descending order, so 9
/// comes first, Default (0) follows the events and RiftMission (-1) comes last. Renumbering a value
/// moves its quests in that list.
/// </summary>
public enum ZoneQuestSkin
{
    RiftMission = -1,
    Default = 0,
    ChestEvent = 1,
    TimedStageEvent = 2,
    TimedStageEventMain = 3,
    MazeStageEvent = 4,
    MazeStageEventMain = 5,
    TileStageEvent = 6,
    TileStageEventMain = 7,
    MultiStageEvent = 8,
    MultiStageEventSpecial = 9,
}

[JsonRecord]
public struct QuestNpcData : IQuestId
{
    public EntityId QuestId;
    [FilterByArcheType(ZoneArchetype.CharacterType)] public Key NPC;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

/// <summary>
/// A key equal to Key.None schedules nothing at that moment of the quest.
/// </summary>
[JsonRecord]
public struct QuestToCinematics : IQuestId
{
    public EntityId EntityId;
    [FilterByArcheType(ZoneArchetype.CinematicType)] public Key StartQuestCinematic;
    [FilterByArcheType(ZoneArchetype.CinematicType)] public Key TasksCompletedCinematic;
    [FilterByArcheType(ZoneArchetype.CinematicType)] public Key CompleteQuestCinematic;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct QuestDialog : IQuestId
{
    public EntityId EntityId;
    [FilterByArcheType(ZoneArchetype.DialogType)] public Key StartDialogKey;
    [FilterByArcheType(ZoneArchetype.DialogType)] public Key CompleteDialogKey;

    readonly EntityId IQuestId.QuestEntityId => EntityId;
}

[JsonRecord]
public struct QuestResourceReward : IQuestId
{
    public EntityId QuestId;
    public ZoneIntData Reward;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestUnlockId : IQuestId
{
    public EntityId QuestId;
    public EntityId UnlockId;
    public Key UnlockType;
    public UnveilGroupId UnlockUnveilGroupId;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct QuestToZoneType
{
    public EntityId QuestId;
    public Key Value;
}

/// <summary>
/// The two lists are references, so a copy of this struct shares them with the source.
/// </summary>
[JsonRecord]
public struct QuestRiftMissionConfig : IQuestId
{
    public EntityId QuestId;
    public List<Key> RiftThemes;
    public ZoneRiftMissionDifficulty Difficulty;
    public int ConditionType;
    public List<StageGenerationOption> RequiredStageObjects;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public record struct ZoneQuestOrConditionConfig : IQuestId
{
    public EntityId QuestId;
    public EntityId Condition1;
    public EntityId Condition2;

    readonly EntityId IQuestId.QuestEntityId => QuestId;
}

[JsonRecord]
public struct ZoneQuestLevelBasedConditionGoals
{
    public EntityId ConditionId;
    public EntityId LevelBasedAmountId;
    public EntityId LevelBasedZoneKeyId;
}
