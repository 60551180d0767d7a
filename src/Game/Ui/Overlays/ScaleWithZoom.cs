namespace Pallmere.Game.Ui;

/// <summary>Keeps an element in the world readable when the camera moves away.</summary>
[Spare]
public sealed class ScaleWithZoom : Component, IEndOfFrameUpdate
{
    [Install] public IGameWorldReferenceService WorldReferenceService = null!;

    /// <summary>The scale at the camera's smallest distance.</summary>
    public float MinScale = 0.5f;

    /// <summary>The scale at the camera's greatest distance.</summary>
    public float MaxScale = 1.7f;

    public void EndOfFrameUpdate() => UpdateScale();

    public void UpdateScale()
    {
        if (WorldReferenceService.GameCamera is not { CameraBrain.ActiveCamera.Body: { } body } camera)
            return;
        var share = Math.Clamp((body.Distance - camera.MinDistance) / (camera.MaxDistance - camera.MinDistance), 0, 1);
        Transform.LocalScale = new Vector3(float.Lerp(MinScale, MaxScale, share));
    }
}
