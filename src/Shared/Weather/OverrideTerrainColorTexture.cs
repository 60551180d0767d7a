namespace Pallmere.Shared.Weather;

/// <summary>Makes the camera on the same object draw with the colour map of another terrain, or with none.</summary>
public sealed class OverrideTerrainColorTexture : Component, ILateUpdate
{
    private Camera? _camera;
    private Texture? _previousColorTexture;
    private Vector4 _previousTerrainCoords;

    public ITerrainView? Terrain { get; set; }

    /// <summary>The camera may be added after this component.</summary>
    public void LateUpdate()
    {
        if (_camera != null || Get<Camera>() is not { } camera)
            return;
        _camera = camera;
        camera.Listen(CameraMoment.BeforeDrawing, Cover);
        camera.Listen(CameraMoment.AfterDrawing, Uncover);
    }

    protected override void OnDisabled()
    {
        _camera?.StopListening(CameraMoment.BeforeDrawing, Cover);
        _camera?.StopListening(CameraMoment.AfterDrawing, Uncover);
        _camera = null;
    }

    private void Cover(Camera camera)
    {
        WeatherEffectUtils.GetTerrainColorTexture(out _previousColorTexture, out _previousTerrainCoords);
        WeatherEffectUtils.ApplyTerrainColorTexture(Terrain);
    }

    private void Uncover(Camera camera) => WeatherEffectUtils.ApplyTerrainColorTexture(_previousColorTexture, _previousTerrainCoords);
}
