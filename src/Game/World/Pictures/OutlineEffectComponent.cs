namespace Pallmere.Game.World;

/// <summary>
/// Draws a line around everything that its camera has drawn on a clear background. Jump flooding finds the nearest covered pixel for every
/// pixel, so a line that is twice as wide only needs one more step.
/// </summary>
public sealed class OutlineEffectComponent : Component
{
    private const int ShaderPassJfaInit = 0;
    private const int ShaderPassJfaFloodSingleAxis = 1;
    private const int ShaderPassJfaOutline = 2;

    private readonly Material _material = new("Silhouette");
    private Camera _camera = null!;

    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>The width of the line in pixels of the camera's target. A line with a width below 1 becomes transparent.</summary>
    public float OutlineWidth { get; set; } = 1;

    protected override void OnEnabled()
    {
        _camera = Get<Camera>()!;
        _camera.Listen(CameraMoment.AfterDrawing, Draw);
    }

    protected override void OnDisabled() => _camera.StopListening(CameraMoment.AfterDrawing, Draw);

    private void Draw(Camera camera)
    {
        if (OutlineColor.A <= 0 || OutlineWidth <= 0 || camera.Target is not { } target)
            return;
        using var original = RenderTextureUtils.ToTextureGPU(target);
        using var first = new RenderTarget(target.Width, target.Height, isSmooth: false);
        using var second = new RenderTarget(target.Width, target.Height, isSmooth: false);
        _material.Values.Set("_OutlineColor", OutlineColor.WithAlpha(Math.Clamp(OutlineColor.A * OutlineWidth, 0, OutlineColor.A)))
            .Set("_OutlineWidth", Math.Max(OutlineWidth, 1)).Set("_OriginalBuffer", original);

        ScreenPass.Draw(first, _material, original, ShaderPassJfaInit);
        for (var i = (int)MathF.Ceiling(MathF.Log2(OutlineWidth + 1)) - 1; i >= 0; i--)
        {
            Flood(first, second, new Vector2((1 << i) + 0.5f, 0));
            Flood(second, first, new Vector2(0, (1 << i) + 0.5f));
        }

        ScreenPass.Draw(target, _material, first.Color, ShaderPassJfaOutline);
    }

    private void Flood(RenderTarget from, RenderTarget to, Vector2 step)
    {
        _material.Values.Set("_AxisWidth", new Vector4(step, 0, 0));
        ScreenPass.Draw(to, _material, from.Color, ShaderPassJfaFloodSingleAxis);
    }
}
