/*
 * Describes the game types that the tests can use and registers them with the process-wide tables
 * of the simulation. The Types table is the single source: Archetypes and Groups each regroup its
 * rows, one by archetype and one by group, and Load hands both results to the enum mapping. Load
 * runs as a module initializer, before other code of this assembly, so no test has to call it. It
 * also sets the JSON resolver and the enum names, which are static state as well. A new type
 * therefore needs only a row in the table.
 */
using System.Runtime.CompilerServices;
using Modules.ZoneSimulation.Json;
using Pallmere.Core.Json;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

/// <summary>The types that exist in tests. All tests share them, so types can only be added.</summary>
internal static class SampleTypes
{
    /// <summary>A small building that disappears when it is finished.</summary>
    public const Key Barricade = (Key)190_001;

    /// <summary>The boosts that characters get with their levels.</summary>
    public const Key QuickBaker = (Key)270_001, QuickerBaker = (Key)270_002, LuckyHand = (Key)270_003, ThriftyHand = (Key)270_004;

    /// <summary>
    /// Each row gives a type exactly one archetype and any number of groups, including none. Keep
    /// one row per type, because the regrouping below doesn't remove duplicates and a repeated row
    /// would list its key twice. Rows can share an archetype and differ only in their groups:
    /// LargeCampFire and Barricade are both mini projects, but only Barricade is in the group
    /// RemoveFinishedMiniProject. The merge items are spread in from MergeItems.All, so an item
    /// added there gets its row by itself. Crate isn't part of that list and has its own row,
    /// because its archetype is a different one.
    /// </summary>
    private static readonly (Key Type, ZoneArchetype Archetype, Group[] Groups)[] Types =
    [
        (Key.PlayerCharacter, ZoneArchetype.CharacterType, [Group.Player]),
        (Key.InventorNPC, ZoneArchetype.AdventureNpcType, [Group.NPC]),

        (Key.SoftCurrency, ZoneArchetype.CurrencyType, [Group.UserResources]),
        (Key.HardCurrency, ZoneArchetype.CurrencyType, [Group.UserResources]),
        (Key.Energy, ZoneArchetype.CurrencyType, [Group.UserResources]),
        (Key.CharacterXp, ZoneArchetype.CurrencyType, [Group.UserResources]),

        (Key.Wheat, ZoneArchetype.RecipeType, [Group.Goods, Group.Crops]),
        (Key.Corn, ZoneArchetype.RecipeType, [Group.Goods, Group.Crops]),
        (Key.Milk, ZoneArchetype.RecipeType, [Group.Goods]),
        (Key.Eggs, ZoneArchetype.RecipeType, [Group.Goods]),
        (Key.Butter, ZoneArchetype.RecipeType, [Group.Goods]),
        (Key.Dough, ZoneArchetype.RecipeType, [Group.Goods]),
        (Key.CowFood1Portion, ZoneArchetype.RecipeType, [Group.AnimalFeed]),
        (Key.ChickenFood1Portion, ZoneArchetype.RecipeType, [Group.AnimalFeed]),
        (Key.WoodLogs, ZoneArchetype.ResourceType, [Group.Resources]),
        (Key.Stones, ZoneArchetype.ResourceType, [Group.Resources]),
        (Key.Plank, ZoneArchetype.ResourceType, [Group.Resources]),

        (Key.Barn, ZoneArchetype.StorageType, [Group.Storage]),
        (Key.Silo, ZoneArchetype.StorageType, [Group.Storage]),
        (Key.Bakery, ZoneArchetype.ProductionBuilding, [Group.Buildings, Group.ProductionBuildings]),
        (Key.Dairy, ZoneArchetype.ProductionBuilding, [Group.Buildings, Group.ProductionBuildings]),
        (Key.FeedMill, ZoneArchetype.ProductionBuilding, [Group.Buildings, Group.ProductionBuildings]),
        (Key.Orderboard, ZoneArchetype.ServiceBuilding, [Group.Buildings, Group.ServiceBuildings]),
        (Key.FarmPlot, ZoneArchetype.FarmPlotType, [Group.FarmingBuildings]),
        (Key.NpcCabin, ZoneArchetype.NpcHomesType, []),
        (Key.Deco_FlowerPotA3, ZoneArchetype.Decoration, [Group.Decorations]),
        (Key.Treasure_ChestA1, ZoneArchetype.LockableTreasure, []),
        (Key.Treasure_ChestA3, ZoneArchetype.GiftableTreasure, []),

        (Key.Cow, ZoneArchetype.Animals, [Group.DomesticAnimals]),
        (Key.Chicken, ZoneArchetype.Animals, [Group.DomesticAnimals]),
        (Key.AnimalProductionBoost, ZoneArchetype.ProductionAmountBoost, []),

        (Key.CheatProcessSpeedBoost, ZoneArchetype.ProcessSpeedBoost, [Group.Booster]),
        (Key.CheatProductionAmountBoost, ZoneArchetype.ProductionAmountBoost, [Group.Booster]),
        (Key.MasonFriendshipProductionBoost, ZoneArchetype.OrderRewardBoost, [Group.Booster]),
        (Key.MasonBuddyDropBoost1, ZoneArchetype.BuddyDropBoost, [Group.Booster]),
        (Key.MasonBuddyDropBoost2, ZoneArchetype.BuddyDropBoost, [Group.Booster]),
        (Key.MasonBuddyDropBoost3, ZoneArchetype.BuddyDropBoost, [Group.Booster]),

        (Key.LongGrass, ZoneArchetype.Collectable, [Group.Collectables]),
        (Key.StoneMedium002, ZoneArchetype.Collectable, [Group.Collectables]),
        (Key.PineTreeSmall, ZoneArchetype.Collectable, [Group.Collectables]),
        (Key.DynamiteRegular, ZoneArchetype.DynamiteType, [Group.Dynamites]),
        (Key.QuestsFeature, ZoneArchetype.FeatureType, [Group.UnlockFeature]),
        (Key.IntroBusCinematic, ZoneArchetype.None, [Group.Cinematic]),
        (Key.Tut000Cinematic, ZoneArchetype.None, [Group.Cinematic]),
        (Key.StartIntroCinematic, ZoneArchetype.None, [Group.Cinematic]),
        (Key.FriendshipOrderIntro, ZoneArchetype.None, [Group.Cinematic]),
        (Key.HomeStageNpcHomesCinematic, ZoneArchetype.None, [Group.Cinematic]),
        (Key.FriendshipBuildingCinematic_completed, ZoneArchetype.None, [Group.Cinematic]),

        (Key.ProductionTime, ZoneArchetype.None, [Group.Time]),
        (Key.ConstructionTime, ZoneArchetype.None, [Group.Time]),
        (Key.Sun, ZoneArchetype.WeatherConditionType, [Group.WeatherCondition]),
        (Key.CheatOrderRewardBoost, ZoneArchetype.BoostType, []),
        (Key.StageResourceLootBoostMSE01, ZoneArchetype.StageResourceLootBoost, [Group.Booster]),
        (Key.MultiStageEventRankingPoints, ZoneArchetype.RankingPointsType, [Group.RankingPoints]),
        (Key.TileEventStar, ZoneArchetype.ResourceType, [Group.TileEventStageStar]),
        (Key.Hourglass, ZoneArchetype.MultiStageEventTaskBoardProgress, []),
        (Key.SpringChestEvent2022, ZoneArchetype.ChestEventProgress, []),
        (Key.Coupon, ZoneArchetype.GoldenPassEventProgress, []),
        (Key.EventPassProgressPoints, ZoneArchetype.EventPassEventProgress, []),
        (Key.LP_PlumTree, ZoneArchetype.LimitedProductionBuildingType, [Group.FragmentBuildings]),
        (Key.LP_PlumTree_Fragments, ZoneArchetype.FragmentType, []),
        (Key.OutfitSummer2022, ZoneArchetype.CharacterCustomization, [Group.Outfit]),
        (Key.InventorNPCShard, ZoneArchetype.NpcGachaShard, []),
        (Key.NpcGachaPackPremium, ZoneArchetype.NpcGachaPack, [Group.NpcGachaPacks]),
        (Key.MergeItem_P01_C01_01, ZoneArchetype.MergeTwoBoardItem, [Group.MergeTwoBoardItem]),
        .. MergeItems.All.Select(item => (item, ZoneArchetype.MergeTwoBoardItem, new[] { Group.MergeTwoBoardItem })),
        (MergeItems.Crate, ZoneArchetype.WeightedRewardsContainer, []),

        (Key.QuestTime, ZoneArchetype.None, [Group.Time]),
        (Key.OrderBoardVideoAdsFeature, ZoneArchetype.FeatureType, [Group.UnlockFeature]),
        (Key.VideoAdEnergyAlarmFeature, ZoneArchetype.FeatureType, [Group.UnlockFeature]),
        (Key.SkinTone01, ZoneArchetype.CharacterCustomization, [Group.SkinTone]),
        (Key.HairColorBlack, ZoneArchetype.CharacterCustomization, [Group.HairColor]),
        (Key.HairStyleBun, ZoneArchetype.CharacterCustomization, [Group.HairStyle]),
        (Key.FaceBold, ZoneArchetype.CharacterCustomization, [Group.Face]),
        (Key.OutfitApron, ZoneArchetype.CharacterCustomization, [Group.Outfit]),
        (Key.AnilaNPC, ZoneArchetype.CharacterType, [Group.NPC]),
        (Key.AnilaNPCShard, ZoneArchetype.NpcGachaShard, []),
        (Key.NpcGachaCommon, ZoneArchetype.NpcGachaShardRarity, []),
        (Key.NpcGachaRare, ZoneArchetype.NpcGachaShardRarity, []),
        (Key.NpcGachaPackDailyFree, ZoneArchetype.NpcGachaPack, [Group.NpcGachaPacks]),
        (Key.NpcGachaTutorialPack, ZoneArchetype.NpcGachaPack, [Group.NpcGachaPacks]),
        (QuickBaker, ZoneArchetype.ProcessSpeedBoost, [Group.NpcGachaBoost]),
        (QuickerBaker, ZoneArchetype.ProcessSpeedBoost, [Group.NpcGachaBoost]),
        (LuckyHand, ZoneArchetype.ProductionAmountBoost, [Group.NpcGachaBoost]),
        (ThriftyHand, ZoneArchetype.ProductionAdditionalResourceBoosts, [Group.NpcGachaBoost]),

        (Key.RedBerries, ZoneArchetype.MultiCollectable, []),
        (Key.Blocker1, ZoneArchetype.Blocker, []),
        (Key.Boulder, ZoneArchetype.Scenery, []),
        (Key.StoneStatue, ZoneArchetype.TotemPole, []),
        (Key.FrozenGate, ZoneArchetype.WorldPuzzlePieceType, []),
        (Key.SE_Summer2022, ZoneArchetype.StageExitType, []),
        (Key.QuestGotoLocation, ZoneArchetype.HintObject, []),
        (Key.RiftMissionStarter_1, ZoneArchetype.RiftMissionType, []),
        (Key.RiftSlot, ZoneArchetype.None, []),
        (Key.RiftTheme_Air, ZoneArchetype.RiftThemeType, []),
        (Key.RiftTheme_Earth, ZoneArchetype.RiftThemeType, []),
        (Key.RiftTheme_Fire, ZoneArchetype.RiftThemeType, []),
        (Key.IT_Bomb_Explorer2023, ZoneArchetype.ResourceType, [Group.TileEventTools]),
        (Key.EnergyPassRewardIncreaseStorageCap, ZoneArchetype.BoostType, []),
        (Key.GoldenPassRewardProductionSlot, ZoneArchetype.BoostType, []),
        (Key.BalloonBasket, ZoneArchetype.TeamTaskWorldObjectType, []),
        (Key.Treasure_VaseA1, ZoneArchetype.TreasureChest, []),
        (Key.ImpostorBuilding, ZoneArchetype.ImpostorTreasure, []),
        (Key.BT_MoonGarden_MSE1, ZoneArchetype.BuildableTreasure, []),
        (Key.LT_ChestNormal_ChestIncident2023, ZoneArchetype.ChestEncounter, []),
        (Key.BakeryNPC, ZoneArchetype.ProductionBuildingNpcType, []),
        (Key.GiftMerchant, ZoneArchetype.MerchantBuildingType, []),
        (Key.BoatSignboard, ZoneArchetype.BoatType, []),
        (Key.LargeCampFire, ZoneArchetype.MiniProject, []),
        (Barricade, ZoneArchetype.MiniProject, [Group.RemoveFinishedMiniProject]),
        (Key.EC_ScrapPile_C6S5, ZoneArchetype.EnergyConstructionType, []),
        (Key.Spring2022_EventBuilding, ZoneArchetype.ConversionBuilding, []),
        (Key.LP_Fountain_Spring2023, ZoneArchetype.StageResourceLootBoostBuildingType, []),
        (Key.PGB_Bakery, ZoneArchetype.ProgressionBuilding, []),
        (Key.AP_WaterWell, ZoneArchetype.AutoProduction, []),
        (Key.LP_CherryTree, ZoneArchetype.LimitedProductionBuildingType, []),
        (Key.LP_PeachTree, ZoneArchetype.UpgradeableLimitedProductionBuildingType, [Group.Upgradeable]),
        (Key.ResourceFactory, ZoneArchetype.ResourceFactoryType, []),
        (Key.BlueBerries, ZoneArchetype.ResourceFactoryCollectableType, [Group.ResourceFactoryItem]),
        (Key.ChickensFeedingSlot, ZoneArchetype.FeedingSlot, []),
        (Key.CowSpawnPoint, ZoneArchetype.SpawnPoint, []),
        (Key.AE_fox, ZoneArchetype.AnimalEncounter, []),
    ];

