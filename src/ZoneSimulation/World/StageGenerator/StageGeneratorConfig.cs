/*
 * Holds the settings for generating a stage, with one record for each of the balancing, map shape,
 * unveil group and stage object steps. MapGenerator hands each record to its step. KeyId is
 * derived from ZoneType in all of them, so the two can't differ. The records check nothing
 * themselves: a number that isn't set is 0, and a list that isn't set is null.
 */
namespace Modules.ZoneSimulation.Config;

/// <summary>
/// Only the balancing step gets this record from MapGenerator; later steps see its effect through
/// that step's results. GenerateTasks takes its amount and target energy as separate arguments, so
/// whoever calls it has to supply them.
/// </summary>
[JsonRecord]
public struct ZoneRiftBalancingConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public string RiftEndRewardLootTable;
    public int RiftEndRewardRollCount;
    public int RiftAreaCount;
    public int RiftPlayableAreaPercentage;
    public List<ZoneRiftMissionDifficulty> RiftMissions;
    public List<float> EasyMissionTargetDistances;
    public List<float> MediumMissionTargetDistances;
    public List<float> HardMissionTargetDistances;
    public float MissionTargetDistanceRandomRange;
    public float MissionTargetMinDistance;
    public int RiftTaskCount;
    public int RiftTaskTargetEnergy;
    public List<ZoneIntData> RiftTaskRewards;
    public int MinLockedChests;
    public int MaxLockedChests;
    public int MinLockedChestKeys;
    public int MaxLockedChestKeys;
    public float MinLockedChestKeyDistance;
    public float MaxLockedChestKeyDistance;
    public int MinTreasurePockets;
    public int MaxTreasurePockets;
    public int RiftEnergyTreasureCount;
    public int TreasureInUnveilGroupChance;
}

/// <summary>
/// Contains no grid size. MapGenerator passes its own width and height along with this record.
/// </summary>
[JsonRecord]
public struct ZoneRiftBaseShapeGenerationConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public Key RiftTheme;
    public int MinSize;
    public int MaxSize;
    public float MaxDistance;
    public float EdgeDistanceX;
    public float EdgeDistanceY;
    public int SimulationSteps;
    public int StartPoint;
    public float PathfindingDistanceScale;
    public int AliveWidth;
    public int FixedAliveLineWidth;
    public int CellularSteps;
    public float InnerAliveCircle;
    public int DeathLimit;
    public int BirthLimit;
    public bool RemoveNonWalkableIslands;
}

[JsonRecord]
public struct ZoneRiftUnveilGenerationConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    [FilterByArcheType(ZoneArchetype.RiftThemeType)] public Key RiftTheme;
    public int UnveilSeedSpacing;
    public int MainPathSegmentWidth;
    public int MainPathWidth;
    public int FenceWidth;
    public float MinFenceLength;
    public float MaxFenceLength;
    public int FencePushSteps;
    public bool FloodUnveilFenceConnections;
    public bool FloodUnveilCombineSmallFences;
}

/// <summary>
/// Two steps receive this record: balancing, which runs first, and stage object generation. A
/// change here can therefore affect the stage before any object is placed.
/// </summary>
[JsonRecord]
public struct ZoneRiftStageWorldObjectGenerationConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public Key RiftTheme;
    public List<StageGenerationWeightedOption> FenceOptions;
    public List<StageGenerationWeightedOption> AreaOptions;
    public List<StageGenerationWeightedOption> TreasureOptions;
    /// <summary>
    /// The three energy sizes and the chest key each have a single option without a weight, unlike
    /// the lists around them.
    /// </summary>
    public StageGenerationOption SmallRiftEnergyOption;
    public StageGenerationOption MediumRiftEnergyOption;
    public StageGenerationOption LargeRiftEnergyOption;
    public List<StageGenerationWeightedOption> LockedChestOptions;
    public StageGenerationOption LockedChestKeyOption;
    public List<StageGenerationTreasurePocketOption> TreasurePocketOptions;
}
