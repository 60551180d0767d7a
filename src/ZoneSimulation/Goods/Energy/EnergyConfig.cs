/*
 * Defines the design data for energy: fill durations, costs, the energy that consumables give, and
 * the divisors for prices in hard currency.
 */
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
    public readonly Key KeyId => Id;

    public Key Id;
    public int Cost;
}

[JsonRecord]
public struct ZoneEnergyConsumablesConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ConsumableType;

    public Key ConsumableType;
    public int EnergyAmount;
}

[JsonRecord]
public struct ZoneRiftEnergyConsumablesConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ConsumableType;

    public Key ConsumableType;
    public int EnergyAmount;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneEnergyHardCurrencyConversionConfig
{
    /// <summary>
    /// Energy times 100 is divided by this, so a larger divisor makes energy cheaper, down to a
    /// price of 1.
    /// </summary>
    public int ConversionDivisor;
    public int RiftConversionDivisor;
    public int MergeTwoConversionDivisor;
}
