/*
 * Wraps the target's colour texture as a Skia image, without copying pixels, and draws it over the
 * element. The wrappers are made on the first draw, replaced when the target's texture changes and
 * released on disabling.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>Fills its rectangle with what cameras have drawn into a target. It is always opaque.</summary>
public sealed class RenderTargetImage : Graphic
{
    private const int Rgba8 = 0x8058;

    private static readonly SKPaint Opaque = new() { BlendMode = SKBlendMode.Src };

    private Rendering.Texture? _shown;
    private GRBackendTexture? _texture;
    private SKImage? _image;

    public RenderTarget? Target { get; set; }

    protected internal override void Draw(Painter painter)
    {
        if (Target == null)
            return;
        // A target that changes its size gets new textures.
        if (_shown != Target.Color)
            Wrap(Target);
        // A target with as many pixels as the window is drawn unsmoothed, which keeps it sharp.
        var isExact = Target.Size == Window.Size;
        painter.Canvas.DrawImage(
            _image, SKRect.Create(painter.Size.X, painter.Size.Y),
            new SKSamplingOptions(isExact ? SKFilterMode.Nearest : SKFilterMode.Linear), Opaque);
    }

    protected override void OnDisabled() => Release();

    private void Wrap(RenderTarget target)
    {
        // This must come first, because it also clears the texture remembered as shown.
        Release();
        _shown = target.Color;
        _texture = new GRBackendTexture(
            target.Width, target.Height, false, new GRGlTextureInfo((uint)TextureTarget.Texture2D, _shown.Handle, Rgba8));
        // OpenGL stores the lowest row first, hence the origin; the colour type ignores whatever
        // alpha the cameras left.
        _image = SKImage.FromTexture(CanvasSurface.Context, _texture, GRSurfaceOrigin.BottomLeft, SKColorType.Rgb888x, SKAlphaType.Opaque);
    }

    private void Release()
    {
        _image?.Dispose();
        _texture?.Dispose();
        _image = null;
        _texture = null;
        _shown = null;
    }
}
