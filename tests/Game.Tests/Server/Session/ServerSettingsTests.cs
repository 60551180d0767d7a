/*
 * Writes settings files to ServerSettings.FilePath and checks the markets that ServerSettings.Read
 * makes of them, or the exception it throws for a file it cannot use.
 */
namespace Pallmere.Game.Tests;

public sealed class ServerSettingsTests : ServiceStage
{
    [Fact]
    public void Without_a_file_there_is_no_server() => Assert.Empty(ServerSettings.Read().GetMarkets());

    [Theory]
    [InlineData("https://eu.pallmere.example/", "Eu")]
    [InlineData("http://127.0.0.1:8080", "Eu 127.0.0.1:8080")]
    public void A_host_is_a_market_of_its_own_unless_one_names_it(string host, string markets)
    {
        File.WriteAllText(
            ServerSettings.FilePath,
            $$"""{ "host": "{{host}}", "markets": [{ "id": "Eu", "url": "https://eu.pallmere.example", "group": "Production" }] }""");

        // The first host matches the listed URL in spite of its trailing slash, so Eu stays alone.
        // The second matches none and follows as a further market, shown by host and port.
        Assert.Equal(markets, string.Join(' ', ServerSettings.Read().GetMarkets().Select(market => market.DisplayText)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{ "host": """)]
    [InlineData("""{ "hots": "https://pallmere.example" }""")]
    [InlineData("""{ "host": "pallmere.example" }""")]
    [InlineData("""{ "markets": [{ "id": "Atlantis", "url": "https://pallmere.example" }] }""")]
    public void A_file_that_cannot_be_used_is_named_in_the_complaint(string json)
    {
        File.WriteAllText(ServerSettings.FilePath, json);

        // A misspelt property or a host without a scheme counts as unusable, just like broken
        // JSON.
        Assert.StartsWith(ServerSettings.FilePath, Assert.Throws<InvalidDataException>(ServerSettings.Read).Message);
    }
}
