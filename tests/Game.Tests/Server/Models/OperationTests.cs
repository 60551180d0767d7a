using static Pallmere.Game.Server.PallmereErrorCode;

namespace Pallmere.Game.Tests;

public sealed class OperationTests : ServerStage
{
    private static readonly EntityId Id = new(5);

    public static TheoryData<Type, Action<IServerInfo, Action, Action<PallmereErrorCode>>> Operations => new()
    {
        { typeof(ZoneCollectRandomTreasureAction),
            (server, done, fail) => server.RandomTreasureModel.RequestOpenTreasure(Id, false, done, fail) },
        { typeof(ZoneOpenNpcGachaPackAction), (server, done, fail) => server.NpcGachaModel.RequestCollectPack(default, false, done, fail) },
        { typeof(ZoneCollectChestEventChestAction),
            (server, done, fail) => server.ChestEventModel.RequestOpenChest(ChestEventChestType.Gold, done, fail) },
        { typeof(ZoneFinishTileEventStageAction), (server, done, fail) => server.TileEventModel.RequestFinishStage(done, fail) },
        { typeof(ZoneFinishMazeEventStageAction), (server, done, fail) => server.MazeEventModel.RequestFinishStage(done, fail) },
        { typeof(ZoneSetDailyEventRankingAction), (server, done, fail) => server.MazeEventModel.RequestDailyRanking(Id, 2, done, fail) },
        { typeof(ZoneSetEventRankingEndAction), (server, done, fail) => server.MazeEventModel.RequestEndRanking(Id, done, fail) },
        { typeof(CreateGuildAction), (server, done, fail) => server.GuildInfo.RequestCreateGuild(default, done, fail) },
    };

    [Theory]
    [MemberData(nameof(Operations))]
    public void Offline_it_succeeds_only_with_its_action_and_a_restart_cancels_it(
        Type action, Action<IServerInfo, Action, Action<PallmereErrorCode>> ask)
    {
        StartOffline();
        ask(Server, Note("cancelled"), NoteFailure);
        Service.ClearPendingActions();
        Pass(1.5);

        ZoneRefuses = true;
        ask(Server, Note("refused"), NoteFailure);
        Pass(1.5);

        ZoneRefuses = false;
        ask(Server, Note("done"), NoteFailure);
        Pass(1.5);

        Assert.Equal([ZONE_SIMULATION_ERROR, action, "done"], Story.Select(line => line is IZoneAction ? line.GetType() : line));
    }

    [Fact]
    public void A_second_treasure_is_refused_while_one_opens_but_can_be_asked_for_from_its_success()
    {
        StartOffline();
        var treasures = Server.RandomTreasureModel;
        treasures.RequestOpenTreasure(
            Id, true, () => treasures.RequestOpenTreasure(new EntityId(7), false, Note("both"), NoteFailure), NoteFailure);
        treasures.RequestOpenTreasure(new EntityId(6), false, Note("never"), NoteFailure);
        Pass(3);

        Assert.Equal(
            [NOT_ALLOWED, (5, 887962342UL, true), (7, 887962342UL, false), "both"],
            Story.Select(
                line => line is ZoneCollectRandomTreasureAction open ? (open.EntityId.Key, open.Seed, open.UseHardCurrency) : line));
    }

    [Fact]
    public void A_second_chest_joins_the_first()
    {
        StartOffline();
        Server.ChestEventModel.RequestOpenChest(ChestEventChestType.Bronze, Note("one"), NoteFailure);
        Server.ChestEventModel.RequestOpenChest(ChestEventChestType.Gold, Note("two"), NoteFailure);
        Pass(3);

        Assert.Equal([ChestEventChestType.Bronze, "one", "two"],
            Story.Select(line => line is ZoneCollectChestEventChestAction open ? open.ChestType : line));
    }

    [Fact]
    public void A_rift_that_cannot_be_generated_fails_and_frees_the_model()
    {
        StartOffline();
        Server.ProceduralStageModel.RequestStageGeneration(0, [], Note("never"), NoteFailure);
        Pass(1.5);

        Assert.Equal([UNKNOWN], Story);
        Assert.False(Server.ProceduralStageModel.IsRequestInProgress());
    }

    [Fact]
    public void Offline_the_market_challenge_runs_only_with_an_override_and_then_every_week()
    {
        StartOffline();
        var market = Server.MarketChallengeModel;
        var start = Clock.GetDateTimeNow();
        Assert.False(RunsAfter(days: 0));

        market.SetOverrideStartTime(start);
        Assert.Equal([true, false, true], [RunsAfter(days: 2), RunsAfter(days: 2), RunsAfter(days: 4)]);
        Assert.Equal(start.AddDays(7), market.GetEventInfo().StartTime);

        bool RunsAfter(int days)
        {
            Clock.AddTimeInSeconds(days * 86400);
            market.RequestEventInfo(null, NoteFailure);
            Pass(1.5);
            return market.IsEventRunning();
        }
    }

    [Fact]
    public void A_pushed_schedule_moves_a_known_event()
    {
        StartOnline();
        Push("EventScheduledMessage", """{"eventId":4,"startTime":100,"endTime":200,"eventType":"NoSuchEvent"}""");
        Push("EventScheduledMessage", """{"eventId":5,"startTime":100,"endTime":200,"eventType":"ChestEvent"}""");

        var moved = Assert.Single(MovedEvents);
        Assert.Equal((5, Key.ChestEvent, Clock.FromUnixTime(200)), (moved.EntityId, moved.EventType, moved.EndTime));
    }
}
