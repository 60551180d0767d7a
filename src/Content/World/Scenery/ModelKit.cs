using System.Runtime.CompilerServices;

namespace Pallmere.Content.World;

/// <summary>
/// All looks of one kind of world object, which are either its construction steps or its states. The model is centred on its footprint, and
/// its front faces -z.
/// </summary>
/// <param name="Width">The number of cells along x.</param>
/// <param name="Depth">The number of cells along z.</param>
public sealed record ModelKit(string Name, int Width, int Depth, int LastStep, Func<int, Sculptor> Shape)
{
    public const float CellSize = 0.5f;

    /// <summary>The step in which players usually see the object: a finished building, a closed chest or a whole rock.</summary>
    public int UsualStep { get; init; } = LastStep;

    public IReadOnlyList<KitPart> Parts { get; init; } = [];

    /// <summary>The position at which smoke rises while the finished building works.</summary>
    public Vector3? Chimney { get; init; }

    /// <summary>Whether the parts always move.</summary>
    public bool AlwaysRuns { get; init; }

    public bool IsOnGround { get; init; } = true;

    /// <summary>Creates an object with a single look.</summary>
    public static ModelKit Of(int width, int depth, Func<Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, 0, _ => shape());

    /// <summary>Creates an object that is built from step 0 to its last step.</summary>
    public static ModelKit InSteps(int width, int depth, int lastStep, Func<int, Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, lastStep, shape);

    /// <summary>Creates an object that is in state 0 at first and is then used up.</summary>
    public static ModelKit InStates(int width, int depth, int lastState, Func<int, Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, lastState, shape) { UsualStep = 0 };

    /// <summary>Creates a building with three construction steps.</summary>
    public static ModelKit Built(int width, int depth, Func<Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, BuildingSites.Steps, step => BuildingSites.Show(shape(), new Vector2(width, depth) * CellSize, step));

    public ModelKit With(params KitPart[] parts) => this with { Parts = [.. Parts, .. parts] };

    public ModelKit Smoking(Vector3 chimney) => this with { Chimney = chimney };

    public ModelKit AlwaysRunning() => this with { AlwaysRuns = true };

    public ModelKit OffTheGround() => this with { IsOnGround = false };

    /// <summary>Returns the same shapes in other colours, with another name.</summary>
    public ModelKit Recolored(string look, Func<Color, Vector3, Color> change) => this with
    {
        Name = $"{Name}, {look}",
        Shape = step => Shape(step).Recolor(change),
        Parts = [.. Parts.Select(part => part with { Shape = s => s.At(default, part.Shape).Recolor(change) })],
    };

    /// <summary>Returns the shape at the usual step without its moving parts, so that it can be added to another model.</summary>
    public Sculptor UsualShape() => Shape(UsualStep);

    public SceneObject Make() => Make(UsualStep);

    /// <summary>Creates the model without a collider. A step beyond the last one shows the last one.</summary>
    public SceneObject Make(int step)
    {
        step = Math.Clamp(step, 0, LastStep);
        var root = new SceneObject(Name);
        root.Add(new MeshRenderer { Mesh = SharedMeshes.Get($"Kit {Name} {step}", () => Shape(step), IsOnGround), Material = Materials.Leafy });
        var moving = new List<(Transform, Vector3, MachineMove)>();
        foreach (var part in Parts.Where(part => part.Steps is var (first, last) ? step >= first && step <= last : step == UsualStep))
        {
            var child = new SceneObject(part.Name, root) { Transform = { LocalPosition = part.Joint } };
            var mesh = SharedMeshes.Get($"Kit {Name}, {part.Name}", () => new Sculptor().At(default, part.Shape), isOnGround: false);
            child.Add(new MeshRenderer { Mesh = mesh, Material = Materials.Leafy });
            if (part.Turning != default)
                child.Add(new BoneRotator { Bone = child.Transform, Speed = part.Turning });
            if (part.Move != default)
                moving.Add((child.Transform, part.Joint, part.Move));
        }

        var smoke = step == LastStep && Chimney is { } top ? Kinds.AddSmoke(root, top) : null;
        smoke?.ActiveSelf = AlwaysRuns;
        if (moving.Count > 0 || smoke != null)
            root.Add(new Machinery { Parts = [.. moving], Smoke = smoke, IsWorking = AlwaysRuns });
        return root;
    }
}
