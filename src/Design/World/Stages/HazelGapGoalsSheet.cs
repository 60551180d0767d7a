namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key GrassChallenge = NewKey();
    public static readonly Key TreeChallenge = NewKey();
}

/// <summary>The stars and challenges of Hazel Gap. Its last milestone brings the windmill's sails home.</summary>
internal sealed class HazelGapGoalsSheet : ISheet
{
    public void Write()
    {
        var gap = StageNamed("HazelGap");
        gap.Milestone("Trail", points: 1, Clear(3, LongGrass));
        gap.Milestone("Clearing", points: 1, Clear(2, AshTreeSmall));
        gap.Milestone("Sails", points: 1, Clear(3, AshTreeSmall), EndQuestC1S1);
        gap.With(new ZoneStageMilestonesRewardConfig
        {
            FinalRewards = [],
            PointRewards =
            [
                new() { Points = 1, Rewards = [50 * SoftCurrency] },
                new() { Points = 2, Rewards = [20 * Energy] },
                new() { Points = 3, Rewards = [5 * HardCurrency] },
            ],
        });
        gap.Challenges(
            [5 * HardCurrency], Challenge(GrassChallenge, 3, LongGrass, 30 * SoftCurrency),
                Challenge(TreeChallenge, 3, AshTreeSmall, 15 * Energy));
    }

    private static ZoneStageChallengeConfig Challenge(Key key, int count, Key obstacle, ZoneIntData reward)
    {
        Declare(key, ZoneArchetype.StageChallenges).With(new ZoneStageChallengeItemsConfig { Items = [obstacle] });
        return new() { ChallengeKey = key, StageItemCount = count, StageRequiredAmount = count, Reward = reward };
    }
}
