/*
 * Plays the wheat field: harvesting, sowing, growing and the ways in which the farming panel
 * closes. The scripts take their plots from PlotsOf, whose order lets the tool travel from
 * neighbour to neighbour, and read the outcome through StateOf from the simulation or through
 * PlantsOf from the rendered plants. A sweep opens the tools at a plot, takes None to harvest or
 * Wheat to sow, moves over plots and drops the tool. Having sets the coins, which limit the sowing
 * because a wheat plot costs one coin.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public class FieldTests
{
    [Fact]
    public void Wheat_is_swept_off_the_field_sown_again_and_grows_through_its_steps_also_while_the_game_is_closed()
    {
        Player.Play(Script, Having(coins: 10));

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            var wheat = player.AmountOf(Wheat);
            var coins = player.AmountOf(SoftCurrency);
            yield return player.OpenTools(plots[0]);
            yield return player.Picture("farm-sickle");
            yield return player.TakeTool(None);
            // Measured after the tool is taken, as the base for the camera checks that follow.
            var seen = player.PlaceOf(player.ObjectOf(plots[0]).Transform.Position);
            // A pointer left of the window must not scroll: the field may shift by 5 units at
            // most.
            player.Robot.Move(-60, 300);
            yield return player.Wait(1);
            Assert.InRange(Vector2.Distance(seen, player.PlaceOf(player.ObjectOf(plots[0]).Transform.Position)), 0, 5);
            // At the edge of the window the camera moves, but slowly enough to keep the field visible.
            player.Robot.Move(2, 360);
            yield return player.Wait(1);
            Assert.InRange(player.PlaceOf(player.ObjectOf(plots[0]).Transform.Position).X - seen.X, 20, 300);
            // The opposite edge scrolls the view back, so that the plots are within reach again.
            player.Robot.Move(1278, 360);
            yield return player.Wait(1);
            yield return player.MoveToolTo(plots[0]);
            yield return player.MoveToolTo(plots[2], frames: 8);
            yield return player.Picture("farm-harvest");
            foreach (var plot in plots[3..])
                yield return player.MoveToolTo(plot);
            yield return player.DropTool();
            yield return player.UntilClosed<FarmingActionPanelView>();
            // Six plots yield two wheat each, which makes 12.
            Assert.Equal(wheat + 12, player.AmountOf(Wheat));
            yield return player.Wait(1);
            Assert.All(plots, plot => Assert.Null(PlantsOf(player, plot).Plants.Mesh));

            yield return player.OpenTools(plots[0]);
            yield return player.TakeTool(Wheat);
            yield return player.Until(() => player.Screen<FarmingActionPanelView>().CropInfoPanel.SceneObject.IsActive, seconds: 2);
            yield return player.Wait(0.3f);
            yield return player.Picture("farm-seeds");
            foreach (var plot in plots[..3])
                yield return player.MoveToolTo(plot);
            yield return player.Wait(0.2f);
            yield return player.Picture("farm-sowing");
            yield return player.DropTool();
            yield return player.UntilClosed<FarmingActionPanelView>();
            // The tool may brush a neighbour on its way, so the plots really sown are counted. The
            // cost is checked against that count, and the three targets must be among them.
            var sown = plots.FindAll(plot => StateOf(player, plot) == FarmPlotState.Producing);
            Assert.Equal(coins - sown.Count, player.AmountOf(SoftCurrency));
            Assert.Superset(plots[..3].ToHashSet(), sown.ToHashSet());

            // The meshes are awaited in their order of growth. Starting late would miss an early
            // step, and its wait would run out after 12 seconds.
            var plants = PlantsOf(player, plots[0]);
            foreach (var step in plants.CropSettings!.GrowingMeshes)
                yield return player.Until(() => plants.Plants.Mesh == step, seconds: 12);
            yield return player.Picture("farm-growing");

            yield return player.Restart(away: TimeSpan.FromMinutes(1));
            yield return player.Wait(0.5f);
            // The view is fetched again, since the one held from before the restart belongs to the
            // earlier session.
            plants = PlantsOf(player, plots[0]);
            Assert.Same(plants.CropSettings!.FullGrownMesh, plants.Plants.Mesh);
            yield return player.Sweep(None, plots[..3]);
            // Three plots add 6 to the earlier 12. More is accepted, because a neighbour may have
            // been sown and reaped as well.
            Assert.True(player.AmountOf(Wheat) >= wheat + 18);
        }
    }

    [Fact]
    public void A_sweep_that_is_over_within_one_frame_skips_no_plot()
    {
        Player.Play(Script, Having(coins: 0));

        // MoveNext advances the moves by hand instead of yielding them, so no frame passes between
        // the four corners. Plots 1 and 4 are never a target and are harvested just because they
        // lie on the line between two corners.
        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            yield return player.OpenTools(plots[0]);
            yield return player.TakeTool(None);
            // The tool only passes the middle of each row.
            foreach (var corner in new[] { 0, 2, 3, 5 })
                player.MoveToolTo(plots[corner], frames: 0).MoveNext();
            yield return player.DropTool();
            yield return player.UntilClosed<FarmingActionPanelView>();
            Assert.All(plots, plot => Assert.Equal(FarmPlotState.Empty, StateOf(player, plot)));
        }
    }

    [Fact]
    public void No_seed_falls_after_escape()
    {
        Player.Play(Script, Having(coins: 20));

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            yield return player.Sweep(None, plots);
            yield return player.OpenTools(plots[0]);
            yield return player.TakeTool(Wheat);
            yield return player.MoveToolTo(plots[0]);
            yield return player.Wait(0.3f);
            // Escape is hit while the tool is still held over the first plot. The moves after it
            // must sow nothing, although the coins would pay for all plots.
            player.Robot.Hit(KeyCode.Escape);
            foreach (var plot in plots[1..])
                yield return player.MoveToolTo(plot, frames: 1);
            yield return player.DropTool();
            yield return player.UntilClosed<FarmingActionPanelView>();
            yield return player.Wait(0.5f);
            Assert.Equal([plots[0]], plots.Where(plot => StateOf(player, plot) == FarmPlotState.Producing));

            // A new sweep must still work, which shows that the escape ended one action and left
            // no lasting block.
            yield return player.Sweep(Wheat, plots[1..]);
            Assert.All(plots, plot => Assert.Equal(FarmPlotState.Producing, StateOf(player, plot)));
        }
    }

    [Fact]
    public void A_plot_counts_that_is_crossed_before_the_clicked_one()
    {
        Player.Play(Script, Having(coins: 10));

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            yield return player.Sweep(None, plots);
            // The tools open at plot 4, but the hand goes to plot 2 first and returns over 3 and
            // 4. Plots 0 and 1 are left out of the check, as the path makes no promise about them.
            yield return player.OpenTools(plots[4]);
            yield return player.Wait(0.5f);
            yield return player.TakeTool(Wheat);
            yield return player.MoveToolTo(plots[2], frames: 20);
            foreach (var plot in plots[3..])
                yield return player.MoveToolTo(plot);
            yield return player.DropTool();
            yield return player.UntilClosed<FarmingActionPanelView>();
            Assert.All(plots[2..], plot => Assert.Equal(FarmPlotState.Producing, StateOf(player, plot)));
        }
    }

    [Fact]
    public void A_plot_at_the_foot_of_an_upright_window_is_sown_once_the_panels_have_made_way()
    {
        Player.Play(Script, Having(coins: 10) with { Level = 18 });

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            yield return player.Sweep(None, plots);
            player.Robot.Resize(720, 1280);
            yield return player.Wait(0.5f);
            yield return player.OpenTools(plots[1]);
            var field = player.ObjectOf(plots[1]).Transform.Position;
            // Moves the view away from the plot in steps of one along X and Z until it lies 60
            // units or less above the lower edge, where the panels would cover it.
            for (var up = field; player.PlaceOf(field).Y > 60; up += new Vector3(1, 0, 1))
                yield return player.LookAt(up);
            yield return player.TakeTool(Wheat);
            player.Robot.Move(360, 640);
            yield return player.Wait(0.5f);
            // With the tool in the middle of the window, the assignment panel must have slid out
            // past the right edge before the plot is approached.
            Assert.True(Player.PlaceOf(player.Screen<FarmingActionPanelView>().NpcGachaAssignmentPanel.SceneObject).X > Window.Size.X);
            yield return player.MoveToolTo(plots[1]);
            yield return player.DropTool();
            yield return player.Wait(0.5f);
            Assert.Equal(FarmPlotState.Producing, StateOf(player, plots[1]));
        }
    }

    [Fact]
    public void Sowing_ends_with_a_notice_when_the_coins_run_out_and_never_asks_for_more_than_there_is()
    {
        Player.Play(Script, Having(coins: 2));

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            var notices = new List<string>();
            // Subscribed before the first sweep, so the final comparison covers the notices of the
            // whole run.
            player.Services.MessageHub.Subscribe<ShowNotificationTextEvent>(notice => notices.Add(notice.Text), player);
            yield return player.Sweep(None, plots);
            yield return player.OpenTools(plots[0]);
            yield return player.TakeTool(Wheat);
            foreach (var plot in plots)
                player.MoveToolTo(plot, frames: 0).MoveNext();
            // The panel has to close while the tool is still in the hand: running out of coins
            // ends the action, not the release.
            yield return player.UntilClosed<FarmingActionPanelView>();
            yield return player.DropTool();
            // Two coins pay for two of the six plots. The four refused ones together may cause a
            // single notice.
            Assert.Equal(2, plots.Count(plot => StateOf(player, plot) == FarmPlotState.Producing));
            Assert.Equal([Loca.GetText("General.NotEnoughSoftCurrency")], notices);
        }
    }

    [Fact]
    public void The_panel_follows_the_clicked_plot_and_goes_on_escape_or_a_click_on_bare_ground()
    {
        Player.Play(Script, Having(coins: 5));

        static IEnumerator Script(Player player)
        {
            var plots = PlotsOf(player);
            // Harvests plot 5 directly, so that one empty plot stands beside five ripe ones. The
            // ids stay usable after the restart, unlike the views.
            player.Publish(new ZoneCollectAction { Id = plots[5], ZoneType = FarmPlot });
            yield return player.Restart();
            var farming = player.Services.CropFarmingState;

            // A tool that doesn't touch any plot does nothing, and the mode stays active.
            yield return player.OpenTools(plots[3]);
            yield return player.TakeTool(None);
            yield return player.DropTool();
            yield return player.Wait(0.5f);
            Assert.All(plots[..5], plot => Assert.Equal(FarmPlotState.Completed, StateOf(player, plot)));
            Assert.True(farming.Active);

            // The offset clicks another spot of the empty plot. The panel must follow and hide the
            // harvest tool, as there is nothing to reap.
            yield return player.Click(player.PlaceOf(player.ObjectOf(plots[5]).Transform.Position + new Vector3(-0.3f, 0.1f, 0.7f)));
            yield return player.Until(() => !player.Screen<FarmingActionPanelView>().HarvestViewItem.ActiveSelf, seconds: 1);
            player.Robot.Hit(KeyCode.Escape);
            yield return player.Until(() => !farming.Active, seconds: 1);

            yield return player.OpenTools(plots[0]);
            // Far enough from plot 3 to hit bare ground, which must end the mode like escape does.
            yield return player.Click(player.PlaceOf(player.ObjectOf(plots[3]).Transform.Position + new Vector3(2.5f, 0, 2)));
            yield return player.UntilClosed<FarmingActionPanelView>();
            Assert.False(farming.Active);
        }
    }

    private static PlaySetup Having(int coins) => new() { AfterQuest = "Ledger", NewGame = game => game.Player.SoftCurrency = coins };

    /// <summary>Returns the plots in the order of a hand's movement: along the near row and back along the far one.</summary>
    private static List<EntityId> PlotsOf(Player player)
    {
        // Z is rounded so that small differences don't tear a row apart. Sorting gives A B C, D E
        // F; reversing the last three gives A B C F E D, so index 3 lies next to index 2. Fewer
        // than six plots would throw.
        var plots = player.EntitiesOf(FarmPlot).OrderBy(plot => MathF.Round(Place(plot).Z)).ThenBy(plot => Place(plot).X).ToList();
        plots.Reverse(3, 3);
        return plots;

        Vector3 Place(EntityId plot) => player.ObjectOf(plot).Transform.Position;
    }

    /// <summary>
    /// The state is worked out for the current game time, so a plot can ripen between two calls
    /// without any action.
    /// </summary>
    private static FarmPlotState StateOf(Player player, EntityId plot) =>
        player.Services.ZoneInfoService.Stage.FarmPlot.GetInfo(plot, player.Services.TimeService.GetDateTimeNow()).State;

    /// <summary>
    /// Needs a plot whose view is loaded; otherwise the lookup fails here and not in the caller.
    /// </summary>
    private static FarmPlotCropRenderView PlantsOf(Player player, EntityId plot) =>
        player.ObjectOf(plot).LoadedView!.GetInChildren<FarmPlotCropRenderView>()!;
}
