namespace Modules.ZoneSimulation.Logic;

/// <summary>A step of an endless sale. It is either a set of goods with a price in items, or an offer of the shop.</summary>
public struct EndlessSaleRewardContent
{
    public List<ZoneIntData>? Rewards;
    public List<ZoneIntData>? Costs;
    public string? ShopOfferId;
}
