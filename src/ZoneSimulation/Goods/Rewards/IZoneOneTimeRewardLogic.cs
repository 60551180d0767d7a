/*
 * Separates looking up the rewards that an entity gives once from collecting them, which is
 * refused the second time.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneOneTimeRewardInfo
{
    bool AreRewardsCollected(EntityId entityId);
    IReadOnlyList<ZoneIntData> GetRewards(Key zoneType);
}

public interface IZoneOneTimeRewardLogic : IZoneOneTimeRewardInfo
{
    IZoneCompositeListWriteAccess<ZoneOneTimeRewardState, EntityId, EntityId> Data { get; }
    void CollectRewards(EntityId entityId);
}
