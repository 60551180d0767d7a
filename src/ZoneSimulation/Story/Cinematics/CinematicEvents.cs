/*
 * Scheduling and removal name just the cinematic; finishing also names the entity.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCinematicScheduledEvent(Key Cinematic) : IZoneEvent;
public readonly record struct ZoneCinematicRemovedEvent(Key Cinematic) : IZoneEvent;
public readonly record struct ZoneCinematicFinishedEvent(ZoneTypeEntityTouple Cinematic) : IZoneEvent;
