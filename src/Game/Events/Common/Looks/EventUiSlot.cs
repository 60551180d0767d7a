namespace Pallmere.Game.Events;

/// <summary>The possible looks of one kind of event, and the view types that always show the loaded ones.</summary>
public sealed class EventUiSlot
{
    public Dictionary<EntityId, ConfiguredAssetAssetReference> UiDefinitions { get; } = [];

    public Dictionary<EventScreen, UiViewType> ViewTypes { get; } = [];

    /// <summary>
    /// Replaces missing parts of an event's definition, and the whole definition of an event that this client doesn't know.
    /// </summary>
    public Lazy<EventUiDefinition>? Fallback { get; set; }

    internal EventUiDefinition? Loaded { get; set; }

    /// <summary>The event for which the looks were loaded.</summary>
    internal EntityId LoadedFor { get; set; }
}
