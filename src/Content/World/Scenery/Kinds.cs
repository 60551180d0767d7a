namespace Pallmere.Content.World;

/// <summary>Kinds of objects. Most templates are one line with one of these.</summary>
public static class Kinds
{
    /// <summary>Something with one model that stands still and only looks good.</summary>
    public static SceneObject Thing(string name, Func<Sculptor> model, Material? material = null, bool isOnGround = true)
    {
        var thing = new SceneObject(name);
        thing.Add(new MeshRenderer { Mesh = SharedMeshes.Get(name, model, isOnGround), Material = material ?? Materials.Solid });
        return thing;
    }

    /// <summary>The wind goes through its leaves.</summary>
    public static SceneObject Plant(string name, Func<Sculptor> model) => Thing(name, model, Materials.Leafy);

    /// <summary>Something that the player can point at.</summary>
    public static SceneObject Building(string name, Func<Sculptor> model, Vector3? chimney = null)
    {
        var building = Clickable(Thing(name, model, Materials.Leafy));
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

    /// <summary>A body whose parts are objects of their own, so that animations can turn them.</summary>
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
        return Clickable(root);
    }

    /// <summary>Ripe plants in rows on a bed of their own; the object's place is the bed's middle.</summary>
    public static SceneObject Field(Plot plot, int step = 3)
    {
        var (rows, columns, spacing) = (plot.Rows, plot.Columns, plot.Spacing);
        var field = Thing($"Bed {rows} x {columns}, {spacing}", () => Beds.Furrows(rows, columns * spacing, spacing));
        var random = new Random(rows * 31 + columns);
        var places = new Matrix4x4[rows * columns];
        for (var i = 0; i < places.Length; i++)
        {
            var spot = new Vector3((i % columns + 0.5f - columns / 2f) * spacing, 0.13f, (i / columns + 0.5f - rows / 2f) * spacing);
            places[i] = Matrix4x4.CreateScale(random.Range(0.88f, 1.15f)) * Matrix4x4.CreateRotationY(random.Range(0, MathF.Tau));
            places[i].Translation = spot + new Vector3(random.Range(-0.05f, 0.05f), 0, random.Range(-0.05f, 0.05f));
        }

        var plant = SharedMeshes.Get($"{plot.Crop} {step}", () => plot.Plant(step));
        // In strips, so that a field at the picture's edge costs only what is seen of it.
        foreach (var strip in places.Chunk(2 * columns))
            new SceneObject(plot.Crop, field).Add(new InstancedRenderer { Mesh = plant, Material = Materials.Crop, CastsShadows = false })
                .Set(strip);
        return Clickable(field);
    }

    private static SceneObject Clickable(SceneObject subject)
    {
        subject.Layer = WorldLayers.Clickable;
        subject.Add(new ModelBox { Models = subject.GetAllInChildren<MeshRenderer>(includeInactive: true) });
        return subject;
    }
}
