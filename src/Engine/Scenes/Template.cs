using System.Runtime.CompilerServices;

namespace Pallmere.Engine.Scenes;

/// <summary>
/// A recipe for scene objects. Everything that the recipe creates stays asleep until the instance is complete and placed; then its hooks
/// run.
/// </summary>
public sealed class Template(Func<SceneObject> build)
{
    private static readonly ConditionalWeakTable<Template, SceneObject> Prototypes = [];

    internal static bool IsBuilding { get; private set; }

    /// <summary>An instance that never wakes, for reading what the template contains.</summary>
    public SceneObject Prototype => Prototypes.GetValue(this, static template => template.Build());

    /// <summary>
    /// Creates an instance. Its placement is relative to the parent; without a parent, it becomes a root of the active scene.
    /// </summary>
    public SceneObject Instantiate(SceneObject? parent = null)
    {
        var instance = Build();
        instance.SetParent(parent, keepWorldPlacement: false);
        return instance;
    }

    /// <summary>Creates an instance at a place in the world.</summary>
    public SceneObject Instantiate(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var instance = Build();
        instance.Transform.SetUnder(parent, position, rotation);
        instance.SetParent(parent, keepWorldPlacement: false);
        return instance;
    }

    internal void InstantiateIn(Scene scene) => Build().MoveTo(scene);

    /// <summary>
    /// Drops all prototypes when a game ends: templates may outlive it, and the prototypes' components refer to that game's services.
    /// </summary>
    internal static void ForgetPrototypes()
    {
        // Clearing the table alone would keep its values alive until it is finalised, some games later.
        foreach (var (template, _) in Prototypes)
            Prototypes.Remove(template);
    }

    private SceneObject Build()
    {
        var isNested = IsBuilding;
        IsBuilding = true;
        try
        {
            var subject = build();
            subject.Template = this;
            return subject;
        }
        finally
        {
            IsBuilding = isNested;
        }
    }
}
