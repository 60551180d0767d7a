namespace Pallmere.Game.Farm;

/// <summary>Finds places for areas that the player drags or rotates. The cell of an area is its lowest one.</summary>
public static class GridPlacement
{
    extension(ZoneGridAreaInfo area)
    {
        /// <summary>The size in cells along the axes of the grid.</summary>
        public (int Width, int Height) Size =>
            GridUtils.GetRotatedFootprint(area.Config.GridSizeX, area.Config.GridSizeY, area.RotationStep);

        public (int X, int Y) Center => (area.CellX + area.Size.Width / 2, area.CellY + area.Size.Height / 2);
    }

    public static bool Overlap(ZoneGridAreaInfo a, ZoneGridAreaInfo b) =>
        a.CellX < b.CellX + b.Size.Width && b.CellX < a.CellX + a.Size.Width
        && a.CellY < b.CellY + b.Size.Height && b.CellY < a.CellY + a.Size.Height;

    public static GridData Copy(this GridData grid) => new()
    {
        StageId = grid.StageId, OffsetX = grid.OffsetX, OffsetY = grid.OffsetY, CellCountX = grid.CellCountX,
        CellCountY = grid.CellCountY, Cells = [.. grid.Cells],
    };

    /// <summary>
    /// The cells that should be free in front of a new building: enough for a house not to hide it or, if there is no such place, for a
    /// hut. The camera looks towards larger x and y.
    /// </summary>
    private static readonly (int X, int Y)[] Foregrounds = [(6, 9), (3, 5)];

    /// <summary>The direction of the camera on the ground, in cells.</summary>
    private static readonly Vector2 Look = new(0.57f, 0.82f);

    /// <summary>The number of cells behind a building that it hides for each world unit of its height.</summary>
    private const float DepthOfHeight = 3;

    /// <summary>The number of cells on either side of an object's centre that must not be hidden.</summary>
    private const int Breadth = 2;

    /// <summary>
    /// The greatest distance in cells to a place where the building hides nothing. A place with hardly any free space in front must be
    /// nearer, within the short detour.
    /// </summary>
    private const int LongestDetour = 14;
    private const int ShortDetour = 8;

    /// <summary>Returns the lowest cell for which the area's centre is as near to the target as the edges of the grid allow.</summary>
    public static (int X, int Y) SnapCellAreaCenterToGridBounds(int targetX, int targetY, ZoneGridAreaInfo area, GridData grid)
    {
        var (width, height) = area.Size;
        return (Limit(targetX, width, grid.OffsetX, grid.CellCountX), Limit(targetY, height, grid.OffsetY, grid.CellCountY));

        static int Limit(int center, int size, int offset, int count) =>
            Math.Max(offset, Math.Min(center - size / 2, offset + count - size));
    }

    /// <summary>Rotates an area about its centre, and moves it back onto the grid if necessary. It may then cover taken cells.</summary>
    public static void Rotate(ZoneGridAreaInfo area, GridData grid)
    {
        var (x, y) = area.Center;
        area.RotationStep = area.Config.RotationType switch
        {
            RotationConfiguration.Quarter => (area.RotationStep + 1) % 2,
            RotationConfiguration.Full => (area.RotationStep + 1) % 4,
            _ => 0,
        };
        (area.CellX, area.CellY) = SnapCellAreaCenterToGridBounds(x, y, area, grid);
    }

    /// <summary>Moves an area that covers taken cells to the nearest free place within the distance, if there is one.</summary>
    public static void SnapOnValidPosition(ZoneGridAreaInfo area, GridData grid, int snapDistance, bool onlyPreferredCells)
    {
        if (ZoneGridModifier.IsValidTargetArea(area, grid, onlyPreferredCells))
            return;
        var (width, height) = area.Size;
        Shift(area, FindNearest(snapDistance, RoomFor(area.CellX, area.CellY, width, height, snapDistance, grid, onlyPreferredCells)));
    }

    /// <returns>An equal area at the nearest free place, or null if the grid has no space for it.</returns>
    public static ZoneGridAreaInfo? FindRoom(ZoneGridAreaInfo area, GridData grid)
    {
        var place = new ZoneGridAreaInfo
        {
            StageId = area.StageId, CellX = area.CellX, CellY = area.CellY, RotationStep = area.RotationStep, Config = area.Config,
        };
        SnapOnValidPosition(place, grid, Math.Max(grid.CellCountX, grid.CellCountY), onlyPreferredCells: false);
        return ZoneGridModifier.IsValidTargetArea(place, grid, onlyAllowPlacementOnPreferredCells: false) ? place : null;
    }

