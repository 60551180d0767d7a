/*
 * Describes what producers and loot tables can yield and how often. Both hold the same weighted
 * list, which can be read in two ways: as a shuffle bag in which each type is repeated by its
 * weight, or as weight ranges for a random draw. A producer serves as its own shuffle bag, under
 * its zone type.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMergeTwoProducerConfig : IZoneKeyConfig, IShuffleBagDelegate
{
    public readonly Key KeyId => ZoneType;

    public readonly Key ShuffleBagId => ZoneType;

    public readonly IEnumerable<Key> ShuffleBagEntries => Production.RepeatByWeight();

    public Key ZoneType;
    public int ProductionBatchAmount;

    /// <summary>The cooldown in seconds.</summary>
    public int ProductionBatchCooldown;

    /// <summary>
    /// Zero or less means that there is no cap, see HasProductionCap.
    /// </summary>
    public int ProductionAmountCap;
    public bool IgnoreEnergyCost;
    public bool AutoProduce;
    public ZoneMergeTwoProducerWeightedProductions Production;

    [FormatIgnore]
    public readonly bool HasProductionCap => ProductionAmountCap > 0;
}

[JsonRecord]
public struct ZoneMergeTwoProducerWeightedProductions
{
    public List<ZoneMergeTwoProducerQueueEntry> Entries;

    /// <summary>Returns each type as often as its weight says, in the order of the entries.</summary>
    public readonly IEnumerable<Key> RepeatByWeight()
    {
        // A missing list counts as an empty one.
        foreach (var entry in Entries ?? [])
        {
            // Weights 3 for A and 1 for B give A, A, A, B. A weight of 0 leaves the type out.
            for (var ticket = 0UL; ticket < entry.ProbabilityWeight; ticket++)
                yield return entry.ZoneType;
        }
    }

    public readonly ZoneWeightTableLogic.WeightRangeList ConvertToWeightRangeList()
    {
        var ranges = new ZoneWeightTableLogic.WeightRangeList();
        foreach (var entry in Entries)
            ranges.Add(new() { Key = entry.ZoneType, Amount = 1, Weight = entry.ProbabilityWeight });
        return ranges;
    }
}

[JsonRecord]
public struct ZoneMergeTwoProducerQueueEntry
{
    public Key ZoneType;
    public ulong ProbabilityWeight;
}

[JsonRecord]
public struct ZoneMergeTwoWeightedLootTableConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public ZoneMergeTwoProducerWeightedProductions Production;
}
