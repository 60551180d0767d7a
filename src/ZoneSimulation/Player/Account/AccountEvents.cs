/*
 * Tell listeners the badge's new value, or that a report decision was stored.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct SupportToolMessageBadgeChangedEvent(bool HasUnseenSupportToolMessage) : IMessage;
public readonly record struct ZoneAffrontReportDecisionMessageEnqueuedEvent : IMessage;
