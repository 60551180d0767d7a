/*
 * Holds an editable stage challenge, with the config's key resolved to a data object; SetValue
 * loads it and ToConfig writes it back.
 */
namespace Pallmere.Pipeline;

public sealed class ZoneStageChallengeDataWrapper : IDataWrapper<ZoneStageChallengeConfig>
{
    public StageChallengesData? ChallengeKey;
    public int StageRequiredAmount;
    public ZoneIntDataWrapper Reward = new();

    /// <summary>
    /// Kept private because it is a count taken from the stage; UpdateItemCount must run before
    /// ToConfig if the stage has changed.
    /// </summary>
    private int _stageItemCount;

    public ZoneStageChallengeDataWrapper() { }

    public ZoneStageChallengeDataWrapper(ZoneStageChallengeConfig config, IIdToDataService references) => SetValue(config, references);

    public void SetValue(ZoneStageChallengeConfig config, IIdToDataService references)
    {
        // The callback fills ChallengeKey, so don't count on it being set as soon as SetValue
        // returns.
        references.DeferAssignment((int)config.ChallengeKey, data =>
            WrapperUtils.ApplyAssignment<StageChallengesData, ZoneStageChallengeConfig>(data, ref ChallengeKey, nameof(ChallengeKey)));
        // A new wrapper replaces the old one, so references to the earlier Reward go stale.
        Reward = new ZoneIntDataWrapper(config.Reward, references);
        StageRequiredAmount = config.StageRequiredAmount;
        _stageItemCount = config.StageItemCount;
    }

    /// <summary>Sets how many of the challenge's objects there are on the stage.</summary>
    public void UpdateItemCount(int count) => _stageItemCount = count;

    public ZoneStageChallengeConfig ToConfig() => new()
    {
        ChallengeKey = ChallengeKey.ToZoneKey(),
        StageItemCount = _stageItemCount,
        StageRequiredAmount = StageRequiredAmount,
        Reward = Reward.ToConfig(),
    };
}
