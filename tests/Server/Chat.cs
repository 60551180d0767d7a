/*
 * Simulates the chat service of the test server in memory. Tests call the public methods to change
 * a channel, and requests from a client come in through Take, which changes the room or sends back
 * an answer. Everything that users get to see leaves through Push, as JSON with the channel and
 * the method in the headers. The rooms and the clock are the shared state, and a channel exists
 * only after the first Join, so the other methods that name a channel must come later.
 */
namespace Pallmere.TestServer;

/// <summary>Channels with their members and messages. Users are accounts, and user -1 is the server.</summary>
public sealed class Chat(LoopbackServer server)
{
    public const long ServerUser = -1;

    /// <summary>
    /// The public methods use the rooms inside server.Locked.
    /// </summary>
    private readonly Dictionary<string, Room> _rooms = [];
    /// <summary>
    /// Counts over all channels, so that ids such as m1 and m2 are unique in the whole chat.
    /// </summary>
    private int _messages;

    /// <summary>The time in milliseconds since 1970. Each message advances it by one.</summary>
    public long Clock { get; set; } = 1_700_000_000_000;

    public void Join(string channel, long user) => server.Locked(() =>
    {
        _rooms.TryAdd(channel, new Room());
        // The members are told before the user is added, so the newcomer gets only the
        // confirmation below and not the news of their own arrival.
        PushToMembers(channel, "user-joined", new() { ["users"] = new JsonArray(User(user)) });
        _rooms[channel].Members.Add(user);
        Push(user, "chat", channel, "joined-channel", new() { ["channelMetadata"] = new JsonObject() });
    });

    public void Leave(string channel, long user) => server.Locked(() =>
    {
        // Sent before the removal, so the user who leaves is told as well.
        PushToMembers(channel, "user-left", new() { ["userIds"] = new JsonArray(user) });
        _rooms[channel].Members.Remove(user);
    });

    public void Say(string channel, long user, string text, string customJson = "{}") => server.Locked(() =>
    {
        var uuid = $"m{++_messages}";
        // The part that both forms share. The clock is advanced first, so with the initial clock
        // the first message has a timestamp ending in 001.
        var message = new JsonObject
        {
            ["user"] = user, ["timestamp"] = ++Clock, ["customData"] = new JsonObject { ["customJsonDataString"] = customJson },
        };
        // The history keeps the words as "text" and the id in the object, while the push calls
        // them "message" and carries the id in a header. With makes copies, so neither form gets
        // the other's keys.
        _rooms[channel].History.Add(With(With(message, "text", text), "uuid", uuid));
        PushToMembers(channel, "send", With(message, "message", text), ("X-UUID", uuid));
    });

    public void EditLast(string channel, string text) => server.Locked(() =>
    {
        // Changes the stored object itself, so later history requests show the new text with the
        // old id and timestamp. The channel needs at least one message.
        var message = _rooms[channel].History[^1];
        message["text"] = text;
        // The id is converted to a string because a JSON node that already has a parent can't be
        // put into another object.
        PushToMembers(channel, "update", new() { ["uuid"] = (string?)message["uuid"], ["message"] = text });
    });

    /// <summary>
    /// The metadata is sent but not stored. The object becomes part of the message, so each call
    /// needs a new one.
    /// </summary>
    public void Describe(string channel, JsonObject metadata) =>
        server.Locked(() => PushToMembers(channel, "update-channel-metadata", new() { ["metadata"] = metadata }));

    /// <summary>
    /// Returns 0 for a user who has never reported reading the channel.
    /// </summary>
    public long LastSeen(string channel, long user) => server.Locked(() => _rooms[channel].LastSeen.GetValueOrDefault(user));

    /// <summary>
    /// Tells a user about their own metadata and the channels that they are a member of. It belongs
    /// to no single channel, so there is no topic header.
    /// </summary>
    internal void Greet(long user)
    {
        var channels = new JsonObject();
        foreach (var (name, _) in _rooms.Where(room => room.Value.Members.Contains(user)))
            channels[name] = new JsonObject { ["metadata"] = new JsonObject() };

        var greeting = new JsonObject { ["userMetadata"] = Metadata(user), ["channels"] = channels };
        server.Sockets.Push(user, "chat", greeting.ToJsonString(), ("X-SocketServer-Method", "connected"));
    }

    /// <returns>False when the user isn't a member of the channel.</returns>
    internal bool Take(long user, Dictionary<string, string> headers, JsonNode body)
    {
        var channel = headers["X-SocketServer-Topic"];
        var method = headers["X-SocketServer-Method"];
        if (!_rooms.TryGetValue(channel, out var room) || !room.Members.Contains(user))
            return false;

        // Say sends to all members, so the sender receives their own message too.
        if (method == "send")
            Say(channel, user, (string)body["message"]!, (string)body["customData"]!["customJsonDataString"]!);
        else if (method == "update")
            room.LastSeen[user] = Clock;
        else
            Push(user, headers["X-SocketServer-Plugin"], channel, method, new() { ["payload"] = Answer(room, user, method, body) });

        return true;
    }

    private static JsonObject With(JsonObject json, string key, string value)
    {
        var copy = json.DeepClone().AsObject();
        copy[key] = value;
        return copy;
    }

    /// <summary>
    /// Only "who" leaves out members that aren't connected. The messages are cloned because a node
    /// can have just one parent, and the stored ones must remain usable for the next request.
    /// </summary>
    private JsonObject Answer(Room room, long user, string method, JsonNode body) => method switch
    {
        "who" => new() { ["userIds"] =
            new JsonArray([.. room.Members.Where(server.Sockets.IsConnected).Select(id => JsonValue.Create(id))]) },
        "get-user-metadata" => User((long)body["userId"]!),
        "get-history" => new()
        {
            ["users"] = new JsonArray([.. room.Members.Select(User)]),
            ["messages"] = new JsonArray([.. room.History.TakeLast((int)body["maxMessages"]!).Select(message => message.DeepClone())]),
            ["lastSeen"] = room.LastSeen.GetValueOrDefault(user),
        },
        _ => throw new NotSupportedException($"The chat has no method {method}."),
    };

    private JsonObject User(long user) => new() { ["id"] = user, ["metadata"] = Metadata(user) };

    /// <summary>
    /// An id without an account, such as ServerUser, gets the name "server".
    /// </summary>
    private JsonObject Metadata(long user) =>
        new() { ["public_name"] = server.Portal.Accounts.Find(account => account.Id == user)?.Name ?? "server" };

    /// <summary>
    /// Goes through the members in the order in which they joined. The list must not change
    /// meanwhile, or ForEach throws.
    /// </summary>
    private void PushToMembers(string channel, string method, JsonObject body, params (string, string)[] headers) =>
        _rooms[channel].Members.ForEach(member => Push(member, "chat", channel, method, body, headers));

    private void Push(long user, string plugin, string channel, string method, JsonObject body, params (string, string)[] headers) =>
        server.Sockets.Push(
            user, plugin, body.ToJsonString(), [("X-SocketServer-Topic", channel), ("X-SocketServer-Method", method), .. headers]);

    private sealed class Room
    {
        public List<long> Members { get; } = [];

        /// <summary>
        /// The oldest message comes first, which EditLast and the history request rely on.
        /// </summary>
        public List<JsonObject> History { get; } = [];

        public Dictionary<long, long> LastSeen { get; } = [];
    }
}
