/*
 * Joins the design interfaces into one and adds unlocks, recipes, video ads, spawn points, feeding
 * slots and the three quest systems. JsonDesignAccess implements it.
 */
namespace Modules.ZoneSimulation;

public interface ITransitioningDesignAccess
    : IStageDesignAccess, IStandaloneConfigDesignAccess, IZoneTypeDesignAccess, IListConfigDesignAccess, IEntityDesignAccess
{
    IZoneListReadAccess<ZoneStageMetaConfig, EntityId> StageConfigs { get; }
    IZoneListReadAccess<ZoneAnimalSpawnPointConfig, EntityId> AnimalSpawnPoint { get; }
    IZoneListReadAccess<ZoneFeedingSlotConfig, EntityId> FeedingSlots { get; }
    /// <summary>
    /// Unlocks are split by what they apply to: a type, a single entity or an unveil group. Each
    /// has its own table and key, so a find in one says nothing about the other two.
    /// </summary>
    IZoneListReadAccess<ZoneUnlockConfig, Key> UnlocksByType { get; }
    IZoneListReadAccess<ZoneUnlockByQuestConfig, EntityId> UnlocksById { get; }
    IZoneListReadAccess<ZoneUnlockUnveilGroupByQuestConfig, UnveilGroupId> UnlocksByUnveilGroupId { get; }
    IZoneStoryQuestDesignAccess BaseQuestGd { get; }
    IZoneStageMilestoneDesignAccess StageMilestoneGd { get; }
    IZoneEventMilestoneDesignAccess EventMilestoneGd { get; }
    IZoneRecipesResolverReadAccess Recipes { get; }
    IZoneListReadAccess<ZoneVideoAdConfig, EntityId> VideoAds { get; }
    IZoneListReadAccess<ZoneVideoAdRewardsConfig, EntityId> VideoAdRewards { get; }
}
