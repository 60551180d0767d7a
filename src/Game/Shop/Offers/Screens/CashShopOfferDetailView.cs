namespace Pallmere.Game.Shop;

/// <summary>Explains everything that a pack contains.</summary>
public sealed class CashShopOfferDetailView : GameUiView
{
    [UiRef] public CashShopOfferDetailCard Card = null!;

    public override void SetInitialData(IUiData? data) => Card.SetData(((CashShopOfferDetailViewData)data!).ShopOffer);

    public sealed record CashShopOfferDetailViewData(ShopOffer ShopOffer) : IUiData;
}
