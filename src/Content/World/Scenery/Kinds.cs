namespace Pallmere.Content.World;

/// <summary>Creates objects for the scenery and the views of world objects.</summary>
public static class Kinds
{
    /// <summary>Creates an object with a single model that doesn't move.</summary>
    public static SceneObject Thing(string name, Func<Sculptor> model, Material? material = null, bool isOnGround = true)
    {
        var thing = new SceneObject(name);
        thing.Add(new MeshRenderer { Mesh = SharedMeshes.Get(name, model, isOnGround), Material = material ?? Materials.Solid });
        return thing;
    }

    /// <summary>Creates a plant whose leaves move in the wind.</summary>
    public static SceneObject Plant(string name, Func<Sculptor> model) => Thing(name, model, Materials.Leafy);

    /// <summary>Creates a building, with smoke if it has a chimney.</summary>
    public static SceneObject Building(string name, Func<Sculptor> model, Vector3? chimney = null)
    {
        var building = Plant(name, model);
        if (chimney is { } top)
            AddSmoke(building, top);
        return building;
    }

    public static SceneObject AddSmoke(SceneObject building, Vector3 chimney)
    {
        var smoke = new SceneObject("Smoke", building) { Transform = { LocalPosition = chimney } };
        smoke.Add(new Smoke { Puff = SharedMeshes.Get("Puff", Backdrop.Puff, isOnGround: false), Material = Materials.Solid });
        return smoke;
    }

    /// <summary>Creates a body whose parts are separate objects, so that animations can turn them.</summary>
    public static SceneObject Body(string name, Func<Figure> figure, params Gesture[] gestures)
    {
        var root = new SceneObject(name);
        foreach (var part in figure().Parts)
        {
            var child = new SceneObject(part.Name, part.Parent == null ? root : root.Find(part.Parent));
            child.Transform.LocalPosition = part.Joint;
            child.Add(new MeshRenderer
            {
                Mesh = SharedMeshes.Get($"{name}, {part.Name}", () => part.Shape, isOnGround: false),
                Material = Materials.Solid,
            });
        }

        if (gestures.Length > 0)
            root.Add(new Gestures { Moves = gestures });
        return root;
    }
}
