using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>
/// Draws elements on a surface. It knows where the current element lies and how opaque its groups leave it. Pictures and texts are made at
/// the scale of their canvas, and lie on whole pixels while nothing is scaled or turned.
/// </summary>
public sealed class Painter
{
    private static readonly SKSamplingOptions Nearest = new(SKFilterMode.Nearest);
    private static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly DrawQueue _queue = new();
    private readonly Action _drawWaiting;
    private SKCanvas _canvas = null!;
    private PictureAtlas? _atlas;
    private SKMatrix _matrix = SKMatrix.Identity;
    private Matrix4x4 _toPixels;
    private SKRect _visible;
    private float _height;
    private bool _isExact;
    private Space _space;

    internal Painter() => _drawWaiting = () => Use(Space.Surface);

    /// <summary>What the surface's matrix is set to at the moment.</summary>
    private enum Space
    {
        Unknown,
        Surface,
        ElementPixels,
        ElementUnits,
    }

    /// <summary>
    /// The Skia canvas, for drawing that the other methods don't offer. Its unit is canvas units, from the element's upper left corner
    /// downwards. Restore its matrix and clip after use.
    /// </summary>
    public SKCanvas Canvas
    {
        get
        {
            Use(Space.ElementUnits);
            return _canvas;
        }
    }

    /// <summary>The element's upper left corner, in the pixels that texts are made in.</summary>
    internal Vector2 Corner => _isExact ? new Vector2(_matrix.TransX, MathF.Round(_matrix.TransY)) : Vector2.Zero;

    /// <summary>The opacity that the groups around the element leave it.</summary>
    public float Opacity { get; internal set; } = 1;

    /// <summary>Pixels for one canvas unit, without the scaling of animations. Pictures are made at this size.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The size of the current element's rectangle.</summary>
    public Vector2 Size { get; private set; }

    internal void Begin(SKCanvas canvas, float height, PictureAtlas? atlas)
    {
        _canvas = canvas;
        _height = height;
        _atlas = atlas;
        _space = Space.Unknown;
        _visible = canvas.DeviceClipBounds;
        if (atlas != null)
            atlas.BeforeNewFilling = _drawWaiting;
    }

    internal void End() => Use(Space.Surface);

    internal void Enter(UiCanvas sheet)
    {
        _toPixels = sheet.ToPixels;
        Scale = sheet.ScaleFactor;
    }

    /// <summary>Moves to an element. Returns false when no part of it is visible.</summary>
    internal bool MoveTo(Rectangle element, float bleed)
    {
        var rect = element.Rect;
        Size = rect.Size;
        _matrix = ToSurface(element.ToWorld * _toPixels, rect);
        if (_space != Space.Surface)
            _space = Space.Unknown;
        var isUpright = _matrix.Persp2 == 1 && MathF.Abs(_matrix.SkewX) + MathF.Abs(_matrix.SkewY) < 0.0001f;
        _isExact = isUpright && MathF.Abs(_matrix.ScaleX - Scale) + MathF.Abs(_matrix.ScaleY - Scale) < 0.001f;
        if (!isUpright)
            return true;
        var x = _matrix.TransX - bleed * _matrix.ScaleX;
        var y = _matrix.TransY - bleed * _matrix.ScaleY;
        var width = (rect.Width + 2 * bleed) * _matrix.ScaleX;
        var height = (rect.Height + 2 * bleed) * _matrix.ScaleY;
        return x < _visible.Right && y < _visible.Bottom && x + width > _visible.Left && y + height > _visible.Top;
    }

    /// <summary>Clips all further drawing to the element, until the returned state is restored.</summary>
    internal int Clip(float radius)
    {
        var state = Save();
        var area = new SKRect(0, 0, Size.X, Size.Y);
        if (radius > 0)
            Canvas.ClipRoundRect(new SKRoundRect(area, radius), antialias: true);
        else
            Canvas.ClipRect(area);
        _visible = _canvas.DeviceClipBounds;
        return state;
    }

    public int Save()
    {
        Use(Space.Surface);
        return _canvas.Save();
    }

    /// <summary>Collects all further drawing on an empty layer, which is drawn when the returned state is restored.</summary>
    public int SaveLayer()
    {
        Use(Space.Surface);
        return _canvas.SaveLayer();
    }

    /// <summary>Moves, turns or stretches all further drawing, until <see cref="Return"/> is called with the result.</summary>
    internal (SKMatrix Matrix, bool IsExact) Transform(SKMatrix transform)
    {
        var place = (_matrix, _isExact);
        Return((_matrix.PreConcat(transform), _isExact && transform is { ScaleX: 1, ScaleY: 1, SkewX: 0, SkewY: 0 }));
        return place;
    }

    internal void Return((SKMatrix Matrix, bool IsExact) place)
    {
        _matrix = place.Matrix;
        _isExact = place.IsExact;
        _space = Space.Unknown;
    }

    public void Restore(int state)
    {
        Use(Space.Surface);
        _canvas.RestoreToCount(state);
        _space = Space.Unknown;
        _visible = _canvas.DeviceClipBounds;
    }

    /// <summary>A paint with this colour and the opacity that the groups leave. It is reused by the next call.</summary>
    public SKPaint Paint(Color color)
    {
        _paint.ColorFilter = null;
        _paint.ColorF = color.ToSkia(Opacity);
        return _paint;
    }

