/*
 * Sells stored goods through ZoneMarketSellItemsAction and checks stock and SoftCurrency, or the
 * refusal message.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Market;

public class MarketTests
{
    private readonly World _world = new();

    public MarketTests()
    {
        _world.Design.MarketPriceConfigs = [new() { ZoneType = Key.Wheat, SellPrice = 5 }, new() { ZoneType = Key.Milk, SellPrice = 0 }];
        _world.Player.StorageContent = [new(Key.Wheat, 4), new(Key.Milk, 4)];
    }

    [Fact]
    public void Goods_are_sold_for_soft_currency()
    {
        _world.Execute(Sell(Key.Wheat, 3));

        Assert.Equal(new ZoneIntData(Key.Wheat, 1), _world.Player.StorageContent[0]);
        // The player starts with 100, and three Wheat at 5 add 15.
        Assert.Equal(115, _world.Player.SoftCurrency);
    }

    /// <summary>
    /// There are 4 of each good, so 5 Wheat are too many. Zero and negative amounts are refused
    /// too, and Milk is in stock but has a price of 0, which means not for sale.
    /// </summary>
    [Theory]
    [InlineData(Key.Wheat, 5)]
    [InlineData(Key.Wheat, 0)]
    [InlineData(Key.Wheat, -1)]
    [InlineData(Key.Milk, 1)]
    public void Nothing_else_is_sold(Key type, int amount) =>
        _world.Refuses(Sell(type, amount), $"Can not sell [ZoneIntData] {amount} {type}");

    private static ZoneMarketSellItemsAction Sell(Key type, int amount) => new() { Items = new ZoneIntData(type, amount) };
}
