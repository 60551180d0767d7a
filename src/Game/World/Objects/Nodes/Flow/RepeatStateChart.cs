namespace Pallmere.Game.World;

/// <summary>
/// Restarts its child whenever it ends. It is used for objects that the simulation doesn't know. The child must wait somewhere, or the
/// chart would never come to rest.
/// </summary>
public sealed class RepeatStateChart : BaseStateChart
{
    public required BaseStateChart Child { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var again = editor.State("Again");
        init.Transition().Target(again);
        again.Transition().Target(editor.State("Running").NestWithResult(Child, again, again));
    }
}
