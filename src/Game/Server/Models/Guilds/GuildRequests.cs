/*
 * Declares the requests about guilds, each with its path on the server and the values to send.
 * Those that alter something derive from ChangeRequest, and those that only read derive from
 * ServerRequest. Requests of one type with the same values are equal, which GuildModel relies on
 * to find a running read.
 */
namespace Pallmere.Game.Server;

public sealed record CreateGuildRequest(string Name, string Description, int MinLevel, bool IsRestricted, string Banner)
    : ChangeRequest("/pallmere/guilds/create");

public sealed record ChangeGuildSettingsRequest(string Name, string Description, int MinLevel, bool IsRestricted, string Banner)
    : ChangeRequest("/pallmere/guilds/changeSettings");

/// <summary>
/// TargetRole is a GuildRole as a number.
/// </summary>
public sealed record ChangeGuildMemberRoleRequest(int TargetPlayerId, int TargetRole) : ChangeRequest("/pallmere/guilds/changeRole");

public sealed record PlayerMemberRoleChangeRequest(int TargetPlayerId, int TargetRole) : ChangeRequest("/pallmere/guilds/changeRole");

public sealed record GetGuildDetailsInfoRequest(long GuildId) : ServerRequest("/pallmere/guilds/getDetails");

public sealed record GetGuildRankingRequest() : ServerRequest("/pallmere/guilds/getRanking");

public sealed record GetSuggestedGuildsRequest() : ServerRequest("/pallmere/guilds/getSuggested");

public sealed record SearchGuildsRequest(string SearchText) : ServerRequest("/pallmere/guilds/search");

public sealed record JoinGuildRequest(long GuildId) : ChangeRequest("/pallmere/guilds/join");

public sealed record KickFromGuildRequest(int TargetPlayerId) : ChangeRequest("/pallmere/guilds/kick");

/// <summary>
/// GuildModel looks for this type among the sent actions to tell leaving from being removed.
/// </summary>
public sealed record LeaveGuildRequest() : ChangeRequest("/pallmere/guilds/leave");
