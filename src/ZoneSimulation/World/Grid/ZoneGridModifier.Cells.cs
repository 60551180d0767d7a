namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>Computations with areas and cells.</summary>
public sealed partial class ZoneGridModifier
{
    public static bool IsValidTargetCell(ZoneGridFlags cell, bool onlyAllowPlacementOnPreferredCells) =>
        (!onlyAllowPlacementOnPreferredCells || cell.HasGridFlag(ZoneGridFlags.PreferredPlacement))
        && cell.HasGridFlag(ZoneGridFlags.Usable)
        && !cell.HasGridFlag(ZoneGridFlags.Blocked | ZoneGridFlags.BlockedByImmovable);

    /// <summary>Whether an area can be used. If it extends beyond the grid, only its cells inside are checked.</summary>
    public static bool IsValidTargetArea(ZoneGridAreaInfo area, GridData grid, bool onlyAllowPlacementOnPreferredCells)
    {
        var (width, height) = GetSize(area);
        return width <= grid.CellCountX
            && height <= grid.CellCountY
            && GetCells(area, grid).All(cell => IsValidTargetCell(grid[cell.GridX, cell.GridY], onlyAllowPlacementOnPreferredCells));
    }

    public static ZoneGridFlags GetAreaFlags(
        ZoneGridAreaInfo area, GridData grid, bool temporary, bool onlyAllowPlacementOnPreferredCells)
    {
        if (!temporary)
            return GetBlockingFlag(area);

        return IsValidTargetArea(area, grid, onlyAllowPlacementOnPreferredCells)
            ? ZoneGridFlags.SelectedCell
            : ZoneGridFlags.SelectedConflicted;
    }

    /// <summary>Marks the cells of an area. Only temporary marks may be on cells that are taken already.</summary>
    public static void ApplyToZoneGrid(
        ZoneGridAreaInfo area, GridData grid, bool temporary, bool onlyAllowPlacementOnPreferredCells, bool add)
    {
        var flag = GetAreaFlags(area, grid, temporary, onlyAllowPlacementOnPreferredCells);
        if (add && !temporary)
            RefuseTakenCells(area, grid, onlyAllowPlacementOnPreferredCells);

        foreach (var (_, _, x, y) in GetCells(area, grid))
        {
            var cell = grid[x, y];
            if (add)
                grid[x, y] = cell | (IsValidTargetCell(cell, onlyAllowPlacementOnPreferredCells) ? flag : ZoneGridFlags.Conflicted);
            else
                grid[x, y] = cell & ~(temporary && cell.HasGridFlag(ZoneGridFlags.Conflicted) ? ZoneGridFlags.Conflicted : flag);
        }
    }

    /// <summary>Returns the cells of an area that are inside a grid, row by row.</summary>
    public static IEnumerable<(int AreaX, int AreaY, int GridX, int GridY)> GetGridIterator(
        int areaX, int areaY, int areaWidth, int areaHeight, int gridOffsetX, int gridOffsetY, int gridSizeX, int gridSizeY)
    {
        for (var y = Math.Max(areaY, gridOffsetY); y < Math.Min(areaY + areaHeight, gridOffsetY + gridSizeY); y++)
        {
            for (var x = Math.Max(areaX, gridOffsetX); x < Math.Min(areaX + areaWidth, gridOffsetX + gridSizeX); x++)
                yield return (x - areaX, y - areaY, x, y);
        }
    }

    /// <summary>Returns a map that extends beyond the area at the target by the radius on each side.</summary>
    public static SnapPositionMap GetSnapPositionMap(
        int targetX, int targetY, int areaWidth, int areaHeight, int snapRadius, GridData grid, bool onlyAllowPlacementOnPreferredCells)
    {
        var left = targetX - snapRadius;
        var bottom = targetY - snapRadius;
        var map = new SnapPositionMap(areaWidth + 2 * snapRadius, areaHeight + 2 * snapRadius);
        var cells = GetGridIterator(
            left, bottom, map.Width, map.Height, grid.OffsetX, grid.OffsetY, grid.CellCountX, grid.CellCountY);

        // The loop begins at the far corner, so that each cell can add itself to the number of the next one.
        foreach (var (x, y, gridX, gridY) in cells.Reverse())
        {
            if (!IsValidTargetCell(grid[gridX, gridY], onlyAllowPlacementOnPreferredCells))
                continue;

            map.SetVerticalClearance(x, y, (ushort)(1 + (x + 1 < map.Width ? map.GetVerticalClearance(x + 1, y) : 0)));
            map.SetHorizontalClearance(x, y, (ushort)(1 + (y + 1 < map.Height ? map.GetHorizontalClearance(x, y + 1) : 0)));
        }

        return map;
    }

    /// <summary>
    /// Marks the cells of an object that stands there already, even if they are taken. Returns false if one of them wasn't free.
    /// </summary>
    public static bool Occupy(ZoneGridAreaInfo area, GridData grid)
    {
        var wasFree = true;
        foreach (var (_, _, x, y) in GetCells(area, grid))
        {
            wasFree &= IsValidTargetCell(grid[x, y], onlyAllowPlacementOnPreferredCells: false);
            grid[x, y] |= GetBlockingFlag(area);
        }

        return wasFree;
    }

    private static ZoneGridFlags GetBlockingFlag(ZoneGridAreaInfo area) =>
        area.Config.CanBeMoved ? ZoneGridFlags.Blocked : ZoneGridFlags.BlockedByImmovable;

    /// <summary>Refuses an area with taken cells. The vacated area is the object's old place, whose marks don't count.</summary>
    private static void RefuseTakenCells(
        ZoneGridAreaInfo area, GridData grid, bool onlyAllowPlacementOnPreferredCells, ZoneGridAreaInfo? vacated = null)
    {
        var flag = GetBlockingFlag(area);
        foreach (var (_, _, x, y) in GetCells(area, grid))
        {
            var cell = vacated != null && Covers(vacated, x, y) ? grid[x, y] & ~flag : grid[x, y];
            if (!IsValidTargetCell(cell, onlyAllowPlacementOnPreferredCells))
                throw new ZoneSimulationException($"Overriding grid cell {x}, {y} with flag {flag}");
        }
    }

    private static bool Covers(ZoneGridAreaInfo area, int x, int y)
    {
        var (width, height) = GetSize(area);
        return x >= area.CellX && x < area.CellX + width && y >= area.CellY && y < area.CellY + height;
    }

    private static (int Width, int Height) GetSize(ZoneGridAreaInfo area) =>
        GridUtils.GetRotatedFootprint(area.Config.GridSizeX, area.Config.GridSizeY, area.RotationStep);

    private static IEnumerable<(int AreaX, int AreaY, int GridX, int GridY)> GetCells(ZoneGridAreaInfo area, GridData grid)
    {
        var (width, height) = GetSize(area);
        return GetGridIterator(
            area.CellX, area.CellY, width, height, grid.OffsetX, grid.OffsetY, grid.CellCountX, grid.CellCountY);
    }
}
