/*
 * State records for rewards: whether an entity's were collected, which ones wait for the player,
 * and a collectable's own loot.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneOneTimeRewardState
{
    public EntityId EntityId;
    public bool AreRewardsCollected;
}

[JsonRecord]
public struct ZoneRewardOverviewItemState
{
    public Key ZoneType;
    public int Amount;
    public bool WasSeenByUser;
    /// <summary>
    /// Identifies the entry together with ZoneType, so one type can have several entries.
    /// </summary>
    public int RewardLevel;
}

[JsonRecord]
public struct ZoneCollectableRewardState
{
    public string LootTableId;
    public ZoneIntData[] CustomRewards;
}
