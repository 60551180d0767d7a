namespace Pallmere.Engine.Canvas.Typography;

/// <summary>
/// Shows a text. A text that is too long for its rectangle shrinks as far as its style allows, and then ends in three dots.
/// </summary>
public sealed class Label : Graphic, ILayoutElement
{
    private static readonly TextStyle Plain = new();

    private readonly TextLayout _layout = new();
    private readonly TextPicture _picture = new();
    private string _text = "";
    private TextStyle _style = Plain;
    private bool _hasTags;
    private bool _wraps;
    private int _maxLines;
    private Alignment _horizontal;
    private Alignment _vertical = Alignment.Center;
    private bool _isShaped;
    private Vector2? _fitted;

    public Label() => Color = Plain.Color;

    public string Text { get => _text; set => Reshape(ref _text, value ?? ""); }

    /// <summary>The look of the text. Setting it also sets the colour.</summary>
    public TextStyle Style
    {
        get => _style;
        set
        {
            Reshape(ref _style, value);
            Color = value.Color;
        }
    }

    /// <summary>
    /// Whether tags are read as markup; otherwise they are shown as text. Outside text must pass through <see cref="Markup.Escape"/> before
    /// it is put into a text with tags.
    /// </summary>
    public bool HasTags { get => _hasTags; set => Reshape(ref _hasTags, value); }

    public bool Wraps { get => _wraps; set => Reshape(ref _wraps, value); }

    /// <summary>The most lines that are shown; 0 shows as many as fit.</summary>
    public int MaxLines { get => _maxLines; set => Reshape(ref _maxLines, value); }

    public Alignment Horizontal { get => _horizontal; set => Reshape(ref _horizontal, value); }

    public Alignment Vertical { get => _vertical; set => Reshape(ref _vertical, value); }

    /// <summary>
    /// The colour at the bottom of the letters, if they have a gradient. <see cref="Graphic.Color"/> is the colour at the top.
    /// </summary>
    public Color? BottomColor
    {
        get => _picture.BottomColor;
        set => _picture.BottomColor = value;
    }

    /// <summary>The number of letters as players count them, with blanks but without tags.</summary>
    public int LetterCount
    {
        get
        {
            Shape();
            return _layout.LetterCount;
        }
    }

    /// <summary>Hides all letters from this index on.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    protected internal override float Bleed => Style.Size / 2;

    /// <summary>Changes how a single letter looks, until the text changes.</summary>
    public void SetLetter(int index, LetterLook look) => _picture.SetLetter(index, look);

    public void ResetLetters() => _picture.ResetLetters();

    /// <summary>The rectangle of a letter in the label's own space, which grows upwards.</summary>
    public Rect LetterRect(int index)
    {
        Fit(Rectangle.Size);
        var origin = new Vector2(Rectangle.Rect.X, Rectangle.Rect.Y + Rectangle.Rect.Height);
        foreach (ref readonly var glyph in _layout.Glyphs)
        {
            if (glyph.Letter < index)
                continue;
            var size = glyph.Size * _layout.Scale;
            var left = glyph.Letter == index ? 0 : glyph.Advance;
            return new Rect(origin.X + glyph.Place.X - left, origin.Y - glyph.Place.Y - glyph.Font.Descent * size,
                glyph.Advance * _layout.Scale, (glyph.Font.Ascent + glyph.Font.Descent) * size);
        }

        return EndRect(origin);
    }

    /// <summary>The first letter whose middle lies to the right of the point, which is in the label's own space.</summary>
    public int LetterAt(Vector2 point)
    {
        Fit(Rectangle.Size);
        for (var i = 0; i < _layout.LetterCount; i++)
        {
            var letter = LetterRect(i);
            if (point.Y >= letter.Y && point.X < letter.X + letter.Width / 2)
                return i;
        }

        return _layout.LetterCount;
    }

    /// <summary>Whether the text ends in three dots or breaks within a word although it has shrunk.</summary>
    public bool LacksRoom()
    {
        Fit(Rectangle.Size);
        return _layout.LacksRoom;
    }

    /// <summary>Searches for fonts and lays out the letters again, at once.</summary>
    public void Rebuild()
    {
        _isShaped = false;
        _fitted = null;
        Fit(Rectangle.Size);
    }

    public LayoutSize Measure(Axis axis)
    {
        Shape();
        if (axis == Axis.Horizontal)
        {
            var width = MathF.Ceiling(_layout.NaturalWidth);
            // A long text needs little width, because it can always end in three dots.
            return new LayoutSize(Wraps ? 0 : Math.Min(width * SmallestShare, 4 * Style.Size), width, -1);
        }

        var lines = _layout.CountLines(Wraps ? Rectangle.Size.X : float.PositiveInfinity);
        if (MaxLines > 0)
            lines = Math.Min(lines, MaxLines);
        return LayoutSize.Fixed(MathF.Ceiling(lines * Style.LineHeight * Style.Size)) with { Flexible = -1 };
    }

    protected internal override void Draw(Painter painter)
    {
        if (_text.Length == 0)
            return;
        Fit(painter.Size);
        _picture.Draw(painter, this, _layout);
    }

    protected override void OnDestroyed() => _picture.Dispose();

    private float SmallestShare => Style.SmallestSize > 0 ? Math.Min(1, Style.SmallestSize / Style.Size) : 1;

    private Rect EndRect(Vector2 origin)
    {
        var font = Style.FontOrDefault;
        var size = Style.Size * _layout.Scale;
        var height = (font.Ascent + font.Descent) * size;
        if (_layout.Glyphs.IsEmpty)
        {
            var left = Horizontal switch { Alignment.Center => Rectangle.Size.X / 2, Alignment.End => Rectangle.Size.X, _ => 0 };
            return new Rect(origin.X + left, Rectangle.Rect.Center.Y - height / 2, 0, height);
        }

        ref readonly var last = ref _layout.Glyphs[^1];
        var end = last.Place.X + (last.Level % 2 == 1 ? 0 : last.Advance * _layout.Scale);
        return new Rect(origin.X + end, origin.Y - last.Place.Y - font.Descent * size, 0, height);
    }

    private void Reshape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isShaped = false;
        _fitted = null;
        if (SceneObject != null)
            LayoutQueue.Add(Rectangle);
    }

    private void Shape()
    {
        if (_isShaped)
            return;
        _isShaped = true;
        _layout.Shape(this);
        _picture.ResetLetters();
        Shaper.ReportMissing(this);
    }

    private void Fit(Vector2 room)
    {
        Shape();
        if (_fitted == room)
            return;
        _fitted = room;
        _layout.Fit(this, room);
        _picture.Drop();
    }
}
