/*
 * Runs the guidance searches on a simulated game built from the design documents, without opening
 * a screen. GuidanceSearch and AutoGuidanceSearch share one GuidanceState: a TryAssign call
 * returns whether it found a way and leaves the result in CurrentGuidance, where the tests read
 * the response and the targets. FirstChapter or SimulatedPlayer moves the game forward through its
 * quests, and Arrange changes it directly. xUnit creates the class anew for each test case, so no
 * progress carries over.
 */
using Pallmere.Design;
using Pallmere.Design.Tests;
using Pallmere.Pipeline;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;
using static Pallmere.Game.Story.GuidanceResponse;

namespace Pallmere.Play.Tests;

/// <summary>Tests the search with the shipped design and without a window.</summary>
public sealed class GuidanceSearchTests
{
    private readonly GuidanceState _state = new();
    private readonly ZoneSimulation _game;
    private readonly FirstChapter _player;
    private readonly GuidanceSearch _search;
    private readonly AutoGuidanceSearch _auto;

    public GuidanceSearchTests()
    {
        // The other stages are added to the new game's state up front, so that the searches can
        // look at stages that nobody has travelled to.
        EntityId[] others = [.. DesignDocuments.Stages.Where(stage => stage != HomeStage)];
        var state = NewGameDocuments.Read();
        state.Stages.AddRange(others.Select(NewGameDocuments.ReadStage));
        _game = StorySaves.Simulate(state, others);
        _player = new FirstChapter(_game, new PlaySetup().Date);
        // Player and Stage are the same simulation, so a search sees a change to the game at once.
        var info = new InfoService { Player = _game, Stage = _game, GameDesign = _game.GameDesign };
        var clock = Answers.Idle<ITimeProvider>();
        _search = new GuidanceSearch(
            _state, info, clock, Answers.Idle<IEnergyBubbleService>(), Answers.Idle<ICharacterLocationService>(),
            Answers.Of<IShopServiceWrapper>(("IsActive", _ => false), ("ShopModel", _ => new ShopModel())));
        _auto = new AutoGuidanceSearch(
            _state, _search, info, clock, Answers.Idle<IFeatureFlagService>(), Answers.Idle<IChestEncounterService>(),
            Answers.Idle<IVisualProgressionUpgradeService>());
    }

    /// <summary>
    /// Holds the targets of the latest search, so it must be read before the next one runs. A
    /// result without places, such as one in a menu, gives an empty list instead of null.
    /// </summary>
    private List<EntityId> Targets => _state.CurrentGuidance.TargetLocations?.ConvertAll(target => target.EntityId) ?? [];

    [Fact]
    public void Every_goal_of_the_first_chapter_leads_somewhere_while_its_quest_runs()
    {
        foreach (var step in FirstChapter.Quests)
        {
            // The goals are checked before a step is played, and once more after the loop. Two
            // steps would thus give three checks: at the start, between them and at the end.
            AssertOpenGoalsLeadSomewhere();
            _player.Play(step);
        }

        AssertOpenGoalsLeadSomewhere();
        Arrange(game => game.StageLogic.VisitStage(StageC1S1, true));
        // Without a quest on this stage the check below would have nothing new to look at and
        // would pass without proof.
        Assert.NotEmpty(_game.Quests.GetShownQuestsOn(StageC1S1));
        AssertOpenGoalsLeadSomewhere();
    }

    [Fact]
    public void Every_later_quest_leads_somewhere_when_it_begins_and_while_it_runs()
    {
        var player = new SimulatedPlayer(_game, new PlaySetup().Date);
        var turn = 0;
        var open = new List<EntityId>();
        player.PlayThrough("Home/MendWindmill");
        // The hook is set after the first chapter has been played, so the checks begin with the
        // later quests.
        player.BeforeTurn = () =>
        {
            // Checking at each turn would be slow, so a turn is skipped unless the open quests
            // have changed or its number is a multiple of 50. The counter stands on the left of
            // the && and so goes up even on skipped turns.
            if (++turn % 50 != 0 && open.SequenceEqual(player.OpenQuests))
                return;
            open = player.OpenQuests;
            AssertOpenGoalsLeadSomewhere();
        };

        player.PlayThrough("Home/Feast");
    }

