using static Pallmere.Game.Server.PallmereErrorCode;

namespace Pallmere.Game.Tests;

public sealed class ServerRequestServiceTests : ServerStage
{
    private static readonly NicknameUpdateRequest Rename = new("Robin");
    private static readonly DataZoneAction Renamed =
        new(PallmereJsonConvert.SerializeObjectWithType(new ZoneChangeNicknameAction { Name = "Robin" }));

    public static TheoryData<string, Func<IServerRequest>> Wires => new()
    {
        { """/pallmere/account/updateNickname {"nickname":"Robin"}""", () => Rename },
        { "/pallmere/pendingActions/collect {}", () => new CollectPendingActionsRequest() },
        { """/pallmere/chestEvent/collectChest {"chestType":2}""", () => new ChestEventCollectChestRequest(ChestEventChestType.Silver) },
        { """/pallmere/randomTreasure/collect {"entityId":{"key":5}}""", () => new CollectRandomTreasureRequest(new EntityId(5), false) },
        { "/pallmere/eventRanking/getRanking?eventId=5&eventType=a%26b&eventStartTime=9 {}",
            () => new GetEventRankingRequest("getRanking", new EntityId(5), "a&b", new DateTime(9)) },
    };

    [Theory]
    [MemberData(nameof(Wires))]
    public void A_request_is_its_path_and_its_fields(string wire, Func<IServerRequest> request)
    {
        StartOnline();
        Service.Request(request(), null, null);
        Assert.Equal(wire, Send().Wire);
    }

    [Fact]
    public void An_answer_runs_its_actions_then_its_data_then_the_callback_and_skips_what_it_cannot_use()
    {
        StartOnline();
        Hub.Subscribe<ServerActionRequestSuccessEvent>(_ => Story.Add("arrived"));
        Pushes.Register<PlayerInfo>(player => Story.Add(player.Name!));
        var handle = Service.Request(Rename, Note("done"), NoteFailure);

        Send().Answer(
            [new("Process", "{}"), new("PlayerInfo", "{broken"), new("PlayerInfo", """{"name":"data"}""")],
            [new("{broken"), new("""{"$type":"System.Diagnostics.Process, System"}"""), Renamed]);

        Assert.Equal(
            ["arrived", "Robin", "data", "done"], Story.Select(line => line is ZoneChangeNicknameAction action ? action.Name : line));
        Assert.Equal(ServerRequestHandle.RequestState.Success, handle.State);
    }

    [Fact]
    public void An_aborted_request_is_not_sent_and_one_under_way_still_changes_the_zone()
    {
        StartOnline();
        Abort(Service.Request(new LeaveGuildRequest(), Note("never"), NoteFailure));
        var second = Service.Request(Rename, Note("never"), NoteFailure);

        var post = Send();
        Abort(second);
        post.Answer([], [Renamed]);

        Assert.Same(Rename, post.Request);
        Assert.IsType<ZoneChangeNicknameAction>(Assert.Single(Story));
        Assert.Equal(ServerRequestHandle.RequestState.Aborted, second.State);

        static void Abort(IServerRequestHandle handle) => ((ServerRequestHandle)handle).State = ServerRequestHandle.RequestState.Aborted;
    }

    [Fact]
    public void After_a_lost_connection_only_a_request_for_data_is_repeated_and_it_holds_up_no_other()
    {
        StartOnline();
        var lost = Heard<ServerActionConnectionLostEvent>();
        var failed = Heard<ServerActionRequestFailedEvent>();
        Service.RequestData<int>(new GetGuildRankingRequest(), number => Story.Add(number), NoteFailure);
        Service.Request(new CollectPendingActionsRequest(), Note("never"), NoteFailure);

        for (var i = 0; i < 2; i++)
            Send().Fail(NO_INTERNET_CONNECTION);
        Send().Answer("42");

        Assert.Equal([NO_INTERNET_CONNECTION, 42], Story);
        Assert.Equal((1, 1, false), (lost.Count, failed.Count, Service.HasQueuedServerRequests()));
    }

    [Fact]
    public void A_change_whose_answer_is_lost_is_neither_repeated_nor_called_a_failure_but_the_state_is_loaded_again()
    {
        StartOnline();
        var outdated = Heard<FarmOutdatedEvent>();
        var failed = Heard<ServerActionRequestFailedEvent>();
        Service.RequestJoinGuild(new JoinGuildRequest(3), null, NoteFailure);
        Service.Request(Rename, Note("never"), NoteFailure);
        Server.NpcGachaModel.RequestCollectPack(Key.NpcGachaPackPremium, useHardCurrency: true, Note("never"), NoteFailure);

        Send().Fail(NO_INTERNET_CONNECTION);
        Send().Fail(UNKNOWN);
        var silent = Send();
        Pass(11);
        silent.Answer("{}");

        Assert.Equal((3, 0), (outdated.Count, failed.Count));
        Assert.Empty(Story);
        Assert.False(Service.HasQueuedServerRequests());
    }

    [Fact]
    public void The_state_is_not_loaded_again_before_the_server_has_the_players_work()
    {
        StartOnline();
        var unknown = Heard<ServerActionOutcomeUnknownEvent>();
        Service.Request(Rename, Note("never"), NoteFailure);
        IsWorkOnItsWay = true;
        Send().Fail(NO_INTERNET_CONNECTION);
        RunQueue();
        Pass(600);
        Assert.Empty(unknown);

        DeliverWork();
        Pass(600);
        Assert.Single(unknown);

        Service.ClearPendingActions();
        RunQueue();
        Pass(1);
        Assert.Single(unknown);
    }

