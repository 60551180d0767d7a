/*
 * Holds the design records for nine kinds of quest goal. Each record has its targets as public
 * fields and implements `IQuestCondition` mostly explicitly, so generic code can read ids,
 * description and icon without knowing the kind. `IsConditionValid` judges the record alone,
 * through `QuestGoal`: a type is needed and, except for puzzles, an amount, and either can be
 * replaced by a valid id of a level table. Four kinds also accept concrete entities instead of
 * both. The records are mutable structs, so changing a copy leaves the record it was copied from
 * as it was.
 */
namespace Modules.ZoneSimulation.Config.Quests.CompleteConditions;

/// <summary>
/// Goal to perform `Action` a number of times. Item, entity, group and stage narrow which reports
/// count, and `ZoneActionPerformedConditionLogic` applies them together rather than as
/// alternatives.
/// </summary>
[JsonRecord]
public struct ActionPerformedCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    [FilterByArcheType(ZoneArchetype.QuestActionType)] public Key Action;
    public Key Item;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public EntityReference EntityId;
    /// <summary>
    /// `Group.None` sets no limit. Otherwise the reported item has to be in this group and must
    /// also pass the checks of `Item` and `EntityId`.
    /// </summary>
    public ZoneTypeNames.Group ItemGroup;
    public int Times;
    public string Description;
    public Key CustomIcon;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    /// <summary>
    /// Setting this through a variable of the interface type changes the boxed copy only. Generic
    /// code with `T : struct, IQuestCondition` changes its own variable, which then has to be
    /// stored back where the record is kept.
    /// </summary>
    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => Item;

    /// <summary>
    /// Item, entity, group and stage aren't checked, since they only narrow the goal. An action
    /// with `Times` 3 is valid; with `Times` 0 it is valid only if `LevelBasedAmountId` is valid.
    /// </summary>
    public readonly bool IsConditionValid() =>
        QuestGoal.HasType(Action, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Times, LevelBasedAmountId);
}

[JsonRecord]
public struct ResourceCollectedCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key Resource;
    public int Amount;
    public bool IsSkippable;
    public string Description;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => Resource;

    /// <summary>
    /// Both halves are needed, and each has its own fallback. A resource with `Amount` 0 fails
    /// without an amount table, while `Key.None` with `Amount` 5 passes if `LevelBasedZoneKeyId` is
    /// valid.
    /// </summary>
    public readonly bool IsConditionValid() =>
        QuestGoal.HasType(Resource, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId);
}

[JsonRecord]
public struct PlayerHasCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key Item;
    public int Amount;
    public string Description;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => Item;

    /// <summary>
    /// There is no entity to fall back on here, so a missing item or an amount below 1 has to be
    /// covered by its level table.
    /// </summary>
    public readonly bool IsConditionValid() =>
        QuestGoal.HasType(Item, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId);
}

[JsonRecord]
public struct PayFromInventoryCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key Item;
    public int Amount;
    public string Description;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    /// <summary>
    /// This is more than a picture: `ItemConditionLogic` takes the goal's type from it, so
    /// returning another key here would also change which item the player has to own.
    /// </summary>
    readonly Key IQuestCondition.Icon => Item;

    public readonly bool IsConditionValid() =>
        QuestGoal.HasType(Item, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId);
}

[JsonRecord]
public struct PlayerHasBuildingCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key Building;
    /// <summary>
    /// If valid, the goal means this one building, and the count is 0 or 1. An animal type in
    /// `Building` takes precedence over it.
    /// </summary>
    public EntityId EntityId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public int Amount;
    public string Description;
    public Key CustomIcon;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => Building;

    /// <summary>
    /// A valid entity is enough by itself, even with `Building` `Key.None` and `Amount` 0, because
    /// it already names what has to be finished.
    /// </summary>
    public readonly bool IsConditionValid() =>
        (QuestGoal.HasType(Building, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId)) || EntityId.IsValid;
}

