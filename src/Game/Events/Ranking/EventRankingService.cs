/*
 * Gives views one way to read and request rankings, whatever the type of event. SourceOf builds a
 * RankingSource whose delegates forward to the player's info for local data and to a server model
 * for requests. The other methods get their answer from that source, from its model or from the
 * player's running events. The service stores no ranks itself, so a change in the infos is seen at
 * the next call.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IEventRankingService"/>
public sealed class EventRankingService : BaseService, IEventRankingService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    private IZonePlayerInfo Player => InfoService.Player;

    private IServerInfo Server => InfoService.Server;

    /// <summary>
    /// Read anew on each access. A delegate that uses it gets the time of its own call, not the
    /// time at which its source was built.
    /// </summary>
    private DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Builds a new source on each call, so a caller that needs it for longer should keep it, as
    /// EventRankingTabView does. A type that isn't listed throws; there is no null to check for.
    /// </summary>
    public RankingSource SourceOf(Key eventType) => eventType switch
    {
        Key.TileEvent => Tiles(Player.TileEvents),
        Key.MazeEvent => Maze(Player.MazeEvents),
        Key.ChestEvent => Chests(Player.ChestEvents),
        Key.RiftFeature => Rifts(Player.RiftInfo),
        Key.MultiStageEvent => MultiStage(Player.MultiStageEventInfo),
        Key.MarketChallengeEvent => Market(Player.MarketChallengeInfo),
        _ => throw Invalid(eventType),
    };

    public IReadOnlyList<EventRankingEntryInfo> GetEventTeamRankingContribution(Key eventType) =>
        TeamModelOf(eventType).GetContributionRanking();

    public int GetPlayerTeamContributionRank(Key eventType) => TeamModelOf(eventType).GetOwnParticipationRank();

    public bool IsTeamRankingContributionDataAvailable(Key eventType) => TeamModelOf(eventType).IsContributionRankingDataAvailable();

    /// <summary>
    /// The id comes from GetEventCurrentActiveEventId and can be Invalid if the player has no
    /// active event of this type.
    /// </summary>
    public void RequestTeamContributionRanking(Key eventType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail) =>
        TeamModelOf(eventType).RequestContributionRanking(GetEventCurrentActiveEventId(eventType), activity, onFail);

    public IReadOnlyList<ZoneIntData> GetRankingRewards(Key eventType, int rank, EventRankingType rankingType) =>
        SourceOf(eventType).GetRankingRewards(rank, rankingType);

    public int GetRankingBracketSize(Key eventType, EventRankingType rankingType) => SourceOf(eventType).GetRankingBracketSize(rankingType);

    /// <summary>
    /// Rift seasons and market challenges take their times from their own infos, the other types
    /// from the event that the player has joined. The results of the Try calls aren't checked, so
    /// call this only while a season or event is active.
    /// </summary>
    public (DateTime Start, DateTime End) GetTimes(Key eventType)
    {
        switch (eventType)
        {
            case Key.RiftFeature:
                Player.RiftInfo.TryGetActiveRiftSeasonStartTime(out var start);
                Player.RiftInfo.TryActiveRiftSeasonEndTime(out var end);
                return (start, end);
            case Key.MarketChallengeEvent:
                return (Player.MarketChallengeInfo.GetEventStartTime(), Player.MarketChallengeInfo.GetEventEndTime());
            default:
                Player.Events.TryGetActiveEvent(eventType, out var joined);
                return (joined.StartTime, joined.EndTime);
        }
    }

    public int GetOwnPoints(Key eventType, EventRankingType rankingType) => SourceOf(eventType).GetOwnPoints(rankingType);

    /// <summary>
    /// The order matters: an event that the player has joined wins. Without one, a chest event
    /// falls back to the container that is current now and a rift to its constant container. Other
    /// types give Invalid, whereas SourceOf throws for a type that it doesn't know.
    /// </summary>
    public EntityId GetEventCurrentActiveEventId(Key eventType) =>
        Player.Events.TryGetActiveEvent(eventType, out var active) ? active.EventId
        : eventType == Key.ChestEvent ? Player.ChestEvents.GetCurrentEventContainer(Now)
        : eventType == Key.RiftFeature ? EntityIdConstants.RiftSeasonContainer
        : EntityId.Invalid;

    private static ArgumentException Invalid(Key eventType) => new($"Invalid event type {eventType}");

    /// <summary>
    /// Guards the contribution methods: the source must have a ranking for teams. A type without
    /// one throws the same exception as a type that SourceOf doesn't know.
    /// </summary>
    private EventModel TeamModelOf(Key eventType) =>
        SourceOf(eventType) is var source && source.Has(EventRankingType.Team) ? source.Model : throw Invalid(eventType);

    /// <summary>
    /// Requests use the event container, not the event id. The settled rank has two origins here:
    /// Daily reads the rank of the day whose reward is due, and other types read the final ranks.
    /// </summary>
    private RankingSource Tiles(IZoneTileEventInfo info) => new(RankedEventKind.Tile, Server.TileEventModel, "tileEvent", "mazeEvent")
    {
        IsParticipatingOnRanking = info.IsParticipatingOnRanking,
        GetRankingBracketSize = info.GetRankingBracketSize,
        GetRankingSectionInfo = info.GetRankingSectionInfo,
        GetRankingRewards = info.GetRankingRewards,
        RequestEventRanking = (type, activity, onFail) =>
            Server.TileEventModel.RequestRanking(info.GetActiveEventContainer(), type, activity, onFail),
        GetRankingPointsForOutrankedPlayer = info.GetFinishedStageAmount,
        GetShareOfTheDay = info.GetShareOfTheDay,
        GetSettledRank = type => type == EventRankingType.Daily ? info.GetDailyRankingRewardRanking() : info.GetEventEndRanking(type),
        CollectDailyRankingRewards = () => MessageHub.Publish(new ZoneTileEventCollectDailyRankingRewardsAction()),
    };

    /// <summary>
    /// Requests use the event id. GetEventRanking takes the ranking type itself, so one method
    /// serves daily and final ranks without the split that Tiles needs.
    /// </summary>
    private RankingSource Maze(IZoneMazeEventInfo info) => new(RankedEventKind.Maze, Server.MazeEventModel, "mazeEvent", "mazeEvent")
    {
        IsParticipatingOnRanking = info.IsParticipatingOnRanking,
        GetRankingBracketSize = info.GetRankingBracketSize,
        GetRankingSectionInfo = info.GetRankingSectionInfo,
        GetRankingRewards = info.GetRankingRewards,
        RequestEventRanking = (type, activity, onFail) =>
            Server.MazeEventModel.RequestRanking(info.GetActiveEventId(), type, activity, onFail),
        GetRankingPointsForOutrankedPlayer = info.GetFinishedStageAmount,
        GetShareOfTheDay = info.GetShareOfTheDay,
        GetSettledRank = info.GetEventRanking,
        CollectDailyRankingRewards = () => MessageHub.Publish(new ZoneMazeEventCollectDailyRankingRewardsAction()),
    };

    /// <summary>
    /// The one source here that sets GetProgressKey, which names the currency of the active event.
    /// For the others, EventRankingTabView keeps the key that its list already has.
    /// </summary>
    private RankingSource Chests(IZoneChestEventInfo info) => new(RankedEventKind.Chest, Server.ChestEventModel, "chestEvent", "chestEvent")
    {
        IsParticipatingOnRanking = info.IsParticipatingOnRanking,
        GetRankingBracketSize = info.GetRankingBracketSize,
        GetRankingSectionInfo = info.GetRankingSectionInfo,
        GetRankingRewards = info.GetRankingRewards,
        RequestEventRanking = (type, activity, onFail) =>
            Server.ChestEventModel.RequestRanking(info.GetActiveEventContainer(), type, activity, onFail),
        GetRankingPointsForOutrankedPlayer = info.GetActiveEventTotalProgressAmount,
        GetShareOfTheDay = info.GetShareOfTheDay,
        GetProgressKey = info.GetActiveEventProgressCurrency,
        GetSettledRank = info.GetEventRanking,
        CollectDailyRankingRewards = () => MessageHub.Publish(new ZoneChestEventCollectDailyRankingRewardsAction()),
    };

    /// <summary>
    /// The season's sections and rewards depend on the time, so these two delegates are lambdas
    /// that add Now at each call, while the members that need no time are passed on directly.
    /// </summary>
    private RankingSource Rifts(IZoneRiftInfo info) => new(RankedEventKind.Rifts, Server.RiftsModel, "riftSeason", "riftSeason")
    {
        IsParticipatingOnRanking = info.IsParticipatingOnRanking,
        GetRankingBracketSize = info.GetRankingBracketSize,
        GetRankingSectionInfo = (section, type) => info.GetRankingSectionInfo(section, type, Now),
        GetRankingRewards = (rank, type) => info.GetRankingRewards(rank, type, Now),
        RequestEventRanking = (type, activity, onFail) =>
        {
            // The request needs the start of the season. Without a season nothing is sent, and
            // onFail is called at once, before this delegate returns; otherwise the caller would
            // wait for an answer that can't come. Callers must therefore cope with a failure
            // during their own call.
            if (info.TryGetActiveRiftSeasonStartTime(out var start))
                Server.RiftsModel.RequestRanking(EntityIdConstants.RiftSeasonContainer, type, activity, onFail, start);
            else
                onFail(PallmereErrorCode.UNKNOWN);
        },
        GetRankingPointsForOutrankedPlayer = () => info.GetRiftPoints(),
        GetSettledRank = info.GetEndRanking,
    };

    /// <summary>
    /// Sets no CollectDailyRankingRewards, as there is none for Rifts and Market either.
    /// EventDailyRankPopupView calls that action without a null check, so it must not be opened for
    /// these types while their event is active.
    /// </summary>
    private RankingSource MultiStage(IZoneMultiStageEventInfo info) =>
        new(RankedEventKind.MultiStage, Server.MultiStageEventModel, "MultiStageEvent", "chestEvent")
        {
            IsParticipatingOnRanking = info.IsParticipatingOnRanking,
            GetRankingBracketSize = info.GetRankingBracketSize,
            GetRankingSectionInfo = info.GetRankingSectionInfo,
            GetRankingRewards = info.GetRankingRewards,
            RequestEventRanking = (type, activity, onFail) =>
                Server.MultiStageEventModel.RequestRanking(info.GetActiveEventId(), type, activity, onFail),
            GetRankingPointsForOutrankedPlayer = info.GetRankingPoints,
            GetSettledRank = info.GetEventEndRanking,
        };

    /// <summary>
    /// Participation ignores the ranking type: a progress of 0 is out, 1 is in. Rewards for a
    /// single rank aren't supported and throw, so GetRankingRewards of this service throws for this
    /// type too; rewards can only be read through the sections.
    /// </summary>
    private RankingSource Market(IZoneMarketChallengeInfo info) =>
        new(RankedEventKind.MarketChallenge, Server.MarketChallengeModel, "marketChallenge", "chestEvent")
        {
            IsParticipatingOnRanking = _ => info.GetEventProgress() > 0,
            GetRankingBracketSize = info.GetRankingBracketSize,
            GetRankingSectionInfo = info.GetRankingSectionInfo,
            GetRankingRewards = static (_, _) => throw Invalid(Key.MarketChallengeEvent),
            RequestEventRanking = (type, activity, onFail) => Server.MarketChallengeModel.RequestEventRanking(type, activity, onFail),
            GetRankingPointsForOutrankedPlayer = info.GetEventProgress,
            GetSettledRank = info.GetEventEndRanking,
        };
}
