namespace Pallmere.Game.Server;

/// <summary>The player's guild, and the way to all others. A state's work that is handed in is completed however its request ends.</summary>
public interface IGuildInfo
{
    /// <summary>The server has said what <see cref="CurrentGuildInfo"/> is.</summary>
    bool HasGuildInfo { get; }

    long GuildId { get; }

    GuildInfo CurrentGuildInfo { get; }

    bool IsInGuild();

    /// <summary>The first request after a login: its answer becomes the player's guild.</summary>
    IDataRequestHandleRead<GuildDetailsInfo> GetPlayerGuildDetailsInfo(IStateChartDoActivity? activity);

    /// <summary>A guild that doesn't exist has empty details.</summary>
    IDataRequestHandleRead<GuildDetailsInfo> GetGuildDetailsInfo(long guildId, IStateChartDoActivity? activity);

    IDataRequestHandleRead<List<GuildInfo>> GetSuggestedGuildsInfo();

    IDataRequestHandleRead<List<GuildInfo>> GetGuildsContainingName(string searchText);

    IDataRequestHandleRead<GuildRankingInfo> GetGuildRanking(IStateChartDoActivity? activity);

    void RequestCreateGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    void RequestChangeGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    void RequestChangePlayerRole(
        int targetPlayerId, GuildRole targetRole, Action<GuildDetailsInfo> onSuccess, Action<PallmereErrorCode>? onFail);
}

/// <summary>What the request service writes.</summary>
public interface IGuildModel
{
    GuildInfo CurrentGuildInfo { set; }

    /// <summary>What the login has said, until the details come.</summary>
    void SetInitialGuildId(long guildId);

    /// <summary>The offline guild stays.</summary>
    void ResetGuildInfo();
}
