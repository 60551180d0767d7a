namespace Pallmere.Engine.Scenes;

/// <summary>
/// A recipe for scene objects. Everything the recipe makes stays asleep until the instance is whole and has its place; then
/// the created and enabled hooks run.
/// </summary>
public sealed class Template(Func<SceneObject> build)
{
    private SceneObject? _prototype;

    internal static bool IsBuilding { get; private set; }

    /// <summary>An instance that never wakes: for reading what a template holds.</summary>
    public SceneObject Prototype => _prototype ??= Build();

    /// <summary>Without a parent the instance becomes a root of the active scene. Its placement is local to the parent.</summary>
    public SceneObject Instantiate(SceneObject? parent = null)
    {
        var instance = Build();
        instance.SetParent(parent, keepWorldPlacement: false);
        return instance;
    }

    /// <summary>At a place in the world.</summary>
    public SceneObject Instantiate(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var instance = Build();
        instance.Transform.SetUnder(parent, position, rotation);
        instance.SetParent(parent, keepWorldPlacement: false);
        return instance;
    }

    private SceneObject Build()
    {
        var isNested = IsBuilding;
        IsBuilding = true;
        try
        {
            return build();
        }
        finally
        {
            IsBuilding = isNested;
        }
    }
}
