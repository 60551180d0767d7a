/*
 * Announces that the player has joined or finished a timed stage event.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedTimedStageEventEvent : IMessage;
public readonly record struct ZoneParticipateOnTimedStageEventEvent : IMessage;
