namespace Pallmere.Game.Events;

public static class EventSteps
{
    /// <summary>
    /// Lets a chart that shows an event choose its state again after each step of any event. The choice asks the event's own service, so a
    /// step of another event changes nothing.
    /// </summary>
    public static void ChooseAgainOnAnyStep(this IStateChartStateEditor state, IStateChartVertexEditor choice)
    {
        state.Event<EventStateChanged>().Target(choice);
        state.Event<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(choice);
        state.Event<ZoneFeatureUnlockedEvent>().Target(choice);
    }
}
