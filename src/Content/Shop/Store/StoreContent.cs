namespace Pallmere.Content.Shop;

internal static class StoreContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.TestStore = new TestStore
        {
            STAGING_URL = content.ServerSettings.StagingUrl ?? "", CardViewType = UiViewTypes.Get("TestStoreView"),
        };
        content.Services.ShopServiceWrapper = new ShopServiceWrapper
        {
            LoadingOverlayViewType = UiViewTypes.Get("PaymentWaitingView"),
            CashShopView = HudViews.Shared.HardCurrencyShopViewType,
            CashShopDetailView = UiViewTypes.Get("CashShopOfferDetailView"),
        };
    }
}
