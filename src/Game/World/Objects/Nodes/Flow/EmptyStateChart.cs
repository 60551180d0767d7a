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
