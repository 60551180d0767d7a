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

internal sealed class ChoiceHandler : PseudoStateHandler
{
    public override bool ExecuteTrigger(IStateChartEvent trigger, StateChartVertexContext context)
    {
        if (!CanTrigger(trigger, context)) return false;
        if (base.ExecuteTrigger(trigger, context)) return true;
        throw new InvalidOperationException("No conditions were met and 'Choice' could not transition to any of the options");
    }
}

internal sealed class ShallowHistoryHandler : PseudoStateHandler
{
    public override bool ExecuteTrigger(IStateChartEvent trigger, StateChartVertexContext context)
    {
        var parent = context.Config.GetParent(context.Subject);
        if (!parent.IsValid) throw new NotImplementedException("A history vertex needs a state around it");

        var target = context.Data.GetHistory(parent);
        if (!target.IsValid) target = context.Config.GetDefaultHistory(context.Subject);
        TransitionHandler.PrepareTransition(target.IsValid ? target : parent, true, context);
        return true;
    }
}
