namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Catches pointers without showing anything.</summary>
public sealed class TouchArea : Graphic
{
    /// <summary>How far the area reaches beyond the rectangle, so that small things are easy to hit.</summary>
    public Vector2 Margin { get; set; }

    /// <summary>Returns the graphic that catches pointers for the element, and adds one if the element has none.</summary>
    public static Graphic Ensure(SceneObject element) =>
        element.Components.OfType<Graphic>().FirstOrDefault(static graphic => graphic.RaycastTarget) ?? element.Add<TouchArea>();

    public override bool IsHit(Vector2 point)
    {
        var rect = Rectangle.Rect;
        return Rect.FromCorners(rect.Min - Margin, rect.Max + Margin).Contains(point);
    }

    protected internal override void Draw(Painter painter) { }
}
