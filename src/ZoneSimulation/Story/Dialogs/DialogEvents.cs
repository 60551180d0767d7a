/*
 * Carries no data, so a listener has to ask the dialog logic what is waiting.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneDialogScheduledEvent : IZoneEvent;
