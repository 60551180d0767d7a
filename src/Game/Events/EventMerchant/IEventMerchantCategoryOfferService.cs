namespace Pallmere.Game.Events;

/// <summary>Runs the event merchant's offers by category.</summary>
public interface IEventMerchantCategoryOfferService : IBaseService
{
    bool ShouldOpenStartEventPopup();
}

/// <summary>A category offer or a spotlight offer has started or ended.</summary>
public readonly record struct EventMerchantOffersChangedEvent : IMessage;
