/*
 * Covers what a player may use and what is marked as new. The constructor adds two quests, of
 * which Done is completed and Open is not, and the tests add unlock rules to the design data.
 * Unlocks answers whether types, objects and features are open, the restriction and building
 * queries answer how many and which buildings are offered, and Badges answers what is still
 * unseen. Changes go in as actions, or as a Change that calls the logic directly.
 */
using Modules.ZoneSimulation.Actions.NewUnlocks;
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Unlocks;

public class UnlockTests
{
    private static readonly EntityId Done = new(70), Open = new(71);

    private readonly World _world = new();

    public UnlockTests()
    {
        _world.AddQuest(Done);
        _world.AddQuest(Open);
        _world.Player.CompletedQuests.Add(Done);
    }

    private IZoneUnlockDataProvider Unlocks => _world.Simulation.Unlocks;

    private IZoneNewUnlocksDataProvider Badges => _world.Simulation.NewUnlocks;

    /// <summary>
    /// No rule at all means unlocked. Levels come first: with level 2 not reached, the completed
    /// quest 70 does not help. Quests decide where no level is listed, and then one completed quest
    /// is enough, as 71 and 70 together show.
    /// </summary>
    [Theory]
    [InlineData(new int[0], new int[0], true)]
    [InlineData(new[] { 1, 9 }, new[] { 71 }, true)]
    [InlineData(new[] { 2 }, new[] { 70 }, false)]
    [InlineData(new int[0], new[] { 71, 70 }, true)]
    [InlineData(new int[0], new[] { 71 }, false)]
    public void A_type_is_unlocked_by_its_level_or_else_by_any_of_its_quests(int[] levels, int[] quests, bool isUnlocked)
    {
        _world.Design.TypeUnlocks.Add(
            new() { ZoneType = Key.Bakery, UnlockLevels = [.. levels], UnlockQuestIds = [.. quests.Select(key => new EntityId(key))] });

        Assert.Equal(isUnlocked, Unlocks.IsTypeUnlocked(Key.Bakery));
    }

    /// <summary>
    /// Unlike a type, an object needs all of its quests, so Done and Open together still lock the
    /// second boulder. The third has no rule of its own and is locked by its area. An id without an
    /// object counts as locked.
    /// </summary>
    [Fact]
    public void An_object_needs_all_its_quests_and_those_of_its_area()
    {
        _world.AddOpenArea();
        _world.Design.UnveilGroupIdUnlocks.Add(new() { UnveilGroupId = _world.AddOpenArea(), UnlockQuests = [Open] });
        EntityId[] objects =
            [_world.AddObject(Key.Boulder, 1, 1), _world.AddObject(Key.Boulder, 2, 1), _world.AddObject(Key.Boulder, 1, 5), new(9)];
        _world.Design.IdUnlocks =
            [new() { EntityId = objects[0], UnlockQuests = [Done] }, new() { EntityId = objects[1], UnlockQuests = [Done, Open] }];

        Assert.Equal([true, false, false, false], objects.Select(Unlocks.IsEntityUnlocked).ToArray());
    }

    [Fact]
    public void A_required_building_counts_once_it_is_finished()
    {
        var area = _world.AddArea();
        // A single step is all that the bakery needs, so completing it once finishes the building.
        _world.SetSteps(Key.Bakery, Step(Key.SoftCurrency, 1));
        _world.Design.TypeUnlocks.Add(new() { ZoneType = Key.Dough, UnlockRequiredBuilding = [Key.Bakery] });
        var bakery = _world.AddObject(Key.Bakery, 1, 0);
        _world.Unveil(area);
        // The bakery already stands in the unveiled area here, but its step is open, so it does
        // not count yet.
        Assert.False(Unlocks.IsTypeUnlocked(Key.Dough));

        _world.Execute(new ZoneCompleteBuildingStepAction { Id = bakery });

        Assert.True(Unlocks.IsTypeUnlocked(Key.Dough));
    }

    /// <summary>
    /// The sequence false, true, true, false holds one real switch to on, hence one event;
    /// repeating true and switching off tell nothing.
    /// </summary>
    [Fact]
    public void A_feature_is_announced_only_when_it_is_switched_on()
    {
        foreach (var isOn in (bool[])[false, true, true, false])
            _world.Execute(new Change(zone => zone.UnlockLogic.SetFeatureUnlocked(Key.QuestsFeature, isOn)));

        Assert.Single(_world.Published<ZoneFeatureUnlockedEvent>());
        Assert.False(Unlocks.IsFeatureUnlocked(Key.QuestsFeature));
    }

    [Fact]
    public void Menus_show_the_next_levels_goods_and_what_the_player_holds()
    {
        foreach (var (type, level) in new[] { (Key.Dough, 5), (Key.Butter, 8), (Key.Milk, 9) })
            _world.Design.TypeUnlocks.Add(new() { ZoneType = type, UnlockLevels = [level] });

        // Holding one Milk keeps it in the menu although it is locked until level 9 and locked
        // entries are excluded. Butter, locked until 8 and not held, drops out.
        _world.Player.StorageContent.Add(new(Key.Milk, 1));

        var menu = Unlocks.ConvertToRecipeUnlockList(
            [Key.Milk, Key.Butter, Key.Dough, Key.Wheat], excludeLocked: true, excludeUnlockedNextLevel: false, _world.Now);

        // The order follows the state and not the input: unlocked, then next, then locked. Wheat
        // has no unlock rule, so it counts as unlocked.
        Assert.Equal(
            [(Key.Wheat, UnlockState.Unlocked), (Key.Dough, UnlockState.UnlockedNext), (Key.Milk, UnlockState.Locked)],
            menu.Select(entry => (entry.Recipe, entry.UnlockState)));
        // Wheat, without a rule, is listed along with Dough; Take(2) leaves open which recipes
        // follow.
        Assert.Equal([Key.Wheat, Key.Dough], Unlocks.GetNewUnlockedRecipesAtLevel(5).Select(recipe => recipe.ProducedGood).Take(2));
        Assert.DoesNotContain(Unlocks.GetNewUnlockedRecipesAtLevel(5), recipe => recipe.ProducedGood == Key.Butter);
    }

