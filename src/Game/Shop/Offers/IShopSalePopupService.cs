namespace Pallmere.Game.Shop;

/// <summary>Decides when a sale may interrupt the player, and which. While it doesn't run, none is due.</summary>
public interface IShopSalePopupService : IBaseService
{
    /// <summary>Since the bank was activated last.</summary>
    bool WasSeen(PiggyBank bank, PiggyBankNews news);

    void MarkAsSeen(PiggyBank bank, PiggyBankNews news);
    int GetLowEnergyOfferEnergyThreshold();
    void StartLowEnergyOfferPopupCooldown();
    bool IsLowEnergyOfferOnCooldown();
    bool ShouldShowFullscreenOffersAfterShopClosedAction();

    /// <summary>True at most once for each homecoming.</summary>
    bool ShouldShowFullscreenOffersAfterHomeStageEnterAction();

    /// <summary>True at most once for each start.</summary>
    bool ShouldShowFullscreenOffersAfterLoginAction();

    bool ShouldShowRealTimeFullscreenOffer();
    void ShowNextShopOffer();
    void ShowNextRealTimeFullscreenShopOffer();
    void HideRealTimeFullscreenShopOffer();
    ShopOffer? GetNextFullscreenOfferToShowAfterTriggerAction(bool markOfferAsSeen, bool skipStartingOfferCooldown);
}
