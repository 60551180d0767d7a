/*
 * Copies the single design records out of the container while the object is being constructed.
 * Unlike the tables in the other parts of this class, nothing here is created on first use. The
 * initializers read the primary constructor's parameter, which is in scope in each part of the
 * class. They can't use _player instead, because C# doesn't let an initializer read another
 * instance member.
 */
namespace Modules.ZoneSimulation;

public abstract partial class JsonDesignAccess
{
    /// <summary>
    /// The guild record sits on the container itself, not on its player config like the records
    /// below.
    /// </summary>
    public ZoneGuildConfig GuildConfig { get; } = container.Guild;
    public ZoneLootGlobalConfig ZoneLootGlobalConfig { get; } = container.Player.ZoneLootGlobalConfig;
    public ZoneBoatConfig ZoneBoatConfig { get; } = container.Player.ZoneBoatConfig;
    public ZoneLoginRewardCalendarConfig LoginRewardCalendarConfig { get; } = container.Player.ZoneLoginRewardCalendarConfig;
    public ZoneLoginRewardMilestoneConfig LoginRewardMilestoneConfig { get; } = container.Player.ZoneLoginRewardMilestoneConfig;
    public ZoneFriendshipConfig ZoneFriendshipConfig { get; } = container.Player.ZoneFriendshipConfig;
    public ZoneFriendReferralConfig ZoneFriendReferralConfig { get; } = container.Player.ZoneFriendReferralConfig;
    public ZonePiggyBankConfig ZonePiggyBankConfig { get; } = container.Player.ZonePiggyBankConfig;
    public ZoneRiftEnergyPiggyBankConfig ZoneRiftEnergyPiggyBankConfig { get; } = container.Player.ZoneRiftEnergyPiggyBankConfig;
    public ZoneDiamondPiggyBankConfig ZoneDiamondPiggyBankConfig { get; } = container.Player.ZoneDiamondPiggyBankConfig;
    /// <summary>
    /// The getters have no setter and keep what was read at construction. Assigning another record
    /// to the player config later doesn't change what they return.
    /// </summary>
    public ZoneEnergyHardCurrencyConversionConfig EnergyHardCurrencyConversionConfig { get; } =
        container.Player.EnergyHardCurrencyConversionConfig;
    public ZoneTimedStageUserJourneyConfig TimedStageUserJourneyConfig { get; } = container.Player.TimedStageUserJourneyConfig;
    /// <summary>
    /// Some names differ from their source by a prefix, as here, so check the record type when
    /// adding a property.
    /// </summary>
    public ZoneMarketChallengeEventConfig ZoneMarketChallengeEventConfig { get; } = container.Player.MarketChallengeEventConfig;
    public ZoneChestEncounterConfig ZoneChestEncounterConfig { get; } = container.Player.ZoneChestEncounterConfig;
    public ZoneRiftGlobalConfig RiftGlobalConfig { get; } = container.Player.RiftGlobalConfig;
    public ZoneEnergyConfig ZoneEnergyConfig { get; } = container.Player.ZoneEnergyConfig;
    public ZoneFeaturedGachaPacksConfig ZoneFeaturedGachaPacksConfig { get; } = container.Player.ZoneFeaturedGachaPacksConfig;
    public ZoneDailyChallengeConfig ZoneDailyChallengeConfig { get; } = container.Player.ZoneDailyChallengeConfig;
    public ZoneMergeTwoShopConfig MergeTwoShopConfig { get; } = container.Player.MergeTwoShopConfig;
}
