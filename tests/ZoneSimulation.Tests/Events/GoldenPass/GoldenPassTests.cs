/*
 * Tests the golden pass from joining to the next event: its daily and ongoing tasks, its points
 * and its free, energy and gold lanes. The constructor sets up one small task list and two passes,
 * and a test joins the first one, reports harvests or gives points, and then compares tasks,
 * rewards or stock. Joining gives five points at once, which already reaches the first reward.
 * Lanes can be bought before or after joining, but a pass can be finished only when its time is
 * over.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.GoldenPassEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class GoldenPassTests : EventTest
{
    /// <summary>
    /// The position in this array ties everything together: crop i has task 9000 + i and stands at
    /// place i in both pools. Reordering it changes which tasks the tests expect.
    /// </summary>
    private static readonly Key[] Crops = [Key.Wheat, Key.Corn, Key.Eggs, Key.Milk];

    public GoldenPassTests()
    {
        // There is a task for each crop, which gives ten points for two harvests. The last one needs level 2.
        Design.GoldenPassTaskConfigs = [.. Crops.Select((crop, i) => new ZoneGoldenPassTaskConfig
        {
            EntityId = new(9000 + i),
            TaskType = ZoneTaskType.Harvest,
            MinLevel = crop == Key.Milk ? 2 : 1,
            ProgressReward = 10,
            LevelBasedTaskGoal = new() { Data = new(crop, 2) },
        })];
        Design.GoldenPassEventConfigs = [Config(First, day: 0), Config(Second, day: 10)];
    }

    private IZoneGoldenPassEventLogic Golden => Zone.GoldenPassEventLogic;

    private Key[] Daily => [.. Golden.GetCurrentDailyTasks().Select(task => task.Goal.ZoneType)];

    private Key[] Ongoing => [.. Golden.GetCurrentOngoingTasks().Select(task => task.Goal.ZoneType)];

    [Fact]
    public void One_report_counts_for_daily_and_ongoing_tasks_and_refills_the_slot()
    {
        Join();
        Assert.Equal(
            [typeof(ZoneProgressGoldenPassTaskEvent), typeof(ZoneProgressGoldenPassTaskEvent)], World.MessagesOf(Harvest(Key.Wheat, 1)));

        // The second harvest finishes the ongoing and the daily wheat task. Only the ongoing slot
        // is refilled, so there is a single event for a new task.
        Assert.Equal(
            [
                typeof(ZoneFinishedGoldenPassTaskEvent), typeof(ZoneGoldenPassProgressEvent),
                typeof(ZoneNewGoldenPassTaskEvent), typeof(ZoneFinishedGoldenPassTaskEvent), typeof(ZoneGoldenPassProgressEvent),
            ],
            World.MessagesOf(Harvest(Key.Wheat, 1)));
        // Eggs take the slot that wheat held, in front of corn. The points are 5 from joining plus
        // 10 for each of the two tasks.
        Assert.Equal([Key.Eggs, Key.Corn], Ongoing);
        Assert.Equal((25, 2), (Golden.GetActiveEventProgress(), Golden.GetCompletedTasksCount()));
        // Neither list has an open wheat task any more, so further harvests have no effect.
        Assert.Empty(World.MessagesOf(Harvest(Key.Wheat, 5)));
        // Id 9200 is the ongoing wheat task. It can still be looked up after it has left its slot,
        // and an index of -1 marks that.
        Assert.True(Golden.GetFinishedUnseenTaskInfo(new(9200)) is { IsFinished: true, StableIndex: -1 });
    }

    [Fact]
    public void Each_day_brings_its_own_tasks_past_those_above_the_players_level()
    {
        Join();
        World.Refuses(new ZoneUpdateGoldenPassDailyTasksAction(),
            "The daily tasks in the state are already from today: 0 >= 0, next day in 1.00:00:00");

        // The day picks the place in the pool, so day 2 gives the third crop, eggs. Day 3 would
        // give milk, but that needs level 2, so the search wraps around to wheat.
        GoToDay(2);
        World.Execute(new ZoneUpdateGoldenPassDailyTasksAction());
        Assert.Equal([Key.Eggs], Daily);
        GoToDay(3);
        World.Execute(new ZoneUpdateGoldenPassDailyTasksAction());
        Assert.Equal([Key.Wheat], Daily);
    }

    [Fact]
    public void Without_a_fitting_task_joining_is_refused_but_a_report_is_not()
    {
        // Four ongoing slots need all four tasks, but only three fit level 1.
        Design.GoldenPassEventConfigs[1] = Design.GoldenPassEventConfigs[1] with { OngoingTaskSlots = 4 };
        Design.GoldenPassEventConfigs[0] = Design.GoldenPassEventConfigs[0] with { OngoingTaskSlots = 4 };
        World.Refuses(
            new ZoneParticipateOnGoldenPassEventAction { EventId = First },
            "Could not find any ongoing task for golden pass event "
            + "that fits the player level 1 requirement and is not used in the current state");

        SetLevel(2);
        Join();
        SetLevel(1);
        // Finishing milk at level 1 leaves no task to replace it. The report still succeeds, and
        // the list shrinks to three.
        World.Execute(Harvest(Key.Milk, 2));

        Assert.Equal([Key.Wheat, Key.Corn, Key.Eggs], Ongoing);
        Assert.Equal(1, Golden.GetCompletedTasksCount());

        void SetLevel(int level) => World.Player.LevelData[0] = World.Player.LevelData[0] with { Level = level };
    }

    [Fact]
    public void Bought_lanes_owe_what_is_reached_and_their_boosts_last_to_the_end()
    {
        // The reward is reached on joining, so the first refusal is due to the lane, which isn't
        // bought yet.
        var claim = new ZoneClaimGoldenPassRewardAction { RewardId = Step1, PassType = ZoneGoldenPassPassType.EnergyPass };
        World.AddOpenArea();
        var bakery = World.AddObject(Key.Bakery, 1, 1);
        Join();
        World.Refuses(claim, $"Cannot claim reward - Reward {Step1} for EnergyPass is not listed as unclaimed");
        Assert.Equal(GoldenPassSlotState.Locked, Golden.GetProductionSlotState(bakery, Start));

        Unlock(ZoneGoldenPassPassType.EnergyPass);
        Unlock(ZoneGoldenPassPassType.GoldenPass);
        World.Execute(claim);
        World.Execute(claim with { PassType = ZoneGoldenPassPassType.GoldenPass });

        // The boost adds 15 to a maximum of 20 and is gone on day 6. The production slot is
        // already disabled at day 5, the exact end of the event.
        Assert.Equal([35, 20], new[] { 4, 6 }.Select(day => Zone.EnergyLogic.GetCurrentMaxEnergy(Start.AddDays(day))));
        Assert.Equal(
            [GoldenPassSlotState.Unlocked, GoldenPassSlotState.Disable],
            new[] { 4, 5 }.Select(day => Golden.GetProductionSlotState(bakery, Start.AddDays(day))));
    }

    [Fact]
    public void The_end_grants_what_is_owed_without_boosts_and_the_next_pass_starts_afresh()
    {
        Join();
        Unlock(ZoneGoldenPassPassType.EnergyPass);
        // While the pass runs, coupons count as its points. Here 5 + 20 = 25 passes the second
        // reward at 20, which is also the milestone that the popup announces.
        Give(Key.Coupon, 20);
        Assert.True(Golden.IsMilestonePopupUnseen());
        World.Execute(new ZoneSeenGoldenPassEventMilestonePopupAction());
        Assert.False(Golden.IsMilestonePopupUnseen());
        // Eggs from both free rewards are added up. The storage boost of the energy lane is owed
        // as well but isn't listed here.
        Assert.Equal([Eggs(3), Milk(2)], Golden.GetUnclaimedRewards());
        World.Refuses(new ZoneFinishGoldenPassEventAction(), "Cannot finish GoldenPassEvent before it is over");

        GoToDay(10);
        World.Reload();
        World.Execute(new ZoneFinishGoldenPassEventAction());
        // Two rewards in two lanes make four entries, with the higher reward before the lower one.
        // The boost of Step1 is among them, yet it starts no energy boost after the end.
        Assert.Equal(
            [Step2, Step1, Step2, Step1], World.Published<ZoneCollectedGoldenPassRewardEvent>().Select(x => x.RewardInfo.EntityId));
        Assert.Empty(Zone.BoostLogic.EnergyBoostData);
        World.Execute(new ZoneParticipateOnGoldenPassEventAction { EventId = Second });

        // The 5 coupons are the initial points of the second pass, so the 25 of the first are not
        // carried over.
        Assert.Equal([3, 2, 5], Stock(Key.Eggs, Key.Milk, Key.Coupon));
        Assert.False(Golden.IsEnergyPassUnlocked());
    }

    [Fact]
    public void A_lane_that_is_paid_for_after_the_end_is_open_in_the_next_event_only()
    {
        // No pass is active yet, so the purchase is kept as paid ahead, and the next join uses it
        // up. That is why the second pass starts with the lane locked.
        Unlock(ZoneGoldenPassPassType.EnergyPass);
        Assert.Single(World.Published<ZonePassPaidAheadEvent>());
        World.Reload();

        Join();
        Assert.Equal((true, false), (Golden.IsEnergyPassUnlocked(), Golden.IsGoldenPassUnlocked()));
        Assert.True(Golden.CanRewardBeClaimed(Step1, ZoneGoldenPassPassType.EnergyPass));

        GoToDay(10);
        World.Execute(new ZoneFinishGoldenPassEventAction());
        World.Execute(new ZoneParticipateOnGoldenPassEventAction { EventId = Second });
        Assert.False(Golden.IsEnergyPassUnlocked());
    }

    [Fact]
    public void Points_and_lanes_can_be_given_while_it_runs()
    {
        Join();
        Give(Key.Coupon, 2);
        World.Execute(new ZoneUnlockGoldenPassLaneAdminAction { PassType = ZoneGoldenPassPassType.EnergyPass });
        Assert.Equal((7, true), (Golden.GetActiveEventProgress(), Golden.IsEnergyPassUnlocked()));

        // The pass lasts five days. On day 6 coupons can't be granted any more, although the pass
        // hasn't been finished.
        GoToDay(6);
        World.Refuses(new Change(zone => zone.ItemLogic.EnsureGrantable([Ungrantable])), UngrantableRefusal);
    }

    /// <summary>
    /// Reports a harvest straight to the task logic, so no field is needed and the stock stays as
    /// it is.
    /// </summary>
    private static Change Harvest(Key crop, int amount) =>
        new(zone => zone.UpdateTaskLogic.UpdateTasks(ZoneTaskType.Harvest, crop, amount));

    /// <summary>
    /// The entries have ids of their own but point to the shared tasks. This is how one harvest can
    /// move a daily and an ongoing task at the same time.
    /// </summary>
    private static List<ZoneGoldenPassEventTask> Pool(int firstId) =>
        [.. Crops.Select((_, i) => new ZoneGoldenPassEventTask { EntityId = new(firstId + i), TaskId = new(9000 + i) })];

    /// <summary>
    /// Each pass lasts five days, so the one from day 0 is over well before the one from day 10
    /// begins.
    /// </summary>
    private ZoneGoldenPassEventConfig Config(EntityId id, int day) => new()
    {
        EventId = id,
        EventStartingTime = Start.AddDays(day).Ticks,
        EventDurationInDays = 5,
        InitialEventProgress = 5,
        DailyTaskSlots = 1,
        OngoingTaskSlots = 2,
        DailyTasks = Pool(9100),
        OngoingTasks = Pool(9200),
        EnergyPassIncreaseStorageCapAmount = 15,
        Rewards =
        [
            new()
            {
                // This requirement equals the initial progress, so the first reward is owed
                // without any task. Several tests rely on that.
                EntityId = Step1,
                ProgressRequirement = 5,
                FreeReward = Eggs(1),
                EnergyReward = new(Key.EnergyPassRewardIncreaseStorageCap, 1),
                GoldReward = new(Key.GoldenPassRewardProductionSlot, 1),
            },
            new() { EntityId = Step2, ProgressRequirement = 20, FreeReward = Eggs(2), EnergyReward = Milk(2), IsMilestoneReward = true },
            new() { EntityId = Step3, ProgressRequirement = 100 },
        ],
    };

    private void Join() => World.Execute(new ZoneParticipateOnGoldenPassEventAction { EventId = First });

    private void Unlock(ZoneGoldenPassPassType lane) => World.Execute(new ZoneUnlockGoldenPassEventLaneAction { PassType = lane });
}
