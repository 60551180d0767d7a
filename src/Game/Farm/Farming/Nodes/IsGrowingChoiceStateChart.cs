/*
 * Runs one child if a crop is in production when the node starts, and another if none is. If the
 * crop ripens by itself meanwhile, TimerRunOutStateChart takes over from the growing child.
 */
namespace Pallmere.Game.Farm;

[Spare]
public sealed class IsGrowingChoiceStateChart : BaseFarmPlotStateChart
{
    public required BaseStateChart GrowingStateChart { get; init; }

    /// <summary>The child for a crop that has ripened by itself. The node succeeds after it, whatever its result is.</summary>
    public required BaseStateChart TimerRunOutStateChart { get; init; }

    public required BaseStateChart NotGrowingStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var growing = editor.State("Growing").NestWithResult(GrowingStateChart, success, fail);
        var notGrowing = editor.State("NotGrowing").NestWithResult(NotGrowingStateChart, success, fail);
        Choose(init, "GrowingChoice", () => Plot.State == FarmPlotState.Producing, growing, notGrowing);
        // A skipped crop doesn't leave the growing child, whose own result then decides how the
        // node ends.
        growing.Event<FarmCropGrownEvent>(message => IsThisPlot(message) && !message.WasSkipped)
            .Target(editor.State("TimerRunOut").NestWithResult(TimerRunOutStateChart, success, success));
    }
}
