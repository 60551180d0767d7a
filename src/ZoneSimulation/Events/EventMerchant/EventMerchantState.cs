/*
 * Keeps what was seen and bought in one merchant event; after cleanup both collections are null.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventMerchantOfferEventState
{
    public HashSet<Key> SeenCategories;
    public List<OfferAmountsByEntityId> PurchasedOfferAmountsByEntityId;
}

[JsonRecord]
public struct OfferAmountsByEntityId
{
    public EntityId EntityId;
    public int Amount;
}
