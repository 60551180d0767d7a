namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCollectableLootConfig : IZoneKeyConfig
{
    public readonly bool IsEnergyCostOverriden => OverrideEnergyValue != 0;

    public readonly ZoneTypeNames.Key KeyId => CollectableType;

    public ZoneTypeNames.Key CollectableType;
    public ZoneCollectableLootResourceConfig[] Loot;
    public int OverrideEnergyValue;
    public string LootTableId;
}

[JsonRecord]
public struct ZoneCollectableLootResourceConfig
{
    public ZoneTypeNames.Key Resource;
    public int MinValue;
    public int DefaultValue;
    public int MaxValue;
}

[JsonRecord]
public struct ZoneMultiCollectableConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => CollectableType;

    public ZoneTypeNames.Key CollectableType;
    public int LifeTimeProductionLimit;
}

[JsonRecord]
public struct ZoneDynamiteConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => DynamiteType;

    public ZoneTypeNames.Key DynamiteType;
    public int Radius;
    public int EnergyDamage;
    public int HardCurrencyCosts;
}
