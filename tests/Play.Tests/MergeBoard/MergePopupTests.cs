/*
 * Plays the popups and side features around the merge board: inventory, bubbles, gifts, energy,
 * shop, daily challenge and sticker album. The scripts run through Player.Play or
 * Player.PlayOnline, and the longest one chains helper iterators whose later stages use what
 * earlier ones left behind. Arrange changes the game's state directly where clicking would take
 * too long, while the step under test is mostly done by clicks. Info, Challenge and Diamonds read
 * the resulting state, and Look waits for a popup and closes it again.
 */
using Pallmere.Design;
using static Pallmere.Design.Chains;

namespace Pallmere.Play.Tests;

public sealed class MergePopupTests
{
    /// <summary>
    /// The calls to the game's logic need this key. It has to be the board on the bench, since the
    /// scripts then look for the results in player.Bench.
    /// </summary>
    private const Key Board = Key.MergeTwoTestBoard;

    /// <summary>
    /// Shared by most of the tests. The online test derives its own copy by a with expression and
    /// leaves this one unchanged.
    /// </summary>
    private static readonly PlaySetup Level7 = new() { AfterQuest = "OpenWindmill", Level = 7 };

    [Fact]
    public void All_that_is_stored_bought_and_claimed_at_level_7_outlasts_a_restart()
    {
        Player.Play(Script, Level7);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            yield return player.Wait(1);
            // The order of the stages matters. This one leaves the Tools[5] piece on the board
            // that PlaceTheGiftAndReadChains clicks later, and RunOutOfEnergy makes the purchase
            // that raises the price seen by VisitTheShop.
            yield return StoreAndBuyASlot(player);
            yield return PopABubble(player);
            yield return PlaceTheGiftAndReadChains(player);
            yield return RunOutOfEnergy(player);
            yield return VisitTheShop(player);
            yield return GoAwayAndComeBack(player);
            yield return WinTheDay(player);
            yield return player.CloseBench();
            yield return ClaimStickers(player);

            // Taken after the last stage, so it covers all that was stored, bought and claimed.
            var before = Summary(player);
            yield return player.Restart();
            yield return player.OpenBench();
            Assert.Equal(before, Summary(player));
            // The views have to match the restored cells too: one view for each occupied cell.
            Assert.Equal(player.Bench.Board.IterateBoardCells(Board).Count(cell => cell.IsOccupied), player.Bench.BoardItemViews.Count);
        }
    }

    [Fact]
    public void Energy_for_the_workbench_costs_online_what_the_shop_says_on_the_next_day_too()
    {
        // A hundred diamonds are enough for both days: 10 + 20 on each makes 60.
        Player.PlayOnline(Script, Level7 with { NewGame = game => game.Player.HardCurrency = 100 });

        static IEnumerator Script(Player player)
        {
            yield return BuyTwice(player);
            // A day later the price has to start at 10 again, although the last purchase cost 20.
            yield return player.Skip(TimeSpan.FromDays(1));
            yield return BuyTwice(player);
            // What the client has sent must have arrived before the two states are compared. The
            // times of gifts are left out of the comparison.
            yield return player.UntilDelivered();
            player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
        }

        static IEnumerator BuyTwice(Player player)
        {
            yield return player.OpenBench();
            yield return player.Click(player.Bench.SceneObject.GetInChildren<MergeTwoShopButtonView>()!.Button);
            yield return player.UntilOpen<MergeTwoShopView>();
            // The first purchase raises the price of the next from 10 to 20. The offer is looked
            // up anew in each round, and both the price on the button and the diamonds really
            // taken are checked.
            foreach (var price in new[] { 10, 20 })
            {
                yield return player.Wait(0.5f);
                var diamonds = Diamonds(player);
                var offer = player.Screen<MergeTwoShopView>().SceneObject.GetInChildren<MergeTwoShopEnergySlotView>()!.BuyButton;
                Assert.Equal(price, offer.PremiumPrice);
                yield return player.SpendDiamonds(offer);
                Assert.Equal(diamonds - price, Diamonds(player));
            }

            yield return player.Escape();
            yield return player.CloseBench();
        }
    }

    [Fact]
    public void A_bubble_bursts_only_when_it_is_not_selected_and_a_flower_pot_works_by_itself()
    {
        Player.Play(Script, Level7);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            yield return player.Wait(1);
            player.PutOnBench(Pot[1], 3, 3);
            // The pot starts to count when the board opens anew, and then four flowers have to
            // appear without a click on it.
            yield return player.CloseBench();
            yield return player.OpenBench();
            yield return player.Until(() => player.PiecesOf(Flowers[1]).Count == 4);
            var pot = player.PiecesOf(Pot[1])[0];
            yield return player.Click(pot);
            var info = player.Bench.SelectionInfoView;
            Assert.Equal(2, info.AutoProductionSkipButton.PremiumPrice);
            yield return player.Picture("merge-pot");

            // The new bubble becomes the selected piece, so the button that belongs to the pot has
            // to disappear.
            SpawnBubble(player);
            Assert.False(info.AutoProductionSkipButton.SceneObject.IsActive);
            // The bubble's time has run out after 61 seconds, but it is still selected, so no coin
            // may lie on the board yet. The click on the pot takes the selection away, and then
            // the bubble bursts into a single Coins[1].
            yield return player.Skip(TimeSpan.FromSeconds(61));
            yield return player.Wait(1);
            Assert.Empty(player.PiecesOf(Coins[1]));
            yield return player.Click(pot);
            yield return player.Until(() => player.PiecesOf(Coins[1]).Count == 1);

            var change = player.PiecesOf(Coins[1])[0];
            var coins = Info(player).SoftCurrency.GetAmount();
            // The first click on the coin selects it and shows its worth, and the second one
            // collects it. In between, the popup opens and closes, which mustn't cost the
            // selection.
            yield return player.Click(change);
            Assert.Contains("2 <icon=coin>", info.InfoText.Text);
            yield return player.Click(info.InfoButton);
            yield return Look<MergeTwoChainInfoCollectableView>(player, "merge-collectable");
            yield return player.Click(change);
            Assert.Equal(coins + 2, Info(player).SoftCurrency.GetAmount());

            // In an upright window the workbench's buttons surround the pot's price.
            player.Robot.Resize(720, 1280);
            yield return player.Wait(0.5f);
            yield return player.Click(pot);
            var diamonds = Diamonds(player);
            yield return player.SpendDiamonds(info.AutoProductionSkipButton);
            Assert.Equal(diamonds - 2, Diamonds(player));
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void More_clicks_where_a_bubble_was_paid_keep_its_piece(int width, int height)
    {
        Player.Play(Script, Level7);

        IEnumerator Script(Player player)
        {
            player.Robot.Resize(width, height);
            yield return player.OpenBench();
            yield return player.Wait(1);
            // Uses up the free purchases of the day directly in the game's logic, so that the next
            // bubble has a price and asks for confirmation.
            for (var free = 0; free < ZoneMergeTwoItemBubbleLogic.FreePurchasesPerDay; free++)
            {
                var bubble = SpawnBubble(player).Entity;
                player.Arrange(game => game.MergeTwoItemBubbleLogic.PurchaseItemBubble(Board, bubble, player.Bench.Now));
            }

            SpawnBubble(player);
            yield return player.Wait(1);
            yield return player.Click(player.Bench.SelectionInfoView.BubbleButtonView.PremiumButton);
            yield return player.UntilOpen<ButtonConfirmView>();
            yield return player.Wait(0.5f);
            yield return player.Picture($"merge-bubble-price-{width}");

            // The bin, which asks nothing, mustn't appear where the price was confirmed.
            yield return player.Click(Player.PlaceOf(player.Screen<ButtonConfirmView>().PriceText.SceneObject), times: 4, seconds: 0.3);
            // One piece for each free purchase and one for the paid bubble. The first of the four
            // clicks confirms the price, and if a later one hit the bin, a piece would be missing.
            Assert.Equal(ZoneMergeTwoItemBubbleLogic.FreePurchasesPerDay + 1, player.PiecesOf(Lights[4]).Count);
        }
    }

    [Fact]
    public void A_prize_over_the_board_takes_all_clicks_until_it_is_claimed()
    {
        Player.Play(Script, Level7);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            player.Publish(new OpenRewardScreenCommand([new(Key.SoftCurrency, 50)]));
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Wait(2);
            yield return player.Picture("merge-prize");
            // Each control that can be reached has to lie inside the reward screen, so that no
            // click gets through to the board behind it.
            Assert.All(Player.Reachable, static control => Assert.NotNull(control.SceneObject.GetInParents<RewardScreenView>()));
            // Escape claims the prize here. Afterwards the shop's part of the HUD has to be open
            // again.
            yield return player.Escape();
            yield return player.Picture("merge-prize-claimed");
            Assert.True(player.IsOpen<HudShopView>());
        }
    }

    [Fact]
    public void The_day_turns_in_an_open_window_and_a_restart_keeps_its_progress()
    {
        Player.Play(Script, Level7);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenBench();
            yield return WinTheDay(player);
            foreach (var day in new[] { 1, 2 })
            {
                // The time left is asked for in each round, so the clock stops right at the turn
                // of the day. The board stays open and has to notice the change by itself.
                yield return player.Skip(Challenge(player).GetTimeUntilNextDailyChallenge(player.Bench.Now));
                yield return player.Until(() => Challenge(player).GetCurrentDailyChallengeIndex() == day);
            }

            // Seven units on the third day, which has index 2, have to come back after the restart
            // as progress of the first task.
            player.Arrange(game => game.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.SpendResource, 7, Key.MergeTwoEnergy));
            yield return player.Restart();
            yield return player.OpenBench();
            Assert.Equal((2, 7), (Challenge(player).GetCurrentDailyChallengeIndex(), Challenge(player).GetTaskProgress(0)));
            yield return player.Skip(TimeSpan.FromDays(1));
            yield return player.Until(() => Challenge(player).GetCurrentDailyChallengeIndex() == 3);
        }
    }

    /// <summary>In the upright window, the row has two lines, and its second one is cut off.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_album_stays_at_the_row_whose_stickers_the_player_has_scrolled_to(bool isUpright)
    {
        Player.Play(Script, Level7);

        IEnumerator Script(Player player)
        {
            if (isUpright)
                player.Robot.Resize(620, 1080);
            yield return player.OpenBench();
            // Two new pieces bring two new stickers, which wait in the last row of the album's
            // first page.
            player.PutOnBench(Needlework[1]);
            player.PutOnBench(Needlework[2]);
            yield return player.CloseBench();
            yield return OpenAlbum(player);
            var album = player.Screen<MergeTwoCollectionsScreenView>();
            yield return player.Wheel(album.Scroll.SceneObject, -20);
            // In the upright window, one notch back from the end leaves the row's second line cut
            // off, the position from which the album mustn't jump.
            if (isUpright)
                yield return player.Wheel(album.Scroll.SceneObject, 1);
            yield return player.Wait(0.5f);
            // The search is limited to the last row. Both stickers lie at the same height there,
            // hence one row even in the upright window.
            yield return ClaimStickers(player, album.Pages[0].SpawnedItems[^1].SceneObject, rows: 1);
        }
    }

    [Fact]
    public void On_the_farm_the_popups_offer_its_energy_and_list_the_fittings()
    {
        Player.Play(Script, Level7);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            // Running out of something that isn't energy mustn't open the popup, so the main HUD
            // has to be there half a second later.
            player.Publish(new ZoneEnergyIsZeroEvent { EnergyType = Key.SoftCurrency });
            yield return player.Wait(0.5f);
            Assert.True(player.IsInMainHud);

            // Takes away exactly what is left at this time, so the energy of the farm falls to
            // zero and the popup has to offer Key.Energy.
            player.Arrange(
                game => game.EnergyLogic.DeductEnergy(game.EnergyLogic.GetCurrentEnergy(player.Services.TimeService.GetDateTimeNow())));
            yield return player.UntilOpen<MergeTwoOutOfEnergyView>();
            Assert.Equal(Key.Energy, player.Screen<MergeTwoOutOfEnergyView>().OfferView.ZoneImage.ZoneType);
            yield return player.Escape();
            yield return player.UntilMainHud();

            player.Arrange(game => game.StorageLogic.Add(Key.Glue, 3));
            player.Services.MergeTwoPopupService.OpenInventoryPopup(
                new(Board, MergeTwoInventoryView.TabTypes.StageItems, ShowMergeItemsTab: false));
            yield return player.UntilOpen<MergeTwoInventoryView>();
            var slots = player.Screen<MergeTwoInventoryView>().ProgressionItems.SceneObject.GetAllInChildren<ImageWithNumber>();
            Assert.Equal("3", slots.Single(slot => slot.Image.ZoneType == Key.Glue).NumberText.Text);
            yield return Look<MergeTwoInventoryView>(player, "merge-fittings");
        }
    }

    [Fact]
    public void On_a_journey_the_bag_names_what_stays_there()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill" });

        static IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Settle();
            // The goods of the first round stay in the bag. In the second round it holds logs and
            // roots, and the hint has to end with the roots, which don't come home.
            foreach (var (goods, hint) in new[] { (Key.WoodLogs, "All of this comes home with you."), (NewKeys.Roots, "Roots") })
            {
                player.Give(goods, 2);
                yield return player.ClickHud("HudInventoryButton");
                yield return player.UntilOpen<MergeTwoInventoryView>();
                Assert.EndsWith(hint, player.Screen<MergeTwoInventoryView>().StageItemsHint.Text);
                yield return Look<MergeTwoInventoryView>(player, $"bag-{goods}");
            }
        }
    }

    private static IEnumerator StoreAndBuyASlot(Player player)
    {
        // Dropping the piece on the button stores it, so it has to be gone from the board. A click
        // on the first slot brings it back further down.
        yield return player.Drag(player.PutOnBench(Tools[5]), player.Bench.InventoryButton);
        Assert.Empty(player.PiecesOf(Tools[5]));
        yield return player.Click(player.Bench.InventoryButton.Button);
        yield return player.UntilOpen<MergeTwoInventoryView>();
        yield return player.Wait(0.5f);
        yield return player.Picture("merge-inventory");

        var diamonds = Diamonds(player);
        yield return player.Click(Slots()[0].Button);
        Assert.Single(player.PiecesOf(Tools[5]));
        // The last slot is the one for sale. Buying it costs 10 diamonds, makes six slots in all
        // and puts the next one up for 20.
        yield return player.SpendDiamonds(Slots()[^1].ButtonSlotPurchase);
        Assert.Equal((diamonds - 10, 6, 20), (Diamonds(player), Slots().Count, Slots()[^1].ButtonSlotPurchase.PremiumPrice));
        yield return Look<MergeTwoInventoryView>(player);

        // Searches the popup at each call, because taking a piece out and buying a slot change the
        // list.
        List<MergeTwoInventoryItemSlotView> Slots() =>
            player.Screen<MergeTwoInventoryView>().SceneObject.GetAllInChildren<MergeTwoInventoryItemSlotView>();
    }

    private static IEnumerator PopABubble(Player player)
    {
        var bubble = SpawnBubble(player);
        yield return player.Wait(1);
        yield return player.Picture("merge-bubble");
        var free = player.Bench.SelectionInfoView.BubbleButtonView;
        // The first bubble of the day costs nothing, so the click pops it without a question.
        Assert.Equal(0, free.PremiumPrice);
        yield return player.Click(free.PremiumButton);
        yield return player.Until(() => bubble.ZoneImage.SceneObject.IsActive);
        Assert.False(Info(player).MergeTwoItemBubbleInfo.IsInBubble(bubble.Entity));

        // The bin, which asks nothing, mustn't appear where the bubble was popped.
        foreach (var (width, height) in new[] { (720, 1280), (1280, 720) })
        {
            // Both window shapes are tried, and the order leaves the window at 1280 by 720 for the
            // stages that follow.
            player.Robot.Resize(width, height);
            yield return player.Wait(0.5f);
            var info = player.Bench.SelectionInfoView;
            Assert.True(info.DestroyItemButton.IsRunning);
            // The place of the bin is read while its panel is shown. Then the panels are switched
            // by hand, and a hit test at that place mustn't find the button of the bubble. Both
            // panels are put back, since the next round needs the bin again.
            var bin = Player.PlaceOf(info.DestroyItemButton.SceneObject);
            info.ItemPanel.ActiveSelf = false;
            info.BubblePanel.ActiveSelf = true;
            yield return player.Wait(0.1f);
            Assert.NotEqual(info.BubbleButtonView.SceneObject, Dispatch.FindHandler<Control>(HitTest.Find(bin)));
            info.ItemPanel.ActiveSelf = true;
            info.BubblePanel.ActiveSelf = false;
        }
    }

    private static IEnumerator PlaceTheGiftAndReadChains(Player player)
    {
        yield return player.Click(player.Bench.PendingGiftsView.ClaimNextPendingGiftButton);
        Assert.Single(player.PiecesOf(Parcel[1]));
        // A single gift was waiting, so the view has to vanish with the claim. The new piece is
        // selected, and the info button therefore shows the chain of a producer.
        Assert.False(player.Bench.PendingGiftsView.IsVisible);
        yield return player.Click(player.Bench.SelectionInfoView.InfoButton);
        yield return Look<MergeTwoChainInfoProducerView>(player, "merge-producer");

        yield return player.Click(player.PiecesOf(Tools[5])[0]);
        yield return player.Click(player.Bench.SelectionInfoView.InfoButton);
        yield return player.UntilOpen<MergeTwoChainInfoItemView>();
        var chain = player.Screen<MergeTwoChainInfoItemView>();
        // Tools[5] is the fifth of six pieces in its chain. Trim ignores spaces around the text of
        // the level.
        Assert.Equal(("Plane", "Tier 5", 6), (chain.HeaderText.Text, chain.LevelText.Text.Trim(), chain.MergeChainRoot.SpawnedItems.Count));
        Assert.Equal(Drawer[1].Key, chain.ProducerZoneTypeImage.ZoneType);
        yield return Look<MergeTwoChainInfoItemView>(player, "merge-chain");
    }

    private static IEnumerator RunOutOfEnergy(Player player)
    {
        // Leaves a single unit: with 30, it deducts 29.
        player.Arrange(game => game.MergeTwoEnergyLogic.DeductEnergy(Energy() - 1));
        var drawer = player.PiecesOf(Drawer[1])[0];
        var diamonds = Diamonds(player);
        // The first click selects the drawer and the second spends the last unit, whereupon the
        // popup opens by itself. After it is closed, a further click without energy has to open it
        // again.
        yield return player.Click(drawer);
        yield return player.Click(drawer);
        yield return Look<MergeTwoOutOfEnergyView>(player, "merge-energy");

        yield return player.Click(drawer);
        yield return player.UntilOpen<MergeTwoOutOfEnergyView>();
        yield return player.Wait(0.5f);
        yield return player.MissTheChange(player.Screen<MergeTwoOutOfEnergyView>().OfferView.BuyButton);
        yield return player.SpendDiamonds(player.Screen<MergeTwoOutOfEnergyView>().OfferView.BuyButton);
        yield return player.UntilClosed<MergeTwoOutOfEnergyView>();
        Assert.Equal(diamonds - 10, Diamonds(player));
        // The upper bound leaves room for one unit that comes back by itself with time while the
        // stage runs.
        Assert.InRange(Energy(), 50, 51);

        int Energy() => Info(player).MergeTwoEnergy.GetCurrentEnergy(player.Bench.Now);
    }

    /// <summary>Leaves the board with every button of the HUD that it shows, and comes back.</summary>
    private static IEnumerator GoAwayAndComeBack(Player player)
    {
        yield return player.ClickHud(nameof(HudProfileView));
        yield return player.UntilOpen<LevelRewardPreviewScreenView>();
        yield return player.Escape();
        yield return player.UntilOpen<MergeTwoGameView>();
        // The popup about the farm's energy is opened over the board on purpose. The shop that is
        // reached through the energy bar has to lead back to the board and leave neither this
        // popup nor the main HUD behind.
        player.Services.MergeTwoPopupService.OpenOutOfEnergyPopup(Key.Energy);
        yield return player.UntilOpen<MergeTwoOutOfEnergyView>();
        yield return player.Wait(0.5f);
        yield return player.Click<EnergyBarHudView>(nameof(EnergyBarHudView.ShopButton));
        yield return player.UntilOpen<EnergyShopView>();
        yield return player.Escape();
        yield return player.UntilOpen<MergeTwoGameView>();
        yield return player.Wait(0.5f);
        Assert.False(player.IsInMainHud || player.IsOpen<MergeTwoOutOfEnergyView>());
    }

    private static IEnumerator VisitTheShop(Player player)
    {
        yield return player.Click(player.Bench.SceneObject.GetInChildren<MergeTwoShopButtonView>()!.Button);
        yield return player.UntilOpen<MergeTwoShopView>();
        var shop = player.Screen<MergeTwoShopView>();
        var prices = shop.SceneObject.GetAllInChildren<MergeTwoShopEnergySlotView>().ConvertAll(static offer => offer.BuyButton);
        // The first price is already 20 because RunOutOfEnergy has bought energy once on this day.
        // The second offer still costs 10.
        Assert.Equal([20, 10], prices.Select(static price => price.PremiumPrice));
        yield return player.Wait(2);

        // Who clicks the second price after the first one hasn't agreed to the first one.
        yield return player.Click(prices[0].PremiumButton);
        yield return player.UntilOpen<ButtonConfirmView>();
        var question = Player.AreaOf(player.Screen<ButtonConfirmView>().Container);
        // The question mustn't cover either of the prices. Otherwise, a click meant for the second
        // price could land on the confirmation of the first.
        Assert.DoesNotContain(prices, price => question.Overlaps(Player.AreaOf((Rectangle)price.Transform)));
        // Escape refuses the purchase, so this stage spends no diamonds.
        yield return player.Escape();
        yield return player.UntilClosed<ButtonConfirmView>();
        yield return Look<MergeTwoShopView>(player, "merge-shop");
    }

    /// <summary>Completes the tasks of the day. Only the last merge is done by the player.</summary>
    private static IEnumerator WinTheDay(Player player)
    {
        var button = player.Bench.DailyChallengeButton;
        player.Arrange(game =>
        {
            // The first two tasks are filled up, while 14 merges leave one to go. The claim button
            // therefore has to stay hidden until the two pieces below are merged.
            game.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.SpendResource, 25, Key.MergeTwoEnergy);
            game.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.CollectItems, 40, Key.SoftCurrency);
            game.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.MergeItems, 14, Key.None);
        });
        yield return player.Click(button.Button);
        yield return Look<MergeTwoDailyChallengeView>(player, "merge-challenge");
        Assert.False(button.ClaimButton.SceneObject.IsActive);

        var diamonds = Diamonds(player);
        // Both pieces are on the board before the drag begins, since arguments are evaluated
        // first. Their merge completes the day, and the claim then brings 3 diamonds.
        yield return player.Drag(player.PutOnBench(Lights[1]), player.PutOnBench(Lights[1]));
        yield return player.Wait(0.6f);
        yield return player.Picture("merge-claim");
        yield return player.Click(button.ClaimButton);
        Assert.Equal((diamonds + 3, "DailyPriceFinished"), (Diamonds(player), button.MainAnimator.AnimationState));
    }

    private static IEnumerator ClaimStickers(Player player)
    {
        yield return OpenAlbum(player);
        // Searches the whole album, where the stages played before have left new stickers in two
        // rows.
        yield return ClaimStickers(player, player.Screen<MergeTwoCollectionsScreenView>().SceneObject, rows: 2);
        yield return Look<MergeTwoCollectionsScreenView>(player, "merge-album");
    }

    private static IEnumerator OpenAlbum(Player player)
    {
        yield return player.UntilOpen<HudCollectionsButtonView>();
        yield return player.Wait(1);
        // Needs at least one unclaimed sticker, because the badge on the button has to be shown
        // before the album opens.
        Assert.True(player.Screen<HudCollectionsButtonView>().RewardAvailableBadge.IsRunning);
        yield return player.ClickHud("HudCollectionsButtonView");
        yield return player.UntilOpen<MergeTwoCollectionsScreenView>();
        yield return player.Wait(1.5f);
    }

    /// <summary>Clicks all new stickers of some rows where the player saw them first.</summary>
    private static IEnumerator ClaimStickers(Player player, SceneObject album, int rows)
    {
        var diamonds = Diamonds(player);
        // ToList fixes slots and places before the first click. A lazy query would leave out the
        // stickers claimed meanwhile and would follow the album if it scrolled.
        var stickers = album.GetAllInChildren<MergeTwoCollectionSlotItemView>()
            .Where(static slot => slot.CollectableRoot.IsRunning)
            .Select(static slot => (Slot: slot, Place: Player.PlaceOf(slot.CollectableRoot.SceneObject)))
            .ToList();
        // Stickers at the same height count as one row: heights of 300, 300 and 420 make two.
        Assert.Equal(rows, stickers.DistinctBy(static sticker => sticker.Place.Y).Count());
        foreach (var (_, place) in stickers)
            yield return player.Click(place);
        Assert.All(stickers, static sticker => Assert.True(sticker.Slot.ItemRoot.IsRunning));
        // Each sticker brings one diamond. If the album moved after a claim, a later click would
        // miss its sticker, and this sum or the check above would fail.
        Assert.Equal(diamonds + stickers.Count, Diamonds(player));
    }

    /// <summary>Waits for the popup and closes it.</summary>
    private static IEnumerator Look<TView>(Player player, string? picture = null) where TView : UiPresenter
    {
        yield return player.UntilOpen<TView>();
        yield return player.Wait(0.5f);
        if (picture != null)
            yield return player.Picture(picture);
        yield return player.Escape();
        yield return player.UntilClosed<TView>();
        // Gives the screen behind the popup a moment before the caller's next click.
        yield return player.Wait(0.3f);
    }

    /// <summary>
    /// Puts a bubble with Lights[4] on the board and returns its view. It relies on the game
    /// selecting a new bubble, since the view is taken from the selection. With rollDice set to
    /// false, the callers count on getting a bubble at each call.
    /// </summary>
    private static MergeTwoBoardItemView SpawnBubble(Player player)
    {
        player.Arrange(
            game => game.MergeTwoItemBubbleLogic.SpawnItemBubble(Board, Lights[4], player.Bench.Now, new(4, 5), rollDice: false));
        return player.Bench.SelectionInfoView.SelectedItemView!;
    }

    /// <summary>
    /// Joins what has to outlast a restart into one string, so that a single comparison covers it
    /// and a failure shows both states. It reads from the player's info and not from views, so it
    /// works whether the bench is open or closed.
    /// </summary>
    private static string Summary(Player player) => string.Join(
        " ",
        string.Join(",", Info(player).MergeTwoInfo.IterateBoardCells(Board)),
        Info(player).MergeTwoInventoryInfo.GetInventory(Board).Count,
        Diamonds(player),
        Challenge(player).IsCurrentDailyChallengeClaimed(),
        Challenge(player).GetWeeklyProgress(),
        Info(player).MergeTwoCollectionsInfo.GetState(Tools[1]));

    /// <summary>
    /// Goes through player.Services at each call, so that the state after a restart is read from
    /// there and not from an object kept from before.
    /// </summary>
    private static IZonePlayerInfo Info(Player player) => player.Services.ZoneInfoService.Player;

    private static IZoneDailyChallengeInfo Challenge(Player player) => Info(player).DailyChallengeInfo;

    private static int Diamonds(Player player) => Info(player).HardCurrency.GetAmount();
}
