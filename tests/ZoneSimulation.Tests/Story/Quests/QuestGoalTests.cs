/*
 * Checks how the different kinds of quest goal count progress. Every test begins with quest A,
 * adds goals to the story configuration, calls Start and then changes the world through items,
 * actions or the logic itself. Progress reads the count of a single goal, while IsDone tells
 * whether A as a whole has its goals met. What happens before Start matters, because some goals
 * count only from then on and others also count what is already there.
 */
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class QuestGoalTests
{
    private readonly StoryWorld _game = new StoryWorld().Quest(A);

    private ZoneQuestsConfig Story => _game.Story;

    /// <summary>
    /// True while the goals are met but the quest itself has not been completed yet.
    /// </summary>
    private bool IsDone => _game.Quests.GetQuestState(A) == QuestState.GoalsCompleted;

    /// <summary>
    /// The numbers refer to the three objects in the test below, two long grass and a small pine,
    /// at home. Fields left out do not restrict the goal, and those given must fit together.
    /// </summary>
    public static TheoryData<ActionPerformedCondition, int> ActionGoals => new()
    {
        { new(), 3 },
        { new() { Item = Key.LongGrass }, 2 },
        { new() { ItemGroup = Group.Collectables }, 3 },
        { new() { ItemGroup = Group.Buildings }, 0 },
        { new() { EntityId = B }, 1 },
        { new() { StageId = Home, Item = Key.PineTreeSmall }, 1 },
        { new() { StageId = Forest }, 0 },
    };

    [Theory]
    [MemberData(nameof(ActionGoals))]
    public void An_action_counts_where_it_fits_all_that_the_goal_names(ActionPerformedCondition goal, int expected)
    {
        List<(EntityId Entity, Key Type)> objects = [(B, Key.LongGrass), (C, Key.LongGrass), (D, Key.PineTreeSmall)];
        // The same goal is counted along two paths, object by object and as one list, and both
        // must agree. Times is above the three objects, so neither goal is finished on the way.
        Story.ActionPerformedConditions.AddRange(
            goal with { QuestId = A, ConditionId = Goal, Action = Key.QuestActionClearItem, Times = 9 },
            goal with { QuestId = A, ConditionId = OtherGoal, Action = Key.QuestActionEntityUnveiled, Times = 9 });
        _game.Start();

        _game.Do(zone => objects.ForEach(x => zone.QuestSystems.ActionPerformed(Key.QuestActionClearItem, x.Type, Home, x.Entity, 1)));
        _game.Do(zone => zone.QuestSystems.ActionPerformed(Key.QuestActionEntityUnveiled, objects, Home));

        Assert.Equal((expected, expected), (_game.Progress(Goal), _game.Progress(OtherGoal)));
    }

    [Fact]
    public void Quests_count_the_goals_and_completions_of_other_quests()
    {
        _game.Quest(B, stage: Forest).Collect(B, Key.Wheat, 1);
        Story.ActionPerformedConditions.AddRange(
            new() { QuestId = A, ConditionId = Goal, Action = Key.QuestActionCompleteQuestGoals, EntityId = B, Times = 1 },
            new() { QuestId = A, ConditionId = OtherGoal, Action = Key.QuestActionCompleteQuestsInStage, EntityId = Forest, Times = 1 });
        _game.Start();

        _game.Give(Key.Wheat, 1);
        // Meeting the goals of B and completing B are separate steps, so the second goal stays at
        // 0 until the action below.
        Assert.Equal((1, 0), (_game.Progress(Goal), _game.Progress(OtherGoal)));

        _game.World.Execute(new ZoneCompleteQuestAction { Quest = B });
        Assert.True(IsDone);
    }

    [Fact]
    public void A_gift_counts_by_its_amount_and_never_for_a_named_character()
    {
        var goal = new ActionPerformedCondition { QuestId = A, ConditionId = Goal, Action = Key.QuestActionGiftPallmerers, Times = 9 };
        Story.ActionPerformedConditions.AddRange(goal, goal with { ConditionId = OtherGoal, Item = Key.InventorNPC });
        _game.Start();

        _game.Do(zone => zone.QuestSystems.PallmererReceivedAGift(Key.InventorNPC, Key.Wheat, 3));

        // The inventor did receive the gift, yet the goal that names him stays at 0, while the
        // open goal counts the 3 wheat and not one gift.
        Assert.Equal((3, 0), (_game.Progress(Goal), _game.Progress(OtherGoal)));
    }

    [Fact]
    public void Collecting_counts_from_the_start_and_having_counts_what_is_there()
    {
        _game.World.Player.StorageContent.Add(new(Key.Wheat, 4));
        _game.Collect(A, Key.Wheat, 10, Goal);
        Story.PlayerHasConditions.Add(new() { QuestId = A, ConditionId = OtherGoal, Item = Key.Wheat, Amount = 5 });
        _game.Start();
        // The 4 wheat from before the quest count only for the goal about having them.
        Assert.Equal((0, 4), (_game.Progress(Goal), _game.Progress(OtherGoal)));

        _game.Give(Key.Wheat, 8);
        _game.Do(zone => zone.ItemLogic.Deduct(Key.Wheat, 12, useHardCurrency: false));
        _game.Give(Key.Wheat, 3);
        _game.Give(Key.Wheat, 1);

        // Collecting gives 8 + 3 = 11, which meets the goal of 10, so the last wheat is no longer
        // added. Having was met at 12 in storage and stays at its 5, although only 4 are left at
        // the end.
        Assert.Equal((11, 5), (_game.Progress(Goal), _game.Progress(OtherGoal)));
        Assert.True(IsDone);
    }

    [Fact]
    public void A_batch_counts_as_itself_and_as_its_contents()
    {
        _game.World.Design.StorageItemBatchesConfigs.Add(
            new() { BatchItemType = Key.Plank, SingleItemType = Key.WoodLogs, BatchMultiplier = 5 });
        _game.Collect(A, Key.Plank, 99, Goal).Collect(A, Key.WoodLogs, 99, OtherGoal).Start();

        _game.Give(Key.Plank, 2);

        // Two batches of 5 count as 2 planks and as 10 logs.
        Assert.Equal((2, 10), (_game.Progress(Goal), _game.Progress(OtherGoal)));
    }

    [Fact]
    public void Only_paying_meets_a_goal_to_hand_something_over()
    {
        Story.PayFromInventoryConditions.Add(new() { QuestId = A, ConditionId = Goal, Item = Key.Wheat, Amount = 5 });
        var pay = new ZonePayConditionFromInventoryAction { ConditionId = Goal };
        _game.Give(Key.Wheat, 4);
        // Before the quest has started, paying is accepted but takes nothing: the wheat is still
        // there for the later steps.
        _game.World.Execute(pay);
        _game.Start();
        var before = _game.World.Snapshot();

        // 4 wheat do not cover the 5 asked for, and a failed payment must not take a part of them.
        Assert.Throws<ZoneSimulationException>(() => _game.World.Execute(pay));
        Assert.Equal(before, _game.World.Snapshot());
        Assert.Equal(EntityId.Invalid, _game.Quests.FindFirstReadyToPayQuest(_game.World.Now));

        // With 6 wheat the quest becomes ready to pay, but owning enough does not meet the goal by
        // itself.
        Assert.Equal([new ZoneQuestConditionUpdatedEvent(A)], _game.Told(() => _game.Give(Key.Wheat, 2)));
        Assert.Equal(A, _game.Quests.FindFirstReadyToPayQuest(_game.World.Now));

        _game.World.Execute(pay);
        Assert.Equal((true, 1), (IsDone, _game.Amount(Key.Wheat)));
        Assert.Empty(_game.World.Player.UnseenCompletedQuestGoals);
        _game.World.Refuses(pay, $"Cannot pay for condition: {Goal}, because it´s already done");
    }

    [Fact]
    public void Skipping_costs_the_whole_goal_and_only_a_running_one_can_be_skipped()
    {
        _game.Collect(A, Key.Wheat, 6, Goal).Collect(A, Key.Wheat, 50, OtherGoal);
        _game.World.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        var skip = new ZoneSkipStepAction { ConditionId = Goal };
        _game.World.Refuses(skip, $"Can not find ZoneQuestConditionState to EntityId: {Goal}");
        _game.Start();
        _game.Give(Key.Wheat, 5);

        _game.World.Execute(skip);

        // 5 of 6 wheat were there, yet skipping costs 6 and not the 1 missing, which leaves 4 of
        // 10 hard currency.
        Assert.Equal((6, 4), (_game.Progress(Goal), _game.Amount(Key.HardCurrency)));
        Assert.Throws<InvalidOperationException>(() => _game.World.Execute(skip));
        // The same rule asks for all 50 here, even though 5 wheat already count for this goal.
        _game.World.Refuses(
            new ZoneSkipStepAction { ConditionId = OtherGoal }, "Not enough HardCurrency, current Amount: 4, requested: 50");
    }

    [Fact]
    public void One_goal_of_a_pair_is_enough_and_the_other_takes_no_payment()
    {
        _game.Collect(A, Key.Milk, 1, ThirdGoal).Collect(A, Key.Wheat, 1, Goal);
        Story.PayFromInventoryConditions.Add(new() { QuestId = A, ConditionId = OtherGoal, Item = Key.SoftCurrency, Amount = 5 });
        Story.OrConditions.Add(new() { QuestId = A, Condition1 = Goal, Condition2 = OtherGoal });
        _game.Start();

        _game.Give(Key.Wheat, 1);
        _game.World.Execute(new ZonePayConditionFromInventoryAction { ConditionId = OtherGoal });
        // The wheat has settled the pair, so the payment is accepted without taking coins. The
        // quest stays open because milk is outside the pair and still required.
        Assert.Equal((false, 100), (IsDone, _game.Amount(Key.SoftCurrency)));

        _game.Give(Key.Milk, 1);
        Assert.True(IsDone);
        // Milk comes first in the unsorted list, so the pair begins at index 1.
        Assert.Equal(1, _game.Quests.GetOrConditionIndex(_game.Quests.GetAllConditionsOfQuest(A, sorted: false)));
    }

    /// <summary>
    /// Corn meets the first pair, which does not finish the quest. Eggs meet the second pair and
    /// finish it, even with wheat and corn both missing.
    /// </summary>
    [Theory]
    [InlineData(Key.Corn, false)]
    [InlineData(Key.Eggs, true)]
    public void Only_the_last_pair_counts(Key collected, bool isDone)
    {
        _game.Collect(A, Key.Wheat, 1, Goal).Collect(A, Key.Corn, 1, OtherGoal).Collect(A, Key.Milk, 1, C).Collect(A, Key.Eggs, 1, D);
        Story.OrConditions.AddRange(new() { Condition1 = Goal, Condition2 = OtherGoal }, new() { Condition1 = C, Condition2 = D });
        _game.Start();

        _game.Give(collected, 1);

        Assert.Equal(isDone, IsDone);
    }

    [Fact]
    public void A_goal_by_level_keeps_the_item_and_amount_of_the_level_at_its_start()
    {
        _game.Collect(A, Key.Eggs, 1, Goal);
        // At level 1 the goal becomes 2 corn, which replaces the 1 egg configured above.
        Story.LevelBasedConditionGoals.Add(new() { ConditionId = Goal, LevelBasedAmountId = C, LevelBasedZoneKeyId = D });
        _game.World.Design.LevelBasedAmounts.Add(
            new() { Id = C, Levels = [new() { PlayerLevel = 1, Amount = 2 }, new() { PlayerLevel = 2, Amount = 9 }] });
        _game.World.Design.LevelBasedItems.Add(new() { Id = D, Levels = [new() { PlayerLevel = 1, ZoneType = Key.Corn }] });
        _game.Start();

        // The experience comes after the start, so the 9 set for level 2 must not replace the 2
        // already fixed.
        _game.Give(Key.CharacterXp, 10);
        _game.Give(Key.Eggs, 5);
        Assert.False(IsDone);

        _game.Give(Key.Corn, 2);
        Assert.True(IsDone);
        Assert.Equal((EntityId.Invalid, Key.Corn), _game.Quests.GetConditionInfo(Goal).GetIconInfo(Goal));
    }

    [Fact]
    public void Unveiled_objects_count_by_entity_and_twice_by_type_and_group()
    {
        _game.Place(Key.LongGrass);
        _game.Place(Key.LongGrass, Fog);
        var tree = _game.Place(Key.PineTreeSmall, Fog);
        Story.PlayerHasUnveiledConditions.AddRange(
            new() { QuestId = A, ConditionId = Goal, ZoneType = Key.LongGrass, ItemGroup = Group.Collectables, StageId = Home, Amount = 5 },
            new() { QuestId = A, ConditionId = OtherGoal, EntityId = tree, Amount = 1 });
        _game.Start();
        // The one visible grass counts once for its type and once for its group, which makes 2.
        Assert.Equal((2, 0), (_game.Progress(Goal), _game.Progress(OtherGoal)));

        _game.Do(zone => zone.UnveilLogic.UnveilGroupCascading(Fog, _game.World.Now));

        // Lifting the fog gives 2 grass by type and 3 collectables by group, the pine included,
        // which is exactly the 5 needed.
        Assert.True(IsDone);
    }

    [Fact]
    public void Removed_objects_count_by_list_or_by_type_also_from_before_the_quest()
    {
        var first = _game.Place(Key.LongGrass);
        var second = _game.Place(Key.LongGrass);
        var tree = _game.Place(Key.PineTreeSmall);
        Story.PlayerHasRemovedConditions.AddRange(
            new() { QuestId = A, ConditionId = Goal, ZoneType = Key.LongGrass, StageId = Home, Amount = 2 },
            new() { QuestId = A, ConditionId = OtherGoal, Entities = [second, tree], Amount = 2 });
        // Cleared before the start on purpose, because removals from before the quest have to
        // count.
        _game.Clear(first);
        _game.Start();

        _game.Clear(tree);
        // The first goal has the early grass and the second has the pine. The other grass is in
        // both goals, so clearing it finishes them together.
        Assert.Equal((1, 1), (_game.Progress(Goal), _game.Progress(OtherGoal)));

        _game.Clear(second);
        Assert.True(IsDone);
    }

    [Fact]
    public void A_building_counts_in_its_stage_once_it_is_unveiled_and_finished()
    {
        var site = _game.Place(Key.Dairy);
        _game.Place(Key.Dairy, Fog);
        _game.World.Home.Constructions.Add(new() { EntityId = site });
        var goal = new PlayerHasBuildingCondition { QuestId = A, ConditionId = Goal, Building = Key.Dairy, Amount = 1 };
        Story.PlayerHasBuildingConditions.AddRange(
            goal, goal with { ConditionId = OtherGoal, EntityId = site }, goal with { ConditionId = ThirdGoal, StageId = Forest });
        _game.Start();
        // One dairy is still under construction and the other is hidden in the fog, so neither
        // counts yet.
        Assert.DoesNotContain(_game.Quests.GetAllConditions(), _game.Quests.IsConditionMet);

        _game.Do(zone => zone.UnveilLogic.UnveilGroupCascading(Fog, _game.World.Now));
        // The unveiled dairy meets only the open goal, since the second names the building site
        // and the third another stage.
        Assert.Equal([Goal], _game.Quests.GetAllConditions().Where(_game.Quests.IsConditionMet));

        // The construction has to be gone before the quests hear of the building, because an
        // unfinished one does not count.
        _game.Do(zone => zone.ConstructionLogic.RemoveIfPresent(site));
        _game.Do(zone => zone.QuestSystems.BuildingBuilt(site, Key.Dairy));
        Assert.Equal([Goal, OtherGoal], _game.Quests.GetAllConditions().Where(_game.Quests.IsConditionMet));
    }

    [Fact]
    public void A_building_that_has_become_an_ornament_counts_still_even_when_it_comes_back_later()
    {
        // The pot is the upgrade of the cherry tree, so placed pots count for a goal that asks for
        // the tree.
        _game.World.Design.UpgradableConfigs.Add(new() { BuildingType = Key.LP_CherryTree, UpgradeTo = Key.Deco_FlowerPotA3 });
        _game.Place(Key.Deco_FlowerPotA3);
        _game.Place(Key.Deco_FlowerPotA3, Fog);
        var goal = new PlayerHasBuildingCondition { QuestId = A, ConditionId = Goal, Building = Key.LP_CherryTree, Amount = 1 };
        Story.PlayerHasBuildingConditions.AddRange(goal, goal with { ConditionId = OtherGoal, Amount = 2 });

        _game.Start();
        Assert.Equal([Goal], _game.Quests.GetAllConditions().Where(_game.Quests.IsConditionMet));

        _game.Do(zone => zone.UnveilLogic.UnveilGroupCascading(Fog, _game.World.Now));
        // The second pot brings the count to 2 once it comes out of the fog, without a new
        // building being reported.
        Assert.True(IsDone);
    }

    [Fact]
    public void An_encounter_counts_when_its_reward_is_collected()
    {
        var fox = _game.Place(Key.AE_fox);
        _game.World.Design.AnimalEncounterConfig.Add(new() { ZoneType = Key.AE_fox, RequiredResearchAmount = 1 });
        // The research already stands at the required 1, so the reward can be collected at once,
        // and that is the moment that counts.
        _game.World.Home.AnimalEncounters.Add(new() { ReferenceId = fox, ResearchedAmount = 1 });
        var goal = new PlayerHasEncounteredAnimalCondition { QuestId = A, ConditionId = Goal, Amount = 1 };
        Story.PlayerHasEncounteredAnimalConditions.AddRange(
            goal,
            goal with { ConditionId = OtherGoal, AnimalEncounter = Key.AE_fox, StageId = Home },
            goal with { ConditionId = ThirdGoal, StageId = Forest });
        _game.Start();

        _game.Do(zone => zone.AnimalEncounterLogic.CollectReward(fox));

        // The fox lives at home, so the goal for the forest stays open.
        Assert.Equal([Goal, OtherGoal], _game.Quests.GetAllConditions().Where(_game.Quests.IsConditionMet));
    }

    [Fact]
    public void A_puzzle_goal_measures_the_puzzle_of_its_level()
    {
        var gate = _game.Place(Key.FrozenGate);
        _game.Map.WorldPuzzles.Add(new() { ZoneType = Key.Boulder, StageId = Home, Pieces = [new() { Id = gate, EndState = 1 }] });
        _game.World.Design.WorldPuzzlePieceConfigs.Add(new() { ZoneType = Key.FrozenGate, TileStateAmount = 2 });
        _game.World.Design.LevelBasedItems.Add(new() { Id = D, Levels = [new() { PlayerLevel = 1, ZoneType = Key.Boulder }] });
        // The goal names no puzzle of its own. The entry below supplies the boulder puzzle through
        // the player's level.
        Story.PlayerHasSolvedWorldPuzzleConditions.Add(new() { QuestId = A, ConditionId = Goal });
        Story.LevelBasedConditionGoals.Add(new() { ConditionId = Goal, LevelBasedZoneKeyId = D });
        _game.Start();
        Assert.False(IsDone);

        // The gate has two states, so a single interaction brings it to EndState 1, and as the
        // only piece it solves the puzzle.
        _game.Do(zone => zone.WorldPuzzleLogic.InteractWithPuzzlePiece(gate));

        Assert.True(IsDone);
    }
}
