/*
 * Exchanges items when an event ends, by rules that each turn batches of one item into another.
 * GetItemConversionResultForOwnedAndUnclaimedItems only calculates, from unclaimed rewards and the
 * player's stock, while ConvertItems deducts and grants for the stock alone. Both rely on Usable,
 * GetConvertibleAmount and ResultOf, so a change there affects the forecast and the payout alike.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Converts items that are worthless after an event into lasting ones. An incomplete batch counts as a whole one.</summary>
public sealed class ZoneEventEndItemConversionLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneEventEndItemConversionLogic
{
    /// <summary>Uses single precision, because the server does.</summary>
    public static int ConvertBatches(int amount, int batchSize, int conversionRate) =>
        batchSize > 0 ? conversionRate * (int)MathF.Ceiling(amount / (float)batchSize) : 0;

    public List<ZoneIntData> GetItemConversionResultForOwnedAndUnclaimedItems(
        List<ZoneIntData> unclaimedItems, List<ZoneEventEndItemConversionConfig>? conversionConfig, DateTime executionTime)
    {
        // Without rules the caller gets its own list back, not a copy, and the stock is left out.
        if (conversionConfig == null)
            return unclaimedItems;

        var rules = Usable(conversionConfig);
        var result = new List<ZoneIntData>();
        foreach (var item in unclaimedItems)
        {
            var matching = rules.Where(rule => rule.InputItem == item.ZoneType);
            // An item without a usable rule stays in the result unchanged.
            if (matching.Count == 0)
                ItemUtils.AddItemToItemList(item, result);
            matching.ForEach(rule => Add(rule, WithoutCompleteSets(item)));
        }

        // The stock is rounded up apart from the unclaimed items: with batches of 10, 5 unclaimed
        // and 5 owned items count as two batches.
        foreach (var rule in rules)
        {
            if (GetConvertibleAmount(rule.InputItem, executionTime) is > 0 and var owned)
                Add(rule, owned);
        }

        return result;

        void Add(ZoneEventEndItemConversionConfig rule, int amount)
        {
            if (ResultOf(rule, amount) is { Value: > 0 } converted)
                ItemUtils.AddItemToItemList(converted, result);
        }
    }

    public void ConvertItems(List<ZoneEventEndItemConversionConfig>? conversionConfig, DateTime executionTime)
    {
        foreach (var rule in Usable(conversionConfig ?? []))
        {
            var amount = GetConvertibleAmount(rule.InputItem, executionTime);
            if (amount < 1)
                continue;

            // The whole convertible amount is taken, even if the result is zero and nothing is
            // granted.
            Locator.ItemLogic.Deduct(rule.InputItem, amount, useHardCurrency: false);
            if (ResultOf(rule, amount) is { Value: > 0 } converted)
                GrantLoot(EntityId.Invalid, converted);
        }
    }

    private static List<ZoneEventEndItemConversionConfig> Usable(List<ZoneEventEndItemConversionConfig> rules) =>
        rules.Where(rule => rule.BatchSize > 0);

    /// <summary>
    /// For 25 items, batches of 10 and a rate of 3, the result is 3 * 3 = 9.
    /// </summary>
    private static ZoneIntData ResultOf(ZoneEventEndItemConversionConfig rule, int amount) =>
        new(rule.ResultItem, ConvertBatches(amount, rule.BatchSize, rule.ConversionRate));

    private int GetConvertibleAmount(Key item, DateTime time) => WithoutCompleteSets(new(item, Locator.ItemLogic.GetAmount(item, time)));

    /// <summary>Leaves out complete sets of fragments, because the player keeps the buildings that they make up.</summary>
    private int WithoutCompleteSets(ZoneIntData item)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(item.ZoneType, ZoneArchetype.FragmentType))
            return item.Value;

        // With 10 fragments per set, 25 fragments leave 5. The remainder can't be taken for a set
        // of 0, so the full amount counts then.
        var set = Locator.FragmentLogic.GetRequiredFragmentsForBuilding(Design.Fragments.Get(item.ZoneType).Building).Value;
        return set == 0 ? item.Value : item.Value % set;
    }
}
