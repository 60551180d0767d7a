namespace Pallmere.Game.Farm;

/// <summary>Where an area goes on a grid when the player drags or turns it. An area's own cell is its lowest.</summary>
public static class GridPlacement
{
    extension(ZoneGridAreaInfo area)
    {
        /// <summary>In cells along the grid's axes.</summary>
        public (int Width, int Height) Size =>
            GridUtils.GetRotatedFootprint(area.Config.GridSizeX, area.Config.GridSizeY, area.RotationStep);

        public (int X, int Y) Center => (area.CellX + area.Size.Width / 2, area.CellY + area.Size.Height / 2);
    }

    /// <summary>
    /// Free cells in front of a new building, which a house or a hut there would hide. The camera looks towards larger x and y.
    /// </summary>
    private static readonly (int X, int Y)[] Foregrounds = [(6, 9), (3, 5)];

    /// <summary>Cells before a field that a building there would hide.</summary>
    private static readonly (int X, int Y) BeforeField = (3, 6);

    /// <summary>How far a building goes, in cells, so as not to hide a field. For a short way it also puts up with little room before it.</summary>
    private const int LongestDetour = 14;
    private const int ShortDetour = 8;

    /// <summary>The lowest cell that brings the area's centre as near to the target as the grid's edges allow.</summary>
    public static (int X, int Y) SnapCellAreaCenterToGridBounds(int targetX, int targetY, ZoneGridAreaInfo area, GridData grid)
    {
        var (width, height) = area.Size;
        return (Limit(targetX, width, grid.OffsetX, grid.CellCountX), Limit(targetY, height, grid.OffsetY, grid.CellCountY));

        static int Limit(int center, int size, int offset, int count) =>
            Math.Max(offset, Math.Min(center - size / 2, offset + count - size));
    }

    /// <summary>Around its centre, and back on to the grid if that takes it over the edge. It may then cover taken cells.</summary>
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
        Shift(area, FindSnapPosition(area.CellX, area.CellY, width, height, snapDistance, grid, onlyPreferredCells));
    }

    /// <summary>Moves an area to the nearest free place within the distance that nothing hides, or else to the nearest free one.</summary>
    /// <param name="fields">The lowest cells of what the building shouldn't hide either.</param>
    public static void SnapOnOpenGround(ZoneGridAreaInfo area, GridData grid, int snapDistance, IEnumerable<Cell> fields)
    {
        var beyondView = TakeViewOf(fields, grid);
        if (!TrySnapBehind(Foregrounds, area, beyondView, Math.Min(snapDistance, LongestDetour))
            && !TrySnapBehind([(1, 1)], area, beyondView, Math.Min(snapDistance, ShortDetour))
            && !TrySnapBehind(Foregrounds, area, grid, snapDistance))
        {
            SnapOnValidPosition(area, grid, snapDistance, onlyPreferredCells: false);
        }
    }

    /// <returns>The grid with the cells before the fields taken.</returns>
    private static GridData TakeViewOf(IEnumerable<Cell> fields, GridData grid)
    {
        var taken = new GridData
        {
            StageId = grid.StageId, OffsetX = grid.OffsetX, OffsetY = grid.OffsetY, CellCountX = grid.CellCountX,
            CellCountY = grid.CellCountY, Cells = [.. grid.Cells],
        };
        foreach (var field in fields)
        {
            for (var x = field.X - BeforeField.X; x <= field.X + BeforeField.X; x++)
            {
                for (var y = field.Y - BeforeField.Y; y < field.Y; y++)
                {
                    if (taken.IsValidGridPosition(x, y))
                        taken[x, y] = ZoneGridFlags.Blocked;
                }
            }
        }

        return taken;
    }

    private static bool TrySnapBehind((int X, int Y)[] foregrounds, ZoneGridAreaInfo area, GridData grid, int snapDistance)
    {
        var (width, height) = area.Size;
        foreach (var (x, y) in foregrounds)
        {
            if (FindSnapPosition(area.CellX - x, area.CellY - y, width + x, height + y, snapDistance, grid, onlyPreferredCells: false)
                is { } way)
            {
                Shift(area, way);
                return true;
            }
        }

        return false;
    }

    private static void Shift(ZoneGridAreaInfo area, (int X, int Y)? way)
    {
        area.CellX += way?.X ?? 0;
        area.CellY += way?.Y ?? 0;
    }

    /// <summary>The nearest square ring with a free place decides; in it the shortest way wins, and of equal ones the first.</summary>
    private static (int X, int Y)? FindSnapPosition(
        int cellX, int cellY, int width, int height, int snapDistance, GridData grid, bool onlyPreferredCells)
    {
        var map = ZoneGridModifier.GetSnapPositionMap(cellX, cellY, width, height, snapDistance, grid, onlyPreferredCells);
        for (var ring = 0; ring <= snapDistance; ring++)
        {
            var (best, least) = ((0, 0), int.MaxValue);
            for (var dy = -ring; dy <= ring; dy++)
            {
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dy) == ring ? 1 : 2 * ring)
                {
                    if (dx * dx + dy * dy < least && Fits(snapDistance + dx, snapDistance + dy))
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

        bool Fits(int x, int y)
        {
            for (var k = 0; k < width; k++)
            {
                if (map.GetVerticalClearance(x + k, y) < width - k || map.GetHorizontalClearance(x + k, y) < height)
                    return false;
            }

            return true;
        }
    }

    /// <summary>The way in which a row of buildings grows: along the axis of the longer step, and along x when they are equal.</summary>
    public static (int X, int Y) DirectionOf(int dx, int dy) => Math.Abs(dx) < Math.Abs(dy) ? (0, Math.Sign(dy)) : (Math.Sign(dx), 0);
}
