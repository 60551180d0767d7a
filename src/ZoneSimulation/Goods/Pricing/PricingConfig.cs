namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZonePricingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<ZonePriceInfo> Prices;

    /// <summary>The amount, not the percentage, that each earlier purchase adds to the price.</summary>
    public int PriceIncrease;

    public bool IsPriceIncremental;
}

[JsonRecord]
public struct ZoneMarketPriceConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int MarketOccurence;
    public int SellPrice;
}
