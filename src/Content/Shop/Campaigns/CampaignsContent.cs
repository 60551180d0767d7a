namespace Pallmere.Content.Shop;

internal static class CampaignsContent
{
    public static void AddTo(ContentBuilder content)
    {
        var (hud, services) = (content.Hud, content.Services);
        services.CRMServiceWrapper = new CRMServiceWrapper
        {
            CashShop = HudViews.Shared.HardCurrencyShopViewType,
            StorageView = HudViews.Stage.StorageScreenViewType,
            EndlessSaleView = UiViewTypes.Get("EndlessSaleScreenView"),
            LowEnergyOfferPopupView = HudViews.Shared.LowEnergyOfferPopupViewType,
        };

        Row(() => services.MainHudService.ShouldShowCrmInterstitial(), "CRMInterstitialView");
        var hidden = Row(() => services.MainHudService.HasHiddenCrmContent(), "CRMHiddenContentView");
        Row(() => services.MainHudService.ShouldShowCrmScreen(), "CRMDynamicScreen");
        hud.InMainHud<ZoneEnergyChangedEvent>(change =>
        {
            var questions = services.MainHudService;
            if (!questions.ShouldShowLowEnergyOfferScreen(change) && questions.HasHiddenCrmContentForLowEnergyDisplayPoint(change))
                services.MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(hidden));
        });

        UiViewType Row(Func<bool> isDue, string view) =>
            hud.Choice(HudTurn.Campaign, isDue, view).HearsBackKey().WithoutReturn().WithoutRewardScreen().View;
    }
}
