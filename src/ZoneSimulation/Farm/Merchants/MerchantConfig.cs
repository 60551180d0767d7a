/*
 * Describes a merchant building by type: how long it opens and closes, what it can offer and what
 * further slots cost. The logic looks it up by `BuildingType`.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneMerchantBuildingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BuildingType;

    public Key BuildingType;
    public Key MerchantCurrency;
    public int InitialSlotAmount;
    public int MaxSlotAmount;
    public int OpenTimeSeconds;
    public int ClosedTimeSeconds;
    /// <summary>
    /// Position n lists the offer kinds shown with n additional slots; offers are generated from
    /// the last entry.
    /// </summary>
    public List<ZoneMerchantOfferDistribution> Distributions;
    public List<ZoneMerchantOfferConfig> Offers;
    /// <summary>
    /// Position 0 is the price of the first additional slot.
    /// </summary>
    public List<ZoneMerchantSlotUnlockConfig> SlotUnlocks;
}

[JsonRecord]
public struct ZoneMerchantOfferDistribution
{
    public List<ZoneMerchantOfferType> OfferTypes;
}

[JsonRecord]
public struct ZoneMerchantOfferConfig
{
    public ZoneIntData Offer;
    public ZoneIntData Cost;
    public ZoneMerchantOfferType OfferType;
}

public enum ZoneMerchantOfferType
{
    Low = 0,
    Medium = 1,
    High = 2,
}

[JsonRecord]
public struct ZoneMerchantSlotUnlockConfig
{
    public List<ZoneIntData> Cost;
}
