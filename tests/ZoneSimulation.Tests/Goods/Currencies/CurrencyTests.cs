/*
 * Checks how gems and soft currency are spent, refused and reported. Farmstead starts the player
 * with 10 gems and 100 soft currency, and the expected balances build on that. Spending goes
 * either through actions, such as a shop purchase, or directly through the currency logic. Missing
 * soft currency can be covered with gems if the caller allows it, but missing gems are refused.
 */
using Modules.ZoneSimulation.Actions.Player;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Currencies;

public class CurrencyTests : Farmstead
{
    [Fact]
    public void Hard_currency_tells_what_it_was_spent_on_and_fills_the_piggy_bank()
    {
        Design.SpecialShopOffers = [new() { ZoneType = Key.Energy, StackSize = [25, 100], HcCost = [4, 9] }];
        World.Player.ZoneDiamondPiggyBankState = new() { StartTime = Now, EndTime = At(60), EnergyMaximum = 100 };

        World.Execute(new ZoneBuyItemShopPackageAction { Type = Key.Energy, PackageIndex = 0 });

        Assert.Equal((6, 4), (World.Player.HardCurrency, Zone.DiamondPiggyBankLogic.GetInvestedAmount()));
        // The event holds the new balance, the change and the old balance: 10 - 4 = 6.
        Assert.Equal([new(new(Key.HardCurrency, 6), -4, 10)], World.Published<ZoneCurrencyChangedEvent>());
        var spent = Assert.Single(World.Published<ZoneHardCurrencyChangedEvent>());
        Assert.Equal(new(6, -4, "ShopEnergy", "25", Now), spent);
    }

    /// <summary>
    /// The offer has packages 0 and 1, so these are the nearest indexes outside it.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    public void A_package_outside_the_offer_is_refused_before_it_is_bought(int index)
    {
        Design.SpecialShopOffers = [new() { ZoneType = Key.Energy, StackSize = [25, 100], HcCost = [4, 9] }];
        World.Refuses(
            new ZoneBuyItemShopPackageAction { PackageIndex = index, Type = Key.Energy }, $"There is no package {index} of Energy");
    }

    /// <summary>
    /// Unlike Deduct, this action may take the balance below zero: 10 - 15 = -5.
    /// </summary>
    [Fact]
    public void A_refund_that_the_server_takes_back_may_leave_a_debt()
    {
        World.Execute(new ZoneChangeHardCurrencyAction { Amount = -15 });
        Assert.Equal(-5, World.Player.HardCurrency);
    }

    [Fact]
    public void Hard_currency_is_not_lent() =>
        Refuses("Not enough HardCurrency, current Amount: 10, requested: 11", () => Zone.HardCurrencyLogic.Deduct(11));

    /// <summary>
    /// After 60.1 of 120 seconds, 59.9 are left, which is still below the 60-second tier and costs
    /// 1; rounding up would cost 5. After 123 seconds the process is over and costs nothing.
    /// </summary>
    [Theory]
    [InlineData(60.1, 9)]
    [InlineData(123, 10)]
    public void Skipping_a_process_costs_what_is_left_of_it(double waited, int gemsLeft)
    {
        Design.SkipTimeConfigs = [new() { ProductionSkipCost = 1 }, new() { TimeInSec = 60, ProductionSkipCost = 5 }];
        ChangeRecipe(Key.Wheat, recipe => recipe with { ProductionTime = 120 });
        var plot = Place(Key.FarmPlot);
        World.Execute(Sow(plot, Key.Wheat));
        World.Now = Now.AddSeconds(waited);

        Do(zone => zone.HardCurrencyLogic.PayWithHardCurrency(Key.ProductionTime, zone.ProductionLogic.GetProduction(plot)));

        Assert.Equal(gemsLeft, World.Player.HardCurrency);
    }

    [Fact]
    public void Hard_currency_pays_for_missing_soft_currency()
    {
        Do(zone => zone.SoftCurrencyLogic.Deduct(250, useHardCurrency: true));

        // 150 soft currency is missing, which costs 2 gems.
        Assert.Equal((0, 8), (World.Player.SoftCurrency, World.Player.HardCurrency));
        // The soft currency event comes last and names the whole 250 as a positive change,
        // including the part paid with gems.
        Assert.Equal(new(new(Key.SoftCurrency, 0), 250, 100), World.Published<ZoneCurrencyChangedEvent>().Last());
    }

    /// <summary>
    /// Both cases lie just past the limit: 101 against 100, and a shortfall of 1000, which costs 11
    /// gems against 10.
    /// </summary>
    [Theory]
    [InlineData(101, false, "Not enough SoftCurrency, current Amount: 100, requested: 101")]
    [InlineData(1100, true, "Not enough HardCurrency, current Amount: 10, requested: 11")]
    public void Missing_soft_currency_is_refused(int amount, bool useHardCurrency, string message) =>
        Refuses(message, () => Zone.SoftCurrencyLogic.Deduct(amount, useHardCurrency));
}
