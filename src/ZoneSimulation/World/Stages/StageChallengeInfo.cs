namespace Modules.ZoneSimulation.Logic;

public struct StageChallengeInfo
{
    public ZoneTypeNames.Key ChallengeKey;
    public int CollectedItemCount;
    public int TotalItemCount;
    public bool IsClaimed;

    public readonly bool IsClaimable => CollectedItemCount >= TotalItemCount;
}
