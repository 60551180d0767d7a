/*
 * Runs the steps that build a stage and turns their results into one data object. The balancing
 * step comes first, followed by map shape, unveil groups, stage objects and tasks. Each step
 * object keeps its own results, and this class passes the earlier step objects to the later steps,
 * which is how data travels between them. CreateResultStageData reads from all five, so it has to
 * come last. The same random generator should go through all steps in this order, because each
 * draw changes the ones after it.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>One attempt to generate a stage. Its steps run in a fixed order, and each uses the results of the earlier ones.</summary>
public class MapGenerator(int mapWidth, int mapHeight)
{
    public readonly int MapWidth = mapWidth;
    public readonly int MapHeight = mapHeight;

    /// <summary>
    /// The references are fixed, but the contents of the steps fill up as the methods below run.
    /// Reading a result before its step has run doesn't give the finished stage.
    /// </summary>
    public readonly RiftBalancingGenerationStep BalancingGenerationStep = new();
    public readonly MapShapeGenerationStep MapShapeGenerationStep = new();
    public readonly UnveilGroupsGenerationStep UnveilGroupsGenerationStep = new();
    public readonly StageObjectGenerationStep StageObjectGenerationStep = new();
    public readonly RiftTaskGenerationStep RiftTaskGenerationStep = new();

    public void GenerateRiftStageBalancing(
        ZoneRiftBalancingConfig balancingConfig, List<QuestRiftMissionConfig> availableMissions,
        ZoneRiftStageWorldObjectGenerationConfig stageObjectsConfig, int matchingNpcCount, ProceduralStageRandom random) =>
        BalancingGenerationStep.GenerateRiftStageBalancing(
            balancingConfig, availableMissions, stageObjectsConfig, matchingNpcCount, random);

    /// <summary>
    /// Takes the whole balancing step rather than its config, so GenerateRiftStageBalancing has to
    /// run before.
    /// </summary>
    public void GenerateMapShape(ZoneRiftBaseShapeGenerationConfig baseShapeConfig, ProceduralStageRandom random) =>
        MapShapeGenerationStep.GenerateMapShape(baseShapeConfig, MapWidth, MapHeight, BalancingGenerationStep, random);

    public void GenerateUnveilGroups(ZoneRiftUnveilGenerationConfig unveilSettings, ProceduralStageRandom random) =>
        UnveilGroupsGenerationStep.GenerateUnveilGroups(unveilSettings, MapWidth, MapHeight, MapShapeGenerationStep, random);

    /// <summary>
    /// Depends on all three earlier steps. The groups it leaves in its results are the ones that
    /// CreateResultStageData exports.
    /// </summary>
    public void GenerateStageObjects(
        ZoneRiftStageWorldObjectGenerationConfig settings,
        IZoneListReadAccess<ZoneFootprintConfig, Key> footprintResolver, ProceduralStageRandom random) =>
        StageObjectGenerationStep.GenerateStageObjects(
            settings, MapWidth, MapHeight, BalancingGenerationStep, MapShapeGenerationStep, UnveilGroupsGenerationStep,
            footprintResolver, random);

    /// <summary>
    /// Works on the results of the stage object step. The amount and the target energy come from
    /// the caller as plain numbers, not from the balancing step.
    /// </summary>
    public void GenerateTasks(
        int taskAmount, int targetEnergy, List<ZoneStageChallengeItemsConfig> availableTasks,
        IZoneListReadAccess<ZoneCollectableLootConfig, Key> collectableLootResolver,
        IZoneListReadAccess<ZoneEnergyCostConfig, Key> energyCostResolver, ProceduralStageRandom random) =>
        RiftTaskGenerationStep.GenerateTasks(
            taskAmount, targetEnergy, availableTasks, StageObjectGenerationStep, collectableLootResolver, energyCostResolver, random);

    /// <summary>
    /// Needs the circles of the map shape step as well as the results of the unveil group and stage
    /// object steps. The centre of the start circle is cut down to whole cells, so 12.9 becomes 12.
    /// </summary>
    public int FindPlayerStartUnveilGroup()
    {
        var start = MapShapeGenerationStep.Balls[MapShapeGenerationStep.StartPoint];
        return StageObjectGenerationStep.FindPointOfInterestUnveilGroup(
            (int)start.PositionX, (int)start.PositionY, MapWidth, UnveilGroupsGenerationStep);
    }

    /// <summary>
    /// The seed is only recorded here and doesn't influence the result; the steps have already used
    /// their random numbers.
    /// </summary>
    public ZoneProceduralStageData CreateResultStageData(EntityId stageId, uint seed) => new()
    {
        StageId = stageId,
        Seed = seed,
        MapWidth = MapWidth,
        MapHeight = MapHeight,
        PlayerStartUnveilId = FindPlayerStartUnveilGroup(),
        ResultUnveilGroups = [.. StageObjectGenerationStep.ResultUnveilGroupCells.Select(group => CreateGroup(group.Key, group.Value))],
        ResultPlacedObjects = StageObjectGenerationStep.ResultPlacedObjects.ConvertAll(CreateWorldObject),
        PathEdges = CreatePathEdges(),
        ResultQuestIds = BalancingGenerationStep.ResultRiftMissions,
        ResultTasks = RiftTaskGenerationStep.ResultTasks,
    };

    /// <summary>
    /// Returns two lines for each connection: one to the edge of the first circle, and one from there to the centre of the second.
    /// </summary>
    public List<LineInt> CreatePathEdges()
    {
        // For circles at (10, 10) with radius 4 and at (20, 10), the length is 10 and the exit is
        // (14, 10). The lines then run from (10, 10) to (14, 10) and on to (20, 10).
        var lines = new List<LineInt>();
        foreach (var edge in MapShapeGenerationStep.PathEdges)
        {
            var from = MapShapeGenerationStep.Balls[edge.Ball1];
            var to = MapShapeGenerationStep.Balls[edge.Ball2];
            var offsetX = to.PositionX - from.PositionX;
            var offsetY = to.PositionY - from.PositionY;
            var length = VectorMath.Distance(offsetX, offsetY);

            // The start circle is connected to itself.
            if (length < 0.001f)
                continue;

            // Dividing by the length gives a direction of length 1, which is why lengths near 0
            // are skipped above. Both lines use the same truncated exit, so they meet exactly.
            var exitX = (int)(from.PositionX + from.Radius * (offsetX / length));
            var exitY = (int)(from.PositionY + from.Radius * (offsetY / length));
            lines.Add(CreateLine((int)from.PositionX, (int)from.PositionY, exitX, exitY));
            lines.Add(CreateLine(exitX, exitY, (int)to.PositionX, (int)to.PositionY));
        }

        return lines;
    }

    private static LineInt CreateLine(int startX, int startY, int endX, int endY) =>
        new() { StartX = startX, StartY = startY, EndX = endX, EndY = endY };

    /// <summary>
    /// Needs an entry for the id in ResultUnveilNeighbours. A group without content is only marked
    /// as not playable if it isn't a fence; an empty fence group stays playable.
    /// </summary>
    private ZoneProceduralUnveilGroup CreateGroup(int id, List<int> cells) => new()
    {
        Id = id,
        Cells = cells,
        Neighbours = [.. StageObjectGenerationStep.ResultUnveilNeighbours[id]],
        NonPlayable = StageObjectGenerationStep.ResultEmptyGroups.Contains(id)
            && !UnveilGroupsGenerationStep.ResultFenceUnveilIds.Contains(id),
    };

    /// <summary>
    /// The group is looked up by cell in the unveil grid when the result is created, so it follows
    /// the grid's final state and not the one at the time of placing.
    /// </summary>
    private ZoneProceduralWorldObject CreateWorldObject(PlacedWorldObject placed) => new()
    {
        ZoneType = placed.ZoneType,
        TargetCell = placed.Cell,
        TargetRotation = placed.Rotation,
        TargetUnveilGroup = UnveilGroupsGenerationStep.ResultUnveilGrid[placed.Cell],
    };
}
