/*
 * Drives ShopService the way a game would, through ProviderWrapperAndroid and the native bridge,
 * down to a ProviderWrapperMock that talks to the test server. Connect builds that chain anew for
 * a test, and Open adds a shop visit to it. The tests steer the mock through _simulations.Settings
 * and _popup, then compare the short texts that the inherited After and Heard collect. A purchase
 * needs a finished Connect first, because PurchaseOf looks its product up among the products that
 * the shop has fetched.
 */
using Pallmere.Backend.NativeClasses;
using Pallmere.Backend.Payment;
using static Pallmere.Backend.Payment.MockSimulationOptions;

namespace Pallmere.Backend.Tests;

/// <summary>Tests the way that the game uses: through the Android bridge to the mock store.</summary>
public sealed class MockStoreTests : StoreTest
{
    private readonly MockProviderSimulations _simulations = new();
    private readonly PaymentSimulationPopup _popup;

    /// <summary>
    /// The popup and the mock built in Connect share this one simulations object, so a setting
    /// changed in the middle of a test reaches both.
    /// </summary>
    public MockStoreTests() => _popup = new PaymentSimulationPopup(_simulations);

    [Theory]
    [InlineData("plm_499_gems", 4990, false)]
    [InlineData("x.PLM_1_subscription", 10000, true)]
    [InlineData("other_499", 19900, false)]
    public void The_price_stands_in_the_products_id(string id, int cents, bool isSubscription)
    {
        // Config names the game plm. The second id still counts as the game's own despite its
        // prefix and capitals, while the third also holds 499 but no plm and is expected at 19900
        // instead of 4990.
        var product = MockProviderSimulations.GeneratePaymentProduct(id, Config);
        Assert.Equal((cents, isSubscription), (product.PriceInCents, product.IsSubscription));
    }

    /// <summary>
    /// A bare None is the simulation option, brought in by the static using; the environment is
    /// always written with its type. When initialization fails, the Shop.Connect call that follows
    /// adds nothing to Heard, so a single text remains. Failing products don't stop the connection:
    /// the game hears of 0 products and is still connected.
    /// </summary>
    [Theory]
    [InlineData(PaymentEnvironment.Staging, None, "initialized, 2 products, connected")]
    [InlineData(PaymentEnvironment.Production, None, "initialized, not connected 10")]
    [InlineData(PaymentEnvironment.None, None, "initialized, not connected 23")]
    [InlineData(PaymentEnvironment.Staging, FailConnection, "initialized, not connected 23")]
    [InlineData(PaymentEnvironment.Staging, FailInitialization, "not initialized 23")]
    [InlineData(PaymentEnvironment.Staging, FailRequestProducts, "initialized, 0 products, connected")]
    public void It_connects_on_staging_only(PaymentEnvironment environment, MockSimulationOptions options, string heard)
    {
        (Config, _simulations.Settings) = (Config with { Environment = environment }, options);
        // Both values must be set before this call, since it hands Config to the shop and runs the
        // connection to its end.
        Connect();
        Assert.Equal(heard, string.Join(", ", Heard));
    }

    /// <summary>
    /// Pending wins when it is combined with a failure: the game hears "pending" and the session
    /// stays open. A failed consume comes after the backend's part, so the session is done and
    /// granted although the game hears a failure.
    /// </summary>
    [Theory]
    [InlineData(None, $"bought {Gems}", "done")]
    [InlineData(FailPurchase, "failed 0", "failed")]
    [InlineData(CancelPurchase, "cancelled", "cancel")]
    [InlineData(PurchaseAsPending | FailPurchase, "pending", "open")]
    [InlineData(FailConsume, "failed 121", "done")]
    public void A_purchase_ends_in_one_report_with_or_without_a_visit(MockSimulationOptions options, string heard, string session)
    {
        Connect();
        // Set after Connect, so that the simulated failure meets the purchase and not the setup.
        _simulations.Settings = options;
        Assert.Equal([heard], After(() => Shop.Buy(PurchaseOf(Gems))));
        Assert.Equal((session, ShopStates.Connected, false), (Backend.Sessions.Single().Status, Shop.CurrentState, IsWaitingScreenShown));
        Assert.Equal(session == "done" ? 1 : 0, Granted.Count);
    }

    [Fact]
    public void The_backend_gets_nothing_that_is_empty()
    {
        Connect();
        // Neither of the two values set here may show up among the keys below, not even the
        // expiry, which does have a value. The keys are compared as one text, so their order
        // counts too.
        After(() => Shop.Buy(PurchaseOf(Gems) with { BonusExpiresAt = "2030-01-01T00:00:00Z", CrmTrackingId = "" }));
        var request = Server.Requests.First(request => request.Path == PaymentBackend.SessionsPath);
        Assert.Equal(
            "featureMainType game market worldId playerId price productId userAgent signature locale paymentSessionTrackingId currency "
            + "provider premiumAmount device",
            string.Join(' ', request.Json.AsObject().Select(member => member.Key)));
        Assert.Equal(("de_DE", "6.0.0"), (request.Text("locale"), request.Headers["API-VERSION"]));
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(200, "<html>")]
    [InlineData(200, "{}")]
    public void A_session_that_is_not_created_fails_the_purchase_and_loses_no_earlier_one(int status, string body)
    {
        Open();
        BuyLater(Gems);
        // The fault has to be set after BuyLater, which creates a session itself and would use the
        // fault up. The pending purchase from before must still be delivered afterwards.
        Server.FailNext(PaymentBackend.SessionsPath, Fault.Answers(status, body));
        Assert.Equal(["failed 40"], After(() => Shop.Buy(PurchaseOf(Gems))));
        Assert.Contains($"delivered {Gems}", After(Shop.ResolvePendingPurchases));
    }

