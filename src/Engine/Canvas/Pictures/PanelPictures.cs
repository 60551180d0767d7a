using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Panels, each drawn once for a scale and then stretched in their middle.</summary>
internal static class PanelPictures
{
    private static readonly Dictionary<(PanelStyle Style, float Scale, int Width, int Height, bool IsPressed), SlicedPicture> Made = [];

    // Pictures in a panel's own size are drawn faster, but each takes its room.
    private const int LargestWhole = 300 * 100;

    // A card that has just come to rest would otherwise draw all its panels anew in one frame.
    private const int WholeOnesPerFrame = 6;

    private static (int Frame, int Count) _wholeOnes;

    /// <summary>
    /// A panel that is smaller than its corners, or changes from top to bottom, has a picture of its own size; so has a small one
    /// that keeps its size.
    /// </summary>
    public static SlicedPicture Get(PanelStyle style, float scale, Vector2 size, bool isPressed, bool keepsSize)
    {
        var (width, height) = ((int)MathF.Round(size.X * scale), (int)MathF.Round(size.Y * scale));
        var smallest = PanelPainter.SmallestSize(style, scale);
        if (!keepsSize || width * height > LargestWhole)
        {
            width = width < smallest.Width ? width : 0;
            height = height < smallest.Height || !style.IsSlicedBothWays ? height : 0;
        }

        var key = (style, scale, width, height, isPressed);
        if (!Made.TryGetValue(key, out var picture))
            Made[key] = picture = PanelPainter.Draw(style, scale, width, height, isPressed);
        return picture;
    }

    /// <summary>Whether a panel may ask for a picture in its own size now. If not, it asks again in the next frame.</summary>
    public static bool TakeTurn()
    {
        if (_wholeOnes.Frame != Time.Frame)
            _wholeOnes = (Time.Frame, 0);
        return ++_wholeOnes.Count <= WholeOnesPerFrame;
    }

    public static void Clear()
    {
        foreach (var picture in Made.Values)
            picture.Picture.Dispose();
        Made.Clear();
    }
}

/// <param name="Picture">The panel with its shadow.</param>
/// <param name="Middle">The pixels that are stretched.</param>
/// <param name="Bleed">How far the picture reaches beyond its panel, in pixels.</param>
internal sealed record SlicedPicture(Picture Picture, SKRectI Middle, int Bleed);
