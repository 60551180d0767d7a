using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>An image of exactly the pixels that are shown.</summary>
internal sealed class Picture(SKImage image) : IDisposable
{
    public SKImage Image { get; } = image;

    public int Width { get; } = image.Width;

    public int Height { get; } = image.Height;

    /// <summary>Its place in the atlas, and which filling of the atlas that was.</summary>
    internal (int Filling, SKRect Area) Place { get; set; }

    public void Dispose() => Image.Dispose();
}
