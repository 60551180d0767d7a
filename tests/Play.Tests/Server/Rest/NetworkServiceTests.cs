/*
 * Checks the network layer of a running game against a test server: headers, error codes,
 * timeouts, repeated batches and the connection of the socket. The scripts prepare faults with
 * FailNext or change the account on the server, then send requests through the services or by
 * playing. Counts of requests and handshakes are taken before the event under test, and only the
 * difference or growth counts. Where an answer is held back, the script also controls whether the
 * game waits for other threads, since its clock would otherwise stand still.
 */
using System.Globalization;
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Server.PallmereErrorCode;
using static Pallmere.Play.Tests.OnlinePlayTests;

namespace Pallmere.Play.Tests;

public sealed class NetworkServiceTests
{
    private const string Batches = "/pallmere/zone/action";
    private const string Nickname = "/pallmere/account/updateNickname";

    [Fact]
    public void Requests_carry_the_session_and_each_answer_reaches_the_caller()
    {
        // The user and password given here have to come back in the Authorization header that is
        // checked near the end of the script.
        Player.PlayOnline(Script, new PlaySetup { Settings = """ "basicUser": "rosa", "basicPassword": "hazel" """ });

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var network = (NetworkService)player.Services.NetworkService;
            yield return player.UntilDelivered();
            var versions = player.Listen<BackendVersionReceivedEvent>();
            // A missing code stands for success. A cut connection and a plain 500 count as having
            // no internet, an unreadable body as unknown, and a readable error code is passed on.
            // The successful row must stay last, because its header gives the game a new session
            // token.
            foreach (var (fault, expected) in new (Fault, PallmereErrorCode?)[]
            {
                (Fault.CutBeforeWork, NO_INTERNET_CONNECTION),
                (Fault.Answers(500), NO_INTERNET_CONNECTION),
                (Fault.Answers(502, "<html>"), UNKNOWN),
                (Fault.Answers(200, """{"unheardOf":1}"""), UNKNOWN),
                (Fault.Answers(400, """{"errorCode":120}"""), ACCOUNT_NICKNAME_BLACKLISTED),
                (Fault.Answers(200, "{}", ("X-AUTH-TOKEN", "renewed"), ("X-Game-Version", "7.1")), null),
            })
            {
                var outcomes = new List<PallmereErrorCode?>();
                server.FailNext(Nickname, fault);
                network.RequestUniversal(new NicknameUpdateRequest("Wren"), (_, _) => outcomes.Add(null), code => outcomes.Add(code));
                yield return player.Until(() => outcomes.Count > 0);
                // The list is new in each round and takes the calls of both callbacks, so this
                // also fails if success and failure were both reported by now.
                Assert.Equal([expected], outcomes);
            }

            // Only the last of the six answers carries a version, so exactly one event is
            // expected.
            Assert.Equal("7.1", Assert.Single(versions).Version);
            // The game took over the token from the last answer. The server has to know it too, or
            // it would not accept the next request.
            server.Account.SessionId = "renewed";
            var culture = CultureInfo.CurrentCulture;
            // This culture would write 1.5 as 1,5. The query must still have a point, and the &
            // and = in the name must arrive as %26 and %3D, so that they don't begin another
            // parameter.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
            network.CheatEndCurrentEvent(TimeSpan.FromSeconds(1.5), "Maze&rank=1");
            CultureInfo.CurrentCulture = culture;
            yield return player.Until(() => server.RequestsTo("/dev/endEvent").Count > 0);
            var cheat = server.RequestsTo("/dev/endEvent")[0];
            Assert.EndsWith("timeLeft=1.5&eventType=Maze%26rank%3D1", cheat.Query);
            Assert.Equal(("renewed", "Basic cm9zYTpoYXplbA=="), (cheat.Headers["X-AUTH-TOKEN"], cheat.Headers["Authorization"]));

            network.InvalidateSessionAndZoneData();
            Assert.Equal([""], network.GetAuthHeaders()["X-AUTH-TOKEN"]);
        }
    }

    /// <summary>
    /// A body in the known form is split into message and trace. For a body that can't be read,
    /// such as &lt;html&gt;, the whole text becomes the trace.
    /// </summary>
    [Theory]
    [InlineData("""{"message":"No texts","stacktrace":"at Barn","path":"/texts"}""", "No texts", "at Barn")]
    [InlineData("<html>", null, "<html>")]
    public void A_download_that_the_server_fails_ends_on_the_error_screen_with_what_the_server_said(string body, string? said, string trace)
    {
        Player.PlayOnline(Script, new PlaySetup());

        IEnumerator Script(Player player)
        {
            var errors = player.Listen<GameServerErrorEvent>();
            player.Expect("Error while downloading file");
            player.Server.FailNext("/pallmere/localization/getLocalization", Fault.Answers(500, body));
            player.Services.NetworkService.GetLocaData(Locale.de_DE, "", static (_, _) => Assert.Fail("There are no texts."));
            yield return player.UntilOpen<PublicErrorScreenView>();
            var error = Assert.Single(errors);
            // Where no message is given, the message is compared with itself, so that only the
            // trace is checked.
            Assert.Equal((said ?? error.Message, trace), (error.Message, error.Stacktrace));
        }
    }

    [Fact]
    public void The_server_may_take_longer_to_pack_its_design_than_for_other_answers()
    {
        Player.PlayOnline(Script, new PlaySetup());

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            var network = (NetworkService)player.Services.NetworkService;
            network.NetworkConfig = new NetworkConfig { HttpTimeoutInSeconds = 1 };
            // The answer takes 2 seconds and the ordinary timeout is 1 second. The design arrives
            // only if its download is allowed more time than that.
            player.Server.FailNext("/pallmere/gameDesign/getBalancingData", Fault.HoldUntil(Task.Delay(2000)));
            byte[]? design = null;
            network.GetGdData(BackendGdDataType.BalancingData, "", (bytes, _) => design = bytes);
            yield return player.Until(() => design != null);
        }
    }

    [Fact]
    public void A_batch_without_an_answer_is_sent_again_and_its_late_failure_is_ignored()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var late = new TaskCompletionSource();
            yield return player.UntilDelivered();
            var sent = server.RequestsTo(Batches).Count;
            // The answer to the first batch is held, and game time would stand still for it. The
            // switch lets the clock run until the game sends the batch again.
            player.Robot.WaitsForOtherThreads = false;
            server.FailNext(Batches, Fault.Answers(400, """{"errorCode":5}""").HeldUntil(late.Task));
            SellOneWheat(player);
            yield return player.Robot.UntilArrived(() => server.RequestsTo(Batches).Count > sent);
            yield return player.Wait(29);
            // The queue can only become empty through the second sending, because the first one
            // still has no answer.
            yield return player.Robot.UntilArrived(() => !player.Services.ZoneActionQueueService.HasQueuedZoneActionsOrBatch());

            // Now the refusal of the first sending arrives, after its batch was accepted. The game
            // gets half a second to take notice before it has to sell and deliver again.
            late.SetResult();
            player.Robot.WaitsForOtherThreads = true;
            yield return player.Wait(0.5f);
            SellOneWheat(player);
            yield return player.UntilDelivered();
            // Each of the two sales counts once: 9 - 2 = 7. A batch that was carried out twice
            // would leave less, and a late failure that was taken seriously would open the error
            // screen.
            Assert.Equal((7, false), (player.AmountOf(Wheat), player.IsOpen<PublicErrorScreenView>()));
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void A_socket_that_is_left_while_it_connects_stays_closed()
    {
        // The server refuses each handshake from the start, so the game keeps trying to connect
        // and is never connected when its session ends.
        Player.PlayOnline(Script, WithWheat, server => server.Sockets.Refusals = int.MaxValue);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            var changes = player.Listen<SocketServerConnectionStateChangedEvent>();
            yield return player.Until(() => server.Sockets.Handshakes > 1);
            // The game still uses the old session, so the delivery of the sale fails and the popup
            // appears while the socket is trying to connect.
            server.Account.SessionId = "another";
            SellOneWheat(player);
            yield return player.UntilOpen<GenericPopupView>();

            var handshakes = server.Sockets.Handshakes;
            // From here a handshake would succeed. If the abandoned socket tried again within the
            // 22 seconds, the number of handshakes or the list of changes would show it.
            server.Sockets.Refusals = 0;
            yield return player.Wait(22);
            Assert.Equal((handshakes, 0), (server.Sockets.Handshakes, changes.Count));

            yield return player.RestartingBy(player.Click<GenericPopupView>("GreenButton"));
            yield return player.UntilConnected();
        }
    }

    [Fact]
    public void A_socket_token_that_the_server_has_forgotten_is_renewed_after_growing_pauses()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            const string credentials = "/pallmere/socketserver/login";
            yield return player.UntilConnected();
            var server = player.Server;
            // The game still holds the old token, so it can't simply connect again after the cut
            // and has to log in. The first four logins fail.
            server.Account.SocketToken = "renewed";
            for (var i = 0; i < 4; i++)
                server.FailNext(credentials, Fault.Answers(500));
            var handshakes = server.Sockets.Handshakes;
            var logins = server.RequestsTo(credentials).Count;
            server.Sockets.CutAll();
            // The game needs a moment to notice the cut. Without this wait, a later check or
            // UntilConnected could still see the old connection.
            yield return player.Until(() => !player.Services.StompSocketService.IsConnectedToSocketServer);
            yield return player.Wait(10);
            Assert.False(player.Services.StompSocketService.IsConnectedToSocketServer);

            // The server can't announce this gift, because the socket is disconnected. The game gets it after connecting again.
            var wheat = player.AmountOf(Wheat);
            server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new(Wheat, 3) });
            yield return player.UntilConnected();
            // Four logins fail and the fifth succeeds, which makes 5. The handshakes are one more,
            // 6. Both are counted from just before the cut.
            Assert.Equal((6, 5), (server.Sockets.Handshakes - handshakes, server.RequestsTo(credentials).Count - logins));
            yield return player.Until(() => player.AmountOf(Wheat) == wheat + 3);
        }
    }

    [Fact]
    public void The_test_server_takes_nothing_that_a_player_may_not_send()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            var server = player.Server;
            var network = player.Services.NetworkService;
            // The number of batches so far serves as the next sequence number. It stays valid for
            // all three rows, because a refused batch doesn't move the sequence on.
            var next = server.RequestsTo(Batches).Count;
            // The first row has a wrong sequence number. The others have the right one, so that
            // they get past that check and are refused for their own reason.
            foreach (var (seqId, action, reason) in new (int, ISinglePlayerAction, string)[]
            {
                (next + 1, new ZoneTestAction(), "The next batch"),
                (next, new ZoneTestAction(), "The random states differ before"),
                (next, new ZoneCompleteQuestAdminAction { QuestId = default }, "No player may send"),
            })
            {
                var codes = new List<PallmereErrorCode>();
                var batch = new ZoneActionRequestBatch
                {
                    Actions = [action], SeqId = seqId, Mode = default, BatchQueueSize = 0, CreatedTime = default,
                };
                // The batch is handed straight to the network and not played on the farm, so the
                // game's own state doesn't change.
                network.SendZoneActionBatch(batch, () => Assert.Fail(reason), codes.Add);
                yield return player.Until(() => codes.Count > 0);
                Assert.Equal([ZONE_SIMULATION_ERROR], codes);
                Assert.Contains(reason, Assert.Single(server.World.Refusals));
                // Cleared after each round, so that the next one finds only its own refusal.
                server.World.Refusals.Clear();
            }

            // None of the refused batches may have left a trace on the server's farm.
            player.AssertServerAgrees();
        }
    }
}
