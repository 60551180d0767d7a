using System.Text.Json.Nodes;
using Pallmere.TestServer;

namespace Pallmere.Play.Tests;

public sealed class TrackingTests
{
    private const string Tracking = "/pallmere/tracking";

    [Fact]
    public void The_server_hears_of_the_start_of_a_setting_and_of_a_journey() =>
        Player.PlayOnline(Travel, new PlaySetup { AfterQuest = "MendWindmill" });

    [Fact]
    public void A_refused_record_comes_again_after_the_next_start_as_it_was() => Player.PlayOnline(Refuse, OnlinePlayTests.WithWheat);

    [Theory]
    [InlineData("{ not a queue")]
    [InlineData("""[{"$type":"System.IO.FileInfo, System.IO.FileSystem","fileName":"x"}]""")]
    public void A_damaged_queue_is_an_empty_one(string stored)
    {
        Player.PlayOnline(Script);

        IEnumerator Script(Player player)
        {
            player.Services.ClientTrackingService.Stop();
            player.Services.LocalPersistenceService.SetString(ClientTrackingService.UnsentEventsPlayerPrefKey, stored);
            player.Services.ClientTrackingService.Start();
            yield return player.Restart();
            Assert.Equal(2, Received(player, "ready-to-play").Count);
        }
    }

    [Fact]
    public void A_game_that_is_left_running_logs_in_at_ten_each_night() => Player.PlayOnline(Stay);

    [Fact]
    public void The_journal_runs_only_for_an_account_that_allows_it() => Player.PlayOnline(Allow);

    internal static List<JsonNode> Received(Player player, string name) =>
        [.. player.Server.RequestsTo(Tracking)
            .Select(static post => JsonNode.Parse(post.Body)!)
            .Where(record => (string?)record["eventName"] == name)];

    private static string Text(JsonNode? json) => json!.ToJsonString().Replace('"', '\'');

    private static IEnumerator Travel(Player player)
    {
        yield return player.Ask(nameof(SettingsView));
        yield return player.Click<SettingsView>("ButtonToggleMusic");
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.Travel(EntityIdConstants.StageC1S1);
        yield return player.UntilDelivered();

        var start = Assert.Single(Received(player, "ready-to-play"));
        Assert.Equal(("activity", "user", "standard"), ($"{start["eventType"]}", $"{start["eventScope"]}", $"{start["payload"]!["login_type"]}"));
        Assert.Equal(UUIDGenerator.LoadOrCreateUUID(), $"{start["context"]!["device_id"]}");
        Assert.Equal(
            "{'setting_change':[{'setting_name':'MusicMuted','setting_value':'True'}]}",
            Text(Assert.Single(Received(player, "change-player-setting"))["payload"]));
        var departure = Assert.Single(Received(player, "teleport"));
        Assert.Equal("{'start_teleport_location':'Home','target_teleport_location':'HazelGap'}", Text(departure["payload"]));
        var arrival = Assert.Single(Received(player, "teleport-finish"));
        Assert.Matches(
            $@"^{{'origin_stage':'Home','arrival_stage':'HazelGap','is_initial':true,'duration':\d+,'departure_time':'{departure["context"]!["created_at"]}'}}$",
            Text(arrival["payload"]));
        Assert.Equal(("HazelGap", null), ($"{arrival["context"]!["current_map_stage"]}", arrival["context"]!["items_storage"]));
    }

    private static IEnumerator Refuse(Player player)
    {
        yield return player.UntilConnected();
        yield return player.UntilDelivered();
        player.Server.Map(Tracking, static _ => Answer.Text(500));
        yield return player.Skip(TimeSpan.FromHours(13));
        yield return player.Until(() => Received(player, "ready-to-play").Count == 2);
        OnlinePlayTests.SellOneWheat(player);
        yield return player.UntilDelivered();
        player.Server.Map(Tracking, static _ => Answer.Text(200));
        yield return player.Restart();
        yield return player.Restart();

        var logins = Received(player, "ready-to-play").FindAll(static record => $"{record["payload"]!["login_type"]}" == "artificial");
        Assert.Equal([Text(logins[0]), Text(logins[0])], logins.Select(Text));
        Assert.Equal("[{'name':'Wheat','amount':9,'category':'Silo'}]", Text(logins[1]["context"]!["items_storage"]));
    }

    private static IEnumerator Stay(Player player)
    {
        foreach (var (hours, logins) in new[] { (12.9, 1), (0.2, 2), (23.0, 2), (1.0, 3) })
        {
            yield return player.Skip(TimeSpan.FromHours(hours));
            yield return player.Wait(0.5f);
            Assert.Equal(logins, Received(player, "ready-to-play").Count);
        }
    }

    private static IEnumerator Allow(Player player)
    {
        player.Services.TrackingService.TrackPurchase(1.99, "EUR");
        Assert.False(File.Exists(MarketingJournal.FilePath));

        player.Server.Account.AllowsMarketing = true;
        yield return player.Restart();
        player.Publish(new ZoneCharacterLevelUpInfoEvent(9));
        var journal = File.ReadAllText(MarketingJournal.FilePath);
        Assert.All(
            [$"attribution user [\"qyv_{player.Services.NetworkService.ConnectedMarketId}_{player.Server.Account.Id}\"]",
                "analytics event [\"login\"", "attribution event [\"ready-to-play\"", "\"loading_step\":\"ZoneSimulation creation\"",
                "attribution event [\"retention_3d\""],
            line => Assert.Contains(line, journal));
        Assert.DoesNotMatch("purchase|sign_up", journal);
    }
}
