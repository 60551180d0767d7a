/*
 * Checks that founding a guild costs its configured price: the first one takes 60 of the player's
 * 100 coins, and the remaining 40 cannot pay for a second.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Guild;

public class GuildTests
{
    [Fact]
    public void Founding_a_guild_has_to_be_paid()
    {
        var world = new World();
        world.Config.Guild.CreationCost = new ZoneIntData(Key.SoftCurrency, 60);

        world.Execute(new CreateGuildAction());
        Assert.Equal(40, world.Player.SoftCurrency);
        Assert.Single(world.Published<ZoneGuildCreatedEvent>());

        world.Refuses(new CreateGuildAction(), "Not enough SoftCurrency, current Amount: 40, requested: 60");
    }
}
