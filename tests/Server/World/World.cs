namespace Pallmere.TestServer;

/// <summary>The states of all players, and everything that they share: the clock, the features and the times of events.</summary>
public sealed class World
{
    private readonly GameServer _server;
    private readonly Dictionary<Account, Farm> _farms = [];

    internal World(GameServer server)
    {
        _server = server;
        server.MapGame("/pallmere/getInitialData", (farm, _) => InitialData(farm));
        server.MapGame("/pallmere/zone/action", Replay);
        server.MapGame("/pallmere/pendingActions/collect", (farm, _) => GameServer.Done(farm.CollectPending()));
        server.MapGame("/pallmere/socketserver/login", (farm, _) => Answer.Ok(
            new JsonObject { ["socketServerUrl"] = server.SocketAddress, ["socketServerToken"] = farm.Account.SocketToken }));
    }

    /// <summary>Returns the time. By default it is that of the engine, which a test can set and advance.</summary>
    public Func<DateTime> Clock { get; set; } = static () => Time.UtcNow;

    /// <summary>
    /// The state with which a new account begins, in the format of a save. By default the documents of the game are used.
    /// </summary>
    public string? NewGame { get; set; }

    /// <summary>
    /// The features by the names of <see cref="GameFeatureFlags"/>. Like the times of events, a player receives them at the next login.
    /// </summary>
    public Dictionary<string, bool> Flags { get; } = [];

    public List<EventTimesEntry> EventTimes { get; } = [];

    /// <summary>The reason for each refused batch or request.</summary>
    public List<string> Refusals { get; } = [];

    public Farm FarmOf(Account account) =>
        _server.Locked(() => _farms.GetValueOrDefault(account) ?? (_farms[account] = new(_server, account)));

    private static Answer Replay(Farm farm, Request request)
    {
        var batch = request.Json;
        farm.Replay(
            (long?)batch["validationSessionId"] ?? 0, (int?)batch["seqId"] ?? 0,
            [.. batch["actions"]!.AsArray().Select(entry => (string)entry!["action"]!)]);
        return Answer.Ok();
    }

    private static JsonObject ObjectOf<T>(Dictionary<string, T> map) =>
        new(map.Select(pair => KeyValuePair.Create(pair.Key, (JsonNode?)JsonValue.Create(pair.Value))));

    private Answer InitialData(Farm farm) => Answer.Ok(new JsonObject
    {
        ["validationSessionId"] = farm.BeginSession(),
        ["containerIdToJson"] = ObjectOf(farm.Containers()),
        ["serverMillisecondsSinceEpoch"] = new DateTimeOffset(Clock()).ToUnixTimeMilliseconds(),
        ["guildId"] = farm.GuildId,
        ["featureFlagsInfo"] = new JsonObject { ["activatedFeatureFlags"] = ObjectOf(Flags) },
        ["eventTimesInfo"] = new JsonObject
        {
            ["eventTimes"] = new JsonArray([.. EventTimes.Select(times => new JsonObject
            {
                ["entityId"] = times.EntityId, ["eventType"] = (int)times.EventType,
                ["startTime"] = times.StartTime, ["endTime"] = times.EndTime,
            })]),
        },
    });
}
