/*
 * Plays the lantern puzzle by clicking in the world. Solve turns each lantern until it reaches
 * state 0 and checks that the boardwalk can then be walked on, also after a restart. Tired tries
 * to turn a lantern without enough energy or goods, and Free turns one that costs nothing. The
 * last two change the price in the design while the game runs, and all of them read the result
 * from the puzzle state of the stage.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public sealed class LanternTests
{
    [Fact]
    public void Lanterns_are_turned_until_all_shine_and_the_boardwalk_opens() => Player.Play(Solve, new PlaySetup { Level = 13 });

    [Fact]
    public void A_lantern_does_not_turn_without_the_energy_or_the_goods_for_it() => Player.Play(Tired, new PlaySetup { Level = 13 });

    [Fact]
    public void A_free_lantern_turns_once_for_each_click() => Player.Play(Free, new PlaySetup { Level = 13 });

    private static IZoneWorldPuzzleInfo Puzzles(Player player) => player.Services.ZoneInfoService.Stage.WorldPuzzle;

    private static IEnumerator Solve(Player player)
    {
        yield return player.Visit(FenLantern);
        var puzzle = player.Services.ZoneInfoService.GameDesign.WorldPuzzles.Single(
            x => x.Pieces.Exists(piece => piece.Id == player.Visited));
        // The last piece of the puzzle is the boardwalk, and all the pieces before it are
        // lanterns. Both ranges depend on this order.
        var lanterns = puzzle.Pieces[..^1];
        var boardwalk = puzzle.Pieces[^1].Id;
        yield return player.Uncover(boardwalk);
        Assert.False(CanBeCrossed());

        foreach (var lantern in lanterns)
        {
            yield return player.Uncover(lantern.Id);
            yield return player.Click(lantern.Id);
            yield return player.Wait(0.5f);
            // The price has been accepted, so each click turns the lantern.
            for (var state = lantern.InitialState; state < 4; state++)
            {
                // States run from 0 to 3 and then start again. A lantern that begins at 1 is
                // clicked three times, 1 to 2 to 3 to 0.
                var energy = player.AmountOf(Energy);
                yield return player.Click(lantern.Id);
                yield return player.Wait(1);
                Assert.Equal(energy - 2, player.AmountOf(Energy));
            }

            Assert.Equal(0, Puzzles(player).GetPuzzlePieceState(lantern.Id));
            // Restarting after the first lantern shows that a partly solved puzzle is saved,
            // because the boardwalk opens later without that lantern being turned again.
            if (lantern.Id == lanterns[0].Id)
                yield return player.Restart();
        }

        yield return player.Wait(3);
        yield return player.LookAt(player.ObjectOf(boardwalk).Transform.Position);
        yield return player.Picture("lanterns-solved");
        Assert.True(CanBeCrossed());
        yield return player.Restart();
        yield return player.Wait(1.5f);
        Assert.True(CanBeCrossed());

        // The boardwalk can be crossed when the navigation mesh has a point within 0.3 of its
        // position.
        bool CanBeCrossed() => AiUtils.FindPositionOnNavMesh(player.ObjectOf(boardwalk).Transform.Position, 0.3f, out _);
    }

    private static IEnumerator Tired(Player player)
    {
        yield return player.Visit(FenLantern);
        var state = Puzzles(player).GetPuzzlePieceState(player.Visited);
        var notices = player.Listen<ShowNotificationTextEvent>();
        // Leaves one energy, which is less than the two that a turn costs.
        player.Arrange(game => game.EnergyLogic.DeductEnergy(player.AmountOf(Energy) - 1));
        yield return player.Click(player.Visited);
        yield return player.Wait(0.5f);
        yield return player.Picture("lanterns-dark");
        yield return player.Click(
            ((WorldPuzzlePieceOverlayItemView)player.BubbleOf(player.Visited, GameWorldOverlayType.WorldPuzzlePiece)!).Button);
        yield return player.Wait(0.5f);
        Assert.Contains(notices, notice => notice.Text == "You don't have enough energy.");
        yield return player.Escape();
        yield return player.UntilMainHud();

        // The two goods are refused in different ways: a lack of pumpkins gives only a notice,
        // while a lack of peas opens the popup where they can be bought.
        yield return TurnAtThePriceOf(Pumpkin);
        Assert.Equal(Loca.GetText("WorldPuzzlePiece.missingItem"), notices[^1].Text);
        yield return TurnAtThePriceOf(Peas);
        yield return player.UntilOpen<MissingResourcesPopUp>();
        // The popup has opened under the pointer, and Escape would close a tooltip there first.
        player.Robot.Move(10, 10);
        yield return player.Wait(0.5f);
        yield return player.Escape();
        // None of the three refused attempts may have turned the lantern.
        Assert.Equal(state, Puzzles(player).GetPuzzlePieceState(player.Visited));

        var diamonds = player.AmountOf(HardCurrency);
        yield return TurnAtThePriceOf(Peas);
        yield return player.BuyWhatIsMissing();
        // A turn from state 3 leads to 0, hence the remainder. No peas may be left, so the
        // purchase and the price cancel out.
        Assert.Equal(((state + 1) % 4, 0), (Puzzles(player).GetPuzzlePieceState(player.Visited), player.AmountOf(Peas)));
        Assert.True(player.AmountOf(HardCurrency) < diamonds);

        IEnumerator TurnAtThePriceOf(Key good)
        {
            player.Redesign(static design => design.WorldPuzzlePieces, FenLantern, piece => piece with { InteractionCost = new(good, 2) });
            // The first click on a lantern only opens its bubble, and the next one turns it. If
            // the bubble is still open, a click here would already be the turn.
            if (player.BubbleOf(player.Visited, GameWorldOverlayType.WorldPuzzlePiece) == null)
                yield return player.Click(player.Visited);
            yield return player.Wait(0.5f);
            yield return player.Click(player.Visited);
            yield return player.Wait(0.5f);
        }
    }

    private static IEnumerator Free(Player player)
    {
        yield return player.Visit(FenLantern);
        // Beginning at 1 or 2, one turn ends at 2 or 3. The expected state then needs no
        // remainder, and the lantern isn't yet at its solved state 0.
        var lantern = player.Services.ZoneInfoService.GameDesign.WorldPuzzles
            .Single(puzzle => puzzle.Pieces.Exists(piece => piece.Id == player.Visited))
            .Pieces[..^1].Find(static piece => piece.InitialState is 1 or 2);
        player.Redesign(static design => design.WorldPuzzlePieces, FenLantern, static piece => piece with { InteractionCost = default });
        yield return player.Uncover(lantern.Id);
        yield return player.Click(lantern.Id);
        // Long enough for a second turn to show if the single click were counted twice.
        yield return player.Wait(3);
        Assert.Equal(lantern.InitialState + 1, Puzzles(player).GetPuzzlePieceState(lantern.Id));
    }
}
