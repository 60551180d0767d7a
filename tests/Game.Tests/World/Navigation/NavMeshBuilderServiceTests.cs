/*
 * Checks NavMeshBuilderService by asking the built NavMesh whether a point is ground. Each test
 * that builds ground calls Start first, which wires the service to stubbed stage data and adds one
 * floor. It then publishes events or changes sources, lets Pass step the frames a rebuild needs,
 * and asks IsGround. The stubs read _unveiled when they are called, so a test changes that set
 * before it publishes the event. _rebuilds counts the NavMeshReadyEvent messages.
 */
namespace Pallmere.Game.Tests;

/// <summary>
/// Tests the ground on a stage of 4 x 2 units. Its left half is discovered, and the right half is a second group, which keeps its fog in
/// rifts.
/// </summary>
public class NavMeshBuilderServiceTests : UiStage
{
    private static readonly EntityId Stage = new(7);
    private static readonly Vector3 Left = new(11, 0, 21);
    /// <summary>
    /// The stage spans x 10 to 14 and z 20 to 22, with the border between the halves at x = 12, so
    /// this point and Left each lie in the middle of one half.
    /// </summary>
    private static readonly Vector3 Right = new(13, 0, 21);

    private readonly HashSet<UnveilGroupId> _unveiled = [new(1)];
    private readonly NavMeshBuilderService _service = new();
    private int _rebuilds;

    /// <summary>
    /// Both rows unveil the same group, which carries KeepFogOnUnevenTerrain. Only the stage type
    /// decides whether that flag holds the fog back.
    /// </summary>
    [Theory]
    [InlineData(ZoneStageType.Exploration, true)]
    [InlineData(ZoneStageType.ProceduralStage, false)]
    public void Fog_blocks_the_way_until_its_group_is_unveiled(ZoneStageType type, bool opens)
    {
        Start(type);
        Hub.Publish(new ZoneLoadedEvent());
        Pass();
        Assert.Equal((true, false), (IsGround(Left), IsGround(Right)));

        _unveiled.Add(new(2));
        Hub.Publish(new UnveilGroupDiscoveredEvent(Stage, [new(2)]));
        Pass();
        Assert.Equal(opens, IsGround(Right));
    }

    /// <summary>
    /// The floor added by Start asks for the first rebuild. The three additions that follow, one of
    /// them a repeat, share a single second one, hence the count of 2.
    /// </summary>
    [Fact]
    public void Changes_during_a_rebuild_make_one_more_and_none_runs_while_updating_is_off()
    {
        Start();
        var rock = Rock(Left);
        _service.AddNavMeshSource(rock, AreaType.NotWalkable);
        _service.AddNavMeshSource(rock, AreaType.NotWalkable);
        // This rock lies at the origin, outside the stage, and must not disturb the result.
        _service.AddNavMeshSource(Rock(default), AreaType.NotWalkable);
        Pass();
        Assert.Equal((2, false), (_rebuilds, IsGround(Left)));

        _service.SetNavMeshUpdatingEnabled(false);
        rock.Transform.Position = Right;
        _service.UpdateNavMeshSource(rock);
        Pass();
        // The move has been reported but not built: the mesh is not ready, and Left is still
        // blocked by the old build.
        Assert.False(_service.IsNavMeshReady() || IsGround(Left));
        _service.SetNavMeshUpdatingEnabled(true);
        Pass();
        Assert.Equal((3, true, false), (_rebuilds, IsGround(Left), IsGround(Right)));

        _service.RemoveNavMeshSource(rock);
        Pass();
        Assert.True(_service.IsNavMeshReady() && IsGround(Right));
    }

    /// <summary>
    /// The terrain collider must not stop the build: the mesh gets ready, and the rock added after
    /// it still blocks Left.
    /// </summary>
    [Fact]
    public void A_collider_of_an_unknown_kind_is_left_out_and_the_rest_is_built()
    {
        Start();
        _service.AddNavMeshSource(new SceneObject().Add<TerrainCollider>(), AreaType.Walkable);
        _service.AddNavMeshSource(Rock(Left), AreaType.NotWalkable);
        Pass();

        Assert.Equal((true, false, true), (_service.IsNavMeshReady(), IsGround(Left), IsGround(Right)));
    }

