/*
 * Stores the player's progress in the joined event. Finishing the event resets everything here
 * except the end time stamp, which is renewed.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneMultiStageEventState
{
    public EntityId ActiveEvent;
    public EntityId ActiveStage;
    public DateTime LastEventEndTimeStamp;
    public bool HasParticipatedInRanking;
    public int EventEndRank;
    public int EventEndGlobalRank;
    public bool ShowRankingNotification;
    public int OpenedGatesCount;
    public int TotalCollectedFallingStarsCount;
    public int RankingPoints;
}
