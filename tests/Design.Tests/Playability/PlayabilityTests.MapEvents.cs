/*
 * Checks the tile hunt and the corn maze for dead ends that a player couldn't get out of. The
 * first test compares numbers in the design, the second plays through the mazes in the shared
 * game, and the third searches the boards as plain grids without a simulation. The maze test
 * changes the fog of that shared game, so it counts what is seen afresh for each maze.
 */
using Modules.ZoneSimulation.Logic;
using static Modules.ZoneSimulation.Config.ZoneTileEventTileType;

namespace Pallmere.Design.Tests;

public sealed partial class PlayabilityTests
{
    [Fact]
    public void The_map_events_can_be_joined_and_their_shops_can_be_renewed()
    {
        // Both events go through the same checks as tuples, since their configs are read from
        // different tables.
        var tiles = Design.TileEvents.Get(DesignIds.Of("TruffleHunt"));
        var mazes = Design.MazeEvents.Get(DesignIds.Of("CornMaze"));

        Assert.All(
            [
                (tiles.InitialEventCurrency, tiles.ShopOffers, tiles.ShopOffersAmount, tiles.ShopGoal),
                (mazes.InitialEventCurrency, mazes.ShopOffers, mazes.ShopOffersAmount, mazes.ShopGoal),
            ],
            rules =>
            {
                Assert.True(rules.InitialEventCurrency >= 1);
                // With 3 offers in a cycle the pool needs 6, so that 3 remain when the last 3 are
                // left out.
                Assert.True(rules.ShopOffers.Count >= 2 * rules.ShopOffersAmount, "A new cycle repeats no offer of the last.");
                Assert.Contains(Design.Fragments.Get(rules.ShopGoal).Building, TypesOf(ZoneArchetype.LimitedProductionBuildingType));
                Assert.Contains(rules.ShopOffers.SelectMany(offer => offer.Offer), goods => goods.ZoneType == rules.ShopGoal);
            });
        // With 5 stages and an offset of 3, two stages remain to cycle through, so the next maze
        // differs from the one just finished.
        Assert.True(mazes.StageList.Count - mazes.StageCyclingIndexOffset >= 2, "A finished maze is closed while the player stands in it.");
    }

    [Fact]
    public void Each_cut_through_a_maze_opens_no_more_than_what_lies_behind_it_and_the_last_one_the_rest()
    {
        foreach (var maze in Design.MazeEvents.Get(DesignIds.Of("CornMaze")).StageList)
        {
            var fog = _game.Simulation.UnveilLogic;
            var areas = Design.GetStageConfig(maze).StageUnveilGroups;
            var all = areas.Sum(area => area.Cells!.Count);
            var seen = CountSeen();
            // The division rounds down: of 100 cells at most 33 may be seen at the start, and at
            // least one must be.
            Assert.InRange(seen, 1, all / 3);
            // The query runs again after each cut, because the removed corn has to drop out of it.
            // The loop ends when no ripe corn with a location is left in this maze.
            while (_game.Simulation.EntityQuery.GetAll(Has.LocationState, maze, RipeCorn).FirstOrDefault() is { IsValid: true } corn)
            {
                _game.Execute(new SetUpAction(_ => fog.RemoveEntity(corn)));
                Assert.InRange(CountSeen() - seen, 0, all / 3);
                seen = CountSeen();
            }

            // Cells still hidden now could never be reached, as there is no corn left to cut.
            Assert.Equal(all, seen);

            int CountSeen() => areas.Where(area => fog.IsGroupUnveiled(area.Id)).Sum(area => area.Cells!.Count);
        }
    }

    [Fact]
    public void On_every_board_energy_alone_leads_from_the_start_to_the_gate()
    {
        var slices = Design.TileEvents.Get(DesignIds.Of("TruffleHunt")).Slices.ConvertAll(Design.TileEventSlices.Get);

        // Takes each ordered choice of four slices, repeats included, so 5 slices would make 625
        // boards.
        Assert.All(from a in slices from b in slices from c in slices from d in slices select new[] { a, b, c, d }, board =>
        {
            // Cells are numbered column by column: a step of 1 stays in the column and a step of
            // the height changes it. This needs slices of equal height.
            var height = board[0].CellCountY;
            var cells = board.SelectMany(slice => slice.Cells).ToArray();
            var start = Assert.Single(board[0].Cells.Index(), cell => cell.Item == MapStart).Index;
            // The gate's index in its own slice is shifted by the cells before that slice. With
            // four slices of 20 cells and a gate at 7, it is 80 - 20 + 7 = 67.
            var gate = cells.Length - board[^1].Cells.Length + Assert.Single(board[^1].Cells.Index(), cell => cell.Item == MapEnd).Index;
            var reached = new HashSet<int>();
            Walk(start);
            Assert.Contains(gate, reached);

            void Walk(int at)
            {
                // Add returns false for a cell that was reached before, which keeps the recursion
                // from running in circles.
                if (at < 0 || at >= cells.Length || cells[at] is DifficultObstacle or HardBlock || !reached.Add(at))
                    return;
                Walk(at - height);
                Walk(at + height);
                // At the edge of a column the walk is sent to its own cell, which returns at once.
                // With a height of 5, cell 10 must not lead to 9, which lies in the column before.
                Walk(at % height > 0 ? at - 1 : at);
                Walk(at % height < height - 1 ? at + 1 : at);
            }
        });
    }
}
