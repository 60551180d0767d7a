using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>An image with exactly as many pixels as are shown.</summary>
internal sealed class Picture(SKImage image) : IDisposable
{
    public SKImage Image { get; } = image;

    public int Width { get; } = image.Width;

    public int Height { get; } = image.Height;

    /// <summary>The picture's area in the atlas, and the filling of the atlas for which it is valid.</summary>
    internal (int Filling, SKRect Area) Place { get; set; }

    public void Dispose() => Image.Dispose();
}
