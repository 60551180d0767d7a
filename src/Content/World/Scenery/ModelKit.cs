using System.Runtime.CompilerServices;

namespace Pallmere.Content.World;

/// <summary>A piece of a model that is an object of its own, so that it can move or be hidden. Its shape counts from its joint.</summary>
public sealed record KitPart(string Name, Vector3 Joint, Action<Sculptor> Shape, MachineMove Move = default)
{
    /// <summary>The steps that show it. Without them it is part of the usual look only.</summary>
    public (int First, int Last)? Steps { get; init; }

    /// <summary>Degrees a second, whether or not anything works.</summary>
    public Vector3 Turning { get; init; }
}

/// <summary>
/// All looks of one kind of world object: the steps in which it is built, or the states it goes through. It stands centred on its
/// footprint, its front towards -z.
/// </summary>
/// <param name="Width">Cells along x.</param>
/// <param name="Depth">Cells along z.</param>
public sealed record ModelKit(string Name, int Width, int Depth, int LastStep, Func<int, Sculptor> Shape)
{
    public const float CellSize = 0.5f;

    /// <summary>What is shown when no step is named: a building finished, a chest closed, a rock whole.</summary>
    public int UsualStep { get; init; } = LastStep;

    public IReadOnlyList<KitPart> Parts { get; init; } = [];

    /// <summary>Where smoke rises while the finished building works.</summary>
    public Vector3? Chimney { get; init; }

    /// <summary>Its parts move without being told to.</summary>
    public bool AlwaysRuns { get; init; }

    public bool IsOnGround { get; init; } = true;

    /// <summary>Something with one look.</summary>
    public static ModelKit Of(int width, int depth, Func<Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, 0, _ => shape());

    /// <summary>Something that grows from step 0 to its last.</summary>
    public static ModelKit InSteps(int width, int depth, int lastStep, Func<int, Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, lastStep, shape);

    /// <summary>Something that is found in state 0 and used up from there.</summary>
    public static ModelKit InStates(int width, int depth, int lastState, Func<int, Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, lastState, shape) { UsualStep = 0 };

    /// <summary>A building with three steps of construction before it.</summary>
    public static ModelKit Built(int width, int depth, Func<Sculptor> shape, [CallerMemberName] string name = "") =>
        new(name, width, depth, BuildingSites.Steps, step => BuildingSites.Show(shape(), new Vector2(width, depth) * CellSize, step));

    public ModelKit With(params KitPart[] parts) => this with { Parts = [.. Parts, .. parts] };

    public ModelKit Smoking(Vector3 chimney) => this with { Chimney = chimney };

    public ModelKit AlwaysRunning() => this with { AlwaysRuns = true };

    public ModelKit OffTheGround() => this with { IsOnGround = false };

    /// <summary>The same shapes in other colours, under a name of their own.</summary>
    public ModelKit Recolored(string look, Func<Color, Vector3, Color> change) => this with
    {
        Name = $"{Name}, {look}",
        Shape = step => Shape(step).Recolor(change),
        Parts = [.. Parts.Select(part => part with { Shape = s => s.At(default, part.Shape).Recolor(change) })],
    };

    /// <summary>The shape that is usually shown, without its moving parts, to be put into another model.</summary>
    public Sculptor Finished() => Shape(UsualStep);

    public SceneObject Make() => Make(UsualStep);

    /// <summary>The look alone, without a collider. A step beyond the last shows the last.</summary>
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
