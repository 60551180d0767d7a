namespace Pallmere.Game.Shop;

/// <summary>
/// Shows a screen whose texts, pictures and buttons are defined by the campaign. Each of its buttons accepts the campaign.
/// </summary>
public sealed class CRMDynamicScreen : CampaignView<ScreenModel>
{
    [UiRef] public CRMScreenElementBase[] Elements = null!;
    [UiRef] public Button CloseButton = null!;

    protected override void OnLoaded() => CloseButton.Clicked.Add(Decline);

    protected override void Show()
    {
        Fill();
        // The store may name its prices only after the screen has opened.
        MessageHub.Subscribe<CashShopPaymentProductsUpdatedEvent>(_ => Fill(), this);
    }

    private void Fill()
    {
        CRMServiceWrapper.LoadDataIntoScreenElements(Elements, Content.ValueObject);
        // The call to action must come first, because closing the screen would let the HUD choose another one.
        foreach (var clicked in Elements.OfType<CrmScreenButtonElement>().Select(element => element.ButtonWidget.Clicked))
        {
            clicked.Remove(AcceptOfferButtonClicked);
            clicked.Add(AcceptOfferButtonClicked);
        }
    }

    private void AcceptOfferButtonClicked()
    {
        CRMServiceWrapper.AcceptCRMOffer(Content, DisplayPoint);
        CloseView();
    }
}
