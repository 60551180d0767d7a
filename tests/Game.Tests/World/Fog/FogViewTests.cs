/*
 * Builds fog from groups of cells and reads the result back as particles in world space. AddGroup
 * fills a list that SampleFog shares, so groups are added before Show or UnveilGroups makes the
 * view work with them. SampleFog supplies the stage, the player and the things in the open that
 * BaseFogView asks its subclass for. A cell is 0.5 units wide, so a PatchSize of 4 spans 8 cells.
 */
namespace Pallmere.Game.Tests;

/// <summary>Tests the fog on a stage of 10 x 6 cells with patches of 8 cells. The player is at the lowest corner.</summary>
public sealed class FogViewTests : ServiceStage
{
    private const int Width = 10;

    private static readonly EntityId Here = new(1);
    private static readonly UnveilGroupId Near = new(-5), Far = new(6);

    private readonly List<ZoneStageUnveilGroupConfig> _groups = [];
    private readonly SampleFog _fog;

    public FogViewTests()
    {
        _fog = new SceneObject("Fog").Add(new SampleFog(_groups) 
        {
            PatchSize = 4, FogPatchTemplate = new Template(NewPatch), ToEye = new Vector3(0, 0.55f, -0.83f),
        });
        _fog.SetStage(Here);
    }

    /// <summary>
    /// The particle systems are local, so the position of a puff has to be taken through the
    /// transform of its patch before it can be compared with a place on the stage.
    /// </summary>
    private static List<(Vector3 Place, Particle Puff)> Puffs =>
    [
        .. LoadedScenes.FindAll<FogPatch>().SelectMany(static patch =>
            patch.ParticleSystem.Particles.ToArray().Select(puff => (patch.Transform.ToWorldPoint(puff.Position), puff))),
    ];

    /// <summary>
    /// For 5 x 3 cells a square of 3 comes first, the 2 x 3 cells beside it take one of 2, and two
    /// single cells remain. In 10 x 3 the third square covers columns 6 to 8 and so crosses the
    /// border between the patches at column 8.
    /// </summary>
    [Theory]
    [InlineData(5, 5, "5")]
    [InlineData(6, 5, "5 1 1 1 1 1")]
    [InlineData(5, 3, "3 2 1 1")]
    [InlineData(10, 2, "2 2 2 2 2")]
    [InlineData(10, 3, "3 3 3 1 1 1")]
    public void An_area_is_covered_with_the_largest_squares_that_fit(int width, int height, string sides)
    {
        AddGroup(Near, 0, width, height);
        Show();
        // The size of a puff is 105 times the side of its square in cells, so the division gives
        // back the side.
        Assert.Equal(sides, string.Join(' ', Puffs.Select(static puff => puff.Puff.StartSize / 105)));
    }

    [Fact]
    public void Open_areas_other_stages_and_slopes_stay_free_and_empty_patches_are_not_made()
    {
        // The ground rises by 8 over a length of 8 along x, so its height equals x.
        var hill = new TerrainData(new Vector3(8, 8, 8), 2, 2, Content.Stages.HomeLand.Layers);
        hill.SetHeights(0, 0, new float[,] { { 0, 1 }, { 0, 1 } });
        _fog.SetTerrain(new SceneObject("Hill").Add(new TerrainSurface { Painter = new GroundPainter(hill, 2) }));
        AddGroup(Near, 0, 2, 2, ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain);
        AddGroup(new UnveilGroupId(7), 2, 2, 2);
        AddGroup(new UnveilGroupId(8), 4, 2, 2, ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain);
        _groups[^1] = _groups[^1] with { StageId = new EntityId(2) };
        AddGroup(Far, 8, 2, 2, ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain);
        // Near is open, group 7 lacks the flag for uneven ground and group 8 belongs to stage 2.
        // That leaves Far, in the second patch, so the first patch has no puff and isn't made.
        Show(Near);

        Assert.Equal(1, _fog.PatchCount);
        // The puff is centred on columns 8 and 9 at x = 4.5, but its height starts from 4.25, the
        // ground at the centre of column 8.
        Assert.Equal(new Vector3(4.5f, 4.25f + 0.75f, 0.5f), Assert.Single(Puffs).Place);
    }

    [Fact]
    public void Puffs_last_by_their_distance_from_the_one_nearest_to_the_player_and_other_areas_stay()
    {
        AddGroup(Near, 0, 2, 2);
        AddGroup(Far, 8, 2, 6);
        Show();
        _fog.UnveilGroups(new HashSet<UnveilGroupId> { Far }, immediately: false);
        // Far has three puffs, 0, 1 and 2 units from the one nearest to the player. At 0.06
        // seconds per unit the nearest gets no time and is already gone, while the puff of Near
        // keeps its long life.
        Assert.Equal([1e6f, 0.06f, 0.12f], Puffs.Select(static puff => MathF.Round(puff.Puff.StartLifetime, 3)));

        Pass(1);
        Assert.Equal(1, _fog.GetTotalParticlesCount());
        _fog.UnveilGroups(new HashSet<UnveilGroupId> { Near }, immediately: true);
        Assert.Equal(0, _fog.PatchCount);
    }

    [Fact]
    public void A_puff_grows_thin_that_would_hide_a_thing_in_the_open()
    {
        // The puff covers five cells and is seen from its lower edge. It also hides the ground behind it.
        var eye = new Vector3(1.25f, 20, -30);
        var behind = new Vector3(1.25f, 0.1f, 3);
        var before = new Vector3(1.25f, 0.1f, -2);
        AddGroup(Near, 0, 5, 5);
        _fog.Things.Add(before);
        Show();
        Assert.Equal((true, false), (_fog.Hides(behind, eye), _fog.Hides(before, eye)));

        _fog.Things.Add(behind);
        // The empty set opens nothing. The call makes the fog take the added thing into account.
        _fog.UnveilGroups(new HashSet<UnveilGroupId>(), immediately: false);
        Assert.False(_fog.Hides(behind, eye));
    }

    private static SceneObject NewPatch()
    {
        var patch = new SceneObject("Patch");
        return patch.Add(new FogPatch
        {
            ParticleSystem = patch.Add(new ParticleSystem { IsLocal = true }), Puff = new PuffShape(0.9f, 0.45f, 0.4f),
        }).SceneObject;
    }

    private void Show(params UnveilGroupId[] unveiled) => _fog.SetUnveilGroups(unveiled.ToHashSet());

    /// <summary>
    /// Cells are numbered row by row over the whole stage, so a new row adds Width and not width.
    /// With left = 8 and width = 2, i = 3 gives 8 + 1 + 10 = 19, which is column 9 in row 1.
    /// </summary>
    private void AddGroup(UnveilGroupId id, int left, int width, int height, ZoneStageUnveilGroupFlags flags = default) => _groups.Add(new()
    {
        Id = id, StageId = Here, Flags = flags,
            Cells = [.. Enumerable.Range(0, width * height).Select(i => left + i % width + i / width * Width)],
    });

    private sealed class SampleFog(List<ZoneStageUnveilGroupConfig> groups) : BaseFogView
    {
        protected override ZoneStageMetaConfig StageConfig => new() { Width = Width, Height = 6 };

        protected override IEnumerable<ZoneStageUnveilGroupConfig> GroupConfigs => groups;

        protected override Vector3 PlayerPosition => Vector3.Zero;

        protected override IEnumerable<Vector3> ThingsInTheOpen => Things;

        public List<Vector3> Things { get; } = [];
    }
}