    // Names, classes and formats are shared by the whole process, so they are set before the first test can use them.
    [ModuleInitializer]
    internal static void Load()
    {
        // World.Snapshot and World.Reload go through StreamingJson, so Refuses, which compares
        // snapshots, and Replays, which also reloads them, depend on this resolver. An exception
        // anywhere in this method surfaces as a failed initialization of the whole module, so one
        // mistake in the table can make all tests of the assembly fail and not just those that use
        // the type. The method must stay static, without parameters and at least internal, or the
        // compiler rejects it as a module initializer.
        StreamingJson.Resolver = new(Utf8GeneratedResolver.Instance, EnumResolver.Instance, BuiltInResolver.Instance);
        // Maps each declared name to its value. Names are unique within an enum, so ToDictionary
        // can't meet a duplicate key, and two names for the same value would both get an entry.
        // Keys that exist only as a cast number, such as the merge items, have no declared name
        // and so are missing from this dictionary; they become known through the mapping in the
        // next step.
        GameEnum<Key>.Initialize(Enum.GetNames<Key>().ToDictionary(name => name, Enum.Parse<Key>));
        // Both lists are computed here, once per process, from the finished table. A row added to
        // the table at any place is picked up without a change here. The asset variations are an
        // empty list, since no row of the table describes one.
        new ZoneEnumsMapping { ArchetypeEntries = Archetypes(), GroupEntries = Groups(), AssetVariationEntries = [] }.Initialize();
    }

