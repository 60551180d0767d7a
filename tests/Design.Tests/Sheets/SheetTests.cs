/*
 * Writes small sheets with invented things and checks what comes out in the design, in the state
 * of a new game and in the running simulation. Most tests pass their lines to an exported game.
 * The last two open an asset store themselves, write drafts to it and read the registry, so the
 * store must be open before the draft is written. Ids are looked up by path, such as the stage's
 * name followed by the object's name or its key and cell.
 */
using Generated;
using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Design.Tests;

public sealed class SheetTests
{
    private static readonly Key Jam = NewKey("TestJam"), Pot = NewKey("TestPot"), Weed = NewKey("TestWeed"), Berry = NewKey("TestBerry");
    /// <summary>
    /// An id is computed from its path alone, so it can be used here before a test declares the
    /// stage.
    /// </summary>
    private static readonly EntityId Dell = DesignIds.Of("Dell");

    /// <summary>The numbers must not change, because saves contain them.</summary>
    [Theory, InlineData("a", 0x640c292c), InlineData("foobar", 0x3f9cf968)]
    public void An_id_is_the_known_hash_of_its_path(string path, int id) => Assert.Equal(id, DesignIds.Of(path).Key);

    [Fact]
    public void A_line_may_come_before_the_declaration_that_it_changes()
    {
        var game = new ExportedGame(() =>
        {
            // The change reads the production time after the record below has replaced the
            // recipe's: the priority becomes 9, not 5.
            Change(Jam, (ZoneRecipeConfig x) => x with { Priority = x.ProductionTime });
            // This record wins over the seconds of the recipe declared after it, but the yield of
            // 3 set there survives.
            Add(RecipeOf(Jam, at: Pot, seconds: 9, 2 * Berry));
            Recipe(Jam, at: Pot, seconds: 5).Yields(3);
            Workshop(Pot, size: (6, 8), price: 10, level: 2, slots: (2, 4)).Height(1);
            Resource(Berry);
        });

        var recipe = Assert.Single(game.Design.Recipes.GetRecipesAtLocation(Pot));
        Assert.Equal((Jam, 9, 9, 3), (recipe.ProducedGood, recipe.ProductionTime, recipe.Priority, recipe.ProducedGoodsAmount));
        Assert.Equal([2 * Berry], recipe.Ingredients);
        Assert.Equal(("TestJam", "Wheat"), (GameEnum.GetName(Jam), GameEnum.GetName(Wheat)));
        Assert.Equal(ZoneArchetype.ProductionBuilding, ZoneKeyLookUp.GetArchetype(Pot));
        Assert.Contains(Jam, ZoneKeyLookUp.GetZoneTypes(Group.Goods));
        var highlight = game.Read<ViewGameDesignDataContainer>(DocumentNames.ViewData).GetHighlight(Pot);
        Assert.Equal((1, 2.5f), (highlight.Height, highlight.Radius));
    }

    [Fact]
    public void A_map_is_seen_from_above_and_its_buildings_are_finished_unless_it_says_otherwise()
    {
        var game = new ExportedGame(() =>
        {
            // With two construction steps there is something unfinished for the ruin to be.
            Thing(Pot, ZoneArchetype.ServiceBuilding, size: (2, 1)).With(new ZoneConstructionStepsConfig { Steps = [default, default] });
            // The last row of the drawing is y 0, so p stands at 0,1 and R at 3,0. Each + is the
            // second cell of a thing: p reaches to 1,1, and R, turned once, to 3,1. The two area
            // letters split the four columns, so a covers x 0 and 1, and b covers 2 and 3.
            Stage("Dell", default, Exploration, open: "b",
                things: """
                    p+.+
                    @..R
                    """,
                areas: "ab",
                ('p', Pot), ('R', Placed(Pot, name: "Ruin", turn: 1, step: 0)));
        });
        // Without a name of its own, an object is identified by its key and cell.
        var finished = DesignIds.Of("Dell/TestPot 0,1");
        var ruin = DesignIds.Of("Dell/Ruin");

        // The objects are expected from the bottom row up, so the ruin comes before the building
        // drawn above it.
        Assert.Equal(
            [(ruin, 3, 0, DesignIds.Of("Dell/area b").Key), (finished, 0, 1, DesignIds.Of("Dell/area a").Key)],
            game.Design.GetStageConfig(Dell).StageObjects.Select(x => (x.EntityId, x.X, x.Y, x.UnveilAreaId.Key)));
        // The ruin alone was given a step, so the other building must not appear as a construction
        // site.
        Assert.Equal([ruin], game.State.GetStage(Dell)!.Constructions.Select(site => site.EntityId));
        Assert.Equal("Ruin", game.Read<Dictionary<int, string>>(GameDesign.GENERATED_ZoneGameIdMeta)[ruin.Key]);
    }

