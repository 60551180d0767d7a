namespace Pallmere.Game.Ui;

/// <summary>Catches pointers inside an invisible polygon, which can be larger than its element.</summary>
public sealed class PolygonRaycastTarget : Graphic
{
    /// <summary>The corners in the element's own space.</summary>
    public List<Vector2> Bounds { get; } = [];

    public override bool IsHit(Vector2 point)
    {
        var isInside = false;
        for (int i = 0, before = Bounds.Count - 1; i < Bounds.Count; before = i++)
        {
            var a = Bounds[i];
            var b = Bounds[before];
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                isInside = !isInside;
        }

        return isInside;
    }

    protected override void Draw(Pallmere.Engine.Canvas.Painter painter) { }
}
