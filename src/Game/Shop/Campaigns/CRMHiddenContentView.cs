namespace Pallmere.Game.Shop;

/// <summary>
/// Carries out a call to action as soon as possible, without showing anything. A call to action for the shop requests new offers once,
/// waits for them, and gives up after a while.
/// </summary>
public sealed class CRMHiddenContentView : CampaignView<HiddenModel>
{
    private const float RequestBackendOffersAfterXSecs = 2;
    private const float MaxWaitingTimeAfterManualOfferRequest = 3;

    [UiRef] public Button CloseButton = null!;
    [UiRef] public SceneObject LoadingCircle = null!;
    [UiRef] public SceneObject Background = null!;

    protected override void OnLoaded() => CloseButton.Clicked.Add(CloseView);

    protected override void Show()
    {
        var needsShop = CrmCtaConstants.IsCtaCashShopRelated(Content.CallToAction);
        CRMServiceWrapper.Open(Content, DisplayPoint);
        Background.ActiveSelf = LoadingCircle.ActiveSelf = needsShop;
        CloseButton.Interactable = !needsShop;
        if (!needsShop)
        {
            AtEndOfFrame(ExecuteCtaAndCloseView);
            return;
        }

        MessageHub.Subscribe<ShopReceivedBackendOffers>(_ => ExecuteCtaAndCloseView(), this);
        StartTimeout(RequestBackendOffersAfterXSecs, OnNoBackendOffersReceivedInTime);
    }

    private void OnNoBackendOffersReceivedInTime()
    {
        CloseButton.Interactable = true;
        StartTimeout(MaxWaitingTimeAfterManualOfferRequest, CloseView);
        RequestOffers();
    }

    private void ExecuteCtaAndCloseView() => ExecuteAndClose(Content.CallToAction);
}
