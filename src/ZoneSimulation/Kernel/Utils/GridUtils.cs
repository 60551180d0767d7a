using System.Numerics;

namespace Modules.ZoneSimulation.Utils;

/// <summary>Places on a stage's grid. World x grows with the cell's X, world z with its Y.</summary>
public static class GridUtils
{
    public static Cell WorldToCell(ZoneStageMetaConfig stageConfig, float worldX, float worldZ, bool clamp)
    {
        // Cutting the fraction off maps what lies just outside the lower edges to cell 0.
        var cell = new Cell(
            CalculationUtils.ToInt((worldX - stageConfig.OffsetX) / Cell.WorldSize),
            CalculationUtils.ToInt((worldZ - stageConfig.OffsetZ) / Cell.WorldSize));

        if (IsValidCell(stageConfig, cell))
            return cell;

        return clamp
            ? new Cell(Math.Clamp(cell.X, 0, stageConfig.Width - 1), Math.Clamp(cell.Y, 0, stageConfig.Height - 1))
            : Cell.Invalid;
    }

    public static bool IsValidCell(ZoneStageMetaConfig stageConfig, Cell cell) =>
        cell.X >= 0 && cell.Y >= 0 && cell.X < stageConfig.Width && cell.Y < stageConfig.Height;

    /// <summary>A quarter turn swaps width and height.</summary>
    public static (int Width, int Height) GetRotatedFootprint(int width, int height, int rotation) =>
        rotation % 2 == 1 ? (height, width) : (width, height);

    /// <summary>The centre of a footprint that begins at the cell, seen from the grid's corner.</summary>
    public static ZoneVector3 GetPositionFromFootprint(int cellX, int cellY, int width, int height, int rotation)
    {
        (width, height) = GetRotatedFootprint(width, height, rotation);
        return new ZoneVector3((width * 0.5f + cellX) * Cell.WorldSize, 0, (height * 0.5f + cellY) * Cell.WorldSize);
    }

    public static ZoneVector3 CellToWorld(ZoneVector3 stageGridOffset, int cellX, int cellY, int width, int height, int rotation)
    {
        Vector3 centre = GetPositionFromFootprint(cellX, cellY, width, height, rotation);
        return stageGridOffset + centre;
    }

    /// <summary>How far the corner of a footprint moves when it turns around its middle.</summary>
    public static (int X, int Y) GetRotationOffset(int width, int height, int fromRotation, int toRotation)
    {
        var from = GetRotatedFootprint(width, height, fromRotation);
        var to = GetRotatedFootprint(width, height, toRotation);
        return (from.Width / 2 - to.Width / 2, from.Height / 2 - to.Height / 2);
    }

    /// <summary>Turns counter-clockwise.</summary>
    public static ZoneVector2 RotateVector2(float x, float y, float radians)
    {
        var sin = (float)Math.Sin(radians);
        var cos = (float)Math.Cos(radians);
        return new ZoneVector2(cos * x - sin * y, sin * x + cos * y);
    }
}
