/*
 * Gives write access to the records that belong to entities, with one table for each kind of
 * record and an EntityId as the key in all of them. IGameDesignWriteAccess includes this
 * interface, so tools normally reach the tables as part of the whole design.
 */
namespace Pallmere.Pipeline;

public interface IEntityDesignWriteAccess
{
    IZoneListWriteAccess<ZoneLevelBasedAmountConfig, EntityId> LevelBasedAmounts { get; }
    IZoneListWriteAccess<ZoneLevelBasedZoneKeyConfig, EntityId> LevelBasedItems { get; }
    IZoneListWriteAccess<ZoneTimedStageEventConfig, EntityId> TimedStageEvents { get; }
    IZoneListWriteAccess<ZoneGoldenPassEventConfig, EntityId> GoldenPassEvents { get; }
    IZoneListWriteAccess<ZoneGoldenPassTaskConfig, EntityId> GoldenPassTasks { get; }
    IZoneListWriteAccess<ZoneMazeEventConfig, EntityId> MazeEvents { get; }
    IZoneListWriteAccess<ZoneEventPassEventConfig, EntityId> EventPassEvents { get; }
    IZoneListWriteAccess<ZoneVideoAdConfig, EntityId> VideoAdConfigs { get; }
    IZoneListWriteAccess<ZoneVideoAdRewardsConfig, EntityId> VideoAdRewardsConfigs { get; }
    IZoneListWriteAccess<ZoneTileEventConfig, EntityId> TileEventConfigs { get; }
    IZoneListWriteAccess<ZoneTileEventSliceConfig, EntityId> TileEventSliceConfigs { get; }
    IZoneListWriteAccess<ZoneMultiStageEventConfig, EntityId> MultiStageEventConfigs { get; }
    IZoneListWriteAccess<ZoneEventTimeConfig, EntityId> EventTimeConfigs { get; }
    IZoneListWriteAccess<ZoneMilestoneRewardsConfig, EntityId> MilestoneRewardsConfigs { get; }
    IZoneListWriteAccess<ZoneEventMerchantSpotlightOfferConfig, EntityId> EventMerchantSpotlightOffers { get; }
    IZoneListWriteAccess<ZoneEventMerchantCategoryOfferConfig, EntityId> EventMerchantCategoryOffers { get; }
    /// <summary>
    /// Has a setter, unlike the other tables, so an implementation must accept another table in its
    /// place. Code that keeps a reference to the earlier table won't notice such an exchange.
    /// </summary>
    IZoneListWriteAccess<ZoneEndlessSaleConfig, EntityId> EndlessSaleConfigs { get; set; }
}
