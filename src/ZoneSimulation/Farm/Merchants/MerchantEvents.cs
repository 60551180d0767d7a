/*
 * Tells subscribers what `ZoneMerchantBuildingLogic` has changed, published as the last step of a
 * purchase, an unlock, a skipped timer or a marking as seen.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneMerchantOfferPurchasedEvent(EntityId EntityId) : IMessage;
public readonly record struct ZoneMerchantSlotUnlockedEvent(EntityId EntityId, List<ZoneIntData> UnlockCosts) : IMessage;
public readonly record struct ZoneMerchantTimerSkippedEvent(EntityId EntityId) : IMessage;
public record struct ZoneNewMerchantOffersMarkedAsSeenEvent(EntityId Id) : IZoneEvent, IEntityReference;
