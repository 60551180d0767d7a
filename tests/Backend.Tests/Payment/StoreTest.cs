/*
 * Connects a ShopService to a PaymentBackend on the inherited test server and passes the test
 * itself to the shop as its callbacks. Connect registers a provider, initializes the shop and
 * connects it. From then on a test wraps each step in After, which empties Heard, runs the step
 * and lets frames and requests finish. Comparing the whole list also catches reports that are
 * doubled or unexpected.
 */
using Pallmere.Backend.Payment;

namespace Pallmere.Backend.Tests;

/// <summary>
/// The base class of tests with the core shop, the real payment service and a backend. Everything that the game is told is recorded in a
/// short form.
/// </summary>
public abstract class StoreTest : OnlineTest, IShopCallbacks, IShopCallbacksExtended
{
    /// <summary>
    /// Both ids start with the GameName of Config. MockStoreTests expects 4990 cents for this one.
    /// </summary>
    protected const string Gems = "plm_499_gems";
    protected const string Hamper = "plm_150_hamper";

    protected StoreTest()
    {
        // The backend accepts the signature that PurchaseOf sets and adds each session it grants
        // to Granted. That list already exists here, since property initializers run before the
        // constructor's body.
        Backend = new PaymentBackend(Server, signature => signature == "signed-secret", Granted.Add);
        Shop = new ShopService(new PaymentService(), Routines, shouldResolveExternalProducts: false);
        Config = new PaymentConfiguration
        {
            Environment = PaymentEnvironment.Staging, GameName = "plm", Market = "zz", WorldId = "zz1", PlayerId = 7, UserAgent = "agent",
            Device = "desk", SessionId = "session-1", SessionUrl = Server.Address,
        };
    }

    protected PaymentBackend Backend { get; }

    protected ShopService Shop { get; }

    /// <summary>
    /// Connect reads it when it is called, so a test that needs another environment replaces it
    /// before that.
    /// </summary>
    protected PaymentConfiguration Config { get; set; }

    protected List<PaymentBackend.Session> Granted { get; } = [];

    protected List<string> Heard { get; } = [];

    /// <summary>
    /// Kept apart from Heard, so that showing and hiding the screen doesn't disturb the compared
    /// lists.
    /// </summary>
    protected bool IsWaitingScreenShown { get; private set; }

    void IShopCallbacks.OnInitialized() => Heard.Add("initialized");
    void IShopCallbacks.OnConnected() => Heard.Add("connected");
    void IShopCallbacks.OnDisconnected() => Heard.Add("disconnected");
    void IShopCallbacks.OnProductsFetched(IReadOnlyList<PaymentProduct> products) => Heard.Add($"{products.Count} products");
    void IShopCallbacks.OnPendingPurchasesResolved(int amountPendingPurchasesProcessed) =>
        Heard.Add($"{amountPendingPurchasesProcessed} pending");
    void IShopCallbacks.OnShopOpened() => Heard.Add("opened");
    /// <summary>
    /// Checked on the spot and not recorded. The id is made of game, market and player, as in
    /// plm-zz-7_123, so a visit opened by a player other than 7 would fail here.
    /// </summary>
    void IShopCallbacks.OnShopOpenSessionTrackingIdCreated(string sessionTrackingId) =>
        Assert.Matches(@"^plm-zz-7_\d+$", sessionTrackingId);
    /// <summary>
    /// The tests compare this with the bare product id, so they rely on the purchase's text form
    /// being that id.
    /// </summary>
    void IShopCallbacks.OnBuySuccess(PaymentPurchase successfulPurchase) => Heard.Add($"bought {successfulPurchase}");
    void IShopCallbacks.OnBuyCancelled(PaymentPurchase cancelledPurchase) => Heard.Add("cancelled");
    void IShopCallbacks.OnBuyFailed(PaymentError error, PaymentPurchase failedPurchase) => Note("failed", error);
    void IShopCallbacks.OnPurchasePending(PaymentPurchase pendingPurchase) => Heard.Add("pending");
    void IShopCallbacks.ShowPaymentWaitingScreen() => IsWaitingScreenShown = true;
    void IShopCallbacks.HidePaymentWaitingScreen() => IsWaitingScreenShown = false;
    void IShopCallbacks.OnPaymentLibraryError(PaymentError error) => Note("error", error);
    /// <summary>
    /// Refused steps leave no trace in Heard; a test sees them by an absent report or by the
    /// returned value.
    /// </summary>
    void IShopCallbacks.OnInvalidStateTransitionRequested(ShopTriggers shopTrigger, ShopStates currentState) { }
    void IShopCallbacksExtended.OnInitializedFailed(PaymentError error) => Note("not initialized", error);
    void IShopCallbacksExtended.OnConnectedFailed(PaymentError error) => Note("not connected", error);
    void IShopCallbacksExtended.OnProductsFetchedFailed(PaymentError error) => Note("no products", error);
    /// <summary>
    /// Single throws unless exactly one product is unknown, so a test can add one such product at
    /// most.
    /// </summary>
    void IShopCallbacksExtended.OnProductsFetchedMismatch(List<string> mismatchedProducts) =>
        Heard.Add($"unknown {mismatchedProducts.Single()}");
    void IShopCallbacksExtended.OnPendingPurchasesResolvedFailed(PaymentError error) => Note("not resolved", error);
    void IShopCallbacksExtended.OnShopOpenedFailed(PaymentError error) => Note("not opened", error);
    void IShopCallbacksExtended.OnPendingPurchaseConsumeSuccess(PaymentPurchase purchase) => Heard.Add($"delivered {purchase}");
    void IShopCallbacksExtended.OnPendingPurchaseConsumeFailed(PaymentError error) => Note("not delivered", error);

    /// <summary>Waits long enough for any chain of delayed answers and requests.</summary>
    protected static void Settle()
    {
        // Sixteen steps of 0.25 make 4 in frame time; an answer delayed for longer would go
        // unnoticed. Waiting for background work after each frame lets the next frame handle what
        // a request has brought, which may start another request.
        for (var i = 0; i < 16; i++)
        {
            Time.FixedDelta = 0.25f;
            Frame.Step();
            Until(() => !BackgroundWork.IsBusy);
        }
    }

    protected void Connect(IProviderWrapper provider, params string[] products)
    {
        Shop.RegisterProvider(provider);
        Shop.Initialize(this, new NetworkHttp());
        // The result of the initialization arrives over later frames, so it has to be in before
        // the shop is told to connect.
        Settle();
        Shop.Connect(Config, new() { [provider.ProviderTag] = [Gems, Hamper, .. products] });
        Settle();
    }

    /// <summary>
    /// Single throws when the product hasn't been fetched, for instance before Connect or for an id
    /// that wasn't passed to it.
    /// </summary>
    protected PaymentPurchase PurchaseOf(string id) =>
        new() { Product = Shop.CachedProducts.Single(product => product.ProductIdentifier == id), Signature = "signed-secret" };

    /// <returns>Everything that the game is told until nothing more happens.</returns>
    protected List<string> After(Action step)
    {
        // Drops what earlier steps have reported. The same list is returned each time, so a kept
        // result changes with the next call.
        Heard.Clear();
        step();
        Settle();
        return Heard;
    }

    /// <summary>
    /// Adds the number of the error code, as in "failed 301".
    /// </summary>
    private void Note(string what, PaymentError error) => Heard.Add($"{what} {(int)error.ErrorCode}");
}
