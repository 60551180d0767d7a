/*
 * Describes the merchant's two events and the offers in them. Each KeyId is another name for the
 * struct's own id field, so setting one sets the other.
 */
namespace Modules.ZoneSimulation.Config;

public interface IEventMerchantOfferConfig : IEntityConfig;

[JsonRecord]
public struct ZoneEventMerchantCategoryOfferConfig : IEventMerchantOfferConfig
{
    public EntityId KeyId
    {
        readonly get => EventId;
        set => EventId = value;
    }

    public EntityId EventId;
    public List<ZoneEventMerchantOfferItemConfig> OfferItems;
}

[JsonRecord]
public struct ZoneEventMerchantSpotlightOfferConfig : IEventMerchantOfferConfig
{
    public EntityId KeyId
    {
        readonly get => EventId;
        set => EventId = value;
    }

    public EntityId EventId;
    public List<ZoneEventMerchantOfferItemConfig> OfferItems;
    public Key CustomizationType;
}

[JsonRecord]
public struct ZoneEventMerchantOfferItemConfig : IEntitySubConfig
{
    public EntityId KeyId
    {
        readonly get => EntityId;
        set => EntityId = value;
    }

    public EntityId EntityId;
    public ZoneIntData OfferReward;
    /// <summary>
    /// The purchase deducts it with hard currency switched off.
    /// </summary>
    public ZoneIntData OfferPrice;
    public bool IsShownInEventArea;
    /// <summary>
    /// Zero or less means no limit when buying; with 3, the fourth purchase is refused.
    /// </summary>
    public int PurchaseLimit;
    public Key OfferCategory;
    public int OrderIndex;
}
