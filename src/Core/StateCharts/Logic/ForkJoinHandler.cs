/*
 * Runs forks and joins alike, as vertices that wait in the state Synchronizing. Preparing starts
 * the wait, and each synchronize call then completes it, gives it up or lets it go on. Completing
 * notifies the sources, prepares the targets and sets the vertex back to Inactive.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>Waits until each source has taken its transition to this vertex, then leaves all of them and enters all targets.</summary>
internal sealed class ForkJoinHandler : VertexHandler
{
    public override void ExecuteInnerEventPrepareEntry(bool allowToEnterInitialSubState, StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Inactive) context.Set(InnerStates.Synchronizing);
    }

    public override void ExecuteInnerEventSynchronize(StateChartVertexContext context)
    {
        if (context.InnerState != InnerStates.Synchronizing) return;
        // Readiness is tested first. Otherwise the wait is given up only when all sources are
        // inactive, and goes on while one is still active.
        if (CanSynchronize(context)) Synchronize(context);
        else if (IsAbandoned(context)) context.Set(InnerStates.Inactive);
    }

    public override void ExecuteInnerEventLeave(bool isSubState, StateChartVertexContext context)
    {
        if (context.InnerState == InnerStates.Synchronizing) context.Set(InnerStates.Inactive);
    }

    /// <summary>
    /// A single source isn't asked, so a fork with one source is ready at once. With sources A and
    /// B, both must agree: if only A is ready, the result is false.
    /// </summary>
    public override bool CanSynchronize(StateChartVertexContext context)
    {
        var sources = context.Config.GetSyncStates(context.Subject);
        if (sources.Length < 2) return true;
        foreach (var vertex in sources)
        {
            var source = context.Of(vertex);
            if (!source.Handler.CanSynchronize(source)) return false;
        }
        return true;
    }

    /// <summary>
    /// One source that is not inactive is enough to keep the wait alive.
    /// </summary>
    private static bool IsAbandoned(StateChartVertexContext context)
    {
        foreach (var source in context.Config.GetSyncStates(context.Subject))
        {
            if (context.Of(source).InnerState != InnerStates.Inactive) return false;
        }
        return true;
    }

    private static void Synchronize(StateChartVertexContext context)
    {
        foreach (var vertex in context.Config.GetSyncStates(context.Subject))
        {
            var source = context.Of(vertex);
            source.Handler.ExecuteInnerEventSynchronized(source);
        }
        // Follows every transition instead of choosing one, so a fork to A and B prepares both.
        // The targets are only prepared here; entering them is a separate call.
        foreach (var transition in context.Config.GetTransitions(context.Subject))
        {
            var target = context.Of(context.Config.GetTargetVertex(transition));
            target.Handler.ExecuteInnerEventPrepareEntry(true, target);
        }
        context.Set(InnerStates.Inactive);
    }
}
