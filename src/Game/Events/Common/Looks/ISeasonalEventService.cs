using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Game.Events;

/// <summary>Knows for each kind which event the player sees, even after a restart, and loads that event's screens and pictures.</summary>
public interface ISeasonalEventService : IBaseService
{
    /// <summary>Sets the event that the player sees. An invalid id stands for none.</summary>
    void SetEventVisibleForPlayer(EventType eventType, EntityId eventId, DateTime startTime, DateTime endTime);

    /// <summary>Returns the event that the player sees. There is none after its end.</summary>
    VisibleEvent GetVisibleEvent(EventType eventType);

    /// <summary>Collects the kinds with a visible event, except the multi-stage event.</summary>
    void GetVisibleEventTypes(List<EventType> result, bool includeAnnouncedEvents, bool sortByEndTime);

    void ResetVisibleEvents();

    /// <summary>Loads the definition of the visible event, or drops the loaded one if there is none.</summary>
    void UpdateLoadedEventUiDefinition(EventType eventType, IStateChartDoActivity activity);

    void UnloadLoadedEventUiDefinition(EventType eventType);

    EntityId? GetLoadedEventUiDefinitionId(EventType eventType);

    /// <summary>Makes the kind's view types open the screens of the loaded definition.</summary>
    void SetupEventViewTypes(EventType eventType);

    /// <summary>Returns the event's button on the HUD, or null if the kind has no visible event.</summary>
    /// <param name="isJoined">Whether the player has joined an event of the kind. It keeps its button until it is finished.</param>
    Template? GetEventHudPrefab(Key eventType, bool isJoined = false);

    Template? GetWorldMapStagePrefab(EventType eventType);

    Template? GetQuestOverviewPrefab(EventType eventType, bool isFinal);

    Template? GetTimedStageEventQuestMilestonesPrefab();

    Template? GetEventAreaPrefab();

    Sprite? GetLoadingScreenTexture();

    Key GetNextEndingVisibleEventTypeInWorldMap();

    /// <param name="eventTypeString">The name of the event's type key.</param>
    Key GetEventRankingProgressIcon(string eventTypeString);
}
