/*
 * Keeps what changes about a merchant: its open process, unlocked slots and current offers.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneMerchantBuildingState
{
    public EntityId ReferenceId;
    public ProcessId ShopOpenProcess;
    public int AdditionalUnlockedSlots;
    public List<ZoneMerchantOfferState> Offers;
    public bool HasNewOffers;
}

[JsonRecord]
public struct ZoneMerchantOfferState
{
    /// <summary>
    /// Slot for which the offer was generated; numbers are missing where a slot found no item.
    /// </summary>
    public int Index;
    public ZoneIntData Offer;
    public ZoneIntData Cost;
    public ZoneMerchantOfferType OfferType;
    public bool Purchased;
}
