namespace Pallmere.Engine.Scenes;

public static class LoadedScenes
{
    private static readonly List<Scene> Scenes = [new("Persistent")];

    /// <summary>A scene that exists as long as the program, for objects that survive a change of scenes.</summary>
    public static Scene Persistent => Scenes[0];

    /// <summary>The scene in which new root objects are created.</summary>
    public static Scene Active { get; set; } = Scenes[0];

    public static IReadOnlyList<Scene> All => Scenes;

    public static Scene Open(string name)
    {
        var scene = new Scene(name);
        Scenes.Add(scene);
        return scene;
    }

    /// <summary>Destroys the scene's objects at once.</summary>
    public static void Close(Scene scene)
    {
        while (scene.RootList.Count > 0)
        {
            var root = scene.RootList[^1];
            root.DestroyNow();
            scene.RootList.Remove(root);
        }

        if (scene == Persistent)
            return;
        Scenes.Remove(scene);
        if (Active == scene)
            Active = Persistent;
    }

    /// <summary>All components of the type in all scenes.</summary>
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes)
        {
            foreach (var root in scene.RootList)
                root.GetAllInChildren(found, includeInactive);
        }

        return found;
    }

    /// <summary>The first active object with the name.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var scene in Scenes)
        {
            if (Find(scene.RootList, name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first active object with the path's first name, then its child with the next, and so on.</summary>
    public static SceneObject? FindAtPath(string path)
    {
        var names = path.Split('/');
        return names.Skip(1).Aggregate(Find(names[0]), static (parent, name) => parent?.ChildList.Find(child => child.Name == name));
    }

    internal static void CloseAllButPersistent()
    {
        while (Scenes.Count > 1)
            Close(Scenes[^1]);
    }

    internal static void CloseAll()
    {
        CloseAllButPersistent();
        Close(Persistent);
    }

    private static SceneObject? Find(List<SceneObject> subjects, string name)
    {
        foreach (var subject in subjects)
        {
            if (!subject.IsActive)
                continue;
            if (subject.Name == name)
                return subject;
            if (Find(subject.ChildList, name) is { } found)
                return found;
        }

        return null;
    }
}
