namespace Pallmere.Content.World;

/// <summary>A small thing that covers a land in great numbers, in square beds so that unseen ones cost nothing.</summary>
public sealed class Growth(string name, Mesh mesh)
{
    private const float BedSize = 7;

    private const float Densest = 4;

    /// <summary>How many stand on a square unit at a world place, at most four.</summary>
    public required Func<Vector2, float> Density { get; init; }

    public Material Material { get; init; } = Materials.Lawn;

    /// <summary>Grass melts into the ground it stands on; flowers keep their own colours.</summary>
    public bool TakesGroundColor { get; init; }

    /// <summary>Plants of one square: where they stand, and their colours.</summary>
    public readonly record struct Bed(Matrix4x4[] Places, Color[] Tints);

    /// <summary>Finds a place for every plant. Takes a while, and may run on any thread.</summary>
    public Bed[] Spread(TerrainSurface land, Vector2 from, Vector2 to)
    {
        var across = (int)MathF.Ceiling((to.X - from.X) / BedSize);
        var beds = new Bed[across * (int)MathF.Ceiling((to.Y - from.Y) / BedSize)];
        Parallel.For(0, beds.Length, i =>
        {
            var corner = from + new Vector2(i % across, i / across) * BedSize;
            beds[i] = Fill(land, corner, new Random(i + name.Length * 997));
        });
        return beds;
    }

    public SceneObject Plant(Bed[] beds)
    {
        var root = new SceneObject(name);
        foreach (var (places, tints) in beds)
        {
            if (places.Length > 0)
                new SceneObject("Bed", root).Add(NewRenderer()).Set(places, tints);
        }

        return root;
    }

    private InstancedRenderer NewRenderer() =>
        new() { Mesh = mesh, Material = Material, CastsShadows = false, ThinnedFrom = 30, FarthestView = TakesGroundColor ? 56 : 100 };

    private Bed Fill(TerrainSurface land, Vector2 corner, Random random)
    {
        var (places, tints) = (new List<Matrix4x4>(), new List<Color>());
        for (var i = 0; i < BedSize * BedSize * Densest; i++)
        {
            var spot = corner + new Vector2(random.NextSingle(), random.NextSingle()) * BedSize;
            if (random.NextSingle() * Densest >= Density(spot))
                continue;
            var place = Matrix4x4.CreateScale(random.Range(0.75f, 1.25f)) * Matrix4x4.CreateRotationY(random.Range(0, MathF.Tau));
            place.Translation = new Vector3(spot.X, land.HeightAt(spot.X, spot.Y) - 0.02f, spot.Y);
            places.Add(place);
            var ground = TakesGroundColor ? (Vector4)land.ColorAt(spot.X, spot.Y) * random.Range(0.94f, 1.22f) : Vector4.One;
            tints.Add(((Color)ground).WithAlpha(1));
        }

        return new Bed([.. places], [.. tints]);
    }
}