    /// <summary>A paint for pictures, whose colours are multiplied with this one. It is reused by the next call.</summary>
    public SKPaint Tint(Color color)
    {
        var paint = Paint(color);
        paint.ColorFilter = Tints.Get(color);
        return paint;
    }

    /// <summary>Fills an area, in canvas units, with a picture.</summary>
    public void DrawSprite(Sprite sprite, Rect area, Color color)
    {
        var from = ToPixel(area.Min);
        var to = ToPixel(area.Max);
        var width = Math.Max(1, (int)MathF.Round(to.X - from.X));
        var height = Math.Max(1, (int)MathF.Round(to.Y - from.Y));
        Draw(sprite.At(width, height), from, color);
    }

    /// <summary>Covers the element with a picture whose edges keep their size.</summary>
    internal void DrawSliced(SlicedPicture picture, Color color)
    {
        var from = ToPixel(Vector2.Zero);
        var to = ToPixel(Size);
        var area = new SKRect(from.X, from.Y, Math.Max(from.X, to.X), Math.Max(from.Y, to.Y));
        area.Inflate(picture.Bleed, picture.Bleed);
        if (MathF.Abs(area.Width - picture.Picture.Width) + MathF.Abs(area.Height - picture.Picture.Height) < 0.6f)
            Draw(picture.Picture, new Vector2(area.Left, area.Top), color);
        else
            DrawStretched(picture, area, color);
    }

    /// <summary>Draws letters that are rendered already, at a place that counts from <see cref="Corner"/>.</summary>
    internal void DrawText(SKTextBlob blob, SKRect bounds, Vector2 place, SKPaint paint)
    {
        if (_isExact && paint.Shader == null)
        {
            _queue.Add(blob, bounds, place, paint.ColorF, paint.Style == SKPaintStyle.Stroke ? paint.StrokeWidth : 0);
            return;
        }

        Use(_isExact ? Space.Surface : Space.ElementPixels);
        _canvas.DrawText(blob, place.X, place.Y, paint);
    }

    /// <summary>Draws letters that are rendered already, scaled about their middle.</summary>
    internal void DrawText(SKTextBlob blob, SKRect bounds, Vector2 place, SKPaint paint, float scale)
    {
        if (scale == 1)
        {
            DrawText(blob, bounds, place, paint);
            return;
        }

        Use(_isExact ? Space.Surface : Space.ElementPixels);
        _canvas.Save();
        _canvas.Translate(place.X, place.Y);
        _canvas.Scale(scale, scale, bounds.MidX, bounds.MidY);
        _canvas.DrawText(blob, 0, 0, paint);
        _canvas.Restore();
    }

    private void DrawStretched(SlicedPicture picture, SKRect area, Color color)
    {
        Use(_isExact ? Space.Surface : Space.ElementPixels);
        _canvas.DrawImageNinePatch(
            picture.Picture.Image, picture.Middle, area, _isExact ? SKFilterMode.Nearest : SKFilterMode.Linear, Tint(color));
    }

    private void Draw(Picture picture, Vector2 corner, Color color)
    {
        var place = _atlas?.Place(picture);
        if (_isExact && place is { } source)
        {
            var shade = color.ToSkia(Opacity);
            if (_queue.TryAdd(source, corner, shade))
                return;
            Use(Space.Surface);
            _queue.TryAdd(source, corner, shade);
            return;
        }

        Use(_isExact ? Space.Surface : Space.ElementPixels);
        DrawNow(picture, place, corner, color);
    }

    private void DrawNow(Picture picture, SKRect? place, Vector2 corner, Color color)
    {
        var sampling = _isExact ? Nearest : Linear;
        if (place == null)
        {
            _canvas.DrawImage(picture.Image, corner.X, corner.Y, sampling, Tint(color));
            return;
        }

        var area = SKRect.Create(corner.X, corner.Y, picture.Width, picture.Height);
        _canvas.DrawImage(_atlas!.Image, place.Value, area, sampling, Tint(color));
    }

    private Vector2 ToPixel(Vector2 point) => _isExact
        ? new Vector2(MathF.Round(_matrix.TransX + point.X * Scale), MathF.Round(_matrix.TransY + point.Y * Scale))
        : point * Scale;

    /// <summary>Prepares drawing that goes straight to the surface. Everything in the queue must be drawn first.</summary>
    private void Use(Space space)
    {
        if (!_queue.IsEmpty)
        {
            Turn(Space.Surface);
            _queue.Draw(_canvas, _atlas?.Image);
        }

        Turn(space);
    }

    private void Turn(Space space)
    {
        if (_space == space)
            return;
        _space = space;
        _canvas.SetMatrix(space switch
        {
            Space.Surface => SKMatrix.Identity,
            Space.ElementPixels => _matrix.PreConcat(SKMatrix.CreateScale(1 / Scale, 1 / Scale)),
            _ => _matrix,
        });
    }

    /// <summary>
    /// Converts from canvas units, which grow upwards from the pivot, to Skia's, which grow downwards from the upper left corner.
    /// </summary>
    private SKMatrix ToSurface(in Matrix4x4 m, Rect rect)
    {
        var left = rect.X;
        var top = rect.Y + rect.Height;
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
