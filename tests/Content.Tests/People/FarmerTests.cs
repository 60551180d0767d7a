/*
 * Sends a farmer through a small yard: round a house to a tree, three blows with an axe, and back
 * round a box that was not there before. Script builds the yard and moves from step to step, Walk
 * clicks on a goal and watches the way there, and WalksToClicks turns the click into a destination
 * and the agent's speed into an animation. The navigation mesh must be ready before each walk, so
 * Script waits for it after the yard is built and again after the box is added.
 */
using Pallmere.Game.Tests;

namespace Pallmere.Content.Tests;

public class FarmerTests
{
    private static readonly EntityId Yard = new(7);
    private static readonly Vector3 Start = new(4, 0, 4);
    /// <summary>
    /// The straight line from Start to here runs through the house, whose walls reach from 6.75 to
    /// 12.25 in X and from 3.75 to 9.25 in Z. The tree is about 1.07 away, within reach of the axe.
    /// </summary>
    private static readonly Vector3 Spot = new(14.5f, 0, 5.5f);
    private static readonly Vector3 Tree = new(15.45f, 0, 5);

    [Fact]
    public void A_farmer_walks_round_a_house_to_a_click_chops_a_tree_and_goes_round_a_new_box_on_her_way_back() =>
        Studio.Play(1280, 720, Script);

    private static IEnumerator Script(Studio studio)
    {
        var hub = studio.Services.MessageHub;
        var navigation = StartNavigation(studio.Services);
        var house = BuildYard(studio, navigation);
        var farmer = Humans.Avatar(isFemale: true);
        farmer.Transform.Position = Start;
        var agent = farmer.Add(new NavMeshAgent { Speed = 4 });
        var animator = farmer.Get<Animator>()!;
        farmer.Add(new WalksToClicks { Studio = studio });
        yield return studio.Robot.Until(navigation.IsNavMeshReady);

        yield return Walk(Spot, round: house, "farmer-runs");
        farmer.Transform.LookAt(Tree);
        var blade = HandTools.All[Key.Axe].Instantiate(farmer.Find(Skeleton.Right.Hand)).Find(HandTools.TipOf(Key.Axe))!.Transform;
        var blows = new List<Vector3>();
        // Subscribed before the chopping starts, so that the first blow isn't missed. The blade's
        // position is noted at the moment of the hit, because the blade moves on afterwards.
        hub.Subscribe<AnimatorEvent>(hit => blows.AddRange(hit.Definition == HumanAnimator.ToolHit ? [blade.Position] : []));
        animator.SetInteger("Activity", (int)HumanActivity.Chop);
        for (var blow = 1; blow <= 3; blow++)
        {
            // The count must be seen at each value, so two blows may not come within the two
            // frames that are waited for below.
            yield return studio.Robot.Until(() => blows.Count == blow);
            yield return studio.Robot.Frames(2);
            var chips = LoadedScenes.FindAll<VisualEffectView>().Single(view => view.SceneObject.Name == "Chips").GetParticleSystem()!;
            // The tree's position is on the ground, so the height of the blade is taken out before
            // measuring.
            Assert.InRange(Vector3.Distance(blows[^1] with { Y = 0 }, Tree), 0, 0.5f);
            Assert.NotEqual(0, chips.ParticleCount);
            Assert.All(chips.Particles.ToArray(), chip => Assert.InRange(Vector3.Distance(chip.Position, blows[^1]), 0, 0.4f));
        }

        studio.Camera.FieldOfView = 14;
        studio.Camera.Transform.LookAt(Spot + Vector3.UnitY);
        yield return studio.Picture("farmer-chops");
        // Walk clicks where the goal is on the screen, so the close-up has to end before the way
        // back.
        ShowYard(studio.Camera);
        animator.SetInteger("Activity", (int)HumanActivity.Move);

        var path = new NavMeshPath();
        // The path is calculated while the box isn't there yet. The box then goes 40% along the
        // last leg, right in her way, so she only arrives untouched if the agent uses the new
        // mesh.
        agent.CalculatePath(Start, path);
        var box = Kinds.Thing("Box", () => new Sculptor().Paint(Palette.Timber, Palette.Plank).Box(new(0, 0.5f, 0), Vector3.One, 0.05f));
        box.Transform.Position = Vector3.Lerp(path.Corners[^2], path.Corners[^1], 0.4f);
        navigation.AddNavMeshSource(box.Add(new BoxCollider { Center = new(0, 0.5f, 0) }), AreaType.NotWalkable);
        yield return studio.Robot.Until(navigation.IsNavMeshReady);
        yield return Walk(Start, round: box.Get<BoxCollider>()!, "farmer-returns");

        IEnumerator Walk(Vector3 goal, Collider round, string picture)
        {
            var pixel = studio.Camera.ToScreen(goal);
            studio.Robot.Click(pixel.X, pixel.Y);
            // The click takes effect in a later frame. Without this wait, the loop below could end
            // before she has set off.
            yield return studio.Robot.Until(() => agent.HasPath);
            yield return studio.Robot.Frames(4);
            yield return studio.Picture(picture);
            while (agent.HasPath)
            {
                // Half a unit above her feet, the point is well inside the height of the walls and
                // the box. At her feet it would lie on their lower edge.
                Assert.False(round.Bounds.Contains(farmer.Transform.Position + Vector3.UnitY / 2));
                yield return null;
            }

            Assert.InRange(Vector3.Distance(farmer.Transform.Position, goal), 0, 0.1f);
        }
    }

