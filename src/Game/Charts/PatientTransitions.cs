namespace Pallmere.Game.Charts;

public static class PatientTransitions
{
    /// <summary>
    /// Adds a transition that a message triggers at once. If the message is published during a step of the chart, for example by a screen
    /// that closes while it opens, the transition waits for the next late update, and is dropped if the state has been left by then.
    /// </summary>
    /// <param name="filter">The condition. It runs right before the transition, so it can also store the message's contents.</param>
    public static IStateChartTransitionEditor On<T>(this IStateChartStateEditor state, Func<T, bool>? filter = null) where T : IMessage
    {
        var chartEvent = StateChartFactory.CreateEvent(typeof(T).Name);
        // Counts entries and exits, so it is odd while the state is active.
        var visit = 0;
        state.Entry(() => visit |= 1);
        state.Exit(() => visit = (visit | 1) + 1);
        state.EventEffect<T>(Hear);
        return state.Event(chartEvent);

        void Hear(T message)
        {
            var heardIn = visit;
            if (state.StateChart.Handler.IsInStep)
                StateChartExtension.TickProvider.TriggerDelayed(() => Fire(message, heardIn));
            else
                Fire(message, heardIn);
        }

        void Fire(T message, int heardIn)
        {
            if (heardIn == visit && visit % 2 == 1 && (filter?.Invoke(message) ?? true))
                state.StateChart.Trigger(chartEvent);
        }
    }

    /// <summary>Triggers the event at once or, during a step of the chart, in the next late update.</summary>
    public static void TriggerWhenAtRest(this IStateChart chart, IStateChartEvent chartEvent)
    {
        if (chart.Handler.IsInStep)
            chart.TriggerDelayed(chartEvent);
        else
            chart.Trigger(chartEvent);
    }
}
