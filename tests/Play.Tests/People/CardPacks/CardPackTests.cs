/*
 * Plays the card packs in the running game, from the shelf through opening and revealing to the
 * friends overview and the buddy on the HUD. Each test hands an iterator to Player.Play with a
 * setup that decides which packs are on offer. The longer scripts pass parts to UnlockWilma and
 * BuyPremium, which expect a certain screen to be open and leave the script on a known one.
 * Amounts and world state are noted before an action and compared after it. Some scripts also turn
 * the window upright to check that everything stays within reach.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class CardPackTests
{
    /// <summary>
    /// The setups build on each other with "with", which copies and leaves the source as it was.
    /// Static fields are initialized in the order they are written, so AtLevel8 must stay before
    /// Later and Later before DuringOffer.
    /// </summary>
    private static readonly PlaySetup AtLevel8 = new() { AfterQuest = "MendWindmill", Level = 8 };
    /// <summary>
    /// Clearing GachaPacks takes away the packs the player would start with, so the shelf isn't
    /// held by the tutorial pack.
    /// </summary>
    private static readonly PlaySetup Later = AtLevel8 with { NewGame = static game => game.Player.GachaPacks.Clear() };
    private static readonly PlaySetup DuringOffer = Later with { Date = Later.Date.AddDays(8) };

    [Fact]
    public void The_first_pack_wins_Wilma_who_becomes_the_buddy() =>
        Player.Play(FirstPack, AtLevel8 with { Configure = CollectorTests.SwitchOn });

    [Fact]
    public void The_free_pack_comes_daily_and_the_premium_pack_is_bought() => Player.Play(FreeAndPremium, Later);

    [Fact]
    public void A_featured_pack_is_bought_and_opens_at_once() => Player.Play(Featured, DuringOffer);

    /// <summary>
    /// Only the date is taken from DuringOffer, not its NewGame step, so the tutorial pack is still
    /// there while the featured offer runs.
    /// </summary>
    [Fact]
    public void A_featured_pack_waits_behind_the_first_one_and_a_restart_restores_the_world() =>
        Player.Play(BehindTheFirst, AtLevel8 with { Date = DuringOffer.Date });

    [Fact]
    public void A_click_on_a_featured_pack_in_the_moment_its_offer_ends_does_nothing()
    {
        Player.Play(Script, DuringOffer);

        static IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            var screen = player.PackScreen;
            var button = Player.PlaceOf(screen.FeaturedAlbumButtons[0].SceneObject);
            var now = screen.TimeService.GetDateTimeNow();
            // The end is worked out from the game's own clock, so the skip below lands on it
            // whatever the date of the setup.
            var end = screen.InfoService.Player.FeaturedGachaPackInfo.GetOfferEndTime(now);
            player.Robot.Press(button.X, button.Y);
            // One frame passes so that the press is taken in while the offer still runs; the
            // release then comes after its end.
            yield return null;
            Time.Skip(end - now);
            player.Robot.Release(button.X, button.Y);
            yield return player.Wait(1);
            // Neither may be active: the click must not open the pop-up, and the button has to go
            // with the offer.
            Assert.False(screen.FeaturedAlbumPopUp.SceneObject.ActiveSelf || screen.FeaturedAlbumButtons[0].SceneObject.ActiveSelf);
            yield return player.Click(screen.CloseButton);
        }
    }

    /// <summary>
    /// Both rows click faster than a player can look at the cards: two clicks 0.3 apart, and three
    /// 0.38 apart.
    /// </summary>
    [Theory]
    [InlineData(2, 0.3)]
    [InlineData(3, 0.38)]
    public void Who_clicks_several_times_to_reveal_the_cards_still_sees_them(int times, double pause)
    {
        Player.Play(Script, AtLevel8);

        IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return player.DropOnBook(NpcGachaTutorialPack);
            yield return player.UntilCards();
            // The place is fixed once because the same button reveals and then claims, so a hasty
            // second click could claim cards nobody has seen.
            var button = Player.PlaceOf(player.PackScreen.RewardScreenRevealClaimButton.SceneObject);
            yield return player.Click(button, times, pause);
            // Two cards still there and both revealed means that the extra clicks claimed nothing.
            // After a pause, a single click does claim and leads back to the shelf.
            Assert.Equal([true, true], player.Cards.Select(static card => card.IsRevealed));
            yield return player.Wait(0.5f);
            yield return player.Click(button);
            yield return player.UntilShelf();
        }
    }

    private static IEnumerator FirstPack(Player player)
    {
        yield return player.UntilMainHud();
        var world = WorldOf(player);
        // Listening starts before the pack is opened, so the records compared at the end hold the
        // whole sequence.
        var records = player.Listen<IBackendTrackingEvent>();
        Assert.True(player.Screen<FriendshipHUDButton>().NpcGachaNewBadge.IsActive);
        yield return player.ClickHud("FriendshipHUDButton");
        yield return player.UntilShelf();
        Assert.Equal([NpcGachaTutorialPack], player.PackScreen.Table!.Packs.Select(pack => pack.PackKey));

        yield return player.DropOnBook(NpcGachaTutorialPack);
        yield return player.Wait(1);
        // Escape in the middle of the opening must not lose the pack, as the cards are still
        // awaited afterwards.
        yield return player.Escape();
        yield return player.Picture("pack-opening");
        yield return player.UntilCards();
        var cards = player.Cards;
        yield return player.Click(cards[1].RevealButton);
        yield return player.Wait(1.5f);
        yield return player.Picture("pack-cards");
        // This clicks the card that is already turned; after it the other one must be open as
        // well.
        yield return player.Click(cards[1].SceneObject);
        yield return player.Wait(1.5f);
        Assert.True(cards[0].IsRevealed);
        // The glow belongs to a full bar: 2/2 has it and 1/2 doesn't.
        Assert.Equal(
            [("2/2", true), ("1/2", false)], cards.Select(card => (card.ProgressBar.TextElement!.Text, card.ProgressBarGlow.ActiveSelf)));
        yield return player.Escape();
        yield return player.UntilShelf();

        yield return player.Click(player.PackScreen.SwitchFriendshipScreenButton);
        yield return player.UntilOpen<NpcGachaOverviewScreen>();
        yield return player.Wait(1);
        yield return UnlockWilma(player);

        yield return player.Escape();
        yield return player.UntilMainHud();
        var button = player.Screen<FriendshipHUDButton>();
        Assert.Equal((Cast.Wilma, true), (button.NpcGachaBuddyImage.ZoneType, button.NpcGachaBuddyPanel.IsActive));
        // The pack screen changes the camera mask, weather and sun at its peril: after leaving it,
        // all three must equal what was noted at the start.
        Assert.Equal(world, WorldOf(player));
        yield return player.Picture("friends-hud");
        // Both expected records share this piece. In the interpolated strings "{{" stands for one
        // brace, so "{{{Wilma}" yields a brace followed by this text.
        const string Wilma = "'npc_id':'NPC_Productions_Feedmill_F','npc_rarity':'NpcGachaCommon','npc_rarity_rank':0";
        // Other tracking events are filtered out by their prefix. What remains must be exactly
        // these two, the opening before the upgrade.
        Assert.Equal(
            [
                $"npcgacha-pack-open {{'pack_id':'NpcGachaTutorialPack','received_rewards':[{{{Wilma},'was_converted':false}}]}}",
                $"npcgacha-npc-upgrade {{{Wilma},'new_npc_level':1,'snapshots_spent':2,'remaining_snapshots':2,"
                + "'snapshots_needed_next_level':4}",
            ],
            records.Select(CollectorTests.Text).Where(static text => text.StartsWith("npcgacha")));
    }

    /// <summary>
    /// Expects the overview to be open on Wilma, and leaves it open with her as the buddy, which
    /// FirstPack then checks on the HUD.
    /// </summary>
    private static IEnumerator UnlockWilma(Player player)
    {
        var overview = player.Screen<NpcGachaOverviewScreen>();
        var coins = player.AmountOf(SoftCurrency);
        player.Hover(overview.LevelUpProgressbar.NextLevelTooltip.SceneObject);
        yield return player.Wait(1);
        var tooltip = player.Screen<NpcGachaLevelRewardTooltipOverlayView>();
        Assert.Equal(("0%", "5%"), (tooltip.CurrentAdventureDropPercentageText.Text, tooltip.TargetAdventureDropPercentageText.Text));
        yield return player.Picture("friends-locked");

        yield return player.Click(overview.LevelUpProgressbar.UnlockButton);
        yield return player.UntilOpen<FriendshipLevelUpScreen>();
        yield return player.Wait(1.5f);
        yield return player.Picture("friends-level-up");
        yield return player.Click<FriendshipLevelUpScreen>("ClaimRewardsButton");
        yield return player.UntilOpen<NpcGachaOverviewScreen>();
        yield return player.Wait(0.5f);
        // The unlocking pays 50 coins and starts the bar again at 0 of 4, the same 4 that the
        // upgrade record names for the next level.
        Assert.Equal((coins + 50, "0/4"), (player.AmountOf(SoftCurrency), overview.LevelUpProgressbar.Progressbar.TextElement!.Text));

        yield return player.Click(overview.LevelUpProgressbar.AllRewardsButton);
        yield return player.Wait(1.5f);
        var levels = player.Screen<NpcGachaRewardTooltipOverlayView>().SceneObject.GetAllInChildren<NpcGachaMilestoneGroupItemView>();
        // Assert.Single with a condition demands exactly one row without a lock, so level 1 is
        // open and the later ones are not.
        Assert.Equal("1", Assert.Single(levels, row => !row.LockIcon.ActiveSelf).FriendshipLevelText.Text);
        yield return player.Picture("friends-levels");
        yield return player.Escape();

        yield return player.Click(overview.BuddyUpBubble.BuddyUpButton);
        yield return player.Wait(2);
        yield return player.Picture("friends");
    }

    private static IEnumerator FreeAndPremium(Player player)
    {
        // Odile is raised before the screen opens so that sorting has something to show: the list
        // starts with Bea and, after the other option is picked, with Odile.
        player.Befriend(Cast.Odile, levels: 2);
        yield return player.ClickHud("FriendshipHUDButton");
        yield return player.UntilShelf();
        yield return player.Picture("pack-table");
        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.5f);
        var tags = LoadedScenes.FindAll<NpcGachaPackTagView>().ToList();
        Assert.Equal(3, tags.Count);
        Assert.All(tags, static tag => Assert.Contains(tag.InfoButton, Player.Reachable));
        // The upright window is 720 wide, so 40 to 680 keeps each price at least 40 from either
        // edge.
        Assert.All(tags, static tag => Assert.InRange(Player.PlaceOf(tag.CostContainer).X, 40, 680));
        player.Robot.Resize(1280, 720);
        yield return player.Wait(0.5f);
        var screen = player.PackScreen;

        var beside = player.PlaceOf(player.PackOnShelf(NpcGachaPackDailyFree).Transform.Position);
        // The pack is let go beside the book, so it must return to the shelf unopened. The
        // inactive panel shows that the free pack wasn't used up.
        yield return player.Drag(beside, beside + new Vector2(300, 60));
        yield return player.UntilShelf();
        Assert.False(screen.DailyFreePackPanel.ActiveSelf);

        yield return player.DropOnBook(NpcGachaPackDailyFree);
        yield return player.Wait(0.3f);
        // This click falls into the opening. The spinner must show shortly after, and the cards
        // then arrive already revealed, without a click on the reveal button.
        yield return player.Click(Window.Size / 2);
        yield return player.Wait(0.1f);
        Assert.True(screen.PackOpenSpinner.ActiveSelf);
        yield return player.UntilCards();
        Assert.Equal([true, true, true], player.Cards.Select(card => card.IsRevealed));
        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.5f);
        Assert.All(player.Cards, static card => Assert.InRange(Player.PlaceOf(card.SceneObject).X, 100, 620));
        player.Robot.Resize(1280, 720);
        yield return player.Wait(0.5f);
        yield return player.Click(screen.RewardScreenRevealClaimButton);
        yield return player.UntilShelf();
        // The panel appears once the free pack is taken and must be gone again after the skipped
        // day, when three packs are back on the table.
        Assert.True(screen.DailyFreePackPanel.ActiveSelf);

        var notices = player.Listen<ShowNotificationTextEvent>();
        yield return player.DropOnBook(NpcGachaPackFilm);
        yield return player.Wait(0.3f);
        yield return player.Picture("pack-too-dear");
        yield return player.UntilShelf();
        // Assert.Single makes sure that the refusal is told once, not repeated while the pack goes
        // back to the shelf.
        Assert.Equal("Not enough Negatives!", Assert.Single(notices).Text);

        yield return BuyPremium(player);
        yield return player.Skip(TimeSpan.FromDays(1));
        yield return player.UntilShelf();
        Assert.Equal((false, 3), (screen.DailyFreePackPanel.ActiveSelf, screen.Table!.Packs.Count()));

        yield return player.Click(screen.SwitchFriendshipScreenButton);
        yield return player.UntilOpen<NpcGachaOverviewScreen>();
        var overview = player.Screen<NpcGachaOverviewScreen>();
        Assert.Equal(Cast.Bea, FirstInList());
        yield return player.Click(overview.SortOptionDropdown);
        yield return player.Wait(0.2f);
        yield return player.Click(overview.SortOptionDropdown.Content.Children[1].Get<Toggle>()!);
        Assert.Equal(Cast.Odile, FirstInList());

        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        yield return player.Picture("friends-upright");
        var friends = overview.NpcItemViewPool.SceneObject.GetAllInChildren<NpcGachaOverviewItemView>();
        Assert.Equal(8, friends.Count);
        // Being present isn't enough in the upright window; each of the eight buttons must also be
        // open to a click.
        Assert.All(friends, static friend => Assert.Contains(friend.SelectButton, Player.Reachable));

        // Reads the first item view below the pool at each call, so it gives the top of the list
        // as it is sorted at that moment.
        Key FirstInList() => overview.NpcItemViewPool.SceneObject.GetInChildren<NpcGachaOverviewItemView>()!.NpcType;
    }

    /// <summary>
    /// Starts and ends at the shelf. It buys one pack from there and a second from the reward
    /// screen, and the diamonds are checked for both together.
    /// </summary>
    private static IEnumerator BuyPremium(Player player)
    {
        yield return player.Click(player.PackOnShelf(NpcGachaPackPremium).Canvas.InfoButton);
        yield return player.UntilOpen<NpcGachaPackDetailView>();
        yield return player.Wait(1.5f);
        var rows = player.Screen<NpcGachaPackDetailView>().SceneObject.GetAllInChildren<NpcGachaPackRarityDetailItemView>();
        // The four chances add up to 100%, and the rows run from the rarest to the most common.
        Assert.Equal(["2%", "10%", "28%", "60%"], rows.Select(row => row.DropChanceText.Text));
        yield return player.Picture("pack-chances");
        yield return player.Escape();
        yield return player.UntilShelf();

        var diamonds = player.AmountOf(HardCurrency);
        yield return player.DropOnBook(NpcGachaPackPremium);
        yield return player.Wait(0.5f);
        yield return player.Picture("pack-confirm");
        yield return player.ConfirmPrice();
        yield return player.UntilCards();
        yield return player.Click(new Vector2(100, 400));
        yield return player.Wait(1.5f);
        yield return player.Picture("pack-revealed");

        yield return player.Click(player.PackScreen.RewardScreenOpenAnotherPremiumButton.PremiumButton);
        yield return player.Wait(0.5f);
        yield return player.Picture("pack-another");
        yield return player.ConfirmPrice();
        yield return player.UntilCards();
        // The two packs cost 60 together, measured from the amount before the first was dropped on
        // the book.
        Assert.Equal(diamonds - 60, player.AmountOf(HardCurrency));
        // A player who clicks through the cards doesn't look whether the button in that place still says the same.
        var goOn = Player.PlaceOf(player.PackScreen.RewardScreenRevealClaimButton.SceneObject);
        // Three clicks on the same spot, 0.7 apart, are enough to reveal and claim with one to
        // spare.
        for (var click = 0; click < 3; click++)
        {
            yield return player.Click(goOn);
            yield return player.Wait(0.7f);
        }

        yield return player.UntilShelf();
        // The amount must not have changed since the last check, so none of those clicks bought a
        // third pack.
        Assert.Equal(diamonds - 60, player.AmountOf(HardCurrency));
    }

    private static IEnumerator Featured(Player player)
    {
        yield return player.UntilMainHud();
        Assert.True(player.Screen<FriendshipHUDButton>().NewFeaturedGachaPackOfferBadge.IsActive);
        // Opens the overview directly on Jory, whose feature panel has the button that leads on to
        // the featured pack.
        yield return player.Ask(nameof(NpcGachaOverviewScreen), new NpcGachaOverviewScreen.ViewData(Cast.Jory));
        yield return player.UntilOpen<NpcGachaOverviewScreen>();
        yield return player.Click(player.Screen<NpcGachaOverviewScreen>().FeaturePanel.GuidanceButton);
        yield return player.Wait(1.5f);
        var popup = player.PackScreen.FeaturedAlbumPopUp;
        var diamonds = player.AmountOf(HardCurrency);
        Assert.Equal((400, true), (popup.BuyMoreButton.PremiumPrice, player.PackScreen.Table!.BlockSceneTransitions));
        yield return player.Picture("pack-featured");

        yield return player.SpendDiamonds(popup.Buy1Button);
        yield return player.Picture("pack-featured-opening");
        yield return player.UntilCards();
        // One pack costs 40 and gives three cards. The amount of 0 shows that it was opened at
        // once and not put aside.
        Assert.Equal(
            (3, diamonds - 40, 0), (player.Cards.Count, player.AmountOf(HardCurrency), player.AmountOf(NewKeys.NpcGachaPackFeatured)));
    }

    private static IEnumerator BehindTheFirst(Player player)
    {
        yield return player.UntilMainHud();
        // The mask is noted before the pack screen opens, as the restart has to bring back this
        // value.
        var mask = WorldOf(player).Mask;
        yield return player.ClickHud("FriendshipHUDButton");
        yield return player.UntilShelf();
        yield return player.Click(player.PackScreen.FeaturedAlbumButtons[0].Button);
        yield return player.SpendDiamonds(player.PackScreen.FeaturedAlbumPopUp.Buy1Button);
        yield return player.UntilShelf();
        // The tutorial pack still comes first, so the bought one is kept and counts 1 here, where
        // Featured ends with 0.
        Assert.Equal(1, player.AmountOf(NewKeys.NpcGachaPackFeatured));
        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.5f);
        yield return player.Picture("pack-table-upright");

        // The restart comes while the pack screen is still open, so the world must be restored
        // without the screen being closed in the usual way.
        player.Publish(new RestartGameAction());
        yield return player.Until(() => player.IsInActiveZone);
        yield return player.UntilMainHud();
        Assert.Equal((mask, Sun, player.Services.GameWorldReferenceService.Sun!.Light), WorldOf(player));
        // An input object left from the old table would show that the pack scene outlived the
        // restart.
        Assert.Empty(LoadedScenes.FindAll<NpcGachaPackOpeningPackInput>());
    }

    /// <summary>
    /// Gathers what the pack screen could leave altered. Tuples compare member by member, so one
    /// Assert.Equal covers all three.
    /// </summary>
    private static (uint Mask, Key Weather, Light? Sun) WorldOf(Player player) => (
        player.Services.GameWorldReferenceService.GameCamera!.Camera.CullingMask,
        player.Services.WeatherEffectsService.GetActiveWeatherCondition(),
        Lighting.Sun);
}
