/*
 * Drives the profile screen as a player would and compares what the figure in the window and the
 * farmer in the world are wearing. The scripts share four helpers: Open and Close bracket a visit,
 * Choose clicks an entry in one of the lists, and WornIn reads the look back from whatever object
 * holds the character. A tab has to be clicked before Choose can find that tab's entries. The last
 * test needs no running game and checks only the sorting of the lists.
 */
namespace Pallmere.Play.Tests;

public class ProfileTests
{
    [Fact]
    public void The_player_turns_and_dresses_the_figure_and_the_farmer_wears_it_at_once_and_after_a_restart()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            var screen = player.Screen<ProfileScreenView>();
            yield return player.Picture("profile");
            var figure = screen.PlayerVisualization.FemalePlayer.Transform;
            var middle = Player.PlaceOf(screen.PlayerVisualization.SceneObject);
            var before = figure.LocalRotation;
            yield return player.Click(screen.RotateLeftButton);
            // One click turns the figure by 10 degrees, with 0.1 allowed for rounding.
            Assert.Equal(10, Rotation.Angle(before, figure.LocalRotation), 0.1f);
            yield return player.Drag(middle, middle + new Vector2(60, 0));
            // The angle is still measured from the start, before the button was clicked. The range
            // is wide because only a clear turn by the drag matters, not its exact size.
            Assert.InRange(Rotation.Angle(before, figure.LocalRotation), 20, 120);

            yield return player.Click(screen.MaleButton);
            yield return Choose(player, screen.CustomizationItemsListView, Key.HairStyleCurls);
            yield return Choose(player, screen.ColorsListView, Key.HairColorBlack);
            yield return player.Click(screen.TabSkinTone);
            yield return Choose(player, screen.ColorsListView, Key.SkinTone04);
            yield return player.Click(screen.TabFace);
            yield return Choose(player, screen.CustomizationItemsListView, Key.FaceFestive);
            yield return player.Picture("profile-face");
            yield return player.Click(screen.TabOutfit);
            yield return Choose(player, screen.CustomizationItemsListView, Key.OutfitJumper);
            yield return player.Picture("profile-outfit");
            yield return Close(player);

