/*
 * Adds rewards, a crossed-out amount and a details window to the pack card.
 */
namespace Pallmere.Game.Shop;

public sealed class CashShopCardWidgetBig : CashShopPackCard
{
    [Install] public IUiServiceWrapper UiService = null!;

    [UiRef] public Button DetailsButton = null!;
    [UiRef] public RewardImageWithTooltip[] Rewards = [];

    /// <summary>The crossed-out amount beside the first reward.</summary>
    [UiRef] public Label CrossedOutAmountForSale = null!;

    public UiViewType DetailWindowViewType = null!;

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        Rewards.ShowEach(offer.RewardResources, static (widget, reward) => widget.Set(reward));
        // An original amount of 0 leaves nothing to compare with, so the label is hidden.
        CrossedOutAmountForSale.SceneObject.ActiveSelf = offer.IsPayBonus() && offer.OriginalPremium > 0;
        CrossedOutAmountForSale.Text = $"{offer.OriginalPremium}";
    }

    protected override void OnCreated()
    {
        // The base call connects the buy button. The details click below expects SetData to have
        // run.
        base.OnCreated();
        DetailsButton.Clicked.Add(
            () => UiService.OpenUi(DetailWindowViewType, new CashShopOfferDetailView.CashShopOfferDetailViewData(ShopOffer!)));
    }
}
