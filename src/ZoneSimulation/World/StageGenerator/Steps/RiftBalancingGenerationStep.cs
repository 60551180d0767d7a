/*
 * Turns the rift's configuration into sizes, counts and a list of required objects, with random
 * draws inside configured limits. GenerateRiftStageBalancing resets the results and then lets its
 * helpers append to ResultRequiredObjects in turn: mission objects, locked chests, keys and
 * energy. Missions are picked, sorted by distance and pushed apart before their objects are added.
 * The helpers that draw share one random source, so their order affects the outcome.
 * MapShapeGenerationStep reads the circle count and the fill percentage, so this has to run first.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>
/// Decides how large a rift is, what it must contain, and how far from the start each thing is. This runs before there is a map.
/// </summary>
public class RiftBalancingGenerationStep
{
    /// <summary>The number of circles that the map consists of.</summary>
    public int ResultBallCount;

    /// <summary>
    /// MapShapeGenerationStep divides this by 100 and multiplies it by the number of cells to get
    /// the area that the circles aim for.
    /// </summary>
    public int ResultFillPercentage;
    public int ResultTreasurePocketCount;

    /// <summary>The chance in percent.</summary>
    public int ResultTreasureInUnveilGroupChance;

    /// <summary>
    /// Every run creates a new list, so one taken from an earlier run isn't changed by the next.
    /// </summary>
    public List<StageGenerationRequiredWorldObject> ResultRequiredObjects = [];
    /// <summary>
    /// The quest ids follow the order of the configured difficulties, not the distances. A
    /// difficulty without any missions is skipped, so there can be fewer ids than configured
    /// difficulties.
    /// </summary>
    public List<EntityId> ResultRiftMissions = [];

    public void GenerateRiftStageBalancing(
        ZoneRiftBalancingConfig balancingConfig, List<QuestRiftMissionConfig> availableMissions,
        ZoneRiftStageWorldObjectGenerationConfig stageObjectsConfig, int matchingNpcCount, ProceduralStageRandom random)
    {
        ResultBallCount = balancingConfig.RiftAreaCount;
        ResultFillPercentage = balancingConfig.RiftPlayableAreaPercentage;
        // Range excludes its upper limit for whole numbers, hence the + 1: limits of 1 and 3 give
        // 1, 2 or 3. The chest and key counts work the same way.
        ResultTreasurePocketCount = random.Range(balancingConfig.MinTreasurePockets, balancingConfig.MaxTreasurePockets + 1);
        ResultTreasureInUnveilGroupChance = balancingConfig.TreasureInUnveilGroupChance;
        // The helpers only append, so both lists must be new before the first helper runs.
        ResultRequiredObjects = [];
        ResultRiftMissions = [];

        AddMissions(balancingConfig, availableMissions, random);
        AddLockedChests(balancingConfig, stageObjectsConfig, random);
        AddLockedChestKeys(balancingConfig, stageObjectsConfig, random);
        AddRiftEnergy(balancingConfig, stageObjectsConfig, matchingNpcCount);
    }

    /// <summary>
    /// The condition type is an index into the distances of the difficulty and must not be
    /// negative. With distances 0.3 and 0.6, type 1 gives 0.6, while type 2 lies past the end and
    /// gives 1. An unknown difficulty has an empty list and therefore gives 1 too.
    /// </summary>
    public static float GetMissionTargetDistance(
        ZoneRiftMissionDifficulty difficulty, int conditionType, ZoneRiftBalancingConfig balancingConfig)
    {
        var distances = difficulty switch
        {
            ZoneRiftMissionDifficulty.Easy => balancingConfig.EasyMissionTargetDistances,
            ZoneRiftMissionDifficulty.Medium => balancingConfig.MediumMissionTargetDistances,
            ZoneRiftMissionDifficulty.Hard => balancingConfig.HardMissionTargetDistances,
            _ => [],
        };

        return conditionType < distances.Count ? distances[conditionType] : 1f;
    }

    /// <summary>
    /// Puts the nearest mission first, which SpreadMissions needs because it only compares
    /// neighbours in the list. List.Sort isn't stable, so missions at equal distances may end up in
    /// either order.
    /// </summary>
    public static int SortMissionsByDistance(
        (QuestRiftMissionConfig Mission, float Distance) mission, (QuestRiftMissionConfig Mission, float Distance) other) =>
        mission.Distance.CompareTo(other.Distance);

    private void AddMissions(
        ZoneRiftBalancingConfig balancingConfig, List<QuestRiftMissionConfig> availableMissions, ProceduralStageRandom random)
    {
        var missions = PickMissions(balancingConfig, availableMissions, random);
        missions.Sort(SortMissionsByDistance);

        // One pass may not be enough: a push widens a gap by only 0.66 of the minimum, and it can
        // move a mission towards one that the pass has already left behind. The minimum is a goal,
        // not a guarantee.
        SpreadMissions(missions, balancingConfig.MissionTargetMinDistance);
        SpreadMissions(missions, balancingConfig.MissionTargetMinDistance);

        var range = balancingConfig.MissionTargetDistanceRandomRange;
        foreach (var (mission, distance) in missions)
        {
            // The offset is drawn for each object, so the objects of one mission can lie at
            // different distances.
            foreach (var option in mission.RequiredStageObjects)
                AddAtDistance(option, distance + random.Range(-range, range));
        }
    }

    /// <summary>Chooses a mission for each wanted difficulty. No two missions have the same kind of goal.</summary>
    private List<(QuestRiftMissionConfig Mission, float Distance)> PickMissions(
        ZoneRiftBalancingConfig balancingConfig, List<QuestRiftMissionConfig> availableMissions, ProceduralStageRandom random)
    {
        var picked = new List<(QuestRiftMissionConfig Mission, float Distance)>();
        // ToList creates separate lists, so the removals below leave availableMissions untouched.
        var missionsOf = availableMissions.GroupBy(mission => mission.Difficulty).ToDictionary(group => group.Key, group => group.ToList());

        foreach (var difficulty in balancingConfig.RiftMissions)
        {
            if (!missionsOf.TryGetValue(difficulty, out var missions))
                continue;

            var mission = missions[random.Range(missions.Count)];
            // The kind of goal is removed from all difficulties, which also takes out the picked
            // mission itself. This must happen before the next difficulty draws.
            foreach (var others in missionsOf.Values)
                others.RemoveAll(other => other.ConditionType == mission.ConditionType);

            ResultRiftMissions.Add(mission.QuestId);
            picked.Add((mission, GetMissionTargetDistance(mission.Difficulty, mission.ConditionType, balancingConfig)));
        }

        return picked;
    }

    /// <summary>Moves missions apart that are too close together. The list is sorted again after every change.</summary>
    private static void SpreadMissions(List<(QuestRiftMissionConfig Mission, float Distance)> missions, float minDistance)
    {
        // With a minimum of 0.3 the push is 0.099. Two missions at 0.5 move to 0.401 and 0.599,
        // which is still too close, and the second pass moves them to 0.302 and 0.698. Distances
        // may leave the range from 0 to 1 here, because AddAtDistance limits them later.
        var push = minDistance * 0.33f;
        for (var i = 0; i < missions.Count - 1; i++)
        {
            var distance = missions[i].Distance;
            var nextDistance = missions[i + 1].Distance;
            if (nextDistance - distance >= minDistance)
                continue;

            missions[i] = (missions[i].Mission, distance - push);
            missions[i + 1] = (missions[i + 1].Mission, push + nextDistance);
            // A pushed mission can overtake its neighbour, and the next round compares the entries
            // at i + 1 and i + 2, so the order has to be restored first.
            missions.Sort(SortMissionsByDistance);
        }
    }

    private void AddLockedChests(
        ZoneRiftBalancingConfig balancingConfig, ZoneRiftStageWorldObjectGenerationConfig stageObjectsConfig, ProceduralStageRandom random)
    {
        var count = random.Range(balancingConfig.MinLockedChests, balancingConfig.MaxLockedChests + 1);
        // This is a copy because picked options are removed from it, while the configuration must
        // keep them. No entry is used twice, so 3 wanted chests with 2 options give 2 chests.
        List<StageGenerationWeightedOption> options = [.. stageObjectsConfig.LockedChestOptions];

        for (var i = 0; i < count && options.Count > 0; i++)
        {
            var index = StageWorldObjectGeneration.PickIndexFromWeightedOptions(options, random);
            ResultRequiredObjects.Add(new(options[index].WorldObject, RequiredWorldObjectPlacementRule.PoiDistance, 1f, false));
            options.RemoveAt(index);
        }
    }

    private void AddLockedChestKeys(
        ZoneRiftBalancingConfig balancingConfig, ZoneRiftStageWorldObjectGenerationConfig stageObjectsConfig, ProceduralStageRandom random)
    {
        // The number of keys is drawn independently of the number of chests, so the two can
        // differ. Unlike chests, all keys use the same option.
        var count = random.Range(balancingConfig.MinLockedChestKeys, balancingConfig.MaxLockedChestKeys + 1);
        for (var i = 0; i < count; i++)
        {
            AddAtDistance(
                stageObjectsConfig.LockedChestKeyOption,
                random.Range(balancingConfig.MinLockedChestKeyDistance, balancingConfig.MaxLockedChestKeyDistance));
        }
    }

    /// <summary>Adds energy flasks. They are larger if the characters match the rift's theme.</summary>
    private void AddRiftEnergy(
        ZoneRiftBalancingConfig balancingConfig, ZoneRiftStageWorldObjectGenerationConfig stageObjectsConfig, int matchingNpcCount)
    {
        // Two or more matching characters give the large flask. Their number only affects the
        // size, while RiftEnergyTreasureCount sets how many flasks there are.
        var option = matchingNpcCount switch
        {
            0 => stageObjectsConfig.SmallRiftEnergyOption,
            1 => stageObjectsConfig.MediumRiftEnergyOption,
            _ => stageObjectsConfig.LargeRiftEnergyOption,
        };

        for (var i = 0; i < balancingConfig.RiftEnergyTreasureCount; i++)
            ResultRequiredObjects.Add(new(option, RequiredWorldObjectPlacementRule.RandomNonFence, 0f, true));
    }

    /// <summary>
    /// Spreading and random offsets can push a distance out of range, so it is limited here: -0.05
    /// becomes 0.1, and 1.2 becomes 1.
    /// </summary>
    private void AddAtDistance(StageGenerationOption option, float targetDistance) =>
        ResultRequiredObjects.Add(new(
            option, RequiredWorldObjectPlacementRule.NonFenceDistance, VectorMath.Clamp(targetDistance, 0.1f, 1f), false));
}
