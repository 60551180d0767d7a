/*
 * Holds the design data for producers and weighted loot tables, which share one form of weighted
 * production. A producer offers its production as entries of a shuffle bag, in which a type's
 * weight is the number of its copies.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMergeTwoProducerConfig : IZoneKeyConfig, IShuffleBagDelegate
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public readonly ZoneTypeNames.Key ShuffleBagId => ZoneType;

    public readonly IEnumerable<ZoneTypeNames.Key> ShuffleBagEntries => Production.RepeatByWeight();

    public ZoneTypeNames.Key ZoneType;
    public int ProductionBatchAmount;
    public int ProductionBatchCooldown;
    public int ProductionAmountCap;
    public bool IgnoreEnergyCost;
    public bool AutoProduce;
    public ZoneMergeTwoProducerWeightedProductions Production;

    /// <summary>
    /// A cap of zero or less means that there is no cap.
    /// </summary>
    [FormatIgnore]
    public readonly bool HasProductionCap => ProductionAmountCap > 0;
}

[JsonRecord]
public struct ZoneMergeTwoProducerWeightedProductions
{
    public List<ZoneMergeTwoProducerQueueEntry> Entries;

    /// <summary>Each type as often as its weight says, in the order of the entries.</summary>
    public readonly IEnumerable<ZoneTypeNames.Key> RepeatByWeight() => RepeatByWeight(Entries);

    /// <summary>
    /// Weights 2 for A and 1 for B give A, A, B, and a type with weight 0 doesn't appear. The
    /// entries are read only while the result is enumerated.
    /// </summary>
    private static IEnumerable<ZoneTypeNames.Key> RepeatByWeight(List<ZoneMergeTwoProducerQueueEntry> entries)
    {
        foreach (var entry in entries)
        {
            for (var ticket = 0UL; ticket < entry.ProbabilityWeight; ticket++)
                yield return entry.ZoneType;
        }
    }
}

[JsonRecord]
public struct ZoneMergeTwoProducerQueueEntry
{
    public ZoneTypeNames.Key ZoneType;
    public ulong ProbabilityWeight;
}

[JsonRecord]
public struct ZoneMergeTwoWeightedLootTableConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ZoneType;

    public ZoneTypeNames.Key ZoneType;
    public ZoneMergeTwoProducerWeightedProductions Production;
}
