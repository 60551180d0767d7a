/*
 * Buys from the shop through a test store and checks that paid goods arrive once, whatever goes
 * wrong on the way. A purchase passes three places: the store takes the answer, the payment
 * backend hears of it and keeps a session, and the farm hands out the goods as a pending action
 * that the client collects. The tests break or delay one of these steps with faults, restarts or
 * NeverGrants, then compare the player's diamonds with the amount read at the start. Sessions
 * shows the server's side of the payment, AmountOf the client's. Most scripts must open the shop
 * before they buy, because BuyGems looks for a card in it.
 */
using Pallmere.Backend.Payment;
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class PurchaseTests
{
    /// <summary>
    /// The offer that most tests buy. It gives 150 diamonds, so the sums below are before + 150
    /// after one purchase and before + 300 after two.
    /// </summary>
    private const string Gems = "2";
    /// <summary>
    /// The request with which the client fetches pending actions. Tests count it or cut it to see
    /// how the client asks for its goods.
    /// </summary>
    private const string Collecting = "/pallmere/pendingActions/collect";

    /// <summary>
    /// Shared by other test classes too. Tests change it through with, which makes a copy, so one
    /// test can't alter the setup of another.
    /// </summary>
    internal static readonly PlaySetup WithShop = new() { HasShop = true, AfterQuest = "OpenWindmill" };

    /// <summary>The server's answer to a purchase of <see cref="Gems"/>.</summary>
    internal static ZoneApplyPurchaseAction LateGems => new() { OfferId = Gems, Rewards = [new(HardCurrency, 150)] };

    /// <summary>
    /// The answer is the name of a button in the test store; without one the purchase is paid. The
    /// shop must be open, since the card is looked up there.
    /// </summary>
    private static IEnumerator BuyGems(Player player, string answer = nameof(TestStoreView.PayButton)) =>
        player.Buy(player.ShopCardOf(Gems).BuyButton, answer);

    /// <summary>
    /// Gives one status for each payment session, in the order of the list. Every call reads the
    /// server again, so it can be used inside Until. Callers that use Single also demand that there
    /// is exactly one session, and fail at once otherwise.
    /// </summary>
    private static IEnumerable<string> Sessions(Player player) => player.Server.Shop.Payments.Sessions.Select(session => session.Status);

    /// <summary>
    /// Opens the shop from the bench and leaves it again. It must lead back to the bench and not to
    /// the main HUD, which is why MergeTwoGameView is awaited before the bench is closed.
    /// </summary>
    private static IEnumerator VisitFromTheBench(Player player)
    {
        yield return player.OpenBench();
        yield return player.Until(() => player.Services.ShopServiceWrapper.IsConnected);
        yield return player.Click<HudHardCurrencyView>(nameof(HudHardCurrencyView.CashShopButton));
        yield return player.UntilOpen<CashShopView>();
        yield return player.Wait(0.8f);
        yield return player.Escape();
        yield return player.UntilOpen<MergeTwoGameView>();
        yield return player.Wait(0.5f);
        yield return player.CloseBench();
    }

    /// <summary>
    /// Tries the same offer three times: declined, cancelled with Escape, and paid. The first two
    /// must change nothing, and the third must count once, even after a restart.
    /// </summary>
    [Fact]
    public void Only_a_paid_purchase_gives_diamonds_and_it_gives_them_once()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return VisitFromTheBench(player);
            yield return player.OpenShop();
            yield return player.Picture("shop");
            Assert.Contains("$5", Player.TextsOf(player.ShopCardOf(Gems)));

            yield return BuyGems(player, nameof(TestStoreView.DeclineButton));
            yield return player.ReadPopup("you haven't bought anything");
            // Clicks the card directly instead of using BuyGems, because the store has to stay
            // open to be looked at and is then left without an answer.
            yield return player.Click(player.ShopCardOf(Gems).BuyButton.BuyButton);
            yield return player.UntilOpen<TestStoreView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("test-store");
            Assert.Contains("Test store. No money is taken.", Player.TextsOf(player.Screen<TestStoreView>()));
            yield return player.Escape();
            // Gives goods that were sent by mistake time to arrive before the amounts are
            // compared.
            yield return player.Wait(4);
            Assert.Equal(before, player.AmountOf(HardCurrency));

            yield return BuyGems(player);
            // The payment closes the shop, but the diamonds aren't there yet at this moment; they
            // come with the steps that follow.
            Assert.False(player.IsOpen<CashShopView>());
            Assert.Equal(before, player.AmountOf(HardCurrency));
            yield return player.ClaimRewards();
            // One session for each attempt, in order: Escape counts as a cancel and is kept apart
            // from a declined payment.
            Assert.Equal(["failed", "cancel", "done"], Sessions(player));

            // After the restart the amount comes from the saved farm. A second delivery within the
            // four seconds would make it before + 300.
            yield return player.Restart();
            yield return player.OpenShop();
            yield return player.Wait(4);
            Assert.Equal(before + 150, player.AmountOf(HardCurrency));
            player.AssertServerAgrees();
        }
    }

    /// <summary>
    /// Without a restart, the server completes the payment and grants the goods while the game
    /// runs. With one, the offer is over and the server grants nothing, so the script hands out the
    /// goods itself.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Paying_later_delivers_without_another_visit_even_an_offer_that_has_ended_since(bool restarts)
    {
        Player.PlayOnline(Script, WithShop);

        IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            yield return BuyGems(player, nameof(TestStoreView.PayLaterButton));
            yield return player.ReadPopup("(122)");
            yield return player.Escape();
            yield return player.Wait(4);
            Assert.Equal(["open"], Sessions(player));

            if (restarts)
            {
                var offers = player.Server.Shop.Offers;
                var index = offers.FindIndex(offer => offer.Id == Gems);
                // Replaces the entry by a copy that ended at the date of the setup. This happens
                // before the restart, so that the new visit already finds the offer over.
                offers[index] = offers[index] with { EndsAt = WithShop.Date };
                player.Server.Shop.NeverGrants = true;
                yield return player.Restart();
            }

            yield return player.UntilMainHud();
            if (restarts)
            {
                // The payment must be done before the goods are added, and five seconds lie
                // between them. As the goods come without a push, the client has to ask for them
                // on its own.
                yield return player.Until(() => Sessions(player).Single() == "done");
                yield return player.Wait(5);
                player.Server.Farm.AddPending(LateGems, pushes: false);
            }

            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 150);
            Assert.Equal(["done"], Sessions(player));
        }
    }

    /// <summary>
    /// A payment is completed before the restart, so its goods are already in the loaded farm. The
    /// client must not go on waiting for them and report a timeout.
    /// </summary>
    [Fact]
    public void Goods_that_came_with_the_farm_are_not_called_late()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            yield return BuyGems(player, nameof(TestStoreView.PayLaterButton));
            // The backend does its work but the answer is lost, so the session becomes done
            // although the client doesn't hear of it.
            player.Server.FailNext(PaymentBackend.NotificationPath, Fault.CutAfterWork);
            yield return player.Until(() => Sessions(player).Single() == "done");
            yield return player.Restart();
            yield return player.UntilMainHud();
            Assert.Equal(before + 150, player.AmountOf(HardCurrency));
            // Listens from here on through both waits, so the check at the end covers the old
            // payment as well as the new purchase.
            var late = player.Listen<CashShopPurchaseZoneConfirmationTimeout>();
            yield return player.Wait(60);

            yield return player.OpenShop();
            yield return BuyGems(player);
            yield return player.ClaimRewards();
            yield return player.Wait(45);
            Assert.Empty(late);
            Assert.Equal(before + 300, player.AmountOf(HardCurrency));
        }
    }

    /// <summary>
    /// Pays later, then tries to buy the same offer again while the first payment is open. The
    /// goods of the first one must arrive once, with the reward screen, and the player ends up in
    /// the shop again.
    /// </summary>
    [Fact]
    public void The_goods_of_an_open_payment_come_with_thanks_and_lead_back_to_the_shop()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            yield return BuyGems(player, nameof(TestStoreView.PayLaterButton));
            yield return player.ReadPopup("(122)");
            // The store doesn't take the money twice.
            yield return BuyGems(player);
            yield return player.UntilOpen<GenericPopupView>();
            Assert.Contains(Player.TextsOf(player.Screen<GenericPopupView>()), static text => text.Contains("(120)"));
            // Stops at either outcome, the diamonds or a closed popup. If the popup closes first,
            // the next line fails with the two amounts instead of this wait running out of time.
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 150 || !player.IsOpen<GenericPopupView>());
            Assert.Equal(before + 150, player.AmountOf(HardCurrency));
            yield return player.ClaimRewards();
            yield return player.UntilOpen<CashShopView>();
            // Leaves time for an overlay that would announce the offers as new, though nothing in
            // the shop has changed.
            yield return player.Wait(8);
            Assert.False(player.IsOpen<CashShopOverlayView>(), "The same offers are called new.");
        }
    }

    /// <summary>
    /// Goods for another offer arrive while a full-screen offer is open. The amount rises at once,
    /// but the reward screen must wait until the player closes the offer.
    /// </summary>
    [Fact]
    public void Thanks_for_a_late_payment_wait_behind_an_offer_that_fills_the_shop()
    {
        // The full-screen offer opens the shop at the start, before the main HUD is free, so
        // PlayOnline must not wait for the game first.
        Player.PlayOnline(
            Script, WithShop with { WaitsForGame = false },
            static server => server.Shop.Offers.Add(Offer.FullScreen("118", "energy", 20, null, (Energy, 80))));

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<CashShopView>();
            yield return player.UntilConnected();
            var before = player.AmountOf(HardCurrency);
            player.Server.Farm.AddPending(LateGems);
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 150);
            yield return player.Wait(1);
            // The diamonds are already counted and a second has passed, and still the offer is in
            // front.
            Assert.True(player.IsOpen<CashShopView>());
            yield return player.Escape();
            yield return player.ClaimRewards();
        }
    }

    /// <summary>
    /// The counterpart of the test above: here the late goods belong to the open offer itself. So
    /// the script never presses Escape on the shop, and the reward screen must come by itself.
    /// </summary>
    [Fact]
    public void An_offer_that_fills_the_shop_gives_way_to_the_thanks_for_it_when_it_is_paid_for_later()
    {
        Player.PlayOnline(
            Script, WithShop with { WaitsForGame = false },
            static server => server.Shop.Offers.Add(Offer.FullScreen("118", "energy", 20, null, (Energy, 80))));

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<CashShopView>();
            yield return player.UntilConnected();
            // The offer fills the whole view and has a card of its own, so the card isn't looked
            // up by its id.
            var card = player.Screen<CashShopView>().FullScreenOfferView.FullScreenOfferCard;
            yield return player.Buy(card.BuyButton, nameof(TestStoreView.PayLaterButton));
            yield return player.ReadPopup("(122)");
            yield return player.ClaimRewards();
            yield return player.UntilMainHud();
        }
    }

    /// <summary>
    /// Goods arrive twice at a bad moment: first while a popup about a declined purchase is open,
    /// then while the store waits for an answer. Both times the amount rises, but the reward screen
    /// waits until the player is done.
    /// </summary>
    [Fact]
    public void Thanks_for_a_late_payment_wait_until_the_notice_about_the_next_one_is_read()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            yield return BuyGems(player, nameof(TestStoreView.DeclineButton));
            yield return player.UntilOpen<GenericPopupView>();
            player.Server.Farm.AddPending(LateGems);
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 150);
            yield return player.Wait(1);
            // The shop is still open behind the popup, so the reward screen hasn't pushed either
            // of them away.
            Assert.True(player.IsOpen<CashShopView>());
            yield return player.ReadPopup("you haven't bought anything");
            yield return player.ClaimRewards();

            yield return player.UntilOpen<CashShopView>();
            // A plain click leaves the store open, as the second delivery has to arrive before it
            // is answered. 300 is the 150 from above plus these 150.
            yield return player.Click(player.ShopCardOf(Gems).BuyButton.BuyButton);
            yield return player.UntilOpen<TestStoreView>();
            player.Server.Farm.AddPending(LateGems);
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 300);
            yield return player.Escape();
            yield return player.ClaimRewards();
            yield return player.UntilOpen<CashShopView>();
        }
    }

    /// <summary>
    /// Restarts while the popup about the open payment is still unread. Nobody answers it, so the
    /// restart alone has to remove it and reach the main HUD.
    /// </summary>
    [Fact]
    public void A_restart_takes_the_notice_about_an_open_payment_along()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            yield return BuyGems(player, nameof(TestStoreView.PayLaterButton));
            yield return player.UntilOpen<GenericPopupView>();
            player.Publish(new RestartGameAction());
            yield return player.UntilClosed<GenericPopupView>();
            yield return player.UntilMainHud();
        }
    }

    /// <summary>
    /// The number picks the button: 0 pays later, 1 declines, 2 declines later. Each of them closes
    /// the store and brings a popup, which a double click must not close by accident.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_second_click_on_the_answer_leaves_the_notice_open(int answer)
    {
        Player.PlayOnline(Script, WithShop);

        IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            yield return player.Click(player.ShopCardOf(Gems).BuyButton.BuyButton);
            yield return player.UntilOpen<TestStoreView>();
            yield return player.Wait(0.5f);
            var store = player.Screen<TestStoreView>();
            Button[] answers = [store.PayLaterButton, store.DeclineButton, store.DeclineLaterButton];
            // The place is read while the store is open, because the button is gone after the
            // first click. The second click then hits whatever lies there now, which is part of
            // the popup or its surroundings.
            var place = Player.PlaceOf(answers[answer].SceneObject);
            yield return player.Click(place);
            yield return player.UntilOpen<GenericPopupView>();
            // The popup gets a second to settle, so the next click meets it in its final place.
            yield return player.Wait(1);
            yield return player.Click(place);
            yield return player.Wait(0.5f);
            Assert.True(player.IsOpen<GenericPopupView>());
        }
    }

    /// <summary>
    /// Holds back the first request for offers and announces two more offers meanwhile. The client
    /// must notice that its running request is out of date and load once more.
    /// </summary>
    [Fact]
    public void Offers_that_are_announced_while_earlier_ones_load_are_loaded_too()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return player.UntilConnected();
            var server = player.Server;
            var pushes = player.Listen<RequestShopOffersAction>();
            var late = new TaskCompletionSource();
            // Taken before the first offer is added, because the start of the game has already
            // caused requests to this path.
            var before = server.RequestsTo(TestServer.Shop.OffersPath).Count;
            // The held request stays unfinished until the script releases it, so the robot must
            // not wait for other threads in between.
            player.Robot.WaitsForOtherThreads = false;
            // The fault must be in place before the offer is added, since the announcement is what
            // makes the client send the request.
            server.FailNext(TestServer.Shop.OffersPath, Fault.HoldUntil(late.Task));
            server.Shop.Add(Offer.LowEnergy);
            // The first request must have reached the server before the next offers are added.
            // Otherwise it could already contain them, and the test would show nothing.
            yield return player.Robot.UntilArrived(() => server.RequestsTo(TestServer.Shop.OffersPath).Count > before);
            server.Shop.Add(Offer.PiggyBanks[0]);
            server.Shop.Add(Offer.PiggyBanks[1]);
            // One push for each of the three added offers. All of them must be there before the
            // held answer is let go.
            yield return player.Robot.UntilArrived(() => pushes.Count == 3);
            late.SetResult();
            player.Robot.WaitsForOtherThreads = true;
            yield return player.Until(
                () => player.Services.ShopServiceWrapper.ShopModel.GetShopOfferByOfferId(Offer.PiggyBanks[1].Id) != null);
        }
    }

    /// <summary>
    /// The server never grants here, so the payment is done while its goods are missing. During
    /// that time the popup must not sell the offer a second time.
    /// </summary>
    [Fact]
    public void A_popup_does_not_offer_again_what_is_paid_until_its_goods_have_come()
    {
        Player.PlayOnline(Script, WithShop, server =>
        {
            server.Shop.Offers.Add(Offer.LowEnergy);
            server.Shop.NeverGrants = true;
        });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return player.Ask(nameof(BuyLowEnergyOfferPopupView));
            // Kept from the first time the popup is open and still read after it has been opened
            // again.
            var price = player.Screen<BuyLowEnergyOfferPopupView>().BuyButton;
            yield return player.Buy(price, nameof(TestStoreView.PayLaterButton));
            yield return player.ReadPopup("(122)");
            yield return player.UntilMainHud();

            // The store completes the payment during this visit.
            yield return player.Ask(nameof(BuyLowEnergyOfferPopupView));
            yield return player.Until(() => Sessions(player).Single() == "done");
            yield return player.Wait(2);
            // Paid but not delivered: the price stays blocked, even two seconds after the session
            // is done.
            Assert.False(price.BuyButton.IsInteractable);
            // Hands out the goods under the id of the bought offer, which sets the price free
            // again.
            player.Server.Farm.AddPending(new ZoneApplyPurchaseAction { OfferId = Offer.LowEnergy.Id, Rewards = [new(Energy, 150)] });
            yield return player.Until(() => price.BuyButton.IsInteractable, what: "the next price");
        }
    }

    /// <summary>
    /// The backend answers one notification with an error, so the client can't finish the purchase
    /// of 150 diamonds. It must keep the payment, let another offer be bought, and deliver the
    /// first one later.
    /// </summary>
    [Fact]
    public void A_payment_that_the_backend_missed_is_kept_and_blocks_no_other()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            player.Server.FailNext(PaymentBackend.NotificationPath, Fault.Answers(500));
            yield return BuyGems(player);
            yield return player.ReadPopup("(41)");

            yield return player.Buy(player.ShopCardOf("1").BuyButton);
            yield return player.ClaimRewards();
            // Offer 1 gives 50. The sum shows that its goods came while the missed 150 are still
            // outstanding.
            Assert.Equal(before + 50, player.AmountOf(HardCurrency));

            yield return player.OpenShop();
            // Opening the shop again is enough to bring the missed goods: 50 + 150 = 200.
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 200);
        }
    }

    /// <summary>
    /// The connection to the backend stays cut for a while, not for a single request. The client
    /// must go on trying, and deliver as soon as it gets through, without a click by the player.
    /// </summary>
    [Fact]
    public void A_payment_that_could_not_be_confirmed_arrives_while_the_player_still_looks_at_the_shop()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            // Cut before the work, the backend never learns of the payment, and this lasts until
            // the fault is taken away below.
            player.Disturb(Fault.CutBeforeWork, PaymentBackend.NotificationPath);
            yield return BuyGems(player);
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(12);
            Assert.True(player.IsOpen<CashShopView>());
            player.Disturb(null);
            yield return player.Until(() => player.AmountOf(HardCurrency) == before + 150);
            // The popup is never answered, so it has to go away by itself when the goods come. The
            // single session shows that the repeated tries didn't make a new payment.
            yield return player.UntilClosed<GenericPopupView>();
            Assert.Equal(["done"], Sessions(player));
        }
    }

    /// <summary>
    /// The payment succeeds but nothing is granted. The client shows a spinner, asks a limited
    /// number of times and then tells the player; goods that come even later must still count.
    /// </summary>
    [Fact]
    public void Goods_that_never_come_are_given_up_with_a_word()
    {
        Player.PlayOnline(Script, WithShop, server => server.Shop.NeverGrants = true);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            // The start of the game has already asked for actions, so just the difference is
            // compared.
            var polls = Polls();
            yield return BuyGems(player);
            yield return player.UntilMainHud();
            Assert.True(player.Screen<HudHardCurrencyView>().HardCurrencyPurchaseSpinner.ActiveSelf);
            yield return player.Until(player.IsOpen<GenericPopupView>, seconds: 60);
            yield return player.ReadPopup("The goods will come later");
            // The number of tries is exact: 11 requests between the purchase and the message. A
            // change to the rhythm or the limit of the polling shows up here.
            Assert.Equal(11, Polls() - polls);
            Assert.False(player.Screen<HudHardCurrencyView>().HardCurrencyPurchaseSpinner.ActiveSelf);

            // The goods arrive, and aren't taken for those of the next purchase.
            var before = player.AmountOf(HardCurrency);
            player.Server.Farm.AddPending(LateGems);
            yield return player.ClaimRewards();
            // The server grants again, so the next purchase runs normally. With the late 150 it
            // comes to 300; if the client mixed the two up, the rewards or the sum would be wrong.
            player.Server.Shop.NeverGrants = false;
            yield return player.OpenShop();
            yield return BuyGems(player);
            yield return player.ClaimRewards();
            Assert.Equal(before + 300, player.AmountOf(HardCurrency));

            int Polls() => player.Server.RequestsTo(Collecting).Count;
        }
    }

    /// <summary>
    /// The server hands out the goods, but the answer that carries them is lost.
    /// </summary>
    [Fact]
    public void Goods_whose_delivery_was_cut_are_there_within_seconds()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            var before = player.AmountOf(HardCurrency);
            yield return player.OpenShop();
            player.Server.FailNext(Collecting, Fault.CutAfterWork);
            // The purchase itself leads to a restart here, so it is wrapped in a step that expects
            // one. The goods must then be in the loaded farm, once, and the server must hold the
            // same state.
            yield return player.RestartingBy(BuyGems(player));
            yield return player.UntilDelivered();
            Assert.Equal(before + 150, player.AmountOf(HardCurrency));
            player.AssertServerAgrees();
        }
    }

    /// <summary>
    /// Puts the shop through a cut visit, an offer that can't be bought and a visit closed in the
    /// middle of a purchase. After each of them it must open again, and at the end it must still
    /// sell.
    /// </summary>
    [Fact]
    public void The_shop_opens_again_after_visits_that_were_cut_short_and_despite_an_offer_without_a_price()
    {
        // A copy under an id for which the store has no product, so the offer loads but stays
        // without a price.
        Player.PlayOnline(Script, WithShop, server => server.Shop.Offers.Add(Offer.Diamonds[0] with { Id = "7" }));

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            yield return player.Escape();
            var shop = player.Services.ShopServiceWrapper;
            // Opened and closed without a yield between them, so the shop is closed before its
            // opening can finish.
            shop.OpenShop();
            shop.CloseShop();
            yield return player.OpenShop();
            Assert.Null(shop.ShopModel.GetShopOfferByOfferId("7")!.PaymentProduct);

            var errors = player.Listen<CashShopPurchaseErrorEvent>();
            // Calls Buy directly. It must stop before the store: one error, no session on the
            // server, and a popup for the player.
            shop.Buy(shop.ShopModel.GetShopOfferByOfferId("7"));
            Assert.Single(errors);
            Assert.Empty(Sessions(player));
            yield return player.ReadPopup("(31)");

            // The store doesn't answer requests for prices during a purchase.
            yield return player.UntilConnected();
            yield return player.Click(player.ShopCardOf(Gems).BuyButton.BuyButton);
            yield return player.UntilOpen<TestStoreView>();
            // Closes the shop while the store still waits for an answer. The new offer must reach
            // the model all the same, before the purchase is over.
            shop.CloseShop();
            player.Server.Shop.Add(Offer.LowEnergy);
            yield return player.Until(() => shop.ShopModel.GetShopOfferByOfferId(Offer.LowEnergy.Id) != null);
            yield return player.AnswerStore(nameof(TestStoreView.DeclineButton));
            yield return player.ReadPopup("you haven't bought anything");
            yield return player.Escape();
            yield return player.OpenShop();
            yield return BuyGems(player);
            yield return player.ClaimRewards();
        }
    }

    /// <summary>
    /// New offers don't change an open shop by themselves: an overlay covers it, and its button
    /// loads the shop again.
    /// </summary>
    [Fact]
    public void A_shop_with_new_offers_can_be_reloaded()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            yield return player.UntilConnected();
            player.Server.Shop.Add(Offer.LowEnergy);
            yield return player.UntilOpen<CashShopOverlayView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("shop-new-offers");
            yield return player.Click<CashShopOverlayView>(nameof(CashShopOverlayView.RefreshButton));
            yield return player.UntilClosed<CashShopOverlayView>();
            yield return player.UntilOpen<CashShopView>();
            yield return player.Wait(1);
            yield return player.Picture("shop-reloaded");
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }

    /// <summary>
    /// Cuts the store off while the shop is open, and then buys to show that the shop works again.
    /// </summary>
    [Fact]
    public void A_lost_store_covers_the_shop_until_it_is_back()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            // The script doesn't set this back. The overlay has to close without its help.
            player.Services.TestStore.Simulations.ShouldBeConnected = false;
            yield return player.UntilOpen<CashShopOverlayView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("shop-disconnected");
            yield return player.UntilClosed<CashShopOverlayView>();
            yield return player.Wait(2);
            yield return BuyGems(player);
            yield return player.ClaimRewards();
        }
    }

    /// <summary>
    /// Makes the start fail in several places, one after another: initialization, connection,
    /// products, and one request for the offers. The shop must try again after each failure without
    /// a restart of the game.
    /// </summary>
    [Fact]
    public void A_shop_that_fails_at_each_step_of_its_start_tries_again_and_sells_in_the_end()
    {
        // Set through Configure, so that the very first try already meets the failure.
        var setup = WithShop with
        {
            Configure = static services => services.TestStore.Simulations.Settings = MockSimulationOptions.FailInitialization,
        };
        Player.PlayOnline(Script, setup, server => server.FailNext(TestServer.Shop.OffersPath, Fault.Answers(500)));

        static IEnumerator Script(Player player)
        {
            var store = player.Services.TestStore.Simulations;
            var shop = player.Services.ShopServiceWrapper;
            var errors = player.Listen<PaymentLibraryErrorEvent>();
            yield return player.Wait(4);
            store.Settings = MockSimulationOptions.FailConnection;
            yield return player.Wait(7);
            // Eleven seconds have passed with a store that fails, so the shop must not claim to be
            // connected.
            Assert.False(shop.IsConnected);

            store.Settings = MockSimulationOptions.FailRequestProducts;
            // Waits for a reported error before the store is repaired, so that the failure of the
            // products has really been met.
            yield return player.Until(() => errors.Count > 0);
            store.Settings = MockSimulationOptions.None;
            yield return player.OpenShop();
            yield return BuyGems(player);
            yield return player.ClaimRewards();
        }
    }

    /// <summary>
    /// An empty list of offers is a normal state: the shop still opens, shows a text instead of
    /// cards, and can be left.
    /// </summary>
    [Fact]
    public void A_shop_without_offers_says_so_and_Escape_closes_it()
    {
        Player.PlayOnline(Script, WithShop, server => server.Shop.Offers.Clear());

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            Assert.Contains("Not available", Player.TextsOf(player.Screen<CashShopView>()));
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }

    /// <summary>
    /// Runs once against a server without a shop and once without any server. In both cases the
    /// game must hide its ways into the shop.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_payment_backend_nothing_is_offered(bool isOnline)
    {
        if (isOnline)
            Player.PlayOnline(Script, WithShop with { HasShop = false });
        else
            Player.Play(Script, WithShop with { HasShop = false });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var bar = player.Screen<HudHardCurrencyView>();
            // Neither the shop button nor the spinner may be active.
            Assert.False(bar.CashShopButton.SceneObject.IsActive || bar.HardCurrencyPurchaseSpinner.IsActive);
            Assert.False(player.IsOpen<ShopOfferHudButton>());
            // Asks for the screens by name, past the hidden buttons. The requests must come to
            // nothing and leave the player in the main HUD.
            yield return player.Ask("CashShopView");
            yield return player.Ask("EnergyPiggyBankScreenView");
            Assert.True(player.IsInMainHud);
        }
    }
}
