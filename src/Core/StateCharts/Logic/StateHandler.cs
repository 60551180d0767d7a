/*
 * Implements the life cycle of a real state, which goes from Inactive through Entering to Doing,
 * CompositeDoing or Done. Transitions are prepared by changing inner states and filling the lists
 * of the current step; StateChartHandler runs the entry and exit actions from those lists
 * afterwards. A state whose transition leads to a fork or join stays in SyncExiting until it is
 * synchronized or left in another way. Aborting an activity and the child-abort callbacks are
 * exceptions, as they run at once.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal sealed class StateHandler : VertexHandler
{
    /// <summary>
    /// A Done state takes both ordinary events and the completion trigger. The other active states
    /// take ordinary events only, so a transition that waits for completion can't fire early.
    /// </summary>
    protected override bool CanTrigger(IStateChartEvent trigger, StateChartVertexContext context) =>
        context.InnerState == InnerStates.Done
        || CanTrigger(context) && trigger != StateChartCompletionTrigger.CompletionTrigger;

    public override bool CanTrigger(StateChartVertexContext context) =>
        context.InnerState is InnerStates.Done or InnerStates.Doing or InnerStates.CompositeDoing or InnerStates.SyncExiting;

    public override bool ExecuteTransition(VertexId target, bool completion, bool local, StateChartVertexContext context)
    {
        switch (context.InnerState)
        {
            case InnerStates.Done when local:
                // The sub-chart runs again, so the state has to be completed again.
                context.Set(InnerStates.CompositeDoing);
                // The state itself stays. PrepareTransition continues despite the false, because
                // the transition is local, and replaces the active sub-states.
                return false;
            case InnerStates.Done:
                ExitOrWait(target, context);
                return true;
            case InnerStates.Doing when !local && !completion:
                AbortDoActivity(context);
                ExitOrWait(target, context);
                return true;
            // The child-abort callbacks have to run here, before PrepareTransition leaves the
            // descendants. Afterwards the children would be Inactive and ExecuteChildAbort would
            // no longer find the composite ones.
            case InnerStates.CompositeDoing when !local && !completion:
                ExitOrWait(target, context);
                ExecuteChildAbort(context);
                return true;
            // While waiting, an event may still lead elsewhere, and the state then exits at once.
            // A transition to the fork or join it already waits for changes nothing here.
            case InnerStates.SyncExiting when !completion && context.Data.GetCurrentSync(context.Subject) != target:
                Exit(false, context);
                return true;
            default:
                return false;
        }
    }

    public override void ExecuteInnerEventLeave(bool isSubState, StateChartVertexContext context)
    {
        // Vertices that are Inactive or only Entering are passed over. A state therefore isn't
        // queued for exit twice, and one that was just marked for entry stays marked.
        if (!CanTrigger(context)) return;
        if (context.InnerState == InnerStates.Doing) AbortDoActivity(context);
        Exit(isSubState, context);
    }

    public override void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context)
    {
        if (context.InnerState != InnerStates.Inactive) return;
        // Set before the related vertices are prepared. Those get false, so they don't prepare
        // relatives of their own and the recursion ends after one level.
        context.Set(InnerStates.Entering);
        if (allowToEnterInitialSubState) EnterRelatedVertices(context);
    }

    public override void ExecuteInnerEventEnter(StateChartVertexContext context)
    {
        if (context.InnerState != InnerStates.Entering) return;

        var parent = context.Config.GetParent(context.Subject);
        // Recorded on entry rather than on exit, so the history vertex of the parent finds the
        // sub-state that was entered last.
        if (parent.IsValid) context.Data.SetHistory(parent, context.Subject);
        context.Data.CurrentStep.StatesToBeEntered.Add(context.Subject);

        // Children take precedence: a state that has both children and activities becomes
        // CompositeDoing, and its activities aren't queued.
        if (!context.Config.GetChildren(context.Subject).IsEmpty)
        {
            context.Set(InnerStates.CompositeDoing);
        }
        else if (!context.Config.GetDoActivities(context.Subject).IsEmpty)
        {
            context.Set(InnerStates.Doing);
            context.Data.CurrentStep.StatesToBeExecutedWithDoActivity.Add(context.Subject);
        }
        else
        {
            context.Set(InnerStates.Done);
        }
    }

    public override bool ExecuteInnerEventDone(StateChartVertexContext context)
    {
        // A notification can come after the state was left or entered again. The activity is then
        // missing or a new one that is still running, and the call returns false. A composite
        // state has no activity of its own, so it needs none to become Done.
        var activity = context.Data.GetDoActivity(context.Subject);
        if (context.InnerState != InnerStates.CompositeDoing && activity is not { IsCompleted: true }) return false;
        context.Data.RemoveDoActivity(context.Subject);
        context.Set(InnerStates.Done);
        return true;
    }

    public override bool CanSynchronize(StateChartVertexContext context) => context.InnerState == InnerStates.SyncExiting;

    public override void ExecuteInnerEventSynchronized(StateChartVertexContext context)
    {
        if (CanSynchronize(context)) Exit(false, context);
    }

    /// <summary>
    /// Exit actions don't run on a stop, as nothing is added to the exit list, but a running
    /// activity is still aborted.
    /// </summary>
    public override void Stop(StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Doing) AbortDoActivity(context);
        base.Stop(context);
    }

    private static void ExitOrWait(VertexId target, StateChartVertexContext context)
    {
        if (context.Config.GetVertexType(target) is VertexType.Fork or VertexType.Join)
        {
            context.Data.SetCurrentSync(context.Subject, target);
            context.Set(InnerStates.SyncExiting);
        }
        else
        {
            Exit(false, context);
        }
    }

    /// <summary>
    /// Sub-states go to the front and others to the end, which yields an order from the inside
    /// outwards. If S is left, then its parent P, then its child C and grandchild G, the list grows
    /// from S to S, P, then C, S, P and finally G, C, S, P.
    /// </summary>
    private static void Exit(bool isSubState, StateChartVertexContext context)
    {
        var exits = context.Data.CurrentStep.StatesToBeExited;
        exits.Insert(isSubState ? 0 : exits.Count, context.Subject);
        context.Data.SetCurrentSync(context.Subject, VertexId.Invalid);
        context.Set(InnerStates.Inactive);
    }

    private static void AbortDoActivity(StateChartVertexContext context)
    {
        // Aborting the activity can call back into the chart. By then the state takes no events
        // and the activity is removed, so a completion reported meanwhile is ignored. The caller
        // sets the final inner state afterwards.
        context.Set(InnerStates.Aborting);
        if (context.Data.RemoveDoActivity(context.Subject) is { } activity && activity.Abort()) context.Data.OnActivityAborted(activity);
    }

    /// <summary>Enters the inactive states around a target, and the vertex at which its sub-chart begins.</summary>
    private static void EnterRelatedVertices(StateChartVertexContext context)
    {
        var config = context.Config;
        // The loop goes up to the outermost state without checking which ancestors are active,
        // because preparing an active one does nothing. Passing false keeps an ancestor from also
        // entering its own initial vertex beside the target.
        for (var parent = config.GetParent(context.Subject); parent.IsValid; parent = config.GetParent(parent))
        {
            PrepareEntry(context.Of(parent));
        }
        var initial = config.GetInitialState(context.Subject);
        if (initial.IsValid) PrepareEntry(context.Of(initial));

        static void PrepareEntry(StateChartVertexContext related) => related.Handler.ExecuteInnerEventPrepareEntry(false, related);
    }

    /// <summary>
    /// Descends through children that are CompositeDoing before invoking the state's own callback,
    /// so inner callbacks run before outer ones.
    /// </summary>
    private static void ExecuteChildAbort(StateChartVertexContext context)
    {
        foreach (var vertex in context.Config.GetChildren(context.Subject))
        {
            var child = context.Of(vertex);
            if (child.InnerState == InnerStates.CompositeDoing) ExecuteChildAbort(child);
        }
        context.Config.GetOnChildAbort(context.Subject)?.Invoke();
    }
}
