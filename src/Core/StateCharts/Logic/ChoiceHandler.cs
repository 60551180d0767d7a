/*
 * Leaves the search for a transition to the base class, and throws if the choice accepts the
 * trigger but takes none.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal sealed class ChoiceHandler : PseudoStateHandler
{
    public override bool ExecuteTrigger(IStateChartEvent trigger, StateChartVertexContext context)
    {
        if (!CanTrigger(trigger, context)) return false;
        if (base.ExecuteTrigger(trigger, context)) return true;
        throw new InvalidOperationException("No conditions were met and 'Choice' could not transition to any of the options");
    }
}
