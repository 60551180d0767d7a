using Silk.NET.OpenGL;
using SkiaSharp;

namespace Pallmere.Engine.Rendering;

public static class Screenshot
{
    /// <summary>Saves what the window shows as a PNG file. Call this from <see cref="Frame.Drawn"/>.</summary>
    public static void Save(string path)
    {
        using var picture = Take();
        using var pixels = picture.PeekPixels();
        // The strongest compression would take ten times as long as drawing the picture.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1))!;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <inheritdoc cref="Save"/>
    public static unsafe SKBitmap Take()
    {
        var width = (int)Window.Size.X;
        var height = (int)Window.Size.Y;
        var rows = new byte[width * height * 4];
        var gl = Gpu.GL;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* start = rows)
            gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, start);

        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = picture.GetPixelSpan();
        for (var y = 0; y < height; y++)
            rows.AsSpan((height - 1 - y) * width * 4, width * 4).CopyTo(pixels[(y * width * 4)..]);
        return picture;
    }
}
