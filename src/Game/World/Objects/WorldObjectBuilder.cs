using System.Reflection;

namespace Pallmere.Game.World;

/// <summary>
/// Assembles a world object inside a <see cref="Template"/>. Nodes are created with <c>new</c> and receive their children as properties.
/// </summary>
public static class WorldObjectBuilder
{
    private static readonly Dictionary<Type, FieldInfo[]> ChildFields = [];

    /// <summary>Returns the finished object. It is destroyed when its root node ends, unless its kind changes that.</summary>
    public static SceneObject Build(Key type, ObjectKind kind)
    {
        var root = new SceneObject(type.ToString());
        var chart = root.Add(new WorldObjectStateChart { DestroyOnExit = true });
        var subject = root.Add(new WorldObjectComponent { ZoneType = type });
        root.Add(new GridObjectComponent { WorldObject = subject });
        chart.RootStateChart = kind(subject);
        Attach(chart.RootStateChart, subject);
        return root;
    }

    private static void Attach(BaseStateChart? node, WorldObjectComponent subject)
    {
        if (node is not { WorldObject: null })
            return;
        node.WorldObject = subject;
        if (node.SceneObject == null)
            (node is IBaseLoadViewStateChart ? subject.ViewParent : subject.SceneObject).Add(node);
        node.OnSerializedObjectChanged();
        foreach (var field in ChildFieldsOf(node.GetType()))
            Attach((BaseStateChart?)field.GetValue(node), subject);
    }

    private static FieldInfo[] ChildFieldsOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        if (type == typeof(BaseStateChart))
            return [];
        return ChildFields.TryGetValue(type, out var known) ? known : ChildFields[type] =
            [.. ChildFieldsOf(type.BaseType!),
                .. type.GetFields(Own).Where(static field => field.FieldType.IsAssignableTo(typeof(BaseStateChart)))];
    }
}
