namespace Pallmere.Game.Events;

/// <summary>Runs the event merchant's offers by category.</summary>
public interface IEventMerchantCategoryOfferService : IBaseService
{
    bool ShouldOpenStartEventPopup();
}
