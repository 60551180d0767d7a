/*
 * Provides the design tables that are keyed by a type key. Each getter builds its table on first
 * access with Table, stores it in the property's own backing field and returns that same object
 * from then on. The lambda picks the key from a record, and the ref argument names the list in
 * _player that holds the records. Tables are independent, so reading one doesn't build another.
 * Some lists feed two tables with different keys. To add a table, add a list field to the player
 * config and a property here with the fitting key.
 */
namespace Modules.ZoneSimulation;

public abstract partial class JsonDesignAccess
{
    /// <summary>
    /// The argument is passed by ref, so the config member has to be a field. An ordinary property
    /// wouldn't compile here. The first read builds the table; the second finds the backing field
    /// set and skips the call.
    /// </summary>
    public IZoneListReadAccess<ZoneConstructionStepsConfig, Key> ConstructionSteps =>
        field ??= Table(x => x.ZoneType, ref _player.ConstructionStepsConfigs);
    /// <summary>
    /// Levels with steps, plain steps and Constructions come from three lists with the same kind of
    /// key. What is known about one building type has to be collected from all three.
    /// </summary>
    public IZoneListReadAccess<ZoneConstructionLevelsWithStepsConfig, Key> ConstructionLevelsWithStepsConfig =>
        field ??= Table(x => x.ZoneType, ref _player.ConstructionLevelsWithStepsConfig);
    public IZoneListReadAccess<ZonePricingConfig, Key> Pricing => field ??= Table(x => x.ZoneType, ref _player.Pricing);
    public IZoneListReadAccess<ZoneStorageItemConfig, Key> StorageItem => field ??= Table(x => x.ZoneType, ref _player.StorageItemConfigs);
    /// <summary>
    /// The key is the type of the batch, not of an item inside it, so a lookup with a plain storage
    /// item's type belongs in StorageItem.
    /// </summary>
    public IZoneListReadAccess<ZoneStorageItemBatchConfig, Key> StorageItemBatches =>
        field ??= Table(x => x.BatchItemType, ref _player.StorageItemBatchesConfigs);
    public IZoneListReadAccess<ZoneAnimalConfig, Key> Animal => field ??= Table(x => x.Animal, ref _player.AnimalConfig);
    public IZoneListReadAccess<ZoneHardCurrencyConversionConfig, Key> HardCurrencyConversion =>
        field ??= Table(x => x.ZoneType, ref _player.HardCurrencyConversion);
    /// <summary>
    /// The key is the record's Target, the thing that the levels apply to.
    /// </summary>
    public IZoneListReadAccess<ZoneLevelConfigs, Key> LevelConfig => field ??= Table(x => x.Target, ref _player.LevelConfigs);
    public IZoneListReadAccess<ZoneConstructionConfig, Key> Constructions =>
        field ??= Table(x => x.ZoneType, ref _player.ConstructionConfigs);
    public IZoneListReadAccess<ZoneFootprintConfig, Key> Footprints => field ??= Table(x => x.ZoneType, ref _player.FootprintConfig);
    /// <summary>
    /// CollectionId is a Key in spite of its name. Most other members ending in Id in this class
    /// select an EntityId.
    /// </summary>
    public IZoneListReadAccess<ZoneCollectionConfig, Key> Collections =>
        field ??= Table(x => x.CollectionId, ref _player.CollectionConfigs);
    /// <summary>
    /// Production settings are spread over several tables: this one, AutoProductionConfig,
    /// LimitedAutoProductionBuildings and MultiProductions. Each has its own list, so a building
    /// found here needn't have an entry in the others.
    /// </summary>
    public IZoneListReadAccess<ZoneProductionBuildingConfig, Key> ProductionBuildings =>
        field ??= Table(x => x.BuildingType, ref _player.ProductionBuildingConfigs);
    /// <summary>
    /// Keyed by the building that is converted or upgraded by the record's BuildingType, while the
    /// costs are in UpgradeCosts under EntityType.
    /// </summary>
    public IZoneListReadAccess<ZoneConvertZoneTypeConfig, Key> UpgradableConfigs =>
        field ??= Table(x => x.BuildingType, ref _player.UpgradableConfigs);
    public IZoneListReadAccess<ZoneConversionBuildingConfig, Key> ConversionBuildings =>
        field ??= Table(x => x.ZoneType, ref _player.ConversionBuildings);
    public IZoneListReadAccess<ZoneCollectableLootConfig, Key> CollectableLoot =>
        field ??= Table(x => x.CollectableType, ref _player.CollectableLootConfig);
    /// <summary>
    /// This Id is a type key, unlike the Id of LevelBasedItems and LevelBasedAmounts, which is an
    /// entity id.
    /// </summary>
    public IZoneListReadAccess<ZoneEnergyCostConfig, Key> EnergyCost => field ??= Table(x => x.Id, ref _player.EnergyCosts);
    public IZoneListReadAccess<ZoneMarketPriceConfig, Key> MarketPriceConfig =>
        field ??= Table(x => x.ZoneType, ref _player.MarketPriceConfigs);
    /// <summary>
    /// Consumables for normal energy and for rift energy have the same key member but separate
    /// lists. An item that should count for both needs a record in each.
    /// </summary>
    public IZoneListReadAccess<ZoneEnergyConsumablesConfig, Key> EnergyConsumablesConfig =>
        field ??= Table(x => x.ConsumableType, ref _player.EnergyConsumablesConfig);
    public IZoneListReadAccess<ZoneRiftEnergyConsumablesConfig, Key> RiftEnergyConsumablesConfig =>
        field ??= Table(x => x.ConsumableType, ref _player.RiftEnergyConsumablesConfig);
    public IZoneListReadAccess<ZoneAutoProductionConfig, Key> AutoProductionConfig =>
        field ??= Table(x => x.BuildingType, ref _player.AutoProductionConfigs);
    /// <summary>
    /// Shares its key member with CollectableLoot but reads another list, so the two can be looked
    /// up with the same key and give different records.
    /// </summary>
    public IZoneListReadAccess<ZoneMultiCollectableConfig, Key> MultiCollectableConfig =>
        field ??= Table(x => x.CollectableType, ref _player.MultiCollectableConfigs);
    public IZoneListReadAccess<ZoneMerchantBuildingConfig, Key> MerchantBuildingConfig =>
        field ??= Table(x => x.BuildingType, ref _player.MerchantBuildingConfigs);
    /// <summary>
    /// This table and NpcConfigByBuilding read the same list. A record with NPC type N and building
    /// type B is found here under N and there under B.
    /// </summary>
    public IZoneListReadAccess<ZoneNpcConfig, Key> NpcConfig => field ??= Table(x => x.NpcType, ref _player.NpcConfig);
    /// <summary>
    /// Reads the same records as NpcConfig but by building, so code that starts from a building
    /// needn't search the list. A new or changed NPC record concerns both tables.
    /// </summary>
    public IZoneListReadAccess<ZoneNpcConfig, Key> NpcConfigByBuilding => field ??= Table(x => x.BuildingType, ref _player.NpcConfig);
    /// <summary>
    /// Adventure NPCs have their own list and record type, so a lookup in NpcConfig doesn't cover
    /// them.
    /// </summary>
    public IZoneListReadAccess<ZoneAdventureNpcConfig, Key> AdventureNpcConfig =>
        field ??= Table(x => x.NpcType, ref _player.AdventureNpcConfig);
    public IZoneListReadAccess<ZoneSpecialOfferShopConfig, Key> SpecialShopOffers =>
        field ??= Table(x => x.ZoneType, ref _player.SpecialShopOffers);
    public IZoneListReadAccess<ZoneDynamiteConfig, Key> Dynamite => field ??= Table(x => x.DynamiteType, ref _player.DynamiteConfig);
    /// <summary>
    /// Keyed by the cinematic itself. Story quests link to cinematics by quest id in
    /// QuestsReferencedCinematics.
    /// </summary>
    public IZoneListReadAccess<ZoneCinematicConfig, Key> Cinematics => field ??= Table(x => x.Cinematic, ref _player.CinematicConfig);
    public IZoneListReadAccess<ZoneChildOffsetConfig, Key> ChildOffsets => field ??= Table(x => x.ZoneType, ref _player.ChildOffsetConfig);
    /// <summary>
    /// Goes from a main building to its branch record. With main building M and branch building B
    /// in one record, M finds it here and B finds it in LocalBranchByBranch.
    /// </summary>
    public IZoneListReadAccess<ZoneLocalBranchConfig, Key> LocalBranches =>
        field ??= Table(x => x.MainBuilding, ref _player.LocalBranchConfig);
    /// <summary>
    /// The reverse direction of LocalBranches over the same list, for code that has the branch and
    /// needs its main building.
    /// </summary>
    public IZoneListReadAccess<ZoneLocalBranchConfig, Key> LocalBranchByBranch =>
        field ??= Table(x => x.LocalBranchBuilding, ref _player.LocalBranchConfig);
    public IZoneListReadAccess<ZoneGiftConfig, Key> GiftConfig => field ??= Table(x => x.GiftType, ref _player.GiftConfig);
    /// <summary>
    /// Each kind of boost has its own list. A type that boosts both speed and amount has a record
    /// here and another in ProductionAmountBoosts, and a reader has to look in both.
    /// </summary>
    public IZoneListReadAccess<ZoneProcessSpeedBoostConfig, Key> ProcessSpeedBoosts =>
        field ??= Table(x => x.ZoneType, ref _player.ProcessSpeedBoostConfig);
    public IZoneListReadAccess<ZoneProductionAmountBoostConfig, Key> ProductionAmountBoosts =>
        field ??= Table(x => x.ZoneType, ref _player.ProductionAmountBoostConfig);
    public IZoneListReadAccess<ZoneProductionAdditionalResourceBoostsConfig, Key> ProductionAdditionalResourceBoosts =>
        field ??= Table(x => x.ZoneType, ref _player.ProductionAdditionalResourceBoostConfig);
    public IZoneListReadAccess<ZoneOrderRewardBoostConfig, Key> OrderRewardBoosts =>
        field ??= Table(x => x.ZoneType, ref _player.OrderRewardBoostConfig);
    /// <summary>
    /// Holds the order settings for a recipe type. The recipes themselves come from Recipes, which
    /// has its own resolver.
    /// </summary>
    public IZoneListReadAccess<ZoneRecipeOrderConfig, Key> RecipeOrders =>
        field ??= Table(x => x.RecipeType, ref _player.RecipeOrderConfig);
    public IZoneListReadAccess<ZoneAnimalEncounterConfig, Key> AnimalEncounters =>
        field ??= Table(x => x.ZoneType, ref _player.AnimalEncounterConfig);
    /// <summary>
    /// The key is the type of the home, not of the NPC that lives there.
    /// </summary>
    public IZoneListReadAccess<ZoneNpcHomeConfig, Key> NpcHomes => field ??= Table(x => x.NpcHomeType, ref _player.NpcHomes);
    public IZoneListReadAccess<ZoneBuddyDropBoostConfig, Key> BuddyDropBoosts =>
        field ??= Table(x => x.ZoneType, ref _player.BuddyDropBoostConfig);
    /// <summary>
    /// Keyed by BoostType, while the other boost tables use the record's ZoneType.
    /// </summary>
    public IZoneListReadAccess<ZoneStageResourceBoostConfig, Key> StageResourceBoosts =>
        field ??= Table(x => x.BoostType, ref _player.StageResourceBoostConfigs);
    public IZoneListReadAccess<ZoneOneTimeRewardConfig, Key> OneTimeRewards => field ??= Table(x => x.ZoneType, ref _player.OneTimeRewards);
    /// <summary>
    /// Finds chest events by type. ChestEventsById reads the same list by container id, so a record
    /// has to carry both keys to be found both ways.
    /// </summary>
    public IZoneListReadAccess<ZoneChestEventConfig, Key> ChestEvents => field ??= Table(x => x.ZoneType, ref _player.ChestEventConfigs);
    public IZoneListReadAccess<ZoneLockableTreasureConfig, Key> LockableTreasures =>
        field ??= Table(x => x.TreasureType, ref _player.LockableTreasureConfigs);
    public IZoneListReadAccess<ZoneUpgradeCostConfig, Key> UpgradeCosts =>
        field ??= Table(x => x.EntityType, ref _player.UpgradeCostConfigs);
    public IZoneListReadAccess<ZoneMultiProductionConfig, Key> MultiProductions =>
        field ??= Table(x => x.EntityType, ref _player.MultiProductionConfigs);
    public IZoneListReadAccess<ZoneLimitedAutoProductionBuildingConfig, Key> LimitedAutoProductionBuildings =>
        field ??= Table(x => x.BuildingType, ref _player.LimitedAutoProductionBuildingConfigs);
    /// <summary>
    /// The selected member is itself called Key, like its type.
    /// </summary>
    public IZoneListReadAccess<ZoneFragmentConfig, Key> Fragments => field ??= Table(x => x.Key, ref _player.FragmentConfig);
    /// <summary>
    /// Gacha data is split by subject: this table is keyed by NPC, NpcGachaPackConfig by the type
    /// of the pack and NpcGachaShardRarityConfig by rarity. A change for a whole rarity belongs in
    /// the last one.
    /// </summary>
    public IZoneListReadAccess<ZoneNpcGachaConfig, Key> NpcGachaConfig => field ??= Table(x => x.NpcType, ref _player.NpcGachaConfig);
    public IZoneListReadAccess<ZoneNpcGachaPackConfig, Key> NpcGachaPackConfig =>
        field ??= Table(x => x.ZoneType, ref _player.NpcGachaPackConfig);
    public IZoneListReadAccess<ZonePityConfig, Key> PityConfig => field ??= Table(x => x.ZoneType, ref _player.PityConfig);
    public IZoneListReadAccess<ZoneNpcGachaShardRarityConfig, Key> NpcGachaShardRarityConfig =>
        field ??= Table(x => x.RarityType, ref _player.NpcGachaShardRarityConfig);
    /// <summary>
    /// Keyed by the challenge's type key. StageChallenges in the stage design uses entity ids
    /// instead.
    /// </summary>
    public IZoneListReadAccess<ZoneStageChallengeItemsConfig, Key> StageChallengeItems =>
        field ??= Table(x => x.ChallengeKey, ref _player.StageChallengeItems);
    public IZoneListReadAccess<ZoneRandomRewardRollCountConfig, Key> RandomRewardRollCountConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RandomRewardRollCountConfigs);
    /// <summary>
    /// Holds the pieces by their own type. The puzzles come from the stage design as WorldPuzzles,
    /// also with a type key, so take care not to mix up the two keys.
    /// </summary>
    public IZoneListReadAccess<ZoneWorldPuzzlePieceConfig, Key> WorldPuzzlePieces =>
        field ??= Table(x => x.ZoneType, ref _player.WorldPuzzlePieceConfigs);
    public IZoneListReadAccess<ZoneStageExitConfig, Key> StageExits => field ??= Table(x => x.ZoneType, ref _player.StageExitConfigs);
    public IZoneListReadAccess<ZoneCharacterCustomizationConfig, Key> CharacterCustomizations =>
        field ??= Table(x => x.ZoneType, ref _player.CharacterCustomizationConfigs);
    /// <summary>
    /// Rift generation draws on separate lists for balancing, world objects, base shapes, unveiling
    /// and themes. They all select ZoneType, so the compiler accepts a key meant for one table in
    /// another.
    /// </summary>
    public IZoneListReadAccess<ZoneRiftBalancingConfig, Key> RiftBalancingGenerationConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RiftBalancingGenerationConfig);
    public IZoneListReadAccess<ZoneRiftStageWorldObjectGenerationConfig, Key> RiftStageWorldObjectGenerationConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RiftStageWorldObjectGenerationConfig);
    public IZoneListReadAccess<ZoneRiftBaseShapeGenerationConfig, Key> RiftBaseShapeGenerationConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RiftBaseShapeGenerationConfig);
    public IZoneListReadAccess<ZoneRiftUnveilGenerationConfig, Key> RiftUnveilGenerationConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RiftUnveilGenerationConfig);
    public IZoneListReadAccess<ZoneRiftThemeConfig, Key> RiftThemeConfigs => field ??= Table(x => x.ZoneType, ref _player.RiftThemeConfigs);
    /// <summary>
    /// Holds the mission starters by type. The settings a quest has for a rift mission are in
    /// QuestRiftMissionSettings, by quest id.
    /// </summary>
    public IZoneListReadAccess<ZoneRiftMissionStarterConfig, Key> RiftMissionConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.RiftMissionConfigs);
    public IZoneListReadAccess<ZoneOrderBoardConfig, Key> OrderBoardConfigs =>
        field ??= Table(x => x.BuildingKey, ref _player.OrderBoardConfigs);
    public IZoneListReadAccess<ZoneResourceFactoryConfig, Key> ResourceFactoryConfigs =>
        field ??= Table(x => x.BuildingType, ref _player.ResourceFactoryConfigs);
    /// <summary>
    /// The merge-two tables follow the same pattern as the others. The shop is the exception: it is
    /// a single record, MergeTwoShopConfig, and needs no key.
    /// </summary>
    public IZoneListReadAccess<ZoneMergeTwoBoardConfig, Key> MergeTwoBoardConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoBoardConfigs);
    public IZoneListReadAccess<ZoneMergeTwoBoardItemConfig, Key> MergeTwoBoardItemConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoBoardItemConfigs);
    public IZoneListReadAccess<ZoneMergeTwoProducerConfig, Key> MergeTwoProducerConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoProducerConfig);
    public IZoneListReadAccess<ZoneMergeTwoCollectableConfig, Key> MergeTwoCollectableConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoCollectableConfig);
    /// <summary>
    /// Keyed by Item, the item being combined, while the other merge-two tables use ZoneType.
    /// </summary>
    public IZoneListReadAccess<ZoneMergeTwoCombinationConfig, Key> MergeTwoCombinationConfigs =>
        field ??= Table(x => x.Item, ref _player.MergeTwoCombinationConfig);
    public IZoneListReadAccess<ZoneMergeTwoTaskCollectionConfig, Key> MergeTwoTaskCollectionConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoTaskCollectionConfigs);
    public IZoneListReadAccess<ZoneMergeTwoWeightedLootTableConfig, Key> MergeTwoWeightedLootTableConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoWeightedLootTableConfigs);
    public IZoneListReadAccess<ZoneMergeTwoItemBubbleConfig, Key> MergeTwoItemBubbleConfigs =>
        field ??= Table(x => x.ZoneType, ref _player.MergeTwoItemBubbleConfigs);
    /// <summary>
    /// Keyed by the dialog. QuestDialogs goes from a quest id to its dialog data.
    /// </summary>
    public IZoneListReadAccess<ZoneDialogConfig, Key> DialogConfigs => field ??= Table(x => x.Dialog, ref _player.DialogConfigs);
}
