namespace Pallmere.Game.World;

/// <summary>A node that needs a character to act.</summary>
public interface IAgentAssignable
{
    void AssignAgent(AbstractControlLayer agent);
}

/// <summary>
/// Waits until a character is free, then runs its child with that character. Work that costs energy fails when the energy runs out.
/// </summary>
public sealed class InteractionQueueStateChart : BaseStateChart
{
    private const float TimeOutSeconds = 15;

    private readonly IStateChartEvent _executionTriggeredEvent = StateChartFactory.CreateEvent("ExecutionTriggered");
    private readonly IStateChartEvent _executionAbortedEvent = StateChartFactory.CreateEvent("ExecutionAborted");
    private AbstractControlLayer _activeAgent = null!;
    private bool _isQueued;

    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart InteractionStateChart { get; init; }

    /// <summary>The node that receives the character when its turn in the queue comes.</summary>
    public required IAgentAssignable CharacterInteractionStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var queued = editor.State("QueuedState");
        var remove = editor.State("RemoveActionAndFailState");
        var cleanup = editor.State("CleanupState");
        var interact = editor.State("InteractState");

        init.Transition().Target(queued);
        queued.Entry(QueueInteraction);
        queued.Event(_executionTriggeredEvent).Target(interact);
        queued.Event(_executionAbortedEvent).Target(remove);
        queued.Event<ZoneEnergyChangedEvent>(message => message.NewEnergyValue == 0 && CostsEnergy(message.EnergyType)).Target(remove);
        queued.Event<WorldObjectRemovedEvent>(IsCorrectEntity).Target(remove);

        remove.Entry(RemoveInteraction);
        remove.Transition().Target(cleanup);
        cleanup.Entry(UnregisterQueuedInteractionFromBubbleService);
        cleanup.Transition().Target(fail);

        interact.Entry(AssignAgentToSubStates);
        interact.Exit(UnregisterQueuedInteractionFromBubbleService);
        interact.Event(_executionAbortedEvent).Target(cleanup);
        interact.On<ZoneEnergyIsZeroEvent>(message => CostsEnergy(message.EnergyType) && IsEnergyZero()).Target(cleanup);
        interact.EventDelayed<WorldObjectRemovedEvent>(IsCorrectEntity).Target(remove);
        interact.NestWithResult(InteractionStateChart, success, fail);
        interact.TransitionDelayed(fail, TimeOutSeconds);
        interact.Exit(NotifyInteractionComplete);
    }

    // If the entry stayed in the queue, a character that is sent to it would never become free again.
    protected override void OnAbort()
    {
        if (!_isQueued)
            return;
        RemoveInteraction();
        UnregisterQueuedInteractionFromBubbleService();
    }

    // Returns whether there is really no energy left, because the event is also published for a click that finds too little.
    private bool IsEnergyZero() => this.EnergyInfo().GetCurrentEnergy(TimeService.GetDateTimeNow()) == 0;

    private bool CostsEnergy(Key energyType) =>
        energyType == this.EnergyType() && this.EnergyInfo().GetRemainingEnergyInvestment(EntityId) > 0;

    private void QueueInteraction()
    {
        _isQueued = true;
        EnergyBubbleService.EnqueueInteraction(EntityId);
        InteractionQueueService.ScheduleInteraction(OnExecutionTriggered, OnExecutionAborted, false);
    }

    // A free character starts during the call that schedules the interaction, and this chart is still in a step then.
    private void OnExecutionTriggered(AbstractControlLayer agent)
    {
        _activeAgent = agent;
        StateChart.TriggerDelayed(_executionTriggeredEvent);
    }

    // The result of the work can open a screen, which cancels all work while this chart is still in a step.
    private void OnExecutionAborted()
    {
        if (StateChart.Handler.IsInStep)
            StateChart.TriggerDelayed(_executionAbortedEvent);
        else
            StateChart.Trigger(_executionAbortedEvent);
    }

    private void AssignAgentToSubStates()
    {
        _isQueued = false;
        CharacterInteractionStateChart.AssignAgent(_activeAgent);
    }

    private void RemoveInteraction()
    {
        _isQueued = false;
        if (InteractionQueueService.IsActive)
            InteractionQueueService.RemoveInteraction(OnExecutionTriggered);
    }

    private void UnregisterQueuedInteractionFromBubbleService()
    {
        if (EnergyBubbleService.IsActive)
            EnergyBubbleService.RemoveQueuedInteraction(EntityId);
    }

    private void NotifyInteractionComplete()
    {
        if (InteractionQueueService.IsActive)
            InteractionQueueService.NotifyInteractionComplete(_activeAgent);
    }
}
