/*
 * Holds the tables and single records that the simulation reads, as settable properties without
 * logic. They have no usable value until the constructor has run: it assigns snapshots of computed
 * records, opens some accessors itself, and leaves the rest to a reflection fill at its end. The
 * unlock, feeding slot, spawn point and video ad tables are assigned again whenever the
 * stage-dependent data is recomputed. Code that keeps a reference to one of those tables therefore
 * keeps the old data, and should read the property again after stages change.
 */
namespace Pallmere.Pipeline;

/// <summary>The tables. <see cref="DesignAccessUtilities"/> creates those that the constructor doesn't set, by their types.</summary>
public partial class DavoTransitioningDesignAccess
{
    /// <summary>
    /// Snapshot keyed by StageId. It is built from the exportable stages, not from the stages
    /// loaded into this object, so adding or removing a loaded stage doesn't change it.
    /// </summary>
    public IZoneListReadAccess<ZoneStageMetaConfig, EntityId> StageConfigs { get; set; }
    /// <summary>
    /// Keyed by AnimalId. It is computed from the home stage, the loaded stages and the feeding
    /// slots, so it must be built after the slots.
    /// </summary>
    public IZoneListReadAccess<ZoneAnimalSpawnPointConfig, EntityId> AnimalSpawnPoint { get; set; }
    /// <summary>
    /// Computed from the home stage alone and keyed by EntityId. The same records are also an input
    /// for AnimalSpawnPoint.
    /// </summary>
    public IZoneListReadAccess<ZoneFeedingSlotConfig, EntityId> FeedingSlots { get; set; }
    /// <summary>
    /// One of three unlock tables that a single ExportIdUnlocks call produces from the quests and
    /// the unlock records on key assets. This one is keyed by ZoneType, the next two by entity and
    /// by unveil group. They are replaced together, so read them together after a recompute.
    /// </summary>
    public IZoneListReadAccess<ZoneUnlockConfig, Key> UnlocksByType { get; set; }
    public IZoneListReadAccess<ZoneUnlockByQuestConfig, EntityId> UnlocksById { get; set; }
    public IZoneListReadAccess<ZoneUnlockUnveilGroupByQuestConfig, UnveilGroupId> UnlocksByUnveilGroupId { get; set; }
    /// <summary>
    /// Wraps RawQuestsConfig and is created before the other tables. It shares the DataCache that
    /// is invalidated when a stage is removed or replaced.
    /// </summary>
    public IZoneStoryQuestDesignAccess BaseQuestGd { get; set; }
    /// <summary>
    /// Built from RawStageMilestonesConfig and given the same stage list instance that
    /// AddStageConfig and RemoveStageConfig edit in place. EventMilestoneGd is built the same way
    /// from its own raw records.
    /// </summary>
    public IZoneStageMilestoneDesignAccess StageMilestoneGd { get; set; }
    public IZoneEventMilestoneDesignAccess EventMilestoneGd { get; set; }
    /// <summary>
    /// Not a snapshot: the object behind it queries the assets when asked and remembers what it
    /// found. Only the read interface is exposed here, although the class can also write.
    /// </summary>
    public IZoneRecipesResolverReadAccess Recipes { get; set; }
    /// <summary>
    /// Keyed by the EntityId of the record, while VideoAdRewards is keyed by AdPlacementId. Both
    /// keys have the same type, so the compiler won't catch a mix-up. Both tables combine entity
    /// assets with objects placed on the given stages.
    /// </summary>
    public IZoneListReadAccess<ZoneVideoAdConfig, EntityId> VideoAds { get; set; }
    public IZoneListReadAccess<ZoneVideoAdRewardsConfig, EntityId> VideoAdRewards { get; set; }

    /// <summary>
    /// Opened through ListConfigs, like PlayerLevels, and keyed by a string rather than by an asset
    /// key.
    /// </summary>
    public IZoneListReadAccess<ZoneWeightTableConfig, string> WeightTables { get; set; }
    public IZoneListReadAccess<ZonePlayerLevelConfig, int> PlayerLevels { get; set; }
    /// <summary>
    /// A plain list without lookup by key, while DavoDesignEditor offers the same record type as a
    /// table keyed by int. Code that needs one entry has to search.
    /// </summary>
    public IReadOnlyList<ZoneSkipTimeConfig> SkipTime { get; set; }

