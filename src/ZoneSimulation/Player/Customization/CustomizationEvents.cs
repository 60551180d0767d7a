/*
 * Report a new look with its predecessor, or a new name without its text.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCharacterChangedCustomizationEvent(
    ZonePlayerCustomizationState OldCustomization,
    ZonePlayerCustomizationState NewCustomization) : IZoneEvent;

public readonly record struct ZoneCharacterNameChangedEvent : IMessage;
