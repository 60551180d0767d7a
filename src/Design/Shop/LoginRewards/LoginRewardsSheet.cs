/*
 * Sets two standalone records, a seven-entry calendar and four milestones, which Words.Set claims
 * for this sheet at once but stores only in the records phase.
 */
namespace Pallmere.Design;

/// <summary>Defines a week of gifts, and further gifts for players who return often.</summary>
internal sealed class LoginRewardsSheet : ISheet
{
    public void Write()
    {
        Set(new ZoneLoginRewardCalendarConfig
        {
            Entries =
            [
                Day(60 * SoftCurrency), Day(25 * Energy), Day(2 * Fertilizer), Day(1 * DryIce), Day(1 * ChestKey),
                Day(1 * DynamiteRegular) with { IsSpecial = true }, Day(100 * Energy) with { IsSpecial = true },
            ],
        });
        Set(new ZoneLoginRewardMilestoneConfig
        {
            Entries =
            [
                Milestone(days: 3, 30 * MergeTwoEnergy, 1 * Hourglass), Milestone(days: 7, 1 * Coupon, 1 * Whistle),
                Milestone(days: 12, 2 * DynamiteRegular, 1 * ChestKey), Milestone(days: 18, 15 * HardCurrency, 400 * SoftCurrency),
            ],
        });
    }

    private static ZoneLoginRewardCalendarEntryConfig Day(ZoneIntData gift) => new() { Reward = gift };

    /// <summary>
    /// The id comes from the days: Milestone(days: 3, ...) claims the path "LoginRewards/3 days".
    /// So each milestone needs a number of its own, and changing the number changes the path too.
    /// </summary>
    private static ZoneLoginRewardMilestoneEntryConfig Milestone(int days, params ZoneIntData[] rewards) =>
        new() { EntityId = NewId($"LoginRewards/{days} days"), ProgressRequirement = days, Rewards = [.. rewards] };
}
