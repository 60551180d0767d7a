/*
 * Describes endless sales by tier. Both lists of a sale share the tier index, and Rewards and
 * Costs share the step index.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneEndlessSaleConfig : IEntityConfig
{
    public readonly EntityId KeyId => Id;

    public EntityId Id;
    public List<EndlessSaleTierConfig> FreeRewardsByTier;
    public List<int> ShopOfferIdsByTier;
}

[JsonRecord]
public struct EndlessSaleTierConfig
{
    public List<RewardList> Rewards;
    public List<CostsList> Costs;
}
