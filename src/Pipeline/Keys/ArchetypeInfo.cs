/*
 * Declares, as attributes on one static class, which config records belong to each zone archetype,
 * and offers the result at run time as a table. Each attribute names one archetype and its record
 * types. The table comes from GetRows, a partial method whose body is generated, and is built once
 * when the class is first used. DavoEnumMapping reads it to turn an archetype into the name of its
 * asset class, which it then searches for in the store. To change what an archetype consists of,
 * edit its attribute rather than the table.
 */
namespace Pallmere.Pipeline;

/// <summary>Lists the records that every key of the archetype has. An archetype without such an attribute has none.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
internal sealed class ComponentsAttribute(ZoneArchetype archetype, params Type[] records) : Attribute
{
    /// <summary>
    /// Names the archetype that the attribute describes. AllowMultiple lets a single class carry
    /// one attribute per archetype, but the compiler doesn't notice if two of them name the same
    /// one. Extend an archetype's existing attribute, therefore, instead of adding a second for it.
    /// </summary>
    public ZoneArchetype Archetype { get; } = archetype;

    /// <summary>
    /// Holds the types in the order written. Animals, for example, has five: construction, pricing,
    /// animal, footprint and unlock, while Blocker has just the footprint. Being listed matters for
    /// how ZoneKeyData treats a record. If the asset class implements IConfig for it, the record is
    /// a component: AddConfig replaces it through SetData, and RemoveConfig returns false. Other
    /// records live in OptionalConfigs, where they can be added and removed freely.
    /// </summary>
    public Type[] Records { get; } = records;
}

