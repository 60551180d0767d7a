/*
 * Declares a general call that takes the offer and the condition, and three calls without
 * parameters for particular occasions.
 */
namespace Pallmere.Game.Diagnostics;

/// <summary>Sends tracking records to the game's server.</summary>
public interface IClientTrackingService : IBaseService
{
    void SendLowEnergyOfferPopupOpenedTracking();

    void SendOfferPopupOpenedAfterHomeStageTracking();

    void SendOfferPopupOpenedAfterLoginTracking();

    void SendOfferPopupOpenedTracking(ShopOffer? offer, ScreenTransitionCondition condition);
}
