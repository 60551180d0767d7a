/*
 * Calls UnblockWaitForView on the world object when its only state is entered, then succeeds
 * without waiting for anything.
 */
namespace Pallmere.Game.World;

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
