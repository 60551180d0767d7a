using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Filters that multiply a picture's colours.</summary>
internal static class Tints
{
    // The most filters that are kept, because an animated colour needs a new one in each frame.
    private const int Most = 256;

    private static readonly Dictionary<uint, SKColorFilter> Made = [];

    /// <summary>Returns the filter for a colour, or null for white. Opacity is set on the paint instead.</summary>
    public static SKColorFilter? Get(Color color)
    {
        var key = color.WithAlpha(1).ToBytes();
        if (key == uint.MaxValue)
            return null;
        if (Made.TryGetValue(key, out var filter))
            return filter;
        if (Made.Count == Most)
            Clear();
        var r = (byte)key;
        var g = (byte)(key >> 8);
        var b = (byte)(key >> 16);
        return Made[key] = SKColorFilter.CreateBlendMode(new SKColor(r, g, b), SKBlendMode.Modulate);
    }

    public static void Clear()
    {
        foreach (var filter in Made.Values)
            filter.Dispose();
        Made.Clear();
    }
}
