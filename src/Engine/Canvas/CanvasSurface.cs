/*
 * Owns the Skia context, the picture atlas and the surface that canvases and then debug lines are
 * painted on. Open has to run before Draw, which makes the atlas and the surface when first needed
 * and keeps them for later frames. Close drops everything, so Open can start again.
 */
using SDL;
using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>Skia on the window's GL context, drawing over the finished world.</summary>
public static class CanvasSurface
{
    private const int Rgba8 = 0x8058;

    private static GRContext? _context;
    private static GRBackendRenderTarget? _target;
    private static SKSurface? _surface;
    private static PictureAtlas? _atlas;

    /// <summary>The Skia context, for surfaces and textures on the graphics card.</summary>
    public static GRContext Context => _context ?? throw new InvalidOperationException("The window isn't open.");

    internal static void Open()
    {
        // Under GLX Skia crashes the process when it is given EGL functions.
        var api = GRGlInterface.Create(static name =>
            name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL3.SDL_GL_GetProcAddress(name));
        _context = GRContext.CreateGl(api) ?? throw new InvalidOperationException("Skia can't draw on this OpenGL context.");
    }

    internal static void Close()
    {
        // What was made with the context goes first, the context last.
        Release();
        _atlas?.Dispose();
        _atlas = null;
        _context?.Dispose();
        _context = null;
    }

    internal static void Draw()
    {
        if (UiCanvas.Sheets.Count == 0)
            return;
        var width = (int)Window.Size.X;
        var height = (int)Window.Size.Y;
        // A render target has a fixed size, so a resized window needs a new one.
        if (_target == null || _target.Width != width || _target.Height != height)
            Resize(width, height);
        // Skia remembers the OpenGL state it set; other drawing on the same context may have
        // changed it since.
        Context.ResetContext();
        CanvasFrame.Draw(_surface!.Canvas, height, _atlas ??= new PictureAtlas(Context));
        DebugLines.Paint(_surface.Canvas);
        // Skia holds drawing commands back until they are flushed.
        Context.Flush();
    }

    private static void Resize(int width, int height)
    {
        Release();
        _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        // OpenGL counts the rows of framebuffer 0 from the bottom, so another origin would turn
        // the picture upside down.
        _surface = SKSurface.Create(Context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    private static void Release()
    {
        _surface?.Dispose();
        _target?.Dispose();
        _surface = null;
        _target = null;
    }
}
