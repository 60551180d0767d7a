/*
 * Plays visits to the event trader through the game's windows and checks what his stall, shop and
 * HUD button show. Each fact hands Player.Play a coroutine and a PlaySetup, which is Visit or a
 * copy of it with other events and dates. The coroutines wait for a window, act on it and then
 * assert on its views, so their steps depend on the order given. Pay, AskForTokens and
 * FollowGuidance are shared stretches of such scripts: each expects the player at a certain window
 * and leaves him further on.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class EventMerchantTests
{
    private static readonly EntityId Stall = DesignIds.Of("Home/EventMerchant");

    /// <summary>
    /// The chest event only lends its date here, for its flag isn't among the events. Facts that
    /// need more copy this setup using a with expression, which leaves Visit itself as it is.
    /// </summary>
    private static readonly PlaySetup Visit = new()
    {
        Level = 12, Events = [GameFeatureFlags.EVENT_MERCHANT_EVENT], Date = Player.DayOf(ChestEvent, day: 1), WaitsForGame = false,
    };

    [Fact]
    public void The_trader_shows_his_goods_sells_within_limits_leaves_without_a_word_and_comes_back() => Player.Play(Trade, Visit);

    /// <summary>
    /// Setting Events replaces the whole list, so the trader's flag has to be spread into the new
    /// one. Play starts at day -1 of the chest event, which lets the script find no paying event at
    /// first and one after skipping a day.
    /// </summary>
    [Fact]
    public void Who_lacks_tokens_is_led_to_the_event_that_pays_them_once_there_is_one() => Player.Play(Lack, Visit with
    {
        Events = [.. Visit.Events, GameFeatureFlags.CHEST_EVENT], Date = Player.DayOf(ChestEvent, day: -1),
    });

    [Fact]
    public void Who_lacks_tokens_during_the_maze_is_taken_there_and_a_reminder_names_its_next_offer() =>
        Player.Play(EnterMaze, Visit with
        {
            AfterQuest = "MendWindmill", Events = [.. Visit.Events, GameFeatureFlags.MAZE_EVENT], Date = Player.DayOf(MazeEvent, day: 1),
        });

    [Fact]
    public void Who_finds_the_trader_before_he_is_announced_can_buy_at_once() => Player.Play(ComeFirst, Visit);

    [Fact]
    public void An_offer_that_its_place_cannot_show_leaves_the_others_on_show() => Player.Play(Misplace, Visit);

    [Fact]
    public void A_new_spotlight_offer_alone_is_told_in_a_popup_and_a_costume_is_shown_on_the_player() => Player.Play(Update, Visit);

    /// <summary>
    /// Needs the stall's view to be loaded already; nothing here waits for it, so the caller has
    /// to.
    /// </summary>
    private static EventMerchantView StallView(Player player) => player.ObjectOf(Stall).LoadedView!.Get<EventMerchantView>()!;

    /// <summary>
    /// Single fails the test unless exactly one card offers the good. The pool is read at each
    /// call, so ask again after a purchase or a change of tab instead of keeping a card.
    /// </summary>
    private static EventMerchantCategoryOfferItemView CardOf(Player player, Key good) =>
        player.Screen<EventMerchantScreenView>().OfferCategoryView.OfferCategoryItemsPool.SpawnedItems
            .Cast<EventMerchantCategoryOfferItemView>().Single(card => card.Offer.OfferReward.ZoneType == good);

    /// <summary>
    /// Buys one piece, from the price button to the claimed reward. The player needs enough tokens
    /// beforehand, because a price he can't pay leads to the guidance window instead, as in
    /// AskForTokens. The reward window has to be gone before the next click can reach the shop.
    /// </summary>
    private static IEnumerator Pay(Player player, CostButtonWidget price)
    {
        yield return player.Click(price.CostButton);
        yield return player.ConfirmPrice();
        yield return player.Click<SingleRewardScreenWithPortraitView>(nameof(SingleRewardScreenWithPortraitView.ClaimButton));
        yield return player.UntilClosed<SingleRewardScreenWithPortraitView>();
        yield return player.Wait(0.3f);
    }

    private static IEnumerator Trade(Player player)
    {
        yield return player.UntilOpen<EventMerchantStartScreenView>();
        // The list fills while the script runs and holds only what is published from here on.
        var changes = player.Listen<EventMerchantOffersChangedEvent>();
        yield return player.Wait(1);
        yield return player.Picture("trader-start");
        yield return player.Click<EventMerchantStartScreenView>(nameof(EventMerchantStartScreenView.GuidanceButton));
        yield return player.Wait(3);
        yield return player.Picture("trader-stall");
        Assert.NotEmpty(changes);
        Assert.All(StallView(player).OfferItemViews, place => Assert.True(place.IsRunning));
        var button = player.Screen<EventMerchantHudView>();
        // Checked before any tokens are given: the goods count as changed, but the spotlight offer
        // isn't announced as buyable.
        Assert.Equal(
            (true, false), (button.EventMerchantChangedNotification.IsRunning, button.SpotlightOfferBuyableNotification.IsRunning));

        // Enough for the four purchases below, two of dynamite, one costume and the spotlight
        // offer, after which 10 tokens are left. A changed price in the design shows up in that
        // remainder.
        player.Give(EventMerchantCurrency, 440);
        yield return player.Open<EventMerchantScreenView>(Stall);
        yield return player.Picture("trader-screen");
        var screen = player.Screen<EventMerchantScreenView>();
        var dynamite = player.AmountOf(DynamiteRegular);
        yield return Pay(player, CardOf(player, DynamiteRegular).BuyButton);
        Assert.Equal("1/2", CardOf(player, DynamiteRegular).LimitedOfferText.Text);
        yield return Pay(player, CardOf(player, DynamiteRegular).BuyButton);
        // The limit is two pieces: the text reads 1/2 after the first, and after the second the
        // card is still listed but its buy button is off.
        Assert.Equal((dynamite + 2, false), (player.AmountOf(DynamiteRegular), CardOf(player, DynamiteRegular).BuyButton.IsRunning));

        var tabs = screen.OfferCategoryView.OfferCategoryTabsPool.SpawnedItems.Cast<EventMerchantTabButtonComponent>().ToList();
        // The first tab, whose goods were just bought, has no badge, while the two that haven't
        // been clicked still do.
        Assert.Equal([false, true, true], tabs.Select(tab => tab.NotificationBadge.IsRunning));
        yield return player.Click(tabs[2].Toggle);
        yield return Pay(player, CardOf(player, OutfitSummer2022).BuyButton);
        Assert.True(player.Services.ZoneInfoService.Player.Customization.IsUnlocked(OutfitSummer2022));
        yield return Pay(player, screen.SpotlightOfferView.BuyButton);
        yield return player.Picture("trader-sold-out");
        Assert.Equal((10, false), (player.AmountOf(EventMerchantCurrency), screen.SpotlightOfferView.BuyButton.CostButton.Interactable));

        // Emptied so that only a change published during the skip can satisfy the next check.
        changes.Clear();
        yield return player.Skip(TimeSpan.FromDays(2));
        Assert.NotEmpty(changes);
        // The shop stayed open while the trader's time ran out, so both halves must have switched
        // to their placeholders without being reopened.
        Assert.Equal((true, true), (screen.SpotlightOfferView.PlaceholderRoot.IsActive, screen.OfferCategoryView.PlaceholderRoot.IsActive));
        yield return player.Wait(0.5f);
        yield return player.Picture("trader-away");
        // One Escape has to lead back to the main HUD; a farewell window would stand in the way.
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.Picture("trader-gone");
        Assert.Equal((false, true), (button.Root.ActiveSelf, StallView(player).EventMerchantInactive.IsActive));

        // Two days and four make six since the start, and by then the trader has to announce
        // himself again.
        yield return player.Skip(TimeSpan.FromDays(4));
        yield return player.UntilOpen<EventMerchantStartScreenView>();
    }

    /// <summary>
    /// Closes the start window directly instead of pressing its guidance button, then buys at the
    /// stall without having been led there.
    /// </summary>
    private static IEnumerator ComeFirst(Player player)
    {
        yield return player.UntilOpen<EventMerchantStartScreenView>();
        yield return player.Wait(1);
        player.Screen<EventMerchantStartScreenView>().CloseView();
        yield return player.UntilMainHud();
        yield return player.Picture("trader-not-met");
        Assert.True(player.Screen<EventMerchantHudView>().Root.IsActive);
        player.Give(EventMerchantCurrency, 440);
        yield return player.Open<EventMerchantScreenView>(Stall);
        yield return Pay(player, CardOf(player, DynamiteRegular).BuyButton);
        yield return Pay(player, player.Screen<EventMerchantScreenView>().SpotlightOfferView.BuyButton);
    }

    /// <summary>
    /// Gets the player to the trader while another event is running, then follows the only entry
    /// that offers a way to earn tokens. The picture is taken while the guidance window is still
    /// open.
    /// </summary>
    private static IEnumerator FollowGuidance(Player player, string picture)
    {
        // Other windows may come first, so each round either waits for the next announcement, when
        // the main HUD is free, or closes whatever covers it. Both conditions must hold at once,
        // since AskForTokens begins with a click on the HUD.
        while (!player.Services.ZoneInfoService.Player.EventMerchantSpotlightOffer.HasActiveEvent() || !player.IsInMainHud)
        {
            yield return player.Wait(2);
            yield return player.IsInMainHud ? player.AwaitAnnouncement() : player.Escape();
        }

        yield return AskForTokens(player);
        yield return player.Picture(picture);
        // Assert.Single returns the entry it finds and fails on none as well as on several.
        yield return player.Click(Assert.Single(EventsThatPay(player)).GuidanceButton);
    }

    /// <summary>
    /// Must start in the main HUD with too few tokens for the spotlight offer; only then does its
    /// price button open the guidance window.
    /// </summary>
    private static IEnumerator AskForTokens(Player player)
    {
        yield return player.ClickHud(nameof(EventMerchantHudView));
        yield return player.UntilOpen<EventMerchantScreenView>();
        yield return player.Click(player.Screen<EventMerchantScreenView>().SpotlightOfferView.BuyButton.CostButton);
        yield return player.UntilOpen<EventMerchantGuidanceView>();
        yield return player.Wait(1);
    }

    private static List<EventMerchantGuidanceEventEntryView> EventsThatPay(Player player) =>
        player.Screen<EventMerchantGuidanceView>().EventContainer.GetAllInChildren<EventMerchantGuidanceEventEntryView>();

    private static IEnumerator EnterMaze(Player player)
    {
        // Collects the notices shown until the script ends.
        using var notices = new ShownNotices();
        yield return player.UntilOpen("MazeEventStartScreenView");
        yield return FollowGuidance(player, "trader-guidance-maze");
        yield return player.Until(() => player.CurrentStage == DesignIds.Of("LongAcre") && player.IsInActiveZone);
        yield return player.UntilMainHud();

        var maze = player.Services.ZoneInfoService.Player.MazeEvents;
        player.Robot.Minimize();
        yield return player.Wait(0.2f);
        // The game doesn't set this reminder by itself.
        player.Services.GameEventsNotificationService.ScheduleMazeEventDailyOfferNotification();
        // Stops 10 seconds short of the next event day, where nothing may have been shown yet. The
        // 20 seconds after that land 10 seconds past the change, so the reminder must fall in
        // between.
        yield return player.Skip(TimeSpan.FromSeconds(maze.GetSecondsUntilNextEventDay(Time.UtcNow) - 10));
        Assert.Empty(notices);
        yield return player.Skip(TimeSpan.FromSeconds(20));
        // The offer is looked up after the day has changed, so the expected name is that of the
        // new day.
        Assert.Equal([$"New today: {UiLoca.NameOf(maze.GetActiveEventDailyShopOffer(Time.UtcNow).Offer[0].ZoneType)}"], notices.ToList());
    }

    private static IEnumerator Lack(Player player)
    {
        yield return player.UntilOpen<EventMerchantStartScreenView>();
        yield return player.Wait(1);
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return AskForTokens(player);
        yield return player.Picture("trader-guidance-none");
        Assert.Empty(EventsThatPay(player));
        // The first Escape closes the guidance window, the second the shop beneath it.
        yield return player.Escape();
        yield return player.Escape();
        yield return player.UntilMainHud();

        yield return player.Skip(TimeSpan.FromDays(1));
        yield return player.UntilOpen<ChestEventHelpScreenMediator>();
        yield return FollowGuidance(player, "trader-guidance");
        yield return player.UntilOpen<ChestEventScreenView>();
        yield return player.UntilClosed<EventMerchantScreenView>();
        yield return player.Ask("ChestEventCurrencyShopView");
        Assert.All(player.Screen<ItemShopView>().Cards, card => Assert.Equal(NewKeys.GlowOil, card.ZoneTypeImage.ZoneType));
    }

    private static IEnumerator Update(Player player)
    {
        yield return player.UntilOpen<EventMerchantStartScreenView>();
        // The offer is swapped in the loaded design while the start window is open, and the action
        // published next makes the game take it up. Swapping it after that action would leave the
        // old offer in place when the game looks.
        var offers = player.Services.ZoneInfoService.GameDesign.EventMerchantSpotlightOffers.Single().OfferItems;
        offers[0] = offers[0] with { OfferReward = new(OutfitSummer2022, 1) };
        player.Publish(new EventMerchantCategoryOfferService.ParticipateOnEventAction());
        player.Screen<EventMerchantStartScreenView>().CloseView();
        yield return player.AwaitAnnouncement();
        yield return player.UntilOpen<EventMerchantUpdatedPopup>();
        yield return player.Wait(1);
        yield return player.Picture("trader-updated");
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.ClickHud(nameof(EventMerchantHudView));
        yield return player.Wait(1);
        yield return player.Picture("trader-costume");
        var spotlight = player.Screen<EventMerchantScreenView>().SpotlightOfferView;
        Assert.Equal((true, false), (spotlight.CostumeUiRoot.IsActive, spotlight.BuildingUiRoot.IsActive));
    }

    private static IEnumerator Misplace(Player player)
    {
        yield return player.UntilOpen<EventMerchantStartScreenView>();
        // The offer is replaced before the stall is uncovered. If the design no longer held the
        // rose arch, FindIndex would give -1 and the indexer would throw.
        var offers = player.Services.ZoneInfoService.GameDesign.EventMerchantCategoryOffers.Single().OfferItems;
        var second = offers.FindIndex(offer => offer.OfferReward.ZoneType == NewKeys.Deco_RoseArch);
        offers[second] = offers[second] with { IsShownInEventArea = true };
        yield return player.Wait(0.5f);
        yield return player.Escape();
        yield return player.Uncover(Stall);
        // Only the middle place stays empty; the offers on either side of it must not be dragged
        // along.
        Assert.Equal([true, false, true], StallView(player).OfferItemViews.Select(place => place.IsRunning));
    }
}
