namespace Pallmere.Game.Shop;

/// <summary>Decides when a sale is shown.</summary>
public interface IShopSalePopupService : IBaseService
{
    int GetLowEnergyOfferEnergyThreshold();

    bool IsLowEnergyOfferOnCooldown();

    bool WasEnergyPiggyBankScreenShownAlready();

    bool WasRiftEnergyPiggyBankScreenShownAlready();

    bool WasDiamondPiggyBankScreenShownAlready();
}
