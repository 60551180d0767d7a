namespace Pallmere.Game.World;

/// <summary>Runs two children one after the other, and fails as soon as one of them fails.</summary>
public class TwoStepStateChart : BaseStateChart
{
    public required BaseStateChart Step1 { get; init; }

    public required BaseStateChart Step2 { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var second = editor.State("Step2");
        init.Transition().Target(editor.State("Step1").NestWithResult(Step1, second, fail));
        second.NestWithResult(Step2, success, fail);
    }
}
