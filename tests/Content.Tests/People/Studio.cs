/*
 * Runs a test's script inside the real loop of the engine. Play starts the host, whose setup adds
 * a Studio; OnCreated then connects and starts the services and makes the sun and the camera, and
 * Update passes each frame's time on to the services. Drawing is switched off while a script runs,
 * except during Picture. The log and the drawing switch are shared by the whole process, so Play
 * puts them back even if a script fails.
 */
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Pallmere.Shared.Assets;

namespace Pallmere.Content.Tests;

/// <summary>A window with the sun, a camera, the shipped content and the few services that figures and effects need.</summary>
internal sealed class Studio : Component, IUpdate
{
    public MainInstaller Services { get; } = GameContent.Load();

    public Camera Camera { get; private set; } = null!;

    public Robot Robot { get; private set; } = null!;

    /// <summary>Runs a script. It fails if the engine logs an error.</summary>
    public static void Play(int width, int height, Func<Studio, IEnumerator> script)
    {
        var log = Log.Written;
        var errors = new List<string>();
        // Errors are only collected during the run and checked after it. If the script itself
        // throws, that exception comes out and the list isn't looked at.
        Log.Written = (level, text, exception) => errors.AddRange(level >= Engine.LogLevel.Error ? [$"{text} {exception}"] : []);
        Studio studio = null!;
        try
        {
            Robot.Play(() => GameHost.Run("Studio", () => studio = new SceneObject("Studio").Add<Studio>(), width, height), Steps);
        }
        finally
        {
            Log.Written = log;
            Frame.IsDrawing = true;
        }

        Assert.Empty(errors);

        IEnumerator Steps(Robot robot)
        {
            // The robot isn't there before this step, so OnCreated can't use it.
            studio.Robot = robot;
            Frame.IsDrawing = false;
            yield return script(studio);
        }
    }

    public IEnumerator Picture(string name)
    {
        Frame.IsDrawing = true;
        // Frames were not drawn until now. Waiting one frame longer than the shadow interval gives
        // the shadows time to catch up.
        yield return Robot.Frames(Lighting.ShadowInterval + 1);
        Screenshot.Save(Path.Combine(AppContext.BaseDirectory, "pictures", name + ".png"));
        Frame.IsDrawing = false;
    }

    public void Update() => Services.TickProvider.Tick(Time.Delta);

    protected override void OnCreated()
    {
        // The order matters: the dependencies are mapped, then installed, and only then are the
        // services started.
        Services.FillDependenciesMapping();
        Services.RecursivelyInstallDependencies(Services);
        Services.AssetService.Start();
        Services.AssetService.SetAssetProviderAndContainer(
            new CatalogueAssetProvider(DefaultCrashReporter.GetInstance()),
            BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!, null);
        Services.CoroutineService.Start();
        Services.CoroutineService.SetCoroutineProvider(SceneObject.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
        Services.MessageHub.Start();
        Services.VisualEffectService.Start();

        var sun = Lighting.Sun = new SceneObject("Sun").Add<Light>();
        WeatherEffectUtils.ApplyWeatherSetting(Weathers.WarmEvening, new WeatherParams { SunLight = sun });
        sun.Transform.Rotation = Rotation.Euler(42, 35, 0);
        ShaderGlobals.Values.Set("_FogColor", Color.Clear).Set("_DepthColorRange", Vector4.Zero);
        Horizon.Strength = 0;
        Camera = new SceneObject("Eye").Add(new Camera { Background = Color.Lerp(Palette.Meadow, Palette.Cream, 0.45f) });
    }
}
