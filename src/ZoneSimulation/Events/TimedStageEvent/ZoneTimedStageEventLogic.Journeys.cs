/*
 * Chooses the stage for a journey and records its start. GetAvailableUserJourneyTimedStage first
 * rules out times when another event is on or the pause after the last one is not over, and then
 * looks for a stage that fits in before the next event. StartUserJourney only writes a start time
 * to State.ModifiedStartTimes. GetEventConfig then reports the stage with that start, so the
 * calendar shows it as running and the player can join it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A journey runs a past event again while no other event is running. Events that the player has missed come first, and then those that
/// were offered or played the longest ago.
/// </summary>
public sealed partial class ZoneTimedStageEventLogic
{
    private ZoneTimedStageUserJourneyConfig Journeys => Design.TimedStageUserJourneyConfig;

    public bool IsUserJourneyFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.TIMED_STAGE_USERJOURNEYS);

    public EntityId GetAvailableUserJourneyTimedStage(DateTime executionTime)
    {
        if (IsAnotherEventOn(executionTime) || executionTime < GetNextPossibleUserJourneyTime())
            return EntityId.Invalid;

        // A kind with no blocking event to come gives DateTime.MaxValue, which leaves the minimum
        // to the others.
        var nextStart = ExclusiveKinds()
            .Select(kind => Schedule.TryGetNextEvent(kind, executionTime, out var next) && IsInTheWay(next)
                ? next.StartTime
                : DateTime.MaxValue)
            .Append(GetNextEventStartTime(executionTime))
            .Min();
        // The full length plus the gap must end strictly before nextStart. With 3 days and a gap
        // of 12 hours, the next event has to start more than 84 hours from now.
        return (Journeys.AvailableTimedStages ?? [])
            .Where(stage => Describe(stage) is var info
                && info.StartTime <= executionTime
                && (executionTime + (info.EndTime - info.StartTime)).AddHours(Journeys.MinHoursBeforeNextEvent) < nextStart)
            .OrderBy(GetLastChance)
            .FirstOrDefault();
    }

    /// <summary>Starts the event, which the player then joins like any other.</summary>
    public void StartUserJourney()
    {
        const string Cannot = "Cannot start TimedStageEvent UserJourney";
        if (!IsTimedStageEventFeatureUnlocked())
            throw Refusal($"{Cannot} - TimedStageEvent feature is not yet unlocked");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"{Cannot} - TimedStageEvent featureflag is disabled");
        if (!IsUserJourneyFeatureFlagEnabled())
            throw Refusal($"{Cannot} - UserJourney featureflag is disabled");
        if (GetAvailableUserJourneyTimedStage(Now) is not { IsValid: true } stage)
            throw Refusal("Cannot start user journey, no valid event found");

        // The stage's old entry is dropped, because FindJourney takes the first match and would go
        // on returning the earlier start.
        var others = (State.ModifiedStartTimes ?? []).Where(journey => journey.StageId != stage);
        State = State with { ModifiedStartTimes = [.. others, new() { StageId = stage, StartTime = Now }] };
    }

    /// <summary>Whether the other event prevents a journey. Chest events are compared by their sub-type.</summary>
    private static bool IsInTheWay(ZoneEventTimeInfo other) => other.EventType != Key.ChestEvent || other.EventSubType != Key.None;

    private ZoneModifiedTimedStageEventEntry? FindJourney(EntityId stage) =>
        State.ModifiedStartTimes?.Where(journey => journey.StageId == stage) is [var first, ..] ? first : null;

    /// <summary>
    /// A stage with neither a journey nor a visit gets the lowest DateTime and so sorts first.
    /// </summary>
    private DateTime GetLastChance(EntityId stage) => FindJourney(stage) is { } journey ? journey.StartTime
        : Locator.StageLogic.WasStageVisited(stage) ? Locator.StageLogic.GetLastVisited(stage)
        : default;

    private IEnumerable<Key> ExclusiveKinds()
    {
        (Key Kind, bool MayOverlap)[] kinds =
        [
            (Key.MazeEvent, Journeys.AllowParallelMazeEvent),
            (Key.ChestEvent, Journeys.AllowParallelChestEvent),
            (Key.TileEvent, Journeys.AllowParallelTileEvent),
            (Key.MultiStageEvent, Journeys.AllowParallelMultiStageEvent),
        ];
        return kinds.Where(kind => !kind.MayOverlap).Select(kind => kind.Kind);
    }

    /// <summary>
    /// Journeys count as well, since GetRunningEvent reads the calendar with their moved starts.
    /// </summary>
    private bool IsAnotherEventOn(DateTime time) =>
        HasActiveEvent()
        || GetRunningEvent(time) != null
        || ExclusiveKinds().Any(kind =>
            Schedule.HasActiveEvent(kind) || (Schedule.TryGetRunningEvent(kind, time, out var running) && IsInTheWay(running)));

    private DateTime GetNextPossibleUserJourneyTime()
    {
        // An allowed kind gives the lowest DateTime, which cannot raise the maximum. If the last
        // timed stage event ended at 10:00 with a pause of 12 hours, and an exclusive maze event
        // ended at 23:00, the result is 23:00 and not 22:00.
        DateTime[] ends =
        [
            GetLastEventEndTime().AddHours(Journeys.MinHoursAfterLastEvent),
            Journeys.AllowParallelChestEvent ? default : Locator.ChestEventLogic.GetLastEventEndTime(),
            Journeys.AllowParallelMazeEvent ? default : Locator.MazeEventLogic.GetLastEventEndTime(),
        ];
        return ends.Max();
    }
}
