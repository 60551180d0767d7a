using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.Logger;
using Pallmere.Engine.Assets;
using Pallmere.Engine.Scenes;
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Content;

/// <summary>Everything that the game is made of.</summary>
public static class GameContent
{
    /// <summary>Call it in an open window: the game starts with the next frame.</summary>
    public static void Open()
    {
        DesktopClasses.Register();
        ScreenContent.Open();
        ScreenContent.AddToCatalogue();
        BuiltInResources.Add(LoggerSettings.ResourcePath, LogSettings.Create);
        BuiltInResources.Add(DevicesList.ResourcePath, static () => new DevicesList());
        Texts.Add();
        Assets.Add();
        var root = new SceneObject("CompositionRoot").Add(new CompositionRoot { MainInstaller = Services.Create() });
        LoadedScenes.Active = LoadedScenes.Open("Home");
        new SceneObject("Home world").Add(new HomeWorld { Root = root });
    }
}
