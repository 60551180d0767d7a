using SkiaSharp;

namespace Pallmere.Game.Ui;

/// <summary>Stretches a part of the graphic on the same object over the whole element.</summary>
[Spare]
public sealed class UiUvModifier : GraphicEffect
{
    /// <summary>The lower left corner of the part, as shares of the whole graphic.</summary>
    public Vector2 Min;
    public Vector2 Max = Vector2.One;
    public bool SwapAxes;

    public Rect UvRect { set { Min = value.Min; Max = value.Max; } }

    protected override void Draw(Painter painter, Inner inner)
    {
        var size = painter.Size;
        var part = Max - Min;
        var toShares = new SKMatrix(1 / size.X, 0, 0, 0, -1 / size.Y, 1, 0, 0, 1);
        var toPart = SKMatrix.CreateTranslation(-Min.X, -Min.Y).PostConcat(SKMatrix.CreateScale(1 / part.X, 1 / part.Y));
        var swap = SwapAxes ? new SKMatrix(0, 1, 0, 1, 0, 0, 0, 0, 1) : SKMatrix.Identity;
        var state = painter.Save();
        painter.Canvas.ClipRect(SKRect.Create(size.X, size.Y));
        inner.Draw(painter, toShares.PostConcat(toPart).PostConcat(swap).PostConcat(toShares.Invert()));
        painter.Restore(state);
    }
}
