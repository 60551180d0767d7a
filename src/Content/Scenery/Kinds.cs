namespace Pallmere.Content.Scenery;

/// <summary>Kinds of objects. Most templates are one line with one of these.</summary>
public static class Kinds
{
    /// <summary>An object with one model.</summary>
    public static SceneObject Thing(string name, Mesh mesh, Material? material = null)
    {
        var thing = new SceneObject(name);
        thing.Add(new MeshRenderer { Mesh = mesh, Material = material ?? Materials.Solid });
        return thing;
    }

    /// <summary>A body whose parts are objects of their own, so that animations can turn them.</summary>
    public static SceneObject Body(string name, Figure figure)
    {
        var root = new SceneObject(name);
        foreach (var part in figure.Parts)
        {
            var child = new SceneObject(part.Name, part.Parent == null ? root : root.Find(part.Parent));
            child.Transform.LocalPosition = part.Joint;
            child.Add(new MeshRenderer { Mesh = part.Shape.Build(isOnGround: false), Material = Materials.Solid });
        }

        return root;
    }
}
