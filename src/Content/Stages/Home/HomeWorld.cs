/*
 * Builds the home scenery once and turns the arrow keys into camera movement. OnCreated makes the
 * sun, which Update needs for the weather. Show starts Build or waits for the one already started,
 * and Build sets up the camera, scenery, music and selection in turn. Update changes the held
 * direction with each key event and gives the camera a velocity from it, while KeepCameraOnScenery
 * restores the camera after a stage is activated.
 */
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

    [Install] private MessageHub _messageHub = null!;
    [Install] private TickProvider _tickProvider = null!;
    [Install] private AudioService _audioService = null!;
    [Install] private SelectionMaterialService _selectionMaterialService = null!;

    private Light _sun = null!;
    private Routine? _building;
    /// <summary>
    /// The sum of the held arrow directions, with each axis from -1 to 1. It outlives a single
    /// update because the input brings only changes.
    /// </summary>
    private Vector2 _heldKeys;

    public required GameCamera GameCamera { get; init; }

    internal CameraObjects Rig { get; init; } = null!;

    public IEnumerator Show()
    {
        yield return _building ??= StartRoutine(Build());
    }

    public void Update()
    {
        WeatherEffectUtils.ApplyWeatherSetting(Weathers.WarmEvening, new WeatherParams { SunLight = _sun });
        foreach (var input in InputQueue.Current)
        {
            var direction = DirectionOf(input.Key);
            // Opposite keys cancel out: Left gives -1, Right added to it gives 0, and releasing
            // Left then leaves 1. Repeats are skipped because they would add a direction again
            // that is already counted.
            if (input.Kind is InputKind.KeyDown or InputKind.KeyUp && !input.IsRepeat && direction != Vector2.Zero)
                _heldKeys = Vector2.Clamp(
                    _heldKeys + (input.Kind == InputKind.KeyDown ? direction : -direction), -Vector2.One, Vector2.One);
        }

        // The bend begins behind all that the player may touch.
        Horizon.Start = GameCamera.CurrentCameraDistance * 1.45f;
        // The heading turns the keys' directions from the screen to the land, so that Up moves
        // along the view and not along the world's Z axis.
        GameCamera.KeyboardCameraVelocity = Rotation.Euler(0, HomeLand.Heading, 0)
            .Rotate(new Vector3(_heldKeys.X, 0, _heldKeys.Y)) * KeyboardSpeed;
    }

    protected override void OnCreated()
    {
        _sun = new SceneObject("Sun", SceneObject).Add<Light>();
        Lighting.Sun = _sun;
        Horizon.Strength = 0.0016f;
        ShaderGlobals.Values.Set("_OutlineColor", Materials.Outline);
    }

    private static Vector2 DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Down => -Vector2.UnitY,
        Key.Up => Vector2.UnitY,
        _ => Vector2.Zero,
    };

    /// <summary>The scenery doesn't lie on the stage's grid, to which an active stage limits the camera.</summary>
    private void KeepCameraOnScenery(StageActivatedEvent message)
    {
        // The place is read at the event, not in the delayed callback, so that the camera returns
        // to where it pointed at that moment.
        var place = GameCamera.BuildModeCursor;
        _tickProvider.TriggerDelayed(() =>
        {
            GameCamera.SetCameraBounds(HomeLand.Bounds);
            GameCamera.MoveCameraTarget(place, 0, Eases.Linear);
        });
    }

    private IEnumerator Build()
    {
        GameCamera.SetCameraBounds(HomeLand.Bounds);
        // Subscribing before the first yield also covers a stage that is activated while the
        // scenery is still being built.
        _messageHub.Subscribe<StageActivatedEvent>(KeepCameraOnScenery);
        GameCamera.ActivateBuildModeCamera();
        yield return HomeScenery.Build(SceneObject);
        SceneObject.Add(new BackgroundMusicComponent { MusicContainer = _audioService.DefaultMusic });
        // Checks again after each yield, so the selection and the pointer highlight start only
        // when the selection materials are ready.
        while (!_selectionMaterialService.IsReady)
            yield return null;
        Rig.ShowSelection();
        SceneObject.Add<PointerHighlight>();
    }
}
