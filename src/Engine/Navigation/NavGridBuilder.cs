/*
 * Turns triangle meshes into the heights and regions of a grid that the caller owns. Build sizes
 * the grid, draws the walkable meshes into its heights, opens the cells that are level enough,
 * closes those that obstacles block and finally numbers the connected areas. Each step reads what
 * the earlier ones left in the grid, so their order matters. Ground and obstacles both find their
 * cells through Cover, which leaves out the outermost cells and so keeps the border closed.
 */
namespace Pallmere.Engine.Navigation;

/// <summary>Builds a grid from sources: first the ground, then the obstacles on it.</summary>
internal sealed class NavGridBuilder(NavGrid grid)
{
    /// <summary>
    /// Marks an open cell that has no region yet. It must differ from Closed, AnyRegion and the
    /// region numbers, which count from 1.
    /// </summary>
    private const int Unnumbered = -2;

    private readonly Stack<int> _toVisit = new();
    private NavMeshBuildSettings _settings = new();

    public void Build(NavMeshBuildSettings settings, IReadOnlyList<NavMeshBuildSource> sources, Bounds bounds)
    {
        _settings = settings;
        Fit(sources, bounds);
        // Without walkable ground inside the bounds, the grid stays empty and its cells all count
        // as closed.
        if (grid.Count == 0)
            return;
        foreach (var source in sources.Where(static source => source.Area == AreaType.Walkable))
            DrawGround(source, bounds);
        // Needs the final heights of the neighbours, so all ground comes first. Run after the
        // obstacles, it would reopen cells they had closed.
        OpenLevelGround();
        foreach (var source in sources.Where(static source => source.Area != AreaType.Walkable))
            DrawObstacle(source);
        NumberRegions();
    }

    /// <summary>Makes the grid no larger than the ground inside the bounds.</summary>
    private void Fit(IReadOnlyList<NavMeshBuildSource> sources, Bounds bounds)
    {
        // These inverted limits survive when there is no walkable source, and the size test below
        // then fails.
        var min = Vector3.PositiveInfinity;
        var max = Vector3.NegativeInfinity;
        foreach (var (mesh, toWorld) in sources.Where(static source => source.Area == AreaType.Walkable)
            .Select(static source => source.Body))
        {
            var reach = mesh.Bounds.Transform(toWorld);
            min = Vector3.Min(min, reach.Min);
            max = Vector3.Max(max, reach.Max);
        }

        var size = _settings.VoxelSize;
        // From here on, the corners are counted in whole cells. With cells of 0.5, ground from 1.2
        // to 5.1 becomes 2 to 10: eight cells, plus one on each side for the closed border.
        min = Vector3.Round(Vector3.Max(min, bounds.Min) / size);
        max = Vector3.Round(Vector3.Min(max, bounds.Max) / size);
        if (min.X < max.X && min.Z < max.Z)
            grid.Reset(new Vector2(min.X - 1, min.Z - 1) * size, size, (int)(max.X - min.X) + 2, (int)(max.Z - min.Z) + 2);
        else
            grid.Reset(default, size, 0, 0);
    }

    private void DrawGround(in NavMeshBuildSource source, Bounds bounds)
    {
        var (mesh, toWorld) = source.Body;
        // The y of a unit normal is the cosine of the slope, so 45 degrees demand at least 0.707.
        // With a limit below 90 degrees, this also drops triangles that face down or have no area,
        // and keeps the division by normal.Y away from zero.
        var steepest = MathF.Cos(float.DegreesToRadians(_settings.AgentSlope));
        var lowest = bounds.Min.Y;
        var highest = bounds.Max.Y;
        for (var first = 0; first < mesh.Indices.Length; first += 3)
        {
            var (a, b, c) = Corners(mesh, toWorld, first);
            var normal = Vector3.Cross(b - a, c - a).Normalized();
            if (normal.Y < steepest)
                continue;
            var place = grid.ToGrid(a);
            // The change in height per cell along x and z, from the plane of the triangle. A slope
            // of 45 degrees along x with cells of 0.5 rises by 0.5 per cell.
            var rise = -new Vector2(normal.X, normal.Z) / normal.Y * grid.CellSize;
            // The margin closes the gaps between triangles.
            var cover = new Cover(grid, a, b, c, 0.001f);
            for (var z = cover.FirstRow; z <= cover.LastRow; z++)
            {
                for (var (x, last) = cover.Columns(z); x <= last; x++)
                {
                    var height = a.Y + Vector2.Dot(new Vector2(x + 0.5f, z + 0.5f) - place, rise);
                    ref var ground = ref grid.Heights[x + z * grid.Width];
                    // The highest surface within the bounds wins, whatever the order of the
                    // triangles. A cell has one height, so a bridge replaces the ground below it.
                    if (height > ground && height >= lowest && height <= highest)
                        ground = height;
                }
            }
        }
    }

    /// <summary>Opens the ground except for the cells at the foot of high steps, which separates the levels.</summary>
    private void OpenLevelGround()
    {
        var heights = grid.Heights;
        var width = grid.Width;
        for (var cell = width; cell < grid.Count - width; cell++)
        {
            var reach = heights[cell] + _settings.AgentStep;
            // Only the lower side of a step stays closed. With a step of 0.4 and cells at 0 and 1,
            // the cell at 0 fails and the one at 1 opens. Neighbours without ground are at
            // negative infinity and don't count as steps.
            if (float.IsFinite(reach) && heights[cell - 1] <= reach && heights[cell + 1] <= reach && heights[cell - width] <= reach
                && heights[cell + width] <= reach)
            {
                grid.Regions[cell] = Unnumbered;
            }
        }
    }