    /// <summary>
    /// Moves an area to a free place nearby where nothing hides the building and the building hides nothing, or at least no field. If there
    /// is none, the nearest free place within the distance is used.
    /// </summary>
    /// <param name="isInSight">Returns whether the player would see the building if its area began at the cell.</param>
    /// <param name="height">The height of the building in world units.</param>
    /// <param name="fields">The centres of objects that the building must not hide.</param>
    /// <param name="others">The centres of objects that it should only hide if there is no better place.</param>
    public static void SnapOnOpenGround(
        ZoneGridAreaInfo area, GridData grid, int snapDistance, float height, IEnumerable<Cell> fields, IEnumerable<Cell> others,
        Predicate<Cell> isInSight)
    {
        var inFieldsView = TakeViewOf(fields, height, grid);
        var inAnyView = TakeViewOf(others, height, inFieldsView);
        if (!TrySnap(isInSight) && !TrySnap(static _ => true))
            SnapOnValidPosition(area, grid, snapDistance, onlyPreferredCells: false);

        bool TrySnap(Predicate<Cell> isSeen)
        {
            return TrySnapNear(inAnyView)
                || TrySnapNear(inFieldsView)
                || TrySnapBehind([(1, 1)], area, grid, inFieldsView, snapDistance, isSeen)
                || TrySnapBehind(Foregrounds, area, grid, grid, snapDistance, isSeen);

            bool TrySnapNear(GridData allowed) =>
                TrySnapBehind(Foregrounds, area, grid, allowed, Math.Min(snapDistance, LongestDetour), isSeen)
                || TrySnapBehind([(1, 1)], area, grid, allowed, Math.Min(snapDistance, ShortDetour), isSeen);
        }
    }

    /// <returns>A copy of the grid, in which all cells are blocked where a building of this height would hide one of the things.</returns>
    private static GridData TakeViewOf(IEnumerable<Cell> things, float height, GridData grid)
    {
        var taken = grid.Copy();
        foreach (var thing in things)
        {
            for (var way = 1; way <= height * DepthOfHeight; way++)
            {
                var x = thing.X - (int)MathF.Round(Look.X * way);
                var y = thing.Y - (int)MathF.Round(Look.Y * way);
                for (var beside = -Breadth; beside <= Breadth; beside++)
                {
                    if (taken.IsValidGridPosition(x + beside, y))
                        taken[x + beside, y] = ZoneGridFlags.Blocked;
                }
            }
        }

        return taken;
    }

    /// <param name="grid">The grid on which the foreground must be free.</param>
    /// <param name="allowed">The grid on which the building itself needs a free place.</param>
    private static bool TrySnapBehind(
        (int X, int Y)[] foregrounds, ZoneGridAreaInfo area, GridData grid, GridData allowed, int snapDistance, Predicate<Cell> isInSight)
    {
        var (width, height) = area.Size;
        var hasPlace = RoomFor(area.CellX, area.CellY, width, height, snapDistance, allowed, onlyPreferredCells: false);
        foreach (var (x, y) in foregrounds)
        {
            var isInView = RoomFor(area.CellX - x, area.CellY - y, width + x, height + y, snapDistance, grid, onlyPreferredCells: false);
            if (FindNearest(snapDistance, Suits) is { } way)
            {
                Shift(area, way);
                return true;
            }

            bool Suits(int dx, int dy) =>
                hasPlace(dx, dy) && isInView(dx, dy) && isInSight(new Cell(area.CellX + dx, area.CellY + dy));
        }

        return false;
    }

    private static void Shift(ZoneGridAreaInfo area, (int X, int Y)? way)
    {
        area.CellX += way?.X ?? 0;
        area.CellY += way?.Y ?? 0;
    }

    /// <summary>
    /// Searches in growing square rings. In the first ring with a suitable place, the nearest one wins, and among equal ones the first.
    /// </summary>
    private static (int X, int Y)? FindNearest(int snapDistance, Func<int, int, bool> fits)
    {
        for (var ring = 0; ring <= snapDistance; ring++)
        {
            var best = (0, 0);
            var least = int.MaxValue;
            for (var dy = -ring; dy <= ring; dy++)
            {
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dy) == ring ? 1 : 2 * ring)
                {
                    if (dx * dx + dy * dy < least && fits(dx, dy))
                    {
                        best = (dx, dy);
                        least = dx * dx + dy * dy;
                    }
                }
            }

            if (least != int.MaxValue)
                return best;
        }

        return null;
    }

    /// <returns>A function that tells whether the area is free when it is moved by a number of cells.</returns>
    private static Func<int, int, bool> RoomFor(
        int cellX, int cellY, int width, int height, int snapDistance, GridData grid, bool onlyPreferredCells)
    {
        var map = ZoneGridModifier.GetSnapPositionMap(cellX, cellY, width, height, snapDistance, grid, onlyPreferredCells);
        return (dx, dy) =>
        {
            for (var k = 0; k < width; k++)
            {
                if (map.GetVerticalClearance(snapDistance + dx + k, snapDistance + dy) < width - k
                    || map.GetHorizontalClearance(snapDistance + dx + k, snapDistance + dy) < height)
                {
                    return false;
                }
            }

            return true;
        };
    }

    /// <summary>
    /// Returns the direction in which a row of buildings continues: along the axis of the longer step, or along x if both are equal.
    /// </summary>
    public static (int X, int Y) DirectionOf(int dx, int dy) => Math.Abs(dx) < Math.Abs(dy) ? (0, Math.Sign(dy)) : (Math.Sign(dx), 0);
}
