namespace Pallmere.Backend.Payment;

public readonly record struct PaymentProviderReceipt(string? Id, string? Token, string? Signature)
{
    public static PaymentProviderReceipt Null => default;
}

/// <summary>Identifies a purchase at the payment backend.</summary>
public readonly record struct PaymentPurchaseSession(long SessionId, string? Token, string? State)
{
    public bool IsValid => SessionId >= 0 && !string.IsNullOrEmpty(Token);
}

/// <summary>The game's offer for a product.</summary>
public record PaymentOffer
{
    public PaymentProduct? Product
    {
        get;
        set
        {
            field = value;
            ProductIdentifierInternal ??= value?.ProductIdentifier;
        }
    }

    /// <summary>The signature with which the game's server confirms the offer.</summary>
    public string? Signature { get; init; }

    public FeatureMainType FeatureMainType { get; init; }

    public string? FeatureSubType { get; init; }

    /// <summary>Data that the backend gets back together with the purchase.</summary>
    public string? DeveloperPayload { get; init; }

    public int PremiumAmount { get; init; }

    public int BonusPremiumAmount { get; init; }

    public string? BonusExpiresAt { get; init; }

    [JsonProperty]
    internal string? ProductIdentifierInternal { get; set; }

    /// <summary>Names only the product, because this text is written to logs.</summary>
    public sealed override string ToString() => Product?.ProductIdentifier is { Length: > 0 } id ? id : ProductIdentifierInternal ?? "";
}

/// <summary>One purchase, from its start to its consumption.</summary>
public sealed record PaymentPurchase : PaymentOffer
{
    public PaymentProviderReceipt ProviderReceipt { get; set; }

    public PaymentPurchaseSession Session { get; set; }

    public string? ProviderPurchaseData { get; init; }

    public string? Locale { get; init; }

    public string? CrmTrackingId { get; init; }

    public int MarketBonusAbsolute { get; init; }

    public int MarketBonusPercental { get; init; }

    public bool OneTimeBonusApplicable { get; init; }

    /// <summary>The name of a <see cref="Payment.SubscriptionRuntimeType"/> in lower case.</summary>
    public string? SubscriptionRuntimeType { get; init; } = NameOf(Payment.SubscriptionRuntimeType.Never);

    public int SubscriptionRuntimeValue { get; init; }

    public int SubscriptionIntervalPremiumAmount { get; init; }

    public int SubscriptionPayoutIntervalInMinutes { get; init; }

    public bool IsExternalPurchase { get; init; }

    // A new object for each purchase, because the reader would otherwise fill the shared empty message.
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public StatusMessage StatusMessage { get; set; } = StatusMessage.None;

    public string ProductIdentifier => ToString();

    public bool IsSubscription => Product is { IsSubscription: true };

    public bool IsReceiptValid => ProviderReceipt is { Id.Length: > 0, Token.Length: > 0, Signature.Length: > 0 };

    public bool IsValid => ProductIdentifier.Length > 0 && Product != null && !string.IsNullOrEmpty(Signature);

    private object Identity => (
        ProviderReceipt, Session, ProviderPurchaseData, Locale, CrmTrackingId, MarketBonusAbsolute, MarketBonusPercental,
        OneTimeBonusApplicable, SubscriptionRuntimeType, SubscriptionRuntimeValue, SubscriptionIntervalPremiumAmount,
        SubscriptionPayoutIntervalInMinutes);

    /// <summary>The name of a value as stores and the backend write it.</summary>
    public static string NameOf(Enum value) => value.ToString().ToLowerInvariant();

    public bool Equals(PaymentPurchase? other) => base.Equals(other) && Identity.Equals(other.Identity);

    public override int GetHashCode() => HashCode.Combine(base.GetHashCode(), Identity);
}
