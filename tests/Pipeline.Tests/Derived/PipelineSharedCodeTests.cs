/*
 * Checks the static computations that turn quests, recipes, prices and stages into exported rows.
 * The inputs are plain records or a small stage built with AddStage and Place. Problems surface in
 * two ways: as an exception, whose message Fails compares, or as a logged error, which Logged must
 * take out before the test ends because EditorTests fails on what is left. Rows are still returned
 * after a logged error, so those tests check both.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class PipelineSharedCodeTests : EditorTests
{
    /// <summary>
    /// Errors written here must arrive in Log.Written, since Logged compares what was collected
    /// there.
    /// </summary>
    private readonly EngineLogPipelineLogger _logger = new();

    [Fact]
    public void Unlocks_come_from_the_quests_alone_and_each_quest_counts_once()
    {
        // Quest 99 must vanish from this record, because its quest ids are replaced by those found
        // in the quests. The levels have no other source and are kept.
        ZoneUnlockConfig[] own = [new() { ZoneType = Key.Dairy, UnlockLevels = [3], UnlockQuestIds = [new(99)] }];
        var quests = new ZoneQuestsConfig
        {
            Unlocks =
            [
                new() { QuestId = new(1), UnlockType = Key.Bakery, UnlockId = new(8) },
                new() { QuestId = new(1), UnlockType = Key.Bakery },
                new() { QuestId = new(2), UnlockType = Key.Dairy },
                new() { QuestId = new(2), UnlockUnveilGroupId = new(7) },
                new() { QuestId = new(3), UnlockId = new(8) },
                new() { UnlockId = new(9) },
            ],
        };

        PipelineSharedCode.ExportIdUnlocks(quests, own, out var types, out var groups, out var entities);

        // The record passed in stays first, although the quests name Bakery before Dairy. Quest 1
        // names Bakery twice but is listed once; Single would throw on a repeat.
        Assert.Equal([(Key.Dairy, 2), (Key.Bakery, 1)], types.Select(row => (row.ZoneType, row.UnlockQuestIds.Single().Key)));
        Assert.Equal([3], types[0].UnlockLevels);
        Assert.Equal([(7, 2)], groups.Select(row => (row.UnveilGroupId.Key, row.UnlockQuests.Single().Key)));
        // Entity 8 gets quest 3 but not quest 1, whose row also names a zone type and counts for
        // that alone. Entity 9 is left out because its row has no quest.
        Assert.Equal([(8, 3)], entities.Select(row => (row.EntityId.Key, row.UnlockQuests.Single().Key)));
    }

    /// <summary>
    /// The first case shows that the order of the slots is free as long as 0, 1 and 2 all occur. In
    /// the second, 1 is missing and only that gap is reported, not the 3 beyond it. In the third, 0
    /// occurs twice.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 0, 2 })]
    [InlineData(new[] { 0, 2, 3 }, "Missing feeding slot index: 1 for type: ChickensFeedingSlot")]
    [InlineData(new[] { 0, 0, 1 }, "Duplicated feeding slot index: (ChickensFeedingSlot, 0) for type: ChickensFeedingSlot")]
    public void Feeding_slots_must_count_up_from_zero(int[] indices, params string[] errors)
    {
        var home = AddStage("Home", Home, "1");
        AddKey<FeedingSlotData>(Key.ChickensFeedingSlot);
        foreach (var (position, index) in indices.Index())
        {
            // The placed object and its slot record share an entity id, 20 plus the position,
            // which ties the two together.
            Place(home, 20 + position, Key.ChickensFeedingSlot);
            home.FeedingSlots.Add(new() { EntityId = new(20 + position), SlotIndex = index });
        }

        // The slots come back complete and in their given order even when an error is logged.
        Assert.Equal(home.FeedingSlots, PipelineSharedCode.ComputeAnimalFeedingSlot(home.StageMeta, home, Registry, _logger));
        Logged(errors);
    }

    [Fact]
    public void A_placed_animal_begins_with_its_one_recipe()
    {
        var home = AddStage("Home", Home, "1");
        AddKey<AnimalsData>(Key.Chicken);
        Place(home, 20, Key.Chicken);
        // The recipe belongs to the animal because the animal's own key is listed as a production
        // location.
        ZoneRecipeConfig[] recipes = [new() { ProducedGood = Key.Eggs, ProductionLocations = [Key.Chicken] }];

        Assert.Equal(
            [new() { EntityId = new(20), ProducedGood = Key.Eggs, ProductionCycles = 3 }],
            PipelineSharedCode.ComputeInitialProductionConfig(home, recipes, Registry, _logger));
        // A missing recipe is thrown and not logged, so this call gets by with a null logger.
        Fails("Could not find recipe for animal: (EntityId: 20, Chicken)", () =>
            PipelineSharedCode.ComputeInitialProductionConfig(home, [], Registry, logger: null));
    }

    [Fact]
    public void A_fragment_belongs_to_the_first_building_that_costs_it()
    {
        AddKey<FragmentTypeData>(Key.LP_PlumTree_Fragments);
        // Membership in this group makes a key count as a fragment building. Bakery has the same
        // costs and comes first in the prices, but it is not in the group, so it neither wins nor
        // adds to the count of 2 in the message.
        AddKey<IconTypeData>(Key.LP_PlumTree, Group.FragmentBuildings);
        AddKey<IconTypeData>(Key.LP_PeachTree, Group.FragmentBuildings);
        var prices = ((List<Key>)[Key.Bakery, Key.LP_PlumTree, Key.LP_PeachTree]).Select(building =>
            new ZonePricingConfig { ZoneType = building, Prices = [new() { Costs = [new(Key.LP_PlumTree_Fragments, 6)] }] });

        Assert.Equal(Key.LP_PlumTree, Assert.Single(PipelineSharedCode.ComputeFragmentConfigs(prices, _logger)).Building);
        Logged("Fragment LP_PlumTree_Fragments is used in multiple (2) building pricing configs: LP_PlumTree, LP_PeachTree. "
            + "Only one building allowed per fragment type!");
    }

    [Fact]
    public void A_stage_without_predecessor_or_start_is_reported_and_still_listed()
    {
        // AddStage gives each stage but Home a predecessor, so it has to be cleared for the first
        // error to occur.
        var fen = AddStage("Fen", new(9), "11").StageMeta;
        fen.PreviousStage = default;
        // One cell too far: the stage is 2 wide, so x may be 0 or 1.
        fen.PlayerStartPosition = (2, 0);
        fen.BuildingGridArea = new(2, 0, -2, 1);

        var config = Assert.Single(PipelineSharedCode.ComputeStageMetaConfigs([fen]));

        // The area starts at x = 2 with a width of -2. The exported X is its lower edge, 2 - 2 =
        // 0, while the width keeps its sign.
        Assert.Equal(("Fen", 0, -2), (config.Name, config.BuildingGridX, config.BuildingGridWidth));
        Logged(
            "The stage: (9), does not has a previous stage assigned",
            "Invalid player start position in stage: Fen, (2, 0), stage size: (2, 1)");
    }
}
