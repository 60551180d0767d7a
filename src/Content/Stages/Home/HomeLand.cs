using static Pallmere.Engine.Maths.Smoothing;

namespace Pallmere.Content.Stages;

public enum GroundKind
{
    Free,

    /// <summary>Ground on which characters can walk, but nothing can be built. This includes the bridge.</summary>
    Road,

    /// <summary>The water and the banks beside it.</summary>
    Water,
}

/// <summary>
/// The land around the farm, which is on a terrace above a river that flows into a lake. Positions are relative to the middle of the farm
/// as the camera sees it: x to the right and y away from it.
/// </summary>
public static class HomeLand
{
    public const float Size = 192;
    public const float WaterLevel = -0.6f;

    /// <summary>The angle in degrees between the camera's direction and +z.</summary>
    public const float Heading = 35;

    /// <summary>The number of cells along each side of the grid.</summary>
    public const int Cells = 96;

    private const float Deepest = -8;
    private const float Height = 26;

    public static readonly Vector2 Middle = new(96, 96);

    /// <summary>The corner of the level ground with the stage's cells, as x and z in the world.</summary>
    public static readonly Vector2 GridCorner = new(72, 66);

    private static readonly Lazy<Task<GroundPainter>> Ground = new(static () => BackgroundWork.Run(Shape));

    private static readonly Vector2 YardMiddle = new(1.2f, 4.6f);
    private static readonly Vector2 YardSize = new(8.5f, 3.3f);

    private static readonly Trail River = new(
        new(-90, -16), new(-58, -11), new(-34, -7), new(-21, -1), new(-15.5f, 9), new(-12, 19), new(-2, 27), new(6, 36), new(9, 50),
        new(10, 90));

    private static readonly Trail[] Roads =
    [
        new(new(-40, 15), new(-27, 12.5f), new(-16.5f, 9.5f), new(-9, 6), new(-3, 2.5f), new(1, -3), new(1, -10), new(5, -18), new(9, -34),
            new(14, -54)),
        new(new(-3.5f, 3), new(2, 4), new(8, 4.2f), new(15, 3), new(24, 6), new(36, 13), new(50, 15)),
    ];

    public static readonly TerrainLayer[] Layers =
    [
        new() { Name = "Grass", Color = Color.Lerp(Palette.Grass, Palette.Meadow, 0.25f),
            Shade = Color.Lerp(Palette.Grass, Palette.Moss, 0.55f), PatchSize = 8, Grain = 0.24f },
        new() { Name = "Meadow", Color = Palette.Meadow, Shade = Palette.Grass, PatchSize = 5, Grain = 0.25f },
        new() { Name = "Path", Color = Palette.Path, Shade = Color.Lerp(Palette.Path, Palette.Soil, 0.22f), PatchSize = 3, Grain = 0.28f },
        new() { Name = "Soil", Color = Palette.Soil, Shade = Palette.Furrow, PatchSize = 2, Grain = 0.4f },
        new() { Name = "Sand", Color = Palette.Sand, Shade = Palette.Path, PatchSize = 4, Grain = 0.2f },
        new() { Name = "Ruts", Color = Color.Lerp(Palette.Path, Palette.Soil, 0.32f), Shade = Color.Lerp(Palette.Path, Palette.Soil, 0.5f),
            PatchSize = 2, Grain = 0.35f },
        new() { Name = "Forest floor", Color = Color.Lerp(Palette.Moss, Palette.Grass, 0.35f),
            Shade = Color.Lerp(Palette.Moss, Palette.Pine, 0.3f), PatchSize = 5, Grain = 0.35f },
    ];

    /// <summary>Converts a position relative to the middle of the farm to a position in the world.</summary>
    public static Vector2 ToWorld(Vector2 spot) => Middle + Turn(spot, Heading);

    public static Vector2 ToSpot(Vector2 world) => Turn(world - Middle, -Heading);

    /// <summary>Starts to create the land, which takes some time. It can be called long before the land is needed.</summary>
    public static void BeginShaping() => _ = Ground.Value;

    /// <summary>Returns the height of the finished land at a position in the world.</summary>
    public static float GroundAt(Vector2 place) => Deepest + Ground.Value.Result.Data.HeightAt(place.X / Size, place.Y / Size);

    public static SceneObject Build()
    {
        var ground = Ground.Value.Result;
        // The ground below the shallow water is kept as well, because it is visible through the water from a low angle.
        var land = SceneryPieces.Land(ground, new Vector3(0, Deepest, 0), WaterLevel - 2 * WaterMesh.OpaqueDepth - Deepest);
        SceneryPieces.Flood(land, ground.Data, WaterLevel - Deepest, cells: 96);
        return land;
    }

    public static float HeightAt(Vector2 spot)
    {
        var bumps = Noise.Perlin(spot.X * 0.07f + 50, spot.Y * 0.07f + 50) - 0.5f;
        var fromFarm = Rise(24, 44, (spot * new Vector2(1, 1.15f)).Length());
        var hills = 9 * Rise(26, 62, MathF.Abs(spot.X + 2)) * Rise(60, 30, spot.Y) + 3.5f * Math.Max(bumps, 0) * fromFarm;
        var height = float.Lerp(hills, -5 + bumps * 4, Rise(34, 56, spot.Y + 6 * bumps));
        height = (height + Islands(spot)) * Rise(0, 9, GridAt(spot));
        var river = River.DistanceTo(spot);
        return float.Lerp(MathF.Min(height, -1.9f), height, Rise(1.6f, 5.2f + 2.5f * bumps, river));
    }

