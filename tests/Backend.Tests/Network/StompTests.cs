/*
 * Tests the STOMP layer, from reading single frames to the life of a connection: greeting,
 * refusal, retries, heartbeats and goodbye. Each test drives a StompClient against the local
 * server, which can refuse handshakes, fall silent or send raw frames. Pass moves the game's
 * clock, Until waits for network traffic while that clock stands still, and the client's Diary
 * shows the order of events.
 */
namespace Pallmere.Backend.Tests;

public sealed class StompTests : OnlineTest
{
    private readonly StompClient _client;

    public StompTests() => _client = new StompClient(Server, Routines);

    private CoreStompSocketService Stomp => _client.Stomp;

    /// <summary>
    /// The first of two equal headers wins, and a line without a colon is skipped. A value keeps
    /// its later colons, and CRLF becomes a plain line break. The last case shows that
    /// content-length doesn't shorten the body, and that a last line without the closing null gets
    /// a line break.
    /// </summary>
    [Theory]
    [InlineData("MESSAGE\na:1\na:2\nnonsense\n\nx\0", "1", "x")]
    [InlineData("MESSAGE\r\na:b:c\r\n\r\none\r\ntwo\0", "b:c", "one\ntwo")]
    [InlineData("MESSAGE\n\nx\n\0", null, "x\n")]
    [InlineData("MESSAGE\ncontent-length:1\n\nxy", null, "xy\n")]
    public void Frames_are_read_line_by_line(string text, string? header, string body)
    {
        var frame = StompMessage.FromMessage(text);
        Assert.Equal(("MESSAGE", header, body), (frame.Command, frame["a"], frame.Body));
    }

    [Fact]
    public void A_connection_is_opened_used_and_ended_by_the_server()
    {
        // Not connected yet, so this gives an error and no frame. It uses up no number either: the
        // later subscription is still sub-0 with receipt 1.
        Stomp.SubscribeToQueue();
        Connect();
        var receipts = 0;
        Stomp.SubscribeToQueue().OnSuccess(_ => receipts++);
        Until(() => receipts == 1);

        Assert.True(Stomp.Disconnect());
        // The goodbye is already under way, so a second one is turned down and no second
        // DISCONNECT is sent.
        Assert.False(Stomp.Disconnect());
        Until(() => Stomp.State == StompSocketServiceState.Closed);

        Assert.Equal(["not connected error", "connected", "closed"], _client.Diary);
        Assert.Equal(
            [
                "CONNECT\npasscode:socket-1\naccept-version:1.2\nheart-beat:5000,20000\nhost:127.0.0.1\nreceipt:0\n\n\0",
                "SUBSCRIBE\nid:sub-0\ndestination:/queue/\nreceipt:1\n\n\0",
                "DISCONNECT\nreceipt:2\n\n\0",
            ],
            Server.Sockets.Received);
    }

