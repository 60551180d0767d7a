namespace Pallmere.Design;

/// <summary>Defines the parcels of the ferry. The first one is free, and then each paid one is followed by two free ones.</summary>
internal sealed class EndlessSaleSheet : ISheet
{
    private const int NoOffer = -1;

    public void Write() => AddToEntity(new ZoneEndlessSaleConfig
    {
        Id = Entity("EndlessSale", EntityIdConstants.EndlessSale),
        ShopOfferIdsByTier = [NoOffer, 401, 402],
        FreeRewardsByTier =
        [
            Tier([[20 * Energy]]),
            Tier([[200 * SoftCurrency, 1 * Hourglass], [30 * Energy, 2 * Fertilizer]]),
            Tier([[400 * SoftCurrency, 1 * Coupon], [60 * Energy, 10 * HardCurrency]]),
        ],
    });

    private static EndlessSaleTierConfig Tier(List<List<ZoneIntData>> boxes) => new()
    {
        Rewards = boxes.ConvertAll(box => new RewardList { Rewards = box }),
        Costs = boxes.ConvertAll(_ => new CostsList { Costs = [] }),
    };
}
