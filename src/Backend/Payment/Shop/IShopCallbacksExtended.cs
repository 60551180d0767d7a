/*
 * Gives a listener separate callbacks for failed steps. ShopService looks for this interface on
 * its IShopCallbacks object when it reports, so the same object must implement both.
 */
namespace Pallmere.Backend.Payment;

/// <summary>Distinguishes the failures that otherwise all go to <see cref="IShopCallbacks.OnPaymentLibraryError"/>.</summary>
public interface IShopCallbacksExtended
{
    void OnInitializedFailed(PaymentError error);
    void OnConnectedFailed(PaymentError error);
    void OnProductsFetchedFailed(PaymentError error);
    /// <summary>
    /// The empty body lets a listener leave this out.
    /// </summary>
    void OnProductsFetchedMismatch(List<string> mismatchedProducts) { }
    void OnPendingPurchasesResolvedFailed(PaymentError error);
    void OnShopOpenedFailed(PaymentError error);
    void OnPendingPurchaseConsumeSuccess(PaymentPurchase purchase);
    void OnPendingPurchaseConsumeFailed(PaymentError error);
}
