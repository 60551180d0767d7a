/*
 * Tracks the rounds of the market challenge and requests its rankings. The round comes from the
 * server through a nested handle, which invents one offline from the override that the SetOverride
 * methods store. When the handle's data changes, the model remembers the info and publishes a
 * MarketChallengeDataChangedEvent. Whether the challenge is running or finished is then worked out
 * from that info and the current time, and both answers are false until the handle has loaded.
 */
namespace Pallmere.Game.Server;

public sealed record GetMarketChallengeInfoRequest() : ServerRequest("/pallmere/marketChallenge/getInfo");

public readonly record struct MarketChallengeEventInfo(long EventId, DateTime StartTime, DateTime EndTime, DateTime NextStartTime)
{
    /// <summary>
    /// Marks info without an active event. Its times can still be filled in, so they don't show by
    /// themselves that an event exists.
    /// </summary>
    public const long InvalidEventId = -1;
}

public readonly record struct MarketChallengeDataChangedEvent : IMessage;

/// <summary>
/// Knows when the market challenge is active, which the server decides, and its ranking. Offline it is only active if a tester has set its
/// times.
/// </summary>
public sealed class MarketChallengeModel : EventModel
{
    /// <summary>
    /// A round that starts on day 0 ends on day 3, and the next one starts on day 7. These lengths
    /// apply only to rounds made by Starting, as the server sends its own times.
    /// </summary>
    private static readonly TimeSpan Duration = TimeSpan.FromDays(3);
    private static readonly TimeSpan Period = TimeSpan.FromDays(7);

    private readonly MarketChallengeEventInfoHandle _infoHandle;
    /// <summary>
    /// Lets GetEventInfo return the last round while the handle has no data, for example after a
    /// reset. Before the first answer it has only default values.
    /// </summary>
    private MarketChallengeEventInfo _lastKnownEventInfo;

    public MarketChallengeModel(ServerModelContext context, IEventRankingService rankings)
        : base(context, rankings, RankedEventKind.MarketChallenge)
    {
        _infoHandle = new MarketChallengeEventInfoHandle(context);
        _infoHandle.OnDataChangeEvent += OnEventInfoChanged;
    }

    /// <summary>
    /// Rankings use the event id from the player's state, not the one from the handle.
    /// </summary>
    private EntityId EventId => Context.InfoService.Player.MarketChallengeInfo.GetEventContainerId();

    public void RequestEventInfo(IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail) =>
        _infoHandle.RequestIfNeeded(activity, onFail);

    public void ForceRequestEventInfo(IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail) =>
        _infoHandle.RequestAlways(activity, onFail);

    public MarketChallengeEventInfo GetEventInfo() => _infoHandle.IsLoaded ? _infoHandle.Get() : _lastKnownEventInfo;

    /// <summary>
    /// Both limits belong to the round: at exactly EndTime it is still running, and IsEventFinished
    /// becomes true only after that.
    /// </summary>
    public bool IsEventRunning() =>
        _infoHandle.IsLoaded && _infoHandle.Get() is { EventId: not MarketChallengeEventInfo.InvalidEventId } info
        && info.StartTime <= Context.Now && Context.Now <= info.EndTime;

    public bool IsEventFinished() => _infoHandle.IsLoaded && Context.Now > _infoHandle.Get().EndTime;

    public void RequestEventRanking(EventRankingType rankingType, IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail) =>
        RequestRanking(EventId, rankingType, activity, onFail);

    public void RequestEventEndRanking(Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        RequestEndRanking(EventId, onSuccess, onFail);

    public void SetOverrideStartTime(DateTime time) => _infoHandle.Override = Starting(time);

    /// <summary>
    /// The round before the given time is stored, so a next start on day 10 gives a round from day
    /// 3 to day 6.
    /// </summary>
    public void SetOverrideNextStartTime(DateTime time) => _infoHandle.Override = Starting(time - Period);

    public void SetOverrideEndTime(DateTime time) =>
        _infoHandle.Override = Starting(time - Duration) with { NextStartTime = time + Period };

    /// <summary>The report about the end of the challenge isn't reset.</summary>
    public override void ResetRequestHandles()
    {
        _infoHandle.Reset();
        HandleOf(EventRankingType.Normal).Reset();
    }

    private static MarketChallengeEventInfo Starting(DateTime start) => new(EventId: 1, start, start + Duration, start + Period);

    private void OnEventInfoChanged(MarketChallengeEventInfo info)
    {
        // Stored before the message is published, so that a subscriber can't read an older round
        // from this field.
        _lastKnownEventInfo = info;
        Context.MessageHub.Publish(new MarketChallengeDataChangedEvent());
    }

    private sealed class MarketChallengeEventInfoHandle(ServerModelContext context)
        : ServerStateHandle<MarketChallengeEventInfo>(context, RankedEventKind.RefreshInterval)
    {
        public MarketChallengeEventInfo? Override { get; set; }

        protected override IServerRequest CreateServerRequest() => new GetMarketChallengeInfoRequest();

        /// <summary>
        /// Moves the override on until its next start lies in the future. With a round from day 0
        /// and a current time of day 16, the start goes to day 7 and then to day 14, where the next
        /// start is day 21.
        /// </summary>
        protected override MarketChallengeEventInfo CreateDummyData()
        {
            // Several rounds may have passed since the game last ran.
            while (Override is { } last && last.NextStartTime <= Context.Now)
                Override = Starting(last.NextStartTime);
            // The invalid id applies only to the fallback, because "with" binds more tightly than
            // "??". That round started four days ago, ended yesterday and is followed by another
            // in three days.
            return Override ?? Starting(Context.Now.AddDays(-4)) with { EventId = MarketChallengeEventInfo.InvalidEventId };
        }
    }
}