    /// <summary>
    /// The constructor doesn't assign the single records from here to MergeTwoShopConfig, so they
    /// depend on the reflection fill. The getters return the stored value and don't go back to the
    /// asset, unlike the matching getters of DavoDesignEditor.
    /// </summary>
    public ZoneGuildConfig GuildConfig { get; set; }
    public ZoneLootGlobalConfig ZoneLootGlobalConfig { get; set; }
    /// <summary>
    /// DavoDesignEditor exposes this record type as BoatConfig. Several other single records also
    /// differ between the two classes by the Zone prefix, so match them by type, not by property
    /// name.
    /// </summary>
    public ZoneBoatConfig ZoneBoatConfig { get; set; }
    public ZoneLoginRewardCalendarConfig LoginRewardCalendarConfig { get; set; }
    public ZoneLoginRewardMilestoneConfig LoginRewardMilestoneConfig { get; set; }
    public ZoneFriendshipConfig ZoneFriendshipConfig { get; set; }
    public ZoneFriendReferralConfig ZoneFriendReferralConfig { get; set; }
    public ZonePiggyBankConfig ZonePiggyBankConfig { get; set; }
    public ZoneRiftEnergyPiggyBankConfig ZoneRiftEnergyPiggyBankConfig { get; set; }
    public ZoneDiamondPiggyBankConfig ZoneDiamondPiggyBankConfig { get; set; }
    public ZoneEnergyHardCurrencyConversionConfig EnergyHardCurrencyConversionConfig { get; set; }
    public ZoneTimedStageUserJourneyConfig TimedStageUserJourneyConfig { get; set; }
    public ZoneMarketChallengeEventConfig ZoneMarketChallengeEventConfig { get; set; }
    public ZoneChestEncounterConfig ZoneChestEncounterConfig { get; set; }
    public ZoneRiftGlobalConfig RiftGlobalConfig { get; set; }
    public ZoneEnergyConfig ZoneEnergyConfig { get; set; }
    public ZoneFeaturedGachaPacksConfig ZoneFeaturedGachaPacksConfig { get; set; }
    public ZoneDailyChallengeConfig ZoneDailyChallengeConfig { get; set; }
    public ZoneMergeTwoShopConfig MergeTwoShopConfig { get; set; }

    /// <summary>
    /// The tables in this group are keyed by EntityId. Reflection creates them from their record
    /// and key types, except ChestEventsById, which the constructor sets.
    /// </summary>
    public IZoneListReadAccess<ZoneTimedStageEventConfig, EntityId> TimedStageEvents { get; set; }
    public IZoneListReadAccess<ZoneMazeEventConfig, EntityId> MazeEvents { get; set; }
    /// <summary>
    /// Holds the same record type as ChestEvents but is keyed by ContainerId. The records come from
    /// key assets although the key is an entity id, so the constructor builds this table
    /// explicitly.
    /// </summary>
    public IZoneListReadAccess<ZoneChestEventConfig, EntityId> ChestEventsById { get; set; }
    public IZoneListReadAccess<ZoneEventPassEventConfig, EntityId> EventPass { get; set; }
    public IZoneListReadAccess<ZoneMultiStageEventConfig, EntityId> MultiStageEvents { get; set; }
    public IZoneListReadAccess<ZoneEventMerchantSpotlightOfferConfig, EntityId> EventMerchantSpotlightOffers { get; set; }
    public IZoneListReadAccess<ZoneEventMerchantCategoryOfferConfig, EntityId> EventMerchantCategoryOffers { get; set; }
    public IZoneListReadAccess<ZoneGoldenPassEventConfig, EntityId> GoldenPassEvents { get; set; }
    public IZoneListReadAccess<ZoneGoldenPassTaskConfig, EntityId> GoldenPassTasks { get; set; }
    public IZoneListReadAccess<ZoneLevelBasedZoneKeyConfig, EntityId> LevelBasedItems { get; set; }
    public IZoneListReadAccess<ZoneLevelBasedAmountConfig, EntityId> LevelBasedAmounts { get; set; }
    public IZoneListReadAccess<ZoneTileEventConfig, EntityId> TileEvents { get; set; }
    public IZoneListReadAccess<ZoneTileEventSliceConfig, EntityId> TileEventSlices { get; set; }
    public IZoneListReadAccess<ZoneEventTimeConfig, EntityId> EventTimes { get; set; }
    public IZoneListReadAccess<ZoneMilestoneRewardsConfig, EntityId> MilestoneRewards { get; set; }
    public IZoneListReadAccess<ZoneEndlessSaleConfig, EntityId> ZoneEndlessSaleConfigs { get; set; }

