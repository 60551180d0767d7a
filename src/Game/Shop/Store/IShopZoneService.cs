namespace Pallmere.Game.Shop;

/// <summary>Requests the goods from the server that were bought in the store, until they arrive.</summary>
public interface IShopZoneService : IBaseService
{
    /// <summary>
    /// Whether something has been paid for and its goods haven't arrived. All properties are false while the service isn't running.
    /// </summary>
    bool IsWaitingForZoneConfirmation { get; }

    bool HasWaitingOfferZoneConfirmations(string offerId);

    bool HasWaitingOfferZoneConfirmations(Predicate<string> isOffer);
}
