/*
 * Waits in one state without a child until a started production carries the ID of its own object.
 * Other productions leave it waiting, and no transition leads to failure.
 */
namespace Pallmere.Game.Farm;

/// <summary>Succeeds when a production starts at its object.</summary>
[Spare]
public sealed class FarmedCollectableAtEmptyResourceFactoryStateChoice : BaseStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = editor.State("AutoProduceState");
        init.Transition().Target(waiting);
        waiting.Event<ZoneProductionStartedEvent>(message => message.ProductionState.EntityId == EntityId).Target(success);
    }
}
