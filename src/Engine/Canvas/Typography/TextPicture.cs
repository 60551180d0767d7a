/*
 * Keeps the glyphs of a laid-out text as Skia text blobs, so that repeated draws needn't build
 * them again. Draw calls Make when there are no blobs, when the painter's scale has changed, or
 * when the text switches between whole runs and single letters. Letter looks, opacity and the
 * outline are applied while drawing and need no new blobs. Glyph positions, sizes and colours are
 * read in Make, and Draw doesn't notice a changed layout, so Drop must be called after one. Icons
 * aren't part of the blobs and are drawn last.
 */
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>A text that has been laid out, ready to be drawn again and again.</summary>
internal sealed class TextPicture : IDisposable
{
    /// <summary>
    /// Shared by all pictures, so Draw sets its width and colour before each use.
    /// </summary>
    private static readonly SKPaint Outline = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>
    /// First stands for its whole blob: DrawRuns takes the colour, the kind of font and the letter
    /// index from it.
    /// </summary>
    private readonly List<(SKTextBlob Blob, SKRect Bounds, Glyph First)> _runs = [];
    private readonly List<LetterLook> _looks = [];
    private Color? _bottomColor;
    private bool _isSplit;
    private bool _isMade;
    private float _scale;
    /// <summary>
    /// The area of the blob that is being built, in pixels. Close stores it and empties it for the
    /// next one.
    /// </summary>
    private SKRect _bounds;

    public Color? BottomColor
    {
        get => _bottomColor;
        set => _bottomColor = value;
    }

    /// <summary>
    /// Fills gaps with default looks: on an empty list, index 3 adds four entries and then replaces
    /// the last. Even a default look keeps the text split into letters until ResetLetters is
    /// called.
    /// </summary>
    public void SetLetter(int index, LetterLook look)
    {
        while (_looks.Count <= index)
            _looks.Add(new LetterLook());
        _looks[index] = look;
    }

    public void ResetLetters() => _looks.Clear();

    /// <summary>
    /// Frees the blobs' native memory. The looks stay, and the next Draw builds new blobs.
    /// </summary>
    public void Drop()
    {
        foreach (var run in _runs)
            run.Blob.Dispose();
        _runs.Clear();
        _isMade = false;
    }

    public void Dispose() => Drop();

    public void Draw(Painter painter, Label label, TextLayout layout)
    {
        // Text is drawn in one go unless some of its letters move or are hidden.
        var isSplit = _looks.Count > 0 || label.VisibleLetters < layout.LetterCount;
        if (!_isMade || isSplit != _isSplit || painter.Scale != _scale)
            Make(layout, isSplit, painter.Scale);
        var style = label.Style;
        if (style.Outline > 0)
        {
            // A stroke lies half inside the letter's edge, hence the doubling: an outline of 2 at
            // scale 1.5 gives a stroke of 6 pixels, 3 of them outside.
            Outline.StrokeWidth = style.Outline * 2 * painter.Scale;
            Outline.ColorF = style.OutlineColor.ToSkia(painter.Opacity * label.Color.A);
            // The order matters: the lowered outline comes first, then the normal one over it,
            // then the letters themselves.
            if (style.OutlineDrop > 0)
                DrawRuns(painter, label, Outline, style.OutlineDrop, isOutline: true);
            DrawRuns(painter, label, Outline, 0, isOutline: true);
        }

        var paint = painter.Paint(label.Color);
        var top = painter.Corner.Y;
        using var shader = BottomColor is { } bottom
            ? new ColorRun(label.Color, bottom).ToShader(top, top + painter.Size.Y * painter.Scale, painter.Opacity)
            : null;
        paint.Shader = shader;
        DrawRuns(painter, label, paint, 0, isOutline: false);
        // The shader is disposed when this method ends, so the paint must let go of it.
        paint.Shader = null;
        DrawIcons(painter, label, layout);
    }

    private void Make(TextLayout layout, bool isSplit, float pixels)
    {
        Drop();
        _isMade = true;
        _isSplit = isSplit;
        _scale = pixels;
        using var builder = new SKTextBlobBuilder();
        var glyphs = layout.Glyphs;
        Glyph? open = null;
        foreach (var line in layout.Lines)
        {
            for (int i = line.First, end; i < line.End; i = end)
            {
                end = isSplit || glyphs[i].Icon != null ? i + 1 : EndOfRun(glyphs, i, line.End);
                // A lone blank needs no run. Blanks within a longer run stay, because leaving them
                // out would break it up.
                if (glyphs[i].Icon != null || glyphs[i].IsBlank && end == i + 1)
                    continue;
                // A blob is drawn with one paint, so a new colour or kind of font ends it, while a
                // new line or size doesn't. This must happen before AddRun, or the glyph would
                // land in the old blob.
                if (open is { } first
                    && (isSplit || glyphs[i].Color != first.Color || glyphs[i].Font.IsColored != first.Font.IsColored))
                {
                    Close(builder, first);
                    open = null;
                }

                AddRun(builder, glyphs[i..end], layout.Scale, pixels);
                open ??= glyphs[i];
            }
        }

        if (open is { } last)
            Close(builder, last);
    }

