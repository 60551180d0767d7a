using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

public enum ImageKind
{
    Simple,
    /// <summary>The middle of the picture is stretched, and its edges keep their size.</summary>
    Sliced,
    /// <summary>Only a part of the picture is shown.</summary>
    Filled,
}

/// <summary>The side from which an image is filled.</summary>
public enum FillOrigin
{
    Left,
    Right,
    Bottom,
    Top,
    /// <summary>Clockwise from twelve, as on a clock.</summary>
    Clock,
}

/// <summary>Shows a picture.</summary>
public sealed class Image : Graphic
{
    private SlicedPicture? _slices;

    public Sprite? Sprite { get; set; }

    public ImageKind Kind { get; set; }

    /// <summary>Whether the picture keeps its shape inside the rectangle.</summary>
    public bool PreserveAspect { get; set; } = true;

    /// <summary>The visible share of a <see cref="ImageKind.Filled"/> image.</summary>
    public float FillAmount { get; set; } = 1;

    public FillOrigin FillOrigin { get; set; }

    /// <summary>The width of the edges of a <see cref="ImageKind.Sliced"/> image, in the picture's units.</summary>
    public float Border { get; set; }

    /// <summary>A program that changes how the picture is drawn, for example by mixing several.</summary>
    public ImageMaterial? Material { get; set; }

    /// <summary>Draws the picture without its colours, for things that are locked or not yet known.</summary>
    public bool IsGrey { get; set; }

    private Sprite? Shown => IsGrey ? Sprite?.Grey : Sprite;

    protected internal override void Draw(Painter painter)
    {
        if (Sprite == null && Material == null)
            return;
        var area = Area(painter.Size);
        if (area.Width <= 0 || area.Height <= 0)
            return;
        if (Kind == ImageKind.Filled && FillAmount < 1)
            DrawShare(painter, area);
        else
            DrawWhole(painter, area);
    }

    private Rect Area(Vector2 size)
    {
        if (!PreserveAspect || Sprite == null || Kind == ImageKind.Sliced)
            return new Rect(Vector2.Zero, size);
        var fitted = Sprite.Size * Math.Min(size.X / Sprite.Size.X, size.Y / Sprite.Size.Y);
        return new Rect((size - fitted) / 2, fitted);
    }

    private void DrawWhole(Painter painter, Rect area)
    {
        if (Material != null)
            Material.Draw(painter, Shown, area, Color);
        else if (Kind == ImageKind.Sliced && Border > 0)
            painter.DrawSliced(Slices(painter.Scale), Color);
        else
            painter.DrawSprite(Shown!, area, Color);
    }

    private SlicedPicture Slices(float scale)
    {
        var width = (int)MathF.Round(Sprite!.Size.X * scale);
        var height = (int)MathF.Round(Sprite.Size.Y * scale);
        var image = Shown!.At(width, height);
        if (_slices?.Picture != image)
        {
            var border = (int)(Border * scale);
            _slices = new SlicedPicture(image, new SKRectI(border, border, width - border, height - border), 0);
        }

        return _slices;
    }

    private void DrawShare(Painter painter, Rect area)
    {
        if (FillAmount <= 0)
            return;
        var state = painter.Save();
        ClipToShare(painter.Canvas, area);
        DrawWhole(painter, area);
        painter.Restore(state);
    }

    private void ClipToShare(SKCanvas canvas, Rect area)
    {
        var left = area.X;
        var top = area.Y;
        var right = area.X + area.Width;
        var bottom = area.Y + area.Height;
        switch (FillOrigin)
        {
            case FillOrigin.Left: right = left + area.Width * FillAmount; break;
            case FillOrigin.Right: left = right - area.Width * FillAmount; break;
            case FillOrigin.Bottom: top = bottom - area.Height * FillAmount; break;
            case FillOrigin.Top: bottom = top + area.Height * FillAmount; break;
            default: ClipToClock(canvas, area); return;
        }

        canvas.ClipRect(new SKRect(left, top, right, bottom), antialias: true);
    }

    private void ClipToClock(SKCanvas canvas, Rect area)
    {
        var reach = area.Size.Length() / 2;
        var circle = new SKRect(area.Center.X - reach, area.Center.Y - reach, area.Center.X + reach, area.Center.Y + reach);
        using var share = new SKPathBuilder();
        share.MoveTo(area.Center.X, area.Center.Y);
        share.ArcTo(circle, -90, 360 * FillAmount, forceMoveTo: false);
        share.Close();
        using var path = share.Detach();
        canvas.ClipPath(path, antialias: true);
    }
}
