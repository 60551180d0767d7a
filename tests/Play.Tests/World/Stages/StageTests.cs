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
            var (start, distance, middle) = (camera.BuildModeCursor, camera.CurrentCameraDistance, Window.Size / 2);
            yield return player.Drag(middle, middle - new Vector2(Window.Size.X / 8, 0));
            Assert.True(Vector3.Distance(start, camera.BuildModeCursor) > 2, "The drag didn't move the camera.");
            player.Robot.Wheel(middle.X, middle.Y, 4);
            yield return player.Wait(3);
            Assert.InRange(camera.CurrentCameraDistance / distance, 0.5f, 0.95f);
            yield return player.Picture("home-near");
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
            var (home, renderers, colliders) = (player.CurrentStage, Count<Renderer>(), Count<Collider>());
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

        static int Count<T>() where T : class => LoadedScenes.FindAll<T>(includeInactive: true).Count;
    }

    private static void AssertShowsItsEntities(Player player)
    {
        var (location, character) =
            (player.Services.ZoneInfoService.Stage.Location, player.Services.GameWorldReferenceService.PlayerCharacter);
        var shown = LoadedScenes.FindAll<WorldObjectComponent>().FindAll(subject => subject.SceneObject != character);
        Assert.NotEmpty(shown);
        Assert.Equal(player.Entities.ToHashSet(), shown.Select(static subject => subject.EntityId).ToHashSet());
        Assert.Equal(player.Entities.Count, shown.Count);
        foreach (var subject in shown.Where(static subject => subject.Get<NavMeshAgent>() == null))
        {
            Assert.True(subject.IsViewLoaded, $"{subject} has no view.");
            Assert.Equal(location.GetWorldPositionFromEntity(subject.EntityId).ToVector3(), subject.Transform.Position);
        }
    }
}