    private static int EndOfRun(ReadOnlySpan<Glyph> glyphs, int first, int end)
    {
        var i = first + 1;
        while (i < end && glyphs[i].Icon == null && glyphs[i].Font == glyphs[first].Font && glyphs[i].Size == glyphs[first].Size
            && glyphs[i].Color == glyphs[first].Color)
        {
            i++;
        }

        return i;
    }

    private void AddRun(SKTextBlobBuilder builder, ReadOnlySpan<Glyph> glyphs, float scale, float pixels)
    {
        // Place already includes the layout's shrinking, but Size doesn't. Size 40 at layout scale
        // 0.5 and 2 pixels per unit gives a 40-pixel font, while positions are only doubled.
        var run = builder.AllocatePositionedRun(glyphs[0].Font.At(glyphs[0].Size * scale * pixels), glyphs.Length);
        for (var i = 0; i < glyphs.Length; i++)
        {
            run.Glyphs[i] = glyphs[i].Id;
            run.Positions[i] = new SKPoint(glyphs[i].Place.X * pixels, glyphs[i].Place.Y * pixels);
        }

        var area = AreaOf(glyphs, scale, pixels);
        // A union with the empty rectangle would stretch the area to the origin.
        _bounds = _bounds.IsEmpty ? area : SKRect.Union(_bounds, area);
    }

    /// <summary>Skia itself only knows the largest area that letters of this font could cover.</summary>
    private static SKRect AreaOf(ReadOnlySpan<Glyph> glyphs, float scale, float pixels)
    {
        var first = glyphs[0];
        var size = first.Size * scale;
        var margin = first.Size * scale * 0.08f;
        var left = float.MaxValue;
        var right = float.MinValue;
        // In right-to-left text the first glyph needn't be the leftmost, so all are compared.
        foreach (ref readonly var glyph in glyphs)
        {
            left = Math.Min(left, glyph.Place.X);
            right = Math.Max(right, glyph.Place.X + glyph.Advance * scale);
        }

        return new SKRect(
            (left - margin) * pixels, (first.Place.Y - first.Font.Ascent * size) * pixels,
            (right + margin) * pixels, (first.Place.Y + first.Font.Descent * size) * pixels);
    }

    private void Close(SKTextBlobBuilder builder, in Glyph first)
    {
        // Build returns null if no run was added, and otherwise leaves the builder empty for the
        // next blob.
        if (builder.Build() is { } blob)
            _runs.Add((blob, _bounds, first));
        _bounds = default;
    }

    private void DrawRuns(Painter painter, Label label, SKPaint paint, float drop, bool isOutline)
    {
        var usual = paint.ColorF;
        var corner = painter.Corner + new Vector2(0, drop * painter.Scale);
        for (var i = 0; i < _runs.Count; i++)
        {
            var (blob, bounds, first) = _runs[i];
            var look = _isSplit && first.Letter < _looks.Count ? _looks[first.Letter] : new LetterLook();
            // Only in a split text does a blob hold a single letter that can be hidden by itself.
            // Glyphs of coloured fonts get no outline.
            if (_isSplit && (first.Letter >= label.VisibleLetters || look.Alpha <= 0) || isOutline && first.Font.IsColored)
                continue;
            // A letter's own colour takes its opacity from painter, label and look. Otherwise the
            // paint's colour is only faded by the look, starting from the saved value so that
            // fading doesn't add up from blob to blob.
            if (!isOutline && (look.Color ?? first.Color) is { } own)
                paint.ColorF = own.ToSkia(painter.Opacity * label.Color.A * look.Alpha);
            else
                paint.ColorF = usual.WithAlpha(usual.Alpha * look.Alpha);
            // Offsets of looks grow upwards but the picture's Y grows downwards, hence the minus.
            painter.DrawText(blob, bounds, corner + new Vector2(look.Offset.X, -look.Offset.Y) * painter.Scale, paint, look.Scale);
        }

        paint.ColorF = usual;
    }

    private static void DrawIcons(Painter painter, Label label, TextLayout layout)
    {
        foreach (var line in layout.Lines)
        {
            for (var i = line.First; i < line.End; i++)
            {
                ref readonly var glyph = ref layout.Glyphs[i];
                if (glyph.Icon == null || glyph.Letter >= label.VisibleLetters)
                    continue;
                var size = glyph.Size * layout.Scale * 1.1f;
                // Centres the icon on the capitals. With the baseline at 50, a cap height of 0.7
                // and size 40 unshrunk, the middle is at 36, and the icon of 44 starts at 14.
                var middle = glyph.Place.Y - glyph.Font.CapHeight * label.Style.Size * layout.Scale / 2;
                painter.DrawSprite(
                    glyph.Icon, new Rect(glyph.Place.X, middle - size / 2, size, size), Color.White.WithAlpha(label.Color.A));
            }
        }
    }
}
