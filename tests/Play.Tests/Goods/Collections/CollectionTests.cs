/*
 * Completes a set of finds in a running game and hands it in. The script goes from the pop-up to
 * the shelves, checks the layout upright, leaves without claiming, and comes back through the
 * bubble over the barn to claim. The order matters: the bubble can only be seen while the set is
 * complete and not yet handed in.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Play.Tests;

public sealed class CollectionTests
{
    [Fact]
    public void The_last_find_of_a_set_leads_to_its_shelf_where_it_is_handed_in() =>
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill", Level = 11 });

    private static IEnumerator Script(Player player)
    {
        Assert.True(player.Zone.UnlockLogic.IsFeatureUnlocked(CollectionsBuilding));
        // All three finds are added in one go, straight to the item logic, and the pop-up follows
        // from that without a click.
        player.Arrange(game =>
            Array.ForEach([LostSpectacles, LostHat, LostKite], find => game.ItemLogic.Add(find, 1, ItemCollectContext.QuestReward)));
        yield return player.UntilOpen<CollectionCompleteView>();
        yield return player.Picture("collection-complete");
        yield return player.Click<CollectionCompleteView>("ExchangeButton");
        yield return player.UntilOpen<CollectionsView>();
        var screen = player.Screen<CollectionsView>();
        var diamonds = Amount(HardCurrency);
        // Only one set is complete, so the counter shows 1 and the shelf of another set can't be
        // claimed.
        Assert.Equal("1", screen.ReadyToCollectAmount.Text);
        Assert.False(screen.Shelves[ToyChest].ClaimButton.Interactable);
        yield return player.Wait(0.5f);
        yield return player.Picture("collections");

        // The coins could cover the title in an upright window, so that shape is tried here. The
        // size must be set back, as the rest is played in the wide window.
        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        yield return player.Picture("collections-upright");
        var title = screen.SceneObject.GetAllInChildren<Label>().First(static label => label.Text == "Finds");
        Assert.False(player.Services.HudDock.CoversPixel(Player.PlaceOf(title.SceneObject)), "The coins hide the title.");
        player.Robot.Resize(1280, 720);
        yield return player.Wait(1);

        yield return player.Escape();
        yield return player.UntilMainHud();
        var barn = player.EntitiesOf(Barn).Single();
        yield return player.LookAt(player.ObjectOf(barn).Transform.Position);
        yield return player.Wait(0.5f);
        Assert.NotNull(player.BubbleOf(barn, GameWorldOverlayService.GameWorldOverlayType.CollectionComplete));
        yield return player.Picture("collection-barn");
        yield return player.Open<CollectionsView>(barn);

        yield return player.Click(screen.Shelves[LostOnWalks].ClaimButton);
        // The claim pays 5 diamonds on top of the amount read before it, uses up the find and
        // brings the counter back to 0.
        Assert.Equal((diamonds + 5, 0, "0"), (Amount(HardCurrency), Amount(LostHat), screen.ReadyToCollectAmount.Text));
        Assert.False(screen.Shelves[LostOnWalks].ClaimButton.Interactable);
        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilOpen<QuestHUDButton>();
        Assert.Null(player.BubbleOf(barn, GameWorldOverlayService.GameWorldOverlayType.CollectionComplete));

        int Amount(Key type) => player.Zone.ItemLogic.GetAmount(type, Time.UtcNow);
    }
}