/// <summary>The asset class of each archetype. The classes are generated from these attributes.</summary>
[Components(ZoneArchetype.AdventureNpcType, typeof(ZoneLevelConfigs), typeof(ZoneNpcConfig), typeof(ZoneNpcGachaConfig),
    typeof(ZoneAdventureNpcConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.AnimalEncounter, typeof(ZoneFootprintConfig), typeof(ZoneAnimalEncounterConfig))]
[Components(ZoneArchetype.Animals, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneAnimalConfig),
    typeof(ZoneFootprintConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.AutoProduction, typeof(ZoneAutoProductionConfig), typeof(ZoneConstructionConfig), typeof(ZonePricingConfig),
    typeof(ZoneFootprintConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.Blocker, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.BoatType, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.BuddyDropBoost, typeof(ZoneBuddyDropBoostConfig))]
[Components(ZoneArchetype.BuildableTreasure, typeof(ZoneFootprintConfig), typeof(ZoneOneTimeRewardConfig))]
[Components(ZoneArchetype.CharacterCustomization, typeof(ZoneCharacterCustomizationConfig))]
[Components(ZoneArchetype.CharacterType, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.ChestEventType, typeof(ZoneChestEventConfig))]
[Components(ZoneArchetype.Collectable, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.CollectionItemType, typeof(ZoneStorageItemConfig))]
[Components(ZoneArchetype.CollectionType, typeof(ZoneCollectionConfig))]
[Components(ZoneArchetype.Consumable, typeof(ZoneStorageItemConfig), typeof(ZoneHardCurrencyConversionConfig),
    typeof(ZoneMarketPriceConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.ConversionBuilding, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig),
    typeof(ZoneConversionBuildingConfig), typeof(ZoneFootprintConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.Decoration, typeof(ZoneConstructionConfig), typeof(ZoneFootprintConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.DialogType, typeof(ZoneDialogConfig))]
[Components(ZoneArchetype.DynamiteType, typeof(ZoneStorageItemConfig), typeof(ZoneDynamiteConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.EnergyConstructionType, typeof(ZoneConstructionStepsConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.EnergyConsumableType, typeof(ZoneStorageItemConfig), typeof(ZoneHardCurrencyConversionConfig),
    typeof(ZoneMarketPriceConfig), typeof(ZoneEnergyConsumablesConfig), typeof(ZoneRiftEnergyConsumablesConfig),
    typeof(ZoneRecipeOrderConfig))]
[Components(ZoneArchetype.FarmPlotType, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.FeedingSlot, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.FragmentType, typeof(ZoneFragmentConfig))]
[Components(ZoneArchetype.GiftableTreasure, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.HintObject, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.LimitedProductionBuildingType, typeof(ZoneConvertZoneTypeConfig), typeof(ZoneConstructionConfig),
    typeof(ZonePricingConfig), typeof(ZoneFootprintConfig), typeof(ZoneMultiProductionConfig),
    typeof(ZoneLimitedAutoProductionBuildingConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.LockableTreasure, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneLockableTreasureConfig))]
[Components(ZoneArchetype.MerchantBuildingType, typeof(ZoneMerchantBuildingConfig), typeof(ZoneConstructionConfig),
    typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.MergeTwoBoard, typeof(ZoneMergeTwoBoardConfig))]
[Components(ZoneArchetype.MergeTwoBoardItem, typeof(ZoneMergeTwoBoardItemConfig))]
[Components(ZoneArchetype.MergeTwoBoardTaskCollection, typeof(ZoneMergeTwoTaskCollectionConfig))]
[Components(ZoneArchetype.MiniProject, typeof(ZoneConstructionStepsConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.MultiCollectable, typeof(ZoneMultiCollectableConfig), typeof(ZoneCollectableLootConfig),
    typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.NpcGachaPack, typeof(ZoneCollectableLootConfig), typeof(ZoneNpcGachaPackConfig))]
[Components(ZoneArchetype.NpcGachaShardRarity, typeof(ZoneNpcGachaShardRarityConfig))]
[Components(ZoneArchetype.NpcGiftType, typeof(ZoneStorageItemConfig), typeof(ZoneMarketPriceConfig), typeof(ZoneGiftConfig))]
[Components(ZoneArchetype.NpcHomesType, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneNpcHomeConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.OrderRewardBoost, typeof(ZoneOrderRewardBoostConfig))]
[Components(ZoneArchetype.PityType, typeof(ZonePityConfig))]
[Components(ZoneArchetype.ProcessSpeedBoost, typeof(ZoneProcessSpeedBoostConfig))]
[Components(ZoneArchetype.ProductionAdditionalResourceBoosts, typeof(ZoneProductionAdditionalResourceBoostsConfig))]
[Components(ZoneArchetype.ProductionAmountBoost, typeof(ZoneProductionAmountBoostConfig))]
[Components(ZoneArchetype.ProductionBuilding, typeof(ZoneProductionBuildingConfig), typeof(ZoneConstructionConfig),
    typeof(ZonePricingConfig), typeof(ZoneFootprintConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.ProductionBuildingNpcType, typeof(ZoneNpcConfig), typeof(ZoneNpcGachaConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.ProgressionBuilding, typeof(ZoneConstructionLevelsWithStepsConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.RecipeType, typeof(ZoneStorageItemConfig), typeof(ZoneHardCurrencyConversionConfig),
    typeof(ZoneMarketPriceConfig), typeof(ZoneRecipeOrderConfig))]
[Components(ZoneArchetype.ResourceFactoryCollectableType, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig),
    typeof(ZoneRecipeOrderConfig))]
[Components(ZoneArchetype.ResourceFactoryType, typeof(ZoneConstructionConfig), typeof(ZonePricingConfig), typeof(ZoneChildOffsetConfig),
    typeof(ZoneFootprintConfig), typeof(ZoneResourceFactoryConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.ResourceType, typeof(ZoneStorageItemConfig), typeof(ZoneHardCurrencyConversionConfig),
    typeof(ZoneMarketPriceConfig))]
[Components(ZoneArchetype.RiftBalancingConfigType, typeof(ZoneRiftBalancingConfig))]
[Components(ZoneArchetype.RiftMissionType, typeof(ZoneFootprintConfig), typeof(ZoneRiftMissionStarterConfig))]
[Components(ZoneArchetype.RiftThemeType, typeof(ZoneRiftThemeConfig))]
[Components(ZoneArchetype.Scenery, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.ServiceBuilding, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.SpawnPoint, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.StageChallenges, typeof(ZoneStageChallengeItemsConfig))]
[Components(ZoneArchetype.StageExitType, typeof(ZoneFootprintConfig), typeof(ZoneStageExitConfig))]
[Components(ZoneArchetype.StageResourceLootBoost, typeof(ZoneStageResourceBoostConfig))]
[Components(ZoneArchetype.StageResourceLootBoostBuildingType, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.TeamTaskWorldObjectType, typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.TotemPole, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.TreasureChest, typeof(ZoneCollectableLootConfig), typeof(ZoneFootprintConfig))]
[Components(ZoneArchetype.UpgradeableLimitedProductionBuildingType, typeof(ZoneConvertZoneTypeConfig), typeof(ZoneConstructionConfig),
    typeof(ZonePricingConfig), typeof(ZoneFootprintConfig), typeof(ZoneUpgradeCostConfig), typeof(ZoneMultiProductionConfig),
    typeof(ZoneLimitedAutoProductionBuildingConfig), typeof(ZoneUnlockConfig))]
[Components(ZoneArchetype.WeightedLootTable, typeof(ZoneMergeTwoWeightedLootTableConfig))]
[Components(ZoneArchetype.WeightedRewardsContainer, typeof(ZoneCollectableLootConfig))]
[Components(ZoneArchetype.WorldPuzzlePieceType, typeof(ZoneFootprintConfig), typeof(ZoneWorldPuzzlePieceConfig))]
public static partial class ArchetypeInfo
{
    // Filled by the static initializer, so GetRows runs once, and an exception in it would surface
    // as a TypeInitializationException at each use of the class. Indexing with an archetype that
    // has no row throws KeyNotFoundException. ZoneKeyToArchetype.GetKeysInternal indexes it
    // without a check, so an archetype needs a row here before its keys can be listed. The
    // interface type keeps callers from changing the rows, which are shared by the whole process.
    public static readonly IReadOnlyDictionary<ZoneArchetype, Info> Map = GetRows();

    // A partial method with a return value must have a body in another part of the class, so the
    // project doesn't compile until the generator has supplied one. C# leaves the order of static
    // initializers across the parts of a class undefined. As this method runs inside such an
    // initializer, its body can't rely on static fields that are declared in another part.
    private static partial Dictionary<ZoneArchetype, Info> GetRows();

    // One row of the table: the asset class of an archetype and the types of its records. The
    // store is searched with the short name of DataType, as "t:" followed by that name, so
    // renaming the class changes the search as well. As a record, Info has value equality, but
    // ordinary lists and arrays compare by reference. Two rows with the same types in separate
    // lists are therefore not equal.
    public sealed record Info(Type DataType, IReadOnlyList<Type> ConfigTypes);
}
