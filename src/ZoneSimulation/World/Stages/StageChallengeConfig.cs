namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneStageChallengeConfig
{
    public ZoneTypeNames.Key ChallengeKey;
    public int StageItemCount;
    public int StageRequiredAmount;
    public ZoneIntData Reward;
}

[JsonRecord]
public struct ZoneStageChallengeItemsConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => ChallengeKey;

    public ZoneTypeNames.Key ChallengeKey;
    public ZoneTypeNames.Key[] Items;
}

[JsonRecord]
public struct ZoneStageChallengeRewardConfig
{
    public ZoneIntData[] Rewards;
}
