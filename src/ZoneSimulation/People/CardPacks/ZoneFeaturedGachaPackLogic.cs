/*
 * Finds the featured packs whose period contains a given time and sells them for hard currency.
 * The time queries and the purchase rest on TryGetFeaturedPacks, so they agree on which period is
 * running. A purchase makes its checks before it takes the currency, then adds the packs and
 * publishes the event.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Packs that can be bought with hard currency during a period. If several periods overlap, the first one in the list counts.
/// </summary>
public sealed class ZoneFeaturedGachaPackLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneFeaturedGachaPackLogic
{
    public bool TryGetFeaturedPacks(DateTime executionTime, out FeaturedPacksConfig featuredPacks)
    {
        var offers = Design.ZoneFeaturedGachaPacksConfig.FeaturedPacks ?? [];
        // The start belongs to the period and the end does not. Three days from the 1st at 00:00
        // stop counting on the 4th at 00:00, when another period can begin without overlap.
        var isRunning = offers.TryFindIndex(offer => StartOf(offer) <= executionTime && executionTime < EndOf(offer), out var index);
        featuredPacks = isRunning ? offers[index] : default;
        return isRunning;
    }

    public bool HasFeaturedPacks(DateTime executionTime) => TryGetFeaturedPacks(executionTime, out _);

    public DateTime GetOfferEndTime(DateTime executionTime) => EndOf(GetRunningOffer(executionTime));

    public bool HasUnseenFeaturedGachaPackOffer(DateTime executionTime) =>
        TryGetFeaturedPacks(executionTime, out var offer) && Locator.NpcGachaLogic.HasUnseenFeaturedGachaPackOffer(StartOf(offer));

    /// <summary>The characters whose shards become likelier in this pack the longer they don't appear.</summary>
    public List<Key> GetFeaturedNpcs(Key gachaPack) =>
        (Design.PityConfig.Get(Design.NpcGachaPackConfig.Get(gachaPack).ShardPityType).Pittys ?? [])
            .SelectMany(setting => setting.RewardTypes)
            .ConvertAll(Locator.NpcGachaLogic.GetNpcForShardType);

    public void BuyFeaturedPack(Key gachaPack, int amount)
    {
        if (amount < 1)
            throw Refusal($"Cannot buy {amount} packs");

        // A period without a pack list gives null here, which is refused as well.
        if (GetRunningOffer(Now).FeaturedPacks?.Contains(gachaPack) != true)
            throw Refusal($"GachaPack {NameOf(gachaPack)} is not featured");

        var price = (long)Design.ZoneFeaturedGachaPacksConfig.PremiumPrice * amount;
        // Narrowing changes a price that doesn't fit: 5,000,000 packs at 500 cost 2,500,000,000,
        // more than an int can hold.
        if (price != (int)price)
            throw Refusal($"int overflow for hc price of {amount}x {NameOf(gachaPack)}");

        // Has to come before the deduction, so that a refusal costs nothing.
        Locator.ItemLogic.EnsureGrantable([new(gachaPack, amount)]);
        Locator.HardCurrencyLogic.Deduct((int)price);
        Locator.ItemLogic.Add(gachaPack, amount, ItemCollectContext.Shop);
        Publish(new ZoneFeaturedGachaPackPurchasedEvent(gachaPack));
    }

    /// <summary>
    /// The start is stored as ticks in UTC. DateTime comparisons ignore the kind, so callers must
    /// pass UTC times.
    /// </summary>
    private static DateTime StartOf(FeaturedPacksConfig offer) => new(offer.OfferStartingTime, DateTimeKind.Utc);

    private static DateTime EndOf(FeaturedPacksConfig offer) => StartOf(offer).AddDays(offer.OfferDurationInDays);

    private FeaturedPacksConfig GetRunningOffer(DateTime time) =>
        TryGetFeaturedPacks(time, out var offer) ? offer : throw Refusal("No featured GachaPacks available");
}
