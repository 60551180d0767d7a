/*
 * Serves design data straight from a ZoneConfigContainer. The base class receives the container's
 * stages, and this class adds what is in the player config: the tables here and in the type part,
 * and the single records in the standalone part. Tables are built at first access and then kept in
 * the backing field. The quest systems, the recipe resolver and the base class's DataCache work
 * together: the same cache object is handed to each of them.
 */
namespace Modules.ZoneSimulation;

/// <summary>The tables of design data that don't belong to stages. Each is created when it is first used.</summary>
public abstract partial class JsonDesignAccess(ZoneConfigContainer container)
    : StageDesignAccess(container.ReadOnlyStages), ITransitioningDesignAccess
{
    /// <summary>
    /// The same object that the container holds, not a copy. Readonly fixes only the reference; the
    /// lists inside can still be assigned, which the ref arguments and SkipTime rely on. This needs
    /// ZonePlayerConfig to remain a class.
    /// </summary>
    private readonly ZonePlayerConfig _player = container.Player;

    /// <summary>
    /// These are the meta records from the player config. The full ZoneStageConfig objects come
    /// from GetStageConfig and GetStages.
    /// </summary>
    public IZoneListReadAccess<ZoneStageMetaConfig, EntityId> StageConfigs => field ??= Table(x => x.StageId, ref _player.StageMetaConfig);
    public IZoneListReadAccess<ZoneAnimalSpawnPointConfig, EntityId> AnimalSpawnPoint =>
        field ??= Table(x => x.AnimalId, ref _player.AnimalSpawnPointConfig);
    public IZoneListReadAccess<ZoneFeedingSlotConfig, EntityId> FeedingSlots =>
        field ??= Table(x => x.EntityId, ref _player.FeedingSlotConfigs);
    public IZoneListReadAccess<ZoneUnlockConfig, Key> UnlocksByType => field ??= Table(x => x.ZoneType, ref _player.TypeUnlocks);
    public IZoneListReadAccess<ZoneUnlockByQuestConfig, EntityId> UnlocksById => field ??= Table(x => x.EntityId, ref _player.IdUnlocks);
    public IZoneListReadAccess<ZoneUnlockUnveilGroupByQuestConfig, UnveilGroupId> UnlocksByUnveilGroupId =>
        field ??= Table(x => x.UnveilGroupId, ref _player.UnveilGroupIdUnlocks);
    /// <summary>
    /// Quest systems are whole objects with their own tables, so the first access creates one and
    /// later reads return the same instance.
    /// </summary>
    public IZoneStoryQuestDesignAccess BaseQuestGd => field ??= new ZoneStoryQuestDesignAccess(_player.ZoneQuestsConfig, DataCache);
    /// <summary>
    /// Milestones also get the stage list, because they need more than their own config. Story
    /// quests are built without it.
    /// </summary>
    public IZoneStageMilestoneDesignAccess StageMilestoneGd =>
        field ??= new ZoneStageMilestoneDesignAccess(_player.ZoneStageMilestonesConfig, StageConfigList, DataCache);
    public IZoneEventMilestoneDesignAccess EventMilestoneGd =>
        field ??= new ZoneEventMilestoneDesignAccess(_player.ZoneEventMilestonesConfig, StageConfigList, DataCache);
    /// <summary>
    /// Recipes go through a special resolver instead of Table, so they have no key selector here.
    /// </summary>
    public IZoneRecipesResolverReadAccess Recipes =>
        field ??= ZoneDataAccessFactory.CreateRecipeListResolver(ref _player.RecipeConfigs, DataCache);
    public IZoneListReadAccess<ZoneVideoAdConfig, EntityId> VideoAds => field ??= Table(x => x.EntityId, ref _player.VideoAdConfigs);
    /// <summary>
    /// The key is the ad placement, while VideoAds uses the record's own EntityId. Both are entity
    /// ids, so the compiler won't notice a swap.
    /// </summary>
    public IZoneListReadAccess<ZoneVideoAdRewardsConfig, EntityId> VideoAdRewards =>
        field ??= Table(x => x.AdPlacementId, ref _player.VideoAdRewardsConfigs);

    public IZoneListReadAccess<ZoneWeightTableConfig, string> WeightTables =>
        field ??= Table(x => x.TableId, ref _player.WeightTableConfigs);
    public IZoneListReadAccess<ZonePlayerLevelConfig, int> PlayerLevels =>
        field ??= Table(x => x.PlayerLevel, ref _player.ZonePlayerLevelConfig);
    /// <summary>
    /// A missing list is replaced by an empty one and written back to the player config. Callers
    /// therefore get no null, and later reads return that same list.
    /// </summary>
    public IReadOnlyList<ZoneSkipTimeConfig> SkipTime => _player.SkipTimeConfigs ??= [];

    /// <summary>
    /// Found by stage, not by event id as most event tables below.
    /// </summary>
    public IZoneListReadAccess<ZoneTimedStageEventConfig, EntityId> TimedStageEvents =>
        field ??= Table(x => x.StageId, ref _player.TimedStageEventConfigs);
    public IZoneListReadAccess<ZoneMazeEventConfig, EntityId> MazeEvents => field ??= Table(x => x.EventId, ref _player.MazeEventConfigs);
    /// <summary>
    /// Second table over the list behind ChestEvents, here by container id instead of type.
    /// </summary>
    public IZoneListReadAccess<ZoneChestEventConfig, EntityId> ChestEventsById =>
        field ??= Table(x => x.ContainerId, ref _player.ChestEventConfigs);
    public IZoneListReadAccess<ZoneEventPassEventConfig, EntityId> EventPass =>
        field ??= Table(x => x.EventId, ref _player.EventPassEventConfigs);
    public IZoneListReadAccess<ZoneMultiStageEventConfig, EntityId> MultiStageEvents =>
        field ??= Table(x => x.EventId, ref _player.MultiStageEventConfigs);
    public IZoneListReadAccess<ZoneEventMerchantSpotlightOfferConfig, EntityId> EventMerchantSpotlightOffers =>
        field ??= Table(x => x.EventId, ref _player.EventMerchantSpotlightOfferConfigs);
    public IZoneListReadAccess<ZoneEventMerchantCategoryOfferConfig, EntityId> EventMerchantCategoryOffers =>
        field ??= Table(x => x.EventId, ref _player.EventMerchantCategoryOfferConfigs);
    public IZoneListReadAccess<ZoneGoldenPassEventConfig, EntityId> GoldenPassEvents =>
        field ??= Table(x => x.EventId, ref _player.GoldenPassEventConfigs);
    public IZoneListReadAccess<ZoneGoldenPassTaskConfig, EntityId> GoldenPassTasks =>
        field ??= Table(x => x.EntityId, ref _player.GoldenPassTaskConfigs);
    /// <summary>
    /// Items and amounts that depend on level have separate lists, each with its own Id. An id from
    /// one table isn't a key for the other.
    /// </summary>
    public IZoneListReadAccess<ZoneLevelBasedZoneKeyConfig, EntityId> LevelBasedItems =>
        field ??= Table(x => x.Id, ref _player.LevelBasedItems);
    public IZoneListReadAccess<ZoneLevelBasedAmountConfig, EntityId> LevelBasedAmounts =>
        field ??= Table(x => x.Id, ref _player.LevelBasedAmounts);
    public IZoneListReadAccess<ZoneTileEventConfig, EntityId> TileEvents => field ??= Table(x => x.EventId, ref _player.TileEventConfigs);
    /// <summary>
    /// Keyed by the slice's own id. To look up the event as a whole, use TileEvents with the event
    /// id.
    /// </summary>
    public IZoneListReadAccess<ZoneTileEventSliceConfig, EntityId> TileEventSlices =>
        field ??= Table(x => x.SliceId, ref _player.TileEventSliceConfigs);
    public IZoneListReadAccess<ZoneEventTimeConfig, EntityId> EventTimes => field ??= Table(x => x.EventId, ref _player.EventTimeConfigs);
    public IZoneListReadAccess<ZoneMilestoneRewardsConfig, EntityId> MilestoneRewards =>
        field ??= Table(x => x.Id, ref _player.MilestoneRewardsConfigs);
    public IZoneListReadAccess<ZoneEndlessSaleConfig, EntityId> ZoneEndlessSaleConfigs =>
        field ??= Table(x => x.Id, ref _player.ZoneEndlessSaleConfigs);
}
