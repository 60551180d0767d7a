namespace Pallmere.Shared.Utils;

public static class RectUtils
{
    public static bool Contains(this IntRect rect, int x, int y) => rect.XMin <= x && x < rect.XMax && rect.YMin <= y && y < rect.YMax;

    public static bool IsEmpty(this IntRect rect) => rect.Width == 0 || rect.Height == 0;

    /// <summary>The area that the box covers on the ground.</summary>
    public static Rect ToRect(this Bounds bounds) => new(bounds.Min.X, bounds.Min.Z, bounds.Size.X, bounds.Size.Z);

    /// <summary>Extends the rectangle so that it contains the cell at this position.</summary>
    public static Rect Encapsulate(this Rect rect, float x, float y) =>
        Rect.FromCorners(Vector2.Min(rect.Min, new(x, y)), Vector2.Max(rect.Max, new(x + 1, y + 1)));

    public static IntRect Encapsulate(this IntRect rect, IntPoint cell) => rect.CombineWith(GridSquare(cell, 1));

    /// <summary>Extends the rectangle so that it contains the other one. An empty rectangle is ignored, wherever it lies.</summary>
    public static IntRect Encapsulate(this IntRect rect, IntRect other) =>
        rect.IsEmpty() ? other : other.IsEmpty() ? rect : rect.CombineWith(other);

    public static IntRect EncapsulatePoints(params IEnumerable<IntPoint> points) =>
        points.Aggregate(default(IntRect), static (rect, point) => rect.Encapsulate(GridSquare(point, 1)));

    public static IntRect CombineWith(this IntRect rect, IntRect other)
    {
        var x = Math.Min(rect.XMin, other.XMin);
        var y = Math.Min(rect.YMin, other.YMin);
        return new IntRect(x, y, Math.Max(rect.XMax, other.XMax) - x, Math.Max(rect.YMax, other.YMax) - y);
    }

    /// <summary>All cells, row by row.</summary>
    public static IEnumerable<IntPoint> GetCells(this IntRect rect)
    {
        for (var y = rect.YMin; y < rect.YMax; y++)
        {
            for (var x = rect.XMin; x < rect.XMax; x++)
                yield return new IntPoint(x, y);
        }
    }

    public static IntRect Offset(this IntRect rect, IntPoint offset) => rect with { X = rect.X + offset.X, Y = rect.Y + offset.Y };

    public static IntRect GridSquare(IntPoint center, int size) => new(center.X - (size >> 1), center.Y - (size >> 1), size, size);

    /// <summary>Moves every side outwards by this many cells.</summary>
    public static IntRect Extend(this IntRect rect, int value)
    {
        var x = rect.XMin - value;
        var y = rect.YMin - value;
        return new IntRect(x, y, value + Math.Max(x, rect.XMax) - x, value + Math.Max(y, rect.YMax) - y);
    }
}
