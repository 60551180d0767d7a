namespace Pallmere.Game.World;

/// <summary>Reports that the object needs no view. Then the node either succeeds at once or waits until it is aborted.</summary>
public sealed class EmptyStateChart : BaseStateChart
{
    public bool BlockForever { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var wait = editor.State("WaitState");
        init.Transition().Target(wait);
        wait.Entry(WorldObject.UnblockWaitForView);
        wait.Do(Block);
        wait.Transition().Target(success);
    }

    private void Block(IStateChartDoActivity activity)
    {
        if (!BlockForever)
            activity.Complete();
    }
}

public sealed class UnblockWaitForViewStateChart : BaseStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var unblock = editor.State("Unblock");
        init.Transition().Target(unblock);
        unblock.Entry(WorldObject.UnblockWaitForView);
        unblock.Transition().Target(success);
    }
}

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

public class ThreeStepStateChart : TwoStepStateChart
{
    public required BaseStateChart Step3 { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var third = editor.State("Step3");
        base.CreateNestedStateChart(editor, init, third, fail);
        third.NestWithResult(Step3, success, fail);
    }
}

[Spare]
public sealed class FourStepsStateChart : ThreeStepStateChart
{
    public required BaseStateChart Step4 { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var fourth = editor.State("Step4");
        base.CreateNestedStateChart(editor, init, fourth, fail);
        fourth.NestWithResult(Step4, success, fail);
    }
}
