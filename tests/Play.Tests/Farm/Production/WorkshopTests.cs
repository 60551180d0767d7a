/*
 * Takes one building, the sawmill ruin, through its life in a running game: locked, repaired in
 * steps, producing, finished, framed by the camera and staffed. A test hands its script to
 * Player.Play, and the script yields wherever the game has to run on before the next check. Input
 * is given as clicks or as actions published straight to the game. Results are read from the
 * loaded views through the helpers at the end, which look everything up anew on each call and so
 * also work after a restart or a change of model.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public class WorkshopTests
{
    private static readonly EntityId Ruin = DesignIds.Of("Home/Sawmill");

    [Fact]
    public void A_ruin_names_its_level_while_it_is_locked()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var notices = new List<string>();
            // Subscribed before the click, because a notice sent while the click is handled would
            // otherwise be missed.
            player.Services.MessageHub.Subscribe<ShowNotificationTextEvent>(notice => notices.Add(notice.Text), player);
            yield return player.Click(Ruin);
            Assert.Equal(["Sawmill unlocks at level 3."], notices);
        }
    }

    [Fact]
    public void A_ruin_is_repaired_step_by_step_and_then_moves_while_it_works_and_shows_its_goods()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 4 });

        static IEnumerator Script(Player player)
        {
            player.Give(WoodLogs, 20);
            player.Give(Stones, 10);
            yield return player.LookAt(player.ObjectOf(Ruin).Transform.Position);
            for (var step = 0; step < 2; step++)
            {
                var model = ModelOf(player);
                // The first step shows one text and the second shows two, so the second pass also
                // proves that the published action moved the ruin on to its next step.
                Assert.Equal(step == 0 ? ["4/4"] : ["2/2", "4/4"], Player.TextsOf(player.BubbleOf(Ruin, GameWorldOverlayType.ConstructionStep)!));
                yield return player.Picture($"sawmill-step{step}");
                player.Publish(new ZoneCompleteBuildingStepAction { Id = Ruin });
                yield return player.Wait(0.6f);
                // Meshes are compared by reference, which is why the old one has to be read before
                // the action is published.
                Assert.NotSame(model, ModelOf(player));
            }

            Assert.False(MachineryOf(player).IsWorking);
            // Two planks are started on purpose: the checks below need one finished while the
            // other is still being made, and later count two icons and two planks.
            player.Publish(new ZoneProductionStartAction { Id = Ruin, ZoneType = Plank });
            player.Publish(new ZoneProductionStartAction { Id = Ruin, ZoneType = Plank });
            yield return player.Wait(3);
            Assert.True(MachineryOf(player).IsWorking);

            // About 53 seconds after the start, one plank must be done and the other still in
            // work. The 45 seconds skipped further down must then finish the second. So a plank
            // has to take more than about 27 and less than about 50 seconds, or these checks fail.
            yield return player.Restart(away: TimeSpan.FromSeconds(50));
            yield return player.LookAt(player.ObjectOf(Ruin).Transform.Position);
            Assert.True(MachineryOf(player).IsWorking);
            Assert.NotNull(player.BubbleOf(Ruin, GameWorldOverlayType.FinishedProductions));

            yield return player.Skip(TimeSpan.FromSeconds(45));
            yield return player.Until(() => !MachineryOf(player).IsWorking, seconds: 3);
            yield return player.Wait(0.5f);
            yield return player.Picture("sawmill-done");
            var goods = (FinishedProductionOverlayItemView)player.BubbleOf(Ruin, GameWorldOverlayType.FinishedProductions)!;
            // Only active icons stand for goods, as the list may also hold hidden ones.
            Assert.Equal(2, goods.Icons.Count(static icon => icon.SceneObject.ActiveSelf));
            var planks = player.AmountOf(Plank);
            // One click on the first icon collects both planks, hence the rise by two and the
            // vanished bubble.
            yield return player.Click(goods.Icons[0].SceneObject);
            yield return player.Wait(0.2f);
            Assert.Equal(planks + 2, player.AmountOf(Plank));
            Assert.Null(player.BubbleOf(Ruin, GameWorldOverlayType.FinishedProductions));
        }
    }

    [Fact]
    public void The_camera_frames_a_workshop_while_its_screen_is_open_and_all_is_back_in_place_afterwards()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "RepairSawmill" });

        static IEnumerator Script(Player player)
        {
            var camera = player.Services.GameWorldReferenceService.GameCamera!;
            // Both lists are filled before the screen opens and keep the same order, so that Zip
            // can later pair each thing with the place where it stood.
            var things = player.EntitiesOf(ZoneArchetype.Collectable).ConvertAll(id => player.ObjectOf(id).Transform);
            var places = things.ConvertAll(static thing => thing.Position);
            yield return player.Click(Ruin);
            yield return player.Wait(2.5f);
            yield return player.Picture("sawmill-close-up");
            Assert.Equal(GameCamera.CameraMode.CustomCamera, camera.Mode);
            Assert.NotEmpty(player.Services.WorldAssetService.GetCameraHiddenObjects());

            player.Robot.Hit(KeyCode.Escape);
            yield return player.Until(() => camera.Mode == GameCamera.CameraMode.BuildMode, seconds: 2);
            // Checked as soon as the camera is back in build mode, so whatever was moved for the
            // close-up must have returned to within 0.01 units by then.
            Assert.All(things.Zip(places), pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0, 0.01f));
        }
    }

    [Fact]
    public void A_villager_comes_out_to_work_and_an_apprentice_in_place_of_one_who_is_about()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "RepairSawmill" });

        static IEnumerator Script(Player player)
        {
            var mill = player.EntitiesOf(FeedMill).Single();
            player.Give(WoodLogs, 2);
            player.Give(Wheat, 2);
            yield return player.LookAt(player.ObjectOf(Ruin).Transform.Position);
            Assert.Equal((null, null), (WorkerAt(player, Ruin), WorkerAt(player, mill)));

            player.Publish(new ZoneProductionStartAction { Id = Ruin, ZoneType = Plank });
            player.Publish(new ZoneProductionStartAction { Id = mill, ZoneType = ChickenFeed });
            yield return player.Wait(3);
            yield return player.Picture("sawmill-at-work");
            // The sawmill gets its own villager, while the feed mill gets an apprentice because
            // its villager is already about.
            Assert.Equal(("Anton Brack", "Wilma Thrupp's apprentice"), (WorkerAt(player, Ruin), WorkerAt(player, mill)));

            yield return player.Restart();
            Assert.Equal("Anton Brack", WorkerAt(player, Ruin));
            yield return player.Skip(TimeSpan.FromMinutes(1));
            // Workers leave when the work ends, and both must be gone before the next part can
            // show what brings one out again.
            yield return player.Until(() => WorkerAt(player, Ruin) == null && WorkerAt(player, mill) == null, seconds: 5);

            yield return player.Click(Ruin);
            yield return player.Click(Ruin);
            yield return player.UntilOpen<ProductionScreenView>();
            yield return player.Wait(3);
            yield return player.Picture("sawmill-welcome");
            // Nothing is in production any more, so here it is the open screen that brings the
            // worker out.
            Assert.Equal("Anton Brack", WorkerAt(player, Ruin));
        }
    }

    /// <summary>
    /// Gives the name of the figure's scene object, or null while no figure is there. Only the
    /// animator may be missing: without a loaded view or an NpcBuildingView in it, the call throws.
    /// </summary>
    private static string? WorkerAt(Player player, EntityId workshop) =>
        player.ObjectOf(workshop).LoadedView!.GetInChildren<NpcBuildingView>()!.NpcAnimator?.SceneObject.Name;

    private static Mesh? ModelOf(Player player) => player.ObjectOf(Ruin).LoadedView!.GetInChildren<MeshRenderer>()!.Mesh;

    private static Machinery MachineryOf(Player player) => player.ObjectOf(Ruin).LoadedView!.GetInChildren<Machinery>()!;
}
