/*
 * Events that ZoneFriendReferralLogic publishes after it has stored the change they report.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFriendReferralConditionReachedEvent : IZoneEvent;
public readonly record struct ZoneFriendReferralInfoChangedEvent(int ReferredByPlayerId) : IZoneEvent;
/// <summary>
/// On the invited player's side this carries the id of the inviting player.
/// </summary>
public readonly record struct ZoneFriendReferralSuccessHandled(int ReferredAccountId) : IZoneEvent;
