/*
 * Renders a panel into an offscreen Skia surface and returns it as a picture whose single middle
 * pixel can be stretched. PanelPictures asks for the smallest size to choose the pixel dimensions,
 * then requests the drawing and keeps the result. The layers are measured in canvas units and
 * painted from back to front: shadow, lip, edge, face, rim, recess. Nothing is stored here between
 * calls.
 */
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Draws the picture of a panel, as small as its corners allow.</summary>
internal static class PanelPainter
{
    /// <summary>The smallest picture in pixels: the corners, and a middle to stretch.</summary>
    public static SKSizeI SmallestSize(PanelStyle style, float scale)
    {
        var reach = Reach(style, scale);
        // With radius 8, edge 1, lip 3, scale 2 and no shadow, the reach is 20 pixels and the
        // smallest picture 42 by 48.
        return new SKSizeI(reach * 2 + 2, reach * 2 + 2 + (int)MathF.Ceiling(style.Lip * scale));
    }

    /// <summary>Draws a panel. A width or height of 0 stands for the smallest one.</summary>
    public static SlicedPicture Draw(PanelStyle style, float scale, int width, int height, bool isPressed)
    {
        var bleed = (int)MathF.Ceiling(style.Bleed * scale);
        var reach = Reach(style, scale);
        var smallest = SmallestSize(style, scale);
        width = width == 0 ? smallest.Width : width;
        height = height == 0 ? smallest.Height : height;

        using var surface = SKSurface.Create(new SKImageInfo(width + 2 * bleed, height + 2 * bleed));
        surface.Canvas.Translate(bleed, bleed);
        surface.Canvas.Scale(scale);
        // The canvas is scaled by now, so the pixels are turned back into canvas units.
        Draw(surface.Canvas, style, new SKSize(width / scale, height / scale), isPressed);
        // In a panel narrower than its two corners, the stretched pixel moves to the centre.
        var left = bleed + Math.Min(reach, width / 2);
        var top = bleed + Math.Min(reach, height / 2);
        return new SlicedPicture(new Picture(surface.Snapshot()), new SKRectI(left, top, left + 1, top + 1), bleed);
    }

    private static int Reach(PanelStyle style, float scale)
    {
        var corner = Math.Max(style.Radius, style.EdgeWidth) + 2;
        // The shadow is also blurred inwards, and the stretched middle must lie outside that blur.
        return (int)MathF.Ceiling(Math.Max(corner, style.Shadow == null ? 0 : style.Bleed) * scale);
    }

    private static void Draw(SKCanvas canvas, PanelStyle style, SKSize size, bool isPressed)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var whole = new SKRect(0, 0, size.Width, size.Height);
        var sunk = isPressed ? style.Press : 0;
        whole.Top += sunk;
        if (style.Shadow is { } shadow)
            DrawShadow(canvas, whole, style, shadow);

        if (style.Lip > 0)
            Fill(canvas, paint, whole, style.Radius, style.LipColor);
        // The pressed face moves down but keeps its height: with height 40, lip 6 and press 4 it
        // goes from 0–34 to 4–38, leaving 2 of the lip.
        var face = whole with { Bottom = whole.Bottom - style.Lip + sunk };
        if (style.EdgeWidth > 0)
            Fill(canvas, paint, face, style.Radius, style.Edge);
        face.Inflate(-style.EdgeWidth, -style.EdgeWidth);
        // The radius shrinks with the face, so that the edge stays equally wide around the
        // corners.
        var radius = Math.Max(0, style.Radius - style.EdgeWidth);
        Fill(canvas, paint, face, radius, style.Fill);
        DrawRim(canvas, paint, face, radius, style.Gloss, style.GlossColor);
        DrawRecess(canvas, face, radius, style);
    }

    /// <summary>Draws the shade that the upper edge throws on a recessed face.</summary>
    private static void DrawRecess(SKCanvas canvas, SKRect face, float radius, PanelStyle style)
    {
        if (style.Recess <= 0 || style.RecessColor.A <= 0)
            return;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, style.Recess / 2);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, ColorF = style.RecessColor.ToSkia() };
        using var outer = new SKRoundRect(face, radius);
        var lower = face;
        lower.Inflate(style.Recess * 0.2f, style.Recess * 0.4f);
        // With a recess of 10, the hole now starts 2 below the face's top but lies 2 outside its
        // sides and 10 below its bottom, so the shade is strongest above.
        lower.Offset(0, style.Recess * 0.6f);
        using var hole = new SKRoundRect(lower, radius);
        var frame = face;
        // The outer border lies eight sigmas of the blur away, so its own softening doesn't show
        // on the face.
        frame.Inflate(style.Recess * 4, style.Recess * 4);
        using var edge = new SKRoundRect(frame, radius);
        canvas.Save();
        canvas.ClipRoundRect(outer, antialias: true);
        canvas.DrawRoundRectDifference(edge, hole, paint);
        canvas.Restore();
    }

    private static void DrawShadow(SKCanvas canvas, SKRect area, PanelStyle style, PanelShadow shadow)
    {
        // Skia expects a sigma, here half the blur; the style's bleed leaves room for four of
        // them.
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur / 2);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, ColorF = shadow.Color.ToSkia() };
        area.Offset(0, shadow.Down);
        canvas.DrawRoundRect(area, style.Radius, style.Radius, paint);
    }

    private static void Fill(SKCanvas canvas, SKPaint paint, SKRect area, float radius, ColorRun colors)
    {
        if (!colors.IsVisible)
            return;
        using var run = colors.IsLevel ? null : colors.ToShader(area.Top, area.Bottom);
        paint.Shader = run;
        // Skia multiplies a shader by the paint's alpha, so a gradient needs an opaque paint.
        paint.ColorF = run == null ? colors.Top.ToSkia() : new SKColorF(0, 0, 0);
        canvas.DrawRoundRect(area, radius, radius, paint);
        // The paint is used again after the gradient is disposed, and the rim needs it to draw a
        // plain colour.
        paint.Shader = null;
    }

    /// <summary>
    /// Draws the face minus a copy that is moved down, which leaves a line that is thickest at the top and fades around the corners.
    /// </summary>
    private static void DrawRim(SKCanvas canvas, SKPaint paint, SKRect face, float radius, float width, Color color)
    {
        if (width <= 0 || color.A <= 0)
            return;
        var lower = face;
        lower.Offset(0, width);
        // With a width of 2, the copy's top is 2 lower and its bottom 4 lower, so no line appears
        // at the lower edge.
        lower.Bottom += width;
        using var outer = new SKRoundRect(face, radius);
        using var inner = new SKRoundRect(lower, radius);
        canvas.Save();
        canvas.ClipRoundRect(outer, antialias: true);
        canvas.ClipRoundRect(inner, SKClipOperation.Difference, antialias: true);
        paint.ColorF = color.ToSkia();
        canvas.DrawRect(face, paint);
        canvas.Restore();
    }
}
