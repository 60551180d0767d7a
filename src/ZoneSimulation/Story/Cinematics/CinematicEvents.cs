namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCinematicScheduledEvent(ZoneTypeNames.Key Cinematic) : IZoneEvent;
public readonly record struct ZoneCinematicRemovedEvent(ZoneTypeNames.Key Cinematic) : IZoneEvent;
public readonly record struct ZoneCinematicFinishedEvent(ZoneTypeEntityTouple Cinematic) : IZoneEvent;
public readonly record struct ZoneDialogScheduledEvent : IZoneEvent;
