namespace Pallmere.Game.Shop;

/// <summary>Decides when a sale may interrupt the player, and which one. While the service isn't running, nothing is shown.</summary>
public interface IShopSalePopupService : IBaseService
{
    /// <summary>Returns whether the player has seen the news since the bank was last activated.</summary>
    bool WasSeen(PiggyBank bank, PiggyBankNews news);

    void MarkAsSeen(PiggyBank bank, PiggyBankNews news);
    int GetLowEnergyOfferEnergyThreshold();
    void StartLowEnergyOfferPopupCooldown();
    bool IsLowEnergyOfferOnCooldown();
    bool ShouldShowFullscreenOffersAfterShopClosedAction();

    /// <summary>
    /// Returns whether to show offers after the player has returned to the farm. It is true at most once for each return.
    /// </summary>
    bool ShouldShowFullscreenOffersAfterHomeStageEnterAction();

    /// <summary>Returns whether to show offers after the start of the game. It is true at most once for each start.</summary>
    bool ShouldShowFullscreenOffersAfterLoginAction();

    bool ShouldShowRealTimeFullscreenOffer();
    void ShowNextShopOffer();
    void ShowNextRealTimeFullscreenShopOffer();
    void HideRealTimeFullscreenShopOffer();
    ShopOffer? GetNextFullscreenOfferToShowAfterTriggerAction(bool markOfferAsSeen, bool skipStartingOfferCooldown);
}
