using System.Runtime.CompilerServices;

namespace Pallmere.Game.Charts;

/// <summary>
/// Lets charts react to messages, wait for time and run routines. A state only listens while it is active, and only after those entry
/// actions that were added before the call.
/// </summary>
public static class StateChartExtension
{
    private static readonly IStateChartEvent WaitForTickEvent = StateChartFactory.CreateEvent("WaitForTick");

    // The hub from which charts get messages. It is set at start-up, before the first chart is created.
    public static IMessageHubService MessageHub { get; set; } = null!;

    public static ITickProvider TickProvider { get; set; } = null!;

    public static ICoroutineService CoroutineService { get; set; } = null!;

    /// <summary>
    /// Adds a transition that a message triggers before its publisher's call returns. The chart's own actions must not publish that
    /// message.
    /// </summary>
    public static IStateChartTransitionEditor Event<T>(
        this IStateChartStateEditor stateEditor, Func<T, bool>? eventFilter = null, [CallerFilePath] string callerFilePath = "")
        where T : IMessage => EventInternal(stateEditor, eventFilter, triggerDelayed: false, callerFilePath);

    /// <summary>Adds a transition that a message triggers in the next late update.</summary>
    public static IStateChartTransitionEditor EventDelayed<T>(
        this IStateChartStateEditor stateEditor, Func<T, bool>? eventFilter = null, [CallerFilePath] string callerFilePath = "")
        where T : IMessage => EventInternal(stateEditor, eventFilter, triggerDelayed: true, callerFilePath);

    /// <summary>Calls back for each message without changing the chart's state.</summary>
    public static IStateChartStateEditor EventEffect<T>(
        this IStateChartStateEditor stateEditor, Action<T> effect, [CallerFilePath] string callerFilePath = "")
        where T : IMessage
    {
        Listen(stateEditor, effect, "effect", effect, callerFilePath);
        return stateEditor;
    }

    /// <summary>
    /// Runs a routine while the state is active. The state has completed when the routine has; leaving the state stops it.
    /// </summary>
    public static IStateChartStateEditor WaitForCoroutine(this IStateChartStateEditor stateEditor, Func<IEnumerator> routineFactory)
    {
        Routine? routine = null;
        stateEditor.Do(activity => routine = CoroutineService.StartCoroutine(Run(activity)));
        stateEditor.Exit(() =>
        {
            if (routine != null)
                CoroutineService.StopCoroutine(routine);
        });
        return stateEditor;

        IEnumerator Run(IStateChartDoActivity activity)
        {
            yield return routineFactory();
            activity.Complete();
        }
    }

    /// <summary>Adds a state that only runs its actions and then leads to the next one.</summary>
    public static IStateChartStateEditor Step(
        this IStateChartEditor editor, string name, IStateChartVertexEditor next, params ReadOnlySpan<StateChartAction> actions)
    {
        var state = editor.State(name);
        foreach (var action in actions)
            state.Entry(action);
        state.Transition().Target(next);
        return state;
    }

    /// <summary>Adds the only state of a chart. The event ends the chart, after the exit actions of everything inside the state.</summary>
    public static IStateChartStateEditor StateUntil(this IStateChartEditor editor, string name, IStateChartEvent end)
    {
        var state = editor.State(name);
        editor.Initial().Transition().Target(state);
        state.Event(end).Target(editor.Final());
        return state;
    }

    /// <summary>Adds a choice between two transitions.</summary>
    public static IStateChartVertexEditor Choice(
        this IStateChartEditor editor, string name, StateChartConditionDelegate condition,
        IStateChartVertexEditor ifSo, IStateChartVertexEditor ifNot)
    {
        var choice = editor.Choice(name);
        choice.Transition().Condition(condition).Target(ifSo);
        choice.Transition().ElseCondition().Target(ifNot);
        return choice;
    }

    public static IStateChartTransitionEditor ElseCondition(this IStateChartTransitionEditor transition) =>
        transition.Condition(static () => true);

    public static IStateChartTransitionEditor NotCondition(
        this IStateChartTransitionEditor transition, StateChartConditionDelegate condition) =>
        transition.Condition(() => !condition());

