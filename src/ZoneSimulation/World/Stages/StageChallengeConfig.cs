/*
 * Design records for stage challenges: the challenge as placed in a stage, the items that belong
 * to a challenge key, and the rewards.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneStageChallengeConfig
{
    public Key ChallengeKey;
    public int StageItemCount;
    public int StageRequiredAmount;
    public ZoneIntData Reward;
}

[JsonRecord]
public struct ZoneStageChallengeItemsConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ChallengeKey;

    public Key ChallengeKey;
    public Key[] Items;
}

[JsonRecord]
public struct ZoneStageChallengeRewardConfig
{
    public ZoneIntData[] Rewards;
}
