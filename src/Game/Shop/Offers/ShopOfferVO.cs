/*
 * Turns the offer data of the server into the ShopOffer that the shop works with. ToOffer returns
 * null if the offer id, the definition or its product id is null, and fills other gaps with
 * defaults: missing rewards become an empty list, and an unknown header becomes the simple top
 * badge. Texts that name enum values are parsed without exceptions, so an unknown name doesn't
 * make the whole offer fail. The dates, purchase limits and sale name come from ExpiryInfo.
 */
namespace Pallmere.Game.Shop;

/// <summary>An offer as the server sends it.</summary>
public sealed record ShopOfferVO(
    string? OfferId, ShopOfferDefinitionVO? Definition, ShopOfferVO.PayloadVO? Payload, string? PayloadString, string? Signature,
    string? Page,
    List<ResourceDefinition>? RewardsWithPremium, ShopOfferExpiryInfoVO? ExpiryInfo)
{
    /// <summary>Returns the offer, or null if the record doesn't say what is sold.</summary>
    public ShopOffer? ToOffer() => OfferId == null || Definition is not { ProductId: not null } definition ? null : new ShopOffer
    {
        OfferId = OfferId,
        ProductId = definition.ProductId,
        FeatureMainType = definition.FeatureMainType,
        FeatureSubType = definition.FeatureSubType,
        Payload = PayloadString,
        Signature = Signature,
        RewardResources = RewardsWithPremium?.ConvertAll(reward => new ZoneIntData(reward.Resource, reward.Amount)) ?? [],
        OfferType = Parse<OfferType>(definition.Type),
        OfferBadgeType = Parse<OfferBadgeType>(definition.Badge),
        CustomImage = Enum.TryParse<Key>(definition.Image, out var image) ? image : Key.None,
        OfferTopBadgeType = definition.Header?.ToLowerInvariant() switch
        {
            "best_deal" => OfferTopBadgeType.BestDeal,
            "most_popular" => OfferTopBadgeType.MostPopular,
            _ => OfferTopBadgeType.Simple,
        },
        CreatedAt = ExpiryInfo?.CreatedAt ?? default,
        ExpireAt = ExpiryInfo?.ExpiresAt,
        PurchaseLimit = ExpiryInfo?.PurchaseLimit,
        PurchaseGroup = ExpiryInfo?.PurchaseLimitGroup,
        SaleName = ExpiryInfo?.SaleName,
        TimesPurchased = ExpiryInfo?.BoughtAmount,
        PercentageBonus = definition.PercentageBonus,
        OriginalPremium = definition.OriginalPremiumAmount,
        Premium = definition.PremiumAmount,
    };

    /// <summary>
    /// Ignores upper and lower case and gives the enum's zero value for null or an unknown name.
    /// CustomImage is parsed without this method: there the case has to match, and the fallback is
    /// Key.None.
    /// </summary>
    private static T Parse<T>(string? name)
        where T : struct, Enum => Enum.TryParse<T>(name, ignoreCase: true, out var value) ? value : default;

    public sealed record PayloadVO(string? OfferId);
}

public sealed record ShopOfferDefinitionVO(
    string? Id, string? Type, string? ProductId, string? FeatureMainType, string? FeatureSubType, string? Header, string? Image,
    string? Badge,
    int? PercentageBonus, int OriginalPremiumAmount, int PremiumAmount);

/// <summary>
/// If the whole record is missing, ToOffer sets CreatedAt to the default DateTime and leaves the
/// end, the limits and the sale name null.
/// </summary>
public sealed record ShopOfferExpiryInfoVO(
    int? BoughtAmount, DateTime CreatedAt, DateTime? ExpiresAt, int? PurchaseLimit, string? PurchaseLimitGroup, string? SaleName);

public readonly record struct ResourceDefinition(Key Resource, int Amount);