    [Fact]
    public void While_the_server_is_silent_the_state_is_not_loaded_again_and_what_the_player_asked_for_is_given_up()
    {
        StartOnline();
        var unknown = Heard<ServerActionOutcomeUnknownEvent>();
        Server.NpcGachaModel.RequestCollectPack(Key.NpcGachaPackPremium, useHardCurrency: true, Note("never"), NoteFailure);
        IsServerSilent = true;
        Send().Fail(NO_INTERNET_CONNECTION);
        RunQueue();
        Assert.Empty(Story);

        Pass(600);
        Assert.Equal([NO_INTERNET_CONNECTION], Story);
        Assert.False(Service.HasQueuedServerRequests());
        Assert.Empty(unknown);

        IsServerSilent = false;
        Pass(4);
        Assert.Single(unknown);
    }

    [Fact]
    public void A_late_answer_does_not_load_the_state_again_before_the_server_has_the_work_done_meanwhile()
    {
        StartOnline();
        var unknown = Heard<ServerActionOutcomeUnknownEvent>();
        Service.Request(Rename, Note("never"), NoteFailure);
        IsServerSilent = true;
        Send().Fail(NO_INTERNET_CONNECTION);
        RunQueue();
        IsWorkOnItsWay = true;
        AnswerLate();
        Pass(1);
        Assert.Empty(unknown);

        IsServerSilent = false;
        DeliverWork();
        Pass(1);
        Assert.Single(unknown);
    }

    [Fact]
    public void A_change_that_can_not_be_sent_is_withdrawn_after_a_while()
    {
        StartOnline();
        var unknown = Heard<ServerActionOutcomeUnknownEvent>();
        Service.Request(Rename, Note("never"), NoteFailure);
        Service.RequestData<int>(new GetGuildRankingRequest(), number => Story.Add(number), NoteFailure);
        Pass(11);

        Assert.Equal([NOT_SENT], Story);
        Assert.IsType<GetGuildRankingRequest>(Send().Request);
        Assert.Empty(unknown);
    }

    [Fact]
    public void What_an_earlier_session_asked_for_is_neither_answered_nor_repeated_and_can_be_asked_for_again()
    {
        StartOnline();
        Service.Request(Rename, Note("never"), NoteFailure);
        var rename = Send();
        AskForRiftRanking();
        var ranking = Send();

        Service.ClearPendingActions();
        Service.RequestData<int>(new GetGuildRankingRequest(), number => Story.Add(number), NoteFailure);
        var current = Send();
        rename.Answer([], [Renamed]);
        ranking.Fail(NO_INTERNET_CONNECTION);
        Assert.Empty(Story);
        Assert.False(Service.HasQueuedServerRequests());

        current.Answer("42");
        AskForRiftRanking();
        Assert.Equal(ranking.Request, Send().Request);
        Assert.Equal([42], Story);

        void AskForRiftRanking() =>
            Server.RiftsModel.RequestRanking(new EntityId(5), EventRankingType.Team, Work("never"), NoteFailure);
    }

    [Fact]
    public void An_answer_that_comes_after_a_later_request_was_sent_still_brings_its_goods()
    {
        StartOnline();
        Service.Request(new CollectPendingActionsRequest(), Note("first"), NoteFailure);
        Service.Request(new CollectPendingActionsRequest(), Note("second"), NoteFailure);
        var first = Send();
        var second = Send();

        first.Answer([], [Renamed]);
        second.Answer([], []);
        Assert.Equal(["first", "second"], Story.OfType<string>());
        Assert.Single(Story.OfType<ZoneChangeNicknameAction>());
    }

    [Fact]
    public void Each_word_of_pending_actions_starts_a_collection()
    {
        StartOnline();
        Push("PendingActionQueueUpdated", "{}");
        Push("PendingActionQueueUpdated", "{}");

        Assert.All([Send(), Send()], post => Assert.IsType<CollectAwaitedActionsRequest>(post.Request));
    }

    [Fact]
    public void Offline_every_request_ends_after_a_second_unless_the_game_restarts()
    {
        StartOffline();
        Service.Request(Rename, Note("never"), NoteFailure);
        Service.ClearPendingActions();
        Service.RequestData<int>(new GetGuildRankingRequest(), _ => Story.Add("never"), NoteFailure);
        Service.RequestLeaveGuild(new LeaveGuildRequest(), Note("never"), NoteFailure);

        Pass(0.8);
        Assert.Empty(Story);
        Pass(5);

        Assert.Equal([NO_INTERNET_CONNECTION, NO_INTERNET_CONNECTION], Story);
        Assert.Empty(Posts);
        Assert.False(Service.HasQueuedServerRequests());
    }

    [Fact]
    public void The_executor_sends_one_at_a_time_and_goes_on_after_an_unknown_error()
    {
        StartOnline();
        var executor = new ServerActionHandle<SearchGuildsRequest>(isOfflineMode: false, Service, Tasks);
        foreach (var name in new[] { "first", "replaced", "last" })
        {
            executor.Execute(
                new(name), Work($"{name} ended"), request => Story.Add(request.SearchText), NoteFailure, overrideQueuedAction: true);
        }

        Send().Answer([], []);
        var last = Send();
        Assert.Throws<ServerModelException>(() => last.Fail(UNKNOWN));
        executor.Execute(new("again"), Work("again ended"), null, NoteFailure, overrideQueuedAction: false);
        Send().Fail(NOT_ALLOWED);

        Assert.Equal(new SearchGuildsRequest("last"), last.Request);
        Assert.Equal(["first", "first ended", NOT_ALLOWED, "again ended"], Story);
    }
}
