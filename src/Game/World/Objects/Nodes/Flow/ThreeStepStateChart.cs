/*
 * Adds a third child to the end of the two-step chain.
 */
namespace Pallmere.Game.World;

public class ThreeStepStateChart : TwoStepStateChart
{
    public required BaseStateChart Step3 { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var third = editor.State("Step3");
        // The base gets the third state as its success target, so Step2 leads to Step3, while
        // failures still go to fail.
        base.CreateNestedStateChart(editor, init, third, fail);
        third.NestWithResult(Step3, success, fail);
    }
}
