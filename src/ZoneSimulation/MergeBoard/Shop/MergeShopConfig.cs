/*
 * Holds the design data of the shop: the energy offers, the diamond offers and the time of the
 * daily reset.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneMergeTwoShopConfig
{
    public ZoneMergeTwoEnergyShopConfig EnergyShop;
    public ZoneMergeTwoDiamondShopConfig DiamondShop;
    public ZoneMergeTwoShopResetTime DailyResetTime;
}

[JsonRecord]
public struct ZoneMergeTwoEnergyShopConfig
{
    public List<ZoneMergeTwoEnergyShopItemConfig> EnergyItems;
}

[JsonRecord]
public struct ZoneMergeTwoEnergyShopItemConfig
{
    public EntityId EntityId;
    public string HeadlineText;
    /// <summary>
    /// A reward without a type makes the shop logic treat the entry as missing.
    /// </summary>
    public ZoneIntData Reward;
    /// <summary>
    /// The price for each further purchase of the day. The last one applies to all later purchases,
    /// so the list must not be empty once the free purchases are over.
    /// </summary>
    public List<int> Cost;
    /// <summary>
    /// Counts over all days, and only applies while the shop feature is locked.
    /// </summary>
    public int FreePurchaseAmount;
    public ZoneMergeTwoEnergyShopItemCategory Category;
}

public enum ZoneMergeTwoEnergyShopItemCategory
{
    MergeEnergy = 0,
    ExplorationEnergy = 1,
}

[JsonRecord]
public struct ZoneMergeTwoDiamondShopConfig
{
    public List<ZoneMergeTwoDiamondShopItemConfig> DiamondItems;
}

[JsonRecord]
public struct ZoneMergeTwoDiamondShopItemConfig
{
    public int DiamondAmount;
    public string HeadlineText;
    public Key Icon;
    public double Price;
    public bool isBestOffer;
    public bool isPopularOffer;
}

/// <summary>The time of day at which the shop resets.</summary>
[JsonRecord]
public struct ZoneMergeTwoShopResetTime
{
    public int Hour;
    public int Minute;
}