    [Fact]
    public void Every_star_leads_somewhere_on_its_stage() => Assert.All([StageC1S1, StageC1S2, StageC1S3, StageC1S4], stage =>
    {
        // The stage has to be the current one before its stars are searched for.
        Arrange(game => game.StageLogic.SetCurrentStage(stage));
        Assert.All(_game.StageMilestones.GetAllQuests(stage), star => Assert.True(
            _search.TryAssignQuestCondition(star.ConditionId, star.QuestId), $"{DesignIds.NameOf(star.QuestId.Key)} leads nowhere."));
    });

    [Fact]
    public void Every_quest_fits_its_screens()
    {
        var quests = _game.Quests;
        var shown = _game.GameDesign.BaseQuestGd.QuestNames.Select(name => name.EntityId)
            .Where(quest => !quests.IsQuestHidden(quest))
            .ToList();
        // Assert.All passes on an empty list, so this makes sure that there are quests to check.
        Assert.NotEmpty(shown);
        Assert.All(shown, quest =>
        {
            var goals = quests.GetAllConditionsOfQuest(quest, sorted: true);
            Assert.True(goals.Count is >= 1 and <= 3, $"{quests.GetName(quest)} has {goals.Count} goals.");
            // A quest without an either-or pair gives null and passes too.
            Assert.True(quests.GetOrConditionIndex(goals) is null or 0 or 1,
                $"The either-or pair of {quests.GetName(quest)} comes too late.");
            Assert.True(quests.GetQuestRewards(quest).Count is >= 1 and <= 3, $"{quests.GetName(quest)} needs one to three rewards.");
        });
    }

    /// <summary>
    /// Progress decides the answer for the same good: chicken feed is found in the build menu after
    /// Bushes, but at the feed mill in the stage after FeedMill. None in the last column means that
    /// no place in the world is expected.
    /// </summary>
    [Theory]
    [InlineData("Ledger", Wheat, FoundInStage, FarmPlot)]
    [InlineData("Sow", CommonBushMedium001, FoundInStage, CommonBushMedium001)]
    [InlineData("Bushes", FeedMill, FoundInBuildMenu, None)]
    [InlineData("Bushes", ChickenFeed, FoundInBuildMenu, None)]
    [InlineData("FeedMill", ChickenFeed, FoundInStage, FeedMill)]
    [InlineData("FeedMill", Eggs, FoundInStage, Chicken)]
    [InlineData("Ledger", PGB_SawMill, FoundInStageHidden, PGB_SawMill)]
    [InlineData("OpenWindmill", Plank, FoundInStage, Sawmill)]
    [InlineData("Workbench", Screws, FoundInQuestScreen, None)]
    [InlineData("OpenWindmill", Screws, FoundInMergeOrder, None)]
    [InlineData("Ledger", EpicSweet, NotFound, None)]
    [InlineData("Ledger", GoldenPassRewardProductionSlot, NotFound, None)]
    public void A_type_leads_to_where_it_comes_from(string afterQuest, Key wanted, GuidanceResponse response, Key target)
    {
        _player.PlayThrough(afterQuest);

        // The return value and the stored response have to agree: false goes with NotFound, and
        // true with the other responses.
        Assert.Equal(response != NotFound, _search.TryAssignZoneType(wanted));

        Assert.Equal(response, _state.CurrentGuidance.Response);
        // Several places of one type count once, so a search for wheat that finds many plots still
        // compares equal to a single FarmPlot.
        Assert.Equal(target == None ? [] : [target], Targets.Select(_game.ZoneType.Get).Distinct());
    }

    [Fact]
    public void A_resource_leads_to_what_drops_it_in_the_open()
    {
        Assert.True(_search.TryAssignZoneType(Stones));

        Assert.Equal(FoundInStage, _state.CurrentGuidance.Response);
        Assert.All(Targets, source =>
        {
            // A source that still lies under fog would be of no use to the player, even if it
            // drops stones.
            Assert.True(_game.UnveilInfo.IsEntityUnveiled(source));
            Assert.Contains(_game.GameDesign.CollectableLoot.Get(_game.ZoneType.Get(source)).Loot, loot => loot.Resource == Stones);
        });
    }

    [Fact]
    public void What_was_cleared_is_no_target()
    {
        var bush = _game.EntityQuery.GetAll(Has.LocationState, CommonBushMedium001).First();
        Arrange(game => game.UnveilLogic.RemoveEntity(bush));

        Assert.False(_search.TryAssignEntity(bush));
        // The search and GuidedPlace look the bush up separately, so both have to notice that it
        // is gone.
        Assert.False(GuidedPlace.TryFind(new InfoService { Player = _game, Stage = _game, GameDesign = _game.GameDesign }, bush, out _));
    }

