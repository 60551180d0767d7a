namespace Pallmere.Engine.Maths;

public readonly record struct IntPoint(int X, int Y);

/// <summary>Cells of a grid. With a negative size, the rectangle extends back from its position. Its maxima lie just outside.</summary>
public readonly record struct IntRect(int X, int Y, int Width, int Height)
{
    public int XMin => Math.Min(X, X + Width);
    public int XMax => Math.Max(X, X + Width);
    public int YMin => Math.Min(Y, Y + Height);
    public int YMax => Math.Max(Y, Y + Height);
}
