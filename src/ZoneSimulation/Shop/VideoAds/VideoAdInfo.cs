namespace Modules.ZoneSimulation.Info;

public struct ZoneVideoAdRewardInfo
{
    public int RewardIndex;
    public List<ZoneIntData> Rewards;

    public ZoneVideoAdRewardInfo(int rewardIndex, IEnumerable<ZoneIntData> rewards)
    {
        RewardIndex = rewardIndex;
        Rewards = [.. rewards];
    }
}
