/*
 * Tests the life cycle of an event from its schedule to its end rank, using Fair, a small event
 * that supplies its own times and flags. Start wires a Fair to prepared answers and starts it; the
 * tests then move it on with Pass for seconds, Skip for days and messages on the hub. _story
 * records loading screen and stage calls in order, while _loads keeps the load activities, so that
 * a test decides when a load completes. Fair notes its published steps and ranking requests in
 * lists of its own.
 */
using static Pallmere.Game.Events.EventStatus;

namespace Pallmere.Game.Tests;

public sealed class EventLifeCycleTests : ServiceStage
{
    private readonly List<string> _story = [];
    private readonly List<IStateChartDoActivity> _loads = [];
    private readonly EventContainerLoader _loader;
    private readonly IZoneSimulationService _zone;

    public EventLifeCycleTests()
    {
        _zone = Answers.Of<IZoneSimulationService>(("IsStageContainerLoaded", _ => false), ("AddNewStages", _ => Tell("added")));
        _loader = new EventContainerLoader
        {
            ZoneSimulationService = _zone,
            GameDesignProviderService = Answers.Of<IGameDesignProviderService>(
                ("LoadNewStageData", Load), ("UnloadGdBundle", _ => null), ("ClearNewStageData", _ => null), ("NewStageConfigs", _ => null),
                ("NewStageData", _ => null)),
        };
        _loader.Start();

        object? Load(object?[] args)
        {
            // The second argument is the activity that the load has to complete; keeping it leaves
            // the load pending until a test calls Complete.
            _loads.Add((IStateChartDoActivity)args[1]!);
            return null;
        }
    }

    [Fact]
    public void An_event_that_nobody_joins_is_scheduled_announced_runs_and_is_gone()
    {
        var fair = Start(startsInDays: 3.5);
        var statuses = new List<EventStatus> { fair.GetCurrentStatus() };
        // The start is 3.5 days off. First 3.1 and then 2.9 days remain, which crosses into the
        // announcement; 3 more days put the event 0.1 days into its week, and 7 more put it past
        // the end.
        foreach (var days in new[] { 0.4, 0.2, 3, 7 })
        {
            Skip(days);
            statuses.Add(fair.GetCurrentStatus());
        }

        Assert.Equal([EventScheduled, EventScheduled, EventAnnounced, EventRunning, NoEvent], statuses);
        // The end is published as EventEnded, though the status by then reads NoEvent.
        Assert.Equal([EventAnnounced, EventRunning, EventEnded], fair.Published);
    }

    [Fact]
    public void Joining_keeps_the_popup_shut_and_the_loading_screen_for_a_while_and_containers_load_one_after_the_other()
    {
        var first = Start();
        var second = Start();
        Assert.True(first.ShouldOpenStartEventPopup());

        Hub.Publish(new Join());
        Assert.False(first.ShouldOpenStartEventPopup());
        Pass(0.2);
        // Only one load is under way although both events heard the request; completing it lets
        // the second begin.
        Assert.Single(_loads).Complete();
        _loads[1].Complete();

        Assert.Equal(["cover", "cover", "added", "added"], _story);
        // The screen stays up after the stages were added, and these four seconds are enough to
        // bring it down.
        Pass(4);
        Assert.Equal(["uncover", "uncover"], _story[4..]);
        Assert.Equal([EventActive, EventActive], new[] { first.GetCurrentStatus(), second.GetCurrentStatus() });
    }

    [Fact]
    public void Who_joins_without_entering_sees_no_loading_screen()
    {
        var fair = Start();
        Hub.Publish(new Join(StaysHere: true));
        Pass(0.2);
        _loads[0].Complete();

        Assert.Equal((true, "added"), (fair.IsJoined, string.Join(' ', _story)));
    }

    /// <summary>
    /// When switched off, the finished load adds no stages. When the event has ended, they are
    /// still added, but nobody joins. Either way the loading screen has to be taken away again.
    /// </summary>
    [Theory]
    [InlineData(true, EventDisabled, "cover uncover")]
    [InlineData(false, NoEvent, "cover added uncover")]
    public void An_event_that_is_switched_off_or_ends_while_it_loads_is_not_joined(bool isSwitchedOff, EventStatus status, string story)
    {
        var fair = Start();
        Hub.Publish(new Join());
        Pass(0.2);

        fair.IsEnabled = !isSwitchedOff;
        Hub.Publish(new FeatureFlagService.FeatureFlagsUpdatedEvent());
        // The event began a day ago, so 8 more days put it past its week. Zero days still let half
        // a second pass.
        Skip(isSwitchedOff ? 0 : 8);
        _loads[0].Complete();

        Assert.Equal((status, story, false), (fair.GetCurrentStatus(), string.Join(' ', _story), fair.IsJoined));
    }

    [Fact]
    public void After_the_end_the_last_day_waits_for_the_older_reward_is_retried_and_then_the_end_rank_is_asked_for()
    {
        // The week ended three days ago, and the daily reward that still waits holds back the
        // request for the last day.
        var fair = Start(startsInDays: -10, fair => (fair.IsJoined, fair.HasDailyReward) = (true, true));
        Pass(5);
        Assert.Empty(fair.Requests);

        fair.HasDailyReward = false;
        Pass(1);
        fair.Fail(PallmereErrorCode.UNKNOWN);
        // The failed request is repeated between 2.5 and 3.5 seconds after the failure, so there
        // is still just one here.
        Pass(2.5);
        Assert.Equal(["day"], fair.Requests);
        Pass(1);
        Assert.False(fair.ShouldOpenEndEventPopup());

        // The flag has to change before the message goes out, or the last day would still read as
        // missing when DayRanked ends the request.
        fair.MissesLastDay = false;
        Hub.Publish(new DayRanked());
        Assert.Equal(["day", "day", "end"], fair.Requests);
        Assert.False(fair.ShouldOpenEndEventPopup());
        fair.MissesEnd = false;
        Assert.True(fair.ShouldOpenEndEventPopup());
    }

