using System.Text.RegularExpressions;

namespace Pallmere.Shared.Utils;

public static class TransformExtensions
{
    public static void DestroyAllChildren(this Transform transform)
    {
        var children = transform.SceneObject.Children;
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Destroy();
    }

    /// <summary>Searches breadth first, beginning with the object itself. The pattern is a regular expression that ignores case.</summary>
    public static Transform? FindDeep(this Transform transform, string childNamePattern)
    {
        var open = new Queue<SceneObject>([transform.SceneObject]);
        while (open.TryDequeue(out var node))
        {
            if (Regex.IsMatch(node.Name, childNamePattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant))
                return node.Transform;
            foreach (var child in node.Children)
                open.Enqueue(child);
        }

        return null;
    }

    /// <summary>
    /// The number of levels between the object and its ancestor: 1 for a child, and 0 if it isn't below the ancestor at all.
    /// </summary>
    public static int GetRelationDepth(this Transform transform, Transform ancestor) =>
        Math.Max(transform.SceneObject.Lineage().ToList().IndexOf(ancestor.SceneObject), 0);

    public static Transform? FindAtRootLevel(string name) => LoadedScenes.Active.Roots.FirstOrDefault(root => root.Name == name)?.Transform;

    public static Transform FindOrCreateAtRootLevel(string name) => FindAtRootLevel(name) ?? new SceneObject(name).Transform;
}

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
