/*
 * Tests the stores other than the Android one: the web shops, the iframe around a WebGL game and
 * the iPhone store. The class registers itself as the native payment library, so each native call
 * lands in Call and is kept as text in _calls. Nothing answers by itself: a test plays the native
 * side with NativeBridge.Send, a deep link or a replaced Browser.Opener. What the game then hears
 * is checked through the inherited Heard and After.
 */
using Pallmere.Backend.Payment;

namespace Pallmere.Backend.Tests;

public sealed class OtherStoresTests : StoreTest, INativeObject
{
    private const string Page = $"https://pallmere.example/shop?product={Gems}";

    private readonly List<string> _calls = [];

    public OtherStoresTests() => NativeBridge.Register(NativePaymentFunctions.Library, () => this);

    /// <summary>
    /// Writes a call as its name and its arguments between bars; a null argument leaves nothing
    /// between two bars. Returning null means that a store gets its answer only when a test sends
    /// one.
    /// </summary>
    public object? Call(string method, ReadOnlySpan<object?> arguments)
    {
        _calls.Add($"{method}({string.Join('|', arguments)})");
        return null;
    }

    [Theory]
    [InlineData(false, Page)]
    [InlineData(true, Page + "&platform=mobile")]
    public void A_web_shop_is_opened_in_the_browser(bool isMobile, string page)
    {
        // The extra product "other" isn't offered by the web shop, so it is reported as unknown
        // after the connection, while the two known ones are fetched.
        Connect(isMobile ? new ProviderWrapperMobileBrowserTkPayment() : new ProviderWrapperStandaloneBrowserTkPayment(), "other");
        Assert.Equal(["initialized", "2 products", "connected", "unknown other"], Heard);
        Assert.Equal([page], PagesOpenedByBuying());
        Assert.Equal([$"bought {Gems}"], Heard);
        // Must be read right after the purchase, as it looks at the latest request. The token is
        // the SessionId from Config.
        Assert.Equal("session-1", Server.Requests[^1].Headers["X-AUTH-TOKEN"]);

        // The purchase has already been reported as bought, so a successful return adds nothing. A
        // failed return is reported once, and just by the mobile shop.
        Assert.Empty(After(() => DeepLinks.Activate(new Uri("pallmere://back?mobileTkPaymentSuccessful=true"))));
        Assert.Equal(isMobile ? 1 : 0, After(() => DeepLinks.Activate(new Uri("pallmere://back?mobileTkPaymentSuccessful=false"))).Count);
        Shop.Disconnect();
    }

