using static Modules.ZoneSimulation.Config.EventRankingType;

namespace Pallmere.Game.Server;

/// <summary>
/// Requests the rankings of one kind of event, and reports that a day or the event has ended. A ranking can only be read after its request
/// has succeeded. Ranks begin with 0, and a player who isn't in the list has the rank -1.
/// </summary>
public class EventModel
{
    private readonly RankedEventKind _kind;
    private readonly EventRankingHandle<EventRankingInfo> _group;
    private readonly EventRankingHandle<EventRankingInfoWithCustomization> _global;
    private readonly EventRankingHandle<EventRankingInfoWithCustomization> _daily;
    private readonly EventRankingHandle<EventTeamRankingInfo> _team;
    private readonly EventRankingHandle<EventRankingInfo> _participation;
    private readonly EventRankingSetDailyRankingHandle _setDaily;
    private readonly EventRankingSetEndRankingHandle _setEnd;

    public EventModel(ServerModelContext context, IEventRankingService rankings, RankedEventKind kind)
    {
        Context = context;
        Invented = new InventedRankings(context, rankings, kind);
        _kind = kind;
        _group = new(context, Invented.Group);
        _global = new(context, Invented.Global);
        _daily = new(context, Invented.Daily);
        _team = new(context, Invented.Team);
        _participation = new(context, Invented.Participation);
        _setDaily = new(context, kind, Invented);
        _setEnd = new(context, kind, Invented);
    }

    protected ServerModelContext Context { get; }

    protected InventedRankings Invented { get; }

    private IServerInfo Server => Context.InfoService.Server;

    /// <param name="eventStartTime">The start of the event. It distinguishes the seasons of the rifts, which share one id.</param>
    public void RequestRanking(
        EntityId eventId, EventRankingType rankingType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail,
        DateTime eventStartTime = default)
    {
        IServerStateHandle handle = Served(rankingType) switch
        {
            Normal => _group.With(new("getRanking", eventId, _kind.Name, eventStartTime)),
            Global => _global.With(new("getGlobalRanking", eventId, _kind.Name, eventStartTime)),
            Daily => _daily.With(new("getDailyRanking", eventId, _kind.Name)),
            _ => _team.With(new("getTeamRanking", eventId, _kind.Name, eventStartTime)),
        };
        handle.RequestIfNeeded(activity, onFail);
    }

    public bool IsRankingDataAvailable(EventRankingType rankingType) => HandleOf(rankingType).IsDataAvailable;

    public DateTime GetRankingRequestTime(EventRankingType rankingType) => HandleOf(rankingType).GetLastRequestTime();

    public IReadOnlyList<EventRankingEntryInfo> GetRankingInfo(EventRankingType rankingType) => Served(rankingType) switch
    {
        Normal => _group.Get().RankedPlayers,
        Global => _global.Get().RankedPlayers,
        Daily => _daily.Get().RankedPlayers,
        _ => throw Invalid(rankingType),
    };

    public int GetOwnRank(EventRankingType rankingType) =>
        Served(rankingType) == Team ? RankIn(GetTeamRankingInfo(), IsOwn) : RankIn(GetRankingInfo(rankingType), IsOwn);

    public IReadOnlyList<EventTeamRankingEntryInfo> GetTeamRankingInfo() => _team.Get().RankedGuilds;

    public int GetOwnTeamRankingPoints() => GetTeamRankingInfo().FirstOrDefault(IsOwn).Points;

    public List<ZonePlayerCustomizationState> GetGlobalRankingPlayerCustomizations() =>
        [.. _global.Get().CharacterCustomizations.Select(ReadLook)];

    public ZonePlayerCustomizationState GetDailyRankingTopPlayerCustomization() =>
        _daily.Get().CharacterCustomizations is [var first, ..] ? ReadLook(first) : InventedRankings.StandardLook;

    /// <summary>Requests the points that each member has contributed to the player's guild.</summary>
    public void RequestContributionRanking(EntityId eventId, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail) =>
        _participation.With(new("getTeamRankingParticipation", eventId, _kind.Name)).RequestIfNeeded(activity, onFail);

    public bool IsContributionRankingDataAvailable() => _participation.IsDataAvailable;

    public IReadOnlyList<EventRankingEntryInfo> GetContributionRanking() => _participation.Get().RankedPlayers;

    public int GetOwnParticipationRank() => RankIn(GetContributionRanking(), IsOwn);

    /// <summary>Reports that a day has ended. The answer stores the player's rank in the game's state.</summary>
    public void RequestDailyRanking(EntityId eventId, int day, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _setDaily.With(new(eventId, day, _kind.Name)).RequestIfNeeded(onSuccess, onFail);

    /// <summary>Reports that the event has ended. The answer stores the player's ranks in the game's state.</summary>
    public void RequestEndRanking(
        EntityId eventId, Action? onSuccess, Action<PallmereErrorCode>? onFail, DateTime eventStartTime = default) =>
        _setEnd.With(new(eventId, _kind.Name, eventStartTime.Ticks)).RequestIfNeeded(onSuccess, onFail);

    /// <summary>Forgets the answers, except the rankings of the guilds.</summary>
    public virtual void ResetRequestHandles()
    {
        foreach (var handle in new IServerStateHandle[] { _group, _global, _daily, _setDaily, _setEnd })
            handle.Reset();
        DropRequests();
    }

    /// <summary>Ends the current requests, which would never be answered, and keeps what is known.</summary>
    public void DropRequests()
    {
        foreach (var handle in new IServerStateHandle[] { _group, _global, _daily, _team, _participation, _setDaily, _setEnd })
        {
            if (handle.IsInProgress)
                handle.Reset();
        }
    }

    protected IServerStateHandle HandleOf(EventRankingType rankingType) => Served(rankingType) switch
    {
        Normal => _group,
        Global => _global,
        Daily => _daily,
        _ => _team,
    };

    private static ServerModelException Invalid(EventRankingType rankingType) => new($"Invalid Ranking type {rankingType}");

    private static ZonePlayerCustomizationState ReadLook(string json) =>
        PallmereJsonConvert.DeserializeObject<ZonePlayerCustomizationState>(json);

    private static int RankIn<T>(IEnumerable<T> entries, Predicate<T> isOwn) => entries.ToList().FindIndex(isOwn);

    private EventRankingType Served(EventRankingType rankingType) =>
        _kind.Rankings.Contains(rankingType) ? rankingType : throw Invalid(rankingType);

    private bool IsOwn(EventRankingEntryInfo entry) => entry.Player.PlayerId == Server.PlayerInfo.PlayerId;

    private bool IsOwn(EventTeamRankingEntryInfo entry) => entry.GuildInfo.GuildId == Server.GuildInfo.GuildId;
}