    [Fact]
    public void Chained_quests_are_played_and_open_an_area()
    {
        var game = new ExportedGame(() =>
        {
            Resource(Berry).Gathered(energy: 1);
            Obstacle(Weed, size: (1, 1), energy: 1, 2 * Berry);
            // Area b holds the second weed, at 3,0, and is marked to be opened by a quest.
            var dell = Stage("Dell", default, Exploration, open: "", "@w.w", "ab", ('w', Weed))
                .Mark("b", ZoneStageUnveilGroupFlags.QuestUnveiled);
            // The second quest refers to the first before that is declared, which the export has
            // to allow.
            dell.Quest("Second", Have(4, Berry)).After(dell["First"]);
            dell.Quest("First", Clear(1, Weed)).OnEntering(Dell).Gives(7 * HardCurrency).Unveils(dell.Area('b'));
        });
        var quests = game.Simulation.Quests;
        var beyond = DesignIds.Of("Dell/TestWeed 3,0");
        // Entering the stage starts the first quest, so this must come before the weed is cleared.
        game.Execute(new ZoneSwitchStageAction { StageId = Dell });

        game.Execute(new ZoneCollectAction { Id = DesignIds.Of("Dell/TestWeed 1,0"), ZoneType = Weed });
        // Clearing the weed fulfils the quest, but the area stays shut until the quest is
        // completed.
        Assert.False(game.Simulation.UnveilLogic.IsEntityUnveiled(beyond));
        game.Execute(new ZoneCompleteQuestAction { Quest = DesignIds.Of("Dell/First") });

        // One weed gives 2 berries. The 57 are the quest's 7 on top of the 50 held before.
        Assert.Equal((2, 57), (game.Simulation.StorageLogic.GetAmount(Berry), game.State.Player.HardCurrency));
        // The second quest asks for 4 berries and there are 2, so it is still active.
        Assert.Contains(DesignIds.Of("Dell/Second"), quests.GetAllActiveQuests(false, false));
        Assert.True(game.Simulation.EntityQuery.Exists(beyond, Has.LocationState));
    }

    /// <summary>
    /// Both stages hold the same building, so ids numbered separately for each stage would collide
    /// here.
    /// </summary>
    [Fact]
    public void Processes_of_different_stages_never_share_an_id_with_each_other_or_with_later_ones()
    {
        var game = new ExportedGame(() =>
        {
            Building(Pot, ZoneArchetype.NpcHomesType, size: (1, 1), price: 5, level: 1).With(new ZoneNpcHomeConfig());
            Stage("Dell", default, Exploration, open: "", "@p", "a", ('p', Pot));
            Stage("Glen", default, Exploration, open: "", "@p", "a", ('p', Pot));
        });
        var ids = game.State.Stages.SelectMany(stage => stage.ProcessData).Select(process => process.ProcessId.Key).ToList();

        // Without any process the checks below would pass for nothing.
        Assert.NotEmpty(game.State.GetStage(Dell)!.ProcessData);
        Assert.Distinct(ids);
        // The player's sequence must have moved past the ids in use, or a later process could get
        // one of them again.
        Assert.DoesNotContain((int)game.State.Player.IdSequence, ids);
        // Buildings placed by the map count as purchases, one for each stage.
        Assert.Equal(2, game.Simulation.PurchaseHistoryLogic.GetPurchaseCount(Pot));
    }

