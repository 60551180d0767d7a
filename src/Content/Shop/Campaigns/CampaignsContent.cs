/*
 * Connects campaign screens to the main HUD. Three rows on the campaign turn each open a view
 * while the campaign service has content for their model type. A change of energy can also open
 * the hidden content view directly, through a deferred message.
 */
namespace Pallmere.Content.Shop;

internal static class CampaignsContent
{
    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        services.CRMServiceWrapper = new CRMServiceWrapper
        {
            CashShop = HudViews.Shared.HardCurrencyShopViewType,
            StorageView = HudViews.Stage.StorageScreenViewType,
            EndlessSaleView = UiViewTypes.Get("EndlessSaleScreenView"),
            LowEnergyOfferPopupView = HudViews.Shared.LowEnergyOfferPopupViewType,
        };

        Row(HasNews<InterstitialModel>, "CRMInterstitialView");
        // The view type is kept so that the energy handler below opens the same view as this row.
        var hidden = Row(HasNews<HiddenModel>, "CRMHiddenContentView");
        Row(HasNews<ScreenModel>, "CRMDynamicScreen");
        hud.InMainHud<ZoneEnergyChangedEvent>(change =>
        {
            // Hidden content opens only if the low energy offer screen isn't due for the same
            // change, so the two don't compete.
            var questions = services.MainHudService;
            if (!questions.ShouldShowLowEnergyOfferScreen(change) && questions.HasHiddenCrmContentForLowEnergyDisplayPoint(change))
                services.MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(hidden));
        });

        // False while the service is null or inactive. It is read anew on each call, so a row
        // follows its current state.
        bool HasNews<TModel>() where TModel : IContentModel =>
            services.CRMServiceWrapper is { IsActive: true } campaigns && campaigns.HasCrmContentToShow<TModel>();

        UiViewType Row(Func<bool> isDue, string view) =>
            hud.Choice(HudTurn.Campaign, isDue, view).HearsBackKey().WithoutReturn().WithoutRewardScreen().View;
    }
}
