/*
 * Gives direct access to settings that need no key, because the zone has one record of each type.
 * There is no lookup step, so a caller gets whatever the property holds. JsonDesignAccess fills
 * the guild record from the container itself and the others from the container's player config.
 */
namespace Modules.ZoneSimulation;

/// <summary>Design records that exist only once.</summary>
public interface IStandaloneConfigDesignAccess
{
    ZoneGuildConfig GuildConfig { get; }
    ZoneLootGlobalConfig ZoneLootGlobalConfig { get; }
    ZoneBoatConfig ZoneBoatConfig { get; }
    ZoneLoginRewardCalendarConfig LoginRewardCalendarConfig { get; }
    ZoneLoginRewardMilestoneConfig LoginRewardMilestoneConfig { get; }
    ZoneFriendshipConfig ZoneFriendshipConfig { get; }
    ZoneFriendReferralConfig ZoneFriendReferralConfig { get; }
    /// <summary>
    /// The three piggy banks have separate record types, so a setting changed in one doesn't affect
    /// the others.
    /// </summary>
    ZonePiggyBankConfig ZonePiggyBankConfig { get; }
    ZoneRiftEnergyPiggyBankConfig ZoneRiftEnergyPiggyBankConfig { get; }
    ZoneDiamondPiggyBankConfig ZoneDiamondPiggyBankConfig { get; }
    ZoneEnergyHardCurrencyConversionConfig EnergyHardCurrencyConversionConfig { get; }
    ZoneTimedStageUserJourneyConfig TimedStageUserJourneyConfig { get; }
    ZoneMarketChallengeEventConfig ZoneMarketChallengeEventConfig { get; }
    ZoneChestEncounterConfig ZoneChestEncounterConfig { get; }
    ZoneRiftGlobalConfig RiftGlobalConfig { get; }
    ZoneEnergyConfig ZoneEnergyConfig { get; }
    ZoneFeaturedGachaPacksConfig ZoneFeaturedGachaPacksConfig { get; }
    ZoneDailyChallengeConfig ZoneDailyChallengeConfig { get; }
    ZoneMergeTwoShopConfig MergeTwoShopConfig { get; }
}
