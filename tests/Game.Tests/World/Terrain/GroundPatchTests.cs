namespace Pallmere.Game.Tests;

/// <summary>Tests patches on a land of 16 x 16 units with 32 x 32 texels of grass.</summary>
public sealed class GroundPatchTests : ServiceStage
{
    private const int Soil = 1;
    private const int Sand = 2;

    private static readonly Vector3 Middle = new(8, 0, 8);

    private readonly TerrainData _ground = new(new Vector3(16, 1, 16), 3, 32, Content.Stages.HomeLand.Layers);
    private readonly TerrainView _view;
    private readonly SplatmapPatchService _patches;

    public GroundPatchTests()
    {
        var land = new SceneObject("Land");
        _view = land.Add(new TerrainView { Terrain = land.Add(new TerrainSurface { Painter = new GroundPainter(_ground, 32) }) });
        var world = new GameWorldReferenceService { MessageHub = Hub,
            StagePrefabsService = StageInfo.OneAnswer.For<IStagePrefabsService>(true) };
        world.Start();
        world.SetTerrain(_view);
        _patches = new SplatmapPatchService { MessageHub = Hub, TickProvider = Ticks, GameWorldReferenceService = world };
        _patches.Start();
    }

    /// <summary>The patch has four by two texels, and only paints the one at its lowest corner.</summary>
    [Theory]
    [InlineData(0, 14, 15)]
    [InlineData(1, 15, 17)]
    [InlineData(2, 17, 16)]
    [InlineData(3, 16, 14)]
    public void A_patch_turns_with_its_object(int rotationStep, int x, int y)
    {
        var patch = NewPatch(Soil, opacity: 0);
        patch.SetOpacityMask(0, 0, 1);
        _patches.AddTask(patch, Middle, rotationStep, apply: true);
        Frame.Step();
        Assert.Equal((1, 1), (WeightAt(x, y, Soil), Total(Soil)));
    }

    [Fact]
    public void Patches_blend_from_the_untouched_ground_and_leave_no_trace()
    {
        var sand = NewPatch(Sand, opacity: 0.5f);
        _patches.AddTask(NewPatch(Soil, opacity: 1), Middle, 0, apply: true);
        _patches.AddTask(sand, Middle, 0, apply: true);
        _patches.AddTask(NewPatch(Soil, opacity: 1), Middle, 1, apply: true).Cancel();
        Frame.Step();
        Assert.Equal(0.5f, WeightAt(16, 16, 0), 0.01f);
        Assert.Equal(0.5f, WeightAt(16, 16, Sand), 0.01f);
        Assert.Equal(0, Total(Soil));

        _patches.AddTask(sand, Middle, 0, apply: false);
        Frame.Step();
        Assert.Equal((32 * 32, 0), (Total(0), Total(Sand)));
    }

    [Fact]
    public void Patches_wait_for_a_batch_end_at_the_lands_edge_and_go_with_the_view()
    {
        Hub.Publish(new AssetBatchLoadingStartedEvent());
        _patches.AddTask(NewPatch(Soil, opacity: 1), new Vector3(16, 0, 8), 0, apply: true);
        Frame.Step();
        Assert.Equal(0, Total(Soil));
        Hub.Publish(new AssetBatchLoadingCompleteEvent());
        Frame.Step();
        Assert.Equal(4, Total(Soil));

        _view.SceneObject.DestroyNow();
        Assert.Equal((32 * 32, 0), (Total(0), Total(Soil)));
    }

    [Fact]
    public void A_land_that_is_loaded_anew_before_the_old_one_has_gone_inherits_no_patches()
    {
        SplatmapPatchService.PatchTask[] house = [new() { Patch = NewPatch(Soil, opacity: 1), Position = Middle, Apply = true }];
        _view.ApplySplatMapPatches(house);
        var land = new SceneObject("Land");
        var next = land.Add(new TerrainView { Terrain = land.Add(new TerrainSurface { Painter = _view.Terrain.Painter }) });
        _view.SceneObject.DestroyNow();

        next.ApplySplatMapPatches(house);
        land.DestroyNow();
        Assert.Equal(0, Total(Soil));
    }

    private static SplatMapPatch NewPatch(int layer, float opacity)
    {
        var patch = new SplatMapPatch();
        patch.Resize(2, 1);
        patch.AddTerrainLayer(layer);
        for (var i = 0; i < 8; i++)
            patch.SetOpacityMask(i % 4, i / 4, opacity);
        return patch;
    }

    private float WeightAt(int x, int y, int layer) => _ground.GetWeights(x, y, 1, 1)[0, 0, layer];

    private float Total(int layer) => Enumerable.Range(0, 32 * 32).Sum(i => WeightAt(i % 32, i / 32, layer));
}
