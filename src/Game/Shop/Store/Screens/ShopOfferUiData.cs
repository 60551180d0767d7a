/*
 * Tells a shop screen which offers it sells and what to call when the player buys or cancels. Code
 * that sells one offer can ask IsMatchingOffer and needn't know whether one id counts or either of
 * two.
 */
namespace Pallmere.Game.Shop;

public interface ISingleShopOfferUiData : IUiData
{
    Action? SuccessfulBuyCallback { get; }
    Action? CancelCallback { get; }

    bool IsMatchingOffer(string offerId);
}

public readonly record struct SingleShopOfferUiData(
    string? ShopOfferId, Action? SuccessfulBuyCallback = null, Action? CancelCallback = null)
    : ISingleShopOfferUiData
{
    /// <summary>
    /// The comparison is exact and case-sensitive, and a null ShopOfferId matches no real id.
    /// </summary>
    public bool IsMatchingOffer(string offerId) => offerId == ShopOfferId;
}

/// <summary>Used if the server sends the player one of two offers.</summary>
public readonly record struct ABTestShopOfferUiData(
    string OfferIdControlGroup, string OfferIdTestGroup, Action? SuccessfulBuyCallback = null, Action? CancelCallback = null)
        : ISingleShopOfferUiData
{
    public bool IsMatchingOffer(string offerId) => offerId == OfferIdControlGroup || offerId == OfferIdTestGroup;
}

/// <param name="ShopOfferIds">The offer of each slot.</param>
public readonly record struct MultiShopOfferUiData(List<string> ShopOfferIds, Action? CancelCallback = null) : IUiData;
