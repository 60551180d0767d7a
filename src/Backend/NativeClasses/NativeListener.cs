namespace Pallmere.Backend.NativeClasses;

/// <summary>Creates the scene objects to which native plug-ins send their messages. They exist as long as the program.</summary>
internal static class NativeListener
{
    public const string Root = "VoskCore";

    /// <summary>Creates a listener, and destroys an earlier one of that name.</summary>
    public static SceneObject Create(string name)
    {
        LoadedScenes.FindAtPath($"{Root}/{name}")?.DestroyNow();
        var root = LoadedScenes.FindAtPath(Root) ?? new SceneObject(Root);
        root.MoveTo(LoadedScenes.Persistent);
        return new SceneObject(name, root);
    }
}
