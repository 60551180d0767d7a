using System.Collections;
using Com.Tarvosk.Core.Frontend.StateChart;
using Game.Audio;
using Pallmere.Engine.CameraRig;
using Pallmere.Engine.Device;
using Pallmere.Engine.Input;
using Pallmere.Shared.Selection;
using Pallmere.Shared.Ui.ViewTypes;
using Pallmere.Shared.Weather;

namespace Pallmere.Content.Stages;

/// <summary>The home scenery under a camera that the player moves. Stages will bring the same scenery with a zone behind it.</summary>
public sealed class HomeWorld : Component, IUpdate
{
    private const float KeyboardSpeed = 20;

    private static readonly Vector2 FirstLook = new(0, 5);

    private GameCamera? _gameCamera;
    private Light _sun = null!;
    private CameraObjects _rig = null!;
    private Vector2 _heldKeys;

    public required CompositionRoot Root { get; init; }

    private MainInstaller Services => Root.MainInstaller;

    public void Update()
    {
        WeatherEffectUtils.ApplyWeatherSetting(Weathers.WarmEvening, new WeatherParams { SunLight = _sun });
        foreach (var input in InputQueue.Current)
        {
            var direction = DirectionOf(input.Key);
            if (input.Kind is InputKind.KeyDown or InputKind.KeyUp && !input.IsRepeat && direction != Vector2.Zero)
                _heldKeys = Vector2.Clamp(
                    _heldKeys + (input.Kind == InputKind.KeyDown ? direction : -direction), -Vector2.One, Vector2.One);
        }

        if (_gameCamera == null)
            return;
        // The bend begins behind all that the player may touch.
        Horizon.Start = _gameCamera.CurrentCameraDistance * 1.45f;
        _gameCamera.KeyboardCameraVelocity = Rotation.Euler(0, HomeLand.Heading, 0)
            .Rotate(new Vector3(_heldKeys.X, 0, _heldKeys.Y)) * KeyboardSpeed;
    }

    protected override void OnCreated()
    {
        _sun = new SceneObject("Sun", SceneObject).Add<Light>();
        Lighting.Sun = _sun;
        Horizon.Strength = 0.0016f;
        ShaderGlobals.Values.Set("_OutlineColor", Materials.Outline);
    }

    protected override void OnStarted() => StartRoutine(Open());

    private static Vector2 DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Down => -Vector2.UnitY,
        Key.Up => Vector2.UnitY,
        _ => Vector2.Zero,
    };

    /// <summary>The camera comes last, so that the player sees the farm whole.</summary>
    private IEnumerator Open()
    {
        yield return HomeScenery.Build(SceneObject);
        _rig = new CameraObjects(SceneObject, FirstLook);
        yield return Connect();
    }

    private IEnumerator Connect()
    {
        while (!Root.IsInitializationFinished)
            yield return null;

        Services.GameWorldReferenceService.Start();
        Services.GameWorldRenderTextureService.Start();
        Services.RayCastService.Start();
        Services.SelectionMaterialService.Start();

        _gameCamera = _rig.Connect();
        Services.GameWorldReferenceService.SetGameCamera(_gameCamera);
        _gameCamera.Initialize();
        _gameCamera.SetCameraBounds(HomeLand.Bounds);
        _gameCamera.ActivateBuildModeCamera();
        StartControls();
        SceneObject.Add(new BackgroundMusicComponent { MusicContainer = Services.AudioService.DefaultMusic });
        while (!Services.SelectionMaterialService.IsReady)
            yield return null;
        _rig.ShowSelection();
        SceneObject.Add<PointerHighlight>();
    }

    private void StartControls()
    {
        var (machine, lookAround) = (Services.GameStateMachine, new LookAroundState());
        Services.RecursivelyInstallDependencies(lookAround);
        machine.Initialize(StateChartFactory.Create(lookAround.SetupStateChart));
        machine.Start();
        Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(nameof(PlayerControlsHudView)));
    }
}
