namespace Pallmere.Content.Stages;

/// <summary>A level clearing among wooded hills, for any stage of up to 128 cells a side.</summary>
public static class Wilds
{
    private const float Size = 192;
    private const float Height = 12;
    private const float Level = 34;
    private const int Tries = 1500;

    private static readonly Lazy<GroundPainter> Ground = new(Shape);

    private static readonly Lazy<MicroVegetationSplatMap> Growths = new(static () => Meadows.Map(
        Size, static place => Vector2.Distance(place, new Vector2(Size / 2)) < 1.5f * Level ? Meadows.InBloom(place) : Growth.None));

    public static SceneObject Build(ZoneStageMetaConfig stage)
    {
        var corner = new Vector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ);
        var half = new Vector2(stage.Width, stage.Height) * Cell.WorldSize / 2;
        var middle = new Vector2(corner.X, corner.Z) + half;
        var site = new Site(new SceneObject("Wilds"), middle, place => corner.Y + HeightAt(place - middle));
        var land = SceneryPieces.Land(Ground.Value, new Vector3(middle.X - Size / 2, corner.Y, middle.Y - Size / 2));
        Meadows.Sow(land, Growths.Value).SetParent(site.Root);
        SceneryPieces.Floor(corner, stage.Width, stage.Height, static (_, _) => true).SetParent(site.Root);
        PlantForest(site, half);
        HomeHorizon.Raise(site);
        return site.Root;
    }

    /// <summary>The trees leave the grid free, and the view of it.</summary>
    private static void PlantForest(Site site, Vector2 half)
    {
        var random = new Random(11);
        var reach = half.Length();
        for (var i = 0; i < Tries; i++)
        {
            var spot = new Vector2(random.Range(-1, 1) * (reach + 38), random.Range(-reach - 8, reach + 45));
            var fromGrid = Vector2.Max(Vector2.Abs(HomeLand.ToWorld(spot) - HomeLand.Middle) - half, Vector2.Zero).Length();
            var isInTheWay = spot.Y < 0 && MathF.Abs(spot.X) < reach + 2;
            if (!isInTheWay && random.Chance(0.5f * Smoothing.Rise(1.5f, 5, fromGrid)))
                site.Put(HomeWoods.AnyTree(random), spot.X, spot.Y, random.Range(0, 360), random.Range(0.85f, 1.45f));
        }
    }

    private static float HeightAt(Vector2 fromMiddle) => Height * Noise.Perlin(fromMiddle.X * 0.03f + 20, fromMiddle.Y * 0.03f + 20)
        * Smoothing.Rise(Level, 80, Math.Max(MathF.Abs(fromMiddle.X), MathF.Abs(fromMiddle.Y)));

    private static GroundPainter Shape()
    {
        var data = new TerrainData(new Vector3(Size, Height, Size), 65, 385, HomeLand.Layers);
        var heights = new float[data.HeightResolution, data.HeightResolution];
        for (var i = 0; i < heights.Length; i++)
        {
            var (row, column) = int.DivRem(i, data.HeightResolution);
            heights[row, column] = HeightAt((new Vector2(column, row) / (data.HeightResolution - 1) - new Vector2(0.5f)) * Size) / Height;
        }

        var weights = new float[data.WeightResolution, data.WeightResolution, HomeLand.Layers.Length];
        for (var i = 0; i < data.WeightResolution * data.WeightResolution; i++)
        {
            var (row, column) = int.DivRem(i, data.WeightResolution);
            weights[row, column, 1] = Smoothing.Rise(0.5f, 0.66f, Noise.Perlin(column * 0.055f, row * 0.055f));
            weights[row, column, 0] = 1 - weights[row, column, 1];
        }

        data.SetHeights(0, 0, heights);
        data.SetWeights(0, 0, weights);
        return new GroundPainter(data, 1024);
    }
}
