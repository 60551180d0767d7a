using Newtonsoft.Json;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed class CollectorTests
{
    private static readonly PlaySetup Collecting = new() { AfterQuest = "Bushes", Configure = SwitchOn };

    [Fact]
    public void Offline_nothing_is_collected_or_kept() => Player.Play(PlayOffline);

    [Fact]
    public void Switched_on_it_tells_what_each_action_did() => Player.Play(BuildAMill, Collecting);

    [Fact]
    public void A_message_outside_an_action_waits_for_the_next_and_one_that_fails_is_dropped() => Player.Play(Wait, Collecting);

    [Fact]
    public void The_first_chapters_leave_a_record_of_every_level_and_each_kind_of_work() => Player.Play(FollowStory);

    internal static void SwitchOn(MainInstaller services) => services.TrackingService.CollectsBackendRecords = true;

    internal static string Text(ITrackingEvent record) =>
        $"{record.EventName} {JsonConvert.SerializeObject(record.Payload).Replace('"', '\'')}";

    private static IEnumerator FollowStory(Player player)
    {
        var story = StorySaves.SimulateStory();
        var records = new List<ITrackingEvent>();
        var hub = new MessageHub { TickProvider = player.Services.TickProvider };
        hub.Start();
        var game = new ZoneSimulation(story.GetStateContainer(), hub, (IZoneGameDesignBootstrap)story.GameDesign, [], [], null);
        hub.Subscribe<IBackendTrackingEvent>(records.Add, records);
        new TrackingDataCollector(hub, new TrackingEventEmitter(game, game, game.GameDesign, hub), game).SetupAllListeners();
        var farmer = new Design.Tests.SimulatedPlayer(game, new PlaySetup().Date)
        {
            AfterAction = action => hub.Publish(new ExecutedZoneActionEvent(action)),
        };

        farmer.PlayUntil(() => game.LevelXpLogic.Level >= 9);

        var kinds = records.ToLookup(static record => record.EventName);
        Assert.Equal(
            Enumerable.Range(2, game.LevelXpLogic.Level - 1), kinds["player-level-up"].Select(record => (int)record.Payload!["level"]!));
        string[] expected =
        [
            "produce", "order", "animal-collected", "animal-feeding-area-filled", "animal-encounter-complete", "unlock-map",
            "unlock-mini-project", "new-stage-entered", "unveil-fog",
        ];
        Assert.DoesNotContain(expected, kind => !kinds.Contains(kind));
        yield break;
    }

    private static IEnumerator PlayOffline(Player player)
    {
        var records = player.Listen<IBackendTrackingEvent>();
        yield return player.Sweep(Key.None, player.EntitiesOf(Key.FarmPlot)[..2]);
        player.Publish(new MusicSettingChangedEvent(IsMusicMutedNow: true));
        yield return player.Restart();

        Assert.Empty(records);
        Assert.All(
            Directory.GetFiles(DataFolder.Path).Where(static path => !path.EndsWith("lock", StringComparison.Ordinal)),
            static path => Assert.DoesNotMatch("TrackingEvents|ready-to-play|MusicMuted", File.ReadAllText(path)));
    }

    private static IEnumerator BuildAMill(Player player)
    {
        var records = player.Listen<IBackendTrackingEvent>();
        var posted = player.Listen<IClientTrackingEvent>();
        var coins = player.AmountOf(Key.SoftCurrency);
        yield return player.Build(Key.FeedMill);
        var mill = player.EntitiesOf(Key.FeedMill).Single();
        var left = player.AmountOf(Key.SoftCurrency);

        var told = records.ConvertAll(Text);
        Assert.Contains(told, text => text.StartsWith("resource-spend {'resource_name':'SoftCurrency','resource_type':'UserResources','action':'building-")
            && text.EndsWith($"'amount':{coins - left},'stock':{left}}}"));
        Assert.Contains(
            $"build {{'building_name':'FeedMill','building_type':'ProductionBuilding','building_id':'{mill.Key}','action':'place','stage':0,'new_level':null}}",
            told);
        Assert.Contains(
            $"quest {{'quest_id':'FeedMill','entity_id':{DesignIds.Of("Home/FeedMill").Key},'quest_state':'accomplished','attributes':'visible'}}",
            told);
        Assert.Equal(
            "created_at user_id total_xp level coins premium_points gender current_map_stage max_map_stage energy rift_energy "
            + "network_type device_id device_model game_version",
            string.Join(' ', records[0].Context!.Keys));
        Assert.Equal((left, "Home"), (records[0].Context!["coins"], records[0].Context!["current_map_stage"]));
        Assert.DoesNotContain(posted, static record => record.EventName == "build");
    }

    private static IEnumerator Wait(Player player)
    {
        yield return player.Wait(1);
        var records = player.Listen<IBackendTrackingEvent>();
        var hub = player.Services.MessageHub;
        var later = new DateTime(2031, 1, 2, 3, 4, 5, DateTimeKind.Utc);
        hub.Publish(new ZoneAnimalExhaustedEvent(new EntityId(-12345)));
        hub.Publish(new ZoneChestEncounterChestSpawnedEvent(0, ChestRarity.Epic, later));
        hub.Publish(new ZoneEnergyChangedEvent(5, 5, ItemCollectContext.EnergyOverTime, Key.Energy));
        hub.Publish(new ZoneActiveRiftStartedEvent(7, default, Key.RiftTheme_Air, [], 3));
        hub.Publish(new ZoneFriendReferralInfoChangedEvent(42));
        Assert.Empty(records);

        var collect = new ZoneCollectAction { Id = default, ZoneType = default, ExecutionTime = later.AddDays(1) };
        for (var i = 0; i < 2; i++)
            hub.Publish(new ExecutedZoneActionEvent(collect));
        Assert.Equal(
            [
                "chest-spawn {'chest_type':'chest_encounter_chest_typeEpic'}",
                "resource-receive {'resource_name':'Energy','resource_type':'UserResources','action':'energyovertime','amount':0,'stock':5}",
                "rift-start {'rift_id':7,'rift_costs':3,'npc_stats':null,'rift_theme':'RiftTheme_Air'}",
                "friend-referral-registration {'referrer_id':42}",
            ],
            records.Select(Text));
        Assert.Equal(["2031-01-02T03:04:05.0000000Z", "2031-01-03T03:04:05.0000000Z"],
            records[..2].Select(static record => record.Context!["created_at"]));
    }
}
