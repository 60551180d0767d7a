namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneProductionBuildingConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BuildingType;

    public ZoneTypeNames.Key BuildingType;
    public int InitialSlotAmount;
    public int MaxSlotAmount;
    public List<int> SlotUnlockCost;
    public int RequiredWorkersForProducing;
}

[JsonRecord]
public struct ZoneInitialProductionConfig
{
    public EntityId EntityId;
    public ZoneTypeNames.Key ProducedGood;
    public int ProductionCycles;
}

[JsonRecord]
public struct ZoneAutoProductionConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BuildingType;

    public ZoneTypeNames.Key BuildingType;
    public ZoneTypeNames.Key Recipe;
    public ZoneTypeNames.Key RefuelItem;
    public int LifeTimeProductionLimit;
    public int MaxItemsInStock;
}

[JsonRecord]
public struct ZoneLimitedAutoProductionBuildingConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BuildingType;

    public ZoneTypeNames.Key BuildingType;
    public int LifeTimeProductionLimit;
    public List<ZoneIntData> GiftExplosionReward;
}

[JsonRecord]
public struct ZoneMultiProductionConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => EntityType;

    public ZoneTypeNames.Key EntityType;
    public List<ZoneIntData> LootPerLevel;
    public int ProductionTimeInSeconds;

    /// <summary>No more than the list holds.</summary>
    public readonly List<ZoneIntData> GetFirstLoot(int entries) => [.. (LootPerLevel ?? []).Take(entries)];
}

[JsonRecord]
public struct ZoneResourceFactoryConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => BuildingType;

    public ZoneTypeNames.Key BuildingType;
    [FilterByArcheType(ZoneArchetype.Collectable)] public ZoneTypeNames.Key AutoProduction;
}
