/*
 * Tests the chat service end to end: two members, Ann and Bob, talk through real sockets to the
 * server that OnlineTest starts. The constructor joins both before each test, and Join leads
 * through Enter, which connects, subscribes and waits for the greeting. After that a test either
 * speaks through a member's service or lets the server speak. Callbacks land in the member's Heard
 * and Diary lists, which Until polls while it steps frames, and the assertions compare those lists
 * with the expected order.
 */
namespace Pallmere.Backend.Tests;

public sealed class ChatTests : OnlineTest
{
    private const string Guild = "guild-1";

    private readonly Member _ann;
    private readonly Member _bob;

    /// <summary>
    /// The order matters: Ann is already connected when Bob joins, so her diary starts with "Bob
    /// joined", and Bob gets the second account, hence "/queue/2" and user "2" in the tests.
    /// </summary>
    public ChatTests() => (_ann, _bob) = (Join("Ann"), Join("Bob"));

    [Fact]
    public void Two_players_talk_lose_the_socket_and_come_back_to_what_was_said()
    {
        _bob.Chat.Send(Guild, "Käse?", new Dictionary<string, string> { ["rank"] = "gold" }, automaticMarkAsRead: true);
        Until(() => _ann.Heard.Count == 1 && Server.Chat.LastSeen(Guild, _bob.Id) > 0);
        Assert.Equal(
            (_bob.Id, "Käse?", "gold"), (_ann.Heard[0].UserId, _ann.Heard[0].Text, (string?)_ann.Heard[0].CustomGameData!["rank"]));
        // The header counts UTF-8 bytes while Body.Length counts characters. The "ä" takes two
        // bytes, which explains the one extra.
        var sent = StompMessage.FromMessage(Server.Sockets.Received.First(text => text.StartsWith("SEND")));
        Assert.Equal(("/queue/2", $"{sent.Body.Length + 1}", null), (sent["destination"], sent["content-length"], sent["X-Correlation"]));

        Server.Sockets.CutAll();
        Until(() => !_ann.Chat.IsConnected && !_bob.Chat.IsConnected);
        // Bob returns alone, so his next message is said while Ann is still cut off and she can
        // get it only afterwards.
        Enter(_bob);
        // The text looks like a date on purpose: it must come back character for character and not
        // reformatted by a JSON reader.
        _bob.Chat.Send(Guild, "2026-05-01T12:00:00", automaticMarkAsRead: false);
        Until(() => _bob.Heard.Count == 2);
        Enter(_ann);
        _ann.Chat.RequestChannelHistory(Guild, 10, onlyUsersInHistory: false);
        Until(() => _ann.Diary.Contains("history of 2"));

        Assert.True(_ann.Chat.SafeTryGetChannelMessages(Guild, out var messages));
        Assert.Equal(["Käse?", "2026-05-01T12:00:00"], messages.Select(message => message.Text));
        Assert.Equal(["connected", "lost", "connected", "resumed"], _ann.Client.Diary);
    }

    [Fact]
    public void A_strangers_messages_wait_for_his_name_and_unreadable_data_is_no_error()
    {
        Server.Locked(() =>
        {
            Server.Chat.Say(Guild, TestServer.Chat.ServerUser, "first");
            Server.Chat.Say(Guild, TestServer.Chat.ServerUser, "second", customJson: "{nonsense");
        });
        Until(() => _ann.Heard.Count == 2);

        // The later message is heard first. Its broken JSON leaves CustomGameData null, and the
        // message itself still arrives.
        Assert.Equal([("second", true), ("first", false)], _ann.Heard.Select(message => (message.Text, message.CustomGameData == null)));
        Assert.True(_ann.Chat.TryGetUser(-1, out var sender));
        Assert.Equal("server", sender.Name);
    }

    [Fact]
    public void Members_come_and_go_and_a_channel_ends_when_the_player_leaves_it()
    {
        // Spaces and capitals don't matter: this is taken as the who command, so Ann gets a list
        // of names.
        _ann.Chat.Send(Guild, " /WHO ", automaticMarkAsRead: true);
        Until(() => _ann.Diary.Count == 2);
        Server.Chat.Leave(Guild, _bob.Id);
        Until(() => _ann.Diary.Count == 3 && _bob.Chat.GetAllChannels().Count == 0);

        Assert.Equal(["Bob joined", "online: Ann Bob", "Bob left"], _ann.Diary);
        Assert.Equal(["Bob left", "gone"], _bob.Diary);

        var wasRefused = false;
        _bob.Chat.Send(Guild, "Wait!", automaticMarkAsRead: false).OnError(_ => wasRefused = true);
        Until(() => wasRefused);
    }

