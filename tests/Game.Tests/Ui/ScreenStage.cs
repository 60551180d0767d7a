/*
 * Sets up coroutines, assets and the UI service for tests that bring their own screens. A test
 * calls Write to register a screen from XML and passes the result to Open, which steps frames
 * until the presenter is there. The services are built in the order in which they need each other.
 */
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Game.Services.Asset;
using Game.Shared;
using Pallmere.Engine.Assets;
using Pallmere.Shared.Assets;

namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with the game's UI service and screens that the test defines.</summary>
public abstract class ScreenStage : UiStage
{
    /// <summary>
    /// Keeps screen names apart, because the template and catalogue registries are static and
    /// outlive a single test.
    /// </summary>
    private static int _count;

    protected ScreenStage()
    {
        var routines = new CoroutineService();
        routines.Start();
        routines.SetCoroutineProvider(new SceneObject("Routines").Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
        Assets = new AssetService { CoroutineService = routines };
        Assets.Start();
        Assets.SetAssetProviderAndContainer(new CatalogueAssetProvider(DefaultCrashReporter.GetInstance()), new GameAssetDatabase(), null);
        Screens = new UiServiceWrapper { AssetService = Assets, CoroutineService = routines };
        Screens.Start();
        // Lets the XML name components that are declared in the tests as well as those of the
        // game.
        ComponentTypes.Add(typeof(ScreenStage).Assembly);
        ComponentTypes.Add(typeof(UiServiceWrapper).Assembly);
        Services.AddRange(Screens, Assets);
    }

    protected UiServiceWrapper Screens { get; }

    protected AssetService Assets { get; }

    protected static UiViewType Write(string template)
    {
        var name = $"Screen{_count++}";
        UiTemplates.Add(name, name + ".xml", () => template);
        Catalogue.Add("Screens/" + name, () => UiTemplates.Find(name)!.Template);
        return UiViewTypes.Get(name);
    }

    /// <summary>Opens the screen and waits until it has opened.</summary>
    protected T Open<T>(UiViewType view, IUiData? data = null) where T : UiPresenter
    {
        Screens.OpenUi(view, data);
        // Waits five frames at the most. If the screen has not appeared by then, Single throws and
        // the test fails instead of hanging.
        for (var i = 0; i < 5 && !Screens.IsUiCurrentlyOpen(view); i++)
            Frame.Step();
        return LoadedScenes.FindAll<T>().Single(presenter => presenter.UiDefinition == view);
    }
}
