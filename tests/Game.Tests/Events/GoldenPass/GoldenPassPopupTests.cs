/*
 * Checks which rewards GetOtherGoldenPassRewards lists and in what order, given treasure types and
 * a function that counts them.
 */
namespace Pallmere.Game.Tests;

public sealed class GoldenPassPopupTests
{
    private static readonly Key[] Treasures = [Key.Treasure_ChestA1, Key.Treasure_MerchantMedium, Key.Treasure_MerchantLarge];

    /// <summary>
    /// With counts 1, 2 and 3, the treasure counted three times leads, the one counted twice comes
    /// last and the third is dropped. A tie keeps the order of Treasures, and a count of 0 is left
    /// out.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, new[] { Key.HardCurrency, Key.Energy })]
    [InlineData(0, 2, 0, new[] { Key.Treasure_MerchantMedium, Key.HardCurrency, Key.Energy })]
    [InlineData(1, 2, 3, new[] { Key.Treasure_MerchantLarge, Key.HardCurrency, Key.Energy, Key.Treasure_MerchantMedium })]
    [InlineData(2, 2, 2, new[] { Key.Treasure_ChestA1, Key.HardCurrency, Key.Energy, Key.Treasure_MerchantMedium })]
    public void The_totals_of_the_golden_lane_stand_between_its_two_most_frequent_treasures(
        int first, int second, int third, Key[] expected)
    {
        int[] amounts = [first, second, third];

        var totals = BuyGoldenPassPopupView.GetOtherGoldenPassRewards(
            Treasures, type => amounts.ElementAtOrDefault(Array.IndexOf(Treasures, type)));

        Assert.Equal(expected, totals.Select(total => total.ZoneType));
    }
}
