namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>A rounded surface: a card, a slot, the body of a button.</summary>
public sealed class Panel : Graphic
{
    public PanelStyle? Style { get; set; }

    /// <summary>The face sinks into its lip.</summary>
    public bool IsPressed { get; set; }

    protected internal override float Bleed => Style?.Bleed ?? 0;

    protected internal override void Draw(Painter painter)
    {
        if (Style == null)
            return;
        var picture = PanelPictures.Get(Style, painter.Scale, painter.Size, IsPressed);
        painter.DrawSliced(picture, Color);
    }
}
