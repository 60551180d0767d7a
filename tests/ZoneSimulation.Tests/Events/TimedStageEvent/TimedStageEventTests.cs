/*
 * Covers an event tied to one timed stage: joining opens the stage, quests and achievements there
 * earn rewards, and finishing pays what is still owed and closes it. The constructor plans First
 * for day 0 and Second for day 10, three days each, and leaves joining to the tests. The later
 * tests concern user journeys, which start one of these stages again outside its planned dates; a
 * journey has to be started before it can be joined.
 */
using Modules.ZoneSimulation.Actions.Events;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Actions.TimedStage;
using Modules.ZoneSimulation.Actions.TimedStageEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class TimedStageEventTests : EventTest
{
    private readonly EntityId _pine;

    public TimedStageEventTests()
    {
        World.WithObstacles();
        foreach (var (stage, day) in new[] { (First, 0), (Second, 10) })
        {
            World.AddOpenArea(World.AddStage(stage.Key, ZoneStageType.TimedStage));
            Design.TimedStageEventConfigs.Add(new()
            {
                StageId = stage,
                EventStartingTime = Start.AddDays(day).Ticks,
                EventDurationInDays = 3,
                PassEventId = Pass,
                EndEventItemConversions = Conversions,
                QuestMilestones = [new() { EntityId = Step3, RequiredQuestCount = 1, Rewards = [Corn(4)] }],
            });
        }

        _pine = World.AddObject(Key.PineTreeSmall, 1, 1, stage: First);
        AddQuest(Step1, First, wheat: 1);
        AddAchievement(Step2, First, First, Milk(5));
        // The order of AvailableTimedStages matters: Second is listed first, and it is the first
        // stage offered once both planned dates are past.
        Design.TimedStageUserJourneyConfig = new() { AvailableTimedStages = [Second, First], MinHoursBeforeNextEvent = 24 };
    }

    [Fact]
    public void Its_stage_is_open_while_it_is_joined_and_its_end_pays_what_is_owed()
    {
        var collect = new ZoneCollectTimedStageQuestMilestoneAction { Id = Step3 };
        Assert.False(Zone.StageLogic.IsStageUnlocked(First));
        Join(First);
        Visit(First);
        // Ten energy on the tree fulfil the achievement, which is where the 5 Milk at the end come
        // from.
        Do(zone => zone.EnergyLogic.InvestEnergy(_pine, 10));
        World.Refuses(collect, "TimedStage QuestMilestone Reward - not enough quests completed: 1 are needed but only 0 are completed");
        Give(Key.Wheat, 1);
        Give(Currency, 4);
        World.Execute(new ZoneCompleteQuestAction { Quest = Step1 });

        GoToDay(3);
        // The milestone's 4 Corn are included although they were never collected, and the 4
        // Currency are shown already converted into 2 Stones.
        Assert.Equal([Milk(5), Eggs(4), Corn(4), new(Key.Stones, 2)],
            Zone.TimedStageEventLogic.GetEventEndRewardsAfterConversion(World.Now));
        World.Execute(new ZoneFinishTimedStageEventAction());
        Assert.Equal([5, 4, 4, 2], Stock(Key.Milk, Key.Eggs, Key.Corn, Key.Stones));
        Assert.True(Zone.StageLogic.IsStageClosed(First, World.Now));

        GoToDay(10);
        Join(Second);
        // Milestones claimed in First must not count as claimed in Second, which uses the same
        // milestone id.
        Assert.Empty(Zone.TimedStageEventLogic.GetClaimedMilestones());
    }

    [Fact]
    public void A_stage_that_comes_again_offers_its_prize_again()
    {
        // Marks the prize as claimed from an earlier run; joining has to remove that mark.
        World.Player.StageMilestonesClaimedReward.Add(First);
        Join(First);
        Assert.False(Zone.StageMilestones.IsFinalRewardClaimed(First));
    }

    [Fact]
    public void Its_end_pays_the_stages_prize_to_one_who_has_done_all_for_it_and_claimed_nothing()
    {
        var task = new EntityId(8014);
        var prize = new ZoneIntData(Key.Stones, 7);
        // The quest goes into the stage milestone design instead of the quest design, and its
        // single point is all the final prize requires.
        AddQuest(task, First, wheat: 1, Design.ZoneStageMilestonesConfig);
        Design.ZoneStageMilestonesConfig.QuestPoints.Add(new() { EntityId = task, Points = 1 });
        World.Config.Stages.Single(static stage => stage.StageId == First).StageMilestonesReward =
            new() { StageId = First, FinalRewards = [prize], PointRewards = [] };
        Join(First);
        Visit(First);
        // Having the Wheat fulfils the task, but it is deliberately not handed in, so the end of
        // the event must complete it itself.
        Give(Key.Wheat, 1);

        GoToDay(3);
        Assert.Contains(prize, Zone.TimedStageEventLogic.GetEventEndRewardsAfterConversion(World.Now));
        World.Execute(new ZoneFinishTimedStageEventAction());
        Assert.Equal([7], Stock(Key.Stones));
    }

    [Fact]
    public void Its_end_pays_what_it_promises_for_a_series_of_quests_that_was_done_but_never_handed_in()
    {
        var next = new EntityId(8015);
        var last = new EntityId(8016);
        // Chains Step1, next and last. The last one asks for 100 Wheat and would pay 100 Corn, so
        // a payout that ran too far along the chain would show at once.
        foreach (var (quest, after, eggs) in new[] { (next, Step1, 3), (last, next, 100) })
        {
            AddQuest(quest, First, wheat: eggs, after: after);
            Design.ZoneQuestsConfig.QuestRewards.Add(new() { QuestId = quest, Reward = Corn(eggs) });
        }

        // Replaces the goal of collecting 3 Wheat with one of holding 1, so the Wheat already in
        // stock is enough when next opens only after Step1 is done.
        Design.ZoneQuestsConfig.ResourceCollectedConditions.RemoveAll(goal => goal.QuestId == next);
        Design.ZoneQuestsConfig.PlayerHasConditions.Add(new() { QuestId = next, ConditionId = new(8515), Item = Key.Wheat, Amount = 1 });
        Join(First);
        Visit(First);
        Give(Key.Wheat, 1);
        GoToDay(3);

        var promised = Zone.TimedStageEventLogic.GetEventEndRewardsAfterConversion(World.Now).Single(reward => reward.ZoneType == Key.Corn);
        World.Execute(new ZoneFinishTimedStageEventAction());

        Assert.Equal([promised.Value], Stock(Key.Corn));
        // 3 Corn for next and 4 for the milestone that needs one completed quest.
        Assert.Equal(3 + 4, promised.Value);
    }

    [Fact]
    public void A_forced_end_takes_the_player_home_even_from_a_stage_that_is_closed()
    {
        Join(First);
        Visit(First);
        // Closes the stage while the player still stands on it, so the forced end must bring the
        // player home from a closed stage.
        Do(zone => zone.StageLogic.CloseStageNow(First));
        GoToDay(3);

        World.Execute(new ZoneForceFinishEventAction { EventType = Key.TimedStageEvent });

        Assert.Equal(WorldMap.Home, World.Player.CurrentStage);
        Assert.False(Zone.IsStageContainerLoaded(First));
        Assert.Equal([Eggs(1)], Zone.ForcedEventEndLogic.GetRewards());
    }

    /// <summary>
    /// First is planned for days 0 to 3 and is still running on day 2. A rerun from day 4 ends on
    /// day 7, well before Second on day 10, whereas one from day 6 ends on day 9 and leaves no more
    /// than the 24 hours set as the minimum. The maze event blocks in the same way on day 8, and
    /// also when it began on day 3.
    /// </summary>
    [Theory]
    [InlineData(2, 30, false)]
    [InlineData(4, 30, true)]
    [InlineData(6, 30, false)]
    [InlineData(4, 8, false)]
    [InlineData(4, 3, false)]
    public void A_missed_event_runs_again_where_no_other_is_in_the_way(int day, int mazeDay, bool starts)
    {
        Schedule(Pass, Key.MazeEvent, mazeDay);
        GoToDay(day);
        if (!starts)
        {
            World.Refuses(new ZoneStartTimedStageEventUserJourneyAction(), "Cannot start user journey, no valid event found");
            return;
        }

        World.Execute(new ZoneStartTimedStageEventUserJourneyAction());
        Join(First);

        // The rerun gets the full three days counted from now, not what was left of the planned
        // time.
        Assert.Equal(World.Now.AddDays(3), Zone.TimedStageEventLogic.GetActiveEventEndTime());
    }

    [Fact]
    public void Once_all_have_been_played_the_one_left_the_longest_ago_comes_again()
    {
        List<EntityId> played = [];
        // Begins at day 40, long after both planned events, so nothing on the calendar influences
        // the choice. The steps of 10 days leave room for each three-day run to be finished.
        for (var day = 40; day < 80; day += 10)
        {
            GoToDay(day);
            World.Execute(new ZoneStartTimedStageEventUserJourneyAction());
            played.Add(Zone.TimedStageEventLogic.GetRunningEvent(World.Now)!.Value.EventStage);
            Join(played[^1]);
            Visit(played[^1]);
            GoToDay(day + 3);
            World.Execute(new ZoneFinishTimedStageEventAction());
        }

        Assert.Equal([Second, First, Second, First], played);
    }

    [Fact]
    public void Journeys_that_nobody_joined_are_offered_again_in_turn()
    {
        List<EntityId> offered = [];
        for (var day = 40; day < 80; day += 10)
        {
            GoToDay(day);
            World.Execute(new ZoneStartTimedStageEventUserJourneyAction());
            offered.Add(Zone.TimedStageEventLogic.GetRunningEvent(World.Now)!.Value.EventStage);
        }

        // Being offered is enough to move a stage to the back of the line, otherwise Second would
        // come up each time.
        Assert.Equal([Second, First, Second, First], offered);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_stays_away_is_left_alone_for_a_while_and_then_called_elsewhere(bool joins)
    {
        // A pause of 14 days follows an event. The journey runs from day 40 to 43, so the pause
        // ends around day 57, and the checks at 56.9 and 57.2 lie on either side of it.
        Design.TimedStageUserJourneyConfig = Design.TimedStageUserJourneyConfig with { MinHoursAfterLastEvent = 14 * 24 };
        GoToDay(40);
        World.Execute(new ZoneStartTimedStageEventUserJourneyAction());
        if (joins)
            Join(Second);
        GoToDay(43.1);
        if (joins)
            World.Execute(new ZoneFinishTimedStageEventAction());

        GoToDay(56.9);
        World.Refuses(new ZoneStartTimedStageEventUserJourneyAction(), "Cannot start user journey, no valid event found");
        GoToDay(57.2);
        World.Execute(new ZoneStartTimedStageEventUserJourneyAction());

        // Second was the last one offered, so the choice falls on First whether or not the player
        // had joined.
        Assert.Equal(First, Zone.TimedStageEventLogic.GetRunningEvent(World.Now)!.Value.EventStage);
    }

    private void Join(EntityId stage) => World.Execute(new ZoneParticipateOnTimedStageEventAction { EventStage = stage });
}
