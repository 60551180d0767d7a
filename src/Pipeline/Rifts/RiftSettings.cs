/*
 * Holds what a designer sets for a rift in four assets: its outline, its areas and fences, its
 * amounts, and its placed objects. RiftConfigHelper has one conversion for each, and the zone type
 * of the resulting record is passed in there. The classes only store values and check nothing.
 * Objects to place are described by small nested structs, which the conversion replaces with the
 * generator's own types.
 */
namespace Pallmere.Pipeline;

/// <summary>Settings for the outline of a rift's land.</summary>
public sealed class BaseShapeGenerationSettings : ConfiguredAsset
{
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

/// <summary>Settings for how the land is divided into areas, and for the fences of obstacles between them.</summary>
public sealed class UnveilGenerationSettings : ConfiguredAsset
{
    /// <summary>
    /// Passed on together with the zone type. The balancing settings have no theme, so their record
    /// gets only the zone type.
    /// </summary>
    public Key RiftTheme;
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

/// <summary>Settings for how much there is to do and to find.</summary>
public sealed class RiftBalancingSettings : ConfiguredAsset
{
    public string? RiftEndRewardLootTable;
    public int RiftEndRewardRollCount;
    /// <summary>
    /// Amounts with an initializer start at that value in a new asset, while the other numbers
    /// start at 0 and have to be filled in.
    /// </summary>
    public int RiftAreaCount = 8;
    public int RiftPlayableAreaPercentage = 60;
    public List<ZoneRiftMissionDifficulty> RiftMissions = [];
    public List<float> EasyMissionTargetDistances = [];
    public List<float> MediumMissionTargetDistances = [];
    public List<float> HardMissionTargetDistances = [];
    public float MissionTargetDistanceRandomRange;
    public float MissionTargetMinDistance;
    public int RiftTaskCount = 4;
    public int RiftTaskTargetEnergy;
    public List<ZoneIntData> RiftTaskRewards = [];
    public int MinLockedChests = 1;
    public int MaxLockedChests = 2;
    public int MinLockedChestKeys = 1;
    public int MaxLockedChestKeys = 2;
    public float MinLockedChestKeyDistance = 0.75f;
    public float MaxLockedChestKeyDistance = 0.99f;
    public int MinTreasurePockets = 2;
    public int MaxTreasurePockets = 3;
    public int RiftEnergyTreasureCount;
    public int TreasureInUnveilGroupChance;
}

/// <summary>Settings for what is placed in a rift.</summary>
public sealed class StageWorldObjectGenerationSettings : ConfiguredAsset
{
    public Key RiftTheme;
    /// <summary>
    /// Starts empty instead of null, so an asset without options converts to an empty list.
    /// </summary>
    public StageGenerationWeightedOption[] FenceOptions = [];
    /// <summary>
    /// These become the AreaOptions of the record.
    /// </summary>
    public StageGenerationWeightedOption[] NonFenceOptions = [];
    public StageGenerationWeightedOption[] TreasureOptions = [];
    /// <summary>
    /// A struct, so it can't be missing: if left untouched, it is still converted, with spacing 0.
    /// </summary>
    public StageGenerationOption SmallRiftEnergyOption;
    public StageGenerationOption MediumRiftEnergyOption;
    public StageGenerationOption LargeRiftEnergyOption;
    public StageGenerationWeightedOption[] LockedChestOptions = [];
    public StageGenerationOption LockedChestKeyOption;
    public StageGenerationTreasurePocketOption[] TreasurePocketOptions = [];

    /// <summary>Objects that must be placed. The record doesn't contain them, because a rift takes them from its missions.</summary>
    public StageGenerationRequiredWorldObject[] RequiredWorldObjects = [];

    /// <summary>
    /// One object without a weight, for places where there is nothing to choose between. The
    /// conversion adds an upper edge of 0.
    /// </summary>
    public record struct StageGenerationOption(Key ZoneType, int Spacing);

    /// <summary>
    /// Weight comes before Spacing here, but after the spacing and upper edge in the generator's
    /// type. Changing the order of these integers would silently alter calls that pass them by
    /// position.
    /// </summary>
    public record struct StageGenerationWeightedOption(Key ZoneType, int Weight, int Spacing, int UpperEdge);

    /// <summary>
    /// The weight applies to the pocket as a whole, and its objects stay together. The array has no
    /// default, so it must be set before the conversion reads it.
    /// </summary>
    public record struct StageGenerationTreasurePocketOption(StageGenerationOption[] PockedObjects, int Weight);
}
