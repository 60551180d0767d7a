/*
 * Covers the ways in which objects give up their contents: chests, vases and statues that are
 * tapped, gifts and locked chests that are opened, impostors, and treasures that have to be built
 * first. The constructor gives four types the same loot, Contents, so the tests can compare what
 * arrives with one list. Tap collects an object and Open runs the treasure action. Most tests then
 * repeat the action, because the second attempt must be refused and not pay again.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Treasures;

public class TreasureTests
{
    private static readonly ZoneIntData[] Contents = [new(Key.Milk, 2), new(Key.Eggs, 1)];

    private readonly World _world = new();

    public TreasureTests()
    {
        _world.AddOpenArea();
        _world.SetFootprint(Key.Treasure_ChestA3, 1, 1);
        foreach (var type in (Key[])[Key.Treasure_ChestA1, Key.Treasure_ChestA3, Key.Treasure_VaseA1, Key.StoneStatue])
            _world.SetLoot(type, Contents);
    }

    [Theory]
    [InlineData(Key.Treasure_VaseA1, "Can't collect already removed Entity EntityId: 1000")]
    [InlineData(Key.StoneStatue, "Entity EntityId: 1000 (StoneStatue) is already collected")]
    public void Chests_and_totems_give_their_loot_once(Key type, string refusal)
    {
        var id = _world.AddObject(type, 1, 1);

        _world.Execute(Tap(id));

        Assert.Equal(Contents, _world.Loot());
        Assert.True(_world.Simulation.Collect.IsCollected(id));
        // A vase is removed when it is collected, but a statue stays in the world. That is why the
        // second tap is refused for different reasons.
        Assert.Equal(type == Key.StoneStatue, _world.Simulation.UnveilInfo.IsEntityUnveiled(id));
        _world.Refuses(Tap(id), refusal);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-1, 0)]
    public void A_buddy_finds_more_when_the_draw_is_at_most_the_chance(int beyondDraw, int finds)
    {
        var vase = _world.AddObject(Key.Treasure_VaseA1, 1, 1);
        // A new world draws the same random numbers as this one, so the twin reveals the next draw
        // without using it up. This holds as long as nothing in the test world draws before the
        // tap.
        var twin = new World();
        var draw = twin.Simulation.RandomLogic.Roll(100);
        _world.Design.AdventureNpcConfig.Add(new() { NpcType = Key.InventorNPC, TreasureChestExtraLootTableId = "finds" });
        // The table has a single entry, so a find is one plank and needs no luck of its own.
        _world.Design.WeightTableConfigs.Add(
            new() { TableId = "finds", ItemsConfig = [new() { Key = Key.Plank, Weight = 1, Amount = 1 }] });
        // If the draw is 37, a chance of 37 finds something and a chance of 36 doesn't: the limit
        // itself is included.
        _world.Design.BuddyDropBoostConfig =
            [new() { ZoneType = Key.MasonBuddyDropBoost1, BuddyType = Key.InventorNPC, Duration = 50, Percent = draw + beyondDraw }];
        _world.Player.AdventureBuddy = Key.InventorNPC;
        _world.Execute(new Change(zone => zone.BoostLogic.AddBoost(Key.MasonBuddyDropBoost1, EntityId.Invalid)));

        _world.Execute(Tap(vase));

        Assert.Equal(finds, _world.Stock(Key.Plank));
    }

    [Theory]
    [InlineData(Key.Treasure_ChestA1, MainFeature.LockableTreasure)]
    [InlineData(Key.Treasure_ChestA3, MainFeature.GiftableTreasure)]
    public void A_treasure_is_reported_by_its_kind_and_by_where_it_is_opened(Key type, MainFeature feature)
    {
        var open = Open(_world.AddObject(type, 1, 1));
        var rift = _world.AddStage(EntityIdConstants.RiftStage.Key);
        Assert.Equal(feature, open.GetDynamicFeatureMainType(_world.Simulation));
        Assert.NotEqual("open_rift_chest", open.GetDynamicFeatureSubType(_world.Simulation));

        // Only the player moves. The chest stays where it was placed, so the report goes by the
        // player's current stage.
        _world.Player.CurrentStage = rift;

        Assert.Equal("open_rift_chest", open.GetDynamicFeatureSubType(_world.Simulation));
    }

    [Fact]
    public void What_is_no_treasure_cannot_be_opened_as_one() =>
        _world.Refuses(Open(_world.AddObject(Key.Bakery, 1, 1)), "Non support archetype ZoneArchetype_ProductionBuilding");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gift_opens_once_and_leaves_nothing_behind(bool isPrePlaced)
    {
        var gift = isPrePlaced ? _world.AddObject(Key.Treasure_ChestA3, 1, 1) : new EntityId(7);
        if (!isPrePlaced)
        {
            // The stage config reserves id 7 for this type, and the object that is placed next
            // gets that id. This lets the test know the id of a gift that the player puts down.
            _world.Config.Stages[0].ZoneTypeConfigs.Add(new() { EntityId = gift, ZoneType = Key.Treasure_ChestA3 });
            _world.Execute(
                new Change(zone => zone.BuildModeLogic.PlaceBuilding(Key.Treasure_ChestA3, Home, 1, 1, 0, buildingIsReward: false)));
        }

        _world.Execute(Open(gift));

        Assert.Equal(Contents, _world.Loot());
        // The gift must be gone both from the running simulation and from the saved locations, or
        // it would come back after loading.
        Assert.Empty(_world.Simulation.EntityQuery.GetAll(Has.LocationState));
        Assert.Empty(_world.Home.Locations);
        _world.Refuses(Open(gift), $"Can't open {gift}, because it is not in the world");
    }

    [Fact]
    public void A_locked_chest_takes_its_keys_or_gems_for_them()
    {
        _world.Design.LockableTreasureConfigs.Add(new() { TreasureType = Key.Treasure_ChestA1, RequiredKeys = [new(Key.Wheat, 3)] });
        _world.Player.StorageContent.Add(new(Key.Wheat, 4));
        _world.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        var first = _world.AddObject(Key.Treasure_ChestA1, 1, 1);
        var second = _world.AddObject(Key.Treasure_ChestA1, 2, 1);
        // With 4 keys, either chest can be paid for, so both are listed. After the first has taken
        // 3, the list is empty, although the second is still locked.
        Assert.Equal([first, second], _world.Simulation.LockableTreasure.GetAllUnlockableTreasures(Home));

        _world.Execute(Open(first));
        Assert.Empty(_world.Simulation.LockableTreasure.GetAllUnlockableTreasures(Home));
        _world.Refuses(Open(first), "Treasure already unlocked");
        _world.Refuses(Open(second), "Not enough resources to unlock Treasure");
        // One key is left of the three needed. It is used up, and gems pay for the missing two, so
        // the stock of keys ends at 0.
        _world.Execute(Open(second) with { UseHardCurrency = true });

        // Each chest holds 2 milk, which makes 4.
        Assert.Equal((0, 4, 8), (_world.Stock(Key.Wheat), _world.Stock(Key.Milk), _world.Player.HardCurrency));
        Assert.Equal(Contents, _world.Published<ZoneLockableTreasureRewardsEvent>().Last().Rewards.ToList());
    }

    [Fact]
    public void An_impostor_gives_its_compensation_and_becomes_what_it_showed()
    {
        var id = _world.AddObject(Key.Boulder, 6, 2);
        // The spread hands over a new list, so the shared Contents can't be changed through the
        // impostor.
        _world.Execute(new Change(zone => zone.ImpostorLogic.ConvertToImposter(id, Key.Deco_FlowerPotA3, [.. Contents])));
        // The object still takes up its cell while it poses as something else.
        Assert.False(_world.Simulation.Grid.IsPlacementValid(Key.Deco_FlowerPotA3, Home, 6, 2, 0));

        _world.Execute(Tap(id));

        Assert.Equal((Key.Deco_FlowerPotA3, 2), (_world.Simulation.ZoneType.Get(id), _world.Stock(Key.Milk)));
        // This would pass without any events, but the milk counted above shows that items were
        // added.
        Assert.All(_world.Published<ZoneItemAddedOrRemovedEvent>(), x => Assert.Equal(ItemCollectContext.MigrationCompensation, x.Context));
        Assert.Equal(0.5f, _world.Published<ZoneGiftExplosionEvent>().Single().Delay);
        Assert.Empty(_world.Home.Impostors);
    }

    [Fact]
    public void A_buildable_treasure_pays_once_it_is_finished()
    {
        const Key garden = Key.BT_MoonGarden_MSE1;
        var area = _world.AddArea();
        _world.SetSteps(garden, Step(Key.SoftCurrency, 5));
        _world.Design.OneTimeRewards.Add(new() { ZoneType = garden, Rewards = [.. Contents] });
        var id = _world.AddObject(garden, 1, 5);
        // The constructor has opened the first area. This one is unveiled after the object was
        // placed, so the object comes into view as a building site.
        _world.Unveil(area);

        _world.Refuses(Tap(id), $"Cannot collect one time reward for: {id}, {garden}, because the construction is not yet finished");
        // The type has one step, so this finishes the construction.
        _world.Execute(new ZoneCompleteBuildingStepAction { Id = id });
        Assert.True(_world.Simulation.Collect.IsCollectable(id, _world.Now, ignoreUnsupportedTypes: false));
        _world.Execute(Tap(id));

        Assert.Equal(Contents, _world.Loot());
        // The finished building isn't removed, so the refusal speaks of the reward and not of a
        // missing object.
        _world.Refuses(Tap(id), $"Cannot collect reward for: {id}, {garden}, because it was already collected");
    }

    /// <summary>
    /// The seed is fixed to keep the runs alike.
    /// </summary>
    private static ZoneCollectRandomTreasureAction Open(EntityId id) => new() { EntityId = id, Seed = 4 };
}
