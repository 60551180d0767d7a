/*
 * Messages about a player's multi-stage event: joining it, scoring first ranking points, receiving
 * end ranks, finishing it.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedMultiStageEventEvent : IMessage;
public readonly record struct ZoneParticipateOnMultiStageEventEvent : IMessage;
public readonly record struct ZoneMultiStageEventEndRankingDeterminedEvent : IMessage;
public readonly record struct ZoneMultistageEventParticipatedInRankingEvent : IZoneEvent;
