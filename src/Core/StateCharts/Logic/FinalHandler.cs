/*
 * Completes the level to which a final vertex belongs. Preparing moves it from Inactive to
 * Entering; entering then completes the level and sets it back to Inactive. At the top level this
 * marks the chart as finished, and in a sub-chart it reports to the parent's handler.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal sealed class FinalHandler : VertexHandler
{
    public override void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Inactive) context.Set(InnerStates.Entering);
    }

    public override void ExecuteInnerEventEnter(StateChartVertexContext context)
    {
        if (context.InnerState != InnerStates.Entering) return;
        FinalizeState(context);
        context.Set(InnerStates.Inactive);
    }

    private static void FinalizeState(StateChartVertexContext context)
    {
        var parent = context.Config.GetParent(context.Subject);
        if (!parent.IsValid)
        {
            context.Data.Finished = true;
            return;
        }
        // The level has run to its end, so there is no last sub-state to return to. This is
        // cleared before the parent reacts.
        context.Data.SetHistory(parent, VertexId.Invalid);
        var parentContext = context.Of(parent);
        parentContext.Handler.ExecuteInnerEventDone(parentContext);
    }
}
