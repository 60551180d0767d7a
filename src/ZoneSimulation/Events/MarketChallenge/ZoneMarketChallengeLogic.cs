/*
 * Runs one market challenge at a time, from joining to payout. ParticipateOnEvent starts a fresh
 * state, AddProgress counts orders and collects reached milestones, and the claims pay them out.
 * After the end date a rank must be set if there was any progress; only then does
 * FinishActiveEvent pay the rest and clear the state. State is a struct, so its plain fields
 * change only by assigning a new value, while its list of milestones is shared by the copies.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Counts the orders that the player delivers between two dates of the server. Its milestones repeat.</summary>
public sealed partial class ZoneMarketChallengeLogic(IZoneLocator locator, IMarketChallengeDataResolver data)
    : ZoneEventKindLogic(locator), IZoneMarketChallengeLogic
{
    private ZoneMarketChallengeState State { get => data.MarketChallengeState; set => data.MarketChallengeState = value; }

    private ZoneMarketChallengeEventConfig Config => Design.ZoneMarketChallengeEventConfig;

    /// <summary>
    /// The first list is empty and the milestones go into the second, so the whole list repeats
    /// from the first round on.
    /// </summary>
    private MilestoneTrack Track => new([], Config.MilestoneRewards);

    private List<EntityId> UnclaimedIds => State.UnclaimedMilestones.Select(milestone => milestone.MilestoneId);

    public void ParticipateOnEvent(long eventId, DateTime startTime, DateTime endTime)
    {
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot participate in MarketChallenge event - feature flag is disabled");
        if (!IsFeatureUnlocked())
            throw Refusal("Cannot participate on MarketChallenge event - feature is not yet unlocked");
        if (HasActiveEvent())
            throw Refusal("Cannot participate on MarketChallenge event - already has an active event");
        if (Now < startTime || Now > endTime)
            throw Refusal("Cannot participate on MarketChallenge event - event times not valid");

        // Fields that aren't named start at zero or false, which resets the progress and
        // GrandPrizeClaimed. BaseGrandPrizeClaimed is carried over, so that a former winner is
        // offered the repeated prize.
        State = new()
        {
            UnclaimedMilestones = [],
            BaseGrandPrizeClaimed = State.BaseGrandPrizeClaimed,
            ActiveEvent = eventId,
            EventStartTimeStamp = startTime,
            EventEndTimeStamp = endTime,
            EventEndRank = RankingTable.NotDetermined,
        };
        Publish(new ZoneParticipateOnMarketChallengeEventEvent());
    }

    public void UpdateEvenTimes(DateTime start, DateTime end) =>
        State = State with { EventStartTimeStamp = start, EventEndTimeStamp = end };

    public void AddProgress(int amount)
    {
        if (!IsFeatureFlagEnabled())
            throw Refusal("Can't add MarketChallenge progress - FeatureFlag is disabled");
        if (!HasActiveEvent())
            throw Refusal("Can't add MarketChallenge progress - there is no active event");
        // An order after the end isn't refused, it just doesn't count.
        if (IsActiveEventOver(Now))
            return;

        var state = State;
        // GetReached needs the progress from before the gain. A large amount can reach several
        // milestones at once.
        foreach (var (number, id) in Track.GetReached(state.EventProgress, amount))
        {
            (state.UnclaimedMilestones ??= []).Add(new() { ContinuousRewardIndex = number, MilestoneId = id });
            Publish(new ZoneMarketChallengeMilestoneAchievedEvent(id));
        }

        // The new progress is stored after the loop, so the milestone events are published before
        // State contains it.
        State = state with { EventProgress = state.EventProgress + amount };
        Publish(new ZoneEventParticipationEvent(NameOf(Key.MarketChallengeEvent)));
        Publish(new ZoneMarketChallengeProgressEvent());
    }

    public void ClaimUnclaimedMilestones()
    {
        var milestones = UnclaimedIds;
        // The checks run before the first grant, so a refusal here leaves nothing half paid. An
        // empty list passes, and the claim is then published without rewards.
        milestones.ForEach(EnsureClaimable);
        var rewards = milestones.SelectMany(GetMilestoneRewards);
        Locator.ItemLogic.EnsureGrantable(rewards);

        foreach (var milestone in milestones)
        {
            GrantAll(GetMilestoneRewards(milestone), ItemCollectContext.EventAction);
            // The loop runs over a separate list of ids in the same order, so the entry just paid
            // is at index 0. Looping over the state's own list would fail after the first removal.
            State.UnclaimedMilestones.RemoveAt(0);
        }

        Publish(new ZoneMarketChallengeMilestonesClaimedEvent(rewards));
    }

    public void ClaimGrandPrize()
    {
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot claim MarketChallenge grand prize because FeatureFlag is disabled");

        var (prize, status, _) = GetGrandPrizeInfo();
        if (status != GrandPrizeRewardStatus.Claimable)
            throw Refusal($"Cannot claim GrandPrize. Prize is not claimable. Prize: {prize}, Status: {status}");

        GrantAll([prize], ItemCollectContext.EventAction);
        State = State with { GrandPrizeClaimed = true };
        Publish(new ZoneMarketChallengeGrandPrizeClaimedEvent([prize]));
        Publish(new ZoneEventCompletionEvent(NameOf(Key.MarketChallengeEvent)));
    }

    public void SetFinalEventRanking(int rank)
    {
        EnsureRankable();
        if (rank >= 0 && IsMissingEventEndRanking())
            SetEventEndRanking(rank);
    }

    public void SetEventEndRanking(int rank)
    {
        EnsureRankable();
        // The first rank stays, so a repeated call changes and publishes nothing.
        if (State.EventEndRank >= 0)
            return;

        RankingTable.EnsureRank(rank, Config.RankingBracketSize);
        State = State with { EventEndRank = rank };
        Publish(new ZoneMarketChallengeEventEndRankingDeterminedEvent());
    }

    /// <summary>Ends the challenge at once without any progress, so that there is no reward for the ranking.</summary>
    public void SetDummyFinalRankingForActiveEvent()
    {
        // An end of Now counts as over at once. Ranks start at 0, so the last one in a bracket of
        // 50 is 49, and once it is set SetEventEndRanking won't replace it.
        if (HasActiveEvent())
            State = State with { EventProgress = 0, EventEndTimeStamp = Now, EventEndRank = Config.RankingBracketSize - 1 };
    }

    public void FinishActiveEvent()
    {
        if (!HasActiveEvent())
            throw Refusal("Cannot finish MarketChallenge Event - not participating in an Event");
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot finish MarketChallenge Event - FeatureFlag is disabled");
        if (IsMissingEventEndRanking())
            throw Refusal("Cannot finish MarketChallenge Event - end ranking not calculated yet");
        if (!IsActiveEventOver(Now))
            throw Refusal(NotOverYet);

        UnclaimedIds.ForEach(EnsureClaimable);
        // The rewards are paid in separate steps below, so they are checked together first.
        // Otherwise a later step could refuse after an earlier one has paid.
        Locator.ItemLogic.EnsureGrantable(GetEventEndRewards());

        GrantLoot(EntityId.Invalid, GetUncollectedRankingRewards());
        ClaimUnclaimedMilestones();
        if (GetGrandPrizeInfo().RewardStatus == GrandPrizeRewardStatus.Claimable)
            ClaimGrandPrize();
        if (Locator.StageLogic.WasStageVisited(Config.EventContainerId))
            CloseUnlessClosing(Config.EventContainerId);
        Locator.RemoveStageContainer(Config.EventContainerId);
        // The claims above need the active event and its progress, so the reset has to follow
        // them. The flag stays true once a grand prize was claimed in this event or an earlier
        // one.
        State = new() { BaseGrandPrizeClaimed = State.BaseGrandPrizeClaimed || State.GrandPrizeClaimed };
        Publish(new ZoneFinishedMarketChallengeEventEvent());
    }

    private void EnsureClaimable(EntityId milestoneId)
    {
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot claim MarketChallenge milestone - feature flag is disabled");
        if (!HasActiveEvent())
            throw Refusal("Cannot claim MarketChallenge milestone - there is no active event");
        // The requirement is counted within a round and the progress over all rounds, so later
        // rounds pass too. In rounds of 60, a milestone at 10 is reached again at 70, and 10 is
        // compared with 70.
        if (GetMilestone(milestoneId).ProgressRequirement is var required && required > State.EventProgress)
        {
            throw Refusal(
                "MarketChallenge - not enough progress to claim reward: "
                + $"{required} is required but only {State.EventProgress} progress exists");
        }
    }

    /// <summary>
    /// Ranks are accepted only after the end, when AddProgress no longer counts anything.
    /// </summary>
    private void EnsureRankable()
    {
        if (!HasActiveEvent())
            throw Refusal("You are not participating on a MarketChallenge Event");
        if (!IsFeatureFlagEnabled())
            throw Refusal("Cannot finish MarketChallenge Event - feature flag is disabled");
        if (!IsActiveEventOver(Now))
            throw Refusal(NotOverYet);
    }
}
