/*
 * Supplies a complete set of settings for the stage generator and a method that runs it with them.
 * Generate passes the public settings on, together with three private views that give the
 * generator access to footprints, loot and energy costs by key. The stage follows from the seed
 * and size, since all other arguments are fixed. The lists are static and shared by all callers,
 * so a test must not change them. SizeOf helps to check a result, as it gives the cells that a
 * placed object covers.
 */
using Modules.GameEnums;
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Config;
using Modules.ZoneSimulation.Config.Quests;
using Modules.ZoneSimulation.Data;
using Modules.ZoneSimulation.Ids;
using Modules.ZoneSimulation.Logic.Collections;
using Modules.ZoneSimulation.Logic.Collections.SingleContainers;
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

/// <summary>The settings of a normal rift with the size and variety that the game uses.</summary>
public static class SampleRift
{
    public const int Width = 120;
    public const int Height = 120;

    private const Key Bush = Key.LongGrass;
    private const Key Tree = Key.PineTreeSmall;
    private const Key Rock = Key.StoneMedium002;
    private const Key Boulder = Key.Blocker1;
    private const Key Treasure = Key.Treasure_ChestA1;
    private const Key Flask = Key.RiftEnergy;
    private const Key Chest = Key.LT_ChestLargeLocked_Fall2022;
    private const Key ChestKey = Key.IT_ChestKey_Fall2022;
    private const Key Statue = Key.Deco_FlowerPotA3;

    /// <summary>
    /// One mission of each difficulty is asked for. The number of tasks is smaller than the length
    /// of Tasks, so the generator has to choose among them.
    /// </summary>
    public static readonly ZoneRiftBalancingConfig Balancing = new()
    {
        RiftAreaCount = 14,
        RiftPlayableAreaPercentage = 45,
        RiftMissions = [ZoneRiftMissionDifficulty.Easy, ZoneRiftMissionDifficulty.Medium, ZoneRiftMissionDifficulty.Hard],
        EasyMissionTargetDistances = [0.3f, 0.4f, 0.5f],
        MediumMissionTargetDistances = [0.5f, 0.6f, 0.7f],
        HardMissionTargetDistances = [0.8f, 0.9f, 1f],
        MissionTargetDistanceRandomRange = 0.05f,
        MissionTargetMinDistance = 0.15f,
        RiftTaskCount = 2,
        RiftTaskTargetEnergy = 50,
        MinLockedChests = 1,
        MaxLockedChests = 2,
        MinLockedChestKeys = 1,
        MaxLockedChestKeys = 2,
        MinLockedChestKeyDistance = 0.3f,
        MaxLockedChestKeyDistance = 0.9f,
        MinTreasurePockets = 1,
        MaxTreasurePockets = 3,
        RiftEnergyTreasureCount = 3,
        TreasureInUnveilGroupChance = 15,
    };

    public static readonly ZoneRiftBaseShapeGenerationConfig BaseShape = new()
    {
        MinSize = 5,
        MaxSize = 14,
        MaxDistance = 1f,
        EdgeDistanceX = 6f,
        EdgeDistanceY = 6f,
        SimulationSteps = 40,
        PathfindingDistanceScale = 0.5f,
        AliveWidth = 8,
        FixedAliveLineWidth = 4,
        CellularSteps = 4,
        InnerAliveCircle = 0.75f,
        DeathLimit = 4,
        BirthLimit = 5,
        RemoveNonWalkableIslands = true,
    };

    public static readonly ZoneRiftUnveilGenerationConfig Unveil = new()
    {
        UnveilSeedSpacing = 18,
        MainPathSegmentWidth = 16,
        MainPathWidth = 9,
        MinFenceLength = 6f,
        MaxFenceLength = 14f,
        FencePushSteps = 5,
        FloodUnveilFenceConnections = true,
        FloodUnveilCombineSmallFences = true,
    };

    /// <summary>
    /// Weights are relative to the sum of their list: bushes have 3 of 4 at the fences, and trees 4
    /// of 8 in the areas. All three sizes of rift energy use the same flask, so a result can't tell
    /// them apart by type.
    /// </summary>
    public static readonly ZoneRiftStageWorldObjectGenerationConfig StageObjects = new()
    {
        FenceOptions = [Weighted(Bush, 3), Weighted(Rock, 1)],
        AreaOptions = [Weighted(Tree, 4, spacing: 1), Weighted(Boulder, 2, spacing: 1), Weighted(Bush, 2)],
        TreasureOptions = [Weighted(Treasure, 1)],
        SmallRiftEnergyOption = new(Flask, 0, 0),
        MediumRiftEnergyOption = new(Flask, 0, 0),
        LargeRiftEnergyOption = new(Flask, 0, 0),
        LockedChestOptions = [Weighted(Chest, 1, spacing: 1), Weighted(Chest, 1, spacing: 1)],
        LockedChestKeyOption = new(ChestKey, 0, 0),
        TreasurePocketOptions = [new([new(Treasure, 0, 0), new(Treasure, 0, 0)], 1)],
    };

