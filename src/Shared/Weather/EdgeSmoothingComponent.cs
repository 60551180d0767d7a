/*
 * Filters the finished picture into a second one and copies that back, since the target is the
 * source of the pass and can't take its output at the same time. It is attached only while the
 * renderer takes one sample for each pixel.
 */
using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>Smooths jagged edges on machines for which several samples for each pixel would be too slow.</summary>
public sealed class EdgeSmoothingComponent() : CameraEffect(CameraMoment.AfterDrawing)
{
    private static readonly Material Smooth = new("Smooth");

    private RenderTarget? _picture;

    protected override string? Keyword => null;

    protected override bool IsNeeded => WorldRenderer.Samples == 1;

    protected override void Draw(Camera camera)
    {
        if ((camera.Target ?? WorldRenderer.Picture) is not { } target)
            return;
        _picture ??= new RenderTarget(target.Width, target.Height);
        // The picture is kept between frames, so it has to follow a target whose size changes.
        _picture.Resize(target.Width, target.Height);
        ScreenPass.Draw(_picture, Smooth, target.Color);
        _picture.CopyTo(target);
    }

    protected override void Release() => RenderTextureUtils.SafeRelease(ref _picture);
}
