/*
 * Loads saves kept from an earlier version, repairs them against today's design with SaveRepair,
 * and checks that nothing the player owned is lost. Most tests follow one path: read the JSON,
 * change it if needed, call SaveRepair.Apply with the design for the save's stages, start a
 * simulation on the same container and compare. SaveRepair and the simulation change the container
 * in place, so the tests look at the save itself afterwards. AddStrangers and AssertHolds work on
 * raw JSON, so that fields which the classes no longer know are noticed too.
 */
using Newtonsoft.Json.Linq;
using Pallmere.Content.Startup;
using Pallmere.Pipeline;

namespace Pallmere.Game.Tests;

/// <summary>
/// Tests saves that players could have made with the first version. Everything that a save contains, by the name of a field or by an id,
/// must keep its meaning.
/// </summary>
public class OldSavesTests
{
    /// <summary>
    /// Has to stay above Names, because static fields are initialised in the order of the text and
    /// Names reads this folder.
    /// </summary>
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Simulation", "Saves");

    /// <summary>
    /// A fixed time, so that the repair of timestamps does not depend on the day of the test run.
    /// </summary>
    private static readonly DateTime Now = new(2030, 5, 6, 9, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Each JSON file in the folder becomes a case of its own, so a further save is tested as soon
    /// as it is put there.
    /// </summary>
    public static TheoryData<string> Names { get; } =
        [.. Directory.GetFiles(Folder, "*.json").Select(path => Path.GetFileName(path)).Order()];

    /// <summary>Lists in which another entry would move the others, and one that contains groups and no types.</summary>
    private static readonly string[] FixedLists =
    [
        "newBuildingGroups", "OrderSlots", "orderSlots", "boatData", "loginRewardCalendar", "activeTasks", "cells", "inventoryEntities",
    ];

    /// <summary>Lists with records that objects on a stage have from the beginning.</summary>
    private static readonly string[] RecordLists =
    [
        "animalData", "stockedAnimalFeedingSlots", "zoneProductionBuildingData", "zoneMerchantBuildingData", "npcHomes",
        "conversionBuildingData", "visualProgressionBuildingStates", "animalEncounters", "oneTimeRewards",
    ];

    [Theory, MemberData(nameof(Names))]
    public void An_old_save_loads_with_all_that_it_holds(string name)
    {
        var json = File.ReadAllText(Path.Combine(Folder, name));
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json)!;

        // An unchanged old save must need no repair. Any entry in this list names something that
        // the present design no longer knows.
        Assert.Empty(SaveRepair.Apply(save, DesignFor(save), Now));
        BeginWhatIsNew(save);
        // AssertHolds wants lists of the same length. The simulation has given places to spawn
        // points for animals that the old saves do not have, so these are taken out before the
        // comparison.
        save.Stages[0].Locations.RemoveAll(place => SpawnPointsOf(save).Contains(place.EntityId));
        // Compares with the text of the file and not with the loaded object, which would already
        // lack whatever was lost in loading.
        AssertHolds(JToken.Parse(json), JToken.Parse(PallmereJsonConvert.SerializeObject(save)));
    }

