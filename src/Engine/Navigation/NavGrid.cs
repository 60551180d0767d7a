namespace Pallmere.Engine.Navigation;

/// <summary>
/// The ground as square cells, row by row. The outermost cells are always closed, so every open cell has eight neighbours.
/// </summary>
internal sealed class NavGrid
{
    public const int Closed = 0;
    public const int AnyRegion = -1;

    // Keeps a point on the edge of a cell inside that cell.
    private const float Inset = 0.01f;

    public Vector2 Origin { get; private set; }

    public float CellSize { get; private set; } = 1;

    public int Width { get; private set; }

    public int Depth { get; private set; }

    public int Count => Width * Depth;

    public float[] Heights { get; private set; } = [];

    /// <summary>The region of each cell. Figures can walk between cells with the same number.</summary>
    public int[] Regions { get; private set; } = [];

    public void Reset(Vector2 origin, float cellSize, int width, int depth)
    {
        Origin = origin;
        CellSize = cellSize;
        Width = width;
        Depth = depth;
        if (Heights.Length < Count)
        {
            Heights = new float[Count];
            Regions = new int[Count];
        }

        Heights.AsSpan(0, Count).Fill(float.NegativeInfinity);
        Regions.AsSpan(0, Count).Clear();
    }

    public Vector2 ToGrid(Vector3 point) => (new Vector2(point.X, point.Z) - Origin) / CellSize;

    /// <summary>The cell at a point. Points outside the grid belong to the closed corner cell.</summary>
    public int CellAt(Vector3 point) =>
        ToGrid(point) is { X: >= 0, Y: >= 0 } place && place.X < Width && place.Y < Depth ? (int)place.X + (int)place.Y * Width : 0;

    public int RegionAt(Vector3 point) => Count == 0 ? Closed : Regions[CellAt(point)];

    public Vector3 CenterOf(int cell) => ToWorld(new Vector2(cell % Width + 0.5f, cell / Width + 0.5f), cell);

    public Vector3 OnGround(Vector3 point) => RegionAt(point) == Closed ? point : point with { Y = Heights[CellAt(point)] };

    /// <summary>Finds the nearest point in a region, in any open cell, or in the closed cells. Heights don't count.</summary>
    public bool FindNearest(Vector3 point, float radius, int region, out Vector3 found)
    {
        var place = ToGrid(point);
        found = default;
        if (Count == 0 || !float.IsFinite(place.X + place.Y))
            return false;
        var inside = Vector2.Clamp(place, Vector2.Zero, new Vector2(Width - 1, Depth - 1));
        var column = (int)inside.X;
        var row = (int)inside.Y;
        var least = MathF.Pow(radius / CellSize + Inset, 2);
        var nearest = -1;
        var nearestPlace = place;
        for (var ring = 0; ring < Math.Max(Width, Depth) && (ring <= 1 || (ring - 1) * (ring - 1) <= least); ring++)
        {
            for (var z = Math.Max(row - ring, 0); z <= Math.Min(row + ring, Depth - 1); z++)
            {
                var stride = Math.Abs(z - row) == ring ? 1 : 2 * ring;
                for (var x = column - ring; x <= column + ring; x += stride)
                    Consider(x, z);
            }
        }

        if (nearest < 0)
            return false;
        found = nearestPlace == place ? point with { Y = Heights[nearest] } : ToWorld(nearestPlace, nearest);
        return true;

        void Consider(int x, int z)
        {
            var cell = x + z * Width;
            if (x < 0 || x >= Width || (region == AnyRegion ? Regions[cell] == Closed : Regions[cell] != region))
                return;
            var corner = new Vector2(x, z);
            var holdsPlace = MathF.Floor(place.X) == x && MathF.Floor(place.Y) == z;
            var closest = holdsPlace ? place : Vector2.Clamp(place, corner + new Vector2(Inset), corner + new Vector2(1 - Inset));
            var distance = Vector2.DistanceSquared(closest, place);
            if (distance < least)
            {
                least = distance;
                nearest = cell;
                nearestPlace = closest;
            }
        }
    }

    /// <summary>The share of a straight line that can be walked, from 0 to 1.</summary>
    public float Trace(Vector3 from, Vector3 to)
    {
        if (RegionAt(from) == Closed)
            return 0;
        var start = ToGrid(from);
        var cell = CellAt(from);
        var way = ToGrid(to) - start;
        var (nextX, eachX) = Crossings(start.X, way.X);
        var (nextZ, eachZ) = Crossings(start.Y, way.Y);
        var stepX = way.X > 0 ? 1 : -1;
        var stepZ = way.Y > 0 ? Width : -Width;
        for (var share = Math.Min(nextX, nextZ); share < 1; share = Math.Min(nextX, nextZ))
        {
            if (nextX < nextZ)
            {
                cell += stepX;
                nextX += eachX;
            }
            else
            {
                cell += stepZ;
                nextZ += eachZ;
            }

            if (Regions[cell] == Closed)
                return share;
        }

        return 1;
    }

    public bool IsClear(Vector3 from, Vector3 to) => Trace(from, to) == 1;

    /// <summary>
    /// Returns at which share of its length a line first leaves a cell along one axis, and the share between further crossings.
    /// </summary>
    private static (float First, float Each) Crossings(float start, float way) => way == 0
        ? (float.PositiveInfinity, 0)
        : (Math.Abs((MathF.Floor(start) + (way > 0 ? 1 : 0) - start) / way), 1 / Math.Abs(way));

    private Vector3 ToWorld(Vector2 place, int cell) => new(Origin.X + place.X * CellSize, Heights[cell], Origin.Y + place.Y * CellSize);
}
