namespace Pallmere.Design;

/// <summary>
/// The ferry pays better than the orders of the neighbours. All its crates need the same goods, so a crate is half the size of an order.
/// </summary>
internal sealed class FerrySheet : ISheet
{
    private const int FirstLevel = 10;
    private const int OrdersPerLevel = 4;
    private const int MostOfOneGood = 8;

    public void Write()
    {
        Building(BoatSignboard, ZoneArchetype.BoatType, size: (4, 2), price: 1, FirstLevel).NotForSale().Height(2.2f)
            .With(FootprintOf(BoatSignboard, (4, 2)));
        StageNamed("Home").Put(Placed(BoatSignboard, "Ferry"), 17, 70);
        Derive(() => Set(new ZoneBoatConfig
        {
            BoardingTimeSeconds = 8 * 60 * 60,
            TravelTimeSeconds = 60 * 60,
            CrateCount = 3,
            FertilizerCost = 1,
            TutorialOrder = OrderOf("First", FirstLevel, [6 * Wheat, 2 * Eggs]),
            ScriptedOrdersByLevel = [.. Enumerable.Range(1, Economy.LastLevel).Select(OrdersOf)],
        }));
    }

    private static ZoneBoatOrderLevelConfig OrdersOf(int level)
    {
        if (level < FirstLevel)
            return new() { Orders = [] };

        // A well holds three buckets, and three crates would need ten.
        var value = Economy.OrderValue(level) / 2;
        var goods = OrderBoardsSheet.GoodsOpenBefore(level, worthAtMost: value / 2).FindAll(good => good != Water);
        return new() { Orders = [.. Enumerable.Range(0, OrdersPerLevel).Select(Compose)] };

        // Creates an order of one of the newest goods and several older ones.
        ZoneBoatOrderConfig Compose(int number)
        {
            var count = 2 + number % 2;
            var crate = Enumerable.Range(0, count).Select(i => goods[(number + i * goods.Count / count) % goods.Count])
                .Select(good => Math.Clamp(value / count / Economy.ValueOf(good), 1, MostOfOneGood) * good);
            return OrderOf($"{level}.{number}", level, [.. crate]);
        }
    }

    private static ZoneBoatOrderConfig OrderOf(string name, int level, ZoneIntData[] crate) => new()
    {
        OrderId = NewId($"Ferry/{name}"),
        Requests = [.. crate.Select(
            goods => new ZoneBoatCrateRequestConfig { Request = goods, Rewards = Economy.FerryReward(Economy.ValueOf([goods])) })],
        TierRewards = [new() { Rewards = [2 * level * Energy] }, new() { Rewards = [2 * HardCurrency] },
            new() { Rewards = [1 * NpcGachaPackGenericLarge, 1 * Whistle, 1 * Coupon] }],
    };
}
