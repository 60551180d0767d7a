/*
 * Checks that what a stage shows and remembers agrees with the game's own records, at rest, after
 * a journey and after a restart. Each test runs an iterator through Player.Play and takes the
 * expected places, cells and counts from the services or from an earlier moment of the same run.
 * AssertShowsItsEntities compares the loaded objects with player.Entities, both at home and on the
 * far stage. Around a restart, the scripts fetch the services they need again.
 */
namespace Pallmere.Play.Tests;

public class StageTests
{
    [Fact]
    public void The_home_stage_shows_every_entity_at_its_place_and_the_player_looks_around()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            AssertShowsItsEntities(player);
            yield return player.Picture("home");

            var camera = player.Services.GameWorldReferenceService.GameCamera!;
            var start = camera.BuildModeCursor;
            var distance = camera.CurrentCameraDistance;
            var middle = Window.Size / 2;
            yield return player.Drag(middle, middle - new Vector2(Window.Size.X / 8, 0));
            Assert.True(Vector3.Distance(start, camera.BuildModeCursor) > 2, "The drag didn't move the camera.");
            player.Robot.Wheel(middle.X, middle.Y, 4);
            yield return player.Wait(3);
            // The ratio to the old distance says how far the wheel brought the camera in: from 20
            // units it must end between 10 and 19.
            Assert.InRange(camera.CurrentCameraDistance / distance, 0.5f, 0.95f);
            yield return player.Picture("home-near");
        }
    }

    [Fact]
    public void A_stage_at_rest_allocates_nothing_in_most_frames()
    {
        Player.Play(Script, new PlaySetup { IsInAlbum = false });

        static IEnumerator Script(Player player)
        {
            yield return player.Wait(3);
            var allocating = 0;
            for (var i = 0; i < 60; i++)
            {
                // Frames are counted, not bytes: one that allocates adds 1 whatever the amount.
                // Only this thread is measured, including all that it does between the yield and
                // the resumption. Up to 15 of the 60 frames may allocate, so at least 45 must not.
                var before = GC.GetAllocatedBytesForCurrentThread();
                yield return null;
                allocating += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
            }

            Assert.InRange(allocating, 0, 15);
        }
    }

    [Fact]
    public void A_totem_wobbles_gives_its_loot_once_and_is_still_collected_after_a_restart()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            var totem = player.EntitiesOf(ZoneArchetype.TotemPole)[0];
            var before = Coins();
            yield return player.Click(totem);
            Assert.NotEqual(Vector3.One, player.ObjectOf(totem).ViewParent.Transform.LocalScale);
            yield return player.Wait(1);
            Assert.Equal(Vector3.One, player.ObjectOf(totem).ViewParent.Transform.LocalScale);
            var after = Coins();
            Assert.True(after > before, "The totem gave nothing.");
            yield return player.Picture("totem");

            // The totem is tried once more before the restart and once after it, and neither click
            // may change the amount. Coins goes through player.Services at each call, so it reads
            // the current state after the restart too.
            yield return player.Click(totem);
            yield return player.Restart();
            yield return player.Click(totem);
            Assert.True(player.Services.ZoneInfoService.Stage.Collect.IsCollected(totem));
            Assert.Equal(after, Coins());

            long Coins() => player.Services.ZoneInfoService.Player.SoftCurrency.GetAmount();
        }
    }

    [Fact]
    public void A_journey_and_the_way_back_leave_nothing_behind()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Wait(1);
            var home = player.CurrentStage;
            var renderers = Count<Renderer>();
            var colliders = Count<Collider>();
            // ToArray takes the list down now. Left lazy, the query would run only after the
            // journey and read what is loaded by then.
            var left = LoadedScenes.FindAll<WorldObjectComponent>().Select(static subject => subject.SceneObject)
                .Concat(player.Services.StagePrefabsService.LoadedPrefabs).ToArray();

            yield return player.Travel(EntityIdConstants.StageC1S1);
            Assert.DoesNotContain(left, static subject => subject.IsAlive());
            AssertShowsItsEntities(player);

            yield return player.Travel(home);
            yield return player.Wait(1);
            AssertShowsItsEntities(player);
            Assert.Equal((renderers, colliders), (Count<Renderer>(), Count<Collider>()));
        }

        // Inactive components count as well, so that something merely hidden is noticed as left
        // behind.
        static int Count<T>() where T : class => LoadedScenes.FindAll<T>(includeInactive: true).Count;
    }

    [Fact]
    public void A_click_on_the_ground_names_its_cell_and_a_drag_does_not()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var clicks = new List<ClickedOnGameWorldEvent>();
            player.Services.MessageHub.Subscribe<ClickedOnGameWorldEvent>(clicks.Add);
            var location = player.Services.ZoneInfoService.Stage.Location;
            var start = location.GetStartingCell(player.CurrentStage);
            var place = location.GetWorldPositionFromCell(player.CurrentStage, start.X, start.Y).ToVector3();
            yield return player.Wait(1);
            var pixel = player.PlaceOf(place);

            yield return player.Click(pixel);
            Assert.Equal(place.X, Assert.Single(clicks).WorldPosition.X, 0.2f);
            Assert.Equal(place.Z, clicks[0].WorldPosition.Z, 0.2f);
            // The list still holds the event of the click, so Single fails if the drag of 60
            // pixels is reported as another one.
            yield return player.Drag(pixel, pixel + new Vector2(60, 0));
            Assert.Single(clicks);
        }
    }

    [Fact]
    public void The_characters_cell_outlasts_a_restart_unless_it_lies_in_the_fog_or_the_record_is_damaged()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var home = player.CurrentStage;
            var stage = player.Services.ZoneInfoService.Stage;
            var start = stage.Location.GetStartingCell(home);
            var size = player.Services.ZoneInfoService.GameDesign.StageConfigs.Get(home);
            // Lists the cells row by row: with a width of 10, i = 23 gives the cell (3, 2).
            var cells = Enumerable.Range(0, size.Width * size.Height).Select(i => new Cell(i % size.Width, i / size.Width)).ToArray();
            // The start is left out because it is also the answer when a position is rejected;
            // otherwise a lost record would look like a kept one.
            var open = cells.First(cell => cell != start && stage.UnveilInfo.IsCellUnveiled(home, cell));

            StandOn(cells.First(cell => !stage.UnveilInfo.IsCellUnveiled(home, cell)));
            Assert.Equal(start, player.Services.CharacterLocationService.GetCell(home));
            StandOn(open);
            yield return player.Restart();
            var locations = player.Services.CharacterLocationService;
            var values = player.Services.LocalPersistenceService;
            Assert.Equal(open, locations.GetCell(home));
            var key = (player.Services.ZoneInfoService.Player.CharacterState.CharacterId is { Length: > 0 } id
                ? id
                : "Offline") + " CharacterPosition";
            // Double braces insert values and single ones are literal: key 7 and cell (3, 2) give
            // {"Positions":[{"stageId":{"Key":7},"CellX":3,"CellY":2}]}.
            Assert.Equal($$"""{"Positions":[{"stageId":{"Key":{{home.Key}}},"CellX":{{open.X}},"CellY":{{open.Y}}}]}""", values.GetString(key, ""));

            // The service is stopped while its record is cut short. Starting it again makes it
            // meet the broken text, and it must then answer with the starting cell instead of
            // failing.
            locations.Stop();
            values.SetString(key, "{\"Positions\":[{");
            locations.Start();
            Assert.Equal(start, locations.GetCell(home));

            void StandOn(Cell cell) => player.Services.CharacterLocationService.SetPosition(
                stage.Location.GetWorldPositionFromCell(home, cell.X, cell.Y).ToVector3() + new Vector3(0.1f));
        }
    }

    [Fact]
    public void Nothing_but_blockers_stands_on_the_home_lands_water()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var info = player.Services.ZoneInfoService;
            foreach (var id in info.Stage.EntityQuery.GetAll(
                Include.PrePlacedAndUnveiled | Include.PrePlacedAndHidden, player.CurrentStage))
            {
                if (ZoneKeyLookUp.HasArchetypeType(player.TypeOf(id), ZoneArchetype.Blocker) || info.Stage.Location.IsParked(id))
                    continue;
                var place = info.Stage.Location.GetWorldPositionFromEntity(id);
                // Ground within 0.2 of height zero counts as land. Hidden entities are checked as
                // well as unveiled ones, so the fog is no excuse.
                Assert.True(MathF.Abs(Content.Stages.HomeLand.GroundAt(new Vector2(place.X, place.Z))) < 0.2f,
                    $"{player.TypeOf(id)} {id} floats.");
            }

            // There is nothing to wait for, but without a yield the local function would not be an
            // iterator and would have to return one itself.
            yield break;
        }
    }

    private static void AssertShowsItsEntities(Player player)
    {
        var location = player.Services.ZoneInfoService.Stage.Location;
        var character = player.Services.GameWorldReferenceService.PlayerCharacter;
        // The character carries the same component without being one of the expected entities, so
        // it is taken out before the comparison.
        var shown = LoadedScenes.FindAll<WorldObjectComponent>().FindAll(subject => subject.SceneObject != character);
        Assert.NotEmpty(shown);
        Assert.Equal(player.Entities.ToHashSet(), shown.Select(static subject => subject.EntityId).ToHashSet());
        // Sets hide duplicates: entities A and B shown as A, B and B give equal sets, but counts
        // of 2 and 3.
        Assert.Equal(player.Entities.Count, shown.Count);
        // What has a NavMeshAgent can walk away from its recorded place, so only the others must
        // stand exactly there.
        foreach (var subject in shown.Where(static subject => subject.Get<NavMeshAgent>() == null))
        {
            Assert.True(subject.IsViewLoaded, $"{subject} has no view.");
            Assert.Equal(location.GetWorldPositionFromEntity(subject.EntityId).ToVector3(), subject.Transform.Position);
        }
    }
}
