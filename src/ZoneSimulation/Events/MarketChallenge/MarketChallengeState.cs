/*
 * Stores the player's market challenge; finishing the event resets everything but
 * BaseGrandPrizeClaimed.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneMarketChallengeState
{
    public int EventProgress;
    public List<ZoneMarketChallengeEventUnclaimedMilestone> UnclaimedMilestones;
    /// <summary>
    /// Becomes true at the finish of an event whose grand prize was claimed, and is kept for later
    /// events.
    /// </summary>
    public bool BaseGrandPrizeClaimed;
    public bool GrandPrizeClaimed;
    public long ActiveEvent;
    public DateTime EventStartTimeStamp;
    public DateTime EventEndTimeStamp;
    public int EventEndRank;

    [JsonRecord]
    public struct ZoneMarketChallengeEventUnclaimedMilestone
    {
        public int ContinuousRewardIndex;
        public EntityId MilestoneId;
    }
}
