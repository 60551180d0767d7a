/*
 * Drives a chart from Start through its triggers to its end. Trigger offers an event to the active
 * vertices in one step, then runs completion steps so that pseudo states and completed states are
 * left without a further event. A do-activity that completes later comes back in through
 * DoActivityCompletedHandler. A run has its own StateChartData, which the private methods take as
 * a parameter instead of reading the field. CheckEnd closes the run at the end of these paths once
 * it is terminated or finished.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>
/// Runs a chart. A step first changes all vertices and only then runs actions, so that every action sees the new states. Exceptions of
/// actions reach the caller.
/// </summary>
internal sealed class StateChartHandler(StateChartConfig config) : IStateChartHandler
{
    // Actions may stop and restart the chart. Steps that are running then finish with the data they began with.
    private StateChartData? _data;

    public event Action? OnTerminateEvent;
    public event Action? OnFinishEvent;
    public event Action? OnStopEvent;
    public event Action<VertexId>? OnStateEntryEvent;
    public event Action<VertexId>? OnStateExitEvent;
    public event Action<IStateChartDoActivity>? OnActivityAborted;

    public bool Started => _data is { Started: true };

    /// <summary>
    /// Start and late activity completions run steps without setting CurrentlyRunningTrigger, so an
    /// open step is checked for as well.
    /// </summary>
    public bool IsInStep => _data is { CurrentlyRunningTrigger: not null } or { CurrentStep.Outer: not null };

    public string GetTriggerableStatesAsString()
    {
        if (_data is not { } data) return "";
        var triggerable = data.CurrentlyActiveVertexes
            .Select(vertex => new StateChartVertexContext(vertex, data))
            .Where(vertex => vertex.Handler.CanTrigger(vertex));
        return string.Join(", ", triggerable.Select(vertex => config.GetLabel(vertex.Subject)));
    }

    public void Start()
    {
        if (Started) return;
        var data = new StateChartData(config) { Started = true };
        // The lambda ties the activity to this run's data, so a late completion from an earlier
        // run can't touch the chart after a restart.
        data.ActivityCompleted += state => DoActivityCompletedHandler(state, data);
        data.ActivityAborted += activity => OnActivityAborted?.Invoke(activity);
        // The field is set before the initial state is entered, because actions that run from
        // there may call Stop or Trigger, which read it.
        _data = data;
        EnterInitialState(data);
        CheckEnd(data);
    }

    public void Trigger(IStateChartEvent? trigger)
    {
        if (trigger is null || _data is not { } data) return;
        // The check looks at the current run only. An action that stops and restarts the chart
        // gets new data without a running trigger, and may then send one.
        if (data.CurrentlyRunningTrigger is { } running)
        {
            throw new InvalidOperationException(
                $"Incorrect StateChart flow: Trigger '{running}', automatically called Trigger '{trigger}' in the same StackTrace.");
        }
        if (!data.Started) return;

        data.CurrentlyRunningTrigger = trigger;
        try
        {
            // An event that no vertex reacted to has changed nothing, so no completion steps
            // follow it.
            if (ExecuteTrigger(trigger, data)) ExecuteCompletionTrigger(data);
            CheckEnd(data);
        }
        finally
        {
            data.CurrentlyRunningTrigger = null;
        }
    }

    public void Stop()
    {
        if (_data is not { Started: true } data) return;
        var anyActive = false;
        // Goes through all numbers rather than the active list, which changes while vertices are
        // stopped. If none was active, OnStopEvent stays silent.
        for (var id = 0; id < config.VertexCount; id++)
        {
            var vertex = new StateChartVertexContext(new VertexId(id), data);
            if (vertex.InnerState == InnerStates.Inactive) continue;
            vertex.Handler.Stop(vertex);
            anyActive = true;
        }
        if (anyActive) OnStopEvent?.Invoke();
        // Cleared after the event, so Start has no effect when a subscriber calls it from
        // OnStopEvent.
        data.Started = false;
    }

    private void EnterInitialState(StateChartData data)
    {
        if (!config.MainInitial.IsValid) throw new IndexOutOfRangeException($"The state chart '{config.Name}' has no initial vertex");
        var initial = new StateChartVertexContext(config.MainInitial, data);
        // No transition leads to the main initial vertex, so it is entered by hand. The completion
        // step that follows then takes it to its target.
        initial.Handler.ExecuteInnerEventPrepareEntry(false, initial);
        initial.Handler.ExecuteInnerEventEnter(initial);
        ExecuteCompletionTrigger(data);
    }

    /// <summary>Leaves completed states until no further transition is possible.</summary>
    private void ExecuteCompletionTrigger(StateChartData data)
    {
        // At least one round is needed: a state without children or activities is Done as soon as
        // it is entered, and transitions that wait for completion are offered to it only here.
        do
        {
            ExecuteTrigger(StateChartCompletionTrigger.CompletionTrigger, data);
        }
        while (data is { CompletionDone: true, Terminated: false, Finished: false });
    }

    /// <summary>Runs one processing step.</summary>
    /// <returns>Whether any vertex reacted.</returns>
    private bool ExecuteTrigger(IStateChartEvent trigger, StateChartData data)
    {
        // The step holds the lists that the vertex phase fills and the action phase reads. It is
        // ended in the finally block, so that an action that throws doesn't leave it open.
        var step = data.BeginStep();
        try
        {
            if (!ExecuteTriggerInVertices(trigger, step, data)) return false;
            ForEachActiveVertex(data, static vertex => vertex.Handler.ExecuteInnerEventSynchronize(vertex));
            ForEachActiveVertex(data, static vertex => vertex.Handler.ExecuteInnerEventEnter(vertex));

            ExecuteEffects(step.TransitionEventEffectsToBePerformed);
            // Termination skips the exit actions, but the effects of the transition that led to it
            // still run.
            if (!data.Terminated) ExecuteExitSequence(step);
            ExecuteEffects(step.TransitionsToBePerformed);
            ExecuteEntrySequence(step);
            ExecuteDoActivitySequence(step, data);
            return true;
        }
        finally
        {
            data.EndStep();
        }
    }

    private bool ExecuteTriggerInVertices(IStateChartEvent trigger, StateChartStep step, StateChartData data)
    {
        // The list of active vertices changes meanwhile, and no vertex may get the same event twice.
        var offered = step.VerticesToBeOffered;
        offered.AddRange(data.CurrentlyActiveVertexes);

        var handled = false;
        for (var i = offered.Count - 1; i >= 0; i--)
        {
            var vertex = new StateChartVertexContext(offered[i], data);
            // The state is read again for each vertex, because a transition taken earlier in this
            // loop may have left it. The |= operator calls the handler even when handled is
            // already true, so one reacting vertex doesn't keep the event from the others.
            if (vertex.InnerState != InnerStates.Inactive) handled |= vertex.Handler.ExecuteTrigger(trigger, vertex);
        }
        return handled;
    }

    /// <summary>Visits the vertices from the one that was entered last to the first. Visits may remove some.</summary>
    private void ForEachActiveVertex(StateChartData data, Action<StateChartVertexContext> visit)
    {
        var active = data.CurrentlyActiveVertexes;
        for (var i = active.Count - 1; i >= 0; i--)
        {
            // One visit can remove several entries. With three active vertices, a visit at index 2
            // that removes two leaves a count of 1, so index 1 is skipped and index 0 is visited.
            if (i < active.Count) visit(new StateChartVertexContext(active[i], data));
        }
    }

    private void ExecuteEffects(List<TransitionId> transitions)
    {
        foreach (var transition in transitions)
        {
            foreach (var effect in config.GetEffects(transition)) effect();
        }
    }

    private void ExecuteExitSequence(StateChartStep step)
    {
        foreach (var state in step.StatesToBeExited)
        {
            OnStateExitEvent?.Invoke(state);
            foreach (var action in config.GetExitActions(state)) action();
        }
    }

    private void ExecuteEntrySequence(StateChartStep step)
    {
        foreach (var state in step.StatesToBeEntered)
        {
            OnStateEntryEvent?.Invoke(state);
            foreach (var action in config.GetEntryActions(state)) action();
        }
    }

    private void ExecuteDoActivitySequence(StateChartStep step, StateChartData data)
    {
        // An activity may complete inside its own callback. While this flag is set,
        // DoActivityCompletedHandler only notes the state in DoneStates, so no completion step
        // starts before the remaining activities of this step have been started. The noted states
        // become Done after the loop.
        step.CollectsDoneStates = true;
        foreach (var state in step.StatesToBeExecutedWithDoActivity)
        {
            // An action may have sent the chart on, so that the state has been left, or entered again with its activities already running.
            if (data.GetInnerState(state) != InnerStates.Doing || data.GetDoActivity(state) is not null) continue;

            var callbacks = config.GetDoActivities(state);
            var activity = new DoActivity(state, callbacks.Length, data);
            // Registered before the callbacks run, so that a callback which stops the chart leaves
            // an activity that can be aborted.
            data.SetDoActivity(state, activity);
            foreach (var callback in callbacks) callback(activity);
        }
        step.CollectsDoneStates = false;
        foreach (var state in step.DoneStates) step.CompletionDone |= SetStateDone(state, data);
    }

    private void DoActivityCompletedHandler(VertexId state, StateChartData data)
    {
        // Completions that arrive after the run has stopped or ended are dropped.
        if (!data.Started) return;
        // Outside the collecting phase the state becomes Done at once, and the completion steps
        // start from here without a trigger.
        if (data.CurrentStep.CollectsDoneStates) data.CurrentStep.DoneStates.Add(state);
        else if (SetStateDone(state, data)) ExecuteCompletionTrigger(data);
        CheckEnd(data);
    }

    private bool SetStateDone(VertexId state, StateChartData data)
    {
        var context = new StateChartVertexContext(state, data);
        return context.Handler.ExecuteInnerEventDone(context);
    }

    private void CheckEnd(StateChartData data)
    {
        if (data.Ended || data is { Terminated: false, Finished: false }) return;
        // Set before anything is called, so that a nested call returns early and the end is
        // reported once. Started is also cleared first, which lets a subscriber of the events
        // below start a new run. If both flags are set, termination is reported before the finish.
        data.Ended = true;
        data.Started = false;
        ForEachActiveVertex(data, static vertex => vertex.Handler.Stop(vertex));
        if (data.Terminated) OnTerminateEvent?.Invoke();
        if (data.Finished) OnFinishEvent?.Invoke();
    }
}
