/*
 * Draws a glow at the end of a camera's frame while the base class keeps the effect attached,
 * which needs an intensity above 0. Draw fits the chain of levels to the camera's size, filters
 * the picture into the first level, passes it down the chain and adds it back up before it goes
 * onto the picture. The levels are kept between frames until the size changes or the effect is
 * detached.
 */
using Shared.Utils;

namespace Pallmere.Shared.Weather;

/// <summary>Copies the bright parts of the picture, blurs them in ever smaller pictures, and adds the glow to the whole.</summary>
public sealed class BloomEffectComponent() : CameraEffect(CameraMoment.AfterDrawing)
{
    public const int MaxNumRenderTargets = 16;
    public const string ShaderName = "Bloom";

    private readonly List<RenderTarget> _levels = [];
    private readonly Material _material = new(ShaderName);
    /// <summary>
    /// The default intensity is 0, so the effect stays off until ApplySetting brings a higher one.
    /// </summary>
    private BloomSettings _settings = BloomSettings.Default;

    /// <summary>The factor by which the first level is smaller than the camera's picture.</summary>
    public int BloomTextureResolutionDivider { get; init; } = 4;

    protected override string Keyword => GlobalShaderUtils.EnableBloomKeyword;

    protected override bool IsNeeded => _settings.Intensity > 0 && IsBloomSupportedOnPlatform();

    public static bool IsBloomSupportedOnPlatform() => !ApplicationHelper.IsWebGL();

    public void ApplySetting(BloomSettings settings) => _settings = settings;

    protected override void Draw(Camera camera)
    {
        var target = camera.Target ?? WorldRenderer.Picture;
        if (target == null)
            return;
        SetUpLevels((int)camera.PixelSize.X / BloomTextureResolutionDivider, (int)camera.PixelSize.Y / BloomTextureResolutionDivider);
        _material.Values.Set("_Intensity", _settings.Intensity).Set("_Threshold", _settings.Threshold)
            .Set("_ThresholdSoftness", _settings.ThresholdSoftness).Set("_Color", _settings.Color);
        if (_levels.Count == 0)
            return;

        ScreenPass.Draw(_levels[0], _material, target.Color);
        for (var i = 0; i < _levels.Count - 1; i++)
            ScreenPass.Draw(_levels[i + 1], _material, _levels[i].Color, pass: 1);
        // Starts at the second smallest level and works upwards, so each level already holds the
        // glow of all smaller ones when it is added to the next.
        for (var i = _levels.Count - 2; i >= 0; i--)
            ScreenPass.Draw(_levels[i], _material, _levels[i + 1].Color, pass: 2, adds: true);
        ShaderGlobals.Values.Set(GlobalShaderUtils.BloomTexturePropId, _levels[0].Color);
        ScreenPass.Draw(target, _material, _levels[0].Color, pass: 3, adds: true);
    }

    protected override void Release()
    {
        // Shaders must let go of the first level before it is disposed.
        ShaderGlobals.Values.Set(GlobalShaderUtils.BloomTexturePropId, (Texture?)null);
        _levels.ForEach(static level => level.Dispose());
        _levels.Clear();
    }

    private void SetUpLevels(int width, int height)
    {
        // Each level halves the one before. A size of 480 x 270 gives (int)log2(270) = 8 levels,
        // the last one 3 x 2. A shorter side of 1 gives none.
        var count = Math.Min(MaxNumRenderTargets, (int)MathF.Log2(Math.Max(1, Math.Min(width, height))));
        if (_levels.Count == count && (count == 0 || _levels[0].Width == width && _levels[0].Height == height))
            return;
        _levels.ForEach(static level => level.Dispose());
        _levels.Clear();
        for (var i = 0; i < count; i++)
            _levels.Add(new RenderTarget(Math.Max(1, width >> i), Math.Max(1, height >> i), format: TextureFormat.Bright));
    }
}