    /// <summary>
    /// Spawn points that came later are placed into farms where the player may have built on their
    /// ground. Within each pen they need cells of their own that are not blocked, and they have to
    /// stay inside the rectangle that the design draws for the pen.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public void No_animal_is_sold_into_a_building_that_stood_there_first(string name)
    {
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(Folder, name)))!;
        SaveRepair.Apply(save, DesignFor(save), Now);

        var game = BeginWhatIsNew(save);

        var grid = game.GridLogic.GetGrid(EntityIdConstants.HomeStage);
        var design = DesignFor(save).Stages[0].StageObjects;
        // Points without a location are left out, as they have not been placed on the stage.
        foreach (var pen in SpawnPointsOf(save).Where(game.LocationLogic.HasLocation).GroupBy(game.ZoneTypeLogic.Get))
        {
            var drawn = design.Where(thing => pen.Contains(thing.EntityId)).ToList();
            var places = pen.Select(game.LocationLogic.GetCellFromEntity).ToList();
            Assert.Equal(places.Distinct(), places);
            Assert.All(places, cell => Assert.False(grid[cell.X, cell.Y].HasGridFlag(ZoneGridFlags.Blocked)));
            Assert.All(places, cell => Assert.InRange(cell.X, drawn.Min(thing => thing.X), drawn.Max(thing => thing.X)));
            Assert.All(places, cell => Assert.InRange(cell.Y, drawn.Min(thing => thing.Y), drawn.Max(thing => thing.Y)));
        }
    }

    /// <summary>
    /// Puts an altered copy beside the entries of the save, so that real and unknown things lie
    /// next to each other. The repair has to remove the copies and leave the originals in number
    /// and order.
    /// </summary>
    [Fact]
    public void What_the_design_has_dropped_leaves_a_save_and_nothing_else_does()
    {
        var json = File.ReadAllText(Path.Combine(Folder, "level20.json"));
        var doubled = JToken.Parse(json);
        AddStrangers(doubled);
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(doubled.ToString())!;

        // The design is read for the untouched save, because the doubled one also lists stages
        // whose ids do not exist.
        var dropped = SaveRepair.Apply(save, DesignFor(PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json)!), Now);

        // Guards against a test that proves nothing because hardly any strangers were added. The
        // list appears in the message if there are too few.
        Assert.True(dropped.Count > 40, string.Join(", ", dropped));
        AssertHolds(JToken.Parse(json), JToken.Parse(PallmereJsonConvert.SerializeObject(save)));
    }

    /// <summary>
    /// Emptying the record lists makes a save look as if the design had added all these objects
    /// later. The start of the simulation then has to create the same records again.
    /// </summary>
    [Fact]
    public void What_the_design_has_added_to_visited_stages_begins_there()
    {
        var json = JToken.Parse(File.ReadAllText(Path.Combine(Folder, "level20.json")));
        // Ids of the things that the design itself puts on the stages. Records of what the player
        // has built cannot be recreated and are left out of the comparison.
        var placed = DesignFor(PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json.ToString())!)
            .Stages.SelectMany(stage => stage.StageObjects).Select(thing => thing.EntityId.Key).ToHashSet();
        var before = PlacedIn(json);
        foreach (var list in json.SelectTokens("stages[*].*").OfType<JArray>().Where(list => RecordLists.Contains(NameOf(list))))
            list.Clear();
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json.ToString())!;

        BeginWhatIsNew(save);

        // Makes sure that the save had a record in each of the lists. A list that was empty before
        // would pass the next check without being tested.
        Assert.Equal(RecordLists.Order(), before.Select(entry => entry.List).Distinct().Order());
        Assert.Equal(before, PlacedIn(JToken.Parse(PallmereJsonConvert.SerializeObject(save))));

        static string NameOf(JToken list) => ((JProperty)list.Parent!).Name;

        // Collects pairs of list name and id from whatever depth the ids lie at within a record.
        // As a set it ignores order and repetition.
        HashSet<(string List, int Id)> PlacedIn(JToken state) =>
        [
            .. state.SelectTokens("stages[*].*").OfType<JArray>().Where(list => RecordLists.Contains(NameOf(list)))
                .SelectMany(list => list.SelectTokens("[*]..key"), (list, id) => (NameOf(list), (int)id))
                .Where(entry => placed.Contains(entry.Item2)),
        ];
    }

    /// <summary>
    /// All sites on this stage were started and none is still open. Once the started ones are
    /// forgotten, the simulation has to offer the same sites again, in the same order, and note
    /// them as started.
    /// </summary>
    [Fact]
    public void A_building_site_that_the_design_has_added_to_an_open_area_is_yet_to_be_built()
    {
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(Folder, "level20.json")))!;
        SaveRepair.Apply(save, DesignFor(save), Now);
        var stage = save.Stages[2];
        var sites = stage.StartedConstructions.ToArray();
        Assert.Empty(stage.Constructions);

        stage.StartedConstructions.Clear();
        BeginWhatIsNew(save);

        // Without any sites the two comparisons below would hold for empty lists and show nothing.
        Assert.NotEmpty(sites);
        Assert.Equal(sites, stage.Constructions.Select(site => site.EntityId));
        Assert.Equal(sites, stage.StartedConstructions);
    }

    [Fact]
    public void Orders_and_tasks_for_what_the_design_has_dropped_make_room_for_others()
    {
        var json = JToken.Parse(File.ReadAllText(Path.Combine(Folder, "level20.json")));
        // A type that the design does not know, in place of one that it has dropped.
        var gone = 1_999_999_999;
        // Spoils just the first entry of each order, boat load and calendar, so that the repair
        // meets lists which are partly valid. ToList collects the matches before Replace changes
        // the tree that is being searched.
        foreach (var list in new[] { "orderSlots[*].orderConfigData.stacks", "boatData.orderConfig.requests", "loginRewardCalendar.activeConfig.entries" })
            json.SelectTokens($"player.{list}[0]..zoneType").ToList().ForEach(type => type.Replace(gone));
        json.SelectTokens("player.mergeTwoTaskCollectionStates[*].activeTasks[*].key").ToList().ForEach(task => task.Replace(gone));
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json.ToString())!;
        var slots = save.Player.OrderSlots.Count;
        var crates = save.Player.BoatCrates.Count;

        SaveRepair.Apply(save, DesignFor(save), Now);
        var game = NewGameDocuments.Simulate(save, save.Stages.Skip(1).Select(stage => stage.EntityId));

        Assert.True(crates > 0);
        Assert.Equal(BoatState.Arrived, game.BoatLogic.GetBoatState(Now));
        Assert.NotEmpty(game.BoatLogic.GetProducts(Now));
        // The number of slots has to stay the same: an order for a dropped type is replaced, not
        // removed along with its slot.
        Assert.Equal(slots, save.Player.OrderSlots.Count(slot => slot.OrderConfigData.Stacks.TrueForAll(stack => (int)stack.ZoneType != gone)));
        Assert.NotEmpty(game.MergeTwoTaskLogic.GetAllTasks());
    }

    [Fact]
    public void Characters_cabins_and_looks_outlive_the_one_thing_in_them_that_the_design_has_dropped()
    {
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(Folder, "level20.json")))!;
        var player = save.Player;
        var home = save.Stages[0];
        var gone = (Key)1_999_999_999;
        var baker = new EntityId(-7);
        var boost = new EntityId(-8);
        // Gives both entities a type that the design knows, so that the dropped key is the only
        // thing wrong with the character and its boost.
        home.ZoneTypeData.AddRange(
            [new() { EntityId = baker, ZoneType = Key.NPC_Productions_Bakery_F }, new() { EntityId = boost, ZoneType = Key.Wheat }]);
        player.ProcessSpeedBoosts = [new() { EntityId = boost, ZoneTypeTarget = gone, Percent = 10 }];
        player.NpcStates =
        [
            new()
            {
                Key = Key.NPC_Productions_Bakery_F, EntityId = baker, Level = 4, ProcessSpeedBoost = boost,
                ProductionAmountProcessId = new(5), ProductionAmountTargetKey = gone,
                ProductionAdditionalResourceProcessId = new(6), ProductionAdditionalResourceTargetKey = gone,
            },
        ];
        home.NpcHomes[0] = home.NpcHomes[0] with { AssignedNpc = gone };
        // Taken after the change, so the expected cabin below differs from it in AssignedNpc
        // alone.
        var cabin = home.NpcHomes[0];
        var looks = player.Customization;
        player.Customization = looks with { Outfit = gone };

        SaveRepair.Apply(save, DesignFor(save), Now);

        // Key, entity and level survive. The boost for a dropped type is gone together with the
        // reference to it, and so are both processes whose target was dropped.
        Assert.Equal([new() { Key = Key.NPC_Productions_Bakery_F, EntityId = baker, Level = 4 }], player.NpcStates);
        Assert.Equal([cabin with { AssignedNpc = Key.None }], home.NpcHomes);
        // A look needs an outfit, so the dropped one is replaced by the standard outfit, while a
        // cabin can stand empty with Key.None.
        Assert.Equal(looks with { Outfit = Key.OutfitStandard }, player.Customization);
    }

    /// <summary>
    /// One unknown key is enough to close the rift, whether it is the theme or a single thing
    /// inside.
    /// </summary>
    [Theory]
    [InlineData(Key.RiftTheme_Wood, Key.Wheat, true)]
    [InlineData(Key.RiftTheme_Wood, (Key)1_999_999_999, false)]
    [InlineData((Key)1_999_999_999, Key.Wheat, false)]
    public void A_rift_stays_open_while_the_design_knows_its_theme_and_all_that_lies_in_it(Key theme, Key thing, bool isOpen)
    {
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(Folder, "after-a-rift.json")))!;
        var player = save.Player;
        var home = EntityIdConstants.HomeStage;
        var rift = EntityIdConstants.RiftStage;
        var design = DesignFor(save);
        var offers = player.RiftsState.AvailableRifts;
        var slot = offers[0].RiftSlotId;
        offers[0] = offers[0] with { Theme = theme };
        var land = GameDesignProviderService.EmptyLayout(rift);
        land.ZoneTypeConfigs.Add(new() { EntityId = new(7), ZoneType = thing });
        design.Stages.Add(land);
        // The same layout is put into the design and into the save, as the stage of a rift is
        // generated and has to be carried by the save.
        save.ProceduralStageConfigs.Add(land);
        save.Stages.Add(new() { EntityId = rift });
        player.CurrentStage = rift;
        player.RiftsState.ActiveRiftSlot = slot;

        SaveRepair.Apply(save, design, Now);

        // A closed rift has to vanish from all four places at once. If the player's stage still
        // named it, the game would begin on a stage that the save no longer has.
        Assert.Equal(
            isOpen ? (rift, slot, true, true) : (home, EntityId.Invalid, false, false),
            (player.CurrentStage, player.RiftsState.ActiveRiftSlot, save.GetStage(rift) != null, design.Stages.Contains(land)));
        // The other two offers stay in either case, since only the first was given the theme under
        // test.
        Assert.Equal(2, player.RiftsState.AvailableRifts.Count(offer => offer.RiftSlotId != slot));
    }

    [Fact]
    public void What_was_begun_by_a_clock_that_ran_ahead_goes_on_from_where_it_stood()
    {
        var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(Folder, "level20.json")))!;
        var lastAction = save.Player.LastActionExecutionTimeStamp;
        // Sets the present 29 days before the last action, as if the device's clock had run ahead
        // and was then corrected.
        var now = save.Player.LastActionExecutionTimeStamp.AddDays(-29);
        var processes = save.Stages[0].ProcessData;
        processes.RemoveRange(3, processes.Count - 3);
        // The first two were begun by the fast clock and move back by the 29 days, so they stand
        // at -10 and +20 seconds from now, as they stood to the last action. The third began an
        // hour before now and keeps its time, -3600 seconds.
        processes[0] = processes[0] with { StartTime = lastAction.AddSeconds(-10) };
        processes[1] = processes[1] with { StartTime = lastAction.AddSeconds(20) };
        processes[2] = processes[2] with { StartTime = now.AddHours(-1) };
        save.Player.RiftEnergyData.LastEnergyConsumptionTimestamp = null;

        SaveRepair.Apply(save, DesignFor(save), now);

        Assert.Equal([-10, 20, -3600], save.Stages[0].ProcessData.Select(process => (process.StartTime - now).TotalSeconds));
        Assert.InRange(save.Player.EnergyData.LastEnergyConsumptionTimestamp!.Value, now.AddDays(-1), now);
        // A missing timestamp is filled with the present, so that the energy has a point to count
        // from.
        Assert.Equal(now, save.Player.RiftEnergyData.LastEnergyConsumptionTimestamp);
    }

    /// <summary>
    /// Starts a simulation on the save and lets it set up what the design has gained since. The
    /// container is changed in place, so callers can go on with the save or with the returned
    /// simulation.
    /// </summary>
    private static ZoneSimulation BeginWhatIsNew(ZoneStateContainer save)
    {
        var game = NewGameDocuments.Simulate(save, save.Stages.Skip(1).Select(stage => stage.EntityId));
        game.ExecuteZoneAction(new SetUpAction(rules => rules.UnveilLogic.UnveilLatecomers()));
        return game;
    }

    private static IEnumerable<EntityId> SpawnPointsOf(ZoneStateContainer save) =>
        DesignFor(save).Player.AnimalSpawnPointConfig.Select(config => config.SpawnPointId);

    /// <summary>
    /// Reads the design for just the stages in the save. Each call gives a new container, so a test
    /// that alters its design does not disturb another.
    /// </summary>
    private static ZoneConfigContainer DesignFor(ZoneStateContainer save)
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        return NewGameDocuments.ReadDesign(save.Stages.Select(stage => stage.EntityId));
    }

    /// <summary>Adds a copy of each entry to its list. The numbers of the copies are no valid ids or types.</summary>
    private static void AddStrangers(JToken token)
    {
        // An outer list comes before those inside it, so reversing handles the inner ones first
        // and their strangers are part of the outer copies. ToList fixes the set of lists before
        // any of them grows.
        foreach (var list in token.SelectTokens("$..*").OfType<JArray>().Reverse().ToList())
        {
            // Looks for the names anywhere in the path, so lists inside a fixed list are skipped
            // as well.
            if (Array.Exists(FixedLists, list.Path.Contains))
                continue;
            foreach (var twin in list.Select(entry => entry.DeepClone()).ToList())
            {
                var numbers = (twin is JContainer all ? all.DescendantsAndSelf() : [twin]).OfType<JValue>();
                // Numbers beyond a million in either direction are taken for ids or types; smaller
                // ones, such as amounts and levels, stay as they are.
                var ids = numbers.Where(number => number.Value is long and (> 1_000_000 or < -1_000_000)).ToList();
                // With one mask for all, equal ids stay equal and different ones stay different,
                // so references within a copy still fit together.
                ids.ForEach(id => id.Value = (long)id.Value! ^ 0x15555555);
                // Without a changed number the copy would equal its original, and the repair could
                // not tell it from a real entry.
                if (ids.Count > 0)
                    list.Add(twin);
            }
        }
    }

    /// <summary>Checks that everything is still there. Later versions can add values to a save.</summary>
    private static void AssertHolds(JToken old, JToken now)
    {
        // Walks the old tree alone, so fields that exist only in the new one are never visited and
        // do no harm.
        if (old is JObject fields)
        {
            foreach (var (key, value) in fields)
                AssertHolds(value!, now[key] ?? throw new KeyNotFoundException($"{old.Path}.{key} is lost: {value}"));
        }
        else if (old is JArray entries)
        {
            // Lists are compared by position, so an added, lost or moved entry fails the check,
            // unlike an added field.
            Assert.True(entries.Count == now.Count(), $"{old.Path} had {entries.Count} entries and has {now.Count()}.");
            foreach (var (index, entry) in entries.Index())
                AssertHolds(entry, now[index]!);
        }
        else
        {
            Assert.True(JToken.DeepEquals(old, now), $"{old.Path} was {old} and is {now}.");
        }
    }
}
