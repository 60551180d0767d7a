using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Filters that multiply a picture's colours.</summary>
internal static class Tints
{
    // Animated colours would fill the memory one by one.
    private const int Most = 256;

    private static readonly Dictionary<uint, SKColorFilter> Made = [];

    /// <summary>Null for white. Opacity is the paint's business.</summary>
    public static SKColorFilter? Get(Color color)
    {
        var key = color.WithAlpha(1).ToBytes();
        if (key == uint.MaxValue)
            return null;
        if (Made.TryGetValue(key, out var filter))
            return filter;
        if (Made.Count == Most)
            Clear();
        var (r, g, b) = ((byte)key, (byte)(key >> 8), (byte)(key >> 16));
        return Made[key] = SKColorFilter.CreateBlendMode(new SKColor(r, g, b), SKBlendMode.Modulate);
    }

    public static void Clear()
    {
        foreach (var filter in Made.Values)
            filter.Dispose();
        Made.Clear();
    }
}
