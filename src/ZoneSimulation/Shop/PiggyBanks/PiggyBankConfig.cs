namespace Modules.ZoneSimulation.Config;

/// <summary>The settings that all three piggy banks have.</summary>
[JsonRecord]
public interface IZonePiggyBankConfig
{
    int ActivationThreshold { get; set; }
    int MaximumAmount { get; set; }
    int PayoutPercentage { get; set; }
    string OfferId { get; set; }
}

[JsonRecord]
[StandaloneConfig]
public struct ZonePiggyBankConfig : IZonePiggyBankConfig
{
    public int ActivationThreshold
    {
        readonly get => EnergyActivationThreshold;
        set => EnergyActivationThreshold = value;
    }

    public int MaximumAmount
    {
        readonly get => EnergyMaximum;
        set => EnergyMaximum = value;
    }

    public int PayoutPercentage
    {
        readonly get => PayoutEnergyPercentage;
        set => PayoutEnergyPercentage = value;
    }

    public string OfferId
    {
        readonly get => ShopOfferId;
        set => ShopOfferId = value;
    }

    public int EnergyActivationThreshold;
    public int EnergyMaximum;
    public int PayoutEnergyPercentage;
    public string ShopOfferId;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneRiftEnergyPiggyBankConfig : IZonePiggyBankConfig
{
    public int ActivationThreshold
    {
        readonly get => EnergyActivationThreshold;
        set => EnergyActivationThreshold = value;
    }

    public int MaximumAmount
    {
        readonly get => EnergyMaximum;
        set => EnergyMaximum = value;
    }

    public int PayoutPercentage
    {
        readonly get => PayoutEnergyPercentage;
        set => PayoutEnergyPercentage = value;
    }

    public string OfferId
    {
        readonly get => ShopOfferId;
        set => ShopOfferId = value;
    }

    public int EnergyActivationThreshold;
    public int EnergyMaximum;
    public int PayoutEnergyPercentage;
    public string ShopOfferId;
}

[JsonRecord]
[StandaloneConfig]
public struct ZoneDiamondPiggyBankConfig : IZonePiggyBankConfig
{
    public int ActivationThreshold
    {
        readonly get => DiamondActivationThreshold;
        set => DiamondActivationThreshold = value;
    }

    public int MaximumAmount
    {
        readonly get => DiamondMaximum;
        set => DiamondMaximum = value;
    }

    public int PayoutPercentage
    {
        readonly get => PayoutDiamondPercentage;
        set => PayoutDiamondPercentage = value;
    }

    public string OfferId
    {
        readonly get => ShopOfferId;
        set => ShopOfferId = value;
    }

    public int DiamondActivationThreshold;
    public int DiamondMaximum;
    public int PayoutDiamondPercentage;
    public string ShopOfferId;
}
