/*
 * Chooses between two children once, when the node starts. IsUsedUp asks the simulation, and its
 * answer picks NotRefuelable if true and Refuelable if false.
 */
namespace Pallmere.Game.Farm;

/// <summary>Distinguishes automatic producers that can still run from those that are used up for good.</summary>
public sealed class AutoProductionBuildingRefuelableChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart Refuelable { get; init; }

    public required BaseStateChart NotRefuelable { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "RefuelableChoice", IsUsedUp,
        editor.State("NotRefuelable").NestWithResult(NotRefuelable, success, fail),
        editor.State("Refuelable").NestWithResult(Refuelable, success, fail));

    /// <summary>
    /// All four conditions must hold. A producer with no limit above 0 is never used up. One with a
    /// limit of 10 and no cycles left still counts as refuelable while its last process runs or
    /// while an item can refuel it.
    /// </summary>
    private bool IsUsedUp()
    {
        var producers = InfoService.Stage.AutoProduction;
        return producers.GetLifeTimeProductionLimit(EntityId) > 0
            && producers.GetRemainingHarvestCycles(EntityId) < 1
            && producers.GetRunningProcessId(EntityId, TimeService.GetDateTimeNow()) == ProcessId.Invalid
            && producers.GetRefuelItem(EntityId) == Key.None;
    }
}