    /// <summary>
    /// The tables from here on are keyed by Key. A new one needs only the right record and key
    /// types if its records can be found by them. If it needs another key field or computed
    /// records, assign it in the constructor before the reflection fill.
    /// </summary>
    public IZoneListReadAccess<ZoneConstructionStepsConfig, Key> ConstructionSteps { get; set; }
    public IZoneListReadAccess<ZoneConstructionLevelsWithStepsConfig, Key> ConstructionLevelsWithStepsConfig { get; set; }
    /// <summary>
    /// Assigned before the reflection fill because the fragment computation in the constructor
    /// already enumerates it.
    /// </summary>
    public IZoneListReadAccess<ZonePricingConfig, Key> Pricing { get; set; }
    public IZoneListReadAccess<ZoneStorageItemConfig, Key> StorageItem { get; set; }
    public IZoneListReadAccess<ZoneStorageItemBatchConfig, Key> StorageItemBatches { get; set; }
    public IZoneListReadAccess<ZoneAnimalConfig, Key> Animal { get; set; }
    public IZoneListReadAccess<ZoneHardCurrencyConversionConfig, Key> HardCurrencyConversion { get; set; }
    public IZoneListReadAccess<ZoneLevelConfigs, Key> LevelConfig { get; set; }
    public IZoneListReadAccess<ZoneConstructionConfig, Key> Constructions { get; set; }
    public IZoneListReadAccess<ZoneFootprintConfig, Key> Footprints { get; set; }
    public IZoneListReadAccess<ZoneCollectionConfig, Key> Collections { get; set; }
    public IZoneListReadAccess<ZoneProductionBuildingConfig, Key> ProductionBuildings { get; set; }
    /// <summary>
    /// The property name doesn't follow the record type here. Tables are created by type, so look
    /// at the type argument to find the records behind a property.
    /// </summary>
    public IZoneListReadAccess<ZoneConvertZoneTypeConfig, Key> UpgradableConfigs { get; set; }
    public IZoneListReadAccess<ZoneConversionBuildingConfig, Key> ConversionBuildings { get; set; }
    public IZoneListReadAccess<ZoneCollectableLootConfig, Key> CollectableLoot { get; set; }
    public IZoneListReadAccess<ZoneEnergyCostConfig, Key> EnergyCost { get; set; }
    public IZoneListReadAccess<ZoneMarketPriceConfig, Key> MarketPriceConfig { get; set; }
    public IZoneListReadAccess<ZoneEnergyConsumablesConfig, Key> EnergyConsumablesConfig { get; set; }
    public IZoneListReadAccess<ZoneRiftEnergyConsumablesConfig, Key> RiftEnergyConsumablesConfig { get; set; }
    public IZoneListReadAccess<ZoneAutoProductionConfig, Key> AutoProductionConfig { get; set; }
    public IZoneListReadAccess<ZoneMultiCollectableConfig, Key> MultiCollectableConfig { get; set; }
    public IZoneListReadAccess<ZoneMerchantBuildingConfig, Key> MerchantBuildingConfig { get; set; }
    public IZoneListReadAccess<ZoneNpcConfig, Key> NpcConfig { get; set; }
    /// <summary>
    /// Same record and key types as NpcConfig, so types alone can't tell the two apart. The
    /// constructor sets this one with BuildingType as the key.
    /// </summary>
    public IZoneListReadAccess<ZoneNpcConfig, Key> NpcConfigByBuilding { get; set; }
    public IZoneListReadAccess<ZoneAdventureNpcConfig, Key> AdventureNpcConfig { get; set; }
    public IZoneListReadAccess<ZoneSpecialOfferShopConfig, Key> SpecialShopOffers { get; set; }
    public IZoneListReadAccess<ZoneDynamiteConfig, Key> Dynamite { get; set; }
    public IZoneListReadAccess<ZoneCinematicConfig, Key> Cinematics { get; set; }
    public IZoneListReadAccess<ZoneChildOffsetConfig, Key> ChildOffsets { get; set; }
    public IZoneListReadAccess<ZoneLocalBranchConfig, Key> LocalBranches { get; set; }
    /// <summary>
    /// Second index over the records of LocalBranches, keyed by LocalBranchBuilding. Both are
    /// looked up with a Key, so passing the wrong kind of key compiles but searches the wrong
    /// index.
    /// </summary>
    public IZoneListReadAccess<ZoneLocalBranchConfig, Key> LocalBranchByBranch { get; set; }
    public IZoneListReadAccess<ZoneGiftConfig, Key> GiftConfig { get; set; }
    public IZoneListReadAccess<ZoneProcessSpeedBoostConfig, Key> ProcessSpeedBoosts { get; set; }
    public IZoneListReadAccess<ZoneProductionAmountBoostConfig, Key> ProductionAmountBoosts { get; set; }
    public IZoneListReadAccess<ZoneProductionAdditionalResourceBoostsConfig, Key> ProductionAdditionalResourceBoosts { get; set; }
    public IZoneListReadAccess<ZoneOrderRewardBoostConfig, Key> OrderRewardBoosts { get; set; }
    public IZoneListReadAccess<ZoneRecipeOrderConfig, Key> RecipeOrders { get; set; }
    public IZoneListReadAccess<ZoneAnimalEncounterConfig, Key> AnimalEncounters { get; set; }
    public IZoneListReadAccess<ZoneNpcHomeConfig, Key> NpcHomes { get; set; }
    public IZoneListReadAccess<ZoneBuddyDropBoostConfig, Key> BuddyDropBoosts { get; set; }
    public IZoneListReadAccess<ZoneStageResourceBoostConfig, Key> StageResourceBoosts { get; set; }
    public IZoneListReadAccess<ZoneOneTimeRewardConfig, Key> OneTimeRewards { get; set; }
    public IZoneListReadAccess<ZoneChestEventConfig, Key> ChestEvents { get; set; }
    public IZoneListReadAccess<ZoneLockableTreasureConfig, Key> LockableTreasures { get; set; }
    public IZoneListReadAccess<ZoneUpgradeCostConfig, Key> UpgradeCosts { get; set; }
    public IZoneListReadAccess<ZoneMultiProductionConfig, Key> MultiProductions { get; set; }
    public IZoneListReadAccess<ZoneLimitedAutoProductionBuildingConfig, Key> LimitedAutoProductionBuildings { get; set; }
    /// <summary>
    /// Computed from the pricing records and then copied, so a later change to a price doesn't
    /// reach this table.
    /// </summary>
    public IZoneListReadAccess<ZoneFragmentConfig, Key> Fragments { get; set; }
    public IZoneListReadAccess<ZoneNpcGachaConfig, Key> NpcGachaConfig { get; set; }
    public IZoneListReadAccess<ZoneNpcGachaPackConfig, Key> NpcGachaPackConfig { get; set; }
    public IZoneListReadAccess<ZonePityConfig, Key> PityConfig { get; set; }
    public IZoneListReadAccess<ZoneNpcGachaShardRarityConfig, Key> NpcGachaShardRarityConfig { get; set; }
    public IZoneListReadAccess<ZoneStageChallengeItemsConfig, Key> StageChallengeItems { get; set; }
    public IZoneListReadAccess<ZoneRandomRewardRollCountConfig, Key> RandomRewardRollCountConfigs { get; set; }
    public IZoneListReadAccess<ZoneWorldPuzzlePieceConfig, Key> WorldPuzzlePieces { get; set; }
    public IZoneListReadAccess<ZoneStageExitConfig, Key> StageExits { get; set; }
    public IZoneListReadAccess<ZoneCharacterCustomizationConfig, Key> CharacterCustomizations { get; set; }
    public IZoneListReadAccess<ZoneRiftBalancingConfig, Key> RiftBalancingGenerationConfigs { get; set; }
    public IZoneListReadAccess<ZoneRiftStageWorldObjectGenerationConfig, Key> RiftStageWorldObjectGenerationConfigs { get; set; }
    public IZoneListReadAccess<ZoneRiftBaseShapeGenerationConfig, Key> RiftBaseShapeGenerationConfigs { get; set; }
    public IZoneListReadAccess<ZoneRiftUnveilGenerationConfig, Key> RiftUnveilGenerationConfigs { get; set; }
    public IZoneListReadAccess<ZoneRiftThemeConfig, Key> RiftThemeConfigs { get; set; }
    /// <summary>
    /// Holds mission starter records, as the type argument shows, and is left to the reflection
    /// fill like its neighbours.
    /// </summary>
    public IZoneListReadAccess<ZoneRiftMissionStarterConfig, Key> RiftMissionConfigs { get; set; }
    public IZoneListReadAccess<ZoneOrderBoardConfig, Key> OrderBoardConfigs { get; set; }
    public IZoneListReadAccess<ZoneResourceFactoryConfig, Key> ResourceFactoryConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoBoardConfig, Key> MergeTwoBoardConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoBoardItemConfig, Key> MergeTwoBoardItemConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoProducerConfig, Key> MergeTwoProducerConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoCollectableConfig, Key> MergeTwoCollectableConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoCombinationConfig, Key> MergeTwoCombinationConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoTaskCollectionConfig, Key> MergeTwoTaskCollectionConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoWeightedLootTableConfig, Key> MergeTwoWeightedLootTableConfigs { get; set; }
    public IZoneListReadAccess<ZoneMergeTwoItemBubbleConfig, Key> MergeTwoItemBubbleConfigs { get; set; }
    public IZoneListReadAccess<ZoneDialogConfig, Key> DialogConfigs { get; set; }
}
