using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <summary>
/// Controls how the 3D world is viewed: which virtual camera is active, where its target is and how far away it is. The class handles no
/// input; the interaction modes move the camera.
/// </summary>
public sealed partial class GameCamera : Component
{
    public const int DisabledCameraPriority = 1;
    public const int EnabledCameraPriority = 100;
    public const float WebGlKeyboardCameraSpeed = 20;

    private const float TiltSeconds = 0.4f;

    /// <summary>The pitches over the building grid and over roofs, in degrees.</summary>
    private const float GridPitch = 45, RoofPitch = 62;

    /// <summary>The least pitches to try, in this order, until something is visible.</summary>
    private static readonly float[] PitchesForThings = [0, RoofPitch], PitchesForPeople = [0, 36, 49, RoofPitch];

    private float _currentCameraDistance;
    private float _targetCameraDistance = -1;
    private float _userCameraDistance = -1;
    private float? _overrideMaxDistance;
    private float _leastPitch;
    private Tween? _zoomTweener;
    private Tween? _tiltTweener;

    public enum CameraMode
    {
        None = 0,
        BuildMode = 1,
        MoveMode = 2,
        CustomCamera = 3,
    }

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public GameWorldRenderTextureService GameWorldRenderTextureService = null!;

    /// <summary>The camera that draws the world.</summary>
    public required Camera Camera { get; init; }

    /// <summary>The camera that draws highlighted buildings a second time. It is off until it is needed.</summary>
    public required Camera BuildingHighlightCamera { get; init; }

    public required CameraBrain CameraBrain { get; init; }
    public required VirtualCamera BuildModeCamera { get; init; }
    public required VirtualCamera MoveModeCamera { get; init; }

    /// <summary>The limits of the zoom, in world units.</summary>
    public float MinDistanceMobile { get; init; } = 10;

    public float MaxDistanceMobile { get; init; } = 50;

    public float MinDistanceBrowser { get; init; } = 10;

    public float MaxDistanceBrowser { get; init; } = 50;

    /// <summary>Whether sounds are heard from the ground that the player looks at, and not from the camera.</summary>
    public bool ProjectAudioListenerOntoTerrain { get; init; }

    public OpaquePassCaptureComponent? OpaquePassCapture { get; init; }

    public BloomEffectComponent? BloomEffect { get; init; }

    public CausticsEffectComponent? CausticsEffect { get; init; }

    public Action? OnCameraZoomComplete { get; set; }

    /// <summary>The mode that was last requested.</summary>
    public CameraMode Mode { get; private set; }

    public VirtualCamera? CurrentCamera { get; private set; }

    public float CurrentCameraDistance => _currentCameraDistance;

    /// <summary>The distance that the player has chosen by zooming.</summary>
    public float UserZoomDistance => _userCameraDistance;

    public float MinDistance => ApplicationHelper.IsWebGL() ? MinDistanceBrowser : MinDistanceMobile;

    public float MaxDistance => _overrideMaxDistance ?? (ApplicationHelper.IsWebGL() ? MaxDistanceBrowser : MaxDistanceMobile);

    public bool IsMaxDistanceOverridden => _overrideMaxDistance != null;

    public bool AllowOpaquePassCapturing
    {
        get => OpaquePassCapture is { Enabled: true };
        set => Enable(OpaquePassCapture, value);
    }

    public bool AllowBloom
    {
        get => BloomEffect is { Enabled: true };
        set => Enable(BloomEffect, value);
    }

    public bool AllowCaustics
    {
        get => CausticsEffect is { Enabled: true };
        set => Enable(CausticsEffect, value);
    }

    [SuppressMessage("Performance", "CA1822", Justification = "A switch of this camera to its users.")]
    public bool AllowToneMapping
    {
        get => ShaderGlobals.IsEnabled(GlobalShaderUtils.EnableToneMappingKeyword);
        set => GlobalShaderUtils.SetShaderKeyword(GlobalShaderUtils.EnableToneMappingKeyword, value);
    }

