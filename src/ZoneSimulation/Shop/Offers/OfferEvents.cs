/*
 * Messages that tell listeners about finished changes to purchases, campaign rewards and endless
 * sales.
 */
namespace Modules.ZoneSimulation.Events;

public sealed record CashShopReceivedServerConfirmationEvent(string OfferId, List<ZoneIntData> Rewards) : IMessage;
/// <summary>
/// RewardIndex is the step that was just completed, not the new current one. ShopOffer is null when
/// the step was paid with items.
/// </summary>
public readonly record struct EndlessSaleClaimRewardsEvent(string RewardIndex, string? ShopOffer, DateTime ExecutionTime) : IZoneEvent;
public readonly record struct EndlessSaleShopOfferPurchaseServerConfirmationEvent(string OfferId) : IMessage;
public readonly record struct ZoneCashShopFreeGiftClaimedEvent(DateTime ExecutionTime) : IMessage;
public readonly record struct ZoneCrmRewardAvailableEvent : IZoneEvent;
public readonly record struct ZoneCrmRewardCollectedEvent(List<ZoneIntData> Rewards) : IZoneEvent;
public readonly record struct ZoneEndlessSaleActivatedEvent : IMessage;
