/*
 * Passes the listener's path, the configuration and the purchase to functions of the surrounding
 * page, with records as JSON text. OpenWebshop adds the shop's address to the current purchase.
 */
namespace Pallmere.Backend.Payment;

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
        // An address that fails this check never reaches the page, and false tells the caller that
        // no shop was opened.
        if (!Browser.IsWebAddress(url, out var address))
            return false;
        NativePaymentFunctions.Call("Native_Payment_Purchase", PaymentJsonSettings.ToJson(CurrentPurchase), address.AbsoluteUri);
        return true;
    }
}