    /// <summary>Sets the cameras up. It is called once, when the shared world has loaded.</summary>
    public void Initialize()
    {
        _currentCameraDistance = BuildModeCamera.Body?.Distance ?? 0;
        _targetCameraDistance = _targetCameraDistance > 0 ? _targetCameraDistance : _currentCameraDistance;
        _userCameraDistance = _userCameraDistance > 0 ? _userCameraDistance : _currentCameraDistance;
        BuildingHighlightCamera.SceneObject.ActiveSelf = false;
        _seenTarget = BuildModeCursor;
        MessageHub.Subscribe<PinchEvent>(OnPinch, this);
        MessageHub.Subscribe<SwitchCameraEvent>(OnSwitchCamera, this);
        MessageHub.Subscribe<AdjustCameraLayerMaskEvent>(OnAdjustLayerMask, this);
        MessageHub.Subscribe<SwitchToDefaultCameraEvent>(_ => SwitchToDefaultCamera(), this);
        TickProvider.Subscribe(AfterCameraUpdate, SubscriptionOrigin.System, TriggerType.OncePerLateUpdateAfterCamera);
        CameraBrain.CameraCut += OnCameraCut;
        CameraBrain.CameraActivated += OnCameraActivated;
        UpdateViewportSize();
        GameWorldRenderTextureService.ReassignRenderTexturesToCamera(Camera);
        GameWorldRenderTextureService.ReassignRenderTexturesToCamera(BuildingHighlightCamera);
    }

    /// <summary>
    /// Shakes the active camera, if it has a <see cref="CameraShake"/>. The duration is in milliseconds; an explosion has an intensity of
    /// 1.
    /// </summary>
    public void Shake(int duration, float intensity)
    {
        if (CurrentCamera?.Get<CameraShake>() is not { } shake)
            return;
        shake.Duration = duration;
        shake.Intensity = intensity;
        shake.Enabled = true;
    }

    /// <summary>Sets another limit for zooming out. If the camera is farther away, it moves closer at once.</summary>
    public void OverwriteMaxCameraDistance(float maxDistance)
    {
        _overrideMaxDistance = maxDistance;
        if (maxDistance < _currentCameraDistance)
            SetCameraZoom(maxDistance);
    }

    public void ResetMaxCameraDistanceToDefault() => _overrideMaxDistance = null;

    /// <summary>Moves the camera to any distance. The limits only apply to the player's own zooming.</summary>
    public void ZoomCamera(float distance, float duration, Ease ease)
    {
        StopZoom();
        _targetCameraDistance = distance;
        if (duration > 0)
        {
            _zoomTweener = Tween.Value(_currentCameraDistance, distance, duration, SetCameraZoom).With(ease).For(this);
            if (OnCameraZoomComplete is { } complete)
                _zoomTweener.Then(complete);
            _zoomTweener.Play();
            return;
        }

        SetCameraZoom(distance);
        OnCameraZoomComplete?.Invoke();
    }

    public bool IsZooming() => _zoomTweener is { IsActive: true };

    public void StopZoom() => _zoomTweener?.Kill();

    public void SetCameraZoom(float distance)
    {
        _currentCameraDistance = distance;
        if (CurrentCamera?.Body is { } body)
            body.Distance = distance;
    }

    /// <summary>Tilts both standard cameras down until the cells of a grid can be told apart, or tilts them back.</summary>
    public void LookSteeply(bool isSteep) => LookDown(isSteep ? GridPitch : 0, TiltSeconds);

    /// <summary>Tilts the camera down until things close behind a house are visible. Ending this doesn't change any other tilt.</summary>
    public void LookOverRoofs(bool isOver, float seconds = TiltSeconds) => LookOver(isOver ? RoofPitch : 0, seconds);

    /// <summary>Returns the position from which the camera will see a place once it has moved there.</summary>
    public Vector3 FindEyeOver(Vector3 place, bool looksOverRoofs = false)
    {
        if (BuildModeCamera.Body is not { } body)
            return Camera.Transform.Position;
        var rotation = body.Turn(BuildModeCamera.Transform.Rotation, looksOverRoofs ? RoofPitch : 0);
        return place - rotation.Rotate(VectorMaths.Forward) * (IsZooming() ? _targetCameraDistance : _currentCameraDistance);
    }

    public void UpdateViewportSize()
    {
        var size = ((int)Window.Size.X, (int)Window.Size.Y);
        if (GameWorldRenderTextureService is { IsActive: true } service && service.ViewportSize != size)
            service.SetViewportSize(size);
    }

    public void ActivateLayerMask(uint layerMask) => Camera.CullingMask |= layerMask;

    public void DeactivateLayerMask(uint layerMask) => Camera.CullingMask &= ~layerMask;

    public void ActiveBuildingHighlightCamera(bool isActive) => BuildingHighlightCamera.SceneObject.ActiveSelf = isActive;

    public void ActivateBuildModeCamera() => Activate(CameraMode.BuildMode, BuildModeCamera);