    public static float RoadAt(Vector2 spot) => Roads.Min(road => road.DistanceTo(spot));

    /// <summary>Returns how much of the ground can have grass, from 0 to 1. Roads, yards, shores and fields have none.</summary>
    public static float GrassAt(Vector2 spot) =>
        Rise(1.3f, 2.4f, RoadAt(spot)) * Rise(1.05f, 1.35f, ((spot - YardMiddle) / YardSize).Length()) * Rise(-0.3f, 0.05f, HeightAt(spot))
        * (1 - HomeFields.SoilAt(ToWorld(spot)));

    /// <summary>Returns the distance from the grid, which is 0 for a spot on it.</summary>
    public static float GridAt(Vector2 spot)
    {
        var place = ToWorld(spot);
        return Vector2.Distance(place, Vector2.Clamp(place, GridCorner, GridCorner + new Vector2(Cells * Cell.WorldSize)));
    }

    public static GroundKind GroundOf(int cellX, int cellY)
    {
        var spot = ToSpot(GridCorner + new Vector2(cellX + 0.5f, cellY + 0.5f) * Cell.WorldSize);
        if (RoadAt(spot) < 1)
            return GroundKind.Road;
        return HeightAt(spot) < -0.05f ? GroundKind.Water : GroundKind.Free;
    }

    public static bool IsWalkable(int cellX, int cellY) => GroundOf(cellX, cellY) != GroundKind.Water;

    public static float RiverAt(Vector2 spot) => River.DistanceTo(spot);

    private static GroundPainter Shape()
    {
        var data = new TerrainData(new Vector3(Size, Height, Size), 129, 385, Layers);
        data.SetHeights(0, 0, Fill(data.HeightResolution, spot => (HeightAt(spot) - Deepest) / Height));
        data.SetWeights(0, 0, Weights(data.WeightResolution));
        return new GroundPainter(data, 1536);
    }

    private static float Islands(Vector2 spot)
    {
        var height = 0f;
        foreach (
            var (x, y, size, rise) in new[] { (-34f, 74f, 15f, 9f), (31f, 68f, 11f, 7.5f), (58f, 84f, 20f, 13f), (-66f, 92f, 24f, 15f) })
        {
            height += rise * Rise(size, size * 0.2f, Vector2.Distance(spot, new Vector2(x, y)));
        }

        return height;
    }

    private static Vector2 Turn(Vector2 spot, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cos * spot.X + sin * spot.Y, -sin * spot.X + cos * spot.Y);
    }

    private static float[,] Fill(int resolution, Func<Vector2, float> at)
    {
        var values = new float[resolution, resolution];
        Parallel.For(0, resolution, row =>
        {
            for (var column = 0; column < resolution; column++)
                values[row, column] = at(ToSpot(new Vector2(column, row) / (resolution - 1) * Size));
        });
        return values;
    }

    private static float[,,] Weights(int resolution)
    {
        var weights = new float[resolution, resolution, Layers.Length];
        Parallel.For(0, resolution, row =>
        {
            for (var column = 0; column < resolution; column++)
            {
                var shares = Cover(ToSpot(new Vector2(column, row) / (resolution - 1) * Size));
                for (var layer = 0; layer < shares.Length; layer++)
                    weights[row, column, layer] = shares[layer];
            }
        });
        return weights;
    }

    /// <summary>Returns how much of a spot each layer covers. Later layers are on top of earlier ones.</summary>
    private static float[] Cover(Vector2 spot)
    {
        var shares = new float[Layers.Length];
        shares[0] = 1;
        var lush = Noise.Perlin(spot.X * 0.11f + 9, spot.Y * 0.11f);
        Lay(1, Rise(0.52f, 0.66f, lush));
        Lay(6, Rise(30, 42, MathF.Abs(spot.X)) * 0.9f);
        Lay(4, Rise(-0.05f, -0.45f, HeightAt(spot)));
        Lay(3, HomeFields.SoilAt(ToWorld(spot)));
        var road = RoadAt(spot);
        Lay(2, Rise(1.55f, 0.75f, road));
        Lay(2, Rise(1.15f, 0.8f, ((spot - YardMiddle) / YardSize).Length()) * 0.95f);
        // The road has two tracks, with grass between them where nobody walks.
        Lay(5, Rise(0.2f, 0.1f, MathF.Abs(road - 0.52f)) * Rise(0.35f, 0.5f, Noise.Perlin(spot.X * 0.5f, spot.Y * 0.5f)));
        Lay(0, Rise(0.2f, 0.06f, road) * Rise(0.45f, 0.6f, Noise.Perlin(spot.X * 0.35f + 20, spot.Y * 0.35f)) * Rise(
            1, 1.2f, ((spot - YardMiddle) / YardSize).Length()));
        return shares;

        void Lay(int layer, float cover)
        {
            for (var i = 0; i < shares.Length; i++)
                shares[i] *= 1 - cover;
            shares[layer] += cover;
        }
    }
}
