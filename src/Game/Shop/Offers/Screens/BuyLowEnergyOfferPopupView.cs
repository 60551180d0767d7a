/*
 * Sells the low-energy offer and can open before that offer is known. While it is missing, the
 * popup requests the offers and fills in the energy amount when they arrive; closing starts the
 * cooldown of the popup.
 */
namespace Pallmere.Game.Shop;

public sealed class BuyLowEnergyOfferPopupView : BuySingleShopOfferPopupView
{
    [Install] public IShopSalePopupService ShopSalePopupService = null!;

    [UiRef] public Label EnergyText = null!;

    private ShopOffer? LowEnergyOffer => ShopServiceWrapper.ShopModel.GetLowEnergyOffer();

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data ?? new AnyLowEnergyOffer(this));
        UpdateOfferReward();
    }

    protected override void OnOpenedView()
    {
        // Subscribed before the request below, so that even an immediate answer is heard.
        MessageHub.Subscribe<ShopReceivedBackendOffers>(_ => UpdateOfferReward(), this);
        MessageHub.Publish(new LowEnergyOfferPopupOpenedEvent());
        if (LowEnergyOffer == null)
            MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: false));
    }

    protected override void OnClosingView()
    {
        ShopSalePopupService.StartLowEnergyOfferPopupCooldown();
        base.OnClosingView();
    }

    protected override bool IsOfferAvailable() => LowEnergyOffer is { IsActive: true };

    protected override string GetButtonNotBuyableLocaText() => BuyButtonView.LoadingKey;

    /// <summary>
    /// Gives an empty text while there is no offer.
    /// </summary>
    private void UpdateOfferReward() => EnergyText.Text = $"{LowEnergyOffer?.FirstRewardResourceAmount}";

    /// <summary>Lets the popup open before its offer has arrived.</summary>
    private sealed class AnyLowEnergyOffer(BuyLowEnergyOfferPopupView view) : ISingleShopOfferUiData
    {
        public Action? SuccessfulBuyCallback => null;

        public Action? CancelCallback => null;

        /// <summary>
        /// Reads the offer on each call, so one that arrives after opening still matches.
        /// </summary>
        public bool IsMatchingOffer(string offerId) => offerId == view.LowEnergyOffer?.OfferId;
    }
}
