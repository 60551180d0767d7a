/*
 * Runs the player's part in timed stage events, from joining to payout. Calendar and Describe turn
 * the design entries into start and end times with journey starts applied, and the queries about
 * running and next events read from them. ParticipateOnScheduledEvent stores the stage in State,
 * quests and energy then move the event along, and FinishActiveEvent pays what is left and clears
 * the stage. State is a struct behind the data resolver, so a change has to be assigned back as a
 * whole.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Opens one stage for a few days, by its own calendar. The event's id is that of the stage.</summary>
public sealed partial class ZoneTimedStageEventLogic(IZoneLocator locator, ITimedStageEventDataResolver data)
    : ZoneEventKindLogic(locator), IZoneTimedStageEventLogic
{
    private ZoneTimedStageEventState State { get => data.ActiveTimedStageEvent; set => data.ActiveTimedStageEvent = value; }

    private EntityId Stage => State.ActiveEventStage;

    public bool IsEventFeatureFlagEnabled() => Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.TIMED_STAGES_EVENT);

    public bool IsTimedStageEventFeatureUnlocked() => Locator.UnlockLogic.IsFeatureUnlocked(Key.TimedStageEventsFeature);

    /// <summary>Returns the event with the start that a journey has given it, unless the calendar has a later one.</summary>
    public ZoneTimedStageEventConfig GetEventConfig(EntityId eventStage)
    {
        var config = Design.TimedStageEvents.Get(eventStage);
        return FindJourney(eventStage) is { } journey && journey.StartTime.Ticks > config.EventStartingTime
            ? config with { EventStartingTime = journey.StartTime.Ticks }
            : config;
    }

    /// <summary>
    /// The start and the end both count as running. If events overlap, the first in design order
    /// wins, and only that one can be joined.
    /// </summary>
    public ZoneTimedStageEventInfo? GetRunningEvent(DateTime executionTime) =>
        Calendar().FilteredList(info => info.StartTime <= executionTime && executionTime <= info.EndTime) is [var first, ..] ? first : null;

    public DateTime GetRunningEventEndTime(DateTime executionTime) =>
        GetRunningEvent(executionTime)?.EndTime ?? throw Refusal("Can't get the end time of the running event, since no event is running");

    /// <summary>
    /// Subtracting from a missing end gives null, and that null leads to the refusal.
    /// </summary>
    public TimeSpan GetTimeUntilRunningEventEnd(DateTime executionTime) =>
        GetRunningEvent(executionTime)?.EndTime - executionTime
        ?? throw Refusal("Can't get end time of running event, since there is no running event");

    public ZoneTimedStageEventInfo GetNextEvent(DateTime executionTime)
    {
        // The placeholder keeps MinBy from meeting an empty sequence, and its start of
        // DateTime.MaxValue shows that nothing is to come. An event that starts exactly at
        // executionTime still counts as next.
        var next = Calendar()
            .Where(info => info.StartTime >= executionTime)
            .DefaultIfEmpty(new() { StartTime = DateTime.MaxValue, EndTime = DateTime.MaxValue })
            .MinBy(info => info.StartTime);
        return next with { FinalReward = default, NpcZoneType = Key.None };
    }

    public DateTime GetNextEventStartTime(DateTime executionTime) => GetNextEvent(executionTime).StartTime;

    public TimeSpan GetTimeToNextEvent(DateTime executionTime) => GetNextEventStartTime(executionTime) - executionTime;

    /// <summary>
    /// Stricter than GetActiveEvent, which still returns the joined event while the feature flag is
    /// off or the feature is locked.
    /// </summary>
    public bool HasActiveEvent() => Stage.IsValid && IsEventFeatureFlagEnabled() && IsTimedStageEventFeatureUnlocked();

    public ZoneTimedStageEventInfo? GetActiveEvent() => Stage.IsValid ? Describe(Stage) : null;

    public ZoneTimedStageEventConfig GetActiveEventConfig() => GetEventConfig(GetActiveEventStageId());

    public EntityId GetActiveEventStageId() => Stage.IsValid ? Stage : throw Refusal("You are not participating on a TimedStageEvent");

    public bool IsCurrentActiveTimedStage(EntityReference stageId) => Stage.IsValid && Stage == stageId;

    public bool IsInTimedStageEventStage() => Locator.StageLogic.GetStageType(CurrentStage) == ZoneStageType.TimedStage;

    /// <summary>
    /// Without a joined event the answer is true, and the short circuit keeps GetActiveEventEndTime
    /// from refusing.
    /// </summary>
    public bool IsActiveEventOver(DateTime executionTime) => !Stage.IsValid || GetActiveEventEndTime() <= executionTime;

    public DateTime GetActiveEventEndTime() =>
        GetActiveEvent()?.EndTime ?? throw Refusal("Can't get end time of an active event, since there is no active event");

    public TimeSpan GetTimeUntilActiveEventEnd(DateTime executionTime) => GetActiveEventEndTime() - executionTime;

    /// <summary>The end of the last event, even if it was a journey that the player didn't join.</summary>
    public DateTime GetLastEventEndTime() => Calendar()
        .Where(info => FindJourney(info.EventStage)?.StartTime == info.StartTime)
        .Select(info => info.EndTime)
        .Append(State.LastEventEndTimeStamp)
        .Max();

    public List<ZoneQuestMilestoneConfig> GetActiveEventQuestMilestones() => GetActiveEventConfig().QuestMilestones ?? [];

    public List<EntityId> GetClaimedMilestones()
    {
        EnsureEnabledAndJoined("Cannot read Quest Milestone Reward progress");
        return State.ClaimedQuestMilestones ?? [];
    }

    public List<ZoneQuestMilestoneConfig> GetUncollectedQuestMilestoneRewards() => GetUncollectedQuestMilestoneRewards(questsToCome: 0);

    public List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime) =>
        AfterConversion(GetAllUncollectedRewards(), GetActiveEventConfig().EndEventItemConversions, executionTime);

    public void ParticipateOnScheduledEvent(EntityId eventStage)
    {
        if (Stage.IsValid)
            throw Refusal($"Cannot participate on TimedStageEvent {eventStage} - already participating in {Stage}");
        if (!IsTimedStageEventFeatureUnlocked())
            throw Refusal("Cannot participate on TimedStageEvent - feature is not yet unlocked");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot participate on TimedStageEvent - featureflag is disabled");

        // Naming a stage is not enough: it has to match the event that the calendar has on now,
        // journeys included.
        var running = GetRunningEvent(Now)?.EventStage ?? throw Refusal("Cannot participate on a TimedStageEvent - event is not scheduled");
        if (running != eventStage)
            throw Refusal($"Cannot participate on TimedStage {eventStage} - event {running} is currently running");

        // The pass is checked before State changes, because a refusal after that would leave the
        // event joined without its pass.
        var pass = GetEventConfig(eventStage).PassEventId;
        EnsurePassJoinable(pass);
        State = State with { ActiveEventStage = eventStage, SpentEnergyDuringEvent = false };
        // A journey can bring back a stage that was closed when its event ended, so its completion
        // is reset. The quests and final rewards below start again for the same reason.
        if (Locator.StageLogic.IsStageClosedOrClosing(eventStage))
            Locator.StageLogic.ResetStageCompletion(eventStage);
        RestartQuests(eventStage);
        Locator.EventMilestonesLogic.ResetCollectedFinalReward(eventStage);
        Locator.StageMilestonesLogic.ResetClaimedFinalReward(eventStage);
        JoinPass(pass, ZoneEventPassHost.TimedStage);
        Publish(new ZoneParticipateOnTimedStageEventEvent());
    }

    public void CollectQuestMilestoneReward(EntityId milestoneId)
    {
        EnsureEnabledAndJoined("Cannot claim Quest Milestone Reward");
        var claimed = GetClaimedMilestones();
        var completed = CountVisibleQuests(Stage, completed: true);
        if (claimed.Contains(milestoneId))
            throw Refusal($"TimedStage QuestMilestone Reward already claimed for quest milestone: {milestoneId}");
        if (GetActiveEventQuestMilestones().Where(candidate => candidate.EntityId == milestoneId) is not [.., var milestone])
            throw Refusal($"TimedStage QuestMilestone with EntityId: {milestoneId} not found");
        // With 5 quests required, 4 completed are refused and 5 are enough.
        if (completed < milestone.RequiredQuestCount)
        {
            throw Refusal(
                "TimedStage QuestMilestone Reward - not enough quests completed: "
                + $"{milestone.RequiredQuestCount} are needed but only {completed} are completed");
        }

        // Checked before the claim is recorded, so that a reward that cannot be granted leaves the
        // milestone unclaimed.
        Locator.ItemLogic.EnsureGrantable(milestone.Rewards);
        // The list is a new one if State held null, so without storing it again the claim would be
        // lost and the reward could be collected twice.
        claimed.Add(milestoneId);
        State = State with { ClaimedQuestMilestones = claimed };
        milestone.Rewards.ForEach(GrantItem);
    }

    public void OnEnergyInvested(EntityId stageId)
    {
        // Energy put into another stage, or while the event is switched off or locked, is ignored.
        if (stageId != Stage || !HasActiveEvent())
            return;

        Publish(new ZoneEventParticipationEvent(NameOf(Stage)));
        State = State with { SpentEnergyDuringEvent = true };
    }

    public void FinishActiveEvent()
    {
        var config = GetActiveEventConfig();
        var milestones = Locator.StageMilestonesLogic;
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot finish TimedStageEvent - featureflag is disabled");
        if (!IsActiveEventOver(Now))
            throw Refusal(NotOverYet);

        // The whole payout is tested up front, since the steps below hand it out piece by piece
        // and a refusal between them would leave the event half finished.
        EnsureEndGrantable(GetAllUncollectedRewards(), config.EndEventItemConversions);

        // The quests are completed first, because they add to the progress of the milestones.
        CleanUpQuests(Stage);
        // Uses the same method as a claim by the player, so each milestone is also recorded as
        // claimed.
        GetUncollectedQuestMilestoneRewards().ForEach(milestone => CollectQuestMilestoneReward(milestone.EntityId));
        milestones.ClaimFinishedQuests(Stage);
        milestones.ClaimUnclaimedMilestones(Stage);
        if (milestones.IsFinalRewardClaimable(Stage))
            milestones.ClaimFinalRewards(Stage);
        FinishPass(config.PassEventId);
        ConvertItems(config.EndEventItemConversions);
        // Needs the stage, so it has to come before State is replaced. The new State drops the
        // stage, the claimed milestones and the energy flag, but keeps the journey starts, by
        // which GetLastChance orders later journeys.
        CloseUnlessClosing(Stage);
        // The next journey leads to another stage, even if the player never came to this one.
        State = new() { LastEventEndTimeStamp = Now, ModifiedStartTimes = State.ModifiedStartTimes };
        Publish(new ZoneFinishedTimedStageEventEvent());
    }

    /// <summary>
    /// Goes through Describe, so a journey moves the event's entry instead of adding a second one.
    /// </summary>
    private IEnumerable<ZoneTimedStageEventInfo> Calendar() => Design.TimedStageEvents.Select(config => Describe(config.StageId));

    private ZoneTimedStageEventInfo Describe(EntityId eventStage)
    {
        // Takes the config with a journey's start applied, so the end moves along. A start on
        // Monday at 08:00 with 3 days ends on Thursday at 08:00.
        var config = GetEventConfig(eventStage);
        return new()
        {
            EventStage = eventStage,
            StartTime = new(config.EventStartingTime),
            EndTime = new DateTime(config.EventStartingTime).AddDays(config.EventDurationInDays),
            FinalReward = config.FinalReward,
            NpcZoneType = config.NpcZoneType,
        };
    }

    private List<ZoneQuestMilestoneConfig> GetUncollectedQuestMilestoneRewards(int questsToCome)
    {
        // Returning early keeps GetClaimedMilestones below from refusing.
        if (!IsEventFeatureFlagEnabled() || !Stage.IsValid)
            return [];

        // With 3 quests completed and 2 to come, unclaimed milestones for 4 and 5 quests are
        // returned, but not one for 6.
        var completed = CountVisibleQuests(Stage, completed: true) + questsToCome;
        var claimed = GetClaimedMilestones();
        return GetActiveEventQuestMilestones()
            .Where(milestone => milestone.RequiredQuestCount <= completed && !claimed.Contains(milestone.EntityId));
    }

    /// <summary>
    /// Passes on the number of quests still to be paid, because FinishActiveEvent completes them
    /// first and can thereby reach further milestones. Without a joined event, GetActiveEventConfig
    /// refuses.
    /// </summary>
    private List<ZoneIntData> GetAllUncollectedRewards() => Merge(
        GetUncollectedQuestRewards(Stage),
        GetUncollectedQuestMilestoneRewards(Locator.Quests.GetQuestsToPay(Stage).Count).SelectMany(milestone => milestone.Rewards),
        GetUnclaimedPassRewards(GetActiveEventConfig().PassEventId),
        Locator.StageMilestones.GetUnclaimedRewards(Stage));

    private void EnsureEnabledAndJoined(string cannot)
    {
        if (!IsEventFeatureFlagEnabled())
            throw Refusal($"{cannot}: TimedStageEvent featureflag is disabled");
        // The result is dropped; the call is made for its refusal when no event is joined.
        _ = GetActiveEventStageId();
    }
}
