using System.Web;

namespace Pallmere.Backend.Payment;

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