    /// <summary>
    /// The wrong passcode reaches the server, which refuses it. The one with a line break would
    /// smuggle in another header, so CONNECT isn't sent and zero frames arrive.
    /// </summary>
    [Theory]
    [InlineData("wrong", "refused, login failed", 1)]
    [InlineData("socket-1\nadmin:true", "Could not send CONNECT", 0)]
    public void A_bad_passcode_ends_the_connection(string passcode, string errors, int framesSent)
    {
        _client.Connect(passcode);
        Until(() => Stomp.State == StompSocketServiceState.Closed);

        Assert.Equal($"{errors}, closed", string.Join(", ", _client.Diary));
        Assert.Equal(framesSent, Server.Sockets.Received.Count);
        // ToString leaves the passcode out, although the frame on the wire contains it.
        Assert.DoesNotContain(passcode, new StompMessage("CONNECT", headers: [new("passcode", passcode)]).ToString());
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 3)]
    public void A_server_that_answers_neither_greeting_nor_goodbye_is_given_up(bool isGreeted, int seconds)
    {
        if (isGreeted)
            Connect();
        Server.Sockets.IsSilent = true;
        if (isGreeted)
            Stomp.Disconnect();
        else
            _client.Connect();
        // The frame must have arrived before the clock moves, or the wait for its answer might not
        // have begun.
        Until(() => Server.Sockets.Received.LastOrDefault()?.StartsWith(isGreeted ? "DISCONNECT" : "CONNECT") == true);

        // With 10 seconds this looks at 9 and then at 10.5, so the limit is pinned from both
        // sides; with 3 it looks at 2 and 3.5.
        Pass(seconds - 1);
        Assert.DoesNotContain("No answer", _client.Diary);
        Pass(1.5);
        Until(() => Stomp.State == StompSocketServiceState.Closed);
        Assert.Equal(["No answer", "closed"], _client.Diary.TakeLast(2));
    }

    [Fact]
    public void An_error_without_a_receipt_ends_the_attempt_too()
    {
        Server.Sockets.IsSilent = true;
        _client.Connect();
        Until(() => Server.Sockets.Received.Count == 1);
        // No header ties this error to the CONNECT, yet during the greeting it still counts as a
        // refusal.
        Server.Sockets.SendRaw("ERROR\nmessage:Bad CONNECT\n\nAccess refused\0");
        Until(() => Stomp.State == StompSocketServiceState.Closed);
        Assert.Equal(["refused", "Bad CONNECT", "closed"], _client.Diary);
    }

    [Fact]
    public void A_failed_opening_is_retried_at_its_pace_however_often_it_is_asked_for()
    {
        // More refusals than attempts, so that none succeeds.
        Server.Sockets.Refusals = 10;
        _client.Connect();
        Pass(0);
        // Asking again during the wait neither shortens it nor adds an attempt: at 0.9 seconds
        // there is still one handshake.
        _client.Connect();
        Pass(0.9);
        Assert.Equal(1, Server.Sockets.Handshakes);

        // The clock reaches 1.1 for the first retry and 2.2 for the second. Ten more seconds bring
        // no fourth handshake.
        Pass(0.2);
        Pass(1.1);
        Pass(10);

        const string refused = "Error Status:503";
        Assert.Equal([refused, "lost", "retry 1", refused, "lost", "retry 2", refused, "gave up"], _client.Diary);
        Assert.Equal(3, Server.Sockets.Handshakes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Disconnecting_ends_an_attempt_and_a_waiting_retry(bool isWaiting)
    {
        Server.Sockets.Refusals = 1;
        _client.Connect();
        // Passing zero seconds lets the refusal come in, so a retry is waiting. Without it,
        // Disconnect meets the opening itself.
        if (isWaiting)
            Pass(0);

        Stomp.Disconnect();
        Pass(0);
        Pass(10);

        Assert.DoesNotContain("retry 1", _client.Diary);
        Assert.Equal(StompSocketServiceState.Closed, Stomp.State);
    }

    [Fact]
    public void Heart_beats_go_at_the_slower_pace_and_silence_ends_the_connection()
    {
        Server.Sockets.HeartBeat = "10000,3000";
        Connect();
        Server.Sockets.IsSilent = true;
        // Each direction takes the larger of the two sides' numbers: sending is max(5000, 3000),
        // receiving max(20000, 10000).
        Assert.Equal((5000, 20000), (Stomp.HeartBeatOutgoingIntervalInMilliseconds, Stomp.HeartBeatIncomingIntervalInMilliseconds));

        // Each step of 6 seconds exceeds the 5 second interval and yields one beat, four in total.
        // At 24 seconds the silence is still tolerated, at 25.5 it isn't.
        for (var i = 0; i < 4; i++)
            Pass(6);

        Until(() => Server.Sockets.Received.Count(text => text == "\n") == 4);
        Assert.True(Stomp.IsConnected);

        Pass(1.5);
        Until(() => Stomp.State == StompSocketServiceState.Closed);
        Assert.Equal(["connected", "silence", "closed"], _client.Diary);
    }

    [Fact]
    public void A_long_frame_arrives_whole_and_a_listener_that_throws_stops_nothing()
    {
        // 9000 characters make 18,000 bytes in UTF-8.
        var body = new string('ä', 9000);
        var plugin = new ThrowingPlugin();
        Connect();
        Assert.True(Stomp.RegisterPluginMessageCallback("events", plugin));

        Server.Sockets.Push(_client.Account.Id, "events", body);
        Server.Sockets.SendRaw("RECEIPT\nX-SocketServer-Resume:fail\nX-SocketServer-ResumeFailReason:cache_miss\n\n\0");
        Server.Sockets.SendRaw("ERROR\nmessage:overheated\n\n\0");
        Until(() => _client.Diary.Count == 3);

        Assert.Equal(body, plugin.Body);
        Assert.Equal(["connected", "CacheMiss", "overheated"], _client.Diary);
        // The plugin's exception ends up as one logged error, and the two frames after it are
        // still handled.
        Assert.Single(TakeErrors());
    }

    private void Connect()
    {
        _client.Connect();
        // The greeting arrives while frames are stepped, so a test that needs an open connection
        // has to wait here.
        Until(() => Stomp.IsConnected);
    }

    private sealed class ThrowingPlugin : IStompSocketServiceMessageCallback
    {
        public string? Body { get; private set; }

        public void OnStompFrameReceived(IStompMessage message)
        {
            Body = message.Body;
            throw new InvalidOperationException();
        }
    }
}