    [Fact]
    public void A_pending_purchase_is_kept_until_the_backend_has_heard_of_it()
    {
        Open();
        BuyLater(Gems);
        BuyLater(Hamper);
        // A product with a pending purchase can't be bought again; the shop answers with 120.
        Assert.Equal(["failed 120"], After(() => Shop.Buy(PurchaseOf(Gems))));

        // The fault hits one notification, so the first pass counts 2 pending purchases but
        // delivers just the hamper. The gems stay stored and follow in the second pass, and the
        // third finds nothing. Granted ends at 2, so the repeated attempt grants nothing twice.
        Server.FailNext(PaymentBackend.NotificationPath, Fault.CutAfterWork);
        Assert.Equal(["2 pending", $"delivered {Hamper}"], After(Shop.ResolvePendingPurchases));
        Assert.Equal(["1 pending", $"delivered {Gems}"], After(Shop.ResolvePendingPurchases));
        Assert.Equal(["0 pending"], After(Shop.ResolvePendingPurchases));
        Assert.Equal(2, Granted.Count);
    }

    [Fact]
    public void An_open_payment_waits_for_the_account_that_has_made_it()
    {
        var first = Config;
        Open();
        BuyLater(Gems);
        Assert.DoesNotContain($"delivered {Gems}", ConnectAs(first with { PlayerId = 8 }));
        // Player 8 may buy the gems although player 7 has a pending purchase of them; the block on
        // a second purchase holds per account.
        Assert.Equal([$"bought {Gems}"], After(() => Shop.Buy(PurchaseOf(Gems))));
        Assert.Contains($"delivered {Gems}", ConnectAs(first));
        Assert.Equal([8, 7], Granted.Select(session => session.PlayerId));

        // Connecting is enough to deliver what the account has left open; no
        // ResolvePendingPurchases is called here. The returned list is Heard itself, so it must be
        // checked before the next After clears it.
        List<string> ConnectAs(PaymentConfiguration account)
        {
            After(Shop.CloseShop);
            After(Shop.Disconnect);
            return After(() => Shop.Connect(account, new() { [PaymentProviderTag.Android] = [Gems, Hamper] }));
        }
    }

    [Fact]
    public void An_old_purchase_that_is_delivered_during_a_new_one_does_not_end_it()
    {
        Open();
        // A popup that shows nothing leaves the hamper purchase unanswered, which keeps it running
        // until _popup.Answer below.
        _popup.Show = _ => { };
        After(() => Shop.Buy(PurchaseOf(Hamper)));
        // The receiver sits at this scene path once the provider is initialized. Answering through
        // it plays a message from the native side.
        var store = LoadedScenes.FindAtPath("VoskCore/PaymentAndroid")!.Get<NativeProviderCallbackReceiver>()!;
        Assert.Equal([$"delivered {Gems}"], After(() => store.Answer(PaymentCallback.ConsumeSuccess, PurchaseOf(Gems))));
        // Buy returns false while the hamper purchase is still running.
        Assert.False(Shop.Buy(PurchaseOf(Gems)));
        Assert.Equal([$"bought {Hamper}"], After(() => _popup.Answer("successful")));
    }

    [Fact]
    public void A_visit_that_is_closed_while_it_opens_leaves_the_shop_ready_for_the_next()
    {
        Connect();
        // Called without After, so no frame passes and the shop is still opening when CloseShop
        // arrives. The "opened" of this visit must then never be heard.
        Shop.OpenShop();
        Assert.Empty(After(Shop.CloseShop));
        Assert.False(IsWaitingScreenShown);
        Assert.Equal(["opened"], After(() => Shop.OpenShop()));
        Assert.Equal(["disconnected"], After(() => _simulations.ShouldBeConnected = false));
    }

    [Fact]
    public void No_secret_of_a_purchase_stands_in_an_error()
    {
        Open();
        var store = LoadedScenes.FindAtPath("VoskCore/PaymentAndroid")!.Get<NativeProviderCallbackReceiver>()!;
        // PurchaseOf signs with a text that contains "secret", so the message would give it away
        // if it printed the whole purchase. The product id must stay in it.
        var error = Assert.Throws<InvalidDataException>(
            () => store.Answer(PaymentCallback.PurchaseFailed, new PaymentPurchaseError(PurchaseOf(Gems), null)));
        Assert.Contains(Gems, error.Message);
        Assert.DoesNotContain("secret", error.Message);
        Assert.Equal(["failed 32"], After(() => Shop.Buy(PurchaseOf(Gems) with { Signature = "" })));
    }

    private void Connect()
    {
        var mock = new ProviderWrapperMock(
            new MockPaymentSessionApi(Server.Address), new MockPurchaseCache(SecureStore), _simulations, _popup);
        // The native class must be registered before the provider is initialized, which the
        // inherited Connect does right away.
        NativeBridge.Register(ProviderWrapperAndroid.NativeClass, () => new DesktopStore(mock));
        Connect(new ProviderWrapperAndroid(AndroidProviderNames.GooglePlay));
    }

    private void Open()
    {
        Connect();
        After(() => Shop.OpenShop());
    }

    /// <summary>
    /// Leaves one pending purchase of the product behind and needs a connected shop. It resets
    /// Settings to None, so later purchases run normally, but a setting made before the call is
    /// lost.
    /// </summary>
    private void BuyLater(string id)
    {
        _simulations.Settings = PurchaseAsPending;
        Assert.Equal(["pending"], After(() => Shop.Buy(PurchaseOf(id))));
        _simulations.Settings = None;
    }
}
