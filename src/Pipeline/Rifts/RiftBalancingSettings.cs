/*
 * Holds the amounts, distances and rewards for a rift's tasks, missions and treasures.
 * RiftConfigHelper.ConvertRiftBalancingSettings passes them on unchanged, so the lists here stay
 * shared with the record, and editing one later changes both.
 */
namespace Pallmere.Pipeline;

/// <summary>Settings for how much there is to do and to find.</summary>
public sealed class RiftBalancingSettings : ConfiguredAsset
{
    public string? RiftEndRewardLootTable;
    public int RiftEndRewardRollCount;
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
    /// <summary>
    /// The bounds are copied without being compared, so whoever edits the asset has to keep the
    /// minimum at or below the maximum. This also holds for the pairs below.
    /// </summary>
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
