/*
 * Finds a price in two steps: the purchase count gives an order index, and the type's config turns
 * that index into costs. A type either has a list with one price per purchase, or a single base
 * price that grows by a constant amount. Both ways build a new cost list, so that callers can't
 * alter the config through the result.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The price of the next building or animal of a type, which depends on how many the player has bought before.</summary>
public sealed class ZonePricingLogic(IZoneLocator locator) : ZoneLogic(locator), IZonePricingLogic
{
    public bool HasPricingFeature(Key zoneType) => Design.Pricing.Contains(zoneType);

    public bool IsIncrementalPrice(Key zoneType) => Design.Pricing.Get(zoneType).IsPriceIncremental;

    /// <summary>Returns the price. Animals that sleep and wait to be revived don't raise it.</summary>
    public ZonePriceInfo GetPrice(Key zoneType)
    {
        // The count of earlier purchases serves as the zero-based index of the next one. With 5
        // animals bought and 2 exhausted, the index is 3.
        var orderIndex = Locator.PurchaseHistoryLogic.GetPurchaseCount(zoneType);
        if (ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.Animals))
            orderIndex -= Locator.AnimalLogic.GetExhaustionCount(zoneType);

        return GetPrice(zoneType, orderIndex);
    }

    public ZonePriceInfo GetPrice(Key zoneType, int orderIndex)
    {
        var config = Design.Pricing.Get(zoneType);
        return config.IsPriceIncremental ? GetIncrementalPrice(config, orderIndex) : GetSequentialPrice(config, orderIndex);
    }

    private static ZonePriceInfo GetSequentialPrice(ZonePricingConfig config, int orderIndex)
    {
        // The list has no price past its end: with three prices, index 2 is the last and a fourth
        // purchase is refused. The message adds 1 to count from one.
        if (orderIndex < 0 || orderIndex >= config.Prices.Count)
        {
            throw Refusal(
                $"Price for {orderIndex + 1}-th element is not defined, max: {config.Prices.Count}, type: {NameOf(config.ZoneType)}");
        }

        return new ZonePriceInfo { Costs = [.. config.Prices[orderIndex].Costs ?? []] };
    }

    private static ZonePriceInfo GetIncrementalPrice(ZonePricingConfig config, int orderIndex)
    {
        // The pattern needs a first price with at least one cost, as both are read below.
        if (config.Prices is not [{ Costs.Count: > 0 }, ..])
            throw Refusal($"ZoneType {NameOf(config.ZoneType)} has no prices defined");

        List<ZoneIntData> costs = [.. config.Prices[0].Costs];
        // Only the first cost rises, and in a straight line: 100 with an increase of 25 is 175 at
        // index 3.
        costs[0] = new ZoneIntData(costs[0].ZoneType, costs[0].Value + orderIndex * config.PriceIncrease);
        return new ZonePriceInfo { Costs = costs };
    }
}
