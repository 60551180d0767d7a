namespace Pallmere.Game.Server;

/// <summary>Requests a ranking. The parameters are part of the path, and the body is empty.</summary>
public sealed record GetEventRankingRequest : ServerRequest
{
    public GetEventRankingRequest(string ranking, EntityId eventId, string eventType, DateTime? eventStartTime = null)
        : base(FormattableString.Invariant(
            $"/pallmere/eventRanking/{ranking}?eventId={eventId.Key}&eventType={Uri.EscapeDataString(eventType)}")
            + (eventStartTime is { } start ? $"&eventStartTime={start.Ticks}" : ""))
    {
    }
}

public sealed record SetEventRankingDailyRankingRequest(EntityId EventId, int Day, string EventType)
    : ServerRequest("/pallmere/eventRanking/setDailyRanking");

/// <param name="EventStartTime">The start of the event in ticks.</param>
public sealed record SetEventRankingEndRankingRequest(EntityId EventId, string EventType, long? EventStartTime)
    : ServerRequest("/pallmere/eventRanking/setEndRanking");

public readonly record struct EventRankingSetDailyRankingResponse(EntityId EventId);

public readonly record struct EventRankingSetEndRankingResponse(EntityId EventId);

public readonly record struct EventRankingEntryInfo(int Points, PlayerInfo Player);

public readonly record struct EventTeamRankingEntryInfo(int Points, GuildInfo GuildInfo);

public readonly record struct EventRankingInfo
{
    /// <summary>The players, beginning with the best.</summary>
    public IReadOnlyList<EventRankingEntryInfo> RankedPlayers { get => field ?? []; init; }

    public bool Equals(EventRankingInfo other) => RankedPlayers.SequenceEqual(other.RankedPlayers);

    public override int GetHashCode() => RankedPlayers.Count;
}

/// <summary>Two rankings are equal even if the players' looks differ.</summary>
public readonly record struct EventRankingInfoWithCustomization
{
    /// <summary>The players, beginning with the best.</summary>
    public IReadOnlyList<EventRankingEntryInfo> RankedPlayers { get => field ?? []; init; }

    /// <summary>The looks of the first few players as JSON.</summary>
    public IReadOnlyList<string> CharacterCustomizations { get => field ?? []; init; }

    public bool Equals(EventRankingInfoWithCustomization other) => RankedPlayers.SequenceEqual(other.RankedPlayers);

    public override int GetHashCode() => RankedPlayers.Count;
}

public readonly record struct EventTeamRankingInfo
{
    /// <summary>The guilds, beginning with the best.</summary>
    public IReadOnlyList<EventTeamRankingEntryInfo> RankedGuilds { get => field ?? []; init; }

    public bool Equals(EventTeamRankingInfo other) => RankedGuilds.SequenceEqual(other.RankedGuilds);

    public override int GetHashCode() => RankedGuilds.Count;
}
