namespace Pallmere.Design;

public sealed partial class StageDraft
{
    /// <summary>
    /// Gives the stage six milestones: five others and the repair of its site, which brings the landmark's missing piece home. Every second
    /// one earns a star.
    /// </summary>
    /// <param name="level">The player's level on this stage, which its prizes grow with.</param>
    /// <param name="landmark">The landmark that lacks the piece.</param>
    public StageDraft Stars(int level, Key site, Key landmark, EntityId lastMilestone, params (string Name, Goal Goal)[] others) =>
        Stars(level, site, landmark, lastMilestone, finalRewards: [], others);

    /// <summary>
    /// Does the same with a reward for completing all six milestones. The stage only has the button and the screen for milestones if there
    /// is such a reward.
    /// </summary>
    public StageDraft Stars(
        int level, Key site, Key landmark, EntityId lastMilestone, ZoneIntData[] finalRewards, params (string Name, Goal Goal)[] others)
    {
        foreach (var (milestone, goal) in others)
            Milestone(milestone, points: 1, goal);
        // The picture of the site would give away the end of the stage to a player who has just arrived.
        Milestone("Return", points: 1, Repair(site, this["Site"], icon: landmark), lastMilestone);
        return With(new ZoneStageMilestonesRewardConfig
        {
            FinalRewards = finalRewards,
            PointRewards =
            [
                new() { Points = 2, Rewards = [15 * level * SoftCurrency, 1 * Hourglass] },
                new() { Points = 4, Rewards = [40 * Energy, 1 * Chains.Parcel[1].Key] },
                new() { Points = 6, Rewards = [10 * HardCurrency] },
            ],
        });
    }
}

public static partial class Words
{
    /// <summary>Creates a challenge to clear or collect a number of the stage's objects of these types.</summary>
    public static ZoneStageChallengeConfig Challenge(Key key, int count, ZoneIntData reward, params Key[] types)
    {
        Declare(key, ZoneArchetype.StageChallenges).With(new ZoneStageChallengeItemsConfig { Items = types });
        return new() { ChallengeKey = key, StageItemCount = count, StageRequiredAmount = count, Reward = reward };
    }
}
