namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Thrown when the fences of a stage don't fit together. The grid and the cells show where.</summary>
public class ProceduralStageException(string message, int[]? unveilGrid, (int X, int Y)[] affectedPixels) : Exception(message)
{
    public int[]? UnveilGrid => unveilGrid;

    public (int X, int Y)[] AffectedPixels => affectedPixels;
}
