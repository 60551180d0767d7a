using Pallmere.Shared.NativeClasses;

namespace Pallmere.Content;

/// <summary>Everything that the game is made of.</summary>
public static class GameContent
{
    /// <summary>Call it in an open window: the game starts with the next frame.</summary>
    public static void Open()
    {
        DesktopClasses.Register();
        var root = new SceneObject("CompositionRoot").Add(new CompositionRoot { MainInstaller = Load() });
        LoadedScenes.Active = LoadedScenes.Open("Home");
        new SceneObject("Home world").Add(new HomeWorld { Root = root });
    }

    /// <summary>Offers all assets and makes all services, but starts none. It needs no window.</summary>
    public static MainInstaller Load()
    {
        ScreenContent.Open();
        var content = new ContentBuilder();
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

        var database = content.Assets.CreateDatabase();
        BuiltInResources.Add(GameAssetDatabase.ResourceName, () => database);
        content.Services.ServeComponents();
        return content.Services;
    }
}
