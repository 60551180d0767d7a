using SkiaSharp;

namespace Pallmere.Game.Story;

/// <summary>Darkens everything around its rectangle, and doesn't block clicks.</summary>
public sealed class Cutout : Graphic
{
    // A distance that is larger than any window.
    private const float Reach = 8000;

    private SKRoundRect? _outside;
    private SKRoundRect? _hole;

    public Cutout() => RaycastTarget = false;

    public Color Shade { get; set; } = Color.Black;

    public float Radius { get; set; }

    protected override float Bleed => Reach;

    protected override void Draw(Engine.Canvas.Painter painter)
    {
        _outside ??= Own(new SKRoundRect(new SKRect(-Reach, -Reach, Reach, Reach)));
        _hole ??= Own(new SKRoundRect());
        _hole.SetRect(SKRect.Create(painter.Size.X, painter.Size.Y), Radius, Radius);
        painter.Canvas.DrawRoundRectDifference(_outside, _hole, painter.Paint(Shade));
    }
}
