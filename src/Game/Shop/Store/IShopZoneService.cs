namespace Pallmere.Game.Shop;

/// <summary>Asks the server for the goods of what the store has sold, until they come.</summary>
public interface IShopZoneService : IBaseService
{
    /// <summary>Something is paid, and its goods haven't come yet. Like the other questions, false while the service doesn't run.</summary>
    bool IsWaitingForZoneConfirmation { get; }

    bool HasWaitingOfferZoneConfirmations(string offerId);

    bool HasWaitingOfferZoneConfirmations(Predicate<string> isOffer);
}
