/*
 * Checks that NetworkConfig drops fractions of a second, so 90.9 seconds become 90, and which
 * times a new configuration starts with.
 */
using Game.Services.Network;

namespace Pallmere.Shared.Tests.Network;

public sealed class NetworkConfigTests
{
    [Fact]
    public void Times_are_kept_in_whole_seconds()
    {
        var config = new NetworkConfig { OfflineTimeout = TimeSpan.FromSeconds(90.9) };
        Assert.Equal(TimeSpan.FromSeconds(90), config.OfflineTimeout);
        Assert.Equal(TimeSpan.FromSeconds(10), config.LoadingScreenGracePeriod);
        Assert.Equal(TimeSpan.Zero, config.ZoneSimulationMaxAge);
    }
}
