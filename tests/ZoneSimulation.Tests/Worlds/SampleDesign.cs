/*
 * Builds the smallest design that the tests share: a home stage, goods with their storage and
 * recipes, a few buildings, order boards and levels. Create writes out the values that matter,
 * lets SampleAnimals append its recipes, and has SampleState.FillLists replace the lists that are
 * still null. Each call returns new objects, so a World can add to its own design without changing
 * that of another test.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

internal static class SampleDesign
{
    /// <summary>
    /// Bounds both the level definitions and the player level configs, so the two lists cover the
    /// same levels 1 to 10.
    /// </summary>
    private const int MaxLevel = 10;

    public static ZoneConfigContainer Create()
    {
        var player = new ZonePlayerConfig
        {
            StageMetaConfig =
            [
                new()
                {
                    // The stage config below and the state in SampleState use the same id, which
                    // links the layout, the content and the saved stage.
                    StageId = EntityIdConstants.HomeStage,
                    Name = "Home",
                    Width = 40,
                    Height = 40,
                    BuildingGridWidth = 40,
                    BuildingGridHeight = 40,
                    StageType = ZoneStageType.Buildable,
                },
            ],
            StorageItemConfigs =
            [
                .. Stored(Key.Silo, Key.Wheat, Key.Corn),
                .. Stored(Key.Barn, Key.Milk, Key.Eggs, Key.Butter, Key.Dough, Key.WoodLogs, Key.Stones, Key.Plank),
            ],
            HardCurrencyConversion =
            [
                new() { ZoneType = Key.Wheat, ResourceConversionRate = 1, ResourceQuestsConversionRate = 1, BatchSize = 1 },
                new() { ZoneType = Key.SoftCurrency, ResourceConversionRate = 10, ResourceQuestsConversionRate = 10, BatchSize = 1 },
            ],
            RecipeConfigs =
            [
                Recipe(Key.Wheat, Key.FarmPlot, seconds: 60),
                Recipe(Key.Dough, Key.Bakery, seconds: 120, new ZoneIntData(Key.Wheat, 2)),
                Recipe(Key.Butter, Key.Dairy, seconds: 300, new ZoneIntData(Key.Milk, 3)),
            ],
            ProductionBuildingConfigs =
            [
                new() { BuildingType = Key.Bakery, InitialSlotAmount = 2, MaxSlotAmount = 4, SlotUnlockCost = [5, 10] },
                new() { BuildingType = Key.Dairy, InitialSlotAmount = 2, MaxSlotAmount = 4, SlotUnlockCost = [5, 10] },
            ],
            LimitedAutoProductionBuildingConfigs =
            [
                new() { BuildingType = Key.LP_CherryTree, LifeTimeProductionLimit = 4 },
                new() { BuildingType = Key.LP_PeachTree, LifeTimeProductionLimit = 4 },
            ],
            MultiProductionConfigs =
            [
                new() { EntityType = Key.LP_CherryTree, ProductionTimeInSeconds = 60 },
                new() { EntityType = Key.LP_PeachTree, ProductionTimeInSeconds = 60 },
            ],
            FootprintConfig =
            [
                Footprint(Key.Bakery, 4, 3),
                Footprint(Key.Dairy, 4, 4),
                Footprint(Key.FarmPlot, 2, 2),
                Footprint(Key.Deco_FlowerPotA3, 1, 1),
            ],
            MerchantBuildingConfigs =
                [new() { BuildingType = Key.GiftMerchant, OpenTimeSeconds = 60, Distributions = [new() { OfferTypes = [] }] }],
            OrderBoardConfigs = [Board(Key.Orderboard), Board(Key.RiftBuildingOrderBoard)],
            LevelConfigs = [new() { Target = Key.PlayerCharacter, levelDefinitions = [.. Levels().Select(Definition)] }],
            ZonePlayerLevelConfig =
                [.. Levels().Select(level => new ZonePlayerLevelConfig { PlayerLevel = level, MaxEnergy = 20, OrderSlots = 3 })],
            ZoneEnergyConfig = new() { EnergyFillDuration = 60, RiftEnergyFillDuration = 60, MergeTwoEnergyFillDuration = 60 },
            ZoneQuestsConfig = SampleState.FillLists(new ZoneQuestsConfig()),
            ZoneStageMilestonesConfig = SampleState.FillLists(new ZoneStageMilestonesConfig()),
            ZoneEventMilestonesConfig = SampleState.FillLists(new ZoneEventMilestonesConfig()),
            MarketChallengeEventConfig = new(),
        };

        // Must follow the initializer above, because it appends to RecipeConfigs, which FillLists
        // would only create later.
        SampleAnimals.AddTo(player);

        // FillLists doesn't descend into nested records, so the stage is filled on its own, like
        // the quest and milestone configs above. Tests rely on this when they add to lists such as
        // WorldPuzzles without creating them.
        var home = SampleState.FillLists(new ZoneStageConfig { StageId = EntityIdConstants.HomeStage, Name = "Home" });
        // The player state refers to its character by this same entity id.
        home.ZoneTypeConfigs.Add(new() { EntityId = EntityIdConstants.PlayerCharacter, ZoneType = Key.PlayerCharacter });
        return new ZoneConfigContainer([home], SampleState.FillLists(player), new ZoneGuildConfig());
    }

    private static IEnumerable<int> Levels() => Enumerable.Range(1, MaxLevel);

    /// <summary>
    /// The XP needed grows by 10 per level: 10 at level 1 and 100 at level 10.
    /// </summary>
    private static ZoneLevelDefinition Definition(int level) =>
        new() { Level = level, XpNeededForNextLevel = level * 10, LevelUpRewards = [new(Key.HardCurrency, 1)] };

    /// <summary>
    /// Gives one entry per item, so the silo's call with wheat and corn yields two entries that
    /// name the same building.
    /// </summary>
    private static IEnumerable<ZoneStorageItemConfig> Stored(Key building, params Key[] items) =>
        items.Select(item => new ZoneStorageItemConfig { ZoneType = item, StorageBuilding = building });

    /// <summary>
    /// Without ingredients, as for wheat, the params array is empty and not null. Each run yields
    /// one good; recipes with other amounts are built in SampleAnimals.
    /// </summary>
    private static ZoneRecipeConfig Recipe(Key good, Key location, int seconds, params ZoneIntData[] ingredients) => new()
    {
        ProducedGood = good,
        ProductionLocations = [location],
        Ingredients = ingredients,
        ProductionTime = seconds,
        ProducedGoodsAmount = 1,
    };

    private static ZoneFootprintConfig Footprint(Key type, int width, int height) =>
        new() { ZoneType = type, GridSizeX = width, GridSizeY = height, CanBeMoved = true, CanBeRemoved = true };

    private static ZoneOrderBoardConfig Board(Key type) =>
        new() { BuildingKey = type, CooldownSeconds = 60, TutorialOrders = [], OrdersByLevel = [new() { Orders = [.. Orders()] }] };

    /// <summary>
    /// The number of wheat drives the id, the demand and the reward: order 3 has id 270003, asks
    /// for 3 wheat and pays 30 soft currency. Both boards get orders with the same ids, but as
    /// separate objects, because each enumeration creates them anew.
    /// </summary>
    private static IEnumerable<ZoneOrderConfigData> Orders() => Enumerable.Range(1, 5).Select(wheat => new ZoneOrderConfigData
    {
        OrderId = new EntityId(270_000 + wheat),
        OrderType = ZoneOrderType.AutoGenerated,
        Stacks = [new(Key.Wheat, wheat)],
        Reward = [new(Key.SoftCurrency, 10 * wheat)],
        CanBeDeleted = true,
    });
}
