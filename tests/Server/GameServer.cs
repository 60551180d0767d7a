namespace Pallmere.TestServer;

/// <summary>The test server with the rules of the game. Each area has its own class for its paths.</summary>
public sealed partial class GameServer : LoopbackServer
{
    public GameServer()
    {
        Design = new ServedDesign(this);
        World = new World(this);
        ServerActions.MapOn(this);
        FixedAnswers.MapOn(this);
        Shop = new Shop(this);
        Campaigns = new Campaigns(this);
        Videos.MapOn(this);
        StateTemplates.MapOn(this);
        Portal.Summarize = account => World.FarmOf(account).Summary().ToJsonString();
        Guilds = new Guilds(this);
    }

    public World World { get; }
    public ServedDesign Design { get; }

    public Shop Shop { get; }

    public Campaigns Campaigns { get; }
    public Guilds Guilds { get; }

    /// <summary>The only version of the game that the server accepts.</summary>
    public string ClientVersion { get; set; } = ApplicationHelper.Version;

    /// <summary>The account that was created first. In most tests it belongs to the player.</summary>
    public Account Account => Locked(() => Portal.Accounts[0]);

    /// <inheritdoc cref="Account"/>
    public Farm Farm => World.FarmOf(Account);

    /// <summary>Creates the answer to a request for data.</summary>
    public static Answer Data(JsonNode? payload, params IEnumerable<JsonNode> actions) =>
        Answer.Ok(new JsonObject { ["payload"] = payload, ["serverResponseActions"] = new JsonArray([.. actions]) });

    /// <summary>Creates the answer to a request without data.</summary>
    public static Answer Done(params IEnumerable<JsonNode> actions) =>
        Answer.Ok(new JsonObject { ["dataObjects"] = new JsonArray(), ["zoneActions"] = new JsonArray([.. actions]) });

    public static Answer Refusal(int errorCode, string message = "Refused") =>
        Answer.Text(400, new JsonObject { ["message"] = message, ["errorCode"] = errorCode }.ToJsonString());

    /// <summary>
    /// Adds a path for players who are logged in. If the rules of the game refuse the request, the answer has error code 5.
    /// </summary>
    /// <param name="checksVersion">Whether the request contains the version of the game. Tracking, campaigns and downloads don't.</param>
    public void MapGame(string path, Func<Farm, Request, Answer> handler, bool checksVersion = true) => Map(path, request =>
    {
        var token = request.Headers.GetValueOrDefault("X-AUTH-TOKEN");
        if (token == null || Portal.Accounts.Find(account => account.SessionId == token) is not { } account)
            return Answer.Text(401, "Nobody has this session.");
        if (checksVersion && request.Headers.GetValueOrDefault("X-ClientVersion") != ClientVersion)
            return Answer.Text(418);

        try
        {
            return handler(World.FarmOf(account), request);
        }
        catch (RefusedException refusal)
        {
            World.Refusals.Add($"{request.Path}: {refusal.Message}");
            return Refusal(5, refusal.Message);
        }
    });

    /// <summary>Sends a record over the account's socket, if it is connected.</summary>
    public void Push(Account account, string className, string json = "{}") => Sockets.Push(
        account.Id, "events",
        new JsonObject { ["dataObjects"] =
            new JsonArray(new JsonObject { ["className"] = className, ["payload"] = json }) }.ToJsonString());

    public List<Request> RequestsTo(string path) => Requests.FindAll(request => request.Path == path);
}
