namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Catches pointers and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    /// <summary>How far beyond the rectangle it reaches, for small things that must be easy to hit.</summary>
    public Vector2 Margin { get; set; }

    public override bool IsHit(Vector2 point)
    {
        var rect = Rectangle.Rect;
        return Rect.FromCorners(rect.Min - Margin, rect.Max + Margin).Contains(point);
    }

    protected internal override void Draw(Painter painter) { }
}
