using System.Text.RegularExpressions;

namespace Pallmere.Backend.Payment;

[Flags]
public enum MockSimulationOptions
{
    None = 0,
    FailInitialization = 1,
    FailConnection = 2,
    FailRequestProducts = 4,
    FailRequestPending = 8,
    CancelPurchase = 16,
    FailPurchase = 32,
    PurchaseAsPending = 64,
    FailConsume = 128,
}

/// <summary>The settings of the mock store. They outlive the providers that read them.</summary>
public sealed class MockProviderSimulations
{
    private const int SubscriptionPrice = 10000;
    private const int UnknownProductPrice = 19900;

    public MockSimulationOptions Settings { get; set; }

    /// <summary>Whether the store is connected. False simulates a lost connection until the next one is made.</summary>
    public bool ShouldBeConnected { get; set; } = true;

    public Func<string, PaymentConfiguration, PaymentProduct> PaymentProductFactoryMethod { get; set; } = GeneratePaymentProduct;

    /// <summary>Invents a product. The number after the game's name in the id is its price, in tens of cents.</summary>
    public static PaymentProduct GeneratePaymentProduct(string productId, PaymentConfiguration config)
    {
        var match = Regex.Match(productId, Regex.Escape(config.GameName ?? "") + @"_(\d+)_?(subscription)?", RegexOptions.IgnoreCase);
        var isSubscription = match.Groups[2].Success;
        var cents = isSubscription ? SubscriptionPrice
            : int.TryParse(match.Groups[1].Value + "0", CultureInfo.InvariantCulture, out var named) && match.Success ? named
            : UnknownProductPrice;
        return new PaymentProduct
        {
            ProductIdentifier = productId, Description = $"Mock Product {productId} description.",
            LocalizedTitle = $"Mock Product {productId}",
            LocalizedPrice = $"${cents / 100f}", PriceInCents = cents, CurrencyCode = "USD",
            PaymentProductType = isSubscription ? PaymentProduct.Subscription : 0,
        };
    }
}
