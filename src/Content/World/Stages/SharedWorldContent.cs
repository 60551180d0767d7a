namespace Pallmere.Content.World;

/// <summary>The scene that stays while stages come and go: the camera, and the parent of all world objects.</summary>
internal static class SharedWorldContent
{
    private static readonly Vector2 FirstLook = new(0, 5);

    public static SceneAssetReference Scene => new() { GUID = "Scenes/SharedWorld" };

    public static void AddTo(ContentBuilder content)
    {
        Catalogue.Add(Scene.GUID!, static () => new Template(Build));
        content.Services.StageLoadingService = new SceneryLoadingService();
    }

    private static SceneObject Build()
    {
        var root = new SceneObject("Shared world");
        var rig = new CameraObjects(root, FirstLook);
        var camera = rig.Connect();
        root.Add(new SharedGameWorldSceneRoot { InteractablesRoot = new SceneObject("Interactables", root).Transform, GameCamera = camera });
        root.Add(new HomeWorld { GameCamera = camera, Rig = rig });
        return root;
    }
}
