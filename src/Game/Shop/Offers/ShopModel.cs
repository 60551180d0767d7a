namespace Pallmere.Game.Shop;

/// <summary>The offers that the player can currently see. If several offers match a query, the first one is returned.</summary>
public sealed class ShopModel
{
    private const string PassFeatureType = "package";

    public IReadOnlyList<ShopOffer> ShopOffers { get; private set; } = [];

    /// <summary>Returns the offer that ends first, or the first offer if none has an end.</summary>
    public static ShopOffer? GetFirstExpiringOffer(IEnumerable<ShopOffer> offers) =>
        offers.MinBy(offer => offer.ExpireAt ?? DateTime.MaxValue);

    /// <summary>Groups offers by their sale. An offer without a sale has its own group.</summary>
    public static List<List<ShopOffer>> GroupOffersBySale(IEnumerable<ShopOffer> offers) =>
    [
        .. offers.Where(offer => offer.OfferType is OfferType.Offers or OfferType.Specials or OfferType.FullScreenOffers)
            .GroupBy(offer => offer.SaleName ?? (object)offer).Select(sale => sale.ToList()),
    ];

    /// <summary>Replaces the offers. A sale with a single offer is shown with the special offers.</summary>
    public void UpdateModel(List<ShopOffer> shopOffers)
    {
        ShopOffers = shopOffers;
        foreach (var sale in GroupOffersBySale(shopOffers))
        {
            if (sale is [{ OfferType: OfferType.Offers } single])
                single.OfferType = OfferType.Specials;
        }
    }

    public void UpdatePaymentProduct(string? productId, PaymentProduct paymentProduct) =>
        GetShopOfferByProductId(productId)?.PaymentProduct = paymentProduct;

    public List<string> GetAllProductIdentifiers() => [.. ShopOffers.Select(offer => offer.ProductId)];

    public Dictionary<PaymentProviderTag, List<string>> GetProviderProductDictionary(IPaymentProviderHost shopService) =>
        shopService.GetRegisteredProviders().ToDictionary(tag => tag, _ => GetAllProductIdentifiers());

    public List<ShopOffer> GetAvailableShopOffersByPage(OfferType page, bool requiresPaymentData = false, bool excludePassOffers = false) =>
    [
        .. ShopOffers.Where(offer => offer.IsActive && offer.OfferType == page && (!requiresPaymentData || offer.PaymentProduct != null)
            && !(excludePassOffers && page == OfferType.Packs && offer.FeatureMainType == PassFeatureType)),
    ];

    public List<ShopOffer> GetInactiveShopOffersByPage(OfferType page) =>
        [.. ShopOffers.Where(offer => !offer.IsActive && offer.OfferType == page)];

    public bool HasShopOffersOnPage(OfferType page) => ShopOffers.Any(offer => offer.IsActive && offer.OfferType == page);

    public bool HasActivePayBonus() => ShopOffers.Any(offer => offer.IsPayBonus());

    /// <summary>
    /// Returns the first offer of each sale. During a bonus for purchases, the diamonds count as a further sale at the end.
    /// </summary>
    public List<ShopOffer> GetFirstShopOfferOfEachSale(params OfferType[] offerTypes)
    {
        var firsts = GroupOffersBySale(offerTypes.SelectMany(page => GetAvailableShopOffersByPage(page))).ConvertAll(sale => sale[0]);
        if (offerTypes.Contains(OfferType.Premium) && HasActivePayBonus())
            firsts.AddRange(GetAvailableShopOffersByPage(OfferType.Premium, requiresPaymentData: true).Take(1));
        return firsts;
    }

    public ShopOffer? GetShopOfferByProductId(string? productId) => ShopOffers.FirstOrDefault(offer => offer.ProductId == productId);

    public ShopOffer? GetShopOfferByOfferId(string? offerId) => ShopOffers.FirstOrDefault(offer => offer.OfferId == offerId);

    public ShopOffer? GetShopOfferByOfferIdFunc(Func<string, bool> offerIdFunc) =>
        ShopOffers.FirstOrDefault(offer => offerIdFunc(offer.OfferId));

    public bool HasShopOffer(string? offerId) => GetShopOfferByOfferId(offerId) != null;

    /// <summary>Returns the first offer of the type, whether or not it is active.</summary>
    public ShopOffer? GetOfferByOfferType(OfferType offerType) => ShopOffers.FirstOrDefault(offer => offer.OfferType == offerType);

    public ShopOffer? GetLowEnergyOffer() => GetOfferByOfferType(OfferType.LowEnergyOffers);

    public bool TryGetFirstOfferWithReward(Key zone, IReadOnlyList<OfferType> validOfferTypes, out ShopOffer? shopOffer)
    {
        shopOffer = ShopOffers.FirstOrDefault(
            offer => validOfferTypes.Contains(offer.OfferType) && offer.RewardResources.Exists(reward => reward.ZoneType == zone));
        return shopOffer != null;
    }

    /// <summary>Returns the cheapest offer of the page, with which the others are compared.</summary>
    public ShopOffer? GetReferenceOffer(OfferType page) =>
        GetAvailableShopOffersByPage(page, requiresPaymentData: true).MinBy(offer => offer.GetPriceInCents());

    /// <summary>Returns how many more diamonds the offer gives than its price would buy with the reference offer.</summary>
    public int GetBonusDiamondsAmountByShopOffer(ShopOffer offer, OfferType page)
    {
        if (offer.PaymentProduct == null || GetReferenceOffer(page) is not { FirstRewardResourceAmount: not 0 } reference)
            return 0;
        var unitPrice = (float)reference.GetPriceInCents() / reference.FirstRewardResourceAmount;
        return offer.FirstRewardResourceAmount - (int)MathF.Round(offer.GetPriceInCents() / unitPrice);
    }

    /// <summary>Returns how many percent more the offer gives for its price, or -1 while prices are missing.</summary>
    public int GetDiscountPercentageComparedToBaselineOffer(ShopOffer offer, OfferType page)
    {
        if (offer.PaymentProduct == null || GetReferenceOffer(page) is not { } reference)
            return -1;
        if (offer.FirstRewardResourceAmount == 0)
            return 0;
        var atOfferPrice = offer.GetPriceInCents() / 100f * reference.FirstRewardResourceAmount;
        return (int)MathF.Round((reference.GetPriceInCents() / 100f * offer.FirstRewardResourceAmount - atOfferPrice) / atOfferPrice * 100);
    }

    public OfferData GenerateOfferData(ShopOffer shopOffer)
    {
        var amount = shopOffer.FirstRewardResourceAmount;
        var page = shopOffer.OfferType;
        var withoutBonus = shopOffer.IsPayBonus() ? shopOffer.OriginalPremium : amount - GetBonusDiamondsAmountByShopOffer(shopOffer, page);
        var isSale = shopOffer.IsPayBonus() || GetDiscountPercentageComparedToBaselineOffer(shopOffer, page) != 0;
        return new OfferData(shopOffer.GetLocalizedPrice(), new ValueData(amount, withoutBonus), isSale, shopOffer.PercentageBonus ?? 0);
    }
}