    private static NavMeshBuilderService StartNavigation(MainInstaller services)
    {
        // The id ties the two answers below together: the player's current stage is Yard, and Yard
        // is the stage with this width and height.
        var stage = new ZoneStageMetaConfig { StageId = Yard, Width = 40, Height = 28 };
        services.NavMeshBuilderService.InfoService = new InfoService
        {
            GameDesign = new ZoneGameDesignAccess(new ZoneConfigContainer([], new ZonePlayerConfig { StageMetaConfig = [stage] },
                new ZoneGuildConfig())),
            Player = Answers.Of<IZonePlayerInfo>(("Stage", _ => Answers.Of<IZoneStageInfo>(("CurrentStage", _ => Yard)))),
        };
        services.NavMeshBuilderService.Start();
        services.NavMeshBuilderService.SetNavMeshUpdatingEnabled(true);
        return services.NavMeshBuilderService;
    }

    /// <summary>
    /// Returns the walls of the house, so that the walk can check that the farmer stays out of
    /// them.
    /// </summary>
    private static Collider BuildYard(Studio studio, NavMeshBuilderService navigation)
    {
        var ground = new SceneObject("Ground");
        // The box is 1 high and its middle is at -0.5, so the grass lies at height 0, on the plane
        // that WalksToClicks casts its rays at.
        var lawn = new MeshBuilder().Box(new(10, -0.5f, 7), new(60, 1, 60), Palette.Grass).Build();
        ground.Add(new MeshRenderer { Mesh = lawn, Material = Materials.Solid, CastsShadows = false });
        ground.Add(new AddNavMesh { NavMesh = ground.Add(new MeshCollider { Mesh = lawn }) });
        Kinds.Plant("Tree", () => Trees.Birch(1)).Transform.Position = Tree;
        var house = Kinds.Thing("House", Buildings.Farmhouse);
        house.Transform.Set(new Vector3(9.5f, 0, 6.5f), Quaternion.Identity);
        var walls = house.Add(new BoxCollider { Center = new(0, 1.5f, 0), Size = new(5.5f, 3, 5.5f) });
        navigation.AddNavMeshSource(walls, AreaType.NotWalkable);
        ShowYard(studio.Camera);
        return walls;
    }

    private static void ShowYard(Camera camera)
    {
        camera.FieldOfView = 36;
        camera.Transform.Position = new Vector3(9, 8, -11);
        camera.Transform.LookAt(new Vector3(10, 1.5f, 6));
    }

    private sealed class WalksToClicks : Component, IUpdate
    {
        public required Studio Studio { get; init; }

        public void Update()
        {
            var agent = Get<NavMeshAgent>()!;
            Get<Animator>()!.SetFloat("Forward", agent.Velocity.Length() / Gaits.FullSpeed);
            foreach (var input in InputQueue.Current)
            {
                // The conditions run in order: a ray that misses the ground sets no destination,
                // and a point that the agent turns down gets no marker.
                if (input.Kind == InputKind.PointerUp
                    && Casts.Plane(Studio.Camera.ToRay(input.Position), new Plane(Vector3.UnitY, 0), out var hit)
                    && agent.SetDestination(hit.Point))
                {
                    Studio.Services.MessageHub.Publish(VisualEffects.WalkMarker.At(hit.Point));
                }
            }
        }
    }
}