    /// <summary>The orchard is unlocked by a level, and the meadow by the quest about two bushes.</summary>
    [Fact]
    public void Fog_that_no_clearing_lifts_leads_to_the_quest_or_the_level_that_lifts_it()
    {
        var orchard = AreaAt(90, 90);
        var meadow = AreaAt(50, 35);
        _player.PlayThrough("Sow");

        // The level is what remains when neither clearing nor a quest lifts the fog. For the
        // meadow the quest is found, and the level is null.
        Assert.False(_search.TryAssignUnveilGroup(orchard, null) || _search.TryAssignQuestThatUnveils(orchard));
        Assert.Equal(14, _search.FindLevelThatUnveils(orchard));

        Assert.False(_search.TryAssignUnveilGroup(meadow, null));
        Assert.True(_search.TryAssignQuestThatUnveils(meadow));
        Assert.Equal([CommonBushMedium001], Targets.Select(_game.ZoneType.Get).Distinct());
        Assert.Null(_search.FindLevelThatUnveils(meadow));

        UnveilGroupId AreaAt(int x, int y) => _game.UnveilInfo.GetUnveilGroup(HomeStage, new Cell(x, y));
    }

    [Fact]
    public void Auto_guidance_takes_a_quest_s_entity_before_a_landmark_and_leaves_out_what_is_excluded()
    {
        var sawmill = DesignIds.Of("Home/Sawmill");
        var windmill = DesignIds.Of("Home/Windmill");
        // A new game offers nothing to guide to by itself, so what is found later comes from the
        // progress made below.
        Assert.False(_auto.TryAssign());
        _player.PlayThrough("OpenWindmill");
        // The cost of the next building step is handed out so that the landmark can compete with
        // the quest's entity.
        Arrange(game => game.VisualProgressionBuildingLogic.GetNextStepCost(PGB_Feedmill).ToList()
            .ForEach(cost => game.ItemLogic.Add(cost.ZoneType, cost.Value, ItemCollectContext.QuestReward)));

        Assert.True(_auto.TryAssign());
        Assert.Equal([sawmill], Targets);

        // The exclusion list is part of the shared state. With the sawmill in it, the same search
        // falls through to the windmill.
        _state.AutoGuidanceExclusion.Add(sawmill);
        Assert.True(_auto.TryAssign());
        Assert.Equal([windmill], Targets);
    }

    /// <summary>
    /// A window of 2000 x 1000 with a margin of 100 leaves 900 to each side and 400 up and down.
    /// For (-3000, 3000) the height runs out first: scaling by 400 / 3000 gives (-400, 400), which
    /// is within 900. A target in the middle has no direction and must stay at zero.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 900, 0)]
    [InlineData(0, -0.1f, 0, -400)]
    [InlineData(-3000, 3000, -400, 400)]
    [InlineData(0, 0, 0, 0)]
    public void An_edge_arrow_lies_where_the_way_to_its_target_leaves_the_window(float x, float y, float edgeX, float edgeY) =>
        Assert.InRange(Vector2.Distance(
            new Vector2(edgeX, edgeY), DirectionMarkerView.PlaceOnEdge(new Vector2(x, y), new Vector2(2000, 1000), 100)), 0, 0.01f);

    /// <summary>
    /// Goals that are already met are left out, as there is nothing left to lead to. A failure
    /// names the quest.
    /// </summary>
    private void AssertOpenGoalsLeadSomewhere()
    {
        var quests = _game.Quests;
        foreach (var quest in quests.GetAllActiveQuests(sort: false, excludeHidden: true))
        {
            foreach (var goal in quests.GetAllConditionsOfQuest(quest, sorted: true).Where(goal => !quests.IsConditionMet(goal)))
            {
                Assert.True(_search.TryAssignQuestCondition(goal, quest),
                    $"A goal of {quests.GetName(quest)} leads nowhere.");
            }
        }
    }

    /// <summary>
    /// The change runs as an action at the player's present time, so it fits in with the steps that
    /// were played before it.
    /// </summary>
    private void Arrange(Action<IZoneLocator> step) => _game.ExecuteZoneAction(new SetUpAction(step) { ExecutionTime = _player.Now });
}
