using System.Web;

namespace Pallmere.Backend.Payment;

public sealed class ProviderWrapperStandaloneBrowserTkPayment : BaseTkPayment
{
    public override PaymentProviderTag ProviderTag => PaymentProviderTag.MobileTkPayment;
}

/// <summary>
/// Sells through a page in the phone's browser. If the player leaves it without paying, a link leads back into the game and says so.
/// </summary>
public sealed class ProviderWrapperMobileBrowserTkPayment : BaseTkPayment
{
    public override PaymentProviderTag ProviderTag => PaymentProviderTag.MobileTkPayment;

    public override void Disconnect() => DeepLinks.Activated -= OnDeepLinkActivated;

    protected override void OnConnect(PaymentConfiguration config)
    {
        Disconnect();
        DeepLinks.Activated += OnDeepLinkActivated;
        base.OnConnect(config);
    }

    protected override bool OpenWebshop(string url) => base.OpenWebshop(url + "&platform=mobile");

    private void OnDeepLinkActivated(Uri address)
    {
        var result = HttpUtility.ParseQueryString(address.Query)["mobileTkPaymentSuccessful"];
        if (bool.TryParse(result, out var isPaid) && !isPaid && CurrentPurchase != null)
            Callbacks.Answer(PaymentCallback.PurchaseCancelled, CurrentPurchase);
    }
}

/// <summary>Sells through a frame in the web page around the game. That page gives all answers.</summary>
public sealed class ProviderWrapperWebGLiFrameTkPayment : BaseTkPayment
{
    public override PaymentProviderTag ProviderTag => PaymentProviderTag.WebGL;

    protected override void OnInitialize(string listenerObjectPath) =>
        NativePaymentFunctions.Call("Native_Payment_Initialize", listenerObjectPath);

    protected override void OnConnect(PaymentConfiguration config) =>
        NativePaymentFunctions.Call("Native_Payment_Connect", PaymentJsonSettings.ToJson(config));

    protected override bool OpenWebshop(string url)
    {
        if (!Browser.IsWebAddress(url, out var address))
            return false;
        NativePaymentFunctions.Call("Native_Payment_Purchase", PaymentJsonSettings.ToJson(CurrentPurchase), address.AbsoluteUri);
        return true;
    }
}