    [Fact]
    public void Entries_are_numbered_by_their_position_and_records_reach_entities_and_placed_objects()
    {
        var game = new ExportedGame(() =>
        {
            // The first order brings its own id and keeps it. The empty ones are named by their
            // path, with positions counted from 0: the first of the second level is "OrdersByLevel
            // 1/Orders 0".
            Thing(Pot, ZoneArchetype.Scenery, size: (1, 1)).With(new ZoneOrderBoardConfig
            {
                OrdersByLevel = [new() { Orders = [new() { OrderId = NewId("Named order") }] }, new() { Orders = [default, default] }],
            });
            // The record refers to the screen by path before the stage below places it.
            AddToEntity(new ZoneVideoAdConfig { EntityId = IdOf("Dell/Screen"), CycleProcessId = new(NewId("Screen cycle").Key) });
            AddToEntity(new ZoneEventTimeConfig { EventId = Entity("Fair"), EventDurationInDays = 3 });
            Stage("Dell", default, Exploration, open: "", "@s", "a", ('s', Placed(Pot, name: "Screen")));
        });

        Assert.Equal(
            ["Named order", "TestPot/OrdersByLevel 1/Orders 0", "TestPot/OrdersByLevel 1/Orders 1"],
            game.Design.OrderBoardConfigs.Get(Pot).OrdersByLevel.SelectMany(level => level.Orders)
                .Select(x => DesignIds.NameOf(x.OrderId.Key)));
        Assert.Equal(3, game.Design.EventTimes.Get(DesignIds.Of("Fair")).EventDurationInDays);
        var cycle = game.Design.VideoAds.Get(DesignIds.Of("Dell/Screen")).CycleProcessId;
        // The screen stands on Dell, yet its cycle process belongs to the home stage.
        Assert.Contains(game.State.GetStage(HomeStage)!.ProcessData, process => process.ProcessId == cycle);
    }

    [Fact]
    public void Spawn_points_reserve_the_animals_that_follow_those_on_the_map()
    {
        using var store = AssetStore.Open();
        // Writes the pasture alone, so no animals from other sheets can shift the numbers.
        Draft.Write([new Pasture()]);

        var points = Draft.Registry.GetStageData(Dell).AnimalSpawnPoints;

        // The cow on the map comes first, so the two points get 1 and 2, although one of them
        // stands before her.
        Assert.Equal([1, 2], points.Select(point => point.InstanceOrderIndex));
        // The reserved animals must exist as entities of their own, not just as numbers.
        Assert.All(points, point => Assert.Equal(Cow, Draft.Registry.GetEntity(point.AnimalId)!.GetConfig<ZoneTypeConfig>().ZoneType));
    }

    [Fact]
    public void The_live_design_follows_the_loaded_stages_and_sees_edits()
    {
        using var store = AssetStore.Open();
        Draft.Write(Draft.AllSheets);
        // Only the home stage is loaded. The config of the other stage can be found all the same,
        // but its unveil groups can't until the stage is added.
        var design = ZavirazozAzureduvService.GetDavoDesignAccess([HomeStage]);
        var area = Draft.Registry.GetStageData(StageC1S1).UnveilGroups[0];
        Assert.True(design.StageConfigs.Contains(StageC1S1));
        Assert.False(design.StageUnveilGroups.Contains(area));

        // The id is enough here, because the groups are found through it.
        design.AddStageConfig(new ZoneStageConfig { StageId = StageC1S1 });
        Assert.True(design.StageUnveilGroups.Contains(area));
        design.RemoveStageConfig(StageC1S1);
        Assert.False(design.StageUnveilGroups.Contains(area));

        // The edit comes after the design was created, so reading 7 shows that the design doesn't
        // work on an earlier copy.
        Draft.Registry.GetZoneKey(FarmPlot)!.AddConfig(FootprintOf(FarmPlot, (7, 7)));
        Assert.Equal(7, design.Footprints.Get(FarmPlot).GridSizeX);
        Assert.NotNull(BackendGameDesignConfigs.GetConfig(design).GuildConfig);
    }

    /// <summary>
    /// No other sheet is written with this one, so it also declares the currency. On its map the
    /// cow stands between two spawn points.
    /// </summary>
    private sealed class Pasture : ISheet
    {
        public void Write()
        {
            Declare(SoftCurrency, ZoneArchetype.CurrencyType);
            Building(Cow, ZoneArchetype.Animals, size: (1, 1), price: 5, level: 1).With(new ZoneAnimalConfig());
            Thing(CowSpawnPoint, ZoneArchetype.SpawnPoint, size: (1, 1));
            Stage("Dell", default, Buildable, open: "", "@scs", "a", ('s', CowSpawnPoint), ('c', Cow));
        }
    }
}
