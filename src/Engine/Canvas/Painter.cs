using Pallmere.Engine.Canvas.Pictures;
using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>Draws elements on a picture: it knows where the current one lies and how opaque its groups leave it.</summary>
public sealed class Painter
{
    private static readonly SKSamplingOptions Nearest = new(SKFilterMode.Nearest);
    private static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private SKMatrix _matrix = SKMatrix.Identity;
    private Matrix4x4 _toPixels;
    private float _height;

    /// <summary>For drawing that the other methods don't offer. Leave matrix and clip as they were.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>What the groups around the element leave of its opacity.</summary>
    public float Opacity { get; internal set; } = 1;

    /// <summary>Pixels for one canvas unit while nothing is scaled by an animation: the size to make pictures in.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Of the current element's rectangle.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Upright and at the scale that pictures are made in: they can lie on whole pixels.</summary>
    private bool IsExact => _matrix.Persp2 == 1 && MathF.Abs(_matrix.SkewX) + MathF.Abs(_matrix.SkewY) < 0.0001f
        && MathF.Abs(_matrix.ScaleX - Scale) + MathF.Abs(_matrix.ScaleY - Scale) < 0.001f;

    internal void Begin(SKCanvas canvas, float height)
    {
        Canvas = canvas;
        _height = height;
    }

    internal void Enter(UiCanvas sheet)
    {
        _toPixels = sheet.ToPixels;
        Scale = sheet.ScaleFactor;
    }

    /// <summary>Moves to an element. False when none of it can be seen.</summary>
    internal bool MoveTo(Rectangle element, float bleed)
    {
        var rect = element.Rect;
        Size = rect.Size;
        _matrix = ToSurface(element.ToWorld * _toPixels, rect);
        Canvas.SetMatrix(_matrix);
        return !Canvas.QuickReject(new SKRect(-bleed, -bleed, rect.Width + bleed, rect.Height + bleed));
    }

    internal void Clip(float radius)
    {
        var area = new SKRect(0, 0, Size.X, Size.Y);
        if (radius > 0)
            Canvas.ClipRoundRect(new SKRoundRect(area, radius), antialias: true);
        else
            Canvas.ClipRect(area);
    }

    /// <summary>A paint with the colour and what the groups leave of its opacity. It holds until the next call.</summary>
    public SKPaint Paint(Color color)
    {
        _paint.ColorFilter = null;
        _paint.ColorF = color.ToSkia(Opacity);
        return _paint;
    }

    /// <summary>For pictures: white leaves their colours alone. It holds until the next call.</summary>
    public SKPaint Tint(Color color)
    {
        var paint = Paint(color);
        paint.ColorFilter = Tints.Get(color);
        return paint;
    }

    /// <summary>An image that was made for <see cref="Scale"/>, with its upper left corner at a point in canvas units.</summary>
    public void DrawImage(SKImage image, Vector2 corner, SKPaint paint)
    {
        var place = Sharpen(corner);
        Canvas.DrawImage(image, place.X, place.Y, IsExact ? Nearest : Linear, paint);
        Canvas.SetMatrix(_matrix);
    }

    /// <summary>Covers the element with a picture that was made for <see cref="Scale"/>. Its edges keep their size.</summary>
    internal void DrawSliced(SlicedPicture picture, Color color)
    {
        var (from, to) = (Sharpen(Vector2.Zero), Sharpen(Size));
        var area = new SKRect(from.X, from.Y, Math.Max(from.X, to.X), Math.Max(from.Y, to.Y));
        area.Inflate(picture.Bleed, picture.Bleed);
        Canvas.DrawImageNinePatch(picture.Image, picture.Middle, area, IsExact ? SKFilterMode.Nearest : SKFilterMode.Linear, Tint(color));
        Canvas.SetMatrix(_matrix);
    }

    /// <summary>Fills an area, in canvas units, with a picture.</summary>
    public void DrawSprite(Sprite sprite, Rect area, Color color)
    {
        var (from, to) = (Sharpen(area.Min), Sharpen(area.Max));
        var (width, height) = (Math.Max(1, (int)MathF.Round(to.X - from.X)), Math.Max(1, (int)MathF.Round(to.Y - from.Y)));
        Canvas.DrawImage(sprite.At(width, height), from.X, from.Y, IsExact ? Nearest : Linear, Tint(color));
        Canvas.SetMatrix(_matrix);
    }

    /// <summary>
    /// Turns to the units that pictures are made in, and a point with it. Unless the element is scaled or turned, pictures lie
    /// on whole pixels.
    /// </summary>
    private Vector2 Sharpen(Vector2 point)
    {
        if (IsExact)
        {
            Canvas.SetMatrix(SKMatrix.Identity);
            return ToPixel(point);
        }

        Canvas.SetMatrix(_matrix.PreConcat(SKMatrix.CreateScale(1 / Scale, 1 / Scale)));
        return point * Scale;
    }

    private Vector2 ToPixel(Vector2 point) =>
        new(MathF.Round(_matrix.TransX + point.X * _matrix.ScaleX), MathF.Round(_matrix.TransY + point.Y * _matrix.ScaleY));

    /// <summary>Canvases grow upwards from the pivot, Skia draws downwards from the upper left corner.</summary>
    private SKMatrix ToSurface(in Matrix4x4 m, Rect rect)
    {
        var (left, top) = (rect.X, rect.Y + rect.Height);
        var w = left * m.M14 + top * m.M24 + m.M44;
        var x = left * m.M11 + top * m.M21 + m.M41;
        var y = left * m.M12 + top * m.M22 + m.M42;
        if (m.M14 == 0 && m.M24 == 0)
            return new SKMatrix(m.M11 / w, -m.M21 / w, x / w, -m.M12 / w, m.M22 / w, _height - y / w, 0, 0, 1);
        return new SKMatrix(
            m.M11, -m.M21, x,
            _height * m.M14 - m.M12, m.M22 - _height * m.M24, _height * w - y,
            m.M14, -m.M24, w);
    }
}
