namespace Pallmere.Game.Events;

public static class EventSteps
{
    /// <summary>For a chart that follows an event from outside. It asks its own service, so a step of another kind does no harm.</summary>
    public static void ChooseAgainOnAnyStep(this IStateChartStateEditor state, IStateChartVertexEditor choice)
    {
        On<FeatureFlagService.FeatureFlagsUpdatedEvent>();
        On<ZoneFeatureUnlockedEvent>();
        On<EventStateChanged>();
        On<TileEventService.TileEventAnnounceEvent>();
        On<TileEventService.TileEventStartedEvent>();
        On<TileEventService.TileEventLoadedEvent>();
        On<TileEventService.TileEventEndedEvent>();
        On<TimedStageEventService.TimedStageEventAnnounceEvent>();
        On<TimedStageEventService.TimedStageEventStartedEvent>();
        On<TimedStageEventService.EventLoadedEvent>();
        On<TimedStageEventService.TimedStageEventEndedEvent>();
        On<MultiStageEventService.EventAnnounceEvent>();
        On<MultiStageEventService.EventStartedEvent>();
        On<MultiStageEventService.EventLoadedEvent>();
        On<MultiStageEventService.EventEndedEvent>();

        void On<T>() where T : IMessage => state.Event<T>().Target(choice);
    }
}
