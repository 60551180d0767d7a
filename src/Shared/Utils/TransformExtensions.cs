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
