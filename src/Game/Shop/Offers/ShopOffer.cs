namespace Pallmere.Game.Shop;

public enum OfferBadgeType
{
    Simple = 0,
    Sales = 1,
    BonusPercent = 2,
    BonusValue = 3,
}

public enum OfferTopBadgeType
{
    Simple = 0,
    Temporary = 1,
    MostPopular = 2,
    BestDeal = 3,
}

/// <summary>An offer of the server with its price in the store. The model, the screens and the services share the same object.</summary>
public sealed class ShopOffer
{
    public string OfferId { get; init; } = "";
    public string? FeatureMainType { get; init; }
    public string? FeatureSubType { get; init; }
    public string ProductId { get; init; } = "";
    public string? Payload { get; init; }
    public string? Signature { get; init; }

    /// <summary>The contents of the offer. The first one is the main reward.</summary>
    public List<ZoneIntData> RewardResources { get; init; } = [];

    public int? PurchaseLimit { get; init; }

    /// <summary>The group of offers that share a limit for purchases.</summary>
    public string? PurchaseGroup { get; init; }

    public string? SaleName { get; init; }
    public int? TimesPurchased { get; init; }
    public DateTime CreatedAt { get; init; }
    public DateTime? ExpireAt { get; set; }
    public OfferType OfferType { get; set; }
    public OfferBadgeType OfferBadgeType { get; init; }
    public OfferTopBadgeType OfferTopBadgeType { get; init; }
    public Key CustomImage { get; init; }
    public bool IsActive { get; set; } = true;
    public int? PercentageBonus { get; init; }

    /// <summary>The number of diamonds without the bonus.</summary>
    public int OriginalPremium { get; init; }

    public int Premium { get; init; }

    /// <summary>The product in the store, or null until the store has answered.</summary>
    public PaymentProduct? PaymentProduct { get; set; }

    public int FirstRewardResourceAmount => RewardResources is [var first, ..] ? first.Value : 0;

    /// <summary>What the offer sells, and until when. Two offers with equal terms are the same for the player.</summary>
    public (string OfferId, string ProductId, string? Payload, string? Signature, DateTime? End) Terms =>
        (OfferId, ProductId, Payload, Signature, ExpireAt);

    public bool IsPayBonus() => OfferId.Contains('$');

    public int GetPriceInCents() => PaymentProduct?.PriceInCents ?? 0;

    public string GetLocalizedPrice() => PaymentProduct?.LocalizedPrice ?? "";

    public string GetProductIdentifier() => PaymentProduct?.ProductIdentifier ?? "";
}

public readonly record struct ValueData(int CurrentValue, int ValueWithoutBonus);

/// <summary>The values that a card shows in addition to the offer itself.</summary>
/// <param name="HardCurrency">The amount of the first reward.</param>
public sealed record OfferData(string Price, ValueData HardCurrency, bool IsSale, int NumericBonusValue);
