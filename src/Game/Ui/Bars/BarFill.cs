namespace Pallmere.Game.Ui;

public enum Dimension
{
    Width = 0,
    Height = 1,
}

/// <summary>
/// The filled part of a bar. An image of the filled kind is cut off, a rectangle with a fixed size is scaled, and any other rectangle gets
/// a share of its parent. A bar can therefore be set before it is laid out, and follows the window's size.
/// </summary>
public sealed class BarFill
{
    private readonly Rectangle _fill;
    private readonly Dimension _dimension;
    private readonly Image? _image;
    private Vector2 _fullSize;
    private float _share;

    public BarFill(Rectangle fill, Dimension dimension = Dimension.Width)
    {
        _fill = fill;
        _dimension = dimension;
        _image = fill.SceneObject.Get<Image>() is { Kind: ImageKind.Filled } image ? image : null;
        var hasOwnSize = fill.AnchorMin[(int)dimension] == fill.AnchorMax[(int)dimension] && fill.SizeDelta[(int)dimension] > 0;
        _fullSize = hasOwnSize ? fill.Size : Vector2.Zero;
        _share = hasOwnSize ? 1 : fill.AnchorMax[(int)dimension];
    }

    public bool IsFilledImage => _image != null;

    public float Share
    {
        get => _image?.FillAmount ?? _share;
        set
        {
            _share = value;
            var scale = _dimension == Dimension.Width ? new Vector2(value, 1) : new Vector2(1, value);
            if (_image != null)
                _image.FillAmount = value;
            else if (_fullSize.IsZero())
                _fill.AnchorMax = scale;
            else
                _fill.SetSize(_fullSize * scale);
        }
    }

    /// <summary>Returns the fill of a "Bar" element. Any other element is the fill itself.</summary>
    public static BarFill Of(Graphic bar) => new(bar.SceneObject.Find("Fill")?.Transform as Rectangle ?? bar.Rectangle);

    /// <summary>Sets the size of the full bar.</summary>
    public void SetFullSize(Vector2 size)
    {
        if (_fullSize.IsZero())
        {
            _fill.Pivot = Vector2.Zero;
            _fill.AnchorMax = _fill.AnchorMin;
        }

        _fullSize = size;
        Share = 1;
    }

    public Tween MoveTo(float share, float seconds) => Tween.Value(() => Share, share, seconds, value => Share = value);

    /// <summary>Fills the bar completely and then empties it.</summary>
    public Tween Overflow(float seconds) => MoveTo(1, seconds).Then(() => Share = 0);
}
