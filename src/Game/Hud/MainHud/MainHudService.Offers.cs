/*
 * Each check first rules out the cases in which nothing happened or the service is off, then asks
 * for the offer itself. Both energy checks start with HasFallenLow.
 */
namespace Pallmere.Game.Hud;

// Tells whether the shop or a campaign has something to show. A service that isn't running has nothing.
public sealed partial class MainHudService
{
    [Install] private ICRMServiceWrapper _crmServiceWrapper = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    public bool HasHiddenCrmContentForLowEnergyDisplayPoint(ZoneEnergyChangedEvent evt) =>
        HasFallenLow(evt) && _crmServiceWrapper.IsActive && _crmServiceWrapper.HasCrmLowEnergyOfferContentToShow();

    public bool ShouldShowLowEnergyOfferScreen(ZoneEnergyChangedEvent evt) => HasFallenLow(evt)
        && ShopSalePopupService.IsActive && !ShopSalePopupService.IsLowEnergyOfferOnCooldown()
        && ShopServiceWrapper.ShopModel.GetLowEnergyOffer() != null;

    public bool ShouldShowPiggyBankScreen(PiggyBank bank) => ShopSalePopupService.IsActive
        && !ShopSalePopupService.WasSeen(bank, PiggyBankNews.Screen) && bank.IsOnSale(Player, ShopServiceWrapper.ShopModel, Now);

    /// <summary>
    /// Only a fall counts, and the threshold itself is already low. With a threshold of 10, going
    /// from 12 to 10 passes and from 8 to 9 doesn't. From 9 to 8 passes again, so only the cooldown
    /// holds back a repeated offer screen.
    /// </summary>
    private bool HasFallenLow(ZoneEnergyChangedEvent change) => change.EnergyType == Key.Energy
        && change.NewEnergyValue < change.PreviousEnergyValue
        && change.NewEnergyValue <= ShopSalePopupService.GetLowEnergyOfferEnergyThreshold();
}