    [Fact]
    public void Who_is_put_out_while_the_socket_is_down_hears_of_it_on_return()
    {
        Server.Sockets.CutAll();
        Until(() => !_bob.Chat.IsConnected);
        Server.Chat.Leave(Guild, _bob.Id);
        Enter(_bob);

        // There is no "Bob left" here, unlike when he is connected: he learns of the loss by the
        // channel's end alone.
        Assert.Equal(["gone"], _bob.Diary);
        Assert.Empty(_bob.Chat.GetAllChannels());
    }

    [Fact]
    public void Only_the_latest_messages_are_kept_and_those_follow_edits()
    {
        foreach (var text in (string[])["a", "b", "c"])
            Server.Chat.Say(Guild, _bob.Id, text);

        // Members store two messages, so "a" has been pushed out by "c". An update of m1 finds
        // nothing and leaves no "edited to A" in the diary.
        Push("update", """{"uuid":"m1","message":"A"}""");
        Push("update", """{"uuid":"m2","message":"B"}""");
        Push("unheard-of", "[]");
        // m3 is stored already, so the history changes its text and reports an edit instead of
        // adding a third message.
        Push("get-history", """{"payload":{"messages":[{"uuid":"m3","user":"2","text":"C"}]}}""");
        Until(() => _ann.Diary.Contains("history of 1"));

        Assert.Equal(["Bob joined", "edited to B", "edited to C", "history of 1"], _ann.Diary);
        _ann.Chat.SafeTryGetChannelMessages(Guild, out var messages);
        // Neither body names a time of editing: the update leaves 0, the history entry -1.
        Assert.Equal([("B", 0), ("C", -1)], messages.Select(message => (message.Text, message.LastEdited)));

        void Push(string method, string body) =>
            Server.Sockets.Push(_ann.Id, "chat", body, ("X-SocketServer-Topic", Guild), ("X-SocketServer-Method", method));
    }

    private static void Enter(Member member)
    {
        // Greetings is never reset. A member who returns after a cut already has one, so the wait
        // is for a rise above the old count.
        var greetings = member.Greetings;
        member.Client.Connect();
        Until(() => member.Client.Stomp.IsConnected);
        member.Chat.Subscribe(member.Id);
        Until(() => member.Greetings > greetings);
    }

    private Member Join(string name)
    {
        var member = new Member(new StompClient(Server, Routines));
        member.Client.Account.Name = name;
        // Joining on the server comes before connecting, so a member's own diary has no line about
        // his joining.
        Server.Chat.Join(Guild, member.Id);
        Enter(member);
        return member;
    }

    private sealed class Member : IChatChannelCallbacks, IChatServiceCallbacks
    {
        public Member(StompClient client)
        {
            Client = client;
            // The limit of two is what the test of kept messages relies on; a larger one would
            // keep "a" and let its edit through.
            Chat = new ChatService(client.Stomp, new(MaxAmountOfMessagesStoredInternally: 2));
            Chat.SetCallbacks(this);
            Chat.RegisterChannelCallback(Guild, this);
        }

        public StompClient Client { get; }

        public ChatService Chat { get; }

        public long Id => Client.Account.Id;

        public int Greetings { get; private set; }

        public List<IChatMessage> Heard { get; } = [];

        public List<string> Diary { get; } = [];

        public void OnChatConnected(IReadOnlyList<string> channels) => Greetings++;

        public void OnMessageReceived(IChatMessage message) => Heard.Add(message);

        public void OnMessageUpdated(IChatMessage message) => Diary.Add($"edited to {message.Text}");

        public void OnHistoryUpdated(IReadOnlyList<IChatMessage> messages) => Diary.Add($"history of {messages.Count}");

        public void OnUserJoined(IChatUser user) => Diary.Add($"{user.Name} joined");

        public void OnUserLeft(IChatUser user) => Diary.Add($"{user.Name} left");

        public void OnWhoCommandReceived(IReadOnlyList<IChatUser> users) =>
            Diary.Add($"online: {string.Join(' ', users.Select(user => user.Name))}");

        public void OnChannelDisposed(string channelName) => Diary.Add("gone");
    }
}
