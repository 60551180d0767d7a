namespace Pallmere.Game.Events;

/// <summary>Runs its child and returns its result. The building's view follows the state of the rift by itself.</summary>
public class RiftBuildingStateChart : BaseStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        init.Transition().Target(editor.State("RiftBuildingState").NestWithResult(ChildState, success, fail));
}
