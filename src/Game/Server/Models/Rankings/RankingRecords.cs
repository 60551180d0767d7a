namespace Pallmere.Game.Server;

/// <summary>Carries what it asks in its path, and has an empty body.</summary>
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

/// <param name="EventStartTime">In ticks.</param>
public sealed record SetEventRankingEndRankingRequest(EntityId EventId, string EventType, long? EventStartTime)
    : ServerRequest("/pallmere/eventRanking/setEndRanking");

public readonly record struct EventRankingSetDailyRankingResponse(EntityId EventId);

public readonly record struct EventRankingSetEndRankingResponse(EntityId EventId);

public readonly record struct EventRankingEntryInfo(int Points, PlayerInfo Player);

public readonly record struct EventTeamRankingEntryInfo(int Points, GuildInfo GuildInfo);

public readonly record struct EventRankingInfo
{
    /// <summary>The best first.</summary>
    public IReadOnlyList<EventRankingEntryInfo> RankedPlayers { get => field ?? []; init; }

    public bool Equals(EventRankingInfo other) => RankedPlayers.SequenceEqual(other.RankedPlayers);

    public override int GetHashCode() => RankedPlayers.Count;
}

/// <summary>Two are equal whatever the players look like.</summary>
public readonly record struct EventRankingInfoWithCustomization
{
    /// <summary>The best first.</summary>
    public IReadOnlyList<EventRankingEntryInfo> RankedPlayers { get => field ?? []; init; }

    /// <summary>The looks of the first few, each as JSON.</summary>
    public IReadOnlyList<string> CharacterCustomizations { get => field ?? []; init; }

    public bool Equals(EventRankingInfoWithCustomization other) => RankedPlayers.SequenceEqual(other.RankedPlayers);

    public override int GetHashCode() => RankedPlayers.Count;
}

public readonly record struct EventTeamRankingInfo
{
    /// <summary>The best first.</summary>
    public IReadOnlyList<EventTeamRankingEntryInfo> RankedGuilds { get => field ?? []; init; }

    public bool Equals(EventTeamRankingInfo other) => RankedGuilds.SequenceEqual(other.RankedGuilds);

    public override int GetHashCode() => RankedGuilds.Count;
}