    /// <summary>Triggers the event in the next late update.</summary>
    public static void TriggerDelayed(
        this IStateChart stateChart, IStateChartEvent stateChartEvent, SubscriptionOrigin origin = SubscriptionOrigin.System) =>
        TickProvider.TriggerDelayed(() => stateChart.Trigger(stateChartEvent), origin);

    /// <summary>Adds another chart inside the state.</summary>
    public static IStateChartEditor Nest(this IStateChartStateEditor editor, StateChartEditDelegate startChartDefinition)
    {
        var nested = editor.Nest();
        startChartDefinition(nested);
        return nested;
    }

    /// <summary>Leaves the state when both the seconds and the frames have passed.</summary>
    public static void TransitionDelayed(
        this IStateChartStateEditor editor, IStateChartVertexEditor target, float seconds,
        SubscriptionOrigin origin = SubscriptionOrigin.System, int minFrames = 1)
    {
        var timer = new DelayedTransition(editor, seconds, origin, minFrames);
        editor.Entry(timer.StartTimer);
        editor.Event(timer.TimeIsUpEvent).Target(target);
        editor.Exit(timer.RemoveTimer);
    }

    /// <summary>Leaves the state in the first late update after it was entered.</summary>
    public static void TransitionDelayed(this IStateChartStateEditor editor, IStateChartVertexEditor target)
    {
        editor.Entry(() => editor.StateChart.TriggerDelayed(WaitForTickEvent));
        editor.Event(WaitForTickEvent).Target(target);
    }

    private static IStateChartTransitionEditor EventInternal<T>(
        IStateChartStateEditor stateEditor, Func<T, bool>? eventFilter, bool triggerDelayed, string callerFilePath)
        where T : IMessage
    {
        var chartEvent = StateChartFactory.CreateEvent();
        Listen<T>(stateEditor, OnMessage, "filter", eventFilter, callerFilePath);
        return stateEditor.Event(chartEvent);

        void OnMessage(T message)
        {
            if (eventFilter?.Invoke(message) == false)
                return;
            if (triggerDelayed)
                stateEditor.StateChart.TriggerDelayed(chartEvent);
            else
                stateEditor.StateChart.Trigger(chartEvent);
        }
    }

    private static void Listen<T>(
        IStateChartStateEditor state, Action<T> handler, string role, Delegate? callersPart, string callerFilePath)
        where T : IMessage
    {
        state.Entry(() =>
        {
            try
            {
                MessageHub.Subscribe(handler, state);
                state.StateChart.StopEvent += OnChartStopped;
            }
            catch (Exception exception)
            {
                throw new InvalidOperationException(
                    $"Exception when subscribing to Message '{typeof(T)}' caller: '{callerFilePath}' at stateChart: '{state.StateChart}' "
                    + $"{role}: {callersPart?.Method.Name ?? "is NULL"}; MessageHub : '{(MessageHub as EngineObject)?.InstanceId.ToString() ?? "is NULL"}'",
                    exception);
            }
        });
        state.Exit(StopListening);

        // Stopping a chart doesn't run its exit actions.
        void OnChartStopped(object? sender, StateChartEventArgs stop)
        {
            if (MessageHub is not IBaseService { IsActive: false })
                StopListening();
        }

        void StopListening()
        {
            state.StateChart.StopEvent -= OnChartStopped;
            MessageHub.Unsubscribe(handler, state);
        }
    }

    private sealed class DelayedTransition(IStateChartStateEditor editor, float duration, SubscriptionOrigin origin, int minFrames)
    {
        private float _timeLeft;
        private int _ticksLeft;

        public IStateChartEvent TimeIsUpEvent { get; } = StateChartFactory.CreateEvent($"WaitForSeconds{duration}");

        public void StartTimer()
        {
            _timeLeft = duration;
            _ticksLeft = minFrames;
            TickProvider.Subscribe(CheckTimeIsUp, origin);
        }

        public void RemoveTimer() => TickProvider.Unsubscribe(CheckTimeIsUp);

        private void CheckTimeIsUp(float delta)
        {
            _timeLeft -= delta;
            _ticksLeft--;
            if (_timeLeft <= 0 && _ticksLeft <= 0)
                editor.StateChart.Trigger(TimeIsUpEvent);
        }
    }
}
