namespace Pallmere.Shared.Utils;

public static class GameObjectExtension
{
    /// <summary>The names from the scene down to the object.</summary>
    public static string FullPath(this SceneObject subject) =>
        string.Join('/', subject.Lineage().Select(static node => node.Name).Append(subject.Scene?.Name).Reverse());

    public static List<int> FullPathAsIndex(this SceneObject subject) =>
        [.. subject.Lineage().Select(static node => node.SiblingIndex).Reverse()];

    public static bool IsDirectOrIndirectParentOf(this SceneObject subject, SceneObject other) => other.Lineage().Skip(1).Contains(subject);

    public static T GetOrCreateComponent<T>(this SceneObject subject) where T : Component, new() => subject.Get<T>() ?? subject.Add<T>();

    /// <summary>Creates an inactive instance. None of its components is enabled, not even for a moment.</summary>
    public static SceneObject InstantiateInactive(this Template template, SceneObject? parent)
    {
        var holder = new SceneObject("Holder", parent) { ActiveSelf = false };
        var copy = template.Instantiate(holder);
        copy.ActiveSelf = false;
        copy.SetParent(parent, keepWorldPlacement: false);
        holder.DestroyNow();
        return copy;
    }

    /// <summary>The object, its parent, and so on up to the root.</summary>
    internal static IEnumerable<SceneObject> Lineage(this SceneObject subject)
    {
        for (var node = subject; node != null; node = node.Parent)
            yield return node;
    }
}
