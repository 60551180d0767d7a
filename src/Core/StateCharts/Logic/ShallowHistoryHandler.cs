/*
 * Leads from a history vertex to the sub-state last recorded for its parent, or else to the
 * default target, or else to the parent itself.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

internal sealed class ShallowHistoryHandler : PseudoStateHandler
{
    public override bool ExecuteTrigger(IStateChartEvent trigger, StateChartVertexContext context)
    {
        var parent = context.Config.GetParent(context.Subject);
        if (!parent.IsValid) throw new NotImplementedException("A history vertex needs a state around it");

        var target = context.Data.GetHistory(parent);
        if (!target.IsValid) target = context.Config.GetDefaultHistory(context.Subject);
        // Passing true marks the step as a completion.
        TransitionHandler.PrepareTransition(target.IsValid ? target : parent, true, context);
        return true;
    }
}