    /// <summary>
    /// Produces one entry per archetype that occurs in the table, with its keys in table order.
    /// Barn and Silo, for example, share StorageType and end up in a single entry with the keys
    /// Barn and Silo. ZoneArchetype.None is treated like the others, so the cinematics and time
    /// types are collected in an entry of their own. Here types.Key is the archetype that the rows
    /// were grouped by, not a game type.
    /// </summary>
    private static List<ArchetypeMappingEntry> Archetypes() =>
    [
        .. Types.GroupBy(type => type.Archetype, type => type.Type)
            .Select(types => new ArchetypeMappingEntry { ZoneType = types.Key, Keys = [.. types] }),
    ];

    /// <summary>
    /// A type can be in several groups, so each row is first flattened into one pair per group and
    /// the pairs are then collected by group. Wheat yields the pairs Goods with Wheat and Crops
    /// with Wheat, and so appears in both entries; the entry for Crops then holds Wheat and Corn. A
    /// row with no groups yields no pair and appears in no entry, and a group that no row names
    /// gets no entry at all, not an empty one.
    /// </summary>
    private static List<GroupMappingEntry> Groups() =>
    [
        .. Types.SelectMany(type => type.Groups.Select(group => (Group: group, type.Type)))
            .GroupBy(pair => pair.Group, pair => pair.Type)
            .Select(types => new GroupMappingEntry { ZoneType = types.Key, Keys = [.. types] }),
    ];
}
