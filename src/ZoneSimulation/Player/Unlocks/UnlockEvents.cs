/*
 * Tells listeners that a feature became unlocked or that the badges may have changed.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFeatureUnlockedEvent(Key ZoneType) : IZoneEvent;
public readonly record struct ZoneUnlockedItemsChangedEvent : IMessage;
