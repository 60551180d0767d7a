using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Keeps one picture of each panel style and scale, whose middle is stretched to the size of the panel.</summary>
internal static class PanelPictures
{
    private static readonly Dictionary<(PanelStyle Style, float Scale, int Width, int Height, bool IsPressed), SlicedPicture> Made = [];

    // The largest panel, in pixels, that gets a picture of its own size. Such a picture is drawn faster but takes more memory.
    private const int LargestWhole = 300 * 100;

    // Without this limit, a card that has just come to rest would draw all its panels again in one frame.
    private const int WholeOnesPerFrame = 6;

    private static (int Frame, int Count) _wholeOnes;

    /// <summary>
    /// Returns a picture to draw the panel with. A panel gets one of its own size if it is smaller than its corners, if its colours change
    /// from top to bottom, or if it is small and keeps its size.
    /// </summary>
    public static SlicedPicture Get(PanelStyle style, float scale, Vector2 size, bool isPressed, bool keepsSize)
    {
        var width = (int)MathF.Round(size.X * scale);
        var height = (int)MathF.Round(size.Y * scale);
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

    /// <summary>Whether a panel may get a picture of its own size in this frame. If not, it asks again in the next one.</summary>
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
