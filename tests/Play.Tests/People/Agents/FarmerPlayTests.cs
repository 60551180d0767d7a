/*
 * Plays the farmer and her neighbours in the running game: walking, clearing obstacles, strolling
 * villagers and a house that hides her. Each fact hands its local iterator Script to Player.Play,
 * and the script yields to let frames or time pass before it asserts. Clicks go through the Player
 * helper, while outcomes are read from entities, transforms, the nav mesh and messages.
 * Subscriptions are made before the action they watch, since a message sent earlier would be lost.
 * CloseUp takes the pictures of the farmer.
 */
namespace Pallmere.Play.Tests;

public class FarmerPlayTests
{
    [Fact]
    public void She_walks_round_what_is_in_the_way_to_the_marked_spot_and_stands_there_after_a_journey()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var start = player.FarmerPlace;
            var home = player.CurrentStage;
            // NavMesh.Raycast is true when something blocks the straight line, so this goal can
            // only be reached by a detour. The distance over 3 keeps the walk long enough to
            // watch.
            var goal = player.OpenGround().First(place => Vector3.Distance(place, start) > 3 && NavMesh.Raycast(start, place, out _));
            yield return player.ClickGround(goal);
            yield return player.Robot.Frames(2);
            Assert.NotEqual(start, player.FarmerPlace);
            Assert.Contains(LoadedScenes.FindAll<ParticleSystem>(), marker => Vector3.Distance(marker.Transform.Position, goal) < 0.3f);
            yield return player.Wait(0.2f);
            yield return CloseUp(player, "farmer-walks");

            // The loop checks every frame until she is idle; last and facing hold the previous
            // frame and are renewed at the end of the body. The limits scale with the frame time:
            // a frame of 0.02 s allows a step of 0.14 and a turn of 18 degrees.
            for (var (last, facing) = (player.FarmerPlace, player.Farmer.Transform.Rotation); !player.IsFarmerIdle;)
            {
                yield return null;
                // A walkable point must lie within 0.05 of her, so cutting through an obstacle
                // fails in the frame it happens.
                Assert.True(NavMesh.SamplePosition(player.FarmerPlace, 0.05f, out _), "She walked through something.");
                Assert.InRange(Vector3.Distance(last, player.FarmerPlace), 0, 7 * Time.Delta);
                Assert.InRange(Rotation.Angle(facing, player.Farmer.Transform.Rotation), 0, 900 * Time.Delta);
                last = player.FarmerPlace;
                facing = player.Farmer.Transform.Rotation;
            }

