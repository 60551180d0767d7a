/*
 * Treats a puzzle goal as a yes-or-no question to the world puzzle logic, with the puzzle type
 * resolved for both the amount and the filter.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneHasSolvedWorldPuzzleConditionLogic(
    IZoneLocator locator, IQuestConditionDesignAccess<PlayerHasSolvedWorldPuzzleCondition> gameDesign)
    : BaseConditionLogic<PlayerHasSolvedWorldPuzzleCondition>(locator, gameDesign),
        IZoneHasSolvedWorldPuzzleConditionInfo,
        IQuestConditionAbsoluteAmount
{
    public Key GetPuzzleType(EntityId conditionId) => ResolveType(conditionId);

    /// <summary>
    /// The puzzle's state is read on each call, so a puzzle solved before the quest counts too.
    /// </summary>
    public int GetCurrentAmount(EntityId conditionId, DateTime executionTime) =>
        Locator.WorldPuzzleLogic.IsPuzzleSolved(GetPuzzleType(conditionId)) ? 1 : 0;

    public Func<EntityId, bool> CreateFilter(Key puzzleType) => conditionId => Fits(GetPuzzleType(conditionId), puzzleType);

    protected override Key TypeOf(PlayerHasSolvedWorldPuzzleCondition goal) => goal.Puzzle;

    /// <summary>
    /// The record has no amount to return, and `GetCurrentAmount` never exceeds 1.
    /// </summary>
    protected override int? AmountOf(PlayerHasSolvedWorldPuzzleCondition goal) => null;

    protected override Key CustomIconOf(PlayerHasSolvedWorldPuzzleCondition goal) => goal.CustomIcon;

    protected override string GetAdminToolName(PlayerHasSolvedWorldPuzzleCondition goal) => $"Solve  {NameOf(goal.Puzzle)}";
}
