using System.Numerics;

namespace Modules.ZoneSimulation.Utils;

/// <summary>Computes places on a stage's grid. A cell's X is the world's x, and its Y is the world's z.</summary>
public static class GridUtils
{
    public static Cell WorldToCell(ZoneStageMetaConfig stageConfig, float worldX, float worldZ, bool clamp)
    {
        // Places just outside the lower edges are in cell 0, because the fraction is cut off.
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

    /// <summary>Returns the size after a rotation. A quarter turn swaps width and height.</summary>
    public static (int Width, int Height) GetRotatedFootprint(int width, int height, int rotation) =>
        rotation % 2 == 1 ? (height, width) : (width, height);

    /// <summary>Returns the centre of a footprint that begins at this cell, relative to the corner of the grid.</summary>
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

    /// <summary>Returns how far the corner of a footprint moves when the footprint is rotated about its centre.</summary>
    public static (int X, int Y) GetRotationOffset(int width, int height, int fromRotation, int toRotation)
    {
        var from = GetRotatedFootprint(width, height, fromRotation);
        var to = GetRotatedFootprint(width, height, toRotation);
        return (from.Width / 2 - to.Width / 2, from.Height / 2 - to.Height / 2);
    }

    /// <summary>Rotates a vector counter-clockwise.</summary>
    public static ZoneVector2 RotateVector2(float x, float y, float radians)
    {
        var sin = (float)Math.Sin(radians);
        var cos = (float)Math.Cos(radians);
        return new ZoneVector2(cos * x - sin * y, sin * x + cos * y);
    }
}
