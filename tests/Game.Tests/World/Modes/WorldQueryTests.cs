/*
 * Calls the protected searches of AbstractCameraControlState through the nested Mode, which makes
 * them and the last ray hit visible to the tests. Objects are placed on the line through the
 * middle of the screen, so their distance from the camera alone decides which is hit first. For
 * grids, the search is tried without a grid, with a known grid beside the point and with a
 * collider under it.
 */
using Com.Tarvosk.Core.Frontend.StateChart;
using Modules.GameEnums;
using Modules.ZoneSimulation.Config;
using Modules.ZoneSimulation.Data;
using Modules.ZoneSimulation.Ids;

namespace Pallmere.Game.Tests;

/// <summary>Tests what a mode finds in the middle of the screen.</summary>
public sealed class WorldQueryTests : WorldStage
{
    private static readonly Vector2 Middle = new(400, 300);

    private readonly Mode _mode;

    public WorldQueryTests() => _mode = new Mode
    {
        GameWorldReferenceService = References,
        InfoService = Info,
        InputRestrictionService = Answers.Idle<IInputRestrictionService>(),
        MessageHub = Hub,
        RayCastService = RayCasts,
        StateMachine = new GameStateMachine { TickProvider = Ticks },
        TickProvider = Ticks,
    };

    [Fact]
    public void The_nearest_movable_object_is_found_unless_the_preferred_one_is_there_too()
    {
        Assert.Null(_mode.Find(null));
        // The silo is nearest to the camera but can't be moved, so it gives no result and leaves
        // no collider in the hit. It stays in place below and must not hide the barns behind it.
        Add(Key.Silo, 5);
        Assert.Null(_mode.Find(null));
        Assert.Null(_mode.Hit.Collider);
        var far = Add(Key.Barn, 15);
        var near = Add(Key.Barn, 10);
        Assert.Same(near, _mode.Find(null));
        Assert.Same(near.SceneObject, _mode.Hit.Collider!.SceneObject);
        // The preferred object wins although another one is nearer, as long as the ray passes
        // through it too.
        Assert.Same(far, _mode.Find(far));
    }

    [Fact]
    public void A_point_beside_the_grid_counts_as_the_nearest_one_on_its_edge()
    {
        // Without a hit or a known view the search fails, and both results are reset to null and
        // zero.
        Assert.False(_mode.FindCell([], out var grid, out var position));
        Assert.Equal((null, Vector3.Zero), (grid, position));

        var view = new SceneObject("Grid").Add(new BuildingGridView { GridMaterial = new Material(), InfoService = Info });
        // The grid has no cells and therefore no extent, so its nearest point is the corner at
        // which the stage begins, (10, 0, 20).
        view.SetupGridView(new GridData { StageId = StageInfo.Stage, Cells = [] });
        Assert.True(_mode.FindCell(new() { [StageInfo.Stage] = view }, out grid, out position));
        Assert.Equal((view, new Vector3(10, 0, 20)), (grid, position));

        var ground = new SceneObject("Ground of the grid", view.SceneObject) { Layer = GridLayer };
        ground.Transform.Position = Vector3.Zero;
        ground.Add(new BoxCollider { Size = new Vector3(9, 1, 9) });
        // The dictionary is empty this time, so the view has to be found from the collider that
        // was hit, which is on a child of it. The height of 0.5 is the top of a box 1 high around
        // zero, so the point comes from the hit.
        Assert.True(_mode.FindCell([], out grid, out position));
        Assert.Equal((view, 0.5f), (grid, position.Y));
    }

    /// <summary>Adds an object on the line from the camera to the middle of the screen.</summary>
    private GridObjectComponent Add(Key type, float distance)
    {
        var eye = Camera.Camera.Transform;
        var place = new SceneObject(
            "Building") { Layer = BuildModeLayer, Transform = { Position = eye.Position + eye.Forward * distance } };
        // The collider and the grid object share one scene object, which the test compares with
        // that of the hit.
        place.Add<BoxCollider>();
        return place.Add(new GridObjectComponent { WorldObject = place.Add(new WorldObjectComponent { ZoneType = type }) });
    }

    private sealed class Mode : AbstractCameraControlState
    {
        public RayHit Hit => RayCastHit;

        public GridObjectComponent? Find(GridObjectComponent? preferred) => GetMouseOverGridObject(Middle, preferred);

        public bool FindCell(Dictionary<EntityId, BuildingGridView> views, out BuildingGridView? grid, out Vector3 position) =>
            FindNextGridCellAtScreenPoint(Middle, views, out grid, out position);

        public override void SetupStateChart(IStateChartEditor editor) { }

        protected override void HandleActionPointerDown(PointerEvent pointerEvent) { }
    }
}
