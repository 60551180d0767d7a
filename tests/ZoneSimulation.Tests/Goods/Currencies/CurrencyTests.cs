using Pallmere.ZoneSimulation.Tests.Items;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Currencies;

public class CurrencyTests
{
    private readonly GoodsZone _zone = new();

    [Fact]
    public void Hard_currency_tells_what_it_was_spent_on()
    {
        _zone.Others.Answer("GetCurrentFeatureMainType", "Shop").Answer("GetCurrentFeatureSubType", "25");

        _zone.Locator.HardCurrencyLogic.Deduct(4);

        Assert.Equal(6, _zone.World.Player.HardCurrency);
        Assert.Equal([new(new(Key.HardCurrency, 6), -4, 10)], _zone.World.Published<ZoneCurrencyChangedEvent>());
        Assert.Equal([new(6, -4, "Shop", "25", _zone.World.Now)], _zone.World.Published<ZoneHardCurrencyChangedEvent>());
        Assert.Equal(
            ["MultiStageEventLogic.OnHardCurrencyInvested(4)", "DiamondPiggyBankLogic.IncreasePiggyBankInvestment(4)"],
            _zone.Others.Calls);
    }

    [Fact]
    public void Hard_currency_is_not_lent() =>
        _zone.Refuses("Not enough HardCurrency, current Amount: 10, requested: 11", () => _zone.Locator.HardCurrencyLogic.Deduct(11));

    [Fact]
    public void Skipping_a_process_costs_what_is_left_of_it()
    {
        _zone.World.Design.SkipTimeConfigs =
            [new() { ProductionSkipCost = 1 }, new() { TimeInSec = 60, ProductionSkipCost = 5 }];
        var remaining = TimeSpan.FromSeconds(59.9);
        _zone.Others.Answer("ProcessLogic.GetTimeUntilProcessFinished", _ => remaining);

        _zone.Locator.HardCurrencyLogic.PayWithHardCurrency(Key.ProductionTime, new ProcessId(1));
        Assert.Equal(9, _zone.World.Player.HardCurrency);

        remaining = TimeSpan.FromSeconds(-3);
        _zone.Locator.HardCurrencyLogic.PayWithHardCurrency(Key.ProductionTime, new ProcessId(1));
        Assert.Equal(9, _zone.World.Player.HardCurrency);
    }

    [Fact]
    public void Hard_currency_pays_for_missing_soft_currency()
    {
        _zone.Locator.SoftCurrencyLogic.Deduct(250, useHardCurrency: true);

        Assert.Equal((0, 8), (_zone.World.Player.SoftCurrency, _zone.World.Player.HardCurrency));
        Assert.Equal(new(new(Key.SoftCurrency, 0), 250, 100), _zone.World.Published<ZoneCurrencyChangedEvent>().Last());
    }

    [Theory]
    [InlineData(101, false, "Not enough SoftCurrency, current Amount: 100, requested: 101")]
    [InlineData(1100, true, "Not enough HardCurrency, current Amount: 10, requested: 11")]
    public void Missing_soft_currency_is_refused(int amount, bool useHardCurrency, string message) =>
        _zone.Refuses(message, () => _zone.Locator.SoftCurrencyLogic.Deduct(amount, useHardCurrency));
}
