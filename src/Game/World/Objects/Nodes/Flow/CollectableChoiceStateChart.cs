/*
 * Asks IsCollectable once on entry and runs one of two children, whose result ends the node.
 */
namespace Pallmere.Game.World;

/// <summary>Used for things that are collected once and remain afterwards.</summary>
public sealed class CollectableChoiceStateChart : BaseCollectChoiceStateChart
{
    public required BaseStateChart CollectedStateChart { get; init; }

    /// <summary>
    /// Nothing here listens for a later change, so the collected child gets its turn only when the
    /// node is entered again.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "CanBeCollectedChoice", IsCollectable,
        editor.State("CanBeCollectedState").NestWithResult(CollectableStateChart, success, fail),
        editor.State("IsCollectedState").NestWithResult(CollectedStateChart, success, fail));
}
