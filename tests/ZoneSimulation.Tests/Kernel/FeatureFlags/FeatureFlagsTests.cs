/*
 * Checks that a flag is on only if it is set to true, and that a missing one counts as off.
 */
namespace Pallmere.ZoneSimulation.Tests.FeatureFlags;

public class FeatureFlagsTests
{
    [Fact]
    public void Only_flags_that_are_set_are_on_and_the_client_may_set_them_later()
    {
        var world = new World { FeatureFlags = { ["VIDEO_ADS"] = true, ["GOLDEN_PASS"] = false } };
        var flags = world.Simulation.FeatureFlagsLogic;

        Assert.True(flags.IsEnabled(GameFeatureFlags.VIDEO_ADS));
        Assert.False(flags.IsEnabled(GameFeatureFlags.GOLDEN_PASS));
        Assert.False(flags.IsEnabled(GameFeatureFlags.RIFTS));

        // The same logic object must see the change, so flags may not be copied when the
        // simulation is created.
        world.FeatureFlags["RIFTS"] = true;
        Assert.True(flags.IsEnabled(GameFeatureFlags.RIFTS));
    }
}