[JsonRecord]
public struct PlayerHasUnveiledCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key ZoneType;
    public ZoneTypeNames.Group ItemGroup;
    /// <summary>
    /// If valid, only the presence of this entity is counted, and type, group and stage have no
    /// influence on the amount.
    /// </summary>
    public EntityId EntityId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public int Amount;
    public string Description;
    public Key CustomIcon;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => ZoneType;

    /// <summary>
    /// The parentheses show the two ways to be valid: type and amount together, or one entity
    /// without either of them.
    /// </summary>
    public readonly bool IsConditionValid() =>
        (QuestGoal.HasType(ZoneType, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId)) || EntityId.IsValid;
}

[JsonRecord]
public struct PlayerHasRemovedCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    public Key ZoneType;
    /// <summary>
    /// Null and empty mean the same: the goal counts removed objects of `ZoneType`. With at least
    /// one entry, the list replaces both type and stage when counting.
    /// </summary>
    public List<EntityId> Entities;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public int Amount;
    public string Description;
    public Key CustomIcon;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => ZoneType;

    /// <summary>
    /// The pattern is also false for a null list, so no separate null check is needed. Two listed
    /// entities make the goal valid even with `Amount` 0.
    /// </summary>
    public readonly bool IsConditionValid() =>
        (QuestGoal.HasType(ZoneType, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId)) || Entities is { Count: > 0 };
}

[JsonRecord]
public struct PlayerHasEncounteredAnimalCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    [FilterByArcheType(ZoneArchetype.AnimalEncounter)] public Key AnimalEncounter;
    /// <summary>
    /// If valid, the goal asks for this one encounter, and the type and the stage no longer affect
    /// the amount.
    /// </summary>
    public EntityId EntityId;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public int Amount;
    public string Description;
    public Key CustomIcon;

    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    /// <summary>
    /// Unlike the records that return their type here, this one returns `CustomIcon`, so it is
    /// `Key.None` if none is set. The counted type comes from `AnimalEncounter` through `TypeOf`
    /// and doesn't depend on this.
    /// </summary>
    readonly Key IQuestCondition.Icon => CustomIcon;

    /// <summary>
    /// An amount without an encounter type is valid only with a level table for the type or with a
    /// concrete entity.
    /// </summary>
    public readonly bool IsConditionValid() =>
        (QuestGoal.HasType(AnimalEncounter, LevelBasedZoneKeyId) && QuestGoal.HasAmount(Amount, LevelBasedAmountId)) || EntityId.IsValid;
}

/// <summary>
/// Goal to solve one puzzle. It has no amount field, because a puzzle is either solved or not.
/// </summary>
[JsonRecord]
public struct PlayerHasSolvedWorldPuzzleCondition : IQuestCondition
{
    public EntityId QuestId;
    public EntityId ConditionId;
    [FilterByArcheType(ZoneArchetype.WorldPuzzleType)] public Key Puzzle;
    public string Description;
    public Key CustomIcon;

    /// <summary>
    /// The interface requires this property, but `IsConditionValid` doesn't read it for puzzles.
    /// </summary>
    [ForeignKey(Context = IdContext.LevelDynamicAmount)] public EntityId LevelBasedAmountId { get; set; }

    [ForeignKey(Context = IdContext.LevelDynamicItem)] public EntityId LevelBasedZoneKeyId { get; set; }

    readonly EntityId IQuestId.QuestEntityId => QuestId;

    readonly EntityId IQuestCondition.QuestConditionId => ConditionId;

    string IQuestCondition.QuestDescription
    {
        readonly get => Description;
        set => Description = value;
    }

    readonly Key IQuestCondition.Icon => CustomIcon;

    /// <summary>
    /// Only the type is tested; asking for an amount as well would reject puzzle goals that have no
    /// amount table.
    /// </summary>
    public readonly bool IsConditionValid() =>
        QuestGoal.HasType(Puzzle, LevelBasedZoneKeyId);
}
