/*
 * Covers the life of zone entities: creation, id assignment, the state records that belong to each
 * kind, replacement and removal. Most tests drive the entity manager directly on an EntityZone and
 * compare the state lists that have entries; others send the same calls through executed actions
 * in a World. The Kinds table feeds the test of records, the Types list derived from it and the
 * construction steps set in the constructor. Many expected ids rely on a fresh sequence, so the
 * order of creation calls within a test matters.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Entities;

public class EntityLifeTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage;

    /// <summary>
    /// xUnit creates a new instance of the class for every test case, so each one starts with an
    /// empty zone whose first runtime id is int.MinValue.
    /// </summary>
    private readonly EntityZone _zone = new();

    /// <summary>Everything that can be under construction needs three steps.</summary>
    public EntityLifeTests()
    {
        // The steps are set for each listed type, including those that never get a construction
        // record. Three steps also mean that construction stage 3 counts as finished.
        foreach (var kind in Kinds)
            _zone.World.SetSteps(kind.Data.Item1, [.. Enumerable.Repeat(WorldMap.Step(Key.Plank, 1), 3)]);
    }

    /// <summary>
    /// A type of each archetype, its records, and the records that remain when it is removed. The last value is null if it can't be
    /// removed.
    /// </summary>
    public static TheoryData<Key, string, string?> Kinds => new()
    {
        { Key.LongGrass, "", "" },
        { Key.BlueBerries, "", "" },
        { Key.Blocker1, "", null },
        { Key.Treasure_VaseA1, "", "" },
        { Key.Treasure_ChestA1, "", null },
        { Key.ImpostorBuilding, "Impostors", "" },
        { Key.StoneStatue, "", null },
        { Key.Boulder, "", "" },
        { Key.CowSpawnPoint, "", null },
        { Key.QuestGotoLocation, "", null },
        { Key.DynamiteRegular, "", "" },
        { Key.SE_Summer2022, "", "" },
        { Key.PlayerCharacter, "", "" },
        { Key.InventorNPC, "", null },
        { Key.BakeryNPC, "", null },
        { Key.BalloonBasket, "", null },
        { Key.LP_Fountain_Spring2023, "", null },
        { Key.RiftMissionStarter_1, "", null },
        { Key.FrozenGate, "", "" },
        { Key.Orderboard, "Constructions", null },
        { Key.FarmPlot, "Constructions", null },
        { Key.Deco_FlowerPotA3, "Constructions", "Constructions" },
        { Key.Treasure_ChestA3, "Constructions", "Constructions" },
        { Key.LargeCampFire, "Constructions", "" },
        { Key.EC_ScrapPile_C6S5, "Constructions", "" },
        { Key.Cow, "AnimalData", null },
        { Key.Spring2022_EventBuilding, "Constructions ConversionBuildingData ProcessData VideoAds", null },
        { Key.AP_WaterWell, "Constructions ZoneAutoProductionData", "" },
        { Key.Bakery, "Constructions ZoneProductionBuildingData", null },
        { Key.ResourceFactory, "Constructions ResourceFactory", null },
        { Key.PGB_Bakery, "VisualProgressionBuildingStates", null },
        { Key.AE_fox, "AnimalEncounters", "AnimalEncounters" },
        { Key.RedBerries, "MultiCollectableStates", "" },
        { Key.BT_MoonGarden_MSE1, "Constructions OneTimeRewards", "Constructions" },
        { Key.LP_CherryTree, "LimitedProductionBuildings ProcessData UpgradeLevelStates", "" },
        { Key.LP_PeachTree, "LimitedProductionBuildings ProcessData UpgradeLevelStates", "" },
        { Key.GiftMerchant, "Constructions ProcessData ZoneMerchantBuildingData", null },
        { Key.BoatSignboard, "", null },
        {
            Key.ChickensFeedingSlot,
            "AnimalFeedData StockedAnimalFeedingSlots ZoneProductionBuildingData",
            null
        },
        { Key.NpcCabin, "Constructions NpcHomes ProcessData", "" },
    };

    /// <summary>
    /// Reduces each row of Kinds to its type and whether it can be removed, which is the case when
    /// the third value isn't null. Bakery gives (Bakery, false), and Deco_FlowerPotA3 gives
    /// (Deco_FlowerPotA3, true).
    /// </summary>
    public static TheoryData<Key, bool> Types => new(Kinds.Select(kind => (kind.Data.Item1, kind.Data.Item3 != null)));

    /// <summary>
    /// Kept returns the names of the filled lists sorted and separated by spaces, so a row of Kinds
    /// must name its records in that order. Some records outlive the entity: BT_MoonGarden_MSE1
    /// loses OneTimeRewards but keeps Constructions.
    /// </summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void An_entity_comes_and_goes_with_the_records_of_its_kind(Key type, string kept, string? left)
    {
        // An impostor needs an entry that refers to its id. The entry is added before the entity
        // exists, which works because the first runtime id is known to be int.MinValue.
        if (type == Key.ImpostorBuilding)
            Home.Impostors.Add(new() { ReferenceId = new(int.MinValue) });

        var id = _zone.Build(type);
        _zone.Locator.LocationLogic.ChangeLocation(id, 3, 4, 1);

        Assert.Equal([id], _zone.Locator.EntityQuery.GetAll(Has.LocationState, HomeStage, type));
        Assert.Equal(new Cell(3, 4), _zone.Locator.LocationLogic.GetCellFromEntity(id));
        Assert.Equal(kept, Kept());

        if (left == null)
        {
            // A kind that can't be removed must throw and still have its type afterwards.
            Assert.Throws<ArgumentOutOfRangeException>(() => Manager.RemoveEntityFromStage(id));
            Assert.Equal(type, _zone.Locator.ZoneTypeLogic.Get(id));
            return;
        }

        _zone.Remove(id);
        Assert.Equal(left, Kept());
        Assert.Equal([new(id, type, Instant: false)], _zone.World.Published<WorldObjectRemovedEvent>());
    }

    /// <summary>
    /// Repeats the life cycle through executed actions. The impostor entry is added for all types,
    /// since only the impostor looks for it and the id is the same in each fresh world.
    /// </summary>
    [Theory]
    [MemberData(nameof(Types))]
    public void Actions_build_move_replace_and_remove_every_kind(Key type, bool canGo)
    {
        var world = new World();
        // Assigned inside the first Change, because executing an action hands no id back to the
        // test. The later lambdas read the captured variable.
        var id = EntityId.Invalid;
        world.Home.Impostors.Add(new() { ReferenceId = new(int.MinValue) });
        world.Execute(new Change(zone => id = zone.EntityManager.BuildEntityInStage(type, HomeStage)));
        world.Execute(new Change(zone => zone.LocationLogic.ChangeLocation(id, 3, 4, 1)));
        Assert.Equal(type, world.Simulation.ZoneType.Get(id));
        Assert.Equal(new Cell(3, 4), world.Simulation.Location.GetCellFromEntity(id));
        if (!canGo)
            return;

        // The replacement keeps the id, so the removal below acts on the grass that now stands
        // under it.
        world.Execute(new Change(zone => zone.EntityManager.ReplaceEntityInStage(id, Key.LongGrass, HomeStage)));
        Assert.Equal(Key.LongGrass, world.Simulation.ZoneType.Get(id));

        world.Execute(new Change(zone => zone.EntityManager.RemoveEntityFromStage(id)));
        Assert.False(world.Simulation.ZoneType.TryGet(id, out _));
        Assert.False(world.Simulation.Location.HasLocation(id));
    }

    /// <summary>
    /// Id 1 is reserved for another type and id 3 is already placed, so three flower pots get 2, 4
    /// and then the first runtime id. Once 4 is removed, it is free to be handed out again.
    /// </summary>
    [Fact]
    public void The_ids_that_the_design_reserves_are_used_first_and_again()
    {
        _zone.Designed(1, Key.FarmPlot);
        _zone.Designed(2, Key.Deco_FlowerPotA3);
        _zone.Designed(3, Key.Deco_FlowerPotA3, isPlaced: true);
        _zone.Designed(4, Key.Deco_FlowerPotA3);

        int[] ids = [Flowers(), Flowers(), Flowers()];
        Assert.Equal([2, 4, int.MinValue], ids);

        // Gives the pot with id 4 some progress. The construction record of a flower pot outlives
        // its removal, so building under the same id has to reset it to step 0 and not add a
        // fourth record.
        Home.Constructions[1] = Home.Constructions[1] with { CurrentConstructionStep = 2 };
        _zone.Remove(new(4));
        Assert.Equal(4, Flowers());
        Assert.Equal([0, 0, 0], Home.Constructions.Select(x => x.CurrentConstructionStep));

        int Flowers() => _zone.Build(Key.Deco_FlowerPotA3).Key;
    }

    /// <summary>
    /// The cabin takes number 5 for itself and 6 and 7 for its two processes, which leaves the
    /// sequence at 8. Entity ids count up from int.MinValue, while process ids use the number as it
    /// is.
    /// </summary>
    [Fact]
    public void Entities_and_processes_share_one_sequence()
    {
        _zone.World.Player.IdSequence = 5;
        var id = _zone.Build(Key.NpcCabin);

        Assert.Equal(new EntityId(int.MinValue + 5), id);
        Assert.Equal([new() { EntityId = id, NpcAssignmentCooldown = new(6), FriendShipProduction = new(7) }], Home.NpcHomes);
        Assert.Equal(8u, _zone.World.Player.IdSequence);
    }

    /// <summary>
    /// The design already describes the entity, so a finished one (stage 3 of 3 steps) fills no
    /// list at all. Stages 0 and 2 are unfinished and need a construction record, which also holds
    /// the player level of 7.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_the_design_placed_keeps_only_what_differs_from_it(int constructionStage)
    {
        var tower = _zone.Designed(1, Key.Orderboard, isPlaced: true, constructionStage);
        Manager.CreateUnveiledEntityInStage(tower, HomeStage);

        var isFinished = constructionStage == 3;
        Assert.Equal(isFinished ? [] : ["Constructions", "StartedConstructions"], _zone.FilledLists);
        Assert.Equal(
            isFinished ? [] : [new() { EntityId = tower, CurrentConstructionStep = constructionStage, LastPlayerLevel = 7 }],
            Home.Constructions);
    }

    /// <summary>
    /// The arguments are evaluated from left to right, so the signboard is built before the boat
    /// data is read.
    /// </summary>
    [Fact]
    public void The_boat_knows_its_signboard() =>
        Assert.Equal(_zone.Build(Key.BoatSignboard), _zone.Locator.BoatLogic.GetBoatData().Entity);

    /// <summary>
    /// Name and pattern count the animals of the same type only: the chicken between the two cows
    /// starts at 0 and doesn't advance the cows.
    /// </summary>
    [Fact]
    public void Animals_of_a_kind_are_numbered()
    {
        foreach (var type in (Key[])[Key.Cow, Key.Chicken, Key.Cow])
            _zone.Build(type);

        Assert.Equal([("Cow0", 0), ("Chicken0", 0), ("Cow1", 1)], Home.AnimalData.Select(x => (x.Name, x.Pattern)));
    }

    /// <summary>
    /// Both trees draw an entity id and a process id from the shared sequence: 0 and 1 for the
    /// first, 2 and 3 for the second. Process 3 is therefore the peach tree's, and it already has
    /// an end time.
    /// </summary>
    [Fact]
    public void A_limited_building_produces_from_the_start()
    {
        _zone.Build(Key.LP_CherryTree);
        _zone.Build(Key.LP_PeachTree);

        Assert.Equal(_zone.World.Now.AddMinutes(1), _zone.Locator.ProcessLogic.GetEndTime(new ProcessId(3)));
        Assert.Equal([4, 4], _zone.World.Player.LimitedProductionBuildings.Select(x => x.RemainingHarvestCycles));
        Assert.Equal([1, 0], _zone.World.Player.UpgradeLevelStates.Select(x => x.Level));
    }

    /// <summary>
    /// The well takes number 0, so its productions are processes 1 and 2. Removing the well has to
    /// clear both, or their lists would still have entries.
    /// </summary>
    [Fact]
    public void A_removed_producer_takes_its_productions_along()
    {
        var well = _zone.Build(Key.AP_WaterWell);
        Manager.CreateProduction(well, HomeStage);
        Manager.CreateProduction(well, HomeStage);
        Assert.Equal([1, 2], Home.ProductionData.Select(x => x.ProcessId.Key));

        _zone.Remove(well);
        Assert.Empty(_zone.FilledLists);
    }

    /// <summary>
    /// Removal must succeed completely or change nothing. Each case takes away one record that the
    /// removal relies on, expects an exception and compares the whole state with the one before the
    /// attempt.
    /// </summary>
    [Fact]
    public void An_entity_with_broken_records_stays_whole()
    {
        var zone = _zone.Locator;

        StaysWhole(Key.LP_CherryTree, id => Manager.RemoveProcess(zone.ProcessLogic.GetProcessId(id)));
        StaysWhole(Key.LP_PeachTree, zone.LimitedProductionBuildingLogic.Data.Remove);
        StaysWhole(Key.AP_WaterWell, zone.AutoProductionLogic.Data.Remove);
        StaysWhole(Key.RedBerries, zone.MultiCollectableLogic.Data.Remove);
        // Nothing has to be broken here, because this test never adds the Impostors entry that the
        // building needs.
        StaysWhole(Key.ImpostorBuilding, _ => { });

        void StaysWhole(Key type, Action<EntityId> breakRecords)
        {
            var id = _zone.Build(type);
            breakRecords(id);
            // Taken after the record is broken, so that the comparison covers only what the failed
            // removal does.
            var before = _zone.World.Snapshot();

            Assert.ThrowsAny<Exception>(() => Manager.RemoveEntityFromStage(id));
            Assert.Equal(before, _zone.World.Snapshot());
        }
    }

    /// <summary>
    /// Replacing drops the construction record, although plain removal of a flower pot keeps it.
    /// The event reports the old type, not the one that took over the id.
    /// </summary>
    [Fact]
    public void An_entity_becomes_another_under_its_id()
    {
        var id = _zone.Build(Key.Deco_FlowerPotA3);
        Manager.ReplaceEntityInStage(id, Key.Boulder, HomeStage);

        Assert.Equal(Key.Boulder, _zone.Locator.ZoneTypeLogic.Get(id));
        Assert.Equal("", Kept());
        Assert.Equal(Key.Deco_FlowerPotA3, Assert.Single(_zone.World.Published<WorldObjectRemovedEvent>()).ZoneType);
    }

    /// <summary>
    /// Neither type can stand in the world, so the replacement must fail before the flower pot is
    /// touched and before its removal is announced.
    /// </summary>
    [Theory]
    [InlineData(Key.None)]
    [InlineData(Key.Wheat)]
    public void Nothing_is_lost_to_a_type_that_can_not_stand_in_the_world(Key type)
    {
        var id = _zone.Build(Key.Deco_FlowerPotA3);
        var before = _zone.World.Snapshot();

        Assert.ThrowsAny<Exception>(() => Manager.ReplaceEntityInStage(id, type, HomeStage));
        Assert.Equal(before, _zone.World.Snapshot());
        Assert.Empty(_zone.World.Published<WorldObjectRemovedEvent>());
    }

    /// <summary>
    /// None of the three is given a stage or a cell, yet each gets an id and a type. The boost
    /// takes number 0 for itself and 1 for its process.
    /// </summary>
    [Fact]
    public void Boosts_and_characters_live_without_a_place()
    {
        var boost = Manager.CreateProcessSpeedBoost(Key.CheatProcessSpeedBoost);
        var npc = Manager.CreateGachaNpc(Key.BakeryNPC);
        var slot = Manager.CreateRiftSlot();

        Assert.Equal(
            [(boost, Key.CheatProcessSpeedBoost), (npc, Key.BakeryNPC), (slot, Key.RiftSlot)],
            Home.ZoneTypeData.Select(x => (x.EntityId, x.ZoneType)));
        Assert.Equal(new ZoneProcessSpeedBoostState { EntityId = boost }, Assert.Single(_zone.World.Player.ProcessSpeedBoosts));
        Assert.Equal(new ZoneNpcGachaNpcState { Key = Key.BakeryNPC, EntityId = npc }, Assert.Single(_zone.World.Player.NpcStates));
        Assert.Equal((boost, new ProcessId(1)), Assert.Single(Home.ProcessData.Select(x => (x.EntityId, x.ProcessId))));

        // Removing the boost clears its process and its state as well. The remaining type entries
        // belong to the character and the slot.
        Manager.RemoveBoost(boost);
        Assert.Equal(["ZoneTypeData", "NpcStates"], _zone.FilledLists);
    }

    /// <summary>
    /// During state generation the one reserved id can be used, but a second farm plot would need a
    /// runtime id and throws. The failed attempt uses up no number: after the stop, the next plot
    /// still gets int.MinValue.
    /// </summary>
    [Fact]
    public void A_generated_state_gets_only_ids_of_the_design()
    {
        _zone.Designed(1, Key.FarmPlot);
        Manager.StartStateGeneration();

        Assert.Equal(new EntityId(1), _zone.Build(Key.FarmPlot));
        Assert.Equal(
            "Cannot create Runtime EntityIds during state generation",
            Assert.Throws<InvalidOperationException>(() => _zone.Build(Key.FarmPlot)).Message);

        Manager.StopStateGeneration();
        Assert.Equal(new EntityId(int.MinValue), _zone.Build(Key.FarmPlot));
    }

    [Fact]
    public void Recorded_changes_replay_from_a_saved_game()
    {
        // The changes are written down before any of them runs, so the id is predicted. It holds
        // only while building the flower pot is the first change to draw a number in the new
        // world.
        var flowers = new EntityId(int.MinValue);
        World.Replays(
            () => new World(),
            new Change(zone => zone.EntityManager.BuildEntityInStage(Key.Deco_FlowerPotA3, HomeStage)),
            new Change(zone => zone.LocationLogic.ChangeLocation(flowers, 3, 4, 1)),
            new Change(zone => zone.EntityManager.CreateMergeTwoItem(Key.MergeItem_P01_C01_01)),
            new Change(zone => zone.EntityManager.ReplaceEntityInStage(flowers, Key.Boulder, HomeStage)),
            new Change(zone => zone.EntityManager.CreateResourceFactoryItemEntityInStage(Key.BlueBerries, flowers, HomeStage)),
            new Change(zone => zone.EntityManager.RemoveEntityFromStage(flowers)));
    }

    /// <summary>Returns the lists with entries, except those that every entity on a cell fills.</summary>
    private string Kept() => string.Join(' ', _zone.FilledLists.Except(["PlayerPlacedEntities", "ZoneTypeData", "Locations"]).Order());

    private ZoneStageState Home => _zone.World.Home;

    private IZoneEntityManager Manager => _zone.Locator.EntityManager;
}
