namespace Pallmere.Game.World;

/// <summary>Sets how far its camera draws shadows, just before the camera draws.</summary>
public abstract class ShadowDistanceSetter : Component
{
    private Camera? _camera;

    public abstract void AdjustShadowDistance();

    protected override void OnEnabled()
    {
        _camera = Get<Camera>();
        _camera?.Listen(CameraMoment.BeforeCull, OnBeforeCull);
    }

    protected override void OnDisabled()
    {
        _camera?.StopListening(CameraMoment.BeforeCull, OnBeforeCull);
        AdjustShadowDistance();
    }

    private void OnBeforeCull(Camera camera) => AdjustShadowDistance();
}
