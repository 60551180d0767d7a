/*
 * Checks what an energy item in the merge board's shop costs, with free purchases first, a rising
 * price list and a daily reset at 04:30. The constructor puts one item into the design, and Buy
 * sends the shared purchase action and returns the hard currency spent. The reward is soft
 * currency, so that balance shows how many purchases went through.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergeShopTests
{
    private static readonly ZoneMergeTwoPurchaseEnergyShopItemAction Purchase = new() { EntityId = new(26) };

    private readonly Bench _bench = new("n");

    public MergeShopTests() => _bench.Design.MergeTwoShopConfig = new()
    {
        DailyResetTime = new() { Hour = 4, Minute = 30 },
        EnergyShop = new()
        {
            EnergyItems =
                [new() { EntityId = Purchase.EntityId, Reward = new(Key.SoftCurrency, 50), Cost = [5, 10, 20], FreePurchaseAmount = 2 }],
        },
    };

    [Fact]
    public void Prices_rise_after_the_free_ones_and_the_first_of_a_new_day_is_cheap_again()
    {
        _bench.Grant(Key.HardCurrency, 200);
        Assert.Equal([0, 0, 5, 10, 20, 20], Buy(6));

        // 04:29 is still before the reset, so the price stays at the last entry, 20. One minute
        // later the list starts again at 5, without free purchases.
        _bench.World.Now = _bench.World.Now.Date + new TimeSpan(1, 4, 29, 0);
        Assert.Equal([20], Buy(1));

        _bench.World.Now += TimeSpan.FromMinutes(1);
        Assert.Equal([5, 10], Buy(2));
        Assert.Equal(100 + 9 * 50, _bench.World.Player.SoftCurrency);
    }

    [Fact]
    public void A_price_on_a_new_day_is_the_same_whether_or_not_it_was_asked_for()
    {
        // With the feature unlocked the first purchase already costs 5, while the test above,
        // which leaves it locked, gets two for nothing.
        _bench.Grant(Key.HardCurrency, 200).Unlock(Key.MergeTwoShopFeature);
        Assert.Equal([5, 10], Buy(2));

        _bench.World.Now += TimeSpan.FromDays(1);
        var before = _bench.World.Snapshot();
        Assert.Equal(5, _bench.Zone.MergeTwoShopLogic.GetPrice(Purchase.EntityId, _bench.World.Now));
        Assert.Equal(before, _bench.World.Snapshot());
        Assert.Equal([5, 10], Buy(2));
    }

    [Fact]
    public void A_refused_purchase_leaves_no_record()
    {
        _bench.World.Player.HardCurrency = 0;
        var before = _bench.Unlock(Key.MergeTwoShopFeature).World.Snapshot();

        Assert.Throws<ZoneSimulationException>(() => Buy(1));

        Assert.Equal(before, _bench.World.Snapshot());
        _bench.World.Refuses(Purchase with { EntityId = new(27) }, $"No shop config found for entity id: {new EntityId(27)}");
    }

    /// <summary>
    /// The left operand is evaluated first, so the balance is read before the purchase and then
    /// after it.
    /// </summary>
    private List<int> Buy(int times) =>
        [.. Enumerable.Range(0, times).Select(_ => _bench.World.Player.HardCurrency - _bench.Do(Purchase).World.Player.HardCurrency)];
}
