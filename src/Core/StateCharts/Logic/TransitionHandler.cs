/*
 * Decides whether a transition is taken and prepares the inner states for it. ExecuteTrigger
 * checks the event and the conditions, and notes the transition in the current step so that its
 * effects run later. PrepareTransition then leaves the source, the ancestors that don't contain
 * the target and the descendants, and finally marks the target for entry. This order matters,
 * since the exit list is built from it and only an Inactive state can be marked.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal static class TransitionHandler
{
    /// <summary>Takes the transition if it waits for the trigger and its conditions hold.</summary>
    public static bool ExecuteTrigger(IStateChartEvent trigger, TransitionId transition, StateChartVertexContext source)
    {
        // Conditions are evaluated only for a matching event, and before any action of this step
        // has run.
        if (!source.Config.ContainsTransitionEvent(transition, trigger) || !TestCondition(source.Config, transition)) return false;

        var target = source.Config.GetTargetVertex(transition);
        if (target.IsValid)
        {
            source.Data.CurrentStep.TransitionsToBePerformed.Add(transition);
            PrepareTransition(target, trigger == StateChartCompletionTrigger.CompletionTrigger, source);
        }
        else
        {
            // Without a target no vertex is left or entered. The transition still counts as
            // handled, and only its effects run.
            source.Data.CurrentStep.TransitionEventEffectsToBePerformed.Add(transition);
        }
        return true;
    }

    public static void PrepareTransition(VertexId target, bool completion, StateChartVertexContext source)
    {
        var targetType = source.Config.GetVertexType(target);
        if (targetType == VertexType.Terminate)
        {
            // The source isn't left. The flag makes the step skip its exit actions, and CheckEnd
            // later stops what is still active.
            source.Data.Terminated = true;
            return;
        }

        // A transition is local when its target lies inside the source, which then stays active
        // while its sub-states change.
        var local = source.Config.ContainsAncestor(target, source.Subject);
        var leaves = source.Handler.ExecuteTransition(target, completion, local, source);
        // A source that refuses to leave ends the preparation, except for a local transition,
        // where staying is expected.
        if (!leaves && !local) return;

        if (completion) source.Data.CurrentStep.CompletionDone = true;
        // At a fork or join a state only waits and hasn't exited yet. Leaving its ancestors now
        // would queue their exits ahead of its own.
        if (targetType is not (VertexType.Fork or VertexType.Join)) LeaveAncestors(target, source);
        LeaveDescendants(source);
        var targetContext = source.Of(target);
        targetContext.Handler.ExecuteInnerEventPrepareEntry(true, targetContext);
    }

    private static bool TestCondition(StateChartConfig config, TransitionId transition)
    {
        // A transition without conditions passes, and the first false ends the check.
        foreach (var condition in config.GetConditions(transition))
        {
            if (!condition()) return false;
        }
        return true;
    }

    /// <summary>Leaves the states around the source, from the inside outwards, up to the first one that also contains the target.</summary>
    private static void LeaveAncestors(VertexId target, StateChartVertexContext source)
    {
        var config = source.Config;
        for (var vertex = config.GetParent(source.Subject);
            vertex.IsValid && !config.ContainsAncestor(target, vertex);
            vertex = config.GetParent(vertex))
        {
            var ancestor = source.Of(vertex);
            ancestor.Handler.ExecuteInnerEventLeave(false, ancestor);
        }
    }

    /// <summary>Every vertex has a higher number than the one that contains it.</summary>
    private static void LeaveDescendants(StateChartVertexContext source)
    {
        var children = source.Config.GetChildren(source.Subject);
        // Direct children are left before the recursion, since each exit goes to the front of the
        // list. For children A and B with sub-states A1 and B1, the exits run as A1, B1, B, A.
        foreach (var vertex in children)
        {
            var child = source.Of(vertex);
            child.Handler.ExecuteInnerEventLeave(true, child);
        }
        for (var i = children.Length - 1; i >= 0; i--) LeaveDescendants(source.Of(children[i]));
    }
}
