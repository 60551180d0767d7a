/*
 * Checks the lookups in the static table of markets by country, market id, master URL and group.
 * The table is shared by the process, so the constructor fills it with two markets before each
 * case and Dispose empties it again.
 */
using static Pallmere.Game.Server.ServerDefinitions;

namespace Pallmere.Game.Tests;

public sealed class ServerDefinitionsTests : IDisposable
{
    public ServerDefinitionsTests() => SetMarkets(
    [
        new(ServerId.Un, "https://un.pallmere.example", "Un", ServerGroup.Production),
        new(ServerId.Eu, "https://eu.pallmere.example", "Eu", ServerGroup.Production),
    ]);

    /// <summary>
    /// The country xx is in no market's list and still gets the Eu address.
    /// </summary>
    [Theory]
    [InlineData("US", "un")]
    [InlineData("nz", "un")]
    [InlineData("de", "eu")]
    [InlineData("xx", "eu")]
    public void A_country_leads_to_its_market_whose_name_is_found_in_any_case(string country, string market)
    {
        Assert.Equal($"https://{market}.pallmere.example", GetMasterUrlFromPlayerRegion(country));
        // The id goes in as UN or EU, while the table spells it Un and Eu.
        Assert.Equal(GetMasterUrlFromPlayerRegion(country), GetMasterUrlFromMarketId(market.ToUpperInvariant()));
    }

    [Fact]
    public void What_the_table_lacks_is_not_found()
    {
        Assert.Null(FindServerByMarketId("Xa"));
        Assert.Equal(ServerId.Invalid, FindServerIdByMasterUrl("https://xa.pallmere.example"));
        Assert.Empty(GetServers(ServerGroup.Staging));
    }

    public void Dispose() => SetMarkets([]);
}
