/*
 * Pins the exact numbers of the random generator, since a changed sequence would change the
 * results of replayed actions. The tests seed it or set its state directly, draw, and compare both
 * the values and the state left behind.
 */
namespace Pallmere.ZoneSimulation.Tests.Randomness;

public class ZoneRandomNumberGeneratorTests
{
    [Fact]
    public void Reproduces_the_published_sequence()
    {
        var random = Seeded(0);
        Assert.Equal("[16294208416658607535, 7960286522194355700]", random.GetInternalState().ToString());

        Assert.Equal([0x509946A41CD733A3, 0x00885667B1934BFA, 0x1061F9AD258FD5D5], Draw(3, random.Next));
        Assert.Equal(new ZoneRandomState { Seed0 = 0xA88E9329A2849853, Seed1 = 0x96FD511EF51F9929 }, random.GetInternalState());
    }

    [Fact]
    public void Scales_draws_into_their_range()
    {
        var random = Seeded(0);
        // A draw is scaled by its share of the 64-bit range and not by remainder: 0x5099… is about
        // 0.315 of it, which gives 31 of 100. From -50 the same draw gives -19.
        Assert.Equal([31, 0, 6, 24, 37], Draw(5, () => random.Next(0, 100)));

        random.Seed(0);
        Assert.Equal([31UL, 0UL, 6UL, 24UL, 37UL], Draw(5, () => random.Next(0UL, 100UL)));

        random.Seed(0);
        Assert.Equal([-19, -50, -44], Draw(3, () => random.Next(-50, 50)));

        random.Seed(0);
        // The span of 4294967295 does not fit an int. The first draw gives the offset 1352222371,
        // and -2147483648 + 1352222371 is -795261277.
        Assert.Equal(-795261277, random.Next(int.MinValue, int.MaxValue));
    }

    /// <summary>
    /// Converted to double, both outputs round up to 2^64, a share of exactly 1, which would land
    /// on the excluded upper bound.
    /// </summary>
    [Theory]
    [InlineData(ulong.MaxValue)]
    [InlineData(0xFFFFFFFFFFFFFC00)]
    public void The_largest_outputs_stay_below_the_upper_bound(ulong output)
    {
        var random = new ZoneRandomNumberGenerator();
        // A draw is the sum of the two halves modulo 2^64, so with Seed1 at 0 the next one is the
        // output itself.
        var state = new ZoneRandomState { Seed0 = output, Seed1 = 0 };

        random.SetInternalState(state);
        Assert.Equal(9, random.Next(0, 10));

        random.SetInternalState(state);
        Assert.Equal(ulong.MaxValue - 1, random.Next(0UL, ulong.MaxValue));

        random.SetInternalState(state);
        // An empty range returns its lower bound and does not throw.
        Assert.Equal(5, random.Next(5, 5));
    }

    [Fact]
    public void A_state_that_was_never_set_is_refused()
    {
        var random = Seeded(7);
        var before = random.GetInternalState();

        // The default state has both halves at zero. Refusing it must leave the earlier state in
        // place.
        var refusal = Assert.Throws<ZoneSimulationException>(() => random.SetInternalState(default));
        Assert.Equal("PlayerState doesn't have an RNG state set", refusal.Message);
        Assert.Equal(before, random.GetInternalState());
    }

    private static ZoneRandomNumberGenerator Seeded(ulong seed)
    {
        var random = new ZoneRandomNumberGenerator();
        random.Seed(seed);
        return random;
    }

    /// <summary>
    /// ToArray makes the draws at once, so a state read afterwards already includes them.
    /// </summary>
    private static T[] Draw<T>(int count, Func<T> draw) => Enumerable.Range(0, count).Select(_ => draw()).ToArray();
}
