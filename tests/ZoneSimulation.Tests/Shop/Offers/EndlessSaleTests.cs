/*
 * Tests sales that lead through a ladder of paid and free steps, tier by tier. The constructor
 * designs two sales and activates the first for 100 seconds. A purchase with the right offer id
 * moves past a paid step, and a claim moves past a free one once its costs are met. The helpers
 * build tiers and actions and turn the coming steps into short strings for comparison.
 */
using Modules.ZoneSimulation.Actions.EndlessSale;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Shop;

public class EndlessSaleTests : Farmstead
{
    private static readonly EntityId Sale = new(70), OtherSale = new(71);
    private static readonly ZoneEndlessSaleClaimCurrentRewardAction Claim = new() { EndlessSaleId = Sale };

    public EndlessSaleTests()
    {
        Design.ZoneEndlessSaleConfigs =
        [
            new() { Id = Sale, ShopOfferIdsByTier = [101, -1],
                FreeRewardsByTier = [Tier(new(Key.Wheat, 4), 1), Tier(ZoneIntData.None, 2, 3)] },
            new() { Id = OtherSale, ShopOfferIdsByTier = [202], FreeRewardsByTier = [Tier(ZoneIntData.None, 9)] },
        ];
        World.Execute(Activate(Sale));
    }

    private IZoneEndlessSaleLogic Sales => Zone.EndlessSaleLogic;

    [Fact]
    public void Each_sale_has_its_own_ladder_whose_last_tier_repeats()
    {
        World.Execute(Activate(OtherSale));

        // After offer 101 comes the free step of the first tier. The second tier, with -1 for its
        // offer, shows no paid step, so 2 and 3 simply repeat.
        Assert.Equal(["", "101", "1", "2", "3", "2", "3"], Steps(Sale, 7));
        Assert.Equal(["", "202", "9", "202", "9"], Steps(OtherSale, 5));
    }

    [Fact]
    public void A_paid_step_waits_for_its_offer_and_a_free_one_for_its_costs()
    {
        // On a paid step a free claim is not refused but does nothing, and neither does an offer
        // that belongs to the other sale: the index stays 0.
        World.Execute(Claim);
        World.Execute(Purchase("202"));
        Assert.Equal(0, Sales.GetCurrentRewardIndex(Sale));

        World.Execute(Purchase("101"));
        Give(Key.Wheat, 1);
        World.Refuses(Claim, "Not enough Wheat, current Amount: 1, requested: 4");
        // One of the 4 Wheat is there, and the 3 missing cost 3 hard currency, which takes it from
        // 10 to 7. The claim after it costs nothing; the two pay 1 + 2 coins.
        World.Execute(Claim with { UseHardCurrency = true });
        World.Execute(Claim);

        Assert.Equal((0, 7, 103), (Owned(Key.Wheat), Owned(Key.HardCurrency), Owned(Key.SoftCurrency)));
        Assert.Equal([("0", "101"), ("1", null), ("2", null)],
            World.Published<EndlessSaleClaimRewardsEvent>().Select(x => (x.RewardIndex, x.ShopOffer)));
    }

    [Fact]
    public void A_sale_starts_again_only_when_it_is_over()
    {
        World.Execute(Purchase("101"));
        WaitUntil(99);
        // One second before the end the sale is still running, so activating it again keeps the
        // progress.
        World.Execute(Activate(Sale));
        Assert.Equal(1, Sales.GetCurrentRewardIndex(Sale));

        // The end is exclusive: at second 100 the sale is over. A new activation starts at index 0
        // and runs for 100 seconds from now, until 200.
        WaitUntil(100);
        World.Refuses(Claim, "Cannot claim an Endless Sale reward while its not active");
        World.Execute(Activate(Sale));
        Assert.Equal((0, At(200)), (Sales.GetCurrentRewardIndex(Sale), Sales.GetEndTime(Sale)));
    }

    private List<string> Steps(EntityId sale, int count) =>
        Sales.GetNextXRewards(sale, count)
            .ConvertAll(step => step.ShopOfferId ?? string.Concat(step.Rewards!.Select(reward => reward.Value)));

    /// <summary>
    /// Each coin amount becomes a free step of its own, and all steps of the tier share the same
    /// cost.
    /// </summary>
    private static EndlessSaleTierConfig Tier(ZoneIntData cost, params int[] coins) => new()
    {
        Rewards = [.. coins.Select(amount => new RewardList { Rewards = [Coins(amount)] })],
        Costs = [.. coins.Select(_ => new CostsList { Costs = [cost] })],
    };

    private ZoneActivateEndlessSaleAction Activate(EntityId sale) =>
        new() { EndlessSaleId = sale, ActivationTime = Now, DurationInSeconds = 100 };

    private static ZonePurchaseEndlessSaleRewardAction Purchase(string offer) => new() { EndlessSaleId = Sale, OfferId = offer };
}
