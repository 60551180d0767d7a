namespace Pallmere.Shared.Weather;

/// <summary>An effect that takes part in a camera's frame while its settings need it.</summary>
public abstract class CameraEffect : Component, ILateUpdate
{
    private readonly CameraMoment _moment;
    private bool _isAttached;

    protected CameraEffect(CameraMoment moment) => _moment = moment;

    public required Camera GameCamera { get; init; }

    /// <summary>The switch that tells shaders that the effect is active.</summary>
    protected abstract string? Keyword { get; }

    protected abstract bool IsNeeded { get; }

    public void LateUpdate() => AdjustCommandBuffer();

    /// <summary>Adds the effect to the camera's frame or removes it, depending on the settings.</summary>
    public void AdjustCommandBuffer()
    {
        if (!IsNeeded)
        {
            DestroyCommandBuffer();
            return;
        }

        if (_isAttached)
            return;
        _isAttached = true;
        GameCamera.Listen(_moment, Draw);
        Announce(true);
    }

    public void DestroyCommandBuffer()
    {
        if (!_isAttached)
            return;
        _isAttached = false;
        GameCamera.StopListening(_moment, Draw);
        Announce(false);
        Release();
    }

    protected override void OnDisabled() => DestroyCommandBuffer();

    protected abstract void Draw(Camera camera);

    protected abstract void Release();

    protected static int Size(float pixels, int divider) => Math.Max(1, (int)pixels / Math.Max(1, divider));

    private void Announce(bool on)
    {
        if (Keyword != null)
            ShaderGlobals.Enable(Keyword, on);
    }
}