            Assert.InRange(Vector3.Distance(goal, player.FarmerPlace), 0, 0.2f);
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Travel(home);
            // The journey away and back may shift her a little, so 0.8 is allowed here against 0.2
            // on arrival.
            Assert.InRange(Vector3.Distance(goal, player.FarmerPlace), 0, 0.8f);
        }
    }

    [Fact]
    public void She_goes_to_a_tree_faces_it_takes_the_axe_and_it_gives_at_the_hit()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // The tree is found by the text of its type, taking the nearest collectable with
            // "Tree" in it. First throws if there is none.
            var tree = player.NearestOf(ZoneArchetype.Collectable)
                .First(id => $"{player.TypeOf(id)}".Contains("Tree", StringComparison.Ordinal));
            var place = player.ObjectOf(tree).Transform.Position;
            var isHit = false;
            // The "|=" keeps the flag set once a hit on this tree was seen, whatever other
            // animator events follow.
            player.Services.MessageHub.Subscribe<AnimatorEvent>(hit => isHit |= hit.Target == tree, player);
            yield return player.Clear(tree);
            yield return player.Until(() => player.Farmer.GetInChildren<Animator>()!.Current!.Name == "Chop");
            yield return CloseUp(player, "farmer-chops");
            // Single also asserts that exactly one tool is active and has children. The object is
            // kept so that the end of the script can check that it was put away.
            var axe = player.Farmer.GetInChildren<AiAgentView>()!.ToolAttachment!.Children.Single(
                static tool => tool.IsActive && tool.Children.Count > 0);
            Assert.InRange(VectorMaths.Angle(player.Farmer.Transform.Forward, place - player.FarmerPlace), 0, 2);
            Assert.InRange(Vector3.Distance(place, player.FarmerPlace), 0.4f, 2.2f);

            // Either event ends the wait, and the next assertion tells them apart: if the tree
            // vanished while isHit was still false, it gave too early.
            yield return player.Until(() => isHit || !player.Entities.Contains(tree));
            Assert.True(isHit, "The tree gave before the hit.");
            yield return player.Robot.Frames(3);
            Assert.DoesNotContain(tree, player.Entities);
            yield return player.Until(() => player.IsFarmerIdle);
            Assert.False(axe.IsActive);
            // The ground where the tree stood must be walkable again, so removing the entity has
            // to open the nav mesh too.
            Assert.True(NavMesh.SamplePosition(place, 0.05f, out _), "The tree is still in the way.");
        }
    }

    [Fact]
    public void Three_clicks_are_worked_off_in_turn()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Reverse puts the farthest of the three nearest first. Working them off by distance
            // would give another order, so only the order of the clicks passes.
            var bushes = player.NearestOf(ZoneArchetype.Collectable).Take(3).Reverse().ToList();
            var cleared = new List<EntityId>();
            player.Services.MessageHub.Subscribe<WorldObjectRemovedEvent>(removed => cleared.Add(removed.EntityId), player);
            foreach (var bush in bushes)
                yield return player.Clear(bush);
            // At most one may be gone once the third click is made; otherwise the clicks would not
            // have had to wait in a queue.
            Assert.InRange(cleared.Count, 0, 1);
            yield return player.Until(() => cleared.Count == 3, 10);
            Assert.Equal(bushes, cleared);
        }
    }

    [Fact]
    public void What_she_cannot_reach_says_so_and_lets_the_next_have_its_turn()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var obstacles = player.NearestOf(ZoneArchetype.Collectable);
            var free = obstacles[0];
            var wall = new SceneObject("Wall");
            // Keeping more than 3 from both the free obstacle and the farmer is meant to leave
            // those two outside the wall.
            var walledIn = obstacles.First(
                id => Vector3.Distance(PlaceOf(id), PlaceOf(free)) > 3 && Vector3.Distance(PlaceOf(id), player.FarmerPlace) > 3);
            // The side is the footprint's diagonal plus 2.2, so the box reaches past the obstacle
            // all round. A footprint of 1 by 1 gives about 1.41 + 2.2 = 3.61.
            var size = player.ObjectOf(walledIn).FootprintSize.Length() + 2.2f;
            wall.Transform.Position = PlaceOf(walledIn);
            player.Services.NavMeshBuilderService.AddNavMeshSource(
                wall.Add(new BoxCollider { Size = new(size, 2, size) }), AreaType.NotWalkable);
            // The mesh must be rebuilt before the clicks, or she could still find a way over the
            // old one.
            yield return player.Until(player.Services.NavMeshBuilderService.IsNavMeshReady);
            var notices = 0;
            player.Services.MessageHub.Subscribe<ShowNotificationTextEvent>(_ => notices++, player);

            // The unreachable one is clicked first, so the free one can only go if the failure
            // doesn't hold up the queue.
            yield return player.Clear(walledIn);
            yield return player.Clear(free);
            yield return player.Until(() => !player.Entities.Contains(free), 5);
            Assert.Equal(1, notices);
            Assert.Contains(walledIn, player.Entities);

            Vector3 PlaceOf(EntityId id) => player.ObjectOf(id).Transform.Position;
        }
    }

    [Fact]
    public void Wilma_and_the_dog_stroll_near_their_places_and_the_farmer_looks_around()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Union drops an id found in both sets. The transforms are kept rather than positions,
            // so later reads follow the movement, while homes holds where each one began.
            var strollers = player.EntitiesOf(ZoneArchetype.CharacterType).Union(player.EntitiesOf(Design.Cast.Wilma)).ToList()
                .ConvertAll(id => player.ObjectOf(id).Transform);
            var homes = strollers.ConvertAll(static one => one.Position);
            var walked = new float[strollers.Count];
            var gaze = player.Farmer.GetInChildren<LookAtTargetController>()!;
            var hasLooked = false;
            for (var second = 0; second < 40; second++)
            {
                var before = strollers.ConvertAll(static one => one.Position);
                yield return player.Wait(1);
                hasLooked |= gaze.HasTarget && Vector3.Distance(gaze.TargetPosition, gaze.EyeCenter.Position) < 9;
                foreach (var (i, stroller) in strollers.Index())
                {
                    // Adds up the distance between samples a second apart, so walking out and back
                    // counts in full. The range check on homes is separate: someone may walk 10 in
                    // all and still stay within 6.
                    walked[i] += Vector3.Distance(before[i], stroller.Position);
                    Assert.InRange(Vector3.Distance(homes[i], stroller.Position), 0, 6);
                }
            }

            Assert.Equal(2, walked.Length);
            Assert.All(walked, static way => Assert.InRange(way, 2, 30));
            Assert.True(hasLooked, "She never looked at anything.");
            yield return CloseUp(player, "farmer-neighbours");
        }
    }

    [Fact]
    public void A_villager_who_was_away_comes_before_the_players_eyes_when_called()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var wilma = player.EntitiesOf(Design.Cast.Wilma).Single();
            var place = player.ObjectOf(wilma).Transform.Position;
            // The cell is noted before she is parked, because it is needed to call her back to the
            // same place.
            var cell = player.Zone.LocationLogic.GetCellFromEntity(wilma);
            player.Arrange(game => game.LocationLogic.SetParked(wilma));
            yield return player.Restart();
            // After the restart she still exists as an entity but has no view, which is what makes
            // the later wait for a view meaningful.
            Assert.Null(player.ObjectOf(wilma).LoadedView);

            player.Arrange(game => game.LocationLogic.ChangeLocation(wilma, cell.X, cell.Y, 0));
            yield return player.Until(() => player.ObjectOf(wilma).LoadedView != null, 2);
            yield return player.Wait(1);
            // She may stroll as soon as she is back, so she is allowed the same 6 around her place
            // as in the strolling test.
            Assert.InRange(Vector3.Distance(place, player.ObjectOf(wilma).Transform.Position), 0, 6);
            yield return player.LookAt(player.ObjectOf(wilma).Transform.Position);
            yield return player.Picture("villager-called");
        }
    }

    [Fact]
    public void What_hides_her_fades_until_she_has_gone()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var house = player.ObjectOf(player.EntitiesOf(Key.House)[0]);
            var start = player.FarmerPlace;
            var view = house.LoadedView!.Get<FadeObjectView>()!;
            var farmer = player.Services.InteractionQueueService.PlayerControlLayer;
            // Dropping Y and normalizing turns the camera's view into a direction along the
            // ground. Going 3.6 that way from the house puts her behind it as the camera sees it.
            var away = (player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Forward with { Y = 0 }).Normalized();
            farmer.TeleportToPosition(house.Transform.Position + away * 3.6f);
            yield return player.Until(() => view.MaxOpacity < 0.5f, 1);
            yield return CloseUp(player, "farmer-hidden");
            farmer.TeleportToPosition(start);
            yield return player.Until(() => view.MaxOpacity == 1, 2);
            // Full opacity isn't enough: the renderers must also have no values of their own left
            // over from the fade.
            Assert.All(view.GetMeshRenderers(), static renderer => Assert.Null(renderer.Values));
        }
    }

    /// <summary>
    /// The zoom isn't put back afterwards, so the rest of a script goes on with it.
    /// </summary>
    private static IEnumerator CloseUp(Player player, string picture)
    {
        player.Services.GameWorldReferenceService.GameCamera!.ZoomCamera(16, 0, Eases.Linear);
        yield return player.LookAt(player.FarmerPlace);
        yield return player.Picture(picture);
    }
}
