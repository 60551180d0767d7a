using static Modules.ZoneSimulation.Config.ZoneMerchantOfferType;

namespace Pallmere.Design;

/// <summary>The pedlar sells goods for coins that otherwise cost diamonds. When everything is sold, he leaves early.</summary>
internal sealed class PedlarSheet : ISheet
{
    private const int Hour = 60 * 60;

    public void Write()
    {
        Declare(NPC_Orders_Merchant_M, ZoneArchetype.IconType);
        Building(Key.GiftMerchant, ZoneArchetype.MerchantBuildingType, size: (9, 6), price: 1, level: 11).NotForSale().Height(3.2f)
            .With(FootprintOf(Key.GiftMerchant, (9, 6)))
            .With(new ZoneMerchantBuildingConfig
            {
                MerchantCurrency = SoftCurrency,
                InitialSlotAmount = 3,
                MaxSlotAmount = 6,
                OpenTimeSeconds = 5 * Hour,
                ClosedTimeSeconds = 2 * Hour,
                Distributions = [Slots(Low, Medium, High), Slots(Low, Low, Medium, High), Slots(Low, Low, Medium, Medium, High),
                    Slots(Low, Low, Medium, Medium, High, High)],
                SlotUnlocks =
                    [Price(300 * SoftCurrency, 4 * Plank), Price(600 * SoftCurrency, 3 * Beam), Price(900 * SoftCurrency, 6 * Bricks)],
                Offers =
                [
                    Offer(Low, 2 * Fertilizer, coins: 80), Offer(Low, 1 * DryIce, coins: 90), Offer(Low, 1 * Hourglass, coins: 110),
                    Offer(Medium, 1 * Coupon, coins: 160), Offer(Medium, 1 * Whistle, coins: 190), Offer(Medium, 1 * ChestKey, coins: 220),
                    Offer(High, 2 * DynamiteRegular, coins: 480), Offer(High, 40 * Energy, coins: 360),
                    Offer(High, 40 * MergeTwoEnergy, coins: 360),
                ],
            });
        StageNamed("Home").Put(Placed(Key.GiftMerchant, "Pedlar", id: EntityIdConstants.GiftMerchant), 87, 25);
    }

    private static ZoneMerchantOfferDistribution Slots(params ZoneMerchantOfferType[] kinds) => new() { OfferTypes = [.. kinds] };

    private static ZoneMerchantSlotUnlockConfig Price(params ZoneIntData[] costs) => new() { Cost = [.. costs] };

    private static ZoneMerchantOfferConfig Offer(ZoneMerchantOfferType kind, ZoneIntData goods, int coins) =>
        new() { OfferType = kind, Offer = goods, Cost = coins * SoftCurrency };
}
