namespace Pallmere.Backend.Payment;

/// <summary>A product as the store reports it.</summary>
public sealed record PaymentProduct
{
    public const int Subscription = 1;

    public string? ProductIdentifier { get; init; }

    public string? Description { get; init; }

    public string? LocalizedTitle { get; init; }

    /// <summary>The price with its currency, ready to be shown.</summary>
    public string? LocalizedPrice { get; init; }

    public int PriceInCents { get; init; }

    public string? CurrencyCode { get; init; }

    public int PaymentProductType { get; init; }

    /// <summary>The store of the product. The receiving side sets it and ignores what the store says.</summary>
    public PaymentProviderTag ProviderTag { get; set; }

    public bool IsSubscription => PaymentProductType == Subscription;

    private object Identity => (ProductIdentifier, Description, LocalizedTitle, LocalizedPrice, PriceInCents, CurrencyCode);

    public bool Equals(PaymentProduct? other) => Identity.Equals(other?.Identity);

    public override int GetHashCode() => Identity.GetHashCode();
}
