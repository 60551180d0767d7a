/*
 * Names the features under which simulation messages are logged. The numbers overlap with those of
 * PallmereClientLoggerCategory, so a number identifies a tag only together with its enum type,
 * which a tag stored as Enum in LocalLogger retains.
 */
namespace Modules.ZoneSimulation;

/// <summary>Log tags of the simulation's features.</summary>
[LoggerTag]
public enum ZoneSimulationLoggerCategory
{
    /// <summary>
    /// Zero is also the enum's default, so a field of this type that was never set reads as this
    /// tag.
    /// </summary>
    ZoneSimulation_Main = 0,
    ZoneSimulation_Trader = 1,
    ZoneSimulation_Tracking = 2,
    ZoneSimulation_RNG = 3,
    ZoneSimulation_RandomLoot = 4,
    ZoneSimulation_FeatureFlags = 5,
    ZoneSimulation_ChestEvent = 6,
    ZoneSimulation_TimedStageEvent = 7,
    ZoneSimulation_GoldenPassEvent = 8,
    ZoneSimulation_MazeEvent = 9,
    ZoneSimulation_EventPassEvent = 10,
    ZoneSimulation_VideoAds = 11,
    ZoneSimulation_LoginReward = 12,
    ZoneSimulation_ForcedEventEnd = 13,
    ZoneSimulation_Event = 14,
    ZoneSimulation_TileEvent = 15,
    ZoneSimulation_CrmSale = 16,
    ZoneSimulation_MarketChallenge = 17,
    ZoneSimulation_Boosts = 18,
    ZoneSimulation_MultiStageEvent = 19,
    ZoneSimulation_MilestoneRewards = 20,
    ZoneSimulation_Rifts = 21,
    ZoneSimulation_EventMerchant = 22,
}
