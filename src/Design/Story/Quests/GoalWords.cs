namespace Pallmere.Design;

/// <summary>A goal of a quest. The quest sets its ids.</summary>
/// <param name="ForStage">Creates the record from the id of the quest's stage.</param>
public sealed record Goal(Func<EntityId, IQuestCondition> ForStage)
{
    /// <summary>The types that count for the goal, if there are several.</summary>
    internal Key[] Counted { get; init; } = [];

    /// <summary>Creates a goal from any of the nine condition records.</summary>
    public static Goal Of(IQuestCondition condition) => new(_ => condition);

    /// <summary>Counts on the given stage, and not on that of the quest.</summary>
    public Goal On(EntityId stage) => new(_ => ForStage(stage));
}

public static partial class Words
{
    /// <summary>Counts what the player gets from now on.</summary>
    /// <param name="isSkippable">Whether the player can complete the goal for the goods' price in diamonds.</param>
    public static Goal Collect(int amount, Key item, bool isSkippable = false) =>
        Goal.Of(new ResourceCollectedCondition { Resource = item, Amount = amount, IsSkippable = isSkippable });

    /// <summary>Counts what the player owns, without taking it.</summary>
    public static Goal Have(int amount, Key item) => Goal.Of(new PlayerHasCondition { Item = item, Amount = amount });

    public static Goal Pay(int amount, Key item) => Goal.Of(new PayFromInventoryCondition { Item = item, Amount = amount });

    /// <summary>Counts cleared objects, including those that were cleared earlier.</summary>
    public static Goal Clear(int amount, Key type) =>
        new(stage => new PlayerHasRemovedCondition { ZoneType = type, Amount = amount, StageId = stage, Entities = [] });

    /// <summary>Counts cleared objects of several types. The goal shows the picture of the first type.</summary>
    public static Goal Clear(int amount, params Key[] types) => Clear(amount, types[0]) with { Counted = types };

    /// <param name="type">The type whose picture the goal shows.</param>
    public static Goal Clear(Key type, params EntityId[] objects) =>
        new(stage => new PlayerHasRemovedCondition { ZoneType = type, Amount = objects.Length, StageId = stage, Entities = [.. objects] });

    /// <summary>Counts finished buildings or animals.</summary>
    public static Goal Build(int amount, Key type) =>
        new(stage => new PlayerHasBuildingCondition { Building = type, Amount = amount, StageId = stage });

    public static Goal Repair(Key type, EntityId site, Key icon = None) =>
        new(stage => new PlayerHasBuildingCondition { Building = type, EntityId = site, Amount = 1, StageId = stage, CustomIcon = icon });

    /// <summary>Counts objects that were discovered in the fog.</summary>
    public static Goal Discover(int amount, Key type) =>
        new(stage => new PlayerHasUnveiledCondition { ZoneType = type, Amount = amount, StageId = stage });

    public static Goal Discover(Key type, EntityId placed, Key icon = None) =>
        new(stage => new PlayerHasUnveiledCondition { ZoneType = type, EntityId = placed, Amount = 1, StageId = stage, CustomIcon = icon });

    public static Goal Encounter(int amount, Key animal) =>
        new(stage =>
            new PlayerHasEncounteredAnimalCondition { AnimalEncounter = animal, Amount = amount, StageId = stage, CustomIcon = animal });

    public static Goal Solve(Key puzzle, Key icon = None) =>
        Goal.Of(new PlayerHasSolvedWorldPuzzleCondition { Puzzle = puzzle, CustomIcon = icon });

    /// <summary>Counts what the player does from now on, for example <c>Do(3, QuestActionProductionStarted, Wheat)</c>.</summary>
    public static Goal Do(int times, Key action, Key item = None, Key icon = None, EntityId stage = default, EntityId at = default) =>
        Goal.Of(new ActionPerformedCondition
        {
            Action = action, Times = times, Item = item, CustomIcon = icon, StageId = stage, EntityId = at,
        });
}
