/*
 * Checks how old a click is when its time comes from the display server and the present from the
 * local clock. AgeOf is static and learns the difference between the clocks from call to call, so
 * the order of calls matters.
 */
namespace Pallmere.Engine.Tests.Device;

public sealed class DisplayServerTimeTests
{
    [Theory]
    [InlineData(5000, 5000, 0)]
    [InlineData(5000, 5200, 200)]
    [InlineData(uint.MaxValue - 99, 100, 200)]
    public void A_click_is_as_old_as_the_server_says(uint clicked, uint now, int age) =>
        Assert.Equal(age, DisplayServerTime.AgeOf(clicked, now));

    [Theory]
    [InlineData(2_000_000_000)]
    [InlineData(5000)]
    public void A_server_on_another_machine_has_another_clock(uint now)
    {
        const uint Server = 1_000_000_000;
        DisplayServerTime.AgeOf(Server, now + 30);
        // The smallest difference seen so far counts as age zero. It was 30 and is now 10, so the
        // next click, 160 apart, is 160 - 10 = 150 old.
        Assert.Equal(0, DisplayServerTime.AgeOf(Server + 1000, now + 1010));
        Assert.Equal(150, DisplayServerTime.AgeOf(Server + 2000, now + 2160));
        // What was learned outlives the test, so it ends with a call in which both clocks agree.
        DisplayServerTime.AgeOf(0, 0);
    }
}
