using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>
/// How one kind of vertex behaves. All charts share the handlers; what a vertex remembers lies in its context.
/// </summary>
internal abstract class VertexHandler
{
    /// <summary>Offers the trigger to the vertex, which takes at most one transition.</summary>
    public virtual bool ExecuteTrigger(IStateChartEvent trigger, StateChartVertexContext context)
    {
        if (!CanTrigger(trigger, context)) return false;
        foreach (var transition in context.Config.GetTransitions(context.Subject))
        {
            if (TransitionHandler.ExecuteTrigger(trigger, transition, context)) return true;
        }
        return false;
    }

    protected virtual bool CanTrigger(IStateChartEvent trigger, StateChartVertexContext context) => false;

    /// <summary>Whether the vertex reacts to triggers at all now.</summary>
    public virtual bool CanTrigger(StateChartVertexContext context) => false;

    /// <summary>Lets the vertex go at the start of its transition.</summary>
    /// <returns>False when it stays, which also keeps the transition from being taken unless it is local.</returns>
    public virtual bool ExecuteTransition(VertexId target, bool completion, bool local, StateChartVertexContext context) => false;

    /// <summary>Leaves the vertex because another one's transition does.</summary>
    public virtual void ExecuteInnerEventLeave(bool isSubState, StateChartVertexContext context) { }

    public virtual void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context) { }

    public virtual void ExecuteInnerEventEnter(StateChartVertexContext context) { }

    public virtual bool ExecuteInnerEventDone(StateChartVertexContext context) => false;

    /// <summary>Whether the vertex waits for the fork or join that it leads to.</summary>
    public virtual bool CanSynchronize(StateChartVertexContext context) => false;

    public virtual void ExecuteInnerEventSynchronize(StateChartVertexContext context) { }

    /// <summary>Ends the wait for a fork or join.</summary>
    public virtual void ExecuteInnerEventSynchronized(StateChartVertexContext context) { }

    public virtual void Stop(StateChartVertexContext context) => context.Set(InnerStates.Inactive);
}
