using System.Runtime.InteropServices;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>The glyphs of a text, broken into lines that fit a width.</summary>
internal sealed class TextLayout
{
    private const string Ellipsis = "…";

    // Text shrinks in steps, so that equal texts beside each other stay equal and few sizes are rendered.
    private const float ShrinkStep = 0.05f;

    private const float BalancedWithin = 8;

    private static readonly List<Line> Trial = [];
    private static readonly List<int> Places = [];

    private readonly List<Glyph> _glyphs = [];
    private readonly List<Line> _lines = [];
    private bool _isCut;
    private bool _hasBrokenWord;

    public Span<Glyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(_lines);

    public int LetterCount { get; private set; }

    public bool LacksRoom => _isCut || _hasBrokenWord;

    /// <summary>The text's size after shrinking, as a share of its normal size.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The width of the widest line, without line breaks and shrinking.</summary>
    public float NaturalWidth { get; private set; }

    public void Shape(Label label)
    {
        LetterCount = Shaper.Shape(label, _glyphs);
        _isCut = false;
        Break(float.PositiveInfinity, 1, Trial);
        NaturalWidth = Widest(Trial);
    }

    /// <summary>The number of lines that the text needs at this width, without shrinking.</summary>
    public int CountLines(float width)
    {
        Break(width, 1, Trial);
        return Trial.Count;
    }

    /// <summary>Breaks, shrinks and cuts the text until it fits, then places its glyphs.</summary>
    public void Fit(Label label, Vector2 room)
    {
        if (_isCut)
            Shape(label);
        var style = label.Style;
        var smallest = style.SmallestSize > 0 ? Math.Min(1, style.SmallestSize / style.Size) : 1;
        var lineHeight = style.LineHeight * style.Size;
        for (Scale = 1; ; Scale = Math.Max(smallest, Scale - ShrinkStep))
        {
            _hasBrokenWord = Break(label.Wraps ? room.X : float.PositiveInfinity, Scale, _lines);
            var fits = !_hasBrokenWord && Widest(_lines) <= room.X + 0.5f
                && (_lines.Count == 1 || _lines.Count * lineHeight * Scale <= room.Y + 1);
            if (fits || Scale <= smallest)
                break;
        }

        if (label is { Wraps: true, Horizontal: Alignment.Center, MaxLines: var limit } && (limit == 0 || _lines.Count <= limit))
            Balance(room.X);
        var most = label.Wraps ? Math.Max(1, (int)((room.Y + 1) / (lineHeight * Scale))) : _lines.Count;
        if (label.MaxLines > 0)
            most = Math.Min(most, label.MaxLines);
        Cut(most, room.X, style.FontOrDefault);
        Place(label, room, lineHeight * Scale);
    }

    /// <summary>Breaks the text into lines. Returns whether a word had to be broken.</summary>
    private bool Break(float width, float scale, List<Line> lines)
    {
        lines.Clear();
        var glyphs = Glyphs;
        var first = 0;
        var wordEnd = -1;
        var hasBrokenWord = false;
        var x = 0f;
        var widthAtWordEnd = 0f;
        var inked = 0f;
        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if (glyph.Character == '\n')
            {
                lines.Add(new Line(first, i, inked));
                first = i + 1;
                wordEnd = -1;
                x = 0;
                inked = 0;
                continue;
            }

            x += glyph.Advance * scale;
            if (x > width + 0.5f && !glyph.IsBlank && i > first)
            {
                hasBrokenWord |= wordEnd < 0;
                var end = wordEnd < 0 ? i : wordEnd;
                lines.Add(new Line(first, end, wordEnd < 0 ? inked : widthAtWordEnd));
                first = end;
                wordEnd = -1;
                x = 0;
                inked = 0;
                i = end - 1;
                continue;
            }

            if (!glyph.IsBlank)
                inked = x;
            if (glyph.EndsWord && !(i + 1 < glyphs.Length && glyphs[i + 1].ClosesWord))
            {
                wordEnd = i + 1;
                widthAtWordEnd = inked;
            }
        }

        lines.Add(new Line(first, glyphs.Length, inked));
        return hasBrokenWord;
    }

    /// <summary>Makes the lines as equally long as possible without adding one, so that no word stands alone on the last line.</summary>
    private void Balance(float width)
    {
        if (_lines.Count == 1 || _hasBrokenWord)
            return;
        for (var step = width / 4; step > BalancedWithin; step /= 2)
        {
            if (!Break(width - step, Scale, Trial) && Trial.Count == _lines.Count)
                width -= step;
        }

        Break(width, Scale, _lines);
    }

    private static float Widest(List<Line> lines)
    {
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return widest;
    }

    /// <summary>Ends a text that is too long with three dots.</summary>
    private void Cut(int most, float width, Font font)
    {
        var isTooLong = _lines.Count > most;
        if (isTooLong)
            _lines.RemoveRange(most, _lines.Count - most);
        for (var i = 0; i < _lines.Count; i++)
        {
            var isLast = isTooLong && i == _lines.Count - 1;
            if (isLast || _lines[i].Width > width + 0.5f)
                _lines[i] = Shorten(_lines[i], width, font);
        }
    }

    private Line Shorten(Line line, float width, Font font)
    {
        if (line.End == line.First)
            return line;
        _isCut = true;
        var dots = _glyphs[line.First];
        var letters = font.At(dots.Size);
        dots.Font = font;
        dots.Id = letters.GetGlyphs(Ellipsis)[0];
        dots.Icon = null;
        dots.Character = Ellipsis[0];
        dots.Advance = letters.MeasureText(Ellipsis);
        var end = line.First;
        var x = 0f;
        while (end < line.End - 1 && x + (_glyphs[end].Advance + dots.Advance) * Scale <= width)
            x += _glyphs[end++].Advance * Scale;
        while (end > line.First && _glyphs[end - 1].IsBlank)
            x -= _glyphs[--end].Advance * Scale;
        dots.Letter = _glyphs[end].Letter;
        _glyphs[end] = dots;
        return new Line(line.First, end + 1, x + dots.Advance * Scale);
    }

    private void Place(Label label, Vector2 room, float lineHeight)
    {
        var glyphs = Glyphs;
        var top = Align(label.Vertical, room.Y - _lines.Count * lineHeight);
        // Lines are centred by the height of capitals, which looks best in buttons and bars.
        var baseline = (lineHeight + label.Style.FontOrDefault.CapHeight * label.Style.Size * Scale) / 2;
        foreach (var line in _lines)
        {
            var x = Align(label.Horizontal, room.X - line.Width);
            ReadingOrder.Arrange(glyphs[line.First..line.End], Places);
            foreach (var place in Places)
            {
                ref var glyph = ref glyphs[line.First + place];
                glyph.Place = new Vector2(x, top + baseline) + glyph.Offset * Scale;
                x += glyph.Advance * Scale;
            }

            top += lineHeight;
        }
    }

    private static float Align(Alignment alignment, float left) => alignment switch
    {
        Alignment.Center => left / 2,
        Alignment.End => left,
        _ => 0,
    };
}
