using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>Something to see on a canvas. It draws itself and catches pointers.</summary>
public abstract class Graphic : Component
{
    private Color _color = Color.White;

    /// <summary>Multiplies the colours of what is drawn.</summary>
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

    /// <summary>When false, pointers pass through.</summary>
    public bool RaycastTarget { get; set; } = true;

    public Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>
    /// The painter counts in canvas units from the upper left corner of the rectangle, downwards. Called in every frame in
    /// which the element may be seen: nothing is allocated here that an earlier call could have kept.
    /// </summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>How far the picture reaches beyond the rectangle.</summary>
    protected internal virtual float Bleed => 0;

    /// <summary>Whether the point, in the element's own space, is on it.</summary>
    public virtual bool IsHit(Vector2 point) => Rectangle.Rect.Contains(point);

    protected virtual void OnColorChanged() { }
}
