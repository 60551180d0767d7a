/*
 * Checks how bushes and trees are cleared for energy: a first click selects an object and shows
 * prices on it and its neighbours, a second click pays. The scripts find their target by type or
 * by its place in the window, act through the player harness and then compare balances, entities
 * and prices. Priced is the shared view of which objects carry an energy price, and its order
 * matters to the first two tests. The layout test measures the panels in window pixels through its
 * local AreaOf.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public class ClearingTests
{
    [Fact]
    public void A_bush_shows_its_price_a_second_click_clears_it_and_the_selection_moves_on_to_a_neighbour()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var bush = player.NearestOf(ZoneArchetype.Collectable).First(id => player.TypeOf(id) == CommonBushMedium001);
            var energy = player.AmountOf(Energy);
            var twigs = player.AmountOf(DryTwigs);
            yield return player.Click(bush);
            yield return player.Wait(1);
            yield return player.Picture("clearing-price");
            // The clicked bush must come first, followed by two neighbours. Later steps rely on
            // that order when they take priced[1..] as the neighbours.
            var priced = Priced(player);
            Assert.Equal(3, priced.Count);
            Assert.Equal(bush, priced[0]);
            Assert.Contains(bush, player.Entities);

            yield return player.Click(bush);
            yield return player.Until(() => !player.Entities.Contains(bush), seconds: 8);
            yield return player.Wait(0.1f);
            yield return player.Picture("clearing-done");
            // Clearing costs 3 energy and yields 3 twigs: 20 energy and 5 twigs become 17 and 8.
            Assert.Equal((energy - 3, twigs + 3), (player.AmountOf(Energy), player.AmountOf(DryTwigs)));
            // The selection may land on either neighbour, but the prices left over must be the
            // same two in the same order, with no further neighbours added.
            Assert.Contains(player.Services.WorldObjectSelectionService.GetSelectedObject(), priced[1..]);
            Assert.Equal(priced[1..], Priced(player));

            player.Services.WorldObjectSelectionService.DeselectGameWorldObject();
            yield return player.Until(() => Priced(player).Count == 0, seconds: 0.2f);
        }
    }

    [Fact]
    public void A_click_on_a_neighbours_price_selects_it_and_leaves_the_other_prices()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Click(player.NearestOf(ZoneArchetype.Collectable).First(id => player.TypeOf(id) == CommonBushMedium001));
            yield return player.Wait(0.7f);
            var priced = Priced(player);
            var neighbour = priced[1];
            // The first click on the neighbour's bubble just moves the selection, and the second
            // pays. The bush is therefore expected to vanish after the loop, not within it.
            for (var click = 0; click < 2; click++)
            {
                yield return player.Click(((BubbleCostOverlayItemView)player.BubbleOf(neighbour, GameWorldOverlayType.EnergyCost)!).Button);
                yield return player.Wait(0.4f);
                yield return player.Picture($"clearing-neighbour-{click}");
                // Both lists are sorted because selecting the neighbour may change the order,
                // while the set of priced objects has to stay the same.
                if (click == 0)
                    Assert.Equal(priced.Order(), Priced(player).Order());
            }

            yield return player.Until(() => !player.Entities.Contains(neighbour), seconds: 8);
        }
    }

    [Fact]
    public void The_name_stands_beside_a_bush_that_it_would_cover_and_leaves_the_window_with_it()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill", Level = 10 });

        static IEnumerator Script(Player player)
        {
            // A small target area around the middle of a window 1280 wide, where a bush stands so
            // low that the name panel would cover it.
            var usual = new Rect(600, 110, 80, 50);
            var bush = default(EntityId);
            // Dropping the height keeps the view moving along the ground, and normalizing makes
            // each step of way one world unit.
            var ahead = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Forward with { Y = 0 };
            // Looks at points 6 to 15 units beyond each object, nearest object first, so that the
            // object itself slides down the window. Once one fits, IsValid stops the inner loop
            // for the remaining objects too, and the camera stays where the match was found. With
            // no match, bush keeps its default and the lookups below have nothing to work on.
            foreach (var id in player.NearestOf(ZoneArchetype.Collectable))
            {
                for (var way = 6f; way < 16 && !bush.IsValid; way++)
                {
                    yield return player.LookAt(player.ObjectOf(id).Transform.Position + Vector3.Normalize(ahead) * way);
                    // The place alone isn't enough: something may stand in front of the bush, and
                    // the script has to click it.
                    if (usual.Contains(player.PlaceOf(player.ObjectOf(id).Transform.Position)) && player.CanClick(id))
                        bush = id;
                }
            }

            var place = player.ObjectOf(bush).Transform.Position;
            yield return player.Click(bush);
            yield return player.Wait(0.6f);
            yield return player.Picture("clearing-low");
            var name = player.Screen<CollectableInfoPanelView>().PanelImage.SceneObject;
            var price = player.BubbleOf(bush, GameWorldOverlayType.EnergyCost)!.Content!.SceneObject;
            Assert.False(AreaOf(name).Overlaps(AreaOf(price)));
            Assert.False(AreaOf(name).Contains(player.PlaceOf(place)));

            // The upright window is narrower and taller, so the bush is moved down again, one unit
            // per step, until it is at most 200 pixels up. The panel must then fit a width of 720
            // and keep clear of the dock's slots.
            player.Robot.Resize(720, 1280);
            yield return player.Wait(0.3f);
            for (var way = 0f; player.PlaceOf(place).Y > 200; way++)
                yield return player.LookAt(place + Vector3.Normalize(ahead) * way);
            yield return player.Picture("clearing-low-upright");
            Assert.True(AreaOf(name) is { Min.X: >= 0, Max.X: <= 720 }, $"The name leaves the window: {AreaOf(name)}");
            Assert.All(player.Services.HudDock.Slots, slot => Assert.False(AreaOf(slot.SceneObject).Overlaps(AreaOf(name))));
            player.Robot.Resize(1280, 720);
            yield return player.Wait(0.3f);

            // Dragging the view carries the bush out of the window, and the panel has to be hidden
            // along with it.
            yield return player.Drag(new Vector2(500, 500), new Vector2(500, 250));
            yield return player.Wait(0.3f);
            Assert.False(name.IsActive);
        }

        // Takes the two corners from local to world to window pixels, so that elements with
        // different parents and scales can be compared with each other and with PlaceOf. The
        // element has to sit below a UiCanvas.
        static Rect AreaOf(SceneObject element)
        {
            var place = (Rectangle)element.Transform;
            var canvas = element.GetInParents<UiCanvas>();
            return Rect.FromCorners(
                canvas.ToPixel(place.ToWorldPoint(new(place.Rect.Min, 0))), canvas.ToPixel(place.ToWorldPoint(new(place.Rect.Max, 0))));
        }
    }

    [Fact]
    public void At_the_windows_edge_the_price_comes_inside_and_a_second_click_on_the_same_spot_pays_it()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var bush = player.NearestOf(ZoneArchetype.Collectable).First(id => player.TypeOf(id) == CommonBushMedium001);
            var place = player.ObjectOf(bush).Transform.Position;
            var right = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Right;
            // Shifts the view right in half units until the bush is within 12 pixels of the left
            // edge. The limit of 40 units, 80 steps, ends the loop should it never get there.
            for (var way = 0f; player.PlaceOf(place).X > 12 && way < 40; way += 0.5f)
                yield return player.LookAt(place + right * way);
            var energy = player.AmountOf(Energy);
            // The pixel is found once and used for both clicks. The price has moved inward by the
            // second, and whatever lies under the pointer then must still lead to payment.
            var pixel = player.FindPixelOf(player.ObjectOf(bush))!.Value;
            yield return player.Click(pixel);
            yield return player.Wait(1);
            yield return player.Picture("clearing-at-the-edge");
            var price = player.BubbleOf(bush, GameWorldOverlayType.EnergyCost)!.Content!;
            Assert.InRange(Player.PlaceOf(price.SceneObject).X, 20, 40);

            yield return player.Click(pixel);
            yield return player.Until(() => !player.Entities.Contains(bush), seconds: 12);
            Assert.Equal(energy - 3, player.AmountOf(Energy));
        }
    }

    [Fact]
    public void The_last_energy_goes_into_a_tree_which_is_that_much_cheaper_later()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var tree = player.NearestOf(ZoneArchetype.Collectable).First(id => player.TypeOf(id) == AshTreeSmall);
            var energy = player.Services.EnergyViewService;
            var ranOut = 0;
            var price = energy.GetRemainingEnergyInvestment(tree);
            player.Services.MessageHub.Subscribe<ZoneEnergyIsZeroEvent>(_ => ranOut++, player);
            // Leaves one energy less than the tree costs. With 30 energy and a price of 5, it
            // deducts 30 - 4 = 26 and leaves 4, all of which go into the tree, so 1 remains to be
            // paid.
            player.Arrange(
                game => game.ItemLogic.Deduct(new ZoneIntData(Energy, player.AmountOf(Energy) - (price - 1)), useHardCurrency: false));
            yield return player.Clear(tree);
            yield return player.Until(() => ranOut > 0, seconds: 8);
            Assert.Equal((0, 1), (player.AmountOf(Energy), energy.GetRemainingEnergyInvestment(tree)));

            // The absence has to bring back the single energy still owed. Ending at 0 with the
            // tree gone shows that the earlier investment was kept and that one unit was enough.
            yield return player.Restart(away: TimeSpan.FromSeconds(90));
            yield return player.Clear(tree);
            yield return player.Until(() => !player.Entities.Contains(tree), seconds: 8);
            yield return player.Wait(0.55f);
            yield return player.Picture("clearing-tree");
            Assert.Equal(0, player.AmountOf(Energy));
        }
    }

    /// <summary>
    /// Two presses of Escape have separate effects: the first may remove the prices but not open
    /// the quit dialog, which is left to the second.
    /// </summary>
    [Fact]
    public void Escape_takes_the_prices_back_before_it_asks_whether_to_quit()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Click(player.NearestOf(ZoneArchetype.Collectable).First(id => player.TypeOf(id) == CommonBushMedium001));
            yield return player.Wait(0.7f);
            Assert.NotEmpty(Priced(player));
            yield return player.Escape();
            Assert.Empty(Priced(player));
            Assert.False(player.IsOpen<ExitGameView>());
            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
        }
    }

    /// <summary>
    /// Skips entries flagged Unregister, as these are being taken down and would count as prices
    /// still shown. The service's order is passed on unchanged, which callers depend on when they
    /// index the list.
    /// </summary>
    private static List<EntityId> Priced(Player player) =>
    [
        .. player.Services.GameWorldOverlayService.GetOverlayEntities()
            .Where(static entry => !entry.Unregister && entry.Id.OverlayType == GameWorldOverlayType.EnergyCost)
            .Select(static entry => entry.Id.EntityId),
    ];
}
