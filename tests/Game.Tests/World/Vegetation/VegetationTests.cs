namespace Pallmere.Game.Tests;

/// <summary>Tests plants on level ground of 70 x 40 units. The map has one pixel for each unit.</summary>
public sealed class VegetationTests : ServiceStage
{
    private static readonly MicroVegetationEntry Tuft =
        new(new MeshBuilder().Box(default, Vector3.One, Color.White).Build(), new Material());

    private readonly MicroVegetationSplatMap _map = new(70, 40);
    private readonly MicroVegetationRenderer _renderer;

    public VegetationTests()
    {
        Array.Fill(_map.VegetationValues, (byte)1);
        _renderer = new SceneObject("Meadow").Add(new MicroVegetationRenderer
        {
            PerformanceTuningService = StageInfo.OneAnswer.For<IPerformanceTuningService>(false),
            WeatherEffectsService = StageInfo.OneAnswer.For<IWeatherEffectsService>(false),
            Collider = AddSlab(new Vector3(35, -1, 20), new Vector3(70, 2, 40), Layers.Default),
            SplatMap = _map, DisableCulling = true, WaterLayerMask = Layers.MaskOf(4),
        });
    }

    [Fact]
    public void The_ground_is_cut_into_patches_and_a_request_marks_only_those_it_touches()
    {
        Grow(Tuft);
        _renderer.RequestUpdateOfPatchesInArea(new Rect(60, 35, 500, 500));
        Assert.Equal(new Rect(64, 32, 6, 8), _renderer.Patches.Last().Rect);
        Assert.Equal([false, false, false, false, true, true], _renderer.Patches.Select(static patch => patch.NeedsUpdate));
    }

    [Fact]
    public void Plants_stand_in_shifted_rows_clear_of_the_rim_and_of_bare_ground()
    {
        _map.Set(3, 1, 0);
        _map.Set(5, 1, 2);
        var places = Grow(Tuft);
        Assert.Equal([1, 2, 6], places.Where(static place => place is { X: < 7, Z: < 2 }).Select(static place => place.X).Order());
        Assert.Contains(new Vector3(1.5f, 0, 2.598f), places);
    }

    [Fact]
    public void The_same_plants_come_back_after_a_rebuild()
    {
        var strays = Tuft with { RandomOffset = 0.5f };
        var first = Grow(strays, probability: 0.5f);
        Assert.InRange(first.Count / (float)Grow(strays).Count, 0.45f, 0.55f);
        Assert.Equal(first, Grow(strays, probability: 0.5f));
    }

    [Fact]
    public void Water_plants_float_only_where_water_covers_the_ground()
    {
        AddSlab(new Vector3(5, 0, 5), new Vector3(4, 1, 4), layer: 4);
        AddSlab(new Vector3(25, -1, 5), new Vector3(4, 1, 4), layer: 4);
        var places = Grow(Tuft with { PlaceOnWaterSurface = true });
        Assert.NotEmpty(places);
        Assert.All(places, static place => Assert.True(place is { X: >= 3 and <= 7, Y: 0.5f }));
    }

    [Fact]
    public void A_patch_waits_for_models_that_still_take_shape()
    {
        var model = new TaskCompletionSource<Mesh>();
        Assert.Empty(Grow(Tuft with { Mesh = new Mesh(model.Task) }));
        model.SetResult(Tuft.Mesh);
        Frame.Step();
        Assert.NotEqual(0, _renderer.MeshInstanceCount);
    }

    [Theory, InlineData(1, 3, 0.24f, 0), InlineData(1, 3, 0.25f, 1), InlineData(0, 3, 0, 1), InlineData(0, 0, 0.9f, 0)]
    public void Entries_are_picked_by_weight(int first, int second, float draw, int picked)
    {
        var preset = new MicroVegetationPreset(1, Tuft with { Weight = first }, Tuft with { Weight = second });
        Assert.Same(preset.Entries[picked], preset.PickRandomEntry(draw));
    }

    private static BoxCollider AddSlab(Vector3 middle, Vector3 size, int layer) =>
        new SceneObject("Slab") { Layer = layer }.Add(new BoxCollider { Center = middle, Size = size });

    private List<Vector3> Grow(MicroVegetationEntry entry, float probability = 1)
    {
        _renderer.VegetationSet = new MicroVegetationSet { Presets = [new(probability, entry)] };
        _renderer.RequestUpdateOfAllPatches();
        Frame.Step();
        return
        [
            .. _renderer.Patches.SelectMany(static patch => patch.Batches).SelectMany(static bed => bed.Places)
                .Select(static place => Vector3.Round(place.Translation * 1000) / 1000),
        ];
    }
}
