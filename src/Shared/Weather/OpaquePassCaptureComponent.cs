using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>Copies the opaque part of the picture and its depth, for the shaders of water and air that are drawn later.</summary>
public sealed class OpaquePassCaptureComponent() : CameraEffect(CameraMoment.AfterOpaque)
{
    private static readonly Material Copy = new("Copy");

    private RenderTarget? _color;
    private RenderTarget? _depth;

    public int ColorTextureResolutionDivider { get; set; } = 1;

    public int DepthTextureResolutionDivider { get; set; } = 1;

    /// <summary>Whether the shaders that read the pictures see neighbouring pixels mixed.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>
    /// The effect sets its switch itself, because it must only be on between the copy and the end of the same drawing. Other cameras see
    /// something else.
    /// </summary>
    protected override string? Keyword => null;

    protected override bool IsNeeded => true;

    protected override void OnCreated() => GameCamera.Listen(CameraMoment.AfterDrawing, Withdraw);

    protected override void OnDestroyed() => GameCamera.StopListening(CameraMoment.AfterDrawing, Withdraw);

    protected override void Draw(Camera camera)
    {
        if ((camera.Target ?? WorldRenderer.Picture) is not { } target)
            return;
        Capture(ref _color, target.Color, camera.PixelSize, ColorTextureResolutionDivider, TextureFormat.Bright);
        Capture(ref _depth, target.Depth, camera.PixelSize, DepthTextureResolutionDivider, TextureFormat.Number);
        ShaderGlobals.Values.Set(GlobalShaderUtils.ColorPassTexturePropId, _color.Color)
            .Set(GlobalShaderUtils.DepthPassTexturePropId, _depth.Color);
        ShaderGlobals.Enable(GlobalShaderUtils.UseOpaquePassCaptureKeyword, true);
    }

    protected override void Release()
    {
        RenderTextureUtils.SafeRelease(ref _color);
        RenderTextureUtils.SafeRelease(ref _depth);
        ShaderGlobals.Values.Set(GlobalShaderUtils.ColorPassTexturePropId, (Texture?)null)
            .Set(GlobalShaderUtils.DepthPassTexturePropId, (Texture?)null);
    }

    private static void Withdraw(Camera camera) => ShaderGlobals.Enable(GlobalShaderUtils.UseOpaquePassCaptureKeyword, false);

    private void Capture(
        [System.Diagnostics.CodeAnalysis.NotNull] ref RenderTarget? copy, Texture source, Vector2 size, int divider, TextureFormat format)
    {
        var width = Size(size.X, divider);
        var height = Size(size.Y, divider);
        copy ??= new RenderTarget(width, height, format: format, isSmooth: IsSmooth);
        copy.Resize(width, height);
        ScreenPass.Draw(copy, Copy, source);
    }
}
