/*
 * Sends a chain of trades through World.Replays, in which later actions live on what earlier ones
 * left behind.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Items;

public class GoodsReplayTests
{
    /// <summary>
    /// The order matters: selling 2 of 3 wheat leaves the one that the collection takes together
    /// with the bought milk.
    /// </summary>
    [Fact]
    public void Trade_goes_on_from_a_saved_game() =>
        World.Replays(
            CreateWorld,
            new ZoneBuyItemAction { Item = new ZoneIntData(Key.Wheat, 3) },
            new ZoneMarketSellItemsAction { Items = new ZoneIntData(Key.Wheat, 2) },
            new ZoneBuyItemAction { Item = new ZoneIntData(Key.Milk, 1) },
            new ZoneConsumeCollectionAction { CollectionId = Key.CollectionQuests },
            new CreateGuildAction());

    private static World CreateWorld()
    {
        var world = new World();
        // From a balance of 100, the sale adds 2 * 5 and the collection 5, which is exactly this
        // cost.
        world.Config.Guild.CreationCost = new ZoneIntData(Key.SoftCurrency, 115);
        world.Design.MarketPriceConfigs = [new() { ZoneType = Key.Wheat, SellPrice = 5 }];
        world.Design.CollectionConfigs =
            [new() { CollectionId = Key.CollectionQuests, RequiredResource = [Key.Wheat, Key.Milk], Rewards = [new(Key.SoftCurrency, 5)] }];
        return world;
    }
}