    private void DrawObstacle(in NavMeshBuildSource source)
    {
        var (mesh, toWorld) = source.Body;
        var reach = mesh.Bounds.Transform(toWorld);
        // An obstacle blocks ground from one agent height below its box to one step above it. For
        // a box from 1 to 3, a height of 2 and a step of 0.4, that is between -1 and 3.4. The
        // whole mesh shares this range, even where a triangle covers only part of it.
        var lowest = reach.Min.Y - _settings.AgentHeight;
        var highest = reach.Max.Y + _settings.AgentStep;
        // With a margin of less than half a cell, a thin wall could lie between two rows of cells and block nothing.
        var margin = Math.Max(_settings.AgentRadius / grid.CellSize, 0.5f);
        for (var first = 0; first < mesh.Indices.Length; first += 3)
        {
            var (a, b, c) = Corners(mesh, toWorld, first);
            var cover = new Cover(grid, a, b, c, margin);
            for (var z = cover.FirstRow; z <= cover.LastRow; z++)
            {
                for (var (x, last) = cover.Columns(z); x <= last; x++)
                {
                    var cell = x + z * grid.Width;
                    if (grid.Heights[cell] > lowest && grid.Heights[cell] < highest)
                        grid.Regions[cell] = NavGrid.Closed;
                }
            }
        }
    }

    private void NumberRegions()
    {
        var regions = grid.Regions;
        var region = 0;
        ReadOnlySpan<int> sides = [-1, 1, -grid.Width, grid.Width];
        for (var seed = 0; seed < grid.Count; seed++)
        {
            if (regions[seed] != Unnumbered)
                continue;
            // Cells get their number before they are pushed, so none is pushed twice.
            regions[seed] = ++region;
            _toVisit.Push(seed);
            while (_toVisit.TryPop(out var cell))
            {
                foreach (var side in sides)
                {
                    // Open cells don't lie on the border, so their four neighbours exist. Cells
                    // that touch only at a corner aren't joined by this.
                    if (regions[cell + side] != Unnumbered)
                        continue;
                    regions[cell + side] = region;
                    _toVisit.Push(cell + side);
                }
            }
        }
    }

    private static (Vector3 A, Vector3 B, Vector3 C) Corners(Mesh mesh, in Matrix4x4 toWorld, int first)
    {
        var (a, b, c) = mesh.TriangleAt(first);
        return (Vector3.Transform(a, toWorld), Vector3.Transform(b, toWorld), Vector3.Transform(c, toWorld));
    }

    /// <summary>The cells whose middles lie under a triangle or within a margin of it, counted in cells.</summary>
    private readonly struct Cover(NavGrid grid, Vector3 a, Vector3 b, Vector3 c, float margin)
    {
        private readonly Vector2 _a = grid.ToGrid(a);
        private readonly Vector2 _b = grid.ToGrid(b);
        private readonly Vector2 _c = grid.ToGrid(c);

        public int FirstRow => First(Math.Min(_a.Y, Math.Min(_b.Y, _c.Y)));

        public int LastRow => Last(Math.Max(_a.Y, Math.Max(_b.Y, _c.Y)), grid.Depth);

        /// <summary>
        /// Cuts each edge to the band of the row and takes the outermost x values, which lie on the
        /// edges because a triangle has no dents. The row must be from FirstRow to LastRow, where
        /// the band meets an edge.
        /// </summary>
        public (int First, int Last) Columns(int row)
        {
            var low = row + 0.5f - margin;
            var high = row + 0.5f + margin;
            var left = float.MaxValue;
            var right = float.MinValue;
            Widen(_a, _b);
            Widen(_b, _c);
            Widen(_c, _a);
            return (First(left), Last(right, grid.Width));

            void Widen(Vector2 from, Vector2 to)
            {
                if (Math.Max(from.Y, to.Y) < low || Math.Min(from.Y, to.Y) > high)
                    return;
                var rise = to.Y - from.Y;
                // For a falling edge, enter is the larger share; the minimum and maximum below
                // make the order irrelevant.
                var (enter, leave) = rise == 0
                    ? (0, 1) : (Math.Clamp((low - from.Y) / rise, 0, 1), Math.Clamp((high - from.Y) / rise, 0, 1));
                var first = float.Lerp(from.X, to.X, enter);
                var second = float.Lerp(from.X, to.X, leave);
                left = Math.Min(left, Math.Min(first, second));
                right = Math.Max(right, Math.Max(first, second));
            }
        }

        /// <summary>
        /// The middle of cell n is at n + 0.5. With a margin of 0.5, a stretch from 3 to 4 gives
        /// cells 2 to 4. The limits 1 and count - 2 spare the border, and a stretch beyond it
        /// yields a first cell after the last, so the loops skip it.
        /// </summary>
        private int First(float place) => (int)Math.Max(MathF.Ceiling(place - margin - 0.5f), 1);

        private int Last(float place, int count) => (int)Math.Min(MathF.Floor(place + margin - 0.5f), count - 2);
    }
}
