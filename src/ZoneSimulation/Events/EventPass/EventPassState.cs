/*
 * Stores a joined pass with its host, raw progress and the unclaimed rewards of both lanes.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventPassEventState
{
    public EntityId ActiveEventId;
    public ZoneEventPassHost EventHost;
    public bool EventPassLaneUnlocked;
    public int LastSeenBuyPassReminderDay;
    public EntityId LastUnlockedReward;
    /// <summary>
    /// The conversion divides it only on reading, so no remainder is lost.
    /// </summary>
    public int RawEventProgress;
    public List<EntityId> UnclaimedFreeRewards;
    public List<EntityId> UnclaimedPremiumRewards;
}

public enum ZoneEventPassHost
{
    None = 0,
    TimedStage = 1,
    MazeEvent = 2,
    ChestEvent = 3,
    TileEvent = 4,
}
