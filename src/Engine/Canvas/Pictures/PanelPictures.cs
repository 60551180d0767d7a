using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Panels, each drawn once for a scale and then stretched in their middle.</summary>
internal static class PanelPictures
{
    private static readonly Dictionary<(PanelStyle Style, float Scale, int Height, bool IsPressed), SlicedPicture> Made = [];

    public static SlicedPicture Get(PanelStyle style, float scale, float height, bool isPressed)
    {
        var pixels = style.IsSlicedBothWays ? 0 : (int)MathF.Round(height * scale);
        var key = (style, scale, pixels, isPressed);
        if (!Made.TryGetValue(key, out var picture))
            Made[key] = picture = PanelPainter.Draw(style, scale, pixels, isPressed);
        return picture;
    }

    public static void Clear()
    {
        foreach (var picture in Made.Values)
            picture.Image.Dispose();
        Made.Clear();
    }
}

/// <param name="Middle">The pixels that are stretched.</param>
/// <param name="Bleed">How far the picture reaches beyond its panel, in pixels.</param>
internal sealed record SlicedPicture(SKImage Image, SKRectI Middle, int Bleed);