    /// <summary>
    /// At 4 nothing is allowed and 5 comes next. At 7 two listed levels are reached, which gives 2.
    /// At 10 the count is 4 and no further level follows, hence null.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 5)]
    [InlineData(7, 2, 10)]
    [InlineData(10, 4, null)]
    public void Each_unlock_level_allows_one_more_building(int level, int allowed, int? next)
    {
        _world.Player.LevelData[0] = _world.Player.LevelData[0] with { Level = level };
        _world.Design.TypeUnlocks.Add(
            new() { ZoneType = Key.FarmPlot, IsRestricted = true, UnlockLevels = [5, 7, 10], UnlockQuestIds = [Open] });
        var restrictions = _world.Simulation.Restrictions;

        Assert.Equal((allowed, next), (restrictions.GetRestrictedCount(Key.FarmPlot), restrictions.GetNextAvailabilityLevel(Key.FarmPlot)));
        // Null means that the type is not restricted, which differs from a count of 0.
        Assert.Null(restrictions.GetRestrictedCount(Key.Bakery));
    }

    [Fact]
    public void A_branch_takes_the_place_of_its_main_building_in_the_menu()
    {
        Offer(Key.FeedMill, Key.Dairy, Key.Bakery);
        _world.Design.LocalBranchConfig.Add(new() { MainBuilding = Key.Bakery, LocalBranchBuilding = Key.Dairy });
        var menu = _world.Simulation.Building;
        // Until the main building has been bought, its branch Dairy is hidden, though it is
        // offered at a lower index.
        Assert.Equal([Key.FeedMill, Key.Bakery], menu.GetBuildingList(Group.ProductionBuildings));

        _world.Execute(new Change(zone => zone.PurchaseHistoryLogic.IncrementCounter(Key.Bakery)));

        Assert.Equal([Key.FeedMill, Key.Dairy], menu.GetBuildingList(Group.ProductionBuildings));
        // Only Bakery was counted, yet Dairy shows 1, so the branch takes over the count of its
        // main building.
        Assert.Equal((1, true), (menu.GetCurrentCount(Key.Dairy), menu.NeedsToBeDiscovered(Key.Bakery)));
    }

    [Fact]
    public void A_level_marks_its_buildings_and_their_category_until_each_was_seen()
    {
        Offer(Key.Bakery, Key.Dairy);
        // FeedMill unlocks at the same level but is not offered in the build menu, so it appears
        // in none of the badges below.
        foreach (var type in (Key[])[Key.Bakery, Key.Dairy, Key.FeedMill])
            _world.Design.TypeUnlocks.Add(new() { ZoneType = type, UnlockLevels = [2] });

        _world.Execute(new Change(zone => zone.LevelXpLogic.IncreaseXp(10)));
        _world.Execute(new ZoneConfirmLevelUpAction { Level = 2 });
        _world.Execute(new ZoneNewUnlockedItemViewedClientAction { Item = Key.Bakery });
        // Viewing the bakery does not lower the number on the category: items and groups are
        // marked as seen separately. Viewing the group clears that number and still leaves Dairy
        // among the unseen items.
        Assert.Equal(2, Badges.GetNewBuildingsAmount(Group.ProductionBuildings));

        _world.Execute(new ZoneNewUnlockedGroupViewedClientAction { Group = Group.ProductionBuildings });
        Assert.Equal(0, Badges.GetNewBuildingsAmount(Group.ProductionBuildings));
        Assert.Equal([Key.Dairy], Badges.GetUnseenItems());
    }

    [Fact]
    public void A_new_quest_is_marked_until_the_overview_was_opened()
    {
        _world.Execute(new Change(zone => zone.Quests.SetupInitialQuests()));
        // Done is already completed, so the setup leaves Open as the one new quest.
        Assert.Equal([Open], Badges.GetUnSeenNewQuests(_world.Now));
        Assert.Empty(Badges.GetBlockedQuests(_world.Now));

        _world.Execute(new ZoneMarkQuestsAsSeenAction());

        Assert.Equal((false, true), (Badges.IsUnseen(Open), Badges.HasSeenReadyQuest(Open)));
    }

    [Fact]
    public void Announcements_that_are_gone_are_forgotten()
    {
        foreach (var id in (int[])[1, 2, 3])
            _world.Execute(new ZoneNewAnnouncementViewedAction { AnnouncementId = id });

        _world.Execute(new ZoneAvailableAnnouncementsReceivedAction { ReceivedAnnouncements = [2, 4] });

        // Of the seen ids 1, 2 and 3, those no longer received are dropped; 4 is received but was
        // not viewed, so it is not added.
        Assert.Equal([2], Badges.GetSeenAnnouncements());
    }

    /// <summary>
    /// The order of the arguments becomes the order in the build menu.
    /// </summary>
    private void Offer(params Key[] types) => _world.Design.ConstructionConfigs.AddRange(
        types.Select((type, i) => new ZoneConstructionConfig { ZoneType = type, ShowInBuildMenuScreen = true, BuildMenuOrderIndex = i }));
}
