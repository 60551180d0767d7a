/*
 * Plays one chain of actions from the first fog to the next stage, in which later steps live on
 * what earlier ones yield. CreateWorld builds the stage, prices, loot and quest, and Day lists the
 * actions. One test executes them and checks the final state, the other hands CreateWorld and Day
 * to World.Replays. The ids, the order of objects in CreateWorld and the order of Day depend on
 * each other, so a change to one needs a look at the others.
 */
using Modules.ZoneSimulation.Actions.Buildings;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.FirstDay;

/// <summary>Tests the rules of the world together, as a player uses them.</summary>
public class FirstDayTests
{
    /// <summary>
    /// These ids follow the order of the AddObject calls in CreateWorld, starting at 1000. An
    /// object inserted before the others there would shift them.
    /// </summary>
    private static readonly EntityId Grass = new(1000), Stone = new(1001), Chest = new(1002), Lever = new(1003), Woods = new(50);
    /// <summary>
    /// Buildings of the player count up from int.MinValue in the order in which Day creates them:
    /// the bakery first, then the pot.
    /// </summary>
    private static readonly EntityId Bakery = new(int.MinValue), Pot = new(int.MinValue + 1), Quest = new(70);

    /// <summary>
    /// The order matters. The chest gives the one stick of dynamite, which clears the stone at (2,
    /// 5), whose 2 stones pay for the step of the bakery. The bakery leaves (1, 9) before the pot
    /// is placed there, and the quest must be complete before the switch to Woods. Both tests run
    /// these same instances.
    /// </summary>
    private static readonly IZoneAction[] Day =
    [
        LiftFog(new UnveilGroupId(1)),
        new Change(zone => zone.Quests.SetupInitialQuests()),
        new ZoneInvestEnergyAction { Id = Grass },
        Tap(Grass),
        new ZoneCollectRandomTreasureAction { EntityId = Chest, Seed = 4 },
        new ZoneInteractWithPuzzlePieceAction { Id = Lever },
        new ZoneDynamiteAction { DynamiteType = Key.DynamiteRegular, StageId = Home, Cell = new(2, 5) },
        new ZoneCreateBuildingAction { ZoneType = Key.Bakery, StageId = Home, X = 1, Y = 9 },
        new ZoneCompleteBuildingStepAction { Id = Bakery },
        new ZoneMoveObjectOnGridAction { Id = Bakery, TargetGridId = Home, CellX = 1, CellY = 4, RotationStep = 1, Name = Key.None },
        new ZoneCreateBuildingAction { ZoneType = Key.Deco_FlowerPotA3, StageId = Home, X = 1, Y = 9 },
        new ZoneMoveBuildingToInventoryAction { Id = Pot },
        new Change(zone => zone.Quests.CompleteQuest(Quest)),
        new ZoneSwitchStageAction { StageId = Woods },
    ];

    [Fact]
    public void A_player_clears_the_land_builds_on_it_and_moves_on()
    {
        var world = CreateWorld();
        // The last action is tried first to show that Woods is locked at the start, so its success
        // at the end is due to the day.
        world.Refuses(Day[^1], "Cannot visit a locked stage");

        foreach (var action in Day)
            world.Execute(action);

        Assert.Equal([Grass, Chest, Stone], world.Home.RemovedEntities);
        Assert.Equal(3, world.Home.UnveiledGroups.Count);
        // One energy goes to the lever, as its InteractionCost says. The bakery and the pot cost
        // 40 each, which leaves 20 of 100. The pot is in stock because it was moved to the
        // inventory, so it's missing from PlayerPlacedEntities below.
        Assert.Equal(
            (100 - 2 - 1, 100 - 40 - 40, 1), (world.Stock(Key.Energy), world.Player.SoftCurrency, world.Stock(Key.Deco_FlowerPotA3)));
        Assert.Equal([Bakery], world.Home.PlayerPlacedEntities);
        Assert.Equal(Woods, world.Player.CurrentStage);
    }

    [Fact]
    public void The_day_replays_from_saved_games() => World.Replays(CreateWorld, Day);

    private static World CreateWorld()
    {
        // Objects must be added in this order, because their ids are counted from it and the
        // fields above rely on them.
        var world = new World().WithObstacles();
        var design = world.Design;
        world.Connect(world.AddArea(), world.AddArea(), world.AddArea());
        world.AddObject(Key.LongGrass, 1, 1);
        world.AddObject(Key.StoneMedium002, 2, 5);
        world.AddObject(Key.Treasure_ChestA3, 20, 5);
        world.AddObject(Key.FrozenGate, 21, 5);
        world.AddStage(Woods.Key, previous: Home);

        // The energy of 8 is below the damage of 10 that the dynamite does, so one blast is enough
        // for the stone.
        world.SetLoot(Key.StoneMedium002, [new(Key.Stones, 2)], energy: 8, table: "find");
        world.SetLoot(Key.Treasure_ChestA3, [new(Key.DynamiteRegular, 1)]);
        world.SetSteps(Key.Bakery, Step(Key.Stones, 2));
        // Eggs and milk have the same weight, so the find depends on the random draw. The test of
        // the day therefore checks neither of them.
        design.WeightTableConfigs = [new() { TableId = "find", ItemsConfig = [Find(Key.Eggs), Find(Key.Milk)] }];
        design.DynamiteConfig.Add(new() { DynamiteType = Key.DynamiteRegular, Radius = 2, EnergyDamage = 10 });
        design.StorageItemConfigs.Add(new() { ZoneType = Key.DynamiteRegular, StorageBuilding = Key.Barn });
        design.Pricing = [Price(Key.Bakery), Price(Key.Deco_FlowerPotA3)];
        design.WorldPuzzlePieceConfigs.Add(new() { ZoneType = Key.FrozenGate, InteractionCost = new(Key.Energy, 1), TileStateAmount = 2 });
        world.Config.Stages[0].WorldPuzzles.Add(new() { ZoneType = Key.FrozenGate, Pieces = [new() { Id = Lever, EndState = 1 }] });

        world.AddQuest(Quest);
        // Ties the stage to the quest: completing it in Day is what opens Woods.
        design.IdUnlocks.Add(new() { EntityId = Woods, UnlockQuests = [Quest] });
        // Each goal matches something that happens in Day, once, so the quest sees its conditions
        // met by playing and not only by the call to CompleteQuest.
        design.ZoneQuestsConfig.ActionPerformedConditions =
        [
            Goal(71, Key.QuestActionClearItem, Key.StoneMedium002),
            Goal(72, Key.QuestActionEntityUnveiled, Key.FrozenGate),
            Goal(73, Key.QuestActionUseDynamite, Key.DynamiteRegular),
            Goal(74, Key.QuestActionBuildingPlaced, Key.Deco_FlowerPotA3),
            Goal(75, Key.QuestActionBuildingCompleted, Key.Bakery),
        ];
        return world;
    }

    private static ActionPerformedCondition Goal(int id, Key action, Key item) =>
        new() { QuestId = Quest, ConditionId = new(id), Action = action, Item = item, Times = 1 };

    private static ZoneWeightTableItemConfig Find(Key item) => new() { Key = item, Weight = 1, Amount = 1 };

    private static ZonePricingConfig Price(Key type) => new() { ZoneType = type, Prices = [new() { Costs = [new(Key.SoftCurrency, 40)] }] };
}
