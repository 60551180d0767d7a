/*
 * Compares what orders, the ferry, recipes, building sites, quests and merge tasks ask for with
 * the level at which the player can have it. Most tests collect the requested items and hand them
 * to AssertAvailable, which asks FirstLevelOf for the earliest level of each. That level comes
 * from the recipes or, for goods without one, from the set FoundOrGiven. Two other questions are
 * answered apart from levels: IsEndless tells whether an item can run out for good, and the merge
 * test follows the combinations from the producers.
 */
namespace Pallmere.Design.Tests;

/// <summary>This part tests that the player can get every good by the time that it is needed.</summary>
public sealed partial class PlayabilityTests
{
    /// <summary>
    /// Is higher than any level, so an item without a source fails each comparison.
    /// </summary>
    private const int Never = int.MaxValue;

    [Fact]
    public void An_order_asks_for_what_can_be_had_at_its_level() => Assert.All(Tables.OrderBoardConfigs, board =>
    {
        foreach (var order in board.TutorialOrders ?? [])
            AssertAvailable(order.Stacks, order.OrderUnlockLevel, "A first order");
        // Levels at which the board has no slots are left out, since no order can appear there.
        // The order board and the other boards have their slots in different columns.
        foreach (var level in Tables.ZonePlayerLevelConfig.Where(
            row => (board.BuildingKey == Orderboard ? row.OrderSlots : row.RiftOrderSlots) > 0))
        {
            // The first entry belongs to level 1. Beyond the end of the list its last entry stays
            // in force: with 10 entries, level 3 uses the third and level 12 the tenth.
            foreach (var order in board.OrdersByLevel.Take(level.PlayerLevel).Last().Orders)
                AssertAvailable(order.Stacks, level.PlayerLevel, "An order");
        }
    });

    /// <summary>The ferry's window has space for three crates, three requests in each, and three tiers.</summary>
    [Fact]
    public void The_ferry_asks_for_what_fits_on_deck_and_can_be_had()
    {
        var boat = Tables.ZoneBoatConfig;
        // The position in the list gives the level, starting at 1. The first order has no
        // position, so it is checked at the level that unlocks the signboard.
        var orders = boat.ScriptedOrdersByLevel.SelectMany((level, index) => level.Orders.Select(order => (order, index + 1)))
            .Append((boat.TutorialOrder, _game.Simulation.UnlockLogic.GetUnlockLevel(BoatSignboard)));
        Assert.Equal(3, boat.CrateCount);
        foreach (var (order, level) in orders)
        {
            Assert.Equal(3, order.TierRewards.Length);
            Assert.InRange(order.Requests.Length, 1, 3);
            Assert.Distinct(order.Requests.Select(request => request.Request.ZoneType));
            AssertAvailable(order.Requests.Select(request => request.Request), level, "The ferry");
        }
    }

    [Fact]
    public void A_recipe_asks_for_what_can_be_had_when_it_opens() => Assert.All(Tables.RecipeConfigs, recipe =>
        AssertAvailable(recipe.Ingredients, OpeningOf(recipe), NameOf(recipe.ProducedGood)));

    /// <summary>This test doesn't check the time. Only playing the story shows whether the goods are available early enough.</summary>
    [Fact]
    public void Building_sites_landmarks_and_quests_ask_for_what_can_be_had_at_all()
    {
        var quests = Tables.ZoneQuestsConfig;
        // Only the kinds matter here, so the goals of the quests are taken with the amount 1.
        ZoneIntData[] asked =
        [
            .. Tables.ConstructionStepsConfigs.SelectMany(site => site.Steps).SelectMany(step => step.RequiredMaterials ?? []),
            .. LandmarkMaterials,
            .. quests.ResourceCollectedConditions.Select(goal => 1 * goal.Resource),
            .. quests.PlayerHasConditions.Select(goal => 1 * goal.Item),
            .. quests.PayFromInventoryConditions.Select(goal => 1 * goal.Item),
        ];

        // Items without a storage record are skipped, because only stored goods have to come from
        // one of the known sources.
        AssertAvailable(
            asked.Where(item => Tables.StorageItemConfigs.Exists(row => row.ZoneType == item.ZoneType)), Economy.LastLevel, "The story");
    }

    /// <summary>A player who has cleared all stages and sold everything must still be able to reach the feast.</summary>
    [Fact]
    public void What_the_story_takes_can_be_had_again_or_can_t_be_sold()
    {
        var quests = Tables.ZoneQuestsConfig;
        EntityId[] stages = [HomeStage, StageC1S1, StageC1S2, StageC1S3, StageC1S4];
        var sites = quests.PlayerHasBuildingConditions.Where(goal => stages.Contains(goal.StageId)).Select(goal => goal.Building)
            .ToHashSet();
        // Takes the sites that quests require on these stages, the landmarks and the payments from
        // the inventory. A payment that is one side of an either-or condition is left out, because
        // the player can meet the other side.
        ZoneIntData[] taken =
        [
            .. Tables.ConstructionStepsConfigs.Where(site => sites.Contains(site.ZoneType))
                .SelectMany(site => site.Steps).SelectMany(step => step.RequiredMaterials ?? []),
            .. LandmarkMaterials,
            .. quests.PayFromInventoryConditions.Where(goal => !quests.OrConditions.Exists(
                    pair => pair.Condition1 == goal.ConditionId || pair.Condition2 == goal.ConditionId))
                .Select(goal => 1 * goal.Item),
        ];

        Assert.Empty(taken.Select(item => item.ZoneType).Distinct().Where(item => !IsEndless(item)).Select(NameOf));
    }

