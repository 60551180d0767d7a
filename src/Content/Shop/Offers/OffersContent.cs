/*
 * Sets up the offers of the shop: the popup and real-time offer services, the offer pictures, and
 * the HUD rows that decide when an offer opens. The services come first, because the rows call the
 * popup service directly. Real-time offers are also checked again when one of three building
 * screens closes.
 */
using Pallmere.Design;

namespace Pallmere.Content.Shop;

internal static class OffersContent
{
    /// <summary>
    /// In seconds, the unit of the offer's duration and cooldown: it lasts 3600 and then rests for
    /// 172800, two days.
    /// </summary>
    private const int Hour = 3600;

    /// <summary>The offer for a player who doesn't use the sawmill and has hardly any planks.</summary>
    private static readonly RealTimeFullScreenOfferDefinition Planks = new("227", DurationInSeconds: Hour, CooldownInSeconds: 48 * Hour,
    [
        new([new(RealTimeFullScreenOfferTriggerType.CloseProductionBuildingScreen, DesignIds.Of("Home/Sawmill"))],
            ResourceCondition: new ZoneIntData(Key.Plank, 1)),
    ]);

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        var shop = HudViews.Shared.HardCurrencyShopViewType;
        // The rows below are bound to this instance. Replacing the service's property later would
        // leave them asking the old one.
        var popups = services.ShopSalePopupService = new ShopSalePopupService { CashShopUIViewType = shop };
        services.RealTimeShopOfferService = new RealTimeShopOfferService { RealTimeFullScreenOfferDefinitions = [Planks] };
        OfferPictures.AddTo(content.Assets);

        // Looked up on each check, so the button follows the shop's current state.
        hud.Element("ShopOfferHudButton").When(() => services.ShopServiceWrapper.IsActive);
        hud.Screen(shop.Name).During(null, popups.HideRealTimeFullscreenShopOffer);
        hud.Screen("EndlessSaleScreenView").HearsBackKey().WithCurrencies(coins: true, diamonds: true);
        hud.Choice(HudTurn.Offer, popups.ShouldShowRealTimeFullscreenOffer, popups.ShowNextRealTimeFullscreenShopOffer);
        // This row and the next open offers in the same way and differ in their condition and in
        // the tracking event, which is sent before the offer is shown.
        hud.Choice(HudTurn.Offer, popups.ShouldShowFullscreenOffersAfterLoginAction, () =>
        {
            services.ClientTrackingService.SendOfferPopupOpenedAfterLoginTracking();
            popups.ShowNextShopOffer();
        });
        hud.Choice(HudTurn.Offer, popups.ShouldShowFullscreenOffersAfterHomeStageEnterAction, () =>
        {
            services.ClientTrackingService.SendOfferPopupOpenedAfterHomeStageTracking();
            popups.ShowNextShopOffer();
        });

        // These screens only publish that they have closed when the main HUD is visible again.
        hud.ChooseAgainOn<CloseBuildingStagesScreenEvent>(_ => popups.ShouldShowRealTimeFullscreenOffer());
        // The event's content is ignored; whether to choose again depends only on a real-time
        // offer being due.
        hud.ChooseAgainOn<CloseProductionBuildingScreenEvent>(_ => popups.ShouldShowRealTimeFullscreenOffer());
        hud.ChooseAgainOn<CloseConversionBuildingScreenEvent>(_ => popups.ShouldShowRealTimeFullscreenOffer());
    }
}