    /// <summary>
    /// Gives three quests to each difficulty, with condition types 0 to 2. For example, i = 5 gives
    /// the id 105, difficulty 5 / 3 = 1 and condition 5 % 3 = 2.
    /// </summary>
    public static readonly List<QuestRiftMissionConfig> Missions =
        [.. Enumerable.Range(0, 9).Select(i => new QuestRiftMissionConfig
        {
            QuestId = new EntityId(100 + i),
            Difficulty = (ZoneRiftMissionDifficulty)(i / 3),
            ConditionType = i % 3,
            RequiredStageObjects = [new(Statue, 1, 0)],
        })];

    public static readonly List<ZoneStageChallengeItemsConfig> Tasks =
    [
        new() { ChallengeKey = Key.QuestActionCollectItemFromProductionBuilding, Items = [Tree, Bush] },
        new() { ChallengeKey = Key.QuestActionCollectionConsumed, Items = [Rock, Boulder] },
        new() { ChallengeKey = Key.QuestActionOpenChests, Items = [Treasure] },
    ];

    /// <summary>
    /// A type that the settings or missions can place needs an entry here, because both the
    /// generator and SizeOf look up its size in this list.
    /// </summary>
    public static readonly List<ZoneFootprintConfig> Footprints =
    [
        Footprint(Bush, 1, 1), Footprint(Tree, 2, 2), Footprint(Rock, 2, 1), Footprint(Boulder, 3, 2), Footprint(Treasure, 2, 2),
        Footprint(Flask, 1, 1), Footprint(Chest, 4, 3), Footprint(ChestKey, 1, 1), Footprint(Statue, 3, 3),
    ];

    /// <summary>
    /// Must stay below Footprints. Static fields are initialized in the order of the text, so
    /// further up it would receive null instead of the list.
    /// </summary>
    private static readonly IZoneListReadAccess<ZoneFootprintConfig, Key> FootprintView =
        new ZoneSingleContainerListResolver<ZoneFootprintConfig, Key>(footprint => footprint.ZoneType, Footprints);

    /// <summary>
    /// Covers the two ways to value an object. Bushes and rocks state their energy directly, while
    /// a tree has only its loot of 2 logs, which CostView prices at 3 each. Types such as the
    /// boulder have no entry.
    /// </summary>
    private static readonly IZoneListReadAccess<ZoneCollectableLootConfig, Key> LootView =
        new ZoneSingleContainerListResolver<ZoneCollectableLootConfig, Key>(
            loot => loot.CollectableType,
            [
                new() { CollectableType = Bush, OverrideEnergyValue = 1 },
                new() { CollectableType = Tree, Loot = [new() { Resource = Key.WoodLogs, DefaultValue = 2 }] },
                new() { CollectableType = Rock, OverrideEnergyValue = 4 },
            ]);

    private static readonly IZoneListReadAccess<ZoneEnergyCostConfig, Key> CostView =
        new ZoneSingleContainerListResolver<ZoneEnergyCostConfig, Key>(
            cost => cost.Id, [new() { Id = Key.WoodLogs, Cost = 3 }]);

    /// <summary>
    /// The size is used for both width and height, so stages are square. A very small one, such as
    /// 2, makes generation fail, which RetryTests uses.
    /// </summary>
    public static ZoneProceduralStageData Generate(uint seed, int size = Width) =>
        ZoneProceduralStageGenerator.GenerateStage(
            EntityIdConstants.RiftStage, size, size, seed, matchingNpcCount: 1, Balancing, Missions,
            BaseShape, Unveil, StageObjects, Tasks, FootprintView, LootView, CostView);

    /// <summary>
    /// An odd number of quarter turns swaps the sides: a chest of 4 by 3 covers 3 by 4 with a
    /// rotation of 1, and 4 by 3 again with 2.
    /// </summary>
    public static (int Width, int Height) SizeOf(ZoneProceduralWorldObject placed)
    {
        var footprint = Footprints.Find(footprint => footprint.ZoneType == placed.ZoneType);
        return placed.TargetRotation % 2 == 0
            ? (footprint.GridSizeX, footprint.GridSizeY)
            : (footprint.GridSizeY, footprint.GridSizeX);
    }

    private static StageGenerationWeightedOption Weighted(Key type, int weight, int spacing = 0) =>
        new(new(type, spacing, 0), weight);

    private static ZoneFootprintConfig Footprint(Key type, int width, int height) =>
        new() { ZoneType = type, GridSizeX = width, GridSizeY = height, RotationType = RotationConfiguration.Quarter };
}
