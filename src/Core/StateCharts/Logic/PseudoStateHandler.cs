/*
 * Carries a vertex through Inactive, Entering, WaitingCompletion and back to Inactive. A
 * transition that targets the vertex marks it Entering, the enter phase of the same step makes it
 * wait, and the completion trigger can then take one of its transitions. Calls that don't fit the
 * current state change nothing.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>Handles a vertex that is entered in one step and left in the completion step that follows.</summary>
internal class PseudoStateHandler : VertexHandler
{
    protected override bool CanTrigger(IStateChartEvent trigger, StateChartVertexContext context) =>
        CanTrigger(context) && trigger == StateChartCompletionTrigger.CompletionTrigger;

    public override bool CanTrigger(StateChartVertexContext context) => context.InnerState == InnerStates.WaitingCompletion;

    public override bool ExecuteTransition(VertexId target, bool completion, bool local, StateChartVertexContext context)
    {
        if (!CanTrigger(context)) return false;
        // Unlike a state, the vertex isn't added to the step's exit list, so leaving it raises no
        // exit event.
        context.Set(InnerStates.Inactive);
        return true;
    }

    public override void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Inactive) context.Set(InnerStates.Entering);
    }

    public override void ExecuteInnerEventEnter(StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Entering) context.Set(InnerStates.WaitingCompletion);
    }
}
