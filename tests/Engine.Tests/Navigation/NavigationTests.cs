using Pallmere.Engine.Navigation;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Navigation;

public class NavigationTests : Stage
{
    private static readonly NavMeshBuildSource Ground = NavMeshBuildSource.Box(new(0, -0.5f, 0), new(20, 1, 20), AreaType.Walkable);
    private static readonly NavMeshBuildSource House = Block(0, 0, 4, 4);
    private static readonly Vector3 West = new(-6, 0, 0);
    private static readonly Vector3 East = new(6, 0, 0);

    private readonly NavMeshPath _path = new();

    public static TheoryData<string> Shapes => ["box", "turned box", "sphere", "capsule", "thin wall"];

    [Theory]
    [MemberData(nameof(Shapes))]
    public void A_path_goes_round_an_obstacle_in_a_few_straight_lines(string shape)
    {
        var wall = new MeshBuilder().Quad(new(0, 0, -2), new(0, 2, -2), new(0, 2, 2), new(0, 0, 2), Color.White).Build();
        Build(Ground, shape switch
        {
            "box" => House,
            "turned box" => House with { Transform = Matrix4x4.CreateRotationY(0.7f) },
            "sphere" => new(NavMeshShape.Sphere, new(2), Matrix4x4.Identity, AreaType.NotWalkable),
            "capsule" => new(NavMeshShape.Capsule, new(1, 4, 1), Matrix4x4.CreateScale(2), AreaType.NotWalkable),
            _ => new(NavMeshShape.Mesh, default, Matrix4x4.Identity, AreaType.NotWalkable, wall),
        });

        Assert.True(NavMesh.CalculatePath(West, East, _path));

        Assert.Equal(NavMeshPathStatus.Complete, _path.Status);
        Assert.Equal((West, East), (_path.Corners[0], _path.Corners[^1]));
        Assert.InRange(_path.Corners.Count, 3, 6);
        Assert.InRange(_path.Corners.Max(corner => Math.Abs(corner.Z)), 2, 3.5f);
    }

    [Fact]
    public void No_path_through_scattered_rocks_touches_one()
    {
        var random = new Random(5);
        var rocks = Enumerable.Range(0, 60).Select(_ => new Vector3(random.Range(-9, 9), 0, random.Range(-9, 9))).ToArray();
        Build([Ground, .. rocks.Select(rock => Block(rock.X, rock.Z, 1, 1))]);

        for (var i = 0; i < 200; i++)
        {
            Assert.True(NavMesh.CalculatePath(Somewhere(), Somewhere(), _path));
            var points = _path.Corners.Zip(_path.Corners.Skip(1))
                .SelectMany(line => Enumerable.Range(0, 51).Select(step => Vector3.Lerp(line.First, line.Second, step / 50f)));
            Assert.DoesNotContain(points, point => rocks.Any(rock => new Bounds(rock, Vector3.One).Contains(point)));
        }

        Vector3 Somewhere() => new(random.Range(-10, 10), 0, random.Range(-10, 10));
    }

    [Theory]
    [InlineData("wall", -0.75f)]
    [InlineData("cliff", -0.75f)]
    [InlineData("bounds", 2)]
    [InlineData("kerb", 6)]
    [InlineData("beam overhead", 6)]
    public void A_path_ends_as_near_as_one_can_get(string across, float end)
    {
        var hindrance = across switch
        {
            "wall" => Block(0, 0, 1, 30),
            "cliff" => NavMeshBuildSource.Box(default, new(1, 2, 30), AreaType.Walkable),
            "kerb" => NavMeshBuildSource.Box(default, new(1, 0.4f, 30), AreaType.Walkable),
            _ => NavMeshBuildSource.Box(new(0, 3, 0), new(1, 1, 30), AreaType.NotWalkable),
        };
        NavMesh.Active = new NavMeshData();
        NavMesh.Active.Rebuild(new(), [Ground, hindrance], new Bounds(new(across == "bounds" ? -18 : 0, 0, 0), new(40, 4, 40)));

        Assert.True(NavMesh.CalculatePath(West, East, _path));

        Assert.Equal(end == East.X ? NavMeshPathStatus.Complete : NavMeshPathStatus.Partial, _path.Status);
        Near.Equal(new(end, 0, 0), _path.Corners[^1], 0.01f);
    }

    [Fact]
    public void Nearest_point_edge_and_straight_line_keep_the_agents_room_from_a_wall()
    {
        Build(Ground, House);

        Assert.False(NavMesh.SamplePosition(new(-1, 0, 0), 1, out _));
        Assert.True(NavMesh.SamplePosition(new(-1, 0, 0), 2, out var nearest));
        Assert.True(NavMesh.FindClosestEdge(new(-4, 0, 0), out var edge));
        Assert.True(NavMesh.Raycast(West, East, out var stop));
        Assert.False(NavMesh.Raycast(West, West with { Z = 5 }, out var free));

        Assert.All([nearest, edge, stop], hit => Near.Equal(new(-2.25f, 0, 0), hit.Position, 0.01f));
        Assert.Equal([1.25, 1.75, 3.75, 5], new[] { nearest, edge, stop, free }.Select(hit => Math.Round(hit.Distance, 2)));
    }

    [Fact]
    public void An_agent_gathers_speed_finds_round_what_is_put_in_its_way_and_stops_on_the_spot()
    {
        Build(Ground);
        var agent = Agent(West);
        Assert.True(agent.CalculatePath(East, _path) && agent.SetPath(_path));
        PassFrame();
        Assert.Equal(1, agent.Velocity.X, 0.01);

        Build(Ground, House);
        for (var frame = 0; frame < 150; frame++)
        {
            PassFrame();
            Assert.False(new Bounds(default, new(4)).Contains(agent.Transform.Position));
            Assert.InRange(agent.Velocity.Length(), 0, agent.Speed + 0.01f);
        }

        Assert.False(agent.HasPath);
        Near.Equal(East, agent.Transform.Position);
    }

    [Fact]
    public void An_agent_steps_out_of_a_house_that_is_built_on_it()
    {
        Build(Ground);
        var agent = Agent(new(1, 0, 0));

        Build(Ground, House);
        PassFrame();

        Near.Equal(new(2.25f, 0, 0), agent.Transform.Position, 0.01f);
    }

    [Fact]
    public void An_agent_far_from_the_ground_or_switched_off_takes_no_path()
    {
        Build(Ground);
        var agent = Agent(West);
        agent.CalculatePath(East, _path);

        Assert.False(agent.Warp(new(-5000, 0, -5000)));
        Assert.False(agent.IsOnNavMesh || agent.SetPath(_path));
        Assert.True(agent.Warp(West) && agent.SetPath(_path));
        agent.Enabled = false;
        Assert.False(agent.HasPath || agent.IsOnNavMesh || agent.CalculatePath(East, _path));
        Assert.Equal(NavMeshPathStatus.Invalid, _path.Status);
    }

    private static NavMeshBuildSource Block(float x, float z, float width, float depth) =>
        NavMeshBuildSource.Box(new(x, 1, z), new(width, 2, depth), AreaType.NotWalkable);

    private static void Build(params NavMeshBuildSource[] sources) =>
        (NavMesh.Active ??= new NavMeshData()).Rebuild(new(), sources, new Bounds(default, new(40, 1, 40)));

    private static NavMeshAgent Agent(Vector3 place) => new SceneObject { Transform = { Position = place } }.Add<NavMeshAgent>();
}
