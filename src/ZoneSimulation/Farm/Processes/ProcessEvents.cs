/*
 * Messages about timers, identified by process. The scheduled event carries the end time as
 * computed when it was published.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneProcessFinishedEvent(ProcessId ProcessId) : IMessage;
public readonly record struct ZoneProcessRemovedEvent(ProcessId ProcessId) : IMessage;
public readonly record struct ZoneProcessScheduledEvent(ProcessId ProcessId, DateTime EndTime) : IMessage;
public readonly record struct ZoneProcessSkippedEvent(ProcessId ProcessId) : IMessage;
