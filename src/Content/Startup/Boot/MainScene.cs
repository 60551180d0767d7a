using Assets.Scripts.Game.Services.Asset;

namespace Pallmere.Content.Startup;

/// <summary>Creates the game, and shows a picture in the window until it is ready.</summary>
internal static class MainScene
{
    public static SceneAssetReference Reference { get; } = new() { GUID = "Scenes/Main" };

    public static void AddTo(ContentBuilder content)
    {
        var installer = new ConfiguredAssetAssetReference { GUID = nameof(MainInstaller) };
        Catalogue.Add(installer.GUID, () => content.Services);
        Catalogue.Add(Reference.GUID!, () => new Template(() => Build(content.Services, installer)));
    }

    private static SceneObject Build(MainInstaller services, ConfiguredAssetAssetReference installer)
    {
        var root = new SceneObject("CompositionRoot");
        root.Add(new CompositionRoot
        {
            MainInstallerReference = installer,
            ApplicationLifecycle = root.Add<ApplicationLifecycle>(),
            RoutineProvider = root.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>(),
            AssetPreloader = new PallmereAssetPreloader { AssetService = services.AssetService },
            CustomInputModule = new CustomInputModule { InputConfig = services.InputConfig },
            InitialSpinner = BuildSplashScreen(root),
            AudioListener = new SceneObject("AudioListener", root).Add<AudioListener>().SceneObject,
        });
        return root;
    }

    /// <returns>The spinner.</returns>
    private static SceneObject BuildSplashScreen(SceneObject parent)
    {
        var splash = new SceneObject(RootState.SplashScreen, parent, new Rectangle());
        // The picture is behind all screens, because the error screen can already open at this time.
        splash.Add(new UiCanvas { SortingOrder = int.MinValue });
        splash.Add(new CanvasScaler
        {
            ScaleMode = ScaleMode.ScaleWithScreenSize, ReferenceResolution = new Vector2(1280, 720),
            ScreenMatchMode = ScreenMatchMode.Expand,
        });
        var title = Place("Title", new Vector2(900, 140), 40).Add<Label>();
        title.Text = "Pallmere";
        title.Style = StyleSheet.Current.Texts["display"];
        title.Horizontal = Alignment.Center;
        var spinner = Place("Spinner", new Vector2(96), -90);
        spinner.Add(new Image { Sprite = Icons.Find("sunflower") });
        spinner.Add(new Spinner { DegreesPerSecond = new Vector3(0, 0, -120) });
        return spinner;

        SceneObject Place(string name, Vector2 size, float y) =>
            new(name, splash, new Rectangle { SizeDelta = size, AnchoredPosition = new Vector2(0, y) });
    }
}
