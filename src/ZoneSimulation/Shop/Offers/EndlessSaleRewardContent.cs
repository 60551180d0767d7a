namespace Modules.ZoneSimulation.Logic;

/// <summary>A step of an endless sale: goods at a cost in items, or a shop offer and nothing else.</summary>
public struct EndlessSaleRewardContent
{
    public List<ZoneIntData>? Rewards;
    public List<ZoneIntData>? Costs;
    public string? ShopOfferId;
}
