/*
 * Handles the life of a golden pass event for the player: finding it in the calendar, joining it,
 * gaining progress and settling what is left at the end. Members with "Running" in their name look
 * up the calendar at a given time; those with "Active" use the event stored in State, which stays
 * there past its end until FinishActiveEvent is called. ParticipateInRunningEvent builds the State
 * that progress and tasks work on, and Config finds its settings or refuses if no event is joined.
 * Only after FinishActiveEvent has reset State can another event be joined.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>A reward track with three lanes and its own calendar. Tasks give progress; two of the lanes have to be bought.</summary>
public sealed partial class ZoneGoldenPassEventLogic(IZoneLocator locator, IGoldenPassEventDataResolver data)
    : ZoneLogic(locator), IZoneGoldenPassEventLogic
{
    public const string GoldenPassShopOfferId = "199";
    public const string GoldenPassShopOfferIdAbTestTestGroup = "199";
    public const string EnergyPassShopOfferId = "200";
    public const string EnergyPassShopOfferIdAbTestTestGroup = "200";

    /// <summary>
    /// Either id is accepted as the golden pass offer, whichever test group it belongs to. Equal
    /// ids only put the same value into the array twice, which doesn't matter to Contains.
    /// </summary>
    private static readonly string[] GoldenPassOffers = [GoldenPassShopOfferId, GoldenPassShopOfferIdAbTestTestGroup];
    private static readonly string[] EnergyPassOffers = [EnergyPassShopOfferId, EnergyPassShopOfferIdAbTestTestGroup];

    /// <summary>
    /// Reads and writes go straight to the resolver, so a state that was changed in a local
    /// variable is kept only once it is assigned here.
    /// </summary>
    private ZoneGoldenPassEventState State { get => data.ActiveGoldenPassEvent; set => data.ActiveGoldenPassEvent = value; }

    private ZoneGoldenPassEventConfig Config =>
        HasActiveEvent() ? GetEventConfig(State.ActiveEvent) : throw Refusal("You are not participating in a GoldenPassEvent");

    public static bool IsGoldenPassShopOffer(string offerId) => GoldenPassOffers.Contains(offerId);

    public static bool IsEnergyPassShopOffer(string offerId) => EnergyPassOffers.Contains(offerId);

    public string GetGoldenPassShopOfferId() => GoldenPassShopOfferId;

    public string GetEnergyPassShopOfferId() => EnergyPassShopOfferId;

    public bool IsEventFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.GOLDEN_PASS);

    public bool IsEventFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.GoldenPassEventFeature);

    public bool TryGetNextEvent(DateTime executionTime, out ZoneGoldenPassEventInfo eventInfo)
    {
        // An event that starts exactly at the given time still counts as next. If none is left,
        // the default entry gives MinBy something to choose; its unset id makes the method return
        // false, with both times at DateTime.MaxValue.
        eventInfo = Calendar()
            .Where(next => next.StartTime >= executionTime)
            .DefaultIfEmpty(new() { StartTime = DateTime.MaxValue, EndTime = DateTime.MaxValue })
            .MinBy(next => next.StartTime);
        return eventInfo.EventId.IsValid;
    }

    public DateTime GetNextEventStartTime(DateTime executionTime) =>
        TryGetNextEvent(executionTime, out var next) ? next.StartTime : throw Refusal("No future goldenPass event exists");

    public TimeSpan GetTimeToNextEvent(DateTime executionTime) => GetNextEventStartTime(executionTime) - executionTime;

    public bool TryGetRunningEvent(DateTime executionTime, out ZoneGoldenPassEventInfo eventInfo)
    {
        // Both ends are included, and if events overlap the first in the design data wins. If none
        // matches, FirstOrDefault yields an entry with an unset id, which is reported as false.
        eventInfo = Calendar().FirstOrDefault(info => info.StartTime <= executionTime && executionTime <= info.EndTime);
        return eventInfo.EventId.IsValid;
    }

    public DateTime GetRunningEventEndTime(DateTime executionTime) => Describe(GetRunningEventConfig(executionTime)).EndTime;

    public TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime) => GetRunningEventEndTime(executionTime) - executionTime;

    public Key GetRunningEventProgressType(DateTime executionTime) => GetRunningEventConfig(executionTime).EventProgressType;

    public bool HasActiveEvent() => State.ActiveEvent.IsValid;

    public EntityId GetActiveEventId() => State.ActiveEvent;

    /// <summary>
    /// The end time itself already counts as over.
    /// </summary>
    public bool IsActiveEventOver(DateTime executionTime) => GetTimeUntilActiveEventEnd(executionTime) <= TimeSpan.Zero;

    /// <summary>
    /// Negative once the event has ended, and refused through Config if none is joined.
    /// </summary>
    public TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime) => Describe(Config).EndTime - executionTime;

    public int GetDayOfActiveEvent(DateTime executionTime) => GetDayOfEvent(executionTime, Config);

    /// <summary>The time until the day after the one whose tasks the player has. It is negative when new tasks are due.</summary>
    public TimeSpan GetTimeUntilNextEventDay(DateTime executionTime) =>
        Describe(Config).StartTime.AddDays(Math.Min(State.CurrentEventDay + 1, Config.EventDurationInDays)) - executionTime;

    public Key GetActiveEventProgressType() => Config.EventProgressType;

    public int GetActiveEventProgress() => State.EventProgress;

    public void ParticipateInRunningEvent(EntityId eventId)
    {
        if (HasActiveEvent())
            throw Refusal($"Cannot participate in GoldenPassEvent {eventId}, event {State.ActiveEvent} still active");
        if (!IsEventFeatureUnlocked())
            throw Refusal("Cannot participate on a GoldenPassEvent - feature is not yet unlocked");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot participate on a GoldenPassEvent - GoldenPass feature flag is disabled");
        // The out value is filled even when the lookup fails, so the message can name what was
        // found instead. Comparing the ids refuses a request for an event other than the one
        // running now.
        if (!TryGetRunningEvent(Now, out var running) || running.EventId != eventId)
            throw Refusal($"Cannot participate on a GoldenPassEvent - event {eventId} is not running, found event {running.EventId}");

        var config = GetEventConfig(eventId);
        // Lanes unlocked before joining are kept, while progress, tasks and rewards start afresh.
        // The ongoing list has to exist already, because the search for daily tasks reads it too.
        var state = new ZoneGoldenPassEventState
        {
            ActiveEvent = eventId,
            EnergyPassLaneUnlocked = State.EnergyPassLaneUnlocked,
            GoldenPassLaneUnlocked = State.GoldenPassLaneUnlocked,
            CurrentOngoingTasks = [],
            FinishedUnseenTasks = [],
            LastSeenMilestoneIndexInPopupView = -1,
            UnclaimedFreeRewards = [],
            UnclaimedEnergyRewards = [],
            UnclaimedGoldenRewards = [],
        };
        AddEventProgress(config.InitialEventProgress, ref state);
        // Daily tasks are drawn before the ongoing ones, so an ongoing slot can't take an id that
        // is already open as a daily task. A player who joins late gets the tasks of the current
        // day, not those of day 0.
        SetDailyTasks(GetDayOfEvent(Now, config), ref state);
        for (var slot = 0; slot < config.OngoingTaskSlots; slot++)
        {
            // Unlike a refill in AdvanceTasks, joining needs all slots filled. State is assigned
            // further down, so a refusal here leaves the player without an event.
            if (!TryAddNextOngoingTask(ref state, slot))
                throw NoTaskFits();
        }

        RemoveEnergyBoosts();
        // The announcement is built from the lists passed in and not from State, so it can come
        // before State is assigned.
        AnnounceTasks(state.CurrentOngoingTasks, config.OngoingTasks);
        State = state;
        Publish(new ZoneParticipateOnGoldenPassEventEvent());
        Locator.QuestSystems.ActionPerformed(Key.QuestActionGoldenPassParticipate, Key.None, CurrentStage, EntityId.Invalid, 1);
    }

    /// <summary>
    /// Code that already holds a local state, such as TaskFinished, uses the overload with ref
    /// instead, because assigning that state later would overwrite what this method stored.
    /// </summary>
    public void AddEventProgress(int amount)
    {
        EnsureRunning("Cannot add event progress", Now);
        var state = State;
        AddEventProgress(amount, ref state);
        State = state;
        Publish(new ZoneGoldenPassProgressEvent());
    }

    /// <summary>Grants all rewards that weren't claimed, but starts no boosts.</summary>
    public void FinishActiveEvent()
    {
        EnsureJoined("Cannot add finish event");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot finish GoldenPassEvent - feature flag is disabled");
        // The opposite of the check in EnsureRunning: rewards are settled only from the end time
        // on.
        if (!IsActiveEventOver(Now))
            throw Refusal("Cannot finish GoldenPassEvent before it is over");

        var state = State;
        // The rewards of all lanes are checked together before the first is granted, so a refusal
        // here doesn't leave some of them handed out.
        Locator.ItemLogic.EnsureGrantable(Lanes.SelectMany(RewardsOwedIn));
        foreach (var lane in Lanes)
        {
            var unclaimed = UnclaimedIn(lane, state);
            // Counting down keeps the remaining indexes valid if ClaimReward takes entries out of
            // the list.
            for (var i = unclaimed.Count - 1; i >= 0; i--)
                ClaimReward(unclaimed[i], lane, ref state, includeBoost: false);
        }

        // Besides tasks and progress this drops the lane unlocks, so they don't carry over to the
        // next event, and clears the id that would make ParticipateInRunningEvent refuse.
        State = default;
        Publish(new ZoneFinishedGoldenPassEventEvent());
    }

    /// <summary>
    /// The one-argument DateTime constructor reads the starting time as ticks. The end is worked
    /// out from it: a duration of 7 ends exactly 168 hours after the start.
    /// </summary>
    private static ZoneGoldenPassEventInfo Describe(ZoneGoldenPassEventConfig config) => new()
    {
        EventId = config.EventId,
        StartTime = new(config.EventStartingTime),
        EndTime = new DateTime(config.EventStartingTime).AddDays(config.EventDurationInDays),
    };

    /// <summary>
    /// Days count from 0 in full 24-hour steps from the start, not from midnight: 2 days and 5
    /// hours after it is day 2. The cap turns 9 days after the start of a 7-day event into day 7.
    /// </summary>
    private static int GetDayOfEvent(DateTime time, ZoneGoldenPassEventConfig config) =>
        Math.Min(config.EventDurationInDays, (time - Describe(config).StartTime).Days);

    private IEnumerable<ZoneGoldenPassEventInfo> Calendar() => Design.GoldenPassEvents.Select(Describe);

    private ZoneGoldenPassEventConfig GetEventConfig(EntityId eventId) => Design.GoldenPassEvents.Get(eventId);

    private ZoneGoldenPassEventConfig GetRunningEventConfig(DateTime time) =>
        TryGetRunningEvent(time, out var running) ? GetEventConfig(running.EventId) : throw Refusal("No running goldenPass event exists");

    private void EnsureJoined(string cannot)
    {
        if (!HasActiveEvent())
            throw Refusal($"{cannot} - not participating in a GoldenPassEvent");
    }

    private void EnsureEnabled(string cannot)
    {
        EnsureJoined(cannot);
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"{cannot} - GoldenPass feature flag is disabled");
    }

    /// <summary>
    /// The time is checked last because IsActiveEventOver reads Config, which would refuse with its
    /// own message, without the caller's words, if no event is joined.
    /// </summary>
    private void EnsureRunning(string cannot, DateTime time)
    {
        EnsureEnabled(cannot);
        if (IsActiveEventOver(time))
            throw Refusal($"{cannot} - GoldenPassEvent over");
    }
}
