namespace Pallmere.Pipeline;

/// <summary>Everything that a tool can change in the design, except stages, their objects and quests.</summary>
public interface IGameDesignWriteAccess
    : IZoneTypeDesignWriteAccess, IStandaloneConfigDesignWriteAccess, IEntityDesignWriteAccess, IListConfigDesignWriteAccess
{
    IZoneRecipesResolverWriteAccess Recipes { get; }

    void Save();
}

public interface IZoneTypeDesignWriteAccess
{
    IZoneListWriteAccess<ZoneFootprintConfig, Key> Footprints { get; }
    IZoneListWriteAccess<ZoneNpcHomeConfig, Key> NpcHomes { get; }
    IZoneListWriteAccess<ZoneProductionBuildingConfig, Key> ProductionBuildings { get; }
    IZoneListWriteAccess<ZoneConvertZoneTypeConfig, Key> UpgradableConfigs { get; }
    IZoneListWriteAccess<ZoneChildOffsetConfig, Key> ChildOffsets { get; }
    IZoneListWriteAccess<ZoneConversionBuildingConfig, Key> ConversionBuildings { get; }
    IZoneListWriteAccess<ZonePricingConfig, Key> Pricing { get; }
    IZoneListWriteAccess<ZoneUnlockConfig, Key> UnlocksByType { get; }
    IZoneListWriteAccess<ZoneEnergyCostConfig, Key> EnergyCost { get; }
    IZoneListWriteAccess<ZoneConstructionStepsConfig, Key> ConstructionSteps { get; }
    IZoneListWriteAccess<ZoneAutoProductionConfig, Key> AutoProductionConfig { get; }
    IZoneListWriteAccess<ZoneMerchantBuildingConfig, Key> MerchantBuildingConfig { get; }
    IZoneListWriteAccess<ZoneAnimalConfig, Key> Animal { get; }
    IZoneListWriteAccess<ZoneAnimalEncounterConfig, Key> AnimalEncounters { get; }
    IZoneListWriteAccess<ZoneConstructionConfig, Key> Constructions { get; }
    IZoneListWriteAccess<ZoneHardCurrencyConversionConfig, Key> HardCurrencyConversion { get; }
    IZoneListWriteAccess<ZoneStorageItemConfig, Key> StorageItem { get; }
    IZoneListWriteAccess<ZoneStorageItemBatchConfig, Key> StorageItemBatch { get; }
    IZoneListWriteAccess<ZoneMarketPriceConfig, Key> MarketPriceConfig { get; }
    IZoneListWriteAccess<ZoneCollectableLootConfig, Key> CollectableLoot { get; }
    IZoneListWriteAccess<ZoneLevelConfigs, Key> LevelConfigs { get; }
    IZoneListWriteAccess<ZoneNpcConfig, Key> NpcConfigs { get; }
    IZoneListWriteAccess<ZoneAdventureNpcConfig, Key> AdventureNpcConfigs { get; }
    IZoneListWriteAccess<ZoneNpcGachaConfig, Key> NpcGachaShardConfigs { get; }
    IZoneListWriteAccess<ZoneEnergyConsumablesConfig, Key> EnergyConsumables { get; }
    IZoneListWriteAccess<ZoneRandomRewardRollCountConfig, Key> RandomRewardRollCountConfigs { get; }
    IZoneListWriteAccess<ZoneLockableTreasureConfig, Key> LockableTreasureConfigs { get; }
    IZoneListWriteAccess<ZoneWorldPuzzlePieceConfig, Key> WorldPuzzlePieceConfigs { get; }
    IZoneListWriteAccess<ZoneStageExitConfig, Key> StageExitConfigs { get; }
    IZoneListWriteAccess<ZoneCharacterCustomizationConfig, Key> CharacterCustomizationConfigs { get; }
    IZoneListWriteAccess<ZoneRecipeOrderConfig, Key> RecipeOrdersConfigs { get; }
    IZoneListWriteAccess<ZoneLocalBranchConfig, Key> LocalBranchConfigs { get; }
    IZoneListWriteAccess<ZoneBuddyDropBoostConfig, Key> BuddyDropBoostConfigs { get; }
    IZoneListWriteAccess<ZoneProcessSpeedBoostConfig, Key> ProcessSpeedBoostConfigs { get; }
    IZoneListWriteAccess<ZoneProductionAmountBoostConfig, Key> ProductionAmountBoostConfigs { get; }
    IZoneListWriteAccess<ZoneOrderRewardBoostConfig, Key> OrderRewardBoostConfigs { get; }
    IZoneListWriteAccess<ZoneCollectionConfig, Key> CollectionConfigs { get; }
    IZoneListWriteAccess<ZoneSpecialOfferShopConfig, Key> SpecialOfferShopConfigs { get; }
    IZoneListWriteAccess<ZoneDynamiteConfig, Key> DynamiteConfigs { get; }
    IZoneListWriteAccess<ZoneChestEventConfig, Key> ChestEventConfigs { get; }
    IZoneListWriteAccess<ZoneUpgradeCostConfig, Key> UpgradeableBuildingCostConfigs { get; }
    IZoneListWriteAccess<ZoneMultiProductionConfig, Key> MultiProductionBuildingConfigs { get; }
    IZoneListWriteAccess<ZoneLimitedAutoProductionBuildingConfig, Key> LimitedAutoProductionBuildingConfigs { get; }
    IZoneListWriteAccess<ZoneGiftConfig, Key> GitfConfigs { get; }
    IZoneListWriteAccess<ZoneOneTimeRewardConfig, Key> OneTimeRewardConfigs { get; }
    IZoneListWriteAccess<ZoneStageChallengeItemsConfig, Key> StageChallengeItems { get; }
    IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsConfig, Key> ProductionAdditionalResourceBoostsConfigs { get; }
    IZoneListWriteAccess<ZoneNpcGachaPackConfig, Key> NpcGachaPackConfigs { get; }
    IZoneListWriteAccess<ZonePityConfig, Key> PityConfigs { get; }
    IZoneListWriteAccess<ZoneNpcGachaShardRarityConfig, Key> NpcGachaRarityConfigs { get; }
    IZoneListWriteAccess<ZoneRiftThemeConfig, Key> RiftThemeConfigs { get; }
    IZoneListWriteAccess<ZoneRiftMissionStarterConfig, Key> RiftMissionConfigs { get; }
    IZoneListWriteAccess<ZoneOrderBoardConfig, Key> OrderBoardConfigs { get; }
    IZoneListWriteAccess<ZoneStageResourceBoostConfig, Key> StageResourceBoostConfigs { get; }
    IZoneListWriteAccess<ZoneResourceFactoryConfig, Key> ResourceFactoryConfigs { get; }
}

public interface IStandaloneConfigDesignWriteAccess
{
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
    IZoneListWriteAccess<ZoneEndlessSaleConfig, EntityId> EndlessSaleConfigs { get; set; }
}

public interface IListConfigDesignWriteAccess
{
    IZoneListWriteAccess<ZonePlayerLevelConfig, int> PlayerLevelConfigs { get; }
    IZoneListWriteAccess<ZoneSkipTimeConfig, int> SkipTimeConfigs { get; }
    IZoneListWriteAccess<ZoneWeightTableConfig, string> WeightTables { get; }
}
