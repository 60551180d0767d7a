/*
 * Builds a fixed list of sample offers: six amounts of diamonds for the premium page, followed by
 * packs for the main and packs pages. Get creates new offers on each call, using Diamonds and Pack
 * to turn short rows into ShopOffer objects.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Shop;

/// <summary>Offers for viewing the shop without a server. They have no id and can't be bought.</summary>
public static class MockedShopOffersForOfficeBeta
{
    public static List<ShopOffer> Get() => [.. GetHcOffers(), .. GetPacks()];

    /// <summary>
    /// Prices are in cents, so 199 means 1.99 EUR. The row with 50 diamonds replaces the percentage
    /// badge; the other rows keep it.
    /// </summary>
    private static ShopOffer[] GetHcOffers() =>
    [
        Diamonds(50, 199, badge: OfferBadgeType.Simple), Diamonds(150, 499), Diamonds(350, 999),
        Diamonds(750, 1999, OfferTopBadgeType.MostPopular), Diamonds(2000, 4999), Diamonds(4500, 9999, OfferTopBadgeType.BestDeal),
    ];

    /// <summary>
    /// The large pack appears twice, once for the main page and once among the packs. A null
    /// currency is passed on as it is.
    /// </summary>
    private static ShopOffer[] GetPacks() =>
    [
        Pack(OfferType.Main, "largePack", HCShop_pack_03, 2899, "EUR", (HardCurrency, 750), (DryIce, 30), (EpicSweet, 50), (Energy, 800)),
        Pack(OfferType.Packs, "basicPack", HCShop_pack_01, 599, null, (HardCurrency, 150), (DryIce, 10), (Energy, 100)),
        Pack(OfferType.Packs, "mediumPack", HCShop_pack_02, 1299, null, (HardCurrency, 350), (DryIce, 20), (Energy, 200)),
        Pack(OfferType.Packs, "largePack", HCShop_pack_03, 2899, null, (HardCurrency, 750), (DryIce, 30), (EpicSweet, 50), (Energy, 800)),
        Pack(
            OfferType.Packs, "giantPack", HCShop_pack_04, 7499, "EUR",
            (HardCurrency, 2000), (DryIce, 50), (EpicSweet, 100), (Energy, 800), (Coupon, 3), (DynamiteRegular, 2)),
        Pack(
            OfferType.Packs, "megaPack", HCShop_pack_05, 9999, "EUR",
            (HardCurrency, 3500), (DryIce, 60), (EpicSweet, 120), (Energy, 2000), (Coupon, 6), (DynamiteRegular, 4)),
    ];

    /// <summary>
    /// Sets the diamonds as the single reward and leaves the product identifier unset.
    /// </summary>
    private static ShopOffer Diamonds(
        int amount, int cents, OfferTopBadgeType top = default, OfferBadgeType badge = OfferBadgeType.BonusPercent) =>
        new()
        {
            OfferType = OfferType.Premium, RewardResources = [new(HardCurrency, amount)], OfferBadgeType = badge, OfferTopBadgeType = top,
            PaymentProduct = new() { PriceInCents = cents, CurrencyCode = "EUR" },
        };

    /// <summary>
    /// Rewards keep the order of the arguments, and the rows above put the diamonds first.
    /// </summary>
    private static ShopOffer Pack(
        OfferType page, string productId, Key image, int cents, string? currency, params (Key Type, int Amount)[] rewards) =>
        new()
        {
            OfferType = page, CustomImage = image,
            RewardResources = [.. rewards.Select(reward => new ZoneIntData(reward.Type, reward.Amount))],
            PaymentProduct = new() { ProductIdentifier = productId, PriceInCents = cents, CurrencyCode = currency },
        };
}
