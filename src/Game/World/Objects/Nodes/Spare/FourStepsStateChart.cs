/*
 * Adds a fourth child to the end of the three-step chain.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class FourStepsStateChart : ThreeStepStateChart
{
    public required BaseStateChart Step4 { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var fourth = editor.State("Step4");
        // The fourth state stands in as the base's success target, so it is entered only after
        // Step3 succeeds.
        base.CreateNestedStateChart(editor, init, fourth, fail);
        fourth.NestWithResult(Step4, success, fail);
    }
}
