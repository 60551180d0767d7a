namespace Pallmere.Game.Ui;

/// <summary>Keeps an element in the world readable when the camera pulls back, by wheel or by pinch.</summary>
[Spare]
public sealed class ScaleWithZoom : Component, IEndOfFrameUpdate
{
    [Install] public IGameWorldReferenceService WorldReferenceService = null!;

    /// <summary>At the camera's nearest distance.</summary>
    public float MinScale = 0.5f;

    /// <summary>At its farthest.</summary>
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
