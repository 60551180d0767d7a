/*
 * Checks how tasks on the merge board are delivered, sorted and opened, collection by collection.
 * Every test builds its design with With and then calls Start; after that it delivers through
 * Deliver and reads the open tasks through Open. Boards are written as text, and the items on them
 * decide which tasks can be delivered. The collections get consecutive keys from Bench.FirstTasks
 * on, by which they can name each other as predecessors.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

public class MergeTaskTests
{
    /// <summary>
    /// With gives the collection at index 1 this key, so the order of the list in a test matters.
    /// </summary>
    private const Key Second = Bench.FirstTasks + 1;

    /// <summary>
    /// The task needs two nails. In the second row the marked nail is used and the last one is left
    /// over; in the fourth the plain nail is usable, so the refusal shows that neither "n?" nor
    /// "n5" counts.
    /// </summary>
    [Theory]
    [InlineData("n h n", ". h .")]
    [InlineData("n# n n", ". . n")]
    [InlineData("n h", null)]
    [InlineData("n n? n5", null)]
    public void A_task_takes_one_reachable_item_for_each_requirement(string before, string? after)
    {
        var bench = With(before, [new() { FixedTasks = [Task(1, Nail, Nail)] }]).Start();

        if (after == null)
            bench.World.Refuses(Deliver(1), $"Task {new EntityId(1)} cannot be delivered because requirements are not fulfilled.");
        else
            bench.Do(Deliver(1)).Shows(after);
    }

    [Fact]
    public void The_preferred_item_goes_first_and_rewards_may_grow_with_the_level()
    {
        // Ten experience points lift the player to level 2, which turns the reward of 10 into 20.
        var bench = With("n n", [new() { FixedTasks = [Task(1, Nail) with { MultiplyRewardsByLevel = true }] }])
            .Start()
            .Grant(Key.CharacterXp, 10);

        bench.Do(Deliver(1) with { PreferItemId = bench.At(1) }).Shows("n .");

        Assert.Equal(100 + 2 * 10, bench.World.Player.SoftCurrency);
        bench.World.Refuses(Deliver(1), $"Could not find collection for task: {new EntityId(1)}");
    }

    [Fact]
    public void A_reward_that_can_not_be_granted_costs_no_items()
    {
        // The nail on the board meets the requirement, so only the reward of 0 can cause the
        // refusal.
        var bench = With("n", [new() { FixedTasks = [Task(1, Nail) with { Rewards = [new(Key.SoftCurrency, 0)] }] }]).Start();

        bench.World.Refuses(Deliver(1), "Trying to add amount 0 of item SoftCurrency");
    }

    [Fact]
    public void A_ring_of_collections_never_runs_out_and_waits_for_the_level()
    {
        // Each collection names the other as its predecessor. Delivering tasks 1 and 2 opens
        // nothing at level 1; ten experience points open task 3, and delivering that brings 1 and
        // 2 back.
        var bench = With(
            "n n h",
            [
                new() { FixedTasks = [Task(1, Nail), Task(2, Nail)], PreviousCollections = [Second] },
                new() { FixedTasks = [Task(3, Hinge)], PreviousCollections = [Bench.FirstTasks], CharacterLevel = 2 },
            ]).Start();
        var tasks = bench.Zone.MergeTwoTaskLogic;
        Assert.Equal(Key.NPC_Story_Main_Couple_Travelers_F, tasks.GetAssignedNpcForTask(new(2)));

        bench.Do(Deliver(1));
        Assert.Equal(Key.NPC_Story_Main_Couple_Travelers_F, tasks.GetAssignedNpcForTask(new(2)));
        Assert.Empty(Open(bench.Do(Deliver(2))));
        Assert.Equal([new(3)], Open(bench.Grant(Key.CharacterXp, 10)));
        Assert.Equal(Key.NPC_Productions_Dairy_M, tasks.GetAssignedNpcForTask(new(3)));
        Assert.Equal([new(1), new(2)], Open(bench.Do(Deliver(3))));
    }

    [Fact]
    public void Collections_open_by_a_quest_and_by_owning_enough()
    {
        // The empty first collection takes the place that opens at the start, so the other two
        // have to wait for their own triggers.
        var bench = With(
            "h n n",
            [
                new() { FixedTasks = [] },
                new() { FixedTasks = [Task(1, Hinge)], AutoOrderTriggerAmount = new(Hinge, 2) },
                new() { FixedTasks = [Task(2, Mallet)], UnlockedByQuest = new(99) },
            ]).Start();

        Assert.Empty(Open(bench.Do(new ZoneMergeTwoMoveItemToInventoryAction { BoardZoneType = Bench.BoardKey, Position = default })));
        // Dragging one nail onto the other makes the second hinge. The first lies in the
        // inventory, so the trigger amount of 2 counts both places.
        Assert.Equal([new(1)], Open(bench.Do(Bench.Drag(1, 0, 2, 0))));
        Assert.Empty(Open(bench.Do(Deliver(1))));
        Assert.Equal([new(2)], Open(bench.Change(zone => zone.MergeTwoTaskLogic.UpdateTasksFromQuests(new(99)))));
    }

    [Fact]
    public void A_task_that_comes_round_again_is_saved_once()
    {
        // A task without requirements can be delivered at once, and again after its collection is
        // activated a second time.
        var bench = With("n", [new() { FixedTasks = [Task(1)] }]).Start().Do(Deliver(1));
        bench.Change(zone => zone.MergeTwoTaskLogic.ActivateTaskCollection(Bench.FirstTasks, level: 1)).Do(Deliver(1));

        Assert.Equal([new(1)], Assert.Single(bench.World.Player.MergeTwoTaskCollectionStates).CompletedTasks);
    }

    [Fact]
    public void The_tasks_nearest_to_done_come_first_and_of_those_the_ones_for_a_stage()
    {
        // With one nail on the board, task 4 is complete, 3 and 2 are half done and 1 has nothing.
        // The stage decides between 3 and 2, which would otherwise tie.
        var forStage = Task(3, Nail, Mallet) with { StageId = EntityIdConstants.HomeStage };
        var bench = With("n", [new() { FixedTasks = [Task(1, Mallet), Task(2, Nail, Hinge), forStage, Task(4)] }]).Start();

        Assert.Equal([new(4), new(3), new(2), new(1)], Open(bench));
    }

    private static Bench With(string layout, List<ZoneMergeTwoTaskCollectionConfig> collections)
    {
        var bench = new Bench(layout);
        bench.Design.MergeTwoTaskCollectionConfigs =
            [.. collections.Select((config, i) => config with { ZoneType = Bench.FirstTasks + i })];
        return bench;
    }

    /// <summary>
    /// Each item becomes a requirement of its own with amount 1, so two nails are two requirements
    /// and not one of amount 2.
    /// </summary>
    private static ZoneMergeTwoTaskItem Task(int id, params Key[] items) =>
        new() { TaskId = new(id), Requirements = [.. items.Select(item => new ZoneIntData(item, 1))],
            Rewards = [new(Key.SoftCurrency, 10)] };

    private static ZoneMergeTwoDeliverTaskAction Deliver(int task) => new() { BoardZoneType = Bench.BoardKey, TaskId = new(task) };

    private static List<EntityId> Open(Bench bench) =>
        bench.Zone.MergeTwoTaskLogic.GetAllTasksSorted(Bench.BoardKey).ConvertAll(task => task.TaskId);
}
