/*
 * Describes what the test shop sells and turns each offer into the JSON that the game receives.
 * Shop starts with the diamonds, bundles and golden passes; other offers take part once they are
 * added to its list. The signature written by ToJson comes back when a payment session is opened,
 * and Shop uses it to find the offer again and queue its unlocking action and rewards. Purchases
 * are counted by Sale, or by Id without one.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.TestServer;

/// <summary>An offer of the server. The test store reads the price from the id of the product: "plm_150_…" costs 1,500 cents.</summary>
public sealed record Offer(string Id, string Page, int Price, params (Key Good, int Amount)[] Rewards)
{
    /// <summary>
    /// Set only during construction, so a copy made by "with" keeps the product id of its source:
    /// "1$20" from PayBonus still has "plm_20_offer.1" and so the same price in the store. An offer
    /// constructed with the id "1$20" would get "plm_20_offer.1_20".
    /// </summary>
    public string ProductId { get; init; } = $"plm_{Price}_offer.{Id.Replace('$', '_')}";
    public string MainType { get; init; } = "bundle";
    public string? Image { get; init; }
    public string? Header { get; init; }
    public string? Badge { get; init; }
    public int? Bonus { get; init; }
    public string? Sale { get; init; }
    /// <summary>
    /// Null means no limit, because comparing the number of purchases with null gives false. Offers
    /// with the same Sale share one count, so buying one can sell out the others.
    /// </summary>
    public int? Limit { get; init; }
    public DateTime? EndsAt { get; init; }

    /// <summary>Creates an action that is carried out before the rewards are given.</summary>
    public Func<IMultiplayerAction>? Unlocks { get; init; }

    /// <summary>
    /// Computed from the current Id, so a copy with a new Id has a new signature. It must be unique
    /// in the shop's list, because Shop.Grant uses Single, which throws on a second match.
    /// </summary>
    public string Signature => $"signed-{Id}";

    public static Offer[] Diamonds =>
    [
        Gems("1", 20, 50, null), Gems("2", 50, 150, "HCShop_pack_01"), Gems("3", 100, 350, "HCShop_pack_02"),
        Gems("4", 200, 750, "HCShop_pack_02") with { Header = "most_popular" }, Gems("5", 500, 2000, "HCShop_pack_04"),
        Gems("6", 1000, 4500, "HCShop_pack_05") with { Header = "best_deal" },
    ];

    public static Offer[] Bundles =>
    [
        Bundle("10", "Main", 750, "HCShop_pack_03", (DryIce, 30), (Energy, 800), (Fertilizer, 10)),
        Bundle("11", "Packs", 150, "HCShop_pack_01", (DryIce, 10), (Energy, 100)),
        Bundle("12", "Packs", 350, "HCShop_pack_02", (DryIce, 20), (Energy, 200), (Design.NewKeys.ChestKey, 3)),
        Bundle("13", "Packs", 2000, "HCShop_pack_04", (DryIce, 50), (Energy, 800), (Coupon, 3), (Hourglass, 5), (Whistle, 2)),
    ];

    public static Offer[] GoldenPasses =>
        [Lane("199", 100, ZoneGoldenPassPassType.GoldenPass), Lane("200", 50, ZoneGoldenPassPassType.EnergyPass)];

    public static Offer LowEnergy => new("20", "LowEnergyOffers", 10, (Energy, 150));

    /// <summary>
    /// Rewards stays empty, so a purchase queues only the unlocking action. Without a Sale, each
    /// bank is counted by its own id and leaves the list after one purchase.
    /// </summary>
    public static Offer[] PiggyBanks =>
    [
        new("301", "PiggyBank", 30) { Limit = 1, Unlocks = () => new ZonePurchaseEnergyPiggyBankRewardAction() },
        new("302", "RiftEnergyPiggyBank", 30) { Limit = 1, Unlocks = () => new ZonePurchaseRiftEnergyPiggyBankRewardAction() },
        new("303", "DiamondPiggyBank", 40) { Limit = 1, Unlocks = () => new ZonePurchaseDiamondPiggyBankRewardAction() },
    ];

    public static Offer[] EndlessSale =>
        [PaidBox("401", 20, (HardCurrency, 60), (Energy, 50)), PaidBox("402", 50, (HardCurrency, 170), (DryIce, 5))];

    /// <summary>Returns offers that replace those for diamonds and contain a fifth more for the same price.</summary>
    public static Offer[] PayBonus(DateTime end) => [.. Diamonds.Select(plain => plain with
    {
        Id = plain.Id + "$20", Rewards = [(HardCurrency, plain.Rewards[0].Amount * 6 / 5)], Badge = "BonusValue", Bonus = 20,
            Sale = "pay_bonus",
        EndsAt = end,
    })];

    public static Offer[] SaleOfTwo(DateTime end) =>
    [
        new("30", "Offers", 30, (HardCurrency, 120), (Energy, 100)) { Sale = "starter_pack_sale", EndsAt = end, Image = "HCShop_pack_01",
            Bonus = 50 },
        new("31", "Offers", 80, (HardCurrency, 400), (Energy, 300)) { Sale = "starter_pack_sale", EndsAt = end, Image = "HCShop_pack_03",
            Bonus = 80 },
    ];

    /// <param name="id">An id from the game's table of full-screen offers.</param>
    public static Offer FullScreen(string id, string sale, int price, DateTime? end, params (Key, int)[] rewards) =>
        new(id, "FullScreenOffers", price, rewards) { Sale = sale, EndsAt = end, Limit = 1 };

    /// <param name="id">The id in the design of the event.</param>
    public static Offer EventPass(string id) => new(id, "Packs", 50, (HardCurrency, 10))
    {
        MainType = "package", Limit = 1, Unlocks = () => new ZoneUnlockEventPassPremiumLaneAction { OfferId = id },
    };

    internal JsonObject ToJson(int bought, DateTime now)
    {
        // The amount is 0 if no reward is hard currency, because the default tuple is returned.
        // For an id with '$', the amount before the bonus is calculated back below: 60 diamonds
        // with a bonus of 20 give 60 * 100 / 120 = 50.
        var diamonds = Rewards.FirstOrDefault(reward => reward.Good == HardCurrency).Amount;
        return new JsonObject
        {
            ["offerId"] = Id,
            ["definition"] = new JsonObject
            {
                ["id"] = Id, ["type"] = Page, ["productId"] = ProductId, ["featureMainType"] = MainType, ["featureSubType"] = Page,
                ["header"] = Header, ["image"] = Image, ["badge"] = Badge, ["percentageBonus"] = Bonus,
                ["originalPremiumAmount"] = Id.Contains('$') ? diamonds * 100 / (100 + Bonus) : diamonds, ["premiumAmount"] = diamonds,
            },
            ["payload"] = new JsonObject { ["offerId"] = Id },
            ["payloadString"] = Id,
            ["signature"] = Signature,
            ["page"] = Page,
            ["rewardsWithPremium"] = new JsonArray(
                [.. Rewards.Select(reward => new JsonObject { ["resource"] = reward.Good.ToString(), ["amount"] = reward.Amount })]),
            ["expiryInfo"] = new JsonObject
            {
                ["boughtAmount"] = bought, ["createdAt"] = now.Date, ["expiresAt"] = EndsAt, ["purchaseLimit"] = Limit,
                ["purchaseLimitGroup"] = Sale, ["saleName"] = Sale,
            },
        };
    }

    private static Offer Gems(string id, int price, int amount, string? image) =>
        new(id, "Premium", price, (HardCurrency, amount)) { MainType = "premium", Image = image, Badge = "BonusPercent" };

    /// <summary>
    /// One number is both the price and the amount of diamonds, which become the first reward: 150
    /// gives "plm_150_bundle.permanentpack_1" and 150 diamonds. Bundles with equal numbers would
    /// share a product id.
    /// </summary>
    private static Offer Bundle(string id, string page, int diamonds, string image, params (Key, int)[] goods) =>
        new(id, page, diamonds, [(HardCurrency, diamonds), .. goods]) { ProductId = $"plm_{diamonds}_bundle.permanentpack_1", Image = image };

    private static Offer Lane(string id, int price, ZoneGoldenPassPassType lane) =>
        new(id, "Packs", price) { MainType = "package", Unlocks = () => new ZoneUnlockGoldenPassEventLaneAction { PassType = lane } };

    /// <summary>
    /// A purchase queues two actions, first this one and then the rewards. The delegate creates a
    /// new action each time, because Farm.Run writes the execution time into it.
    /// </summary>
    private static Offer PaidBox(string id, int price, params (Key, int)[] rewards) => new(id, "EndlessSale", price, rewards)
    {
        Unlocks = () => new ZonePurchaseEndlessSaleRewardAction { EndlessSaleId = EntityIdConstants.EndlessSale, OfferId = id },
    };
}
