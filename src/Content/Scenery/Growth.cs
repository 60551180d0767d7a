/*
 * Scatters plants over a rectangle of land, bed by bed. Sow walks the grid and SowBed draws random
 * spots, keeps as many as the density asks for, and puts them into one instanced renderer per bed.
 */
namespace Pallmere.Content.Scenery;

/// <summary>Grass and flowers in great numbers, in square beds so that unseen ones cost nothing.</summary>
public static class Growth
{
    private const float BedSize = 14;

    /// <summary>The density tells how many plants stand on a square unit at a world place; the tint may follow the ground.</summary>
    public static SceneObject Sow(
        string name, Mesh mesh, TerrainSurface land, Func<Vector2, float> density, bool takesGroundColor, Vector2 from, Vector2 to,
        int seed, float size = 1)
    {
        var root = new SceneObject(name);
        // All beds draw from this one generator in turn, so the same input gives the same plants,
        // but a change in one bed shifts all later ones.
        var random = new Random(seed);
        for (var z = from.Y; z < to.Y; z += BedSize)
        {
            for (var x = from.X; x < to.X; x += BedSize)
                SowBed(root, mesh, land, density, takesGroundColor, new Vector2(x, z), random, size);
        }

        return root;
    }

    private static void SowBed(
        SceneObject root, Mesh mesh, TerrainSurface land, Func<Vector2, float> density, bool takesGroundColor, Vector2 corner,
        Random random, float size)
    {
        const float Densest = 4;
        var (places, tints) = (new List<Matrix4x4>(), new List<Color>());
        // Makes 14 * 14 * 4 = 784 tries per bed. A density of 1 keeps about a quarter, 196 plants
        // or one per square unit; densities above 4 add nothing.
        for (var i = 0; i < BedSize * BedSize * Densest; i++)
        {
            var spot = corner + new Vector2(random.NextSingle(), random.NextSingle()) * BedSize;
            if (random.NextSingle() * Densest >= density(spot))
                continue;
            var place = Matrix4x4.CreateScale(size * random.Range(0.75f, 1.25f)) * Matrix4x4.CreateRotationY(random.Range(0, MathF.Tau));
            // Set after scale and rotation, so neither moves the plant. The 0.02 sinks its foot
            // into the ground.
            place.Translation = new Vector3(spot.X, land.HeightAt(spot.X, spot.Y) - 0.02f, spot.Y);
            places.Add(place);
            var ground = takesGroundColor ? (Vector4)land.ColorAt(spot.X, spot.Y) * random.Range(1, 1.14f) : Vector4.One;
            tints.Add(((Color)ground).WithAlpha(1));
        }

        if (places.Count == 0)
            return;
        var bed = new SceneObject("Bed", root)
            .Add(new InstancedRenderer { Mesh = mesh, Material = Materials.Grassy, CastsShadows = false });
        bed.Set([.. places], [.. tints]);
    }
}