    [Fact]
    public void A_stop_ends_the_rebuild_that_runs()
    {
        Start();
        _service.Stop();
        // Starting again does not take up the ended rebuild, so after eight frames nothing has
        // been counted and the floor is no ground.
        _service.Start();
        Pass();

        Assert.Equal((0, false), (_rebuilds, IsGround(Left)));
    }

    [Fact]
    public void A_mask_is_cut_into_rectangles_of_equal_cells_widest_first()
    {
        // Read in rows of three, this is 111, 102, 002. The first row gives a strip of 3 x 0.5 =
        // 1.5 units, the single 1 below it stays apart, and the two 2s join downwards to a height
        // of 1. Zeros give no rectangle.
        int[] mask = [1, 1, 1, 1, 0, 2, 0, 0, 2];

        Assert.Equal([new(10, 20, 1.5f, 0.5f), new(10, 20.5f, 0.5f, 0.5f), new Rect(11, 20.5f, 0.5f, 1)],
            GreedyAreaRectangleDivisor.FindMaskAreas(mask, 3, 3, new(10, 20)));
    }

    /// <summary>
    /// With a distance of 0 no neighbouring ground can answer for the point.
    /// </summary>
    private static bool IsGround(Vector3 point) => NavMesh.SamplePosition(point, 0, out _);

    private static SphereCollider Rock(Vector3 place) =>
        new SceneObject { Transform = { Position = place } }.Add(new SphereCollider { Radius = 0.3f });

    /// <summary>
    /// Eight frames must be enough for a rebuild and the one that follows it, since the tests read
    /// the result right afterwards.
    /// </summary>
    private static void Pass()
    {
        for (var frame = 0; frame < 8; frame++)
            Frame.Step();
    }

    /// <summary>
    /// Cells are numbered row by row, eight to a row, so cell % 8 is the column and / 4 picks the
    /// half. Cell 13 has column 5 and goes to id 2.
    /// </summary>
    private static ZoneStageUnveilGroupConfig Half(int id, ZoneStageUnveilGroupFlags flags) =>
        new() { Id = new(id), StageId = Stage, Flags = flags, Cells = [.. Enumerable.Range(0, 32).Where(cell => cell % 8 / 4 == id - 1)] };

    private void Start(ZoneStageType type = ZoneStageType.Exploration)
    {
        var meta = new ZoneStageMetaConfig { StageId = Stage, StageType = type, Width = 8, Height = 4, OffsetX = 10, OffsetZ = 20 };
        ZoneStageUnveilGroupConfig[] groups = [Half(1, default), Half(2, ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain)];
        _service.InfoService = new InfoService
        {
            GameDesign = Answers.Of<IZoneGameDesign>(
                ("StageConfigs", _ => Answers.Of<IZoneListReadAccess<ZoneStageMetaConfig, EntityId>>(("Get", _ => meta))),
                ("StageUnveilGroups", _ => Answers.Of<IZoneListReadAccess<ZoneStageUnveilGroupConfig, UnveilGroupId>>(
                    ("Get", id => groups.Single(group => group.Id.Equals(id[0])))))),
            Player = Answers.Of<IZonePlayerInfo>(("Stage", _ => Answers.Of<IZoneStageInfo>(("CurrentStage", _ => Stage)))),
            Stage = Answers.Of<IZoneStageDataProvider>(("UnveilInfo", _ =>
                Answers.Of<IZoneUnveilInfo>(("GetUnveiledGroups", _ => _unveiled)))),
        };
        _service.MessageHub = Hub;
        _service.CoroutineService = Root.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>();
        // Subscribing before the service starts makes sure that the first rebuild is counted too.
        Hub.Subscribe<NavMeshReadyEvent>(_ => _rebuilds++);
        _service.Start();
        _service.SetNavMeshUpdatingEnabled(true);
        // The box is 1 high with its centre at -0.5, which puts its top at y = 0, the height of
        // the points that are asked about.
        _service.AddNavMeshSource(new SceneObject()
            .Add(new BoxCollider { Center = new(12, -0.5f, 21), Size = new(4, 1, 2) }), AreaType.Walkable);
    }
}
