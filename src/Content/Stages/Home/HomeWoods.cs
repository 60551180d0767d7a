/*
 * Scatters the trees by trial: Plant draws random spots, WildnessAt rates each one, and AnyTree
 * supplies a tree for a spot that passes. The ratings come from HomeLand's grid, roads, river and
 * heights, so a change to the land also changes the forest. The fixed seed in Plant repeats the
 * same forest for the same code.
 */
namespace Pallmere.Content.Stages;

/// <summary>Creates the forest around the farm.</summary>
internal static class HomeWoods
{
    private const int Tries = 3800;

    private static readonly (string Name, Func<int, Sculptor> Model)[] ForestKinds =
    [
        ("Pine", static seed => Trees.Pine(seed)),
        ("Pine", static seed => Trees.Pine(seed)),
        ("Small pine", static seed => Trees.Pine(seed, 4)),
        ("Birch", Trees.Birch),
        ("Far oak", Trees.FarOak),
        ("Far maple", Trees.FarMaple),
    ];

    public static SceneObject AnyTree(Random random)
    {
        var (name, model) = random.Pick(ForestKinds);
        // The upper bound is exclusive, so seeds run from 1 to 3.
        var seed = random.Next(1, 4);
        return Kinds.Plant($"{name} {seed}", () => model(seed));
    }

    public static void Plant(Site site)
    {
        var random = new Random(5);
        for (var i = 0; i < Tries; i++)
        {
            var spot = new Vector2(random.Range(-70, 70), random.Range(-70, 95));
            // Only an accepted spot draws a kind, seed, turn and scale, so a change to the density
            // shifts the trees after it.
            if (random.Chance(0.55f * WildnessAt(spot)))
                site.Put(AnyTree(random), spot.X, spot.Y, random.Range(0, 360), random.Range(0.85f, 1.45f));
        }
    }

    /// <summary>
    /// Returns how dense the forest is, from 0 to 1. It leaves space for the farm, the roads and the view from the south.
    /// </summary>
    private static float WildnessAt(Vector2 spot)
    {
        var isFree = HomeLand.GridAt(spot) > 1.5f
            && HomeLand.RoadAt(spot) > 2.6f
            && HomeLand.RiverAt(spot) > 4.5f
            && HomeLand.HeightAt(spot) > -0.1f
            && Vector2.Distance(spot, new Vector2(22, 21)) > 6 && Vector2.Distance(spot, new Vector2(-23, 17.5f)) > 5
            && !(MathF.Abs(spot.X) < 38 && spot.Y is > -50 and < 1);
        // The clearing is centred near (2, 2): the spot (0, 20) becomes (-2, 19), about 19.1 away,
        // which is below 21 and stays bare.
        return !isFree ? 0 : Smoothing.Rise(21, 30, (spot * new Vector2(1, 1.05f) - new Vector2(2, 2)).Length())
            * Smoothing.Rise(0.42f, 0.58f, Noise.Perlin(spot.X * 0.09f, spot.Y * 0.09f + 3));
    }
}
