namespace Pallmere.Game.Events;

/// <summary>
/// Shows the trader's special offer beside his offers by category. All of them cost his own currency. A player who comes before the trader
/// was announced can buy at once.
/// </summary>
public sealed class EventMerchantScreenView : EventScreenView
{
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;

    [UiRef] public EventMerchantSpotlightOfferView SpotlightOfferView = null!;
    [UiRef] public EventMerchantOfferCategoryView OfferCategoryView = null!;
    [UiRef] public EventCurrencyView EventMerchantCurrencyPanelProgress = null!;
    [UiRef] public Button GetMoreEventCurrencyButton = null!;

    public UiViewType GuidancePopupViewType = null!;

    protected override void OnLoaded()
    {
        SpotlightOfferView.OpenGuidancePopup = OfferCategoryView.OpenGuidancePopup = OnGetMoreEventCurrencyButtonClicked;
        GetMoreEventCurrencyButton.Clicked.Add(OnGetMoreEventCurrencyButtonClicked);
    }

    protected override void OnOpeningView()
    {
        EventMerchantCurrencyPanelProgress.Show(Key.EventMerchantCurrency);
        EventMerchantStartScreenView.ParticipateInEvent(InfoService, MessageHub, Now);
    }

    protected override void OnClosingView()
    {
        if (UiServiceWrapper.IsUiOpen(view => view == GuidancePopupViewType))
            UiServiceWrapper.CloseUi(GuidancePopupViewType);
    }

    private void OnGetMoreEventCurrencyButtonClicked() =>
        UiServiceWrapper.OpenUi(GuidancePopupViewType, new EventMerchantGuidanceUiData((UiViewType)UiDefinition, CloseView));
}
