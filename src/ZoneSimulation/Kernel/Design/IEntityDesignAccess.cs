/*
 * Offers one read-only table for each kind of record, keyed by the record's entity id. Callers
 * choose the table by the kind of record they need, then look up the id in it. All the tables
 * share the key type EntityId, so the compiler won't notice an id that is looked up in the wrong
 * table.
 */
namespace Modules.ZoneSimulation;

/// <summary>The tables of design records that have an entity id.</summary>
public interface IEntityDesignAccess
{
    /// <summary>
    /// Every property lacks a default implementation, so a table added to this interface must also
    /// be supplied by each class that implements it.
    /// </summary>
    IZoneListReadAccess<ZoneTimedStageEventConfig, EntityId> TimedStageEvents { get; }
    IZoneListReadAccess<ZoneMazeEventConfig, EntityId> MazeEvents { get; }
    IZoneListReadAccess<ZoneChestEventConfig, EntityId> ChestEventsById { get; }
    IZoneListReadAccess<ZoneEventPassEventConfig, EntityId> EventPass { get; }
    IZoneListReadAccess<ZoneMultiStageEventConfig, EntityId> MultiStageEvents { get; }
    IZoneListReadAccess<ZoneEventMerchantSpotlightOfferConfig, EntityId> EventMerchantSpotlightOffers { get; }
    IZoneListReadAccess<ZoneEventMerchantCategoryOfferConfig, EntityId> EventMerchantCategoryOffers { get; }
    IZoneListReadAccess<ZoneGoldenPassEventConfig, EntityId> GoldenPassEvents { get; }
    IZoneListReadAccess<ZoneGoldenPassTaskConfig, EntityId> GoldenPassTasks { get; }
    IZoneListReadAccess<ZoneLevelBasedZoneKeyConfig, EntityId> LevelBasedItems { get; }
    IZoneListReadAccess<ZoneLevelBasedAmountConfig, EntityId> LevelBasedAmounts { get; }
    IZoneListReadAccess<ZoneTileEventConfig, EntityId> TileEvents { get; }
    IZoneListReadAccess<ZoneTileEventSliceConfig, EntityId> TileEventSlices { get; }
    IZoneListReadAccess<ZoneEventTimeConfig, EntityId> EventTimes { get; }
    IZoneListReadAccess<ZoneMilestoneRewardsConfig, EntityId> MilestoneRewards { get; }
    IZoneListReadAccess<ZoneEndlessSaleConfig, EntityId> ZoneEndlessSaleConfigs { get; }
}
