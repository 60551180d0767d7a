/*
 * Design values for objects that can be collected and for dynamite. Three of the records are
 * looked up by their type key through KeyId, and the loot resources are nested in the
 * collectable's record.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCollectableLootConfig : IZoneKeyConfig
{
    /// <summary>
    /// Zero stands for no override, so a cost of zero cannot be set through OverrideEnergyValue.
    /// </summary>
    public readonly bool IsEnergyCostOverriden => OverrideEnergyValue != 0;

    public readonly Key KeyId => CollectableType;

    public Key CollectableType;
    public ZoneCollectableLootResourceConfig[] Loot;
    public int OverrideEnergyValue;
    public string LootTableId;
}

[JsonRecord]
public struct ZoneCollectableLootResourceConfig
{
    public Key Resource;
    public int MinValue;
    public int DefaultValue;
    public int MaxValue;
}

[JsonRecord]
public struct ZoneMultiCollectableConfig : IZoneKeyConfig
{
    public readonly Key KeyId => CollectableType;

    public Key CollectableType;
    public int LifeTimeProductionLimit;
}

[JsonRecord]
public struct ZoneDynamiteConfig : IZoneKeyConfig
{
    public readonly Key KeyId => DynamiteType;

    public Key DynamiteType;
    public int Radius;
    public int EnergyDamage;
    public int HardCurrencyCosts;
}
