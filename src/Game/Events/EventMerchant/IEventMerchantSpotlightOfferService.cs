namespace Pallmere.Game.Events;

/// <summary>Runs the event merchant's spotlight offers.</summary>
public interface IEventMerchantSpotlightOfferService : IBaseService
{
    bool ShouldOpenStartEventPopup();
}
