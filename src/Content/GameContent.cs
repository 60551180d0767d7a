using Pallmere.Pipeline;
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Content;

/// <summary>Creates and starts the game with all its content.</summary>
public static class GameContent
{
    public static string AlreadyRunningText => InDeviceLanguage("ui.save.alreadyRunning");

    public static string NoOpenGlText => InDeviceLanguage("ui.start.noOpenGl");

    public static string UnreadableSettingsText => InDeviceLanguage("ui.system.unreadableSettings");

    /// <summary>Starts the game in the next frame. The window must be open.</summary>
    public static void Open(ServerSettings? server = null)
    {
        DesktopClasses.Register();
        Load(server);
        LoadedScenes.Active = LoadedScenes.Open("Boot");
        new SceneObject("MainSceneLoader").Add(new MainSceneLoader { MainScene = MainScene.Reference });
    }

    /// <summary>Adds all assets and creates all services, but doesn't start them. No window is needed.</summary>
    public static MainInstaller Load(ServerSettings? server = null)
    {
        ScreenContent.Open();
        var content = new ContentBuilder { ServerSettings = server ?? new() };
        ArtContent.AddTo(content);
        StartupContent.AddTo(content);
        ServerContent.AddTo(content);
        UiContent.AddTo(content);
        HudContent.AddTo(content);
        WorldContent.AddTo(content);
        StagesContent.AddTo(content);
        FarmContent.AddTo(content);
        GoodsContent.AddTo(content);
        PlayerContent.AddTo(content);
        StoryContent.AddTo(content);
        PeopleContent.AddTo(content);
        MergeBoardContent.AddTo(content);
        EventsContent.AddTo(content);
        ShopContent.AddTo(content);
        SocialContent.AddTo(content);
        DiagnosticsContent.AddTo(content);

        content.Objects.Finish();
        if (ZavirazozAzureduvService.IsEnabled)
            content.Assets.FileInto(IdToDataService.Instance, EnumGameAssets.Instance!);
        var database = content.Assets.CreateDatabase();
        BuiltInResources.Add(GameAssetDatabase.ResourceName, () => database);
        content.Services.ServeComponents();
        return content.Services;
    }

    /// <summary>Returns a text in the device's language, for messages that appear before the player's own choice has been read.</summary>
    private static string InDeviceLanguage(string key) =>
        Texts.Read(SystemLanguage.Language == "de" ? Locale.de_DE : Locale.en_DK).GetItem(key)!.Values[0];
}
