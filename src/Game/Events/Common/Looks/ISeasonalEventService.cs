using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Game.Events;

/// <summary>Knows for each kind of event which edition the player sees, also after a restart, and holds that edition's looks.</summary>
public interface ISeasonalEventService : IBaseService
{
    /// <summary>An invalid id for none.</summary>
    void SetEventVisibleForPlayer(EventType eventType, EntityId eventId, DateTime startTime, DateTime endTime);

    /// <summary>None from its end on.</summary>
    VisibleEvent GetVisibleEvent(EventType eventType);

    /// <summary>Without the multi-stage event.</summary>
    void GetVisibleEventTypes(List<EventType> result, bool includeAnnouncedEvents, bool sortByEndTime);

    void ResetVisibleEvents();

    /// <summary>Loads the visible event's definition, or drops the loaded one.</summary>
    void UpdateLoadedEventUiDefinition(EventType eventType, IStateChartDoActivity activity);

    void UnloadLoadedEventUiDefinition(EventType eventType);

    EntityId? GetLoadedEventUiDefinitionId(EventType eventType);

    /// <summary>Points the kind's view types at the loaded definition's screens.</summary>
    void SetupEventViewTypes(EventType eventType);

    /// <summary>None for a kind that has no visible event, as with all templates here.</summary>
    Template? GetEventHudPrefab(Key eventType);

    Template? GetWorldMapStagePrefab(EventType eventType);

    Template? GetQuestOverviewPrefab(EventType eventType, bool isFinal);

    Template? GetTimedStageEventQuestMilestonesPrefab();

    Template? GetEventAreaPrefab();

    Sprite? GetLoadingScreenTexture();

    Key GetNextEndingVisibleEventTypeInWorldMap();

    /// <param name="eventTypeString">The name of the event's type key.</param>
    Key GetEventRankingProgressIcon(string eventTypeString);
}
