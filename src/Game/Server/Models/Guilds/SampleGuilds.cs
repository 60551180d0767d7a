/*
 * Provides one fixed guild for the player, with id 104, and generates others from an id, which
 * appears in their name and description. Details are built around a generated guild, so those for
 * 104 carry the name "Guild104" and not the name of Own.
 */
namespace Pallmere.Game.Server;

/// <summary>The guilds of a game without a server.</summary>
internal static class SampleGuilds
{
    public const string Banner = "1,2,3,4";

    /// <summary>The guild of the player.</summary>
    public static readonly GuildInfo Own = new(
        GuildId: 104, "Offline Mode Test Guild", "A very nice description", MinLevel: 7, IsRestricted: false, Banner, MembersCount: 1,
        LoyaltyPoints: 123456, CreationTime: default);

    public static GuildInfo CreateDebugGuildInfo(long id, string banner = Banner) =>
        new(id, $"Guild{id}", $"Guild Description: {id}", MinLevel: 1, IsRestricted: false, banner, MembersCount: 5, LoyaltyPoints: 0,
            default);

    public static GuildDetailsInfo CreateDebugGuildDetailsInfo(long guildId, int playerId)
    {
        // The records store roles as numbers. This one serves both the requesting player and the
        // single member.
        const int Leader = (int)GuildRole.GUILD_LEADER;
        return new(CreateDebugGuildInfo(guildId), Leader)
        {
            Members = [new(new(playerId, "Guest00001", Level: 11, LoyaltyPoints: 100), Leader)],
        };
    }
}
