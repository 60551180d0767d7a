namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>A rounded surface: a card, a slot, the body of a button.</summary>
public sealed class Panel : Graphic
{
    private (PanelStyle? Style, float Scale, Vector2 Size, bool IsPressed) _shown;
    private SlicedPicture? _picture;
    private int _framesAlike;
    private bool _isWhole;

    public PanelStyle? Style { get; set; }

    /// <summary>Whether the panel's face sinks into its lip.</summary>
    public bool IsPressed { get; set; }

    protected internal override float Bleed => Style?.Bleed ?? 0;

    protected internal override void Draw(Painter painter)
    {
        if (Style is not { IsVisible: true } || painter.Size.X <= 0 || painter.Size.Y <= 0)
            return;
        var shown = (Style, painter.Scale, painter.Size, IsPressed);
        _framesAlike = shown == _shown ? _framesAlike + 1 : 0;
        // A panel whose size changes in every frame is drawn from a stretched picture; one that rests gets a picture of its own.
        var isResting = _framesAlike >= 3;
        if (_picture == null || _framesAlike == 0 || isResting && !_isWhole && PanelPictures.TakeTurn())
        {
            _picture = PanelPictures.Get(Style, painter.Scale, painter.Size, IsPressed, keepsSize: isResting);
            _isWhole = isResting;
        }

        _shown = shown;
        painter.DrawSliced(_picture, Color);
    }
}
