/*
 * Finds the amount or type that applies at a given level. Two design tables, one for amounts and
 * one for types, are searched by id, and FindRow picks the row within a table. Quest conditions
 * take one more step: their goal names the table ids, and the level comes from the quest's start
 * rather than from the caller.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Amounts and types that depend on the player's level.</summary>
public sealed class ZoneLevelBasedDataLogic(
    IZoneLocator locator, IZoneListReadAccess<ZoneQuestLevelBasedConditionGoals, EntityId> questLevelBasedConditionGoals)
    : ZoneLogic(locator), IZoneLevelBasedDataLogic
{
    public bool HasLevelBasedData(EntityId entityId) =>
        Design.LevelBasedItems.Contains(entityId) || Design.LevelBasedAmounts.Contains(entityId);

    public bool IsLevelBasedConditionGoal(EntityId entityId) => questLevelBasedConditionGoals.Contains(entityId);

    /// <summary>
    /// An unknown id gives null, which is different from a table that yields 0.
    /// </summary>
    public int? GetLevelBasedAmount(EntityId entityId, int level) =>
        Design.LevelBasedAmounts.TryGet(entityId, out var table) ? FindRow(table.Levels, row => row.PlayerLevel, level).Amount : null;

    public Key? GetLevelBasedItem(EntityId entityId, int level) =>
        Design.LevelBasedItems.TryGet(entityId, out var table) ? FindRow(table.Levels, row => row.PlayerLevel, level).ZoneType : null;

    /// <summary>
    /// Type and amount fall back to the fixed data separately, so an entry may vary only one of
    /// them.
    /// </summary>
    public ZoneIntData GetLevelBasedIntData(ZoneLevelBasedIntData levelBasedIntData, int level) => new(
        GetLevelBasedItem(levelBasedIntData.LevelBasedZoneType, level) ?? levelBasedIntData.Data.ZoneType,
        GetLevelBasedAmount(levelBasedIntData.LevelBasedAmount, level) ?? levelBasedIntData.Data.Value);

    public (int? Amount, Key? Item) GetLevelBasedData(EntityId entityId, int level) =>
        (GetLevelBasedAmount(entityId, level), GetLevelBasedItem(entityId, level));

    /// <summary>
    /// Null means that the condition has no level-based goal or that the goal has no amount table.
    /// </summary>
    public int? GetQuestConditionAmount(EntityId condition) =>
        questLevelBasedConditionGoals.TryGet(condition, out var goal)
            ? GetLevelBasedAmount(goal.LevelBasedAmountId, GetStartLevel(condition))
            : null;

    public Key? GetQuestConditionItem(EntityId condition) =>
        questLevelBasedConditionGoals.TryGet(condition, out var goal)
            ? GetLevelBasedItem(goal.LevelBasedZoneKeyId, GetStartLevel(condition))
            : null;

    /// <summary>Returns the level at the quest's start, so that a quest doesn't become harder while it is running.</summary>
    private int GetStartLevel(EntityId condition) => Locator.Quests.GetStartLevel(Locator.Quests.GetQuestIdOfCondition(condition));

    /// <summary>Returns the last row whose level has been reached, or the first row if there is none.</summary>
    private static T FindRow<T>(List<T> rows, Func<T, int> getPlayerLevel, int level)
    {
        // Relies on ascending rows, and a table needs at least one. With rows for levels 1, 5 and
        // 10, level 7 first exceeds at index 2 and so gets the row for 5. Level 12 finds no higher
        // row and gets the last, and level 0 stops at index 0, where Math.Max prevents -1.
        var next = rows.FindIndex(row => getPlayerLevel(row) > level);
        return next < 0 ? rows[^1] : rows[Math.Max(next - 1, 0)];
    }
}
