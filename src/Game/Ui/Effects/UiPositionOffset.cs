using SkiaSharp;

namespace Pallmere.Game.Ui;

/// <summary>Draws the graphic on the same object at another place, without affecting layouts and pointers.</summary>
[Spare]
public sealed class UiPositionOffset : GraphicEffect
{
    public Vector3 Offset;

    protected override void Draw(Painter painter, Inner inner) =>
        inner.Draw(painter, Offset.LengthSquared() < 0.01f ? SKMatrix.Identity : SKMatrix.CreateTranslation(Offset.X, -Offset.Y));
}
