using System.Runtime.CompilerServices;

namespace Pallmere.Engine.Scenes;

/// <summary>
/// A recipe for scene objects. Everything the recipe makes stays asleep until the instance is whole and has its place; then
/// the created and enabled hooks run.
/// </summary>
public sealed class Template(Func<SceneObject> build)
{
    private static readonly ConditionalWeakTable<Template, SceneObject> Prototypes = [];

    internal static bool IsBuilding { get; private set; }

    /// <summary>An instance that never wakes: for reading what a template holds.</summary>
    public SceneObject Prototype => Prototypes.GetValue(this, static template => template.Build());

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

    internal void InstantiateIn(Scene scene) => Build().MoveTo(scene);

    /// <summary>A template may outlive a game, and its prototype's components hold that game's services.</summary>
    internal static void ForgetPrototypes()
    {
        // A table that is cleared holds on to its values until it has been finalised, some games later.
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

public static class TemplateExtensions
{
    /// <summary>
    /// A new object like the one that carries this component, made by the same template; returns its component. Later changes
    /// to the original are not in the copy.
    /// </summary>
    public static T Instantiate<T>(this T original, SceneObject? parent = null) where T : Component
    {
        var template = original.SceneObject.Template
            ?? throw new InvalidOperationException($"\"{original.SceneObject.Name}\" wasn't made by a template.");
        return template.Instantiate(parent).Get<T>()!;
    }
}
