/*
 * Separates the queries about endless sales from starting, claiming and finishing them. Steps are
 * addressed by an index that runs through all tiers and may pass the last one, since the last tier
 * repeats.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneEndlessSaleInfo
{
    bool IsEndlessSaleActive(EntityId endlessSaleId, DateTime executionTime);
    /// <summary>
    /// Returns the default time for a sale without a record.
    /// </summary>
    DateTime GetEndTime(EntityId endlessSaleId);
    int GetCurrentRewardIndex(EntityId endlessSaleId);
    EndlessSaleRewardContent GetCurrentReward(EntityId endlessSaleId);
    int GetTotalTierCount(EntityId id);
    IReadOnlyList<int> GetAllShopOfferIds(EntityId id);
    bool IsEndlessSaleOfferId(string offerId);
    List<EndlessSaleRewardContent> GetAllRewards(ZoneEndlessSaleConfig endlessSaleConfig);
    List<EndlessSaleRewardContent> GetNextXRewards(EntityId endlessSaleId, int rewardCount);

    /// <summary>Completes the current step if it is this offer, and otherwise does nothing.</summary>
    void OnOfferPurchased(EntityId endlessSaleId, string offerId);

    bool HasShopOffer(EntityId endlessSaleId);
    /// <summary>
    /// Looks only at the first cost of the first step, and gives Key.None with false if there is
    /// none.
    /// </summary>
    bool TryGetFirstEndlessSaleCostZoneType(ZoneEndlessSaleConfig config, out Key costZoneType);
}

public interface IZoneEndlessSaleLogic : IZoneEndlessSaleInfo
{
    void ActivateEndlessSale(EntityId endlessSaleId, DateTime activationTime, long durationInSeconds);
    void ClaimCurrentFreeReward(EntityId endlessSaleId, bool useHardCurrency);
    void FinishActiveEndlessSale(EntityId eventId);
}
