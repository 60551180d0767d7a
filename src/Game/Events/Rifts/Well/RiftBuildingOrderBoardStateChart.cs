/*
 * Wraps the given child chart in a single state that is entered at once, and connects the child's
 * two outcomes to the success and fail states of this chart.
 */
namespace Pallmere.Game.Events;

/// <summary>Runs its child and returns its result.</summary>
public sealed class RiftBuildingOrderBoardStateChart : BaseStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        init.Transition().Target(editor.State("RiftBuildingOrderBoardState").NestWithResult(ChildState, success, fail));
}
