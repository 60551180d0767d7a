/*
 * Plays one fixed list of actions in two worlds, one of which is reloaded before each action, and
 * compares their snapshots after every step. A difference means that some state was lost or
 * changed by saving and loading. Afterwards the totals of the world that was never reloaded are
 * checked by number. The actions build on one another, so their order matters: the chest must
 * stand before it is opened, and level 2 is confirmed after the experience arrives.
 */
using Modules.ZoneSimulation.Actions.Admin;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Simulation;

/// <summary>Tests goods, random results and entities together, as a player uses them.</summary>
public class ShortGameTests
{
    /// <summary>
    /// Entity ids are handed out in building order from int.MinValue, so the chest must stay the
    /// first entity built and the bakery the second.
    /// </summary>
    private static readonly EntityId Chest = new(int.MinValue), Bakery = new(int.MinValue + 1);

    /// <summary>
    /// Both worlds execute these same instances, so an action must not keep state from one run to
    /// the next.
    /// </summary>
    private static readonly IZoneAction[] Game =
    [
        Receive(Key.Wheat, 5),
        Receive(Key.HayBale, 1),
        new ZoneBuyItemAction { Item = new ZoneIntData(Key.Wheat, 3) },
        new Change(zone => zone.ItemLogic.Deduct([new(Key.Wheat, 10), new(Key.SoftCurrency, 40)], useHardCurrency: true)),
        Build(Key.Treasure_ChestA3, x: 3),
        new Change(OpenChest),
        Receive(Key.CharacterXp, 35),
        new ZoneConfirmLevelUpAction { Level = 2 },
        Build(Key.Bakery, x: 10),
        new Change(zone => zone.LocationLogic.ChangeLocation(Bakery, 20, 5, 1)),
    ];

    [Fact]
    public void A_game_goes_the_same_way_however_often_it_is_saved()
    {
        var played = CreateWorld();
        var reloaded = CreateWorld();
        foreach (var action in Game)
        {
            played.Execute(action);
            reloaded.Reload();
            reloaded.Execute(action);
            Assert.Equal(played.Snapshot(), reloaded.Snapshot());
        }

        var player = played.Player;
        // Wheat goes 5 + 3 = 8, and the deduction of 10 leaves an entry of 0. The three rolls of
        // the chest give the milk and eggs.
        Assert.Equal([new(Key.Wheat, 0), new(Key.Milk, 2), new(Key.Eggs, 1)], player.StorageContent);
        Assert.Equal((60 + 75, 10 - 3 - 2 + 2), (player.SoftCurrency, player.HardCurrency));
        Assert.Equal((3, 5), (played.Simulation.LevelXp.Level, played.Simulation.LevelXp.Xp));
        // Only level 2 was confirmed, so level 3 still waits.
        Assert.Equal([3], player.UnconfirmedLevelUps);
        Assert.False(played.Simulation.ZoneType.TryGet(Chest, out _));
        Assert.Equal(new Cell(20, 5), played.Simulation.Location.GetCellFromEntity(Bakery));

        // One hay bale is already held, so adding int.MaxValue would overflow.
        played.Refuses(Receive(Key.HayBale, int.MaxValue), "int overflow when adding 2147483647 of HayBale to stage inventory");
    }

    private static World CreateWorld()
    {
        var world = new World();
        world.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        world.Design.StorageItemConfigs.Add(new() { ZoneType = Key.HayBale, StorageBuilding = Key.StageInventory });
        world.Design.WeightTableConfigs =
        [
            new()
            {
                TableId = "chest",
                ItemsConfig = [new() { Key = Key.Milk, Weight = 2, Amount = 1 }, new() { Key = Key.Eggs, Weight = 1, Amount = 1 }],
            },
        ];
        world.Design.RandomRewardRollCountConfigs = [new() { ZoneType = Key.Treasure_ChestA3, RewardRollCount = 3 }];
        world.Design.CollectableLootConfig =
        [
            new()
            {
                CollectableType = Key.Treasure_ChestA3,
                Loot = [new() { Resource = Key.SoftCurrency, DefaultValue = 75 }],
                LootTableId = "chest",
            },
        ];
        return world;
    }

    private static ZoneChangeInventoryAction Receive(Key type, int amount) => new() { Item = new ZoneIntData(type, amount) };

    private static Change Build(Key type, int x) => new(zone =>
    {
        var id = zone.EntityManager.BuildEntityInStage(type, EntityIdConstants.HomeStage);
        zone.LocationLogic.ChangeLocation(id, x, 5, 0);
    });

    /// <summary>
    /// The fixed seed 4 makes the rolls equal in both worlds. The chest goes last because its loot
    /// is asked for by its id.
    /// </summary>
    private static void OpenChest(IZoneLocator zone)
    {
        foreach (var (type, amount) in zone.RandomLootLogic.CollectLootWithSeed(Chest, 4))
            zone.ItemLogic.Add(type, amount, ItemCollectContext.Undefined);

        zone.EntityManager.RemoveEntityFromStage(Chest);
    }
}
