/*
 * Holds the daily and weekly challenge progress as plain data.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneDailyChallengeState
{
    public int currentDailyChallengeIndex;
    public int currentWeeklyChallengeIndex;
    /// <summary>
    /// Null in a default state, until an array is assigned.
    /// </summary>
    public int[] currentTaskProgress;
    public bool isCurrentDailyChallengeFinalRewardClaimed;
    public DateTime DailyChallengeCycleStartTime;
    public int weeklyChallengeProgress;
}