            // Names every part chosen above, so one comparison shows that changing tabs lost none
            // of the earlier choices.
            var chosen = new ZonePlayerCustomizationState
            {
                IsFemale = false, HairStyle = Key.HairStyleCurls, HairColor = Key.HairColorBlack, SkinTone = Key.SkinTone04,
                Face = Key.FaceFestive, Outfit = Key.OutfitJumper,
            };
            Assert.Equal(chosen, WornIn(player.Farmer));
            // A goal more than 1.5 away cannot already satisfy the 0.2 limit below, so the farmer
            // really has to walk there in the new look.
            var goal = player.OpenGround().First(place => Vector3.Distance(place, player.FarmerPlace) > 1.5f);
            yield return player.ClickGround(goal);
            yield return player.Until(() => Vector3.Distance(goal, player.FarmerPlace) < 0.2f, 5);
            yield return player.Picture("profile-worn");
            yield return player.Restart();
            Assert.Equal(chosen, WornIn(player.Farmer));
        }
    }

    [Fact]
    public void A_locked_outfit_is_worn_only_while_it_is_held_and_an_undone_change_is_no_action()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Counts the change actions published during the whole visit; the check at the end,
            // after closing, expects none.
            var actions = 0;
            var notices = player.Listen<ShowNotificationTextEvent>();
            player.Services.MessageHub.Subscribe<ZoneCharacterChangeCustomizationAction>(_ => actions++, player);
            yield return Open(player);
            var screen = player.Screen<ProfileScreenView>();
            var list = screen.CustomizationItemsListView;
            var figure = screen.PlayerVisualization.SceneObject;
            yield return player.Click(screen.TabOutfit);
            yield return player.Robot.Frames(2);
            // The last entry in the list is expected to be the locked one; the next line makes
            // sure of it before the test relies on it.
            var locked = Assert.IsType<CustomizationItemView>(list.CustomizationItemsPool.SpawnedItems[^1]);
            Assert.Equal((Key.OutfitSummer2022, true), (locked.ItemData.Key, locked.Lock.IsActive));

            yield return player.Wait(0.3f);
            var place = Player.PlaceOf(locked.SceneObject);
            // Pressed without a release, so the button stays held across the following frames and
            // the outfit is tried on.
            player.Robot.Press(place.X, place.Y);
            yield return player.Robot.Frames(2);
            Assert.Equal(Key.OutfitSummer2022, WornIn(figure).Outfit);
            yield return player.Wait(1);
            player.Robot.Release(place.X, place.Y);
            yield return player.Robot.Frames(2);
            // Letting go brings back the standard outfit. The long hold must not count as a click
            // either, so no notice has appeared yet.
            Assert.Equal(Key.OutfitStandard, WornIn(figure).Outfit);
            Assert.Empty(notices);
            // A short click on the same entry, unlike the hold, gives the notice that the outfit
            // is locked, and gives it once.
            yield return player.Click(locked.Button);
            yield return player.Wait(0.5f);
            yield return player.Picture("profile-locked");
            Assert.Equal([Loca.GetText("ui.profile.locked")], notices.Select(notice => notice.Text));

            // Apron and back to standard leaves the look as it was on opening, so closing the
            // screen must publish no change.
            yield return Choose(player, list, Key.OutfitApron);
            yield return Choose(player, list, Key.OutfitStandard);
            yield return Close(player);
            Assert.Equal(0, actions);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_look_is_kept_though_the_window_closes_before_the_screen(bool isOnline)
    {
        if (isOnline)
            Player.PlayOnline(Script);
        else
            Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return Open(player);
            yield return player.Click(player.Screen<ProfileScreenView>().TabOutfit);
            yield return Choose(player, player.Screen<ProfileScreenView>().CustomizationItemsListView, Key.OutfitApron);
            // Restarts without calling Close, so the apron is kept only if the choice doesn't
            // depend on the screen being closed first.
            yield return player.Restart();
            Assert.Equal(Key.OutfitApron, WornIn(player.Farmer).Outfit);
        }
    }

    [Fact]
    public void Owned_looks_come_first_then_those_on_sale()
    {
        // Given in exactly the reverse of the wanted order: standard, apron, the locked outfit
        // with an offer, then the locked one without. The two owned outfits are swapped as well,
        // so a sort that left equals in their given order would fail.
        CustomizationItemData[] items =
        [
            new(Key.OutfitJumper, IsLocked: true), new(Key.OutfitSummer2022, true, new ZoneEventMerchantOfferItemConfig()),
            new(Key.OutfitApron, false), new(Key.OutfitStandard, false),
        ];
        Assert.Equal(items.Reverse(), ProfileScreenView.InOrder(items));
    }

    /// <summary>
    /// Fails unless the holder has exactly one customization view beneath it, so the look can't be
    /// read from the wrong figure. It serves for the farmer and for the profile's figure alike.
    /// </summary>
    private static ZonePlayerCustomizationState WornIn(SceneObject holder) =>
        Assert.Single(holder.GetAllInChildren<CharacterCustomizationView>()).GetCurrentCustomization();

    private static IEnumerator Open(Player player)
    {
        // Opens the screen by message instead of through a HUD button, so these tests don't depend
        // on the HUD's layout.
        player.Services.MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(ProfileScreenView))));
        yield return player.UntilOpen<ProfileScreenView>();
        yield return player.Wait(1);
    }

    /// <summary>
    /// The key must be among the entries the list holds at that moment. The pause lets the choice
    /// take effect before the next step.
    /// </summary>
    private static IEnumerator Choose(Player player, CustomizationItemsListView list, Key key)
    {
        yield return player.Click(list.Items[key].Button);
        yield return player.Wait(0.7f);
    }

    private static IEnumerator Close(Player player)
    {
        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilClosed<ProfileScreenView>();
        yield return player.Wait(0.5f);
    }
}
