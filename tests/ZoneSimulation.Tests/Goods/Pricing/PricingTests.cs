/*
 * Checks how a price follows from the number of earlier purchases. Buy raises the counter in
 * PurchaseHistoryLogic without paying anything, and PricingLogic reads that counter when PriceOf
 * asks for the next price. Types with a plain list have one price per purchase, while incremental
 * types start from their first price and add PriceIncrease for each purchase.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Pricing;

public class PricingTests
{
    private readonly World _world = new();

    public PricingTests() =>
        _world.Design.Pricing =
        [
            new() { ZoneType = Key.Bakery, Prices = [Costs(Key.SoftCurrency, 10), Costs(Key.HardCurrency, 2)] },
            new() { ZoneType = Key.Cow, Prices = [Costs(Key.SoftCurrency, 100)], IsPriceIncremental = true, PriceIncrease = 25 },
            new() { ZoneType = Key.Dairy, IsPriceIncremental = true },
        ];

    /// <summary>
    /// The purchase counter is the index into Prices. After two purchases the third price is asked
    /// for, and a list of two has none, so this is an error and not a free item.
    /// </summary>
    [Fact]
    public void Each_purchase_has_its_price_until_the_list_ends()
    {
        Assert.Equal(new ZoneIntData(Key.SoftCurrency, 10), PriceOf(Key.Bakery));
        Buy(Key.Bakery);
        Assert.Equal(new ZoneIntData(Key.HardCurrency, 2), PriceOf(Key.Bakery));
        Buy(Key.Bakery);

        Refuses("Price for 3-th element is not defined, max: 2, type: Bakery", () => PriceOf(Key.Bakery));
    }

    /// <summary>
    /// An empty cost list is a valid price of nothing, but an incremental price needs a cost to add
    /// to, so Barn is refused although its list has an entry.
    /// </summary>
    [Fact]
    public void A_price_without_costs_is_free_but_can_not_grow()
    {
        _world.Design.Pricing.Add(new() { ZoneType = Key.Silo, Prices = [new()] });
        _world.Design.Pricing.Add(new() { ZoneType = Key.Barn, Prices = [new()], IsPriceIncremental = true, PriceIncrease = 5 });

        Assert.Empty(_world.Simulation.PricingLogic.GetPrice(Key.Silo).Costs);
        Refuses("ZoneType Barn has no prices defined", () => PriceOf(Key.Barn));
    }

    [Fact]
    public void Each_purchase_makes_the_next_one_dearer()
    {
        Buy(Key.Cow);
        Buy(Key.Cow);

        // Two purchases give 100 + 2 × 25 = 150. The configured price must still be 100
        // afterwards, or the increase would pile up with each query.
        Assert.Equal(new ZoneIntData(Key.SoftCurrency, 150), PriceOf(Key.Cow));
        Assert.Equal(100, _world.Design.Pricing[1].Prices[0].Costs[0].Value);
        Refuses("ZoneType Dairy has no prices defined", () => PriceOf(Key.Dairy));
    }

    /// <summary>
    /// Each exhausted animal cancels one purchase in the calculation. After two purchases, one
    /// exhausted cow gives 100 + (2 - 1) × 25 = 125, and three give 100 + (2 - 3) × 25 = 75, so the
    /// result is not held at the first price.
    /// </summary>
    [Theory]
    [InlineData(1, 125)]
    [InlineData(3, 75)]
    public void Exhausted_animals_make_the_next_one_cheaper_even_below_its_first_price(int exhausted, int price)
    {
        foreach (var cow in Enumerable.Range(1, exhausted).Select(key => new EntityId(key)))
        {
            _world.Home.ZoneTypeData.Add(new() { EntityId = cow, ZoneType = Key.Cow });
            _world.Home.PlayerPlacedEntities.Add(cow);
            _world.Home.AnimalData.Add(new() { EntityId = cow, IsExhausted = true });
        }

        Buy(Key.Cow);
        Buy(Key.Cow);

        Assert.Equal(price, PriceOf(Key.Cow).Value);
    }

    /// <summary>
    /// One purchase allows one decrement; the second would take the counter below zero and throws.
    /// </summary>
    [Fact]
    public void What_was_never_bought_can_not_be_given_back()
    {
        Buy(Key.Cow);
        _world.Simulation.PurchaseHistoryLogic.DecrementCounter(Key.Cow);

        Refuses(
            "Cannot decrement purchase counter, because it´s already zero for: Cow",
            () => _world.Simulation.PurchaseHistoryLogic.DecrementCounter(Key.Cow));
    }

    private static ZonePriceInfo Costs(Key type, int amount) => new() { Costs = [new ZoneIntData(type, amount)] };

    private static void Refuses(string message, Action operation) =>
        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(operation).Message);

    /// <summary>
    /// Expects exactly one cost, so a free price has to be read from GetPrice directly.
    /// </summary>
    private ZoneIntData PriceOf(Key type) => Assert.Single(_world.Simulation.PricingLogic.GetPrice(type).Costs);

    private void Buy(Key type) => _world.Simulation.PurchaseHistoryLogic.IncrementCounter(type);
}
