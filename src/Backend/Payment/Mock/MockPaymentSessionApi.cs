namespace Pallmere.Backend.Payment;

/// <summary>Sends the payment backend what the native part of a real store would send.</summary>
public sealed class MockPaymentSessionApi(string stagingUrl)
{
    public const string SESSION_STATUS_DONE = "done";
    public const string SESSION_STATUS_CANCEL = "cancel";
    public const string SESSION_STATUS_FAILED = "failed";

    private const string PROVIDER_NAME = "mock";
    private const string API_VERSION = "6.0.0";
    private const string CONTENT_TYPE = "application/json";

    private readonly NetworkHttp _http = new();

    public void CreateSession(
        PaymentPurchase purchase, PaymentConfiguration config, string paymentSessionTrackingId, Action successCallback,
        Action<string> errorCallback)
    {
        var request = SessionCreationRequest(purchase, config, paymentSessionTrackingId);
        _http.Post<string, string>(
            PaymentJsonSettings.ToJson(request), stagingUrl + "/api/sessions", Read, (error, _) => Fail(error), Headers(null));

        void Read(string json, HttpResponse response)
        {
            if (PaymentJsonSettings.Read<SessionCreationResponse>(json) is not { Token.Length: > 0 } session)
            {
                Fail("The answer can't be read.");
                return;
            }

            purchase.Session = new PaymentPurchaseSession(session.SessionId, session.Token, session.Status);
            successCallback();
        }

        void Fail(string error) => errorCallback(Warn("Session creation failed! Error: ", error));
    }

    public void UpdateSession(PaymentPurchase purchase, string newStatus) => _http.Put<string, string>(
        PaymentJsonSettings.ToJson(new { status = newStatus }),
        string.Create(CultureInfo.InvariantCulture, $"{stagingUrl}/api/sessions/{purchase.Session.SessionId}"),
        static (_, _) => { }, static (error, _) => Warn("Session update failed! Error: ", error), Headers(purchase.Session.Token));

    public void SendProviderReceipt(PaymentPurchase purchase, PaymentConfiguration config, Action onSent, Action<string> onFailed)
    {
        var productId = purchase.ProductIdentifier;
        var session = purchase.Session;
        var purchaseToken = $"{(Platform.IsPhone ? "handheld" : "desktop")}-{NewToken()}";
        var notification = new
        {
            productId,
            playerId = config.PlayerId,
            gameName = config.GameName,
            market = config.Market,
            sessionId = session.SessionId,
            token = session.Token,
            data = PaymentJsonSettings.ToJson(new { productId, purchaseToken }),
        };
        _http.Post<string, string>(
            PaymentJsonSettings.ToJson(notification), stagingUrl + "/provider/notifications/mock", (_, _) => onSent(),
            (error, _) => onFailed(Warn("Notification failed! Error: ", error)), Headers(session.IsValid ? session.Token : null));
    }

    internal static string NewToken() => Convert.ToBase64String(Guid.NewGuid().ToByteArray());

    private static object SessionCreationRequest(PaymentPurchase purchase, PaymentConfiguration config, string trackingId)
    {
        var subscription = purchase.IsSubscription ? purchase : null;
        return new
        {
            featureMainType = purchase.FeatureMainType,
            featureSubType = purchase.FeatureSubType,
            isSubscription = Given(purchase.IsSubscription),
            game = config.GameName,
            market = config.Market,
            worldId = config.WorldId,
            playerId = config.PlayerId,
            price = purchase.Product!.PriceInCents,
            productId = purchase.ProductIdentifier,
            marketingReferrer = Given(config.MarketReferrer),
            marketingBonusPercental = Given(purchase.MarketBonusPercental),
            marketingBonusAbsolute = Given(purchase.MarketBonusAbsolute),
            crmTargetId = Given(purchase.CrmTrackingId),
            userAgent = config.UserAgent,
            signature = purchase.Signature,
            locale = purchase.Locale ?? "de_DE",
            paymentSessionTrackingId = Given(trackingId),
            payload = Given(purchase.DeveloperPayload),
            oneTimeBonusApplicable = Given(purchase.OneTimeBonusApplicable),
            currency = purchase.Product.CurrencyCode,
            provider = PROVIDER_NAME,
            premiumAmount = purchase.PremiumAmount,
            bonusPremiumAmount = Given(purchase.BonusPremiumAmount),
            bonusExpiresAt = purchase.BonusPremiumAmount == 0 ? null : Given(purchase.BonusExpiresAt),
            subscriptionRuntimeType = Given(subscription?.SubscriptionRuntimeType),
            subscriptionRuntimeValue = Given(subscription?.SubscriptionRuntimeValue),
            subscriptionPayoutIntervalInMinutes = Given(subscription?.SubscriptionPayoutIntervalInMinutes),
            subscriptionIntervalPremiumAmount = Given(subscription?.SubscriptionIntervalPremiumAmount),
            device = config.Device,
        };
    }

    /// <summary>Replaces empty values by null, which leaves them out of the request.</summary>
    private static object? Given(object? value) => value is "" or 0 or false ? null : value;

    private static HttpHeaders Headers(string? token)
    {
        var headers = new HttpHeaders { ["Content-Type"] = [CONTENT_TYPE], ["API-VERSION"] = [API_VERSION] };
        if (token != null)
            headers["TOKEN"] = [token];
        return headers;
    }

    private static string Warn(string what, string error)
    {
        CoreLogger.Warning(LoggerPayment.Payment_NativeCorporateSystems, what + error);
        return error;
    }

    private sealed record SessionCreationResponse(int SessionId, string? Token, string? Status);
}
