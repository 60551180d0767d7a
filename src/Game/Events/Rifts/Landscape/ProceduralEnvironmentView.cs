/*
 * Rebuilds the scenery of the active rift: it loads the theme's config, lets RiftLandscape fill
 * the terrain, colour map and plant map, and turns the returned decorations into instanced
 * renderers. Generation runs in the callback of the asset load, so the land may not be ready when
 * the public method returns. The vegetation is initialized before generation, which writes into
 * its map; the patches and the fog are refreshed afterwards, as they depend on the result.
 */
namespace Pallmere.Game.Events;

/// <summary>Creates the <see cref="RiftLandscape"/> for the rift that the player enters.</summary>
public sealed class ProceduralEnvironmentView : Component, IProceduralEnvironmentView
{
    // Decorations are drawn in squares of this size, so that those outside the view cost nothing.
    private const float BatchSize = 24;

    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IAssetService AssetService = null!;

    public required TerrainView Terrain { get; init; }

    public required MicroVegetationView MicroVegetation { get; init; }

    public required TerrainColorMap TerrainColorMap { get; init; }

    public required Transform WaterPlane { get; init; }

    public required SceneObject PropsRoot { get; init; }

    public void GenerateCurrentProceduralEnvironment(IStateChartDoActivity activity)
    {
        var rifts = InfoService.Player.RiftInfo;
        if (!rifts.TryGetActiveRiftSeed(out var seed) || !rifts.TryGetActiveRiftSlot(out var slot))
            throw new InvalidOperationException("No Active Rift!");

        AssetService.LoadAsset<RiftEnvironmentConfig>(
            slot.Theme, AssetCategory.RiftEnvironmentGeneration, config => GenerateCurrentEnvironment(config, seed), activity);
    }

    private void GenerateCurrentEnvironment(RiftEnvironmentConfig? config, uint seed)
    {
        // The component can be destroyed while the config loads, and the config can be missing. In
        // both cases the scene stays as it was.
        if (config == null || !this.IsAlive())
            return;

        var stage = InfoService.Player.Stage.CurrentStage;
        var design = InfoService.GameDesign;
        var land = Terrain.Terrain;
        land.Transform.Position = land.Transform.Position with { Y = config.TerrainYPosition };
        WaterPlane.Position = WaterPlane.Position with { Y = config.WaterPlaneYPosition };
        MicroVegetation.Renderer.VegetationSet = config.MicroVegetationSet;
        MicroVegetation.Initialize();

        // The arrival's X and Z are later compared with positions measured from the terrain's
        // corner, without any conversion.
        var arrival = InfoService.Stage.Location.GetStartPosition(stage).ToVector3();
        Decorate(new RiftLandscape(config, design.StageConfigs.Get(stage), land.Data, TerrainColorMap, MicroVegetation.OriginalSplatMap!)
            .Generate(
                seed, design.StageUnveilGroups.Where(group => group.StageId == stage), InfoService.Player.RiftInfo.GetPathEdges(),
                new(arrival.X, arrival.Z)));
        // Generate has just written to the original plant map, so the copy must come after it.
        MicroVegetation.CopyOriginalSplatMap();
        MicroVegetation.Renderer.RequestUpdateOfAllPatches();

        if (ReferenceService.Fog is not { } fog)
            return;

        fog.SetStage(stage);
        fog.SetTerrain(land);
        fog.RecreateParticles();
    }

    private void Decorate(List<RiftLandscape.Decoration> decorations)
    {
        // The loop relies on DestroyNow taking the child out of Children at once. A deferred
        // removal would never let it end.
        while (PropsRoot.Children is [.., var last])
            last.DestroyNow();

        // M41 and M43 hold the x and z of a place. With squares of 24, an object at x = 50 and z =
        // 30 goes to square (2, 1).
        foreach (var batch in decorations.GroupBy(
            static x => (x.Option.Mesh, x.Option.Material, (int)(x.Place.M41 / BatchSize), (int)(x.Place.M43 / BatchSize)), static x =>
                x.Place))
        {
            new SceneObject("Decorations", PropsRoot).Add(new InstancedRenderer { Mesh = batch.Key.Mesh, Material = batch.Key.Material })
                .Set([.. batch]);
        }
    }
}
