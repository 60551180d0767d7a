namespace Pallmere.TestServer;

/// <summary>The backend with a game behind it. Each area of the game maps its paths in a class of its own.</summary>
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

    /// <summary>The only version of the game that is let in.</summary>
    public string ClientVersion { get; set; } = ApplicationHelper.Version;

    /// <summary>The account that came first: in most plays, the player's.</summary>
    public Account Account => Locked(() => Portal.Accounts[0]);

    /// <inheritdoc cref="Account"/>
    public Farm Farm => World.FarmOf(Account);

    /// <summary>The answer to a request for data.</summary>
    public static Answer Data(JsonNode? payload, params IEnumerable<JsonNode> actions) =>
        Answer.Ok(new JsonObject { ["payload"] = payload, ["serverResponseActions"] = new JsonArray([.. actions]) });

    /// <summary>The answer to a plain request.</summary>
    public static Answer Done(params IEnumerable<JsonNode> actions) =>
        Answer.Ok(new JsonObject { ["dataObjects"] = new JsonArray(), ["zoneActions"] = new JsonArray([.. actions]) });

    public static Answer Refusal(int errorCode, string message = "Refused") =>
        Answer.Text(400, new JsonObject { ["message"] = message, ["errorCode"] = errorCode }.ToJsonString());

    /// <summary>A path for players who are logged in. What the game's rules refuse is answered with error code 5.</summary>
    /// <param name="checksVersion">Tracking, campaigns and downloads don't say the game's version.</param>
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

    /// <summary>Pushes a record over the account's socket, if that is connected.</summary>
    public void Push(Account account, string className, string json = "{}") => Sockets.Push(
        account.Id, "events",
        new JsonObject { ["dataObjects"] =
            new JsonArray(new JsonObject { ["className"] = className, ["payload"] = json }) }.ToJsonString());

    public List<Request> RequestsTo(string path) => Requests.FindAll(request => request.Path == path);
}
