namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Finds connected regions of grids. The order in which cells are found matters, because later steps use it.</summary>
public static partial class FloodFill
{
    private static readonly ObjectPool<Scratch> ScratchPool = new(() => new Scratch());

    /// <summary>Fills the region of cells with either of the target values. The start is always filled, whatever its value is.</summary>
    public static void Fill(
        int startPixel, byte targetColor1, byte targetColor2, byte color,
        byte[] grid, int textureWidth, int textureHeight, HashSet<int>? resultPixels = null)
    {
        using var lease = ScratchPool.Use(out var scratch);
        scratch.Flood(startPixel, textureWidth, textureHeight, pixel => grid[pixel] == targetColor1 || grid[pixel] == targetColor2);
        scratch.Paint(grid, color, resultPixels);
    }

    /// <summary>Fills the region of cells with the same value as the start.</summary>
    public static void Fill(
        int startPixel, int color, int[] grid, int textureWidth, int textureHeight, HashSet<int>? resultPixels = null) =>
        FloodCopy(startPixel, grid, color, grid, textureWidth, textureHeight, resultPixels);

    /// <summary>Finds the region of the start in the input, and fills the same cells of the output.</summary>
    public static void FloodCopy(
        int startPixel, int[] input, int color, int[] output, int textureWidth, int textureHeight, HashSet<int>? resultPixels = null)
    {
        using var lease = ScratchPool.Use(out var scratch);
        var startColor = input[startPixel];
        scratch.Flood(startPixel, textureWidth, textureHeight, pixel => input[pixel] == startColor);
        scratch.Paint(output, color, resultPixels);
    }

    /// <summary>
    /// Whether the target can be reached through the given pixels. Stopper pixels can be entered but not left. The end of a row and the
    /// start of the next one count as neighbours.
    /// </summary>
    public static bool FindPath(int startPixel, int targetPixel, List<int> pixels, HashSet<int> stopperPixels, int textureWidth)
    {
        if (!pixels.Contains(startPixel))
            throw new ArgumentException("StartPixel not found in provided pixels");

        if (!pixels.Contains(targetPixel))
            throw new ArgumentException("TargetPixel not found in provided pixels");

        using var lease = ScratchPool.Use(out var scratch);
        scratch.Start(startPixel);
        while (scratch.Open.TryPop(out var pixel))
        {
            if (pixel == targetPixel)
                return true;

            if (pixel == startPixel || !stopperPixels.Contains(pixel))
                scratch.PushNeighbours(pixel, textureWidth, pixels);
        }

        return false;
    }

    /// <summary>Whether all targets can be reached around the blocked cells. Rows are connected as in <see cref="FindPath"/>.</summary>
    public static bool EnsureConnected(
        int startCell, HashSet<int> targetCells, HashSet<int> allCells, HashSet<int> blockedCells, int textureWidth)
    {
        using var lease = ScratchPool.Use(out var scratch);
        var remaining = targetCells.Count;
        scratch.Start(startCell);
        while (scratch.Open.TryPop(out var cell))
        {
            if (blockedCells.Contains(cell))
                continue;

            if (targetCells.Contains(cell) && --remaining == 0)
                return true;

            scratch.PushNeighbours(cell, textureWidth, allCells);
        }

        return false;
    }

    private sealed class Scratch
    {
        private readonly HashSet<int> _seen = [];
        private readonly List<int> _taken = [];
        private bool[] _seenInGrid = [];

        public Stack<int> Open { get; } = new();

        public void Start(int startCell)
        {
            Open.Clear();
            _seen.Clear();
            Open.Push(startCell);
            _seen.Add(startCell);
        }

        public void PushNeighbours(int cell, int textureWidth, ICollection<int> allowed)
        {
            foreach (var neighbour in (ReadOnlySpan<int>)[cell + textureWidth, cell + 1, cell - textureWidth, cell - 1])
            {
                if (allowed.Contains(neighbour) && _seen.Add(neighbour))
                    Open.Push(neighbour);
            }
        }

        public void Flood(int startPixel, int textureWidth, int textureHeight, Func<int, bool> matches)
        {
            _taken.Clear();
            Open.Clear();
            ClearSeenInGrid(textureWidth * textureHeight);
            Push(startPixel);

            while (Open.TryPop(out var pixel))
            {
                _taken.Add(pixel);
                var x = pixel % textureWidth;
                var y = pixel / textureWidth;

                if (x >= 1)
                    PushMatching(pixel - 1);
                if (x < textureWidth - 1)
                    PushMatching(pixel + 1);
                if (y >= 1)
                    PushMatching(pixel - textureWidth);
                if (y < textureHeight - 1)
                    PushMatching(pixel + textureWidth);
            }

            void PushMatching(int pixel)
            {
                if (!_seenInGrid[pixel] && matches(pixel))
                    Push(pixel);
            }

            void Push(int pixel)
            {
                _seenInGrid[pixel] = true;
                Open.Push(pixel);
            }
        }

        private void ClearSeenInGrid(int size)
        {
            if (_seenInGrid.Length < size)
                _seenInGrid = new bool[size];
            else
                Array.Clear(_seenInGrid);
        }

        public void Paint<T>(T[] grid, T color, HashSet<int>? resultPixels)
        {
            foreach (var pixel in _taken)
                grid[pixel] = color;

            resultPixels?.UnionWith(_taken);
        }
    }
}