    [Fact]
    public void A_rank_that_fails_four_times_is_asked_for_once_a_minute_from_then_on()
    {
        var fair = Start(startsInDays: -10, fair => (fair.IsJoined, fair.MissesLastDay) = (true, false));
        // Four requests go out: the first during Start, then one after each of the first three
        // failures. The last two rounds only call Fail of the fourth request again, and the count
        // must stay at 4.
        for (var i = 0; i < 6; i++)
        {
            fair.Fail(PallmereErrorCode.UNKNOWN);
            Pass(3.5);
        }

        Assert.Equal(4, fair.Requests.Count);
        Pass(60);
        fair.Fail(PallmereErrorCode.UNKNOWN);
        // The fifth request has failed as well, and 50 seconds are still within the minute before
        // the next.
        Pass(50);
        Assert.Equal(5, fair.Requests.Count);
    }

    /// <summary>
    /// The half second after the jump gives the event a chance to react to the new time.
    /// </summary>
    private static void Skip(double days)
    {
        Time.Skip(TimeSpan.FromDays(days));
        Pass(0.5);
    }

    private object? Tell(string line)
    {
        _story.Add(line);
        return null;
    }

    /// <summary>
    /// By default the event began yesterday and has six days left.
    /// </summary>
    private Fair Start(double startsInDays = -1, Action<Fair>? arrange = null)
    {
        var stages = Answers.Of<IZoneListReadAccess<ZoneStageMetaConfig, EntityId>>(("TryGet", _ => new ZoneStageMetaConfig()));
        var fair = new Fair(Clock.GetDateTimeNow().AddDays(startsInDays))
        {
            InfoService = new InfoService { GameDesign = Answers.Of<IZoneGameDesign>(("StageConfigs", _ => stages)) },
            TimeProvider = Clock, TimedTaskService = Tasks, MessageHub = Hub, ZoneSimulationService = _zone, ContainerLoader = _loader,
            SeasonalEvents = new SeasonalEventService(), EventService = Answers.Of<IEventService>(("RenewTimes", _ => null)),
            LoadingScreenService =
                Answers.Of<ILoadingScreenService>(("ShowLoadingScreen", _ => Tell("cover")), ("CloseLoadingScreen", _ => Tell("uncover"))),
        };
        // Runs before Start, so that the event enters its first state with these flags already
        // set.
        arrange?.Invoke(fair);
        fair.Start();
        return fair;
    }

    private readonly record struct Join(bool StaysHere) : IMessage;

    private readonly record struct DayRanked : IMessage;

    private readonly record struct EndRanked : IMessage;

    /// <summary>A kind of event that lasts a week and isn't known to the simulation.</summary>
    private sealed class Fair(DateTime start) : EventLifeCycleService<BaseEventServiceState>
    {
        private readonly ZoneEventTimeInfo _edition = new() { EventId = new EntityId(5), StartTime = start, EndTime = start.AddDays(7) };

        public bool IsEnabled { get; set; } = true;

        public bool IsJoined { get; set; }

        public bool HasDailyReward { get; set; }

        public bool MissesLastDay { get; set; } = true;

        public bool MissesEnd { get; set; } = true;

        public List<EventStatus> Published { get; } = [];

        public List<string> Requests { get; } = [];

        /// <summary>
        /// Belongs to the latest request and is null until the first one is sent.
        /// </summary>
        public Action<PallmereErrorCode> Fail { get; private set; } = null!;

        public override ZoneEventTimeInfo ActiveEvent => IsJoined ? _edition : default;

        /// <summary>
        /// Both ends are included, so at the exact start the edition is the running and the next
        /// one at once.
        /// </summary>
        public override ZoneEventTimeInfo RunningEvent => Now >= _edition.StartTime && Now <= _edition.EndTime ? _edition : default;

        public override ZoneEventTimeInfo NextEvent => Now <= _edition.StartTime ? _edition : default;

        protected override Key EventType => Key.MazeEvent;

        protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.None;

        public override bool IsEventFeatureFlagEnabled() => IsEnabled;

        public override bool IsEventFeatureUnlocked() => true;

        protected override bool IsActiveEventRunning() => IsEventRunning();

        protected override void PublishOwn(EventStatus step) => Published.Add(step);

        /// <summary>
        /// Joining takes effect at once, which turns ActiveEvent from default into the edition.
        /// </summary>
        protected override void PublishParticipateAction() => IsJoined = true;

        /// <summary>
        /// A plain new Join() has StaysHere false, so it wants to enter and brings up the loading
        /// screen.
        /// </summary>
        protected override IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning) =>
            OnJoinRequest<Join>(eventRunning, join => State.WantsToEnter = !join.StaysHere);

        protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning) { }

        protected override DailyRankingEventModule CreateDailyRankingModule() => new(Request<DayRanked>("day"))
        {
            IsMissingDailyRanking = () => false, IsMissingLastDailyRanking = () => MissesLastDay, HasDailyRankingReward = () =>
                HasDailyReward,
        };

        protected override EndRankingEventModule CreateEndRankingModule() => new(Request<EndRanked>("end"), () => MissesEnd);

        /// <summary>
        /// The request lasts until a T arrives on the hub. The callback runs at each attempt, so
        /// Requests counts repetitions too and Fail moves on to the newest attempt.
        /// </summary>
        private RankingRequest Request<T>(string name) where T : IMessage => RankingRequest.Until<T>(onFail =>
        {
            Requests.Add(name);
            Fail = onFail;
        });
    }
}
