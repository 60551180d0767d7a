/*
 * Sets two standalone records, one for guilds with their roles and one for the rewards of
 * referrals, building the repeated entries with RoleOf and Milestone.
 */
namespace Pallmere.Design;

/// <summary>
/// Defines the rules for guilds and invitations. A server enforces them, and the game only limits the input on its screens.
/// </summary>
internal sealed class SocialSheet : ISheet
{
    public void Write()
    {
        // The leader and the co-leader both get every value of the enum, so a permission added to
        // GuildPermission reaches both without a change here. Only id and rank, 1 and 2, tell them
        // apart; members get an empty list.
        GuildPermission[] all = Enum.GetValues<GuildPermission>();
        Set(new ZoneGuildConfig
        {
            CreationCost = 50 * HardCurrency,
            MaxMemberCount = 30,
            MinNameLength = 3,
            MaxNameLength = 24,
            MaxDescriptionLength = 120,
            MinLevel = 16,
            MaxLevel = 60,
            MaxSearchResults = 20,
            ApplicationExpirationInDays = 7,
            BannerShapeCount = 6,
            BannerGlyphCount = 10,
            BannerPatternCount = 6,
            BannerColorCount = 8,
            LeaderRole = GuildRole.GUILD_LEADER,
            CoLeaderRole = GuildRole.GUILD_COLEADER,
            MemberRole = GuildRole.GUILD_MEMBER,
            Roles = [RoleOf(GuildRole.GUILD_LEADER, 1, all), RoleOf(GuildRole.GUILD_COLEADER, 2, all),
                RoleOf(GuildRole.GUILD_MEMBER, 3, [])],
        });

        Set(new ZoneFriendReferralConfig
        {
            ReferralConditionPlayerLevel = 8,
            DaysBetweenReminders = 14,
            BaseReferralReward = [20 * HardCurrency],
            MilestoneRewards =
            [
                Milestone(friends: 1, 500 * SoftCurrency),
                Milestone(friends: 4, 30 * HardCurrency, 1000 * SoftCurrency),
                Milestone(friends: 7, 60 * HardCurrency),
                Milestone(friends: 10, 150 * HardCurrency, 5000 * SoftCurrency),
            ],
        });
    }

    private static Role RoleOf(GuildRole role, int rank, GuildPermission[] permissions) =>
        new() { Id = (int)role, Rank = rank, Permissions = [.. permissions] };

    /// <summary>
    /// The icon is taken from the reward only if there is exactly one: friends: 1 gets
    /// SoftCurrency, while friends: 4 has two rewards and gets None. The id is claimed from the
    /// number of friends, so each milestone needs a different number.
    /// </summary>
    private static ZoneFriendReferralMilestoneConfig Milestone(int friends, params ZoneIntData[] rewards) => new()
    {
        EntityId = NewId($"Referral/{friends} friends"),
        RequiredReferralsAmount = friends,
        Rewards = [.. rewards],
        Icon = rewards is [var only] ? only.ZoneType : None,
    };
}
