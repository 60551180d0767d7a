/*
 * Checks in the constructor of the loot event that an amount of 0 passes for a feature but throws
 * for currency.
 */
using Modules.ZoneSimulation.Events;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class LootEventTests
{
    [Fact]
    public void Only_unlocked_features_come_without_an_amount()
    {
        _ = new ZoneLootCollectedEvent(EntityId.Invalid, Key.QuestsFeature, 0, false, Key.None);

        var exception = Assert.Throws<ZoneSimulationException>(
            () => new ZoneLootCollectedEvent(EntityId.Invalid, Key.SoftCurrency, 0, false, Key.None));
        Assert.Equal("Amount loot is not allowed to be set to 0 for ZoneLootCollectedEvent", exception.Message);
    }
}
