/*
 * Runs the player's multi-stage event from joining to finishing. ParticipateOnScheduledEvent sets
 * up the state, quests, task board and sale. While the event runs, investments become ranking
 * points, and counters and the active stage are updated. Once it is over, SetFinalEventRanking
 * stores the server's places, and FinishActiveEvent then pays the rewards from them and clears
 * everything, so the places have to arrive first. All progress lives in one state struct behind
 * the data resolver.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// An event on several stages that open one after another, with a task board and two rankings. The container of its quests and its endless
/// sale have the event's id.
/// </summary>
public sealed partial class ZoneMultiStageEventLogic(IZoneLocator locator, IMultiStageEventDataResolver data)
    : ZoneEventKindLogic(locator), IZoneMultiStageEventLogic
{
    public const Key EventType = Key.MultiStageEvent;

    /// <summary>
    /// The state is a struct, so a change has to be written back as a whole, which is why the
    /// methods assign State with a modified copy.
    /// </summary>
    private ZoneMultiStageEventState State { get => data.ActiveMultiStageEvent; set => data.ActiveMultiStageEvent = value; }

    public void ParticipateOnScheduledEvent(EntityId eventId)
    {
        var running = GetJoinableEvent(EventType, eventId, HasActiveEvent(), GameFeatureFlags.MULTI_STAGE_EVENT);
        var config = Design.MultiStageEvents.Get(eventId);
        // Read before anything is changed, so a config without stages throws while the player is
        // still unjoined.
        var firstStage = config.Stages[0];

        Schedule.ParticipateInRunningEvent(eventId);
        Locator.MilestoneRewardsLogic.Participate(config.EventTaskBoardMilestoneRewardsId, EventType);
        // Points and counters are carried over, so they start at zero only because finishing has
        // reset them. The ranks must be set here: their default of 0 would pass for a real place,
        // and IsMissingEventEndRanking would never ask for one.
        State = State with
        {
            ActiveEvent = eventId,
            ActiveStage = firstStage,
            EventEndRank = RankingTable.NotDetermined,
            EventEndGlobalRank = RankingTable.NotDetermined,
        };
        RestartQuests(eventId);
        Locator.EventMilestonesLogic.ResetCollectedFinalReward(eventId);
        Publish(new ZoneParticipateOnMultiStageEventEvent());
        // Sent after the restart, so that the new quests hear of the stage the player is already
        // in.
        TellQuests(Key.QuestActionSwitchStage, CurrentStage);
        // The sale follows the event's schedule and not the time of joining. An event of 2 days
        // passes 172800 seconds.
        if (HasEndlessSaleConfig(eventId))
            Locator.EndlessSaleLogic.ActivateEndlessSale(eventId, running.StartTime, (long)running.Duration.TotalSeconds);
    }

    public void FinishActiveEvent()
    {
        EnsureJoined();
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot finish MultiStageEvent - featureflag is disabled");
        if (!Schedule.IsActiveEventOver(EventType, Now))
            throw Refusal(NotOverYet);

        // Kept in a local, because GetActiveEventConfig throws once State is cleared below.
        var config = GetActiveEventConfig();
        // Comes before the first grant or removal, so an exception here leaves the event as it
        // was.
        EnsureEndGrantable(GetUncollectedEndRewards(Now), config.EndEventItemConversions);

        GrantLoot(EntityId.Invalid, GetUncollectedRankingRewards());
        // The quests are removed first, because achievements among them add to the progress of the task board.
        CleanUpQuests(config.EventId);
        Locator.MilestoneRewardsLogic.CleanupAndCollectRewards(config.EventTaskBoardMilestoneRewardsId);
        // Comes after the rewards, so that items granted by them can be converted too.
        ConvertItems(config.EndEventItemConversions);
        config.Stages.Where(Locator.StageLogic.WasStageVisited).ForEach(CloseForReuse);
        Locator.RemoveStageContainer(config.EventId);
        Schedule.FinishActiveEvent(EventType);
        // Drops the ranks, points, counters and notification in one step. The time stamp is when
        // the player finished, not the scheduled end.
        State = new() { LastEventEndTimeStamp = Now };
        Publish(new ZoneEventCompletionEvent(NameOf(EventType)));
        Publish(new ZoneFinishedMultiStageEventEvent());
        if (HasEndlessSaleConfig(config.EventId))
            Locator.EndlessSaleLogic.FinishActiveEndlessSale(config.EventId);
    }

    public void UpdateActiveSubStage(EntityId stageId)
    {
        var info = GetActiveEventInfo() ?? throw Refusal("Can't update MultiStageEvent Stage when no event is running.");
        if (!info.EventStages.Contains(stageId))
            throw Refusal("We are entering a Stage that does not belong to the current event.");

        // The stage being left is known only from State, so its quests are removed before the new
        // stage overwrites it. Entering the same stage again keeps its quests.
        if (State.ActiveStage.IsValid && State.ActiveStage != stageId)
            Locator.Quests.CleanUpActiveQuestsFromStage(State.ActiveStage);
        State = State with { ActiveStage = stageId };
    }

    public void AddTaskBoardProgress(uint amount) =>
        Locator.MilestoneRewardsLogic.AddProgress(GetActiveEventConfig().EventTaskBoardMilestoneRewardsId, amount);

    public void AddFallenStarCollected(int amount) =>
        State = State with { TotalCollectedFallingStarsCount = State.TotalCollectedFallingStarsCount + amount };

    public void AddGatesOpened(int amount) => State = State with { OpenedGatesCount = State.OpenedGatesCount + amount };

    public void OnEnergyInvested(EntityId entityId, EntityId stageId, int energyInvested) =>
        ParticipateInRanking(energyInvested, entityId, stageId);

    /// <summary>Diamonds count as much as energy, because the server does the same.</summary>
    public void OnHardCurrencyInvested(int amount) => ParticipateInRanking(amount, EntityId.Invalid, CurrentStage);

    public void SetRankingNotificationSeen() => State = State with { ShowRankingNotification = false };

    /// <summary>
    /// Refuses a call without a matching, finished event, but silently ignores one for a player
    /// without points or with a stored place.
    /// </summary>
    public void SetFinalEventRanking(EntityId eventId, int rank, int globalRank)
    {
        if (!HasActiveEvent())
            throw Refusal("You are not participating on a MSE");
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("Cannot finish MSE - FF is disabled");
        if (!Schedule.IsActiveEventOver(EventType, Now))
            throw Refusal("Cannot set final event ranking before it is over");
        if (State.ActiveEvent != eventId)
            throw Refusal($"User has a different active event {NameOf(State.ActiveEvent)} - expected {NameOf(eventId)}");
        // A stored 0 or higher is kept, so a repeated call changes nothing. The negative markers
        // for unknown (-1) and outside the bracket (-2) can still be replaced.
        if (!State.HasParticipatedInRanking || State.EventEndRank >= 0)
            return;

        RankingTable.EnsureEndRanks(rank, globalRank, GetRankingBracketSize);
        State = State with { EventEndRank = rank, EventEndGlobalRank = globalRank };
        Publish(new ZoneMultiStageEventEndRankingDeterminedEvent());
    }

    /// <summary>
    /// Sets the last place of each bracket, for example 49 for a size of 50. Clearing the
    /// participation flag means that no ranking rewards are paid and no end ranking counts as
    /// missing.
    /// </summary>
    public void SetDummyFinalRankingForActiveEvent()
    {
        if (!HasActiveEvent())
            return;

        var config = GetActiveEventConfig();
        State = State with
        {
            HasParticipatedInRanking = false,
            EventEndRank = config.RankingBracketSize - 1,
            EventEndGlobalRank = config.GlobalRankingBracketSize - 1,
        };
    }

    private void ParticipateInRanking(int baseAmount, EntityId entityId, EntityId stageId)
    {
        // The flag is tested before the config is read, because GetActiveEventConfig throws when
        // it is off. Investing must go on working outside the event, so nothing is thrown here.
        if (!HasActiveEvent() || !IsEventFeatureFlagEnabled() || !GetActiveEventConfig().Stages.Contains(stageId))
            return;

        var rate = GetActiveEventConfig().EnergyRankingPointConversionRate;
        var points = new ZoneIntData(
            Key.MultiStageEventRankingPoints,
            ZoneEventEndItemConversionLogic.ConvertBatches(baseAmount, rate.BatchSize, rate.ConversionRate));
        // An investment that converts to less than one point neither scores nor enters the player
        // in the ranking.
        if (points.Value < 1)
            return;

        State = State with { RankingPoints = State.RankingPoints + points.Value };
        Locator.EventRankingLogic.AddRankingPoints(points);
        PublishLoot(entityId, points);
        if (State.HasParticipatedInRanking)
            return;

        // Reached only with the first points of an event, so the notification and the message come
        // once per event.
        State = State with { HasParticipatedInRanking = true, ShowRankingNotification = true };
        Publish(new ZoneMultistageEventParticipatedInRankingEvent());
    }

    private void EnsureJoined()
    {
        if (!HasActiveEvent())
            throw Refusal("You are not participating on a MultiStageEvent");
    }

    private ZoneMultiStageEventConfig GetActiveEventConfig()
    {
        if (!IsEventFeatureFlagEnabled())
            throw Refusal("MultiStageEvent - featureflag is disabled");

        EnsureJoined();
        return Design.MultiStageEvents.Get(State.ActiveEvent);
    }
}
