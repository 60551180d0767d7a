using System.Reflection;

namespace Pallmere.Game.World;

/// <summary>Gives the root of an object's nodes. It may add other components to the object, too.</summary>
public delegate BaseStateChart ObjectKind(WorldObjectComponent subject);

/// <summary>Puts a world object together, inside a <see cref="Template"/>. Nodes are just made with <c>new</c> and name their children.</summary>
public static class WorldObjectBuilder
{
    private static readonly Dictionary<Type, FieldInfo[]> ChildFields = [];

    /// <summary>The object is destroyed when its root node ends, unless the kind says otherwise.</summary>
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
