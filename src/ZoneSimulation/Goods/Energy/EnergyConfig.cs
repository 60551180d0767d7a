namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneEnergyConfig
{
    public int EnergyFillDuration;
    public int RiftEnergyFillDuration;
    public int MergeTwoEnergyFillDuration;
}

[JsonRecord]
public struct ZoneEnergyCostConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => Id;

    public ZoneTypeNames.Key Id;
    public int Cost;
}

[JsonRecord]
public struct ZoneEnergyConsumablesConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ConsumableType;

    public ZoneTypeNames.Key ConsumableType;
    public int EnergyAmount;
}

[JsonRecord]
public struct ZoneRiftEnergyConsumablesConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ConsumableType;

    public ZoneTypeNames.Key ConsumableType;
    public int EnergyAmount;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneEnergyHardCurrencyConversionConfig
{
    public int ConversionDivisor;
    public int RiftConversionDivisor;
    public int MergeTwoConversionDivisor;
}