    /// <summary>
    /// The last row is valid JSON with a file address. The empty list of pages shows that such an
    /// address never reaches Browser.Opener.
    /// </summary>
    [Theory]
    [InlineData(500, "down")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"url":"file:///bin/sh"}""")]
    public void A_web_shop_without_a_web_address_fails_the_purchase(int status, string body)
    {
        Connect(new ProviderWrapperStandaloneBrowserTkPayment());
        Server.FailNext(PaymentBackend.WebShopPath, Fault.Answers(status, body));
        Assert.Empty(PagesOpenedByBuying());
        Assert.Equal(["failed 301"], Heard);
        Assert.False(IsWaitingScreenShown);
    }

    [Theory]
    [InlineData(PlatformKind.Desktop, 1)]
    [InlineData(PlatformKind.IPhone, 2)]
    public void Only_a_phone_has_a_store_of_its_own_beside_the_web_shop(PlatformKind platform, int stores)
    {
        // The platform is static and decides which providers get registered, so it is set before
        // the registration and put back in the finally block for the tests that follow.
        Platform.Current = platform;
        try
        {
            var host = new PaymentService();
            host.RegisterDefaultProviders();
            host.RegisterTkPaymentProviders();
            // Distinct keeps a provider that is listed more than once from being counted twice.
            Assert.Equal(stores, host.GetRegisteredProviders().Distinct().Count());
        }
        finally
        {
            Platform.Current = PlatformKind.Desktop;
        }
    }

    [Fact]
    public void The_page_around_the_game_gives_the_answers_of_its_frame()
    {
        Shop.RegisterProvider(new ProviderWrapperWebGLiFrameTkPayment());
        Assert.Empty(After(() => Shop.Initialize(this, new NetworkHttp())));
        After(() => NativeBridge.Send("VoskCore/PaymentWebGL", PaymentCallback.InitializationSuccess, ""));
        // Not wrapped in After, because the connection stays unanswered until the frame's
        // ConnectSuccess is sent next.
        Shop.Connect(Config, new() { [PaymentProviderTag.WebGL] = [Gems] });
        After(() => NativeBridge.Send("VoskCore/PaymentWebGL", PaymentCallback.ConnectSuccess, ""));
        Assert.Empty(After(() => Shop.Buy(PurchaseOf(Gems))));
        Assert.Equal("Native_Payment_Initialize(VoskCore/PaymentWebGL)", _calls[0]);
        // Index 2 relies on one native call for each step: initialize, connect, purchase. The
        // purchase travels as JSON, followed by a web address as the second argument.
        Assert.Matches(@"^Native_Payment_Purchase\(\{.*""ProductIdentifierInternal"":""plm_499_gems"".*\}\|https://", _calls[2]);
    }

    [Fact]
    public void The_iPhone_gets_plain_values_in_its_own_order()
    {
        // The store is called directly, without the shop, so the purchase carries its own product
        // and session instead of fetched ones.
        var store = new ProviderWrapperIos();
        var purchase = new PaymentPurchase
        {
            Product = new() { ProductIdentifier = Gems }, Signature = "sig", FeatureMainType = FeatureMainType.Bundle,
                FeatureSubType = "sub",
            PremiumAmount = 1, DeveloperPayload = "load", CrmTrackingId = "crm", Locale = "en", MarketBonusPercental = 2,
                MarketBonusAbsolute = 3,
            BonusPremiumAmount = 4, BonusExpiresAt = "soon", Session = new(9, "token", "open"),
        };
        store.Connect(Config);
        store.Purchase(purchase);
        store.Consume(purchase);
        // The native side reads its arguments by position. The amounts 1, 2, 3 and 4 differ, so
        // two swapped arguments change the text. Consume passes nothing but the session's id, 9.
        Assert.Equal(
            [
                "Native_Payment_Connect(1|plm|zz|zz1|7|agent||False|desk|60000)",
                $"Native_Payment_Purchase({Gems}|sig|bundle|sub|1|load|crm|en|False|2|3|4|soon|never|0|0|0)",
                "Native_Payment_Consume(9)",
            ],
            _calls);
    }

    [Fact]
    public void With_two_stores_the_game_hears_once_and_of_the_failure()
    {
        // Without a registered provider, initialization fails with 400.
        Assert.Equal(["not initialized 400"], After(() => Shop.Initialize(this, null)));
        Shop.RegisterProvider(new ProviderWrapperIos());
        Shop.RegisterProvider(new ProviderWrapperStandaloneBrowserTkPayment());
        Assert.Throws<ArgumentException>(() => Shop.RegisterProvider(new ProviderWrapperMobileBrowserTkPayment()));

        // Nothing is heard until the iPhone store has answered too. Its success still ends in 110,
        // so the shop waits for both stores and one failure decides the result.
        Assert.Empty(After(() => Shop.Initialize(this, null)));
        Assert.Equal(
            ["not initialized 110"], After(() => NativeBridge.Send("VoskCore/PaymentIOS", PaymentCallback.InitializationSuccess, "")));
    }

    /// <summary>
    /// Replaces the static opener while buying and returns the pages it was given. The old opener
    /// comes back only after After has settled, because the page is opened once the server has
    /// answered. Heard still holds the purchase's reports afterwards.
    /// </summary>
    private List<string> PagesOpenedByBuying()
    {
        var pages = new List<string>();
        var opener = Browser.Opener;
        Browser.Opener = page =>
        {
            pages.Add(page);
            return true;
        };
        After(() => Shop.Buy(PurchaseOf(Gems)));
        Browser.Opener = opener;
        return pages;
    }
}
