namespace Pallmere.Engine.Canvas;

/// <summary>Something to see on a canvas. It draws itself and catches pointers.</summary>
public abstract class Graphic : Component
{
    private Color _color = Color.White;

    /// <summary>A colour that everything drawn is multiplied with.</summary>
    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            OnColorChanged();
        }
    }

    /// <summary>When false, pointers pass through to what lies behind.</summary>
    public bool RaycastTarget { get; set; } = true;

    public Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>
    /// Draws the element. The painter's unit is canvas units, from the rectangle's upper left corner downwards. This runs in every frame in
    /// which the element may be visible, so anything that can be kept between calls isn't allocated here.
    /// </summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>How far the picture reaches beyond the rectangle.</summary>
    protected internal virtual float Bleed => 0;

    /// <summary>Whether the point, in the element's own space, is on it.</summary>
    public virtual bool IsHit(Vector2 point) => Rectangle.Rect.Contains(point);

    protected virtual void OnColorChanged() { }
}
