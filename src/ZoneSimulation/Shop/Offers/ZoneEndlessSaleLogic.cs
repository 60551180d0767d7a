/*
 * Leads the player up a ladder of steps, built by joining all tiers of a sale in order.
 * ActivateEndlessSale writes a record whose CurrentRewardIndex starts at 0. ClaimCurrentFreeReward
 * and OnOfferPurchased each complete one kind of step, and both move the index with Climb. GetStep
 * turns an index into a step, also beyond the end of the ladder, where the last tier repeats. The
 * records are in sales, while the ladders are only cached here.
 */
using System.Globalization;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A series of steps during an event: offers of the shop, and rewards that cost the event's items. Its last part repeats for ever.
/// </summary>
public sealed class ZoneEndlessSaleLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneEndlessSaleState, EntityId> sales)
    : ZoneLogic(locator), IZoneEndlessSaleLogic
{
    /// <summary>
    /// Marks a tier without a shop offer in ShopOfferIdsByTier.
    /// </summary>
    private const int NoOffer = -1;

    /// <summary>
    /// Built on first use for each sale and kept as long as this object, so later changes to the
    /// config of that sale are not seen.
    /// </summary>
    private readonly Dictionary<EntityId, List<EndlessSaleRewardContent>> _ladders = [];

    /// <summary>
    /// The start belongs to the sale and the end does not. A sale without a record is not active.
    /// </summary>
    public bool IsEndlessSaleActive(EntityId endlessSaleId, DateTime executionTime) =>
        sales.TryGet(endlessSaleId, out var sale) && sale.StartTime <= executionTime && executionTime < sale.EndTime;

    public DateTime GetEndTime(EntityId endlessSaleId) => sales.TryGet(endlessSaleId)?.EndTime ?? default;

    public int GetCurrentRewardIndex(EntityId endlessSaleId) => sales.Get(endlessSaleId).CurrentRewardIndex;

    public EndlessSaleRewardContent GetCurrentReward(EntityId endlessSaleId) =>
        GetStep(endlessSaleId, GetCurrentRewardIndex(endlessSaleId));

    /// <summary>Returns the next steps, beginning with the one before the current step, which is empty at the start.</summary>
    public List<EndlessSaleRewardContent> GetNextXRewards(EntityId endlessSaleId, int rewardCount) =>
        [.. Enumerable.Range(GetCurrentRewardIndex(endlessSaleId) - 1, rewardCount).Select(index => GetStep(endlessSaleId, index))];

    public IReadOnlyList<int> GetAllShopOfferIds(EntityId id) => Design.ZoneEndlessSaleConfigs.Get(id).ShopOfferIdsByTier ?? [];

    /// <summary>
    /// The list of offers sets the number of tiers, so a tier without an offer still needs an entry
    /// there.
    /// </summary>
    public int GetTotalTierCount(EntityId id) => GetAllShopOfferIds(id).Count;

    public bool HasShopOffer(EntityId endlessSaleId) => GetAllShopOfferIds(endlessSaleId).Any(offer => offer != NoOffer);

    /// <summary>
    /// An id that is not a whole number belongs to no endless sale.
    /// </summary>
    public bool IsEndlessSaleOfferId(string offerId) =>
        int.TryParse(offerId, CultureInfo.InvariantCulture, out var offer)
        && Design.ZoneEndlessSaleConfigs.Any(config => config.ShopOfferIdsByTier?.Contains(offer) ?? false);

    /// <summary>
    /// A first tier with an offer and 2 free steps and a second with 3 free steps give 6 steps: the
    /// offer at 0, then 1 to 2 and 3 to 5. Callers get the cached list itself and must not change
    /// it.
    /// </summary>
    public List<EndlessSaleRewardContent> GetAllRewards(ZoneEndlessSaleConfig endlessSaleConfig)
    {
        var id = endlessSaleConfig.Id;
        if (!_ladders.TryGetValue(id, out var ladder))
            _ladders[id] = ladder = [.. Enumerable.Range(0, GetTotalTierCount(id)).SelectMany(tier => GetTier(endlessSaleConfig, tier))];

        return ladder;
    }

    public bool TryGetFirstEndlessSaleCostZoneType(ZoneEndlessSaleConfig config, out Key costZoneType)
    {
        costZoneType = Key.None;
        // A missing or empty list at any level fails the pattern, so no separate checks are
        // needed.
        if (config.FreeRewardsByTier is not [{ Costs: [{ Costs: [var cost, ..] }, ..] }, ..])
            return false;

        costZoneType = cost.ZoneType;
        return true;
    }

    /// <summary>Starts the sale. An event can be repeated, so the record of its last sale is replaced.</summary>
    public void ActivateEndlessSale(EntityId endlessSaleId, DateTime activationTime, long durationInSeconds)
    {
        // Activating a running sale again would set its progress back to 0.
        if (IsEndlessSaleActive(endlessSaleId, activationTime))
            return;

        sales.AddOrSet(
            endlessSaleId,
            new() { EntityId = endlessSaleId, StartTime = activationTime, EndTime = activationTime.AddSeconds(durationInSeconds) });
        Publish(new ZoneEndlessSaleActivatedEvent());
    }

    public void FinishActiveEndlessSale(EntityId eventId)
    {
        // The new record has default times and index 0, so the sale counts as inactive and its
        // progress is gone.
        if (sales.Contains(eventId))
            sales.Set(new() { EntityId = eventId });
    }

    public void ClaimCurrentFreeReward(EntityId endlessSaleId, bool useHardCurrency)
    {
        if (!IsEndlessSaleActive(endlessSaleId, Now))
            throw Refusal("Cannot claim an Endless Sale reward while its not active");

        var step = GetCurrentReward(endlessSaleId);
        // An offer step is completed only by OnOfferPurchased.
        if (step.ShopOfferId != null)
            return;

        var costs = step.Costs?.FindAll(cost => cost != ZoneIntData.None) ?? [];
        // Both checks come before the first change, so a refusal here leaves the index and the
        // items as they were.
        Locator.ItemLogic.EnsurePayable(costs, useHardCurrency);
        Locator.ItemLogic.EnsureGrantable(step.Rewards ?? []);

        // From here on GetCurrentReward gives the next step, so the costs and rewards below come
        // from the step read before.
        var passed = Climb(endlessSaleId);
        Locator.ItemLogic.Deduct(costs, useHardCurrency);
        GrantAll(step.Rewards ?? []);
        Publish(new EndlessSaleClaimRewardsEvent(ToText(passed), ShopOffer: null, Now));
    }

    public void OnOfferPurchased(EntityId endlessSaleId, string offerId)
    {
        // The time is not checked, so an offer confirmed after the end still completes its step.
        // This method grants no goods.
        if (GetCurrentReward(endlessSaleId).ShopOfferId is not { } awaited || awaited != offerId)
            return;

        var passed = Climb(endlessSaleId);
        Publish(new EndlessSaleShopOfferPurchaseServerConfirmationEvent(offerId));
        Publish(new EndlessSaleClaimRewardsEvent(ToText(passed), offerId, Now));
    }

    /// <returns>The index of the step that was completed.</returns>
    private int Climb(EntityId saleId)
    {
        var sale = sales.Get(saleId);
        sales.Set(sale with { CurrentRewardIndex = sale.CurrentRewardIndex + 1 });
        // The copy in sale still holds the old index.
        return sale.CurrentRewardIndex;
    }

    private EndlessSaleRewardContent GetStep(EntityId saleId, int index)
    {
        var config = Design.ZoneEndlessSaleConfigs.Get(saleId);
        var ladder = GetAllRewards(config);
        // GetNextXRewards asks for index -1 at the start of a sale.
        if (index < 0)
            return new() { Rewards = [], Costs = [] };

        if (index < ladder.Count)
            return ladder[index];

        // With 6 steps, of which the last tier has 3, index 6 gives its first step and index 10
        // its second, as (10 - 6) % 3 is 1. An empty ladder is caught first, since there may be no
        // last tier to read.
        var repeated = ladder.Count > 0 ? GetTier(config, GetTotalTierCount(saleId) - 1).ToList() : [];
        return repeated.Count > 0
            ? repeated[(index - ladder.Count) % repeated.Count]
            : throw Refusal($"The last tier of the Endless Sale {saleId} has no step to repeat");
    }

    private static IEnumerable<EndlessSaleRewardContent> GetTier(ZoneEndlessSaleConfig config, int tier)
    {
        // The offer comes before the free steps of its tier. NoOffer adds no step.
        if (config.ShopOfferIdsByTier[tier] is > 0 and var offer)
            yield return new() { ShopOfferId = ToText(offer) };

        var free = config.FreeRewardsByTier[tier];
        // Each reward needs an entry in Costs at the same index.
        foreach (var (index, step) in (free.Rewards ?? []).Index())
            yield return new() { Rewards = step.Rewards, Costs = free.Costs[index].Costs };
    }

    /// <summary>
    /// Offer ids are compared as text, so they must not depend on the culture.
    /// </summary>
    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
}
