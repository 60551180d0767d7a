/*
 * Checks the derived prices on three test goods that are added after the game's own sheets, each
 * made from the one before.
 */
namespace Pallmere.Design.Tests;

public sealed class EconomyTests
{
    [Fact]
    public void A_good_is_worth_its_inputs_and_its_time_through_all_steps_and_sells_for_half()
    {
        var ore = NewKey("TestOre");
        var bar = NewKey("TestBar");
        var bell = NewKey("TestBell");
        var game = new ExportedGame(() =>
        {
            // The bell is declared before its inputs, so prices can't depend on the order of
            // declaration. Its inputs cost 2 * 17 + 4 = 38, which a quarter on top raises to 47.5,
            // and 20 minutes add 40.
            Recipe(bell, at: Bakery, seconds: 20 * 60, 2 * bar, 4 * SoftCurrency);
            Recipe(bar, at: Bakery, seconds: 90, 4 * ore).Yields(2);
            Resource(ore).Gathered(energy: 2);
        });

        // The goods are worth 6, (30 + 3) / 2 rounded up to 17, and 47.5 + 40 rounded up to 88. They sell for half.
        Assert.Equal([3, 8, 44],
            new[] { ore, bar, bell }.Select(good => game.Config.Player.MarketPriceConfigs.Single(x => x.ZoneType == good).SellPrice));
    }
}
