using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>
/// Collects pictures and texts, so that the graphics card draws many of them in one go. Collected texts are drawn after collected pictures,
/// so a picture that would cover a collected text first sends everything to the card.
/// </summary>
internal sealed class DrawQueue
{
    private const int Most = 256;

    private static readonly SKSamplingOptions Nearest = new(SKFilterMode.Nearest);

    private readonly SKRect[] _areas = new SKRect[Most];
    private readonly SKRotationScaleMatrix[] _places = new SKRotationScaleMatrix[Most];
    private readonly SKColor[] _colors = new SKColor[Most];
    private readonly Sheet?[] _sheets = new Sheet?[Most + 1];
    private readonly List<Text> _texts = [];
    private readonly SKPaint _exact = new();
    private readonly SKPaint _fill = new() { IsAntialias = true };
    private readonly SKPaint _stroke = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
    private int _pictures;

    private readonly record struct Text(SKTextBlob Blob, SKRect Area, float X, float Y, SKColorF Color, float Stroke);

    /// <summary>Skia only takes arrays that are exactly as long as their content, so there is one set of arrays for each length.</summary>
    private sealed record Sheet(SKRect[] Areas, SKRotationScaleMatrix[] Places, SKColor[] Colors);

    public bool IsEmpty => _pictures == 0 && _texts.Count == 0;

    /// <summary>Returns false when the queue is full or the picture would cover a collected text.</summary>
    public bool TryAdd(SKRect source, Vector2 corner, SKColorF color)
    {
        if (_pictures == Most || Covers(SKRect.Create(corner.X, corner.Y, source.Width, source.Height)))
            return false;
        _areas[_pictures] = source;
        _colors[_pictures] = (SKColor)color;
        _places[_pictures++] = new SKRotationScaleMatrix(1, 0, corner.X, corner.Y);
        return true;
    }

    /// <summary>Adds a text. There is always room for one.</summary>
    /// <param name="blob">The letters.</param>
    /// <param name="bounds">The area that the filled letters cover, measured from the corner.</param>
    /// <param name="corner">Where the text begins, in pixels of the surface.</param>
    /// <param name="color">The colour of all letters.</param>
    /// <param name="stroke">The width of an outline to draw in place of filled letters; 0 for filled ones.</param>
    public void Add(SKTextBlob blob, SKRect bounds, Vector2 corner, SKColorF color, float stroke)
    {
        bounds.Offset(corner.X, corner.Y);
        bounds.Inflate(stroke, stroke);
        _texts.Add(new Text(blob, bounds, corner.X, corner.Y, color, stroke));
    }

    /// <summary>Draws everything that was collected. The surface's matrix must be the identity.</summary>
    public void Draw(SKCanvas canvas, SKImage? atlas)
    {
        if (_pictures > 0)
        {
            var sheet = _sheets[_pictures] ??= new Sheet(new SKRect[_pictures], new SKRotationScaleMatrix[_pictures], new SKColor[_pictures]);
            Array.Copy(_areas, sheet.Areas, _pictures);
            Array.Copy(_places, sheet.Places, _pictures);
            Array.Copy(_colors, sheet.Colors, _pictures);
            canvas.DrawAtlas(atlas!, sheet.Areas, sheet.Places, sheet.Colors, SKBlendMode.Modulate, Nearest, _exact);
        }

        for (var i = 0; i < _texts.Count; i++)
        {
            var text = _texts[i];
            var paint = text.Stroke > 0 ? _stroke : _fill;
            paint.ColorF = text.Color;
            paint.StrokeWidth = text.Stroke;
            canvas.DrawText(text.Blob, text.X, text.Y, paint);
        }

        _pictures = 0;
        _texts.Clear();
    }

    private bool Covers(SKRect area)
    {
        for (var i = 0; i < _texts.Count; i++)
        {
            var text = _texts[i].Area;
            if (area.Left < text.Right && area.Right > text.Left && area.Top < text.Bottom && area.Bottom > text.Top)
                return true;
        }

        return false;
    }
}
