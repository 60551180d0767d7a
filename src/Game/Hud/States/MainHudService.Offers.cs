namespace Pallmere.Game.Hud;

// Whether the shop or a campaign has something to show. A service that doesn't run has nothing.
public sealed partial class MainHudService
{
    [Install] private IRatingAppService _ratingAppService = null!;
    [Install] private ICRMServiceWrapper _crmServiceWrapper = null!;
    [Install] private IShopSalePopupService _shopSalePopupService = null!;
    [Install] private IShopServiceWrapper _shopServiceWrapper = null!;

    private IShopModel? Offers => _shopServiceWrapper.IsActive ? _shopServiceWrapper.ShopModel : null;

    public bool ShouldShowAppRating() => _ratingAppService.ShouldShowAppRating();

    public bool ShouldShowCrmInterstitial() => HasCrmContent(CrmContentKind.InterstitialModel);

    public bool HasHiddenCrmContent() => HasCrmContent(CrmContentKind.HiddenModel);

    public bool ShouldShowCrmScreen() => HasCrmContent(CrmContentKind.ScreenModel);

    public bool HasHiddenCrmContentForLowEnergyDisplayPoint(ZoneEnergyChangedEvent evt) =>
        HasFallenLow(evt) && _crmServiceWrapper.IsActive && _crmServiceWrapper.HasCrmLowEnergyOfferContentToShow();

    public bool ShouldShowLowEnergyOfferScreen(ZoneEnergyChangedEvent evt) => HasFallenLow(evt)
        && _shopSalePopupService.IsActive && !_shopSalePopupService.IsLowEnergyOfferOnCooldown()
        && Offers?.LowEnergyOfferExistsInShop() == true;

    public bool ShouldShowEnergyPiggyBankScreen() => _shopSalePopupService.IsActive
        && !_shopSalePopupService.WasEnergyPiggyBankScreenShownAlready()
        && Player.EnergyPiggyBankInfo.IsPiggyBankActive(Now) && Offers?.EnergyPiggyBankOfferExistsInShop() == true;

    public bool ShouldShowRiftEnergyPiggyBankScreen() => _shopSalePopupService.IsActive
        && !_shopSalePopupService.WasRiftEnergyPiggyBankScreenShownAlready()
        && Player.RiftEnergyPiggyBankInfo.IsPiggyBankActive(Now) && Offers?.RiftEnergyPiggyBankOfferExistsInShop() == true;

    public bool ShouldShowDiamondPiggyBankScreen() => _shopSalePopupService.IsActive
        && !_shopSalePopupService.WasDiamondPiggyBankScreenShownAlready()
        && Player.DiamondPiggyBankInfo.IsPiggyBankActive(Now) && Offers?.DiamondPiggyBankOfferExistsInShop() == true;

    private bool HasCrmContent(CrmContentKind kind) => _crmServiceWrapper.IsActive && _crmServiceWrapper.HasCrmContentToShow(kind);

    private bool HasFallenLow(ZoneEnergyChangedEvent change) => change.EnergyType == ZoneTypeNames.Key.Energy
        && change.NewEnergyValue < change.PreviousEnergyValue
        && change.NewEnergyValue <= _shopSalePopupService.GetLowEnergyOfferEnergyThreshold();
}
