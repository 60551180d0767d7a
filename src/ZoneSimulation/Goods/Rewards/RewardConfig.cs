/*
 * Config for rewards given once per type and for rewards that are exchanged when a condition
 * applies.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneOneTimeRewardConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct ZoneConditionalRewardConfig
{
    public Key OriginalReward;
    public RewardCondition Condition;
    /// <summary>
    /// For MaxAmount, the number of pieces the player may own before the rest is exchanged.
    /// </summary>
    public int ConditionValue;
    /// <summary>
    /// Given for each exchanged piece: a Value of 10 becomes 20 for two pieces.
    /// </summary>
    public ZoneIntData ConditionalReward;
}

public enum RewardCondition
{
    MaxAmount = 0,
}

[JsonRecord]
public struct RewardList
{
    public List<ZoneIntData> Rewards;
}
