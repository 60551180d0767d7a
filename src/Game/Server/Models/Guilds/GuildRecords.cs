namespace Pallmere.Game.Server;

/// <param name="MinLevel">The lowest level at which a player can join.</param>
/// <param name="Banner">Four numbers, separated by commas.</param>
public readonly record struct GuildInfo(
    long GuildId, string Name, string Description, int MinLevel, bool IsRestricted, string Banner, int MembersCount, long LoyaltyPoints,
    DateTime CreationTime)
{
    public string Name { get => OutsideText.CutName(field); init; } = Name;

    public string Description { get => OutsideText.Cut(field); init; } = Description;

    public bool IsValidGuild() => GuildId > 0;
}

public readonly record struct PlayerInfo(int PlayerId, string? Name, int Level, long LoyaltyPoints)
{
    public string? Name { get => OutsideText.CutName(field); init; } = Name;
}

/// <param name="PlayerRole">A <see cref="GuildRole"/>.</param>
public readonly record struct GuildMemberInfo(PlayerInfo Player, int PlayerRole);

public readonly record struct GuildApplicationInfo(GuildInfo Guild, PlayerInfo Player, long CreationTime);

/// <param name="PlayerRole">The role of the player who sent the request.</param>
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

    /// <summary>The player's guild and the guilds next to it in the ranking.</summary>
    public IReadOnlyList<GuildRankingEntryInfo> PlayerSection { get => field ?? []; init; }
}

/// <summary>Sent by the server when a member has changed the settings of the player's guild.</summary>
public readonly record struct GuildSettingsChangedMessage(string Name, string Description, int MinLevel, bool Restricted, string Banner);

/// <summary>Published when the player has founded, joined or left a guild, or when its members have changed.</summary>
public readonly record struct GuildUpdatedEvent(GuildInfo GuildInfo) : IMessage;

/// <summary>Published when somebody else has removed the player from the guild.</summary>
public readonly record struct RemovedFromGuildEvent(string GuildName) : IMessage;

public readonly record struct GuildSettingsChangedEvent(GuildInfo GuildInfo) : IMessage;

/// <summary>Published when the game knows whether the player is in a guild, and in which one.</summary>
public readonly record struct GuildInfoReadyEvent : IMessage;

public readonly record struct GuildInfoFetchingFailedEvent : IMessage;
