namespace Pallmere.Content.Stages;

/// <summary>The trees and bushes around the home farm.</summary>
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

    public static void Plant(Site site)
    {
        PlantGarden(site);
        PlantForest(site);
    }

    private static void PlantGarden(Site site)
    {
        site.Put(Tree("Oak", Trees.Oak, 1), -10.8f, 10.8f, 0, 1.15f);
        site.Put(Tree("Oak", Trees.Oak, 2), -3, -25.5f, 0, 1.25f);
        site.Put(Tree("Cherry", Trees.Cherry, 3), 4.9f, 0.4f, 0, 0.95f);
        site.Put(Tree("Willow", Trees.Willow, 2), -14.5f, -1.2f, 0, 1.2f);
        site.Put(Tree("Maple", Trees.Maple, 2), 15.5f, 15.2f, 0, 1.1f);
        for (var i = 0; i < 9; i++)
            site.Put(Tree("Apple tree", Trees.Apple, 1 + i % 3), 0.5f + i % 3 * 2.9f, 16.2f + i / 3 * 2.7f, i * 71, 0.85f);
        for (var i = 0; i < 6; i++)
            site.Put(Tree("Cherry", Trees.Cherry, 1 + i % 3), 14.5f + i % 3 * 3.6f, -18 - i / 3 * 3.8f, i * 71, 0.9f);
        foreach (var (x, y) in new[]
        {
            (-12.3f, 1.3f), (-7.1f, 10.9f), (3.7f, 14), (13.4f, 13.9f), (9.7f, -12.8f), (25.3f, 4), (-2.5f, -9.2f), (-20.5f, 11),
            (-8.9f, -13.6f), (-18.6f, -12.4f), (10.2f, -17.6f), (24.6f, -11.5f), (0.6f, -26),
        })
            site.Put(Tree("Bush", Trees.Bush, 1 + (int)MathF.Abs(x) % 2), x, y, x * 50);
    }

    private static void PlantForest(Site site)
    {
        var random = new Random(5);
        for (var i = 0; i < Tries; i++)
        {
            var spot = new Vector2(random.Range(-70, 70), random.Range(-70, 95));
            if (!random.Chance(0.55f * WildnessAt(spot)))
                continue;
            var (name, model) = random.Pick(ForestKinds);
            site.Put(Tree(name, model, random.Next(1, 4)), spot.X, spot.Y, random.Range(0, 360), random.Range(0.85f, 1.45f));
        }
    }

    /// <summary>How thick the forest stands, 0 to 1. It leaves room for the farm, the ways, and the view from the south.</summary>
    private static float WildnessAt(Vector2 spot)
    {
        var isFree = HomeLand.RoadAt(spot) > 2.6f && HomeLand.RiverAt(spot) > 4.5f && HomeLand.HeightAt(spot) > -0.1f
            && Vector2.Distance(spot, new Vector2(22, 21)) > 6 && Vector2.Distance(spot, new Vector2(-23, 17.5f)) > 5
            && !(MathF.Abs(spot.X) < 38 && spot.Y is > -42 and < 1);
        return !isFree ? 0 : HomeLand.Rise(21, 30, (spot * new Vector2(1, 1.05f) - new Vector2(2, 2)).Length())
            * HomeLand.Rise(0.42f, 0.58f, Noise.Perlin(spot.X * 0.09f, spot.Y * 0.09f + 3));
    }

    private static SceneObject Tree(string name, Func<int, Sculptor> model, int seed) => Kinds.Plant($"{name} {seed}", () => model(seed));
}
