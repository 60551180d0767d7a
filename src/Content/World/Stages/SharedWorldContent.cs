namespace Pallmere.Content.World;

/// <summary>Creates the scene that is kept when the stage changes. It contains the camera and the parent of all world objects.</summary>
internal static class SharedWorldContent
{
    public static SceneAssetReference Scene => new() { GUID = "Scenes/SharedWorld" };

    public static void AddTo(ContentBuilder content)
    {
        Catalogue.Add(Scene.GUID!, static () => new Template(Build));
        content.Services.StageLoadingService = new StageLoadingService
        {
            MainSceneReference = MainScene.Reference,
            SharedSceneReference = Scene,
            AreModelsShaped = static () => SharedMeshes.AreShaped,
        };

        content.Services.GameWorldRenderTextureService = new() { GameWorldView = UiViewTypes.Get(nameof(GameWorldView)) };
    }

    private static SceneObject Build()
    {
        var root = new SceneObject("Shared world");
        var objects = new SceneObject("Interactables", root);
        root.Add(new SharedGameWorldSceneRoot { InteractablesRoot = objects.Transform, GameCamera = CameraObjects.Build(root) });
        return root;
    }
}
