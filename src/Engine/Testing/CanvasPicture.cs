using SkiaSharp;

namespace Pallmere.Engine.Testing;

/// <summary>Draws the current canvases without a window, in any size.</summary>
public static class CanvasPicture
{
    /// <summary>Lays the canvases out for a screen of this size.</summary>
    public static void Resize(int width, int height)
    {
        Window.Size = new Vector2(width, height);
        CanvasFrame.Layout();
    }

    /// <summary>Writes a PNG file in the screen's size.</summary>
    public static void Save(string path, Color background)
    {
        var width = (int)Window.Size.X;
        var height = (int)Window.Size.Y;
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(new SKColorF(background.R, background.G, background.B));
        CanvasFrame.Draw(surface.Canvas, height);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
