/*
 * Tests the time rules that events share, along with the conversion of leftover items, repeating
 * milestones and lines of quests. The schedule cases put runs into the design and then ask the
 * logic about a chosen moment. xUnit builds a new instance for each case, so clock, stock and
 * schedule start afresh.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class ScheduleTests : EventTest
{
    private const Key Kind = Key.MazeEvent;

    private IZoneEventLogic Events => Zone.EventLogic;

    /// <summary>
    /// A run lasts three days plus the given hours. Twelve extra hours still belong to day 2, so at
    /// 3.25 days there are 6 hours (21600 seconds) left until 3.5. Thirteen hours form a day 3 of
    /// their own. After the end the last day stays and the seconds turn negative.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 86400)]
    [InlineData(0, 1.25, 1, 64800)]
    [InlineData(12, 3.25, 2, 21600)]
    [InlineData(13, 3.25, 3, 25200)]
    [InlineData(0, 4, 2, -86400)]
    public void A_short_rest_lengthens_the_last_day(int hours, double time, int day, int secondsToNextDay)
    {
        Schedule(First, Kind, day: 0, hours: hours);
        Do(zone => zone.EventLogic.ParticipateInRunningEvent(First));
        GoToDay(time);

        Assert.Equal(
            (day, secondsToNextDay), (Events.GetDayOfActiveEvent(Kind, World.Now), Events.GetSecondsUntilNextEventDay(Kind, World.Now)));
    }

    [Fact]
    public void Of_two_at_once_the_first_runs_and_the_last_is_next()
    {
        Schedule(First, Kind, day: 0);
        Schedule(Second, Kind, day: 0);

        // Three days after the start is the very end of both runs, and that moment still counts as
        // running.
        Assert.True(Events.TryGetRunningEvent(Kind, Start.AddDays(3), out var running));
        Assert.True(Events.TryGetNextEvent(Kind, Start, out var next));
        Assert.Equal((First, Second), (running.EventId, next.EventId));
        // The start itself still counts as ahead, but one tick later there is no next event, and
        // the result carries the greatest date.
        Assert.False(Events.TryGetNextEvent(Kind, Start.AddTicks(1), out next));
        Assert.Equal(DateTime.MaxValue, next.StartTime);
    }

    [Fact]
    public void The_server_moves_an_event_by_whole_hours()
    {
        Schedule(Kind);
        Do(zone => zone.EventLogic.ParticipateInRunningEvent(First));
        World.Refuses(new Change(zone => zone.EventLogic.FinishActiveEvent(Kind)), "Cannot finish event before it is over");

        // The moved run spans 26.75 hours, of which 26 count, so it ends at 24 + 26 = 50 hours.
        // The clock is still before the moved start, and finishing is accepted there.
        World.EventTimes[First.Key] = new() { StartTime = Start.AddDays(1), EndTime = Start.AddDays(2).AddMinutes(165) };

        Assert.Equal(Start.AddHours(50), Events.GetActiveEventEndTime(Kind));
        Assert.Equal([typeof(ZoneFinishedEventEvent)], World.MessagesOf(new Change(zone => zone.EventLogic.FinishActiveEvent(Kind))));
    }

    /// <summary>
    /// Eleven units in batches of 10 are two started batches and give 2 * 3 = 6 stones. A batch
    /// size of zero converts nothing and leaves the units in stock.
    /// </summary>
    [Theory]
    [InlineData(10, 1, 3)]
    [InlineData(10, 11, 6)]
    [InlineData(0, 11, 0)]
    public void Every_started_batch_is_converted(int batchSize, int owned, int stones)
    {
        List<ZoneEventEndItemConversionConfig> rules =
            [new() { InputItem = Currency, ResultItem = Key.Stones, BatchSize = batchSize, ConversionRate = 3 }];
        Give(Currency, owned);
        // The preview reads the owned stock, so it has to be taken before the conversion uses that
        // stock up.
        var preview = Zone.EventEndItemConversionLogic.GetItemConversionResultForOwnedAndUnclaimedItems([], rules, Start);

        Do(zone => zone.EventEndItemConversionLogic.ConvertItems(rules, Start));

        Assert.Equal([stones > 0 ? 0 : owned, stones], Stock(Currency, Key.Stones));
        Assert.Equal(preview, World.Loot());
    }

    /// <summary>
    /// The second list repeats from the end of the first, so the thresholds are 5, 10, 20, then 24
    /// and 30, then 34.
    /// </summary>
    [Theory]
    [InlineData(19, 2)]
    [InlineData(20, 3)]
    [InlineData(25, 4)]
    [InlineData(30, 5)]
    [InlineData(34, 6)]
    public void Milestones_go_on_in_rounds(int progress, int reached)
    {
        var track = new MilestoneTrack(At(5, 10, 20), At(4, 10));

        Assert.Equal(reached, track.CountReached(progress));

        static ZoneMilestoneEntryConfig[] At(params int[] requirements) => [.. requirements.Select(x => Milestone(new(x), x, default))];
    }

    [Fact]
    public void A_line_of_quests_is_one_achievement()
    {
        var system = Design.ZoneEventMilestonesConfig;
        var container = World.AddStage(First.Key, ZoneStageType.Event);
        // Step2 is added before Step1, so its place in the line comes from the trigger and not
        // from the order of adding.
        AddQuest(Step2, container, wheat: 5, system, after: Step1);
        AddQuest(Step1, container, wheat: 1, system);
        AddQuest(Step3, container, wheat: 1, system);
        Do(zone => zone.QuestSystems.StageEntered(container));
        Give(Key.Wheat, 1);
        Assert.True(Zone.EventsAchievement.HasClaimableQuestsOnEvent(container));

        Do(zone => zone.EventMilestonesLogic.ClaimQuest(Step1));
        Do(zone => zone.EventMilestonesLogic.ClaimQuest(Step3));

        // The tier counts the claimed quests of a line. The first line shows Step2, which is still
        // open, while the fully claimed Step3 stays listed and is the one finished achievement.
        Assert.Equal(
            [(Step2, 1, 2, 5), (Step3, 1, 1, 1)],
            Zone.EventsAchievement.GetCurrentAchievements(container).Select(x => (x.QuestId, x.Tier, x.MaxTier, x.RequiredAmount)));
        Assert.Equal(1, Zone.EventsAchievement.GetFinishedAchievementCount(container));
    }
}
