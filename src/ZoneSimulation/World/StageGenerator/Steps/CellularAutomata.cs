namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Gives a stage a ragged outline and then removes everything that can't be reached.</summary>
public static class CellularAutomata
{
    /// <summary>A cell outside the shape, which never changes.</summary>
    public const byte FixedDead = 0;

    public const byte Dead = 1;

    /// <summary>The smallest value of a walkable cell.</summary>
    public const byte Alive = 2;

    public const byte FixedAlive = 3;

    /// <summary>A walkable cell that can be reached from the start.</summary>
    public const byte FinalAlive = 4;

    private const byte Outside = 5;

    /// <summary>
    /// Fills the free cells at random and smooths the result by letting cells live or die according to their neighbours. This also changes
    /// the given grid. Its border stays random.
    /// </summary>
    public static byte[] Simulate(
        int steps, int deathLimit, int birthLimit, byte[] grid, int gridWidth, int gridHeight, ProceduralStageRandom random)
    {
        for (var i = 0; i < grid.Length; i++)
        {
            if (grid[i] is Dead or Alive)
                grid[i] = (byte)random.Range(Dead, Alive + 1);
        }

        var newGrid = (byte[])grid.Clone();
        for (var step = 0; step < steps; step++)
        {
            if (step > 0)
                (grid, newGrid) = (newGrid, grid);

            for (var y = 1; y < gridHeight - 1; y++)
            {
                for (var x = 1; x < gridWidth - 1; x++)
                    newGrid[x + y * gridWidth] = NextValue(x, y);
            }
        }

        return newGrid;

        byte NextValue(int x, int y) => grid[x + y * gridWidth] switch
        {
            Dead => CountNeighbours(x, y, grid, gridWidth) >= birthLimit ? Alive : Dead,
            Alive => CountNeighbours(x, y, grid, gridWidth) >= deathLimit ? Alive : Dead,
            var value => value,
        };
    }

    /// <summary>Counts the walkable cells among the eight neighbours of an inner cell.</summary>
    public static int CountNeighbours(int x, int y, byte[] grid, int gridWidth)
    {
        var count = 0;
        for (var offsetY = -1; offsetY <= 1; offsetY++)
        {
            for (var offsetX = -1; offsetX <= 1; offsetX++)
            {
                if ((offsetX != 0 || offsetY != 0) && grid[x + offsetX + (y + offsetY) * gridWidth] >= Alive)
                    count++;
            }
        }

        return count;
    }

    public static void RemoveUnAccessibleIslands(byte[] cellGrid, int startX, int startY, int textureWidth, int textureHeight)
    {
        FloodFill.Fill(startX + startY * textureWidth, FixedAlive, Alive, FinalAlive, cellGrid, textureWidth, textureHeight);
        cellGrid.AsSpan().Replace(Alive, Dead);
    }

    /// <summary>Fills holes: every cell that isn't connected to the corner of the map becomes walkable.</summary>
    public static void RemoveNonWalkableIslands(byte[] cellGrid, int textureWidth, int textureHeight)
    {
        FloodFill.Fill(0, Dead, FixedDead, Outside, cellGrid, textureWidth, textureHeight);
        for (var i = 0; i < cellGrid.Length; i++)
            cellGrid[i] = cellGrid[i] == Outside ? FixedDead : FinalAlive;
    }
}
