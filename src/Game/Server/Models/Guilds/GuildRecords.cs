namespace Pallmere.Game.Server;

/// <param name="MinLevel">The lowest level that may join.</param>
/// <param name="Banner">Four numbers with commas between them.</param>
public readonly record struct GuildInfo(
    long GuildId, string Name, string Description, int MinLevel, bool IsRestricted, string Banner, int MembersCount, long LoyaltyPoints,
    DateTime CreationTime)
{
    public bool IsValidGuild() => GuildId > 0;
}

public readonly record struct PlayerInfo(int PlayerId, string? Name, int Level, long LoyaltyPoints);

/// <param name="PlayerRole">A <see cref="GuildRole"/>.</param>
public readonly record struct GuildMemberInfo(PlayerInfo Player, int PlayerRole);

public readonly record struct GuildApplicationInfo(GuildInfo Guild, PlayerInfo Player, long CreationTime);

/// <param name="PlayerRole">That of the player who asked.</param>
public readonly record struct GuildDetailsInfo(GuildInfo Guild, int PlayerRole)
{
    public IReadOnlyList<GuildMemberInfo> Members { get => field ?? []; init; }

    public IReadOnlyList<GuildApplicationInfo> Applications { get => field ?? []; init; }

    public bool Equals(GuildDetailsInfo other) =>
        (Guild, PlayerRole) == (other.Guild, other.PlayerRole)
            && Members.SequenceEqual(other.Members)
            && Applications.SequenceEqual(other.Applications);

    public override int GetHashCode() => HashCode.Combine(Guild, PlayerRole);
}

public readonly record struct GuildRankingEntryInfo(long Rank, GuildInfo Guild);

public readonly record struct GuildRankingInfo
{
    public IReadOnlyList<GuildRankingEntryInfo> TopSection { get => field ?? []; init; }

    /// <summary>The player's guild among its neighbours.</summary>
    public IReadOnlyList<GuildRankingEntryInfo> PlayerSection { get => field ?? []; init; }
}

/// <summary>Pushed when somebody has changed the player's guild.</summary>
public readonly record struct GuildSettingsChangedMessage(string Name, string Description, int MinLevel, bool Restricted, string Banner);

/// <summary>The player has founded, joined or left a guild, or its members have changed.</summary>
public readonly record struct GuildUpdatedEvent(GuildInfo GuildInfo) : IMessage;

public readonly record struct GuildSettingsChangedEvent(GuildInfo GuildInfo) : IMessage;

/// <summary>It is known now whether the player is in a guild, and in which.</summary>
public readonly record struct GuildInfoReadyEvent : IMessage;

public readonly record struct GuildInfoFetchingFailedEvent : IMessage;
