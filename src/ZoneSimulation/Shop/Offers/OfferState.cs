/*
 * Holds the stored progress of campaign rewards, endless sales, compensations and item offers.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneCrmRewardState
{
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct ZoneEndlessSaleState
{
    public EntityId EntityId;
    public DateTime StartTime;
    public DateTime EndTime;
    /// <summary>
    /// Counts completed steps from 0 and is never wrapped, so it can exceed the number of
    /// configured steps.
    /// </summary>
    public int CurrentRewardIndex;
}

[JsonRecord]
public struct ZoneCompensationState
{
    public CompensationEnum CompensationId;
    /// <summary>
    /// Converted to replacement goods only when the compensation is read, whereas
    /// CompensatedResources are paid as they are.
    /// </summary>
    public List<ZoneIntData> RemovedResources;
    public List<ZoneIntData> CompensatedResources;
    public bool IsClaimed;
}

public enum CompensationEnum
{
    Invalid = 0,
    NpcGachaMigration1 = 1,
}

[JsonRecord]
public struct ZoneOffersConfigState
{
    public int OfferID;
    public List<Key> Goods;
    public List<ZoneIntData> Stacks;
    public List<ZoneIntData> Prices;

    public ZoneOffersConfigState(List<Key> goods, List<ZoneIntData> stacks, List<ZoneIntData> prices, int offerId)
    {
        OfferID = offerId;
        Goods = goods;
        Stacks = stacks;
        Prices = prices;
    }
}
