/*
 * Ties a set of challenges and their common reward to one stage, for use in that stage's record.
 */
namespace Pallmere.Pipeline;

public sealed class StageChallengeData(StageMetaData stage) : ConfiguredAsset
{
    public StageMetaData Stage = stage;
    public List<ZoneStageChallengeDataWrapper> Challenges = [];

    /// <summary>The reward for the whole set.</summary>
    public ZoneStageChallengeRewardConfigWrapper Reward = new();
}
