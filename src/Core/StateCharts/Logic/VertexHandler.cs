using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>The behaviour of one kind of vertex. All charts share the handlers; the state of a vertex is in its context.</summary>
internal abstract class VertexHandler
{
    /// <summary>Sends the event to the vertex, which takes at most one transition.</summary>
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

    /// <summary>Whether the vertex reacts to events at the moment.</summary>
    public virtual bool CanTrigger(StateChartVertexContext context) => false;

    /// <summary>Leaves the vertex at the start of its own transition.</summary>
    /// <returns>False when it stays, which also keeps the transition from being taken unless it is local.</returns>
    public virtual bool ExecuteTransition(VertexId target, bool completion, bool local, StateChartVertexContext context) => false;

    /// <summary>Leaves the vertex because of another vertex's transition.</summary>
    public virtual void ExecuteInnerEventLeave(bool isSubState, StateChartVertexContext context) { }

    public virtual void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context) { }

    public virtual void ExecuteInnerEventEnter(StateChartVertexContext context) { }

    public virtual bool ExecuteInnerEventDone(StateChartVertexContext context) => false;

    /// <summary>Whether the vertex is waiting for the fork or join to which its transition leads.</summary>
    public virtual bool CanSynchronize(StateChartVertexContext context) => false;

    public virtual void ExecuteInnerEventSynchronize(StateChartVertexContext context) { }

    /// <summary>Leaves the vertex when the fork or join has stopped waiting.</summary>
    public virtual void ExecuteInnerEventSynchronized(StateChartVertexContext context) { }

    public virtual void Stop(StateChartVertexContext context) => context.Set(InnerStates.Inactive);
}
