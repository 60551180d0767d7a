namespace Pallmere.Game.Server;

/// <summary>
/// Gives access to the player's guild and to all others. An activity that is passed to a request is completed whatever its result is.
/// </summary>
public interface IGuildInfo
{
    /// <summary>Whether the server has sent <see cref="CurrentGuildInfo"/>.</summary>
    bool HasGuildInfo { get; }

    long GuildId { get; }

    GuildInfo CurrentGuildInfo { get; }

    bool IsInGuild();

    /// <summary>Requests the player's guild. This is the first request after a login, and its answer becomes the current guild.</summary>
    IDataRequestHandleRead<GuildDetailsInfo> GetPlayerGuildDetailsInfo(IStateChartDoActivity? activity);

    /// <summary>Requests the details of a guild. They are empty if it doesn't exist.</summary>
    IDataRequestHandleRead<GuildDetailsInfo> GetGuildDetailsInfo(long guildId, IStateChartDoActivity? activity);

    IDataRequestHandleRead<List<GuildInfo>> GetSuggestedGuildsInfo();

    IDataRequestHandleRead<List<GuildInfo>> GetGuildsContainingName(string searchText);

    IDataRequestHandleRead<GuildRankingInfo> GetGuildRanking(IStateChartDoActivity? activity);

    void RequestCreateGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    void RequestChangeGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    void RequestChangePlayerRole(
        int targetPlayerId, GuildRole targetRole, Action<GuildDetailsInfo> onSuccess, Action<PallmereErrorCode>? onFail);
}

/// <summary>The part of the guild model that the request service changes.</summary>
public interface IGuildModel
{
    GuildInfo CurrentGuildInfo { set; }

    /// <summary>Sets the guild id from the login, which is used until the details arrive.</summary>
    void SetInitialGuildId(long guildId);

    /// <summary>Removes what is known about the guild. Offline, the guild is kept.</summary>
    void ResetGuildInfo();
}
