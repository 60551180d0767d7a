/*
 * Grows a small rift landscape and checks its heights, colours and decorations, then tests the
 * sampling, blurring and mask helpers on their own. Grow sets up a 32 by 32 terrain with a square
 * play area from 12 to 20 on both axes, lets RiftLandscape fill the terrain and colour map it was
 * given, and returns them with the places of the decorations. WorldHeight reads the terrain at a
 * world position and adds the depth to which it is sunk.
 */
using Pallmere.Engine.Terrain;
using Pallmere.Game.Events;
using static Pallmere.Game.Events.ProceduralEnvironmentUtils;

namespace Pallmere.Game.Tests;

public sealed class RiftLandscapeTests
{
    private const int Size = 32;
    private const float Height = 10;
    /// <summary>
    /// The terrain's own zero lies at this world height, so level ground at 0 is 2 units up in the
    /// terrain.
    /// </summary>
    private const float Sunk = -2;
    private const int PlayAreaFrom = 12;
    private const int PlayAreaTo = 20;

    [Theory]
    [InlineData(4)]
    [InlineData(0)]
    public void The_play_area_stays_level_and_bare_between_its_hills(float falloff)
    {
        var (land, colors, decorations) = Grow(seed: 7, falloff);

        Assert.Equal(0, WorldHeight(land, 14, 18), 0.01f);
        // The upper bound is the full terrain height of 10 less the 2 by which it is sunk, so 8.
        Assert.InRange(WorldHeight(land, 25, 25), 2, Height + Sunk);
        Assert.Equal(Sunk, WorldHeight(land, 0, 16), 0.01f);
        // Without this, the next check would also pass on an empty list.
        Assert.NotEmpty(decorations);
        Assert.DoesNotContain(decorations, at => at is { X: > PlayAreaFrom and < PlayAreaTo, Z: > PlayAreaFrom and < PlayAreaTo });
        Assert.DoesNotContain(colors.Pixels, pixel => pixel.Brightness == 0);
    }

    [Fact]
    public void The_land_between_the_camera_and_the_play_area_stays_low()
    {
        var (land, _, _) = Grow(seed: 7);

        // This point lies 2 units before the low corner of the play area on both axes; the one
        // below lies 2 units beyond the high corner, where hills may rise.
        Assert.InRange(WorldHeight(land, 10, 10), -0.01f, 0.6f);
        Assert.True(WorldHeight(land, 22, 22) > 2);
    }

    [Fact]
    public void The_seed_alone_decides_the_land()
    {
        var first = Grow(seed: 7);
        var again = Grow(seed: 7);
        var other = Grow(seed: 8);

        Assert.Equal(first.Decorations, again.Decorations);
        Assert.NotEqual(first.Decorations, other.Decorations);
        Assert.NotEqual(WorldHeight(first.Land, 25, 25), WorldHeight(other.Land, 25, 25));
    }

    /// <summary>
    /// A radius of 0 has room for no point, and the method must return an empty list rather than
    /// search on.
    /// </summary>
    [Theory]
    [InlineData(5, 8)]
    [InlineData(0, 0)]
    public void A_flower_of_samples_ends_even_without_room(float radius, int points) =>
        Assert.Equal(points, GeneratePointsOnFibonacciFlower(8, radius).Count);

    [Fact]
    public void Blurring_spreads_a_texel_over_its_neighbours_in_its_own_layer()
    {
        var maps = new float[5, 5, 2];
        // One pass averages 3 by 3 texels: 9 / 9 = 1 for the texel and its diagonal neighbour, but
        // 0 two steps away and in the other layer.
        maps[2, 2, 1] = 9;

        BlurAlphaMapLayers(maps, count: 1);

        Assert.Equal((1, 1, 0, 0), (maps[2, 2, 1], maps[1, 3, 1], maps[0, 2, 1], maps[2, 2, 0]));
    }

    [Fact]
    public void Flat_masks_run_along_the_first_index()
    {
        int[,] square = { { 1, 2, 3 }, { 4, 5, 6 } };
        int[,,] cube = { { { 1, 2 }, { 3, 4 } }, { { 5, 6 }, { 7, 8 } } };

        // The flat index is first + 2 * second, so the 4 at [1, 0] comes right after the 1.
        Assert.Equal([1, 4, 2, 5, 3, 6], ArrayMaskTool.ConvertToOneDimensionalArray(square));
        Assert.Equal(square, ArrayMaskTool.ConvertToTwoDimensionalArray([1, 4, 2, 5, 3, 6], width: 2));
        // Here the last index runs fastest, then the first, then the second: the 5 at [1, 0, 0]
        // lands at 0 + 2 * (1 + 2 * 0) = 2.
        Assert.Equal([1, 2, 5, 6, 3, 4, 7, 8], ArrayMaskTool.ConvertToOneDimensionalArray(cube));
        Assert.Equal(cube, ArrayMaskTool.ConvertToThreeDimensionalArray([1, 2, 5, 6, 3, 4, 7, 8], width: 2, length: 2));
    }

    /// <summary>
    /// HeightAt takes shares of the side from 0 to 1, so a position of 16 is passed as 0.5.
    /// </summary>
    private static float WorldHeight(TerrainData land, float x, float z) => land.HeightAt(x / Size, z / Size) + Sunk;

    private static (TerrainData Land, TerrainColorMap Colors, List<Vector3> Decorations) Grow(uint seed, float falloff = 4)
    {
        TerrainLayer[] layers = [new() { Name = "Grass", Color = Color.White, Shade = Color.White }];
        var config = new RiftEnvironmentConfig
        {
            TerrainTextureAtlas = new(layers),
            TerrainYPosition = Sunk,
            HeightMapSettings = new()
            {
                OuterHeights = at => 0.6f + at.X / 10,
                RandomOuterHeightsUvOffset = 1,
                PlateauFalloffDistance = falloff,
                PlateauCameraFalloffCurve = KeyCurve.Linear((0, 0.1f)),
            },
            TerrainDecorationLayers =
            [
                new()
                {
                    // These ranges are wide enough for the whole land, so a bare play area can't
                    // be owed to them.
                    DistanceFromPlayableArea = new(-100, 100),
                    DistanceFromPath = new(0, float.MaxValue),
                    NoiseMask = new(0, 1),
                    DecorationObjects = [new(new Mesh([], []), null!) { Spacing = 2, RandomPosition = 1 }],
                },
            ],
        };
        var cells = (int)((PlayAreaTo - PlayAreaFrom) / Cell.WorldSize);
        var stage = new ZoneStageMetaConfig { Width = cells, Height = cells, OffsetX = PlayAreaFrom, OffsetZ = PlayAreaFrom };
        var land = new TerrainData(new(Size, Height, Size), Size + 1, 2 * Size, layers);
        var colors = new TerrainColorMap(2 * Size);

        // One area covers the whole square of cells, and a path crosses it from corner to corner.
        var decorations = new RiftLandscape(config, stage, land, colors, new(colors.Size, colors.Size))
            .Generate(
                seed, [new() { Cells = [.. Enumerable.Range(0, cells * cells)] }], [new LineInt { EndX = cells, EndY = cells }],
                arrival: new(14));
        return (land, colors, [.. decorations.Select(static x => x.Place.Translation)]);
    }
}
