/*
 * Checks the energy bar's share: with 10 + 5 of 60 spent, 45 / 60 = 0.75 is left, and a total of
 * zero gives 0 instead of a division by zero.
 */
namespace Pallmere.Game.Tests;

public sealed class StepProgressTests
{
    [Theory]
    [InlineData(new[] { 10, 20, 30 }, 1, 5, 0.75f)]
    [InlineData(new[] { 0, 0 }, 1, 0, 0f)]
    public void The_bar_shows_the_energy_that_is_left_of_all_steps(int[] costs, int step, int invested, float share) =>
        Assert.Equal(share, ExplorationMultipleActionOverlayItem.ShareLeft(costs, step, invested));
}
