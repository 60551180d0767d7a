/*
 * Plays the visits of a travelling merchant: his arrival, his trade, his leaving and his paid
 * return. The scripts call UntilThere first, directly or after a level-up, because it uncovers his
 * place and skips the clock to his opening time. Merchants gives the times and costs from the
 * simulation, while IsThere looks at the figure in the world, so the two are checked against each
 * other. Several steps click on at a spot where a button has just vanished and then compare the
 * coins, to show that no ware was bought by accident.
 */
using Modules.ZoneSimulation.Actions.Merchant;
using Modules.ZoneSimulation.Logic;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class MerchantTests
{
    private static readonly EntityId Pedlar = EntityIdConstants.GiftMerchant;

    [Fact]
    public void The_pedlar_sells_opens_a_slot_leaves_and_is_called_back() =>
        Player.Play(Trade, new PlaySetup { AfterQuest = "RepairSawmill", Level = 11 });

    [Fact]
    public void A_pedlar_whose_next_visit_is_refused_stays_away_until_the_next_start() => Player.Play(Refuse, new PlaySetup { Level = 11 });

    [Fact]
    public void The_pedlar_comes_at_the_level_that_unlocks_him() => Player.Play(Unlock, new PlaySetup { Level = 10 });

    [Fact]
    public void A_practised_player_unlocks_a_place_and_more_clicks_buy_nothing_behind_the_bubble() =>
        Player.Play(UnlockAndClickOn, new PlaySetup { Level = 11 });

    private static IZoneMerchantBuildingDataProvider Merchants(Player player) => player.Services.ZoneInfoService.Stage.MerchantBuilding;

    /// <summary>
    /// Reads the loaded view, so the place must be uncovered first, as UntilThere and Refuse do.
    /// </summary>
    private static bool IsThere(Player player) => player.ObjectOf(Pedlar).LoadedView!.Get<MerchantView>()!.MerchantNpc.ActiveSelf;

    private static IEnumerator UntilThere(Player player)
    {
        yield return player.Uncover(Pedlar);
        // Zero or less means that the shop is already open, and then no time is skipped.
        var wait = Merchants(player).GetShopOpenTime(Pedlar) - player.Services.TimeService.GetDateTimeNow();
        if (wait > TimeSpan.Zero)
            yield return player.Skip(wait);
        Assert.True(IsThere(player));
    }

    /// <summary>
    /// Worked out anew at each call. Trade relies on this: it first skips to 30 seconds before the
    /// end and later just what remains.
    /// </summary>
    private static TimeSpan UntilHeLeaves(Player player) =>
        Merchants(player).GetShopCloseTime(Pedlar) - player.Services.TimeService.GetDateTimeNow();

    private static IEnumerator Unlock(Player player)
    {
        yield return player.Uncover(Pedlar);
        // The visit that a new game schedules has ended by then.
        yield return player.Skip(TimeSpan.FromDays(2));
        // Enough experience to complete level 10, so the level-up screen appears and has to be
        // confirmed before he can come.
        player.Give(CharacterXp, Design.Economy.ExperienceToLeave(10));
        yield return player.Click<LevelUpScreenView>(nameof(LevelUpScreenView.OkButton));
        yield return player.Settle();
        yield return UntilThere(player);
    }

    private static IEnumerator UnlockAndClickOn(Player player)
    {
        yield return UntilThere(player);
        yield return player.Open<MerchantScreenView>(Pedlar);
        var slots = player.Screen<MerchantScreenView>().OfferSlots;
        // Four clicks at a slow pace, one after a short pause, and three quick ones: the rhythms
        // differ in how late a click lands after the bubble has closed.
        foreach (var (times, seconds) in new[] { (4, 1), (1, 0.3), (3, 0.1) })
        {
            // Looked up again on each pass, since the previous pass has unlocked a slot.
            var locked = slots.First(static slot => slot.UnlockSlotButton.IsRunning);
            // The expected balance is fixed before the unlock costs are given. With 500 coins it
            // is 12,500; a cost in coins is added and spent again, while a bought ware would lower
            // it. The 12,000 make such a purchase affordable.
            var coins = player.AmountOf(SoftCurrency) + 12_000;
            player.Give(SoftCurrency, 12_000);
            Merchants(player).GetNextSlotUnlockCosts(Pedlar).ForEach(cost => player.Give(cost.ZoneType, cost.Value));
            yield return player.Click(locked.UnlockSlotButton);
            yield return player.UntilOpen<OpenSlotTooltipView>();
            yield return player.Wait(0.1f);
            // The place of the button is remembered, so that the second round can click there
            // without looking for the button, like a player who knows the way.
            var unlock = Player.PlaceOf(player.Screen<OpenSlotTooltipView>().OpenButton.SceneObject);
            yield return player.Escape();
            yield return player.Wait(1);

            yield return player.Click(locked.UnlockSlotButton);
            yield return player.Wait(0.3f);
            yield return player.Click(unlock, times, seconds);
            Assert.Equal(coins, player.AmountOf(SoftCurrency));
            yield return player.Wait(1);
        }
    }

    private static IEnumerator Trade(Player player)
    {
        yield return UntilThere(player);
        yield return player.Picture("pedlar");
        // Without any coins the first click on a ware must be refused with a notice.
        player.Arrange(game => game.ItemLogic.Deduct(SoftCurrency, player.AmountOf(SoftCurrency), useHardCurrency: false));
        LeaveFirstSlotEmpty(player);
        yield return player.Open<MerchantScreenView>(Pedlar);
        var slots = player.Screen<MerchantScreenView>().OfferSlots;
        var notices = player.Listen<ShowNotificationTextEvent>();
        Assert.False(Merchants(player).HasNewOffers(Pedlar));
        Assert.Equal(4, slots.Count(slot => slot.IsRunning));
        yield return player.Click(slots[1].Button);
        Assert.StartsWith("Not enough Coin", Assert.Single(notices).Text);

        const int Coins = 12_000;
        player.Give(SoftCurrency, Coins);
        player.Give(Plank, 1);
        // Price and goods are kept from before the click, as the slot counts as purchased
        // afterwards.
        var offer = slots[1].Offer;
        var had = player.AmountOf(offer.Offer.ZoneType);
        yield return player.Click(slots[1].Button);
        Assert.Equal(
            (Coins - offer.Cost.Value, had + offer.Offer.Value), (player.AmountOf(SoftCurrency), player.AmountOf(offer.Offer.ZoneType)));
        // The new balance must also stand somewhere in the screen's texts, not just in the
        // simulation.
        Assert.Contains($"{Coins - offer.Cost.Value}", Player.TextsOf(player.Screen<MerchantScreenView>()));
        yield return player.Click(slots[3].UnlockSlotButton);
        yield return player.UntilOpen<OpenSlotTooltipView>();
        yield return player.Wait(1.5f);
        yield return player.Picture("pedlar-offers");
        // The amounts on the goods in use must fit into their labels; the text is passed along to
        // name the one that fails.
        Assert.All(
            player.Screen<OpenSlotTooltipView>().Goods.Where(static good => good.IsRunning),
            static good => Assert.False(good.Amount.LacksRoom(), good.Amount.Text));
        // A click on a good replaces the unlock bubble with an info bubble, so the slot has to be
        // clicked again afterwards.
        yield return player.Click(player.Screen<OpenSlotTooltipView>().Goods[0].SceneObject);
        yield return player.UntilClosed<OpenSlotTooltipView>();
        yield return player.UntilOpen<InfoTooltipView>();
        yield return player.Escape();
        yield return player.Click(slots[3].UnlockSlotButton);
        yield return player.UntilOpen<OpenSlotTooltipView>();
        yield return player.Wait(0.5f);
        yield return player.Click<OpenSlotTooltipView>(nameof(OpenSlotTooltipView.OpenButton));
        yield return player.UntilOpen<MissingResourcesPopUp>();
        // Buying what is missing also unlocks the slot and takes 300 coins, which the helper
        // subtracts from its expectation.
        yield return PayAndClickOn(player, player.Screen<MissingResourcesPopUp>().BuyPremiumButton, coins: 300);
        // Three slots can be bought from, and the fourth is the one purchased above.
        Assert.Equal((3, 1), (slots.Count(slot => slot.Button.IsRunning), slots.Count(slot => slot.PurchasedPanel.IsActive)));

        yield return player.Skip(UntilHeLeaves(player) - TimeSpan.FromSeconds(30));
        yield return player.Wait(1.1f);
        yield return player.Picture("pedlar-leaving");
        yield return player.Skip(UntilHeLeaves(player));
        yield return player.UntilOpen<MerchantTimerPopupView>();
        yield return player.Wait(1.5f);
        yield return player.Picture("pedlar-away");
        Assert.False(IsThere(player));
        // Taken before both attempts at the button, so they may cost 24 diamonds together and not
        // twice that.
        var diamonds = player.AmountOf(HardCurrency);
        yield return player.MissTheChange(player.Screen<MerchantTimerPopupView>().ArriveNowHardButton);
        yield return PayAndClickOn(player, player.Screen<MerchantTimerPopupView>().ArriveNowHardButton);
        Assert.True(player.IsOpen<MerchantScreenView>());
        Assert.Equal(diamonds - 24, player.AmountOf(HardCurrency));
        Assert.Equal(4, slots.Count(slot => slot.Button.IsRunning));
        Assert.True(IsThere(player));
        yield return SeeGifts(player);
    }

    /// <summary>Clicks on slowly where a price was confirmed. None of the wares that appear there may be bought.</summary>
    private static IEnumerator PayAndClickOn(Player player, PremiumButtonView price, int coins = 0)
    {
        yield return player.Click(price.PremiumButton);
        yield return player.UntilOpen<ButtonConfirmView>();
        yield return player.Wait(0.5f);
        // From here on the parameter holds the expected balance: 11,000 coins and a price of 300
        // give 10,700. The first of the four clicks confirms, and the others hit whatever has
        // appeared below it.
        coins = player.AmountOf(SoftCurrency) - coins;
        yield return player.Click(Player.PlaceOf(player.Screen<ButtonConfirmView>().ConfirmButton.SceneObject), times: 4, seconds: 1);
        Assert.Equal(coins, player.AmountOf(SoftCurrency));
    }

    /// <summary>Changes the offers as if the player had unlocked none of the goods for the first slot.</summary>
    private static void LeaveFirstSlotEmpty(Player player) => player.Arrange(static game =>
    {
        // The records are copied by "with", so the changed merchant must be stored again with Set.
        // An offer at index 0 moves to 1, which leaves the first slot without one.
        var merchants = game.MerchantBuildingLogic.Data;
        var pedlar = game.MerchantBuildingLogic.Data.Get(Pedlar);
        merchants.Set(pedlar with { Offers = pedlar.Offers.ConvertAll(static offer => offer with { Index = offer.Index + 1 }) });
    });

    private static IEnumerator SeeGifts(Player player)
    {
        var slots = player.Screen<MerchantScreenView>().OfferSlots;
        // Cast to the writing interface so that two gifts can be added to the running design: one
        // for a single character, one without a character and therefore for everyone.
        var gifts = (IZoneListWriteAccess<ZoneGiftConfig, Key>)player.Services.ZoneInfoService.GameDesign.GiftConfig;
        gifts.Add(new() { GiftType = slots[0].Offer.Offer.ZoneType, NpcType = Design.Cast.Wilma, FriendshipPoint = 7 });
        gifts.Add(new() { GiftType = slots[1].Offer.Offer.ZoneType, FriendshipPoint = 3 });
        // The screen is closed and opened again so that it reads the added gifts, and the slots
        // are fetched again with it.
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.Open<MerchantScreenView>(Pedlar);
        slots = player.Screen<MerchantScreenView>().OfferSlots;
        Assert.Equal(
            ["For Wilma", "For everyone"],
            slots.Select(slot => slot.GiftForText.SceneObject).Where(label => label.IsActive).Select(label => label.Get<Label>()!.Text));

        player.Hover(slots[0].ActiveToolTip.SceneObject);
        yield return player.See("FriendshipGiftTooltip", "pedlar-gifts");
        // The 7 of the first gift tells it from the 3 of the second.
        Assert.Equal("+7", player.Part<FriendshipGiftTooltipView>().FriendshipPointAmount.Text);
    }

    private static IEnumerator Refuse(Player player)
    {
        yield return UntilThere(player);
        // Without these tables the simulation can't create any offers.
        var design = player.Services.ZoneInfoService.GameDesign.MerchantBuildingConfig.Get(GiftMerchant);
        design.Distributions.Clear();
        // The refusal is announced before the clock is moved, since clearing the tables makes it
        // certain to come.
        player.Expect($"refused {nameof(ZoneUpdateMerchantBuildingOnShopCloseAction)}");
        var requests = player.Listen<ZoneUpdateMerchantBuildingOnShopCloseAction>();
        yield return player.Skip(UntilHeLeaves(player) + TimeSpan.FromHours(3));
        // Three hours beyond closing time there may be one request: a refused visit must not be
        // asked for again and again.
        Assert.Single(requests);
        Assert.False(IsThere(player));

        yield return player.Restart();
        yield return player.Uncover(Pedlar);
        Assert.True(IsThere(player));
    }
}
