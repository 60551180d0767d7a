namespace Pallmere.Game.Events;

/// <summary>Controls the event with the trader's offers by category.</summary>
public interface IEventMerchantCategoryOfferService : IEventBaseService;

/// <summary>Controls the event with the trader's special offer.</summary>
public interface IEventMerchantSpotlightOfferService : IEventBaseService;

/// <summary>Published when one of the trader's events has started or ended, or when the player has joined one.</summary>
public readonly record struct EventMerchantOffersChangedEvent : IMessage;