    public void ActivateMoveModeCamera() => Activate(CameraMode.MoveMode, MoveModeCamera);

    public void SwitchCamera(VirtualCamera camera)
    {
        if (CurrentCamera == camera)
            return;
        if (CurrentCamera.IsAlive())
        {
            CurrentCamera.SceneObject.ActiveSelf = false;
            CurrentCamera.Priority = DisabledCameraPriority;
        }

        CurrentCamera = camera;
        camera.Priority = EnabledCameraPriority;
        camera.SceneObject.ActiveSelf = true;
        MessageHub.Publish(new CameraSwitchedEvent());
    }

    protected override void OnCreated() => _overrideMaxDistance = null;

    protected override void OnDisabled()
    {
        MessageHub.UnsubscribeAll(this);
        TickProvider.Unsubscribe(AfterCameraUpdate, TriggerType.OncePerLateUpdateAfterCamera);
        CameraBrain.CameraCut -= OnCameraCut;
        CameraBrain.CameraActivated -= OnCameraActivated;
    }

    private static void Enable(Component? effect, bool on)
    {
        if (effect.IsAlive())
            effect.Enabled = on;
    }

    private void LookOver(float leastPitch, float seconds)
    {
        if (leastPitch > 0 || _leastPitch != GridPitch)
            LookDown(leastPitch, seconds);
    }

    private void LookDown(float leastPitch, float seconds)
    {
        if (_leastPitch == leastPitch || BuildModeCamera.Body is not { } build || MoveModeCamera.Body is not { } move)
            return;
        _leastPitch = leastPitch;
        _tiltTweener?.Kill();
        var from = PitchAt(build.LeastPitch);
        var to = PitchAt(leastPitch);
        _tiltTweener = Tween.Value(from, to, seconds, pitch => build.LeastPitch = move.LeastPitch = pitch)
            .With(Eases.InOutSine).For(this).Then(() => build.LeastPitch = move.LeastPitch = leastPitch);
        _tiltTweener.Play();

        float PitchAt(float least) => build.Turn(BuildModeCamera.Transform.Rotation, least).ToEuler().X;
    }

    private void Activate(CameraMode mode, VirtualCamera camera)
    {
        Mode = mode;
        SwitchCamera(camera);
        // The new camera takes over the distance that was requested last.
        ZoomCamera(_targetCameraDistance, 0, Eases.OutQuad);
    }

    private void OnPinch(PinchEvent pinch)
    {
        if (CameraBrain.IsBlending || CurrentCamera?.Body is not { } body)
            return;
        ZoomCamera(Math.Max(Math.Min(body.Distance / pinch.PinchScale, MaxDistance), MinDistance), 0, Eases.OutQuad);
        _userCameraDistance = _targetCameraDistance;
    }

    private void OnSwitchCamera(SwitchCameraEvent message)
    {
        Mode = message.Mode;
        switch (message.Mode)
        {
            case CameraMode.BuildMode:
                ActivateBuildModeCamera();
                break;
            case CameraMode.MoveMode:
                ActivateMoveModeCamera();
                break;
            case CameraMode.CustomCamera:
                message.CustomCamera!.LookAt = message.LookAt?.Transform;
                SwitchCamera(message.CustomCamera);
                break;
            default:
                Log.Error($"Unhandled CameraMode {message.Mode}");
                break;
        }
    }

    private void OnAdjustLayerMask(AdjustCameraLayerMaskEvent message)
    {
        if (message.Show)
            ActivateLayerMask(message.LayerMask);
        else
            DeactivateLayerMask(message.LayerMask);
    }

    private void AfterCameraUpdate(float delta)
    {
        _seenTarget = BuildModeCursor;
        UpdateViewportSize();
        UpdateAudioListenerTransform();
    }

    /// <summary>Moves the listener with the camera, or to the ground that the player looks at.</summary>
    private void UpdateAudioListenerTransform()
    {
        if (!CurrentCamera.IsAlive())
            return;
        var eye = CurrentCamera.Transform;
        AudioService.AudioRootTransform().Set(ProjectAudioListenerOntoTerrain ? BuildModeCursor : eye.Position, eye.Rotation);
    }

    private void OnCameraCut(VirtualCamera camera) =>
        MessageHub.Publish(new CameraCutEvent(camera.Transform.Position, camera.Transform.Rotation));

    private void OnCameraActivated(VirtualCamera camera) =>
        MessageHub.Publish(new CameraActivatedEvent(camera.Transform.Position, camera.Transform.Rotation));
}
