/*
 * Progress of one challenge, whose IsClaimable compares only the counts and so stays true after
 * claiming.
 */
namespace Modules.ZoneSimulation.Logic;

public struct StageChallengeInfo
{
    public Key ChallengeKey;
    public int CollectedItemCount;
    public int TotalItemCount;
    public bool IsClaimed;

    public readonly bool IsClaimable => CollectedItemCount >= TotalItemCount;
}
