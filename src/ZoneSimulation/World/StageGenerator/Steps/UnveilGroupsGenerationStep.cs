namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Divides a stage into the areas and fences that the player unveils one by one.</summary>
public class UnveilGroupsGenerationStep
{
    /// <summary>The group of each cell, or a negative marker.</summary>
    public int[] ResultUnveilGrid = [];

    /// <summary>The highest group id.</summary>
    public int ResultUnveilGroupCount;

    /// <summary>The number of regions that can't be walked on. They have the highest ids.</summary>
    public int ResultEmptyUnveilGroupCount;

    public HashSet<int> ResultFenceUnveilIds = [];

    public void GenerateUnveilGroups(
        ZoneRiftUnveilGenerationConfig unveilSettings, int mapWidth, int mapHeight,
        MapShapeGenerationStep mapShapeGenerationStep, ProceduralStageRandom random)
    {
        var cellGrid = mapShapeGenerationStep.ResultCellGrid;
        var areas = UnveilGroupFloodGeneration.GenerateUnveilGroups(
            cellGrid, mapWidth, mapHeight, mapShapeGenerationStep.Balls, mapShapeGenerationStep.PathEdges, unveilSettings,
            out ResultUnveilGroupCount, out ResultEmptyUnveilGroupCount);

        ResultFenceUnveilIds = [];
        ResultUnveilGrid = UnveilGroupFloodGeneration.GenerateFloodUnveilGroups(
            cellGrid, mapWidth, mapHeight, areas, ResultUnveilGroupCount, unveilSettings, random,
            ResultFenceUnveilIds, ref ResultUnveilGroupCount, ref ResultEmptyUnveilGroupCount);
    }
}
