using SkiaSharp;

namespace Pallmere.Game.Ui;

/// <summary>Bends the graphic on the same object around a circle below its pivot, by drawing it in rotated strips.</summary>
[Spare]
public sealed class UiVertexBending : GraphicEffect
{
    private const float UsualStrip = 12;

    public float Radius = 100;

    /// <summary>The angle in radians for each unit along the graphic, once for the sideways and once for the downwards movement.</summary>
    public Vector2 AngleScale = new(0.01f);
    public float AngleOffset;
    public Vector2 Offset;

    /// <summary>Returns the place at which a point of the element is drawn.</summary>
    public Vector2 Bend(Vector2 point)
    {
        var angle = (point.X + AngleOffset) * AngleScale;
        return Offset + (point.Y + Radius) * new Vector2(MathF.Sin(angle.X), MathF.Cos(angle.Y)) - new Vector2(0, Radius);
    }

    protected override void Draw(Painter painter, Inner inner)
    {
        var rect = ((Rectangle)Transform).Rect;
        var strips = Get<UiTessellator>() is { IsRunning: true } tessellator ? tessellator.Columns : UiTessellator.Cells(rect.Width, UsualStrip);
        var width = rect.Width / strips;
        for (var i = 0; i < strips; i++)
        {
            // Rotated strips have gaps at the top, so each one overlaps its neighbours a little.
            var strip = SKRect.Create((i - 0.15f) * width, -rect.Height, 1.3f * width, 3 * rect.Height);
            inner.Draw(painter, Near(new Vector2(rect.X + (i + 0.5f) * width, rect.Center.Y), rect), strip);
        }
    }

    /// <summary>Returns the bending near one point as a simple transform in the painter's space.</summary>
    private SKMatrix Near(Vector2 point, Rect rect)
    {
        var bent = Bend(point);
        var right = Bend(point + Vector2.UnitX) - bent;
        var up = Bend(point + Vector2.UnitY) - bent;
        var toOwn = new SKMatrix(1, 0, rect.X, 0, -1, rect.Max.Y, 0, 0, 1);
        return toOwn.PostConcat(SKMatrix.CreateTranslation(-point.X, -point.Y))
            .PostConcat(new SKMatrix(right.X, up.X, bent.X, right.Y, up.Y, bent.Y, 0, 0, 1))
            .PostConcat(toOwn.Invert());
    }
}

/// <summary>
/// Sets the width of the strips into which a <see cref="UiVertexBending"/> on the same object divides its graphic. Vertical lines stay
/// straight, so the strips needn't be divided further.
/// </summary>
public sealed class UiTessellator : Component
{
    private const int MostCells = 300;

    public float TessellationSizeX = 30;

    public int Columns => Cells(((Rectangle)Transform).Size.X, TessellationSizeX);

    internal static int Cells(float length, float cell) => (int)MathF.Ceiling(Math.Clamp(length / Math.Max(cell, 0.0001f), 1, MostCells));
}
