/*
 * Carries the messages that the boat logic publishes after it has changed its state, so a handler
 * that queries the boat sees the new values.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneBoatDataChangedEvent : IMessage;

public readonly record struct ZoneBoatRequestCompleteEvent(
    EntityId OrderId,
    int CrateIndex,
    int RequestIndex,
    ZoneIntData Request,
    ZoneIntData[] Rewards) : IZoneEvent;

public readonly record struct ZoneBoatRewardCollectedEvent(EntityId OrderId, int FilledCrates, bool BoatSentAway) : IMessage;
public readonly record struct ZoneBoatSkipTravelTimeEvent : IMessage;