    [Fact]
    public void Goods_are_offered_for_sale_but_never_the_fittings_that_a_landmark_cannot_do_without()
    {
        Assert.All(ZoneKeyLookUp.GetZoneTypes(Group.Goods), good => Assert.NotEqual(0, Design.MarketPriceConfig.Get(good).MarketOccurence));
        // A fitting must be worth nothing and never turn up on the market, so that it can't be
        // sold or bought there.
        Assert.All(ZoneKeyLookUp.GetZoneTypes(Group.MergeTwoVisualProgressionResource), fitting =>
            Assert.True(Design.MarketPriceConfig.Get(fitting) is { SellPrice: 0, MarketOccurence: 0 }, NameOf(fitting)));
    }

    [Fact]
    public void A_merge_task_asks_for_what_a_producer_leads_to()
    {
        var made = Tables.MergeTwoProducerConfig.SelectMany(producer => producer.Production.Entries)
            .Select(entry => entry.ZoneType)
            .ToHashSet();
        // Any stops at the first pair whose item is made and whose result is new, because Add
        // returns true only then. Each pass thus adds one result: with A made and pairs from A to
        // B and from B to C, the passes add B, then C, then nothing, which ends the loop.
        while (Tables.MergeTwoCombinationConfig.Any(pair => made.Contains(pair.Item) && made.Add(pair.Result)))
        {
        }

        var asked = Tables.MergeTwoTaskCollectionConfigs.SelectMany(tasks => tasks.FixedTasks).SelectMany(task => task.Requirements);
        Assert.Empty(asked.Select(item => item.ZoneType).Except(made).Select(NameOf));
    }

    /// <summary>
    /// Landmarks whose stage isn't part of the design are left out, so their costs aren't demanded.
    /// </summary>
    private IEnumerable<ZoneIntData> LandmarkMaterials => Tables.ConstructionLevelsWithStepsConfig
        .Where(landmark => Design.StageConfigs.Contains(landmark.ExplorationStageId))
        .SelectMany(landmark => landmark.Levels).SelectMany(level => level.Steps).SelectMany(step => step.RequiredMaterials);

    /// <summary>
    /// An item can't run out if it isn't traded, if it lies in the stage inventory, if it is the
    /// first loot of something that regrows, or if a recipe makes it from endless ingredients
    /// alone. A recipe without ingredients qualifies too. The recursion relies on recipes that
    /// don't lead back to their own good.
    /// </summary>
    private bool IsEndless(Key item) =>
        !Design.MarketPriceConfig.Contains(item)
        || Design.MarketPriceConfig.Get(item).MarketOccurence == 0
        || Design.StorageItem.Get(item).StorageBuilding == StageInventory
        || Tables.CollectableLootConfig.Exists(source => source.Loot is [var first, ..] && first.Resource == item
            && ZoneKeyLookUp.HasArchetypeType(source.CollectableType, ZoneArchetype.ResourceFactoryCollectableType))
        || Tables.RecipeConfigs.Exists(recipe => recipe.ProducedGood == item
            && recipe.Ingredients.All(ingredient => IsEndless(ingredient.ZoneType)));

    private void AssertAvailable(IEnumerable<ZoneIntData> items, int level, string asker)
    {
        foreach (var item in items)
            Assert.True(FirstLevelOf(item.ZoneType) <= level, $"{asker} asks for {NameOf(item.ZoneType)} at level {level}.");
    }

    /// <summary>
    /// Returns the level from which on the player can get an item. Goods that are found or given are available from the beginning, and
    /// others when their recipe is unlocked.
    /// </summary>
    private int FirstLevelOf(Key item)
    {
        // Recipes take precedence: a good that is also found somewhere still counts from the level
        // of its earliest recipe. This errs on the strict side.
        var recipes = Tables.RecipeConfigs.FindAll(recipe => recipe.ProducedGood == item);
        return recipes.Count > 0 ? recipes.Min(OpeningOf) : FoundOrGiven.Contains(item) ? 1 : Never;
    }

    private int OpeningOf(ZoneRecipeConfig recipe)
    {
        var unlocks = _game.Simulation.UnlockLogic;
        // Both the good and one of its places must be unlocked. With the good at level 5 and
        // places at 3 and 7 the result is 5; with the good at level 2 it is 3. What has no unlock
        // level counts as 1 at least.
        return Math.Max(1, Math.Max(unlocks.GetUnlockLevel(recipe.ProducedGood), recipe.ProductionLocations.Min(unlocks.GetUnlockLevel)));
    }

    /// <summary>
    /// Built at the first use and then kept, as it is looked up for many items. A new way of giving
    /// goods has to be added here, or goods that come only from it count as unavailable.
    /// </summary>
    private HashSet<Key> FoundOrGiven => field ??=
    [
        .. ZoneKeyLookUp.GetZoneTypes(Group.UserResources),
        .. Tables.CollectableLootConfig.SelectMany(source => source.Loot ?? []).Select(loot => loot.Resource),
        .. Tables.WeightTableConfigs.SelectMany(table => table.ItemsConfig).Select(row => row.Key),
        .. Tables.MultiProductionConfigs.SelectMany(source => source.LootPerLevel).Select(loot => loot.ZoneType),
        .. Tables.ConstructionStepsConfigs.SelectMany(site => site.Steps).Select(step => step.Reward.ZoneType),
        .. Tables.ZoneQuestsConfig.QuestRewards.Select(row => row.Reward.ZoneType),
        .. Tables.MergeTwoTaskCollectionConfigs.SelectMany(tasks => tasks.FixedTasks)
            .SelectMany(task => task.Rewards)
            .Select(x => x.ZoneType),
    ];
}
