/*
 * Defines the design data that the boat logic reads: durations, crate count, prices and orders. An
 * order lists the goods that each crate needs, with rewards per delivery and per full crate.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneBoatConfig
{
    public int BoardingTimeSeconds;
    public int TravelTimeSeconds;
    public int CrateCount;
    /// <summary>
    /// Serves as the price in coupons for one delivery and in whistles for skipping the travel
    /// time.
    /// </summary>
    public int FertilizerCost;
    public ZoneBoatOrderConfig TutorialOrder;
    /// <summary>
    /// Entry 0 belongs to level 1. A level without orders uses the nearest lower entry that has
    /// some.
    /// </summary>
    public List<ZoneBoatOrderLevelConfig> ScriptedOrdersByLevel;
}

[JsonRecord]
public struct ZoneBoatOrderLevelConfig : IEntitySubConfigProvider
{
    public List<ZoneBoatOrderConfig> Orders;
}

[JsonRecord]
public struct ZoneBoatOrderConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => OrderId;
        set => OrderId = value;
    }

    public EntityId OrderId;
    public ZoneBoatCrateRequestConfig[] Requests;
    /// <summary>
    /// Entry 0 is earned with the first full crate, entry 1 with the second. There must be at least
    /// as many entries as full crates when rewards are collected.
    /// </summary>
    public ZoneBoatTierRewardConfig[] TierRewards;
}

[JsonRecord]
public struct ZoneBoatCrateRequestConfig
{
    public ZoneIntData Request;
    public ZoneIntData[] Rewards;
}

[JsonRecord]
public struct ZoneBoatTierRewardConfig
{
    public ZoneIntData[] Rewards;
}
