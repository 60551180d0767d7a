namespace Pallmere.Backend.Payment;

public interface IPaymentGameCallbacks
{
    void OnInitializationSuccess() { }
    void OnInitializationFailed(PaymentError error) { }
    void OnConnectSuccess() { }
    void OnConnectFailed(PaymentError error) { }
    void OnProductRequestSuccess(Dictionary<PaymentProviderTag, List<PaymentProduct>> products) { }
    void OnProductRequestFailed(PaymentError error) { }
    void OnProductRequestMismatch(List<string> mismatchedProducts) { }

    /// <param name="pendingPurchases">The purchases. The list is cleared after the call.</param>
    void OnPendingPurchaseRequestSuccess(List<PaymentPurchase> pendingPurchases) { }

    void OnPendingPurchaseRequestFailed(PaymentError error) { }
    void OnContinuePendingPurchaseFinished() { }
    void OnPurchaseSubmittedToWallet(PaymentPurchase purchase) { }
    void OnPurchaseCancelled(PaymentPurchase purchase) { }
    void OnPurchaseFailed(PaymentPurchase purchase, PaymentError error) { }
    void OnPurchasePending(PaymentPurchase purchase) { }
    void OnConsumeSuccess(PaymentPurchase purchase) { }
    void OnConsumeFailed(PaymentPurchase purchase, PaymentError error) { }
}
