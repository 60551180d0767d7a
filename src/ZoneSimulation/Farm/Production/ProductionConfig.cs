/*
 * Design data that the production logic reads to decide slots, prices, stock limits and loot.
 * Records with a KeyId return their building or entity type there, so that they can be looked up
 * by type. The logic treats a missing price, loot or gift list like an empty one.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneProductionBuildingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    public int InitialSlotAmount;
    public int MaxSlotAmount;
    /// <summary>
    /// Starts with the first slot after the initial ones: with InitialSlotAmount 2, entry 0 is the
    /// price of slot index 2.
    /// </summary>
    public List<int> SlotUnlockCost;
    public int RequiredWorkersForProducing;
}

[JsonRecord]
public struct ZoneInitialProductionConfig
{
    public EntityId EntityId;
    public Key ProducedGood;
    public int ProductionCycles;
}

[JsonRecord]
public struct ZoneAutoProductionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    public Key Recipe;
    /// <summary>
    /// Key.None means that the building can't be refuelled.
    /// </summary>
    public Key RefuelItem;
    /// <summary>
    /// 0 means no limit.
    /// </summary>
    public int LifeTimeProductionLimit;
    public int MaxItemsInStock;
}

[JsonRecord]
public struct ZoneLimitedAutoProductionBuildingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    public int LifeTimeProductionLimit;
    public List<ZoneIntData> GiftExplosionReward;
}

[JsonRecord]
public struct ZoneMultiProductionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => EntityType;

    public Key EntityType;
    public List<ZoneIntData> LootPerLevel;
    public int ProductionTimeInSeconds;

    /// <summary>The first entries of the loot, or all if there are fewer.</summary>
    public readonly List<ZoneIntData> GetFirstLoot(int entries) => [.. (LootPerLevel ?? []).Take(entries)];
}

[JsonRecord]
public struct ZoneResourceFactoryConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    [FilterByArcheType(ZoneArchetype.Collectable)] public Key AutoProduction;
}
