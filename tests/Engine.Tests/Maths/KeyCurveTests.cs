namespace Pallmere.Engine.Tests.Maths;

public class KeyCurveTests
{
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 2)]
    [InlineData(0.5, 3)]
    [InlineData(1, 4)]
    [InlineData(2, 2)]
    [InlineData(9, 0)]
    public void A_linear_curve_goes_straight_from_key_to_key_and_stays_level_outside(float time, float expected) =>
        Assert.Equal(expected, KeyCurve.Linear((0, 2), (1, 4), (3, 0)).At(time), 1e-5f);

    [Theory]
    [InlineData(1.5f, 3)]
    [InlineData(3.5f, 3)]
    [InlineData(21, 2)]
    [InlineData(-0.5f, 3)]
    public void A_repeated_curve_begins_anew_after_its_last_key(float time, float expected) =>
        Assert.Equal(expected, KeyCurve.Linear((1, 2), (2, 4), (3, 2)).Repeated().At(time), 1e-5f);

    [Fact]
    public void A_smooth_curve_meets_its_keys_and_never_leaves_their_range()
    {
        var curve = KeyCurve.Smooth((0, 0), (1, 5), (2, 5), (3, 6), (8, 1));
        Assert.Equal(6, curve.At(3));
        Assert.Equal(5, curve.At(1.5f), 1e-5f);
        for (var time = 0f; time < 8; time += 0.05f)
            Assert.InRange(curve.At(time), 0, 6);
    }

    [Fact]
    public void Noise_is_smooth_varied_and_within_0_and_1()
    {
        var low = 1f;
        var high = 0f;
        for (var x = -20f; x < 20; x += 0.1f)
        {
            var value = Noise.Perlin(x, x / 3);
            Assert.InRange(value, 0, 1);
            Assert.InRange(MathF.Abs(value - Noise.Perlin(x + 0.01f, x / 3)), 0, 0.05f);
            low = Math.Min(low, value);
            high = Math.Max(high, value);
        }

        Assert.True(low < 0.3f && high > 0.7f, $"Noise from {low} to {high} is dull.");
    }
}
