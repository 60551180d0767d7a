/*
 * Runs two scripts in the played game that check where the instanced grass stands: it must leave
 * out buildings, ways and fogged cells, and fill ground that becomes free. Each script is an
 * iterator, and the game goes on during each yielded wait, so the positions are read again after a
 * change instead of being kept. Beds finds the batches in the loaded scene, Plants turns them into
 * world positions, and PlantsAround and IsOpen judge those positions.
 */
using Pallmere.Content.Stages;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

public class MeadowTests
{
    [Fact]
    public void Grass_keeps_off_ways_fog_and_buildings_and_grows_back_where_one_was_moved_from()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill" });

        static IEnumerator Script(Player player)
        {
            player.Services.PerformanceTuningService.SetPerformanceLevel((int)QualityLevel.Ultra, keepGeneratedTextures: true);
            var plot = player.ObjectOf(player.EntitiesOf(ZoneArchetype.FarmPlotType).MinBy(id => player.LocationOf(id).Place.Z));
            var from = plot.Transform.Position;
            yield return player.LookAt(from);
            Assert.Equal(0, PlantsAround(from));
            Assert.DoesNotContain(Plants(), place => HomeLand.RoadAt(HomeLand.ToSpot(new Vector2(place.X, place.Z))) < 1);
            Assert.DoesNotContain(Plants(), place => !IsOpen(player, place));
            yield return player.Picture("meadow");

            var pixel = player.PlaceOf(from);
            player.Robot.Move(pixel.X, pixel.Y);
            // The button stays down until the confirm panel opens, because it is this long press
            // that starts the move. The drag comes only after the release.
            player.Robot.Press(pixel.X, pixel.Y);
            yield return player.UntilOpen<ConfirmPanelView>();
            player.Robot.Release(pixel.X, pixel.Y);
            yield return player.Wait(1);
            var goal = player.FreePlaceNear(from + new Vector3(2, 0, -5), plot.ZoneType);
            // Counted before the move. Without grass at the goal, finding none there afterwards
            // would prove nothing.
            var overgrown = PlantsAround(goal);
            yield return player.Drag(player.PlaceOf(from), player.PlaceOf(goal), frames: 30);
            yield return player.Click<ConfirmPanelView>("TickButton");
            yield return player.UntilMainHud();
            yield return player.Wait(1);

            Assert.True(overgrown > 0 && Vector3.Distance(from, plot.Transform.Position) > 2, "The plot wasn't moved into the grass.");
            Assert.Equal(0, PlantsAround(plot.Transform.Position));
            Assert.NotEqual(0, PlantsAround(from));
        }
    }

    [Fact]
    public void Grass_comes_up_where_the_fog_goes_and_can_be_hidden()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Wait(1);
            var before = Plants().Count;
            var service = player.Services.MicroVegetationService;
            player.Arrange(game => game.UnveilLogic.UnveilGroupCascading(new UnveilGroupId(DesignIds.Of("Home/area b").Key), Time.UtcNow));
            yield return player.Wait(1);
            Assert.InRange(Plants().Count - before, 50, 1000);

            service.SetMicroVegetationVisible(false);
            // A change of quality while the grass is hidden must not bring it back, so visibility
            // is checked after this call.
            player.Services.PerformanceTuningService.SetPerformanceLevel((int)QualityLevel.High, keepGeneratedTextures: true);
            Assert.DoesNotContain(Beds(), static bed => bed.IsVisible);
            service.SetMicroVegetationVisible(true);
            Assert.Contains(Beds(), static bed => bed.IsVisible);
        }
    }

    private static bool IsOpen(Player player, Vector3 place)
    {
        var stage = player.Services.ZoneInfoService.Stage;
        var cell = stage.Location.GetCellFromWorldPosition(player.CurrentStage, place.X, place.Z, clamp: false);
        // Without clamping, a place beyond the grid gives Cell.Invalid and counts as open. Only
        // plants on a cell that is still veiled fail the check.
        return cell == Cell.Invalid || stage.UnveilInfo.IsCellUnveiled(player.CurrentStage, cell);
    }

    /// <summary>
    /// Evaluated lazily, so each enumeration searches the scenes again. Single throws unless
    /// exactly one vegetation view is loaded.
    /// </summary>
    private static IEnumerable<InstancedRenderer> Beds() =>
        LoadedScenes.FindAll<MicroVegetationView>().Single().Renderer.Patches.SelectMany(static patch => patch.Batches);

    private static List<Vector3> Plants() =>
        [.. Beds().SelectMany(static bed => bed.Places.Select(place => bed.Transform.ToWorldPoint(place.Translation)))];

    /// <summary>
    /// Compares the largest axis difference, so the area is a box and not a circle: an offset of
    /// (0.9, 0, 0.9) counts, while (1, 0, 0) doesn't.
    /// </summary>
    private static int PlantsAround(Vector3 middle) => Plants().Count(place => Vector3.Abs(place - middle).Largest() < 0.95f);
}
