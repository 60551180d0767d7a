using Modules.ZoneSimulation.Ids;
using Pallmere.Engine.CameraRig;
using Pallmere.Shared.Audio;

namespace Pallmere.Game.Tests;

/// <summary>
/// The base class of tests with a game camera above level ground that is 40 units wide, and with frames of a tenth of a second.
/// </summary>
public abstract class WorldStage : IDisposable
{
    protected const int GroundLayer = 8;
    protected const int GridLayer = 9;
    protected const int BuildModeLayer = 10;

    private readonly Transform _ears = new SceneObject("Ears").Transform;

    protected WorldStage()
    {
        Time.FixedDelta = 0.1f;
        Window.Size = new Vector2(800, 600);
        Hub = new MessageHub { TickProvider = Ticks };
        Hub.Start();
        StateChartExtension.MessageHub = Hub;
        StateChartExtension.TickProvider = Ticks;
        References.MessageHub = Hub;
        References.Start();
        Pictures = new GameWorldRenderTextureService { GameWorldReferenceService = References };
        Pictures.Start();
        RayCasts = new RayCastService
        {
            BuildModeLayer = Layers.MaskOf(BuildModeLayer),
            GridLayerLayer = Layers.MaskOf(GridLayer),
            ReferenceService = References,
            TerrainLayer = Layers.MaskOf(GroundLayer),
        };
        RayCasts.Start();
        var ground = new SceneObject("Ground") { Layer = GroundLayer, Transform = { Position = new Vector3(0, -0.5f, 0) } };
        ground.Add(new BoxCollider { Size = new Vector3(400, 1, 400) });
        Camera = AddCamera();
        References.SetGameCamera(Camera);
        Camera.Initialize();
        Camera.SetCameraBounds(new Bounds(Vector3.Zero, new Vector3(40, 0, 40)));
        Camera.ActivateBuildModeCamera();
        PassFrames(1);
    }

    protected InfoService Info { get; } = StageInfo.Create();

    protected TickProvider Ticks { get; } = new();

    protected MessageHub Hub { get; }

    protected GameWorldReferenceService References { get; } = new();

    protected GameWorldRenderTextureService Pictures { get; }

    protected RayCastService RayCasts { get; }

    protected GameCamera Camera { get; }

    public virtual void Dispose()
    {
        GameHost.Clear();
        Time.FixedDelta = null;
        GC.SuppressFinalize(this);
    }

    protected void PassFrames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Ticks.Tick(0.1f);
            Ticks.LateUpdateTick();
            Frame.Step();
            Ticks.LateUpdateAfterCameraTick();
        }
    }

    private static VirtualCamera AddVirtualCamera(Transform target)
    {
        var eye = new SceneObject("Virtual camera") { Transform = { LocalRotation = Rotation.Euler(45, 0, 0) } };
        eye.Add<CameraShake>().Enabled = false;
        return eye.Add(new VirtualCamera { Follow = target, Body = new FramingBody { Distance = 30 } });
    }

    private GameCamera AddCamera()
    {
        var target = new SceneObject("Target").Transform;
        var eye = new SceneObject("Eye").Add<Camera>();
        return new SceneObject("Game camera").Add(new GameCamera
        {
            AudioService = new Ears(_ears),
            BuildModeCamera = AddVirtualCamera(target),
            BuildModeCursorTransform = target,
            BuildingHighlightCamera = new SceneObject("Highlight").Add<Camera>(),
            Camera = eye,
            CameraBrain = eye.SceneObject.Add(new CameraBrain { Camera = eye }),
            GameWorldRenderTextureService = Pictures,
            InfoService = Info,
            InputRestrictionService = Answers.Idle<IInputRestrictionService>(),
            MaxDistanceMobile = 50,
            MessageHub = Hub,
            MinDistanceMobile = 20,
            MoveModeCamera = AddVirtualCamera(target),
            RayCastService = RayCasts,
            TickProvider = Ticks,
        });
    }

    private sealed class Ears(Transform root) : IAudioService
    {
        public AudioContainer? DefaultMusic => null;

        public Transform AudioRootTransform() => root;

        public void SetAudioRoot(SceneObject audioRoot) { }

        public void PlayMusic(AudioContainer? musicContainer, float delay, AudioBlendMode blendMode) { }

        public void StopMusic() { }

        public void PauseMusic(bool isPaused) { }

        public void PlayAudio(AudioContainer? effectsContainer, float delay, AudioChannel channel) { }

        public void PlayAudioByName(string audioName, float delay, AudioChannel channel) { }

        public void EnableAudio(bool enabled) { }

        public void SetVolume(AudioChannel channel, float volume) { }

        public float GetVolume(AudioChannel channel) => 0;

        public void ToggleMuting(AudioChannel channel, bool isMuted) { }
    }
}
