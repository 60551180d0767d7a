/*
 * Checks the roll helpers that sit on the random generator, and the weighted stack that is filled
 * with their help. The test framework creates a new instance per test, so every test starts from
 * the state of seed 0.
 */
namespace Pallmere.ZoneSimulation.Tests.Randomness;

public class ZoneRandomLogicTests
{
    private readonly ZoneRandomLogic _random = new(RngHelper.GetStateFromSeed(0));

    [Fact]
    public void Rolls_with_one_bound_take_the_remainder_of_a_draw()
    {
        Assert.Equal((int)(0x509946A41CD733A3 % 100), _random.Roll(100));
        // This is the second draw of the sequence, so it depends on the roll above having used
        // exactly one.
        Assert.Equal(0x00885667B1934BFAUL % uint.MaxValue, _random.Roll(uint.MaxValue));
    }

    [Fact]
    public void Rolls_between_bounds_may_start_below_zero()
    {
        var rolls = Enumerable.Range(0, 200).Select(_ => _random.Roll(-3, 2)).ToHashSet();
        Assert.Equal([-3, -2, -1, 0, 1], rolls.Order());
    }

    [Fact]
    public void Draws_made_during_a_peek_are_undone()
    {
        var before = _random.GetInternalState();
        // Disposing the peek restores the state, so the comparison has to come after the using
        // block.
        using (_random.Peek())
            _random.Roll(6);

        Assert.Equal(before, _random.GetInternalState());
    }

    [Fact]
    public void Text_seeds_are_the_first_half_of_the_digest() =>
        Assert.Equal(0x04B2008FD98C1DD4UL, ZoneSimulationUtils.CreateMD5HashUlong(""));

    [Fact]
    public void Weights_say_how_often_a_value_is_in_the_stack()
    {
        var stack = new List<char> { 'x' };
        // The list is emptied before it is filled, so x is gone. Weights 2, 1 and 0 give two a,
        // one b and no c.
        ZoneSimulationUtils.CalculateWeightDistributionStack([('a', 2), ('b', 1), ('c', 0)], _random, stack);

        Assert.Equal(['a', 'a', 'b'], stack.Order());
    }
}
