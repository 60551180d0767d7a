/*
 * Joins the parts of the writable design into one interface, so that a tool can ask for all of it
 * or only for the part it changes. The parts differ in how a record is found: by type, by entity,
 * by a key within a list, or as the single record of its kind.
 */
namespace Pallmere.Pipeline;

/// <summary>Everything that a tool can change in the design, except stages, their objects and quests.</summary>
public interface IGameDesignWriteAccess
    : IZoneTypeDesignWriteAccess, IStandaloneConfigDesignWriteAccess, IEntityDesignWriteAccess, IListConfigDesignWriteAccess
{
    IZoneRecipesResolverWriteAccess Recipes { get; }

    void Save();
}

/// <summary>
/// These records exist once each, so they have no key and are changed by assigning a whole record.
/// </summary>
public interface IStandaloneConfigDesignWriteAccess
{
    /// <summary>
    /// Can't be assigned through this interface, unlike the others here.
    /// </summary>
    ZoneFriendshipConfig FriendshipConfig { get; }
    ZoneFriendReferralConfig FriendReferralConfig { get; set; }
    ZoneMarketChallengeEventConfig MarketChallengeEventConfig { get; set; }
    ZoneLoginRewardCalendarConfig LoginRewardCalendarConfig { get; set; }
    ZoneLoginRewardMilestoneConfig LoginRewardMilestoneConfig { get; set; }
    ZonePiggyBankConfig PiggyBankConfig { get; set; }
    ZoneRiftEnergyPiggyBankConfig RiftEnergyPiggyBankConfig { get; set; }
    ZoneDiamondPiggyBankConfig DiamondPiggyBankConfig { get; set; }
    ZoneBoatConfig BoatConfig { get; set; }
    ZoneTimedStageUserJourneyConfig TimedStageUserJourneyConfig { get; set; }
    ZoneChestEncounterConfig ChestEncounterConfig { get; set; }
    ZoneRiftGlobalConfig RiftGlobalConfig { get; set; }
    ZoneEnergyConfig EnergyConfig { get; set; }
    ZoneFeaturedGachaPacksConfig ZoneFeaturedGachaPacksConfig { get; set; }
    ZoneDailyChallengeConfig ZoneDailyChallengeConfig { get; set; }
}

/// <summary>
/// The keys are plain values taken from the records themselves, such as the level of a player level
/// record.
/// </summary>
public interface IListConfigDesignWriteAccess
{
    IZoneListWriteAccess<ZonePlayerLevelConfig, int> PlayerLevelConfigs { get; }
    IZoneListWriteAccess<ZoneSkipTimeConfig, int> SkipTimeConfigs { get; }
    IZoneListWriteAccess<ZoneWeightTableConfig, string> WeightTables { get; }
}
