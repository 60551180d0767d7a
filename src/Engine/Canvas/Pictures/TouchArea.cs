namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Catches pointers and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    /// <summary>How far beyond the rectangle it reaches, for small things that must be easy to hit.</summary>
    public Vector2 Margin { get; set; }

    /// <summary>What catches pointers for the element. Pictures and texts let them pass, and a bare row has nothing to hit.</summary>
    public static Graphic Ensure(SceneObject element) =>
        element.Components.OfType<Graphic>().FirstOrDefault(static graphic => graphic.RaycastTarget) ?? element.Add<TouchArea>();

    public override bool IsHit(Vector2 point)
    {
        var rect = Rectangle.Rect;
        return Rect.FromCorners(rect.Min - Margin, rect.Max + Margin).Contains(point);
    }

    protected internal override void Draw(Painter painter) { }
}
