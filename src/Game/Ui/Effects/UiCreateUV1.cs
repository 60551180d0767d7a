namespace Pallmere.Game.Ui;

/// <summary>
/// Gives the material of the image on the same object a second set of coordinates. The material's program declares "uniform float4 uv1" and
/// reads "mix(uv1.xy, uv1.zw, point)".
/// </summary>
[Spare]
public sealed class UiCreateUV1 : Component
{
    /// <summary>The coordinates at the upper left corner.</summary>
    public Vector2 Min;
    public Vector2 Max = Vector2.One;

    public void SetDirty() => Get<Image>()?.Material?.Set("uv1", new Vector4(Min.X, Min.Y, Max.X, Max.Y));

    protected override void OnStarted() => SetDirty();
}
