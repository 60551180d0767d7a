using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Panels, each drawn once for a scale and then stretched in their middle.</summary>
internal static class PanelPictures
{
    private static readonly Dictionary<(PanelStyle Style, float Scale, int Width, int Height, bool IsPressed), SlicedPicture> Made = [];

    /// <summary>A panel that is smaller than its corners, or changes from top to bottom, has a picture of its own size.</summary>
    public static SlicedPicture Get(PanelStyle style, float scale, Vector2 size, bool isPressed)
    {
        var (width, height) = ((int)MathF.Round(size.X * scale), (int)MathF.Round(size.Y * scale));
        var smallest = PanelPainter.SmallestSize(style, scale);
        var key = (style, scale, width < smallest.Width ? width : 0, height < smallest.Height || !style.IsSlicedBothWays ? height : 0, isPressed);
        if (!Made.TryGetValue(key, out var picture))
            Made[key] = picture = PanelPainter.Draw(style, scale, key.Item3, key.Item4, isPressed);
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
