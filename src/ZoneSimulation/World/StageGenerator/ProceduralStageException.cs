namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>The fences of a stage don't fit together. Grid and cells show where.</summary>
public class ProceduralStageException(string message, int[]? unveilGrid, (int X, int Y)[] affectedPixels) : Exception(message)
{
    public int[]? UnveilGrid => unveilGrid;

    public (int X, int Y)[] AffectedPixels => affectedPixels;
}
