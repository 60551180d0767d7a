/*
 * Serves campaigns to the game and records how the player reacts to them. The public Add methods
 * build the content, and the private Add stores it and pushes a notice to the accounts. The game
 * can then fetch the list from ContentsPath and report "open", "allow" or "dismiss", which Record
 * notes and may answer by removing the campaign or giving the gift. Both lists are protected by
 * the server's lock, which handlers already hold.
 */
using SkiaSharp;

namespace Pallmere.TestServer;

/// <summary>The campaigns of the marketing team. There are none until a test adds some.</summary>
public sealed class Campaigns
{
    public const string ContentsPath = "/core/api/crm/contents";
    public const string PicturePath = "/pictures/harvest.png";

    private readonly GameServer _server;
    /// <summary>
    /// Kind is the property name under which ListContents wraps the item, and also gives the item
    /// its type.
    /// </summary>
    private readonly List<(string Kind, JsonObject Item)> _items = [];
    private readonly List<(string Reaction, string Target, string Point)> _reports = [];

    internal Campaigns(GameServer server)
    {
        _server = server;
        server.MapGame(ContentsPath, (_, _) => ListContents(), checksVersion: false);
        foreach (var reaction in (string[])["open", "allow", "dismiss"])
            server.MapGame($"/core/api/crm/content/{reaction}", (farm, request) => Record(farm, reaction, request), checksVersion: false);
        // The ID belongs to {price-slot=1} in the texts of AddScreen, and links it to the product
        // of the first diamond offer. The number must agree in both places.
        server.MapGame("/pallmere/crm/placeholders", (_, _) => Answer.Ok(new JsonArray(
            new JsonObject { ["id"] = "crm_placeholder.price-slot=1", ["externalProductId"] = Offer.Diamonds[0].ProductId })));
        // Mapped without MapGame, so the picture needs no session. The query isn't part of the
        // path, so the address with "?wide" gets the same picture.
        server.Map(PicturePath, _ => new Answer(200, Poster()));
    }

    /// <summary>The reports in their order, such as "open picture at login".</summary>
    public List<string> Reports =>
        _server.Locked(() => _reports.ConvertAll(report => $"{report.Reaction} {report.Target} at {report.Point}"));

    /// <summary>The gift for accepting a campaign.</summary>
    public ZoneIntData? Gift { get; set; }

    private string PictureUrl => _server.Address + PicturePath;

    /// <summary>
    /// Interstitials share the target "picture", so a report that allows or dismisses one removes
    /// all that are listed.
    /// </summary>
    public void AddInterstitial(string cta, string? value = null, string point = "login") =>
        Add("interstitial", "picture", point, priority: 1, new() { ["cta"] = Cta(cta, value), ["imageLocation"] = PictureUrl });

    public void AddHidden(string cta, string point = "ui_closed_home", string target = "nudge") =>
        Add("hidden", target, point, priority: 1, new() { ["cta"] = Cta(cta) });

    /// <summary>
    /// The "translation" values name keys of the objects made by Texts. Renaming a key there means
    /// renaming it here too.
    /// </summary>
    public void AddScreen(string cta, string? value = null) => Add("screen", "news", "ui_closed_home", priority: 2, new()
    {
        ["components"] = new JsonArray(
            Component("text", new() { ["id"] = "title", ["translation"] = "title" }),
            Component("text", new() { ["id"] = "text", ["translation"] = "text" }),
            Component("image", new() { ["id"] = "picture", ["url"] = PictureUrl + "?wide" }),
            Component("enum", new() { ["id"] = "badge", ["value"] = "event" }),
            Component("offer", new() { ["id"] = "offer" }),
            Component("button",
                new() { ["id"] = "accept", ["title"] = new JsonObject { ["translation"] = "go" }, ["cta"] = Cta(cta, value) })),
        ["translations"] = new JsonObject
        {
            ["en_DK"] = Texts("Harvest week", "Level {playerLevel} already! Diamonds start at {price-slot=1}.", "Show me"),
            ["de_DE"] = Texts("Erntewoche", "Schon Stufe {playerLevel}! Diamanten gibt es ab {price-slot=1}.", "Ansehen"),
        },
    });

    /// <summary>
    /// A missing value is still written, as "value": null.
    /// </summary>
    private static JsonObject Cta(string id, string? value = null) => new() { ["id"] = id, ["value"] = value };

    private static JsonObject Component(string kind, JsonObject fields) => new() { [kind] = fields };

    private static JsonObject Texts(string title, string text, string go) => new() { ["title"] = title, ["text"] = text, ["go"] = go };

    /// <summary>Draws a picture with the sun over ripe fields.</summary>
    private static byte[] Poster()
    {
        using var surface = SKSurface.Create(new SKImageInfo(600, 800));
        using var paint = new SKPaint { IsAntialias = true };
        surface.Canvas.Clear(new SKColor(0xFF9FD4F0));
        (uint Color, float X, float Y, float Radius)[] discs =
        [
            (0xFFFFF0B8, 400, 250, 150), (0xFFF8CD46, 400, 250, 105), (0xFFFFFFFF, 110, 170, 48), (0xFFFFFFFF, 175, 180, 38),
            (0xFF6FA044, 40, 860, 440), (0xFFECC65F, 560, 1020, 540), (0xFFE2A544, 120, 1240, 600),
        ];
        // Later discs cover earlier ones, so the order matters: the sun of radius 105 lies on its
        // glow of radius 150. The fields are large discs with centers below the picture, of which
        // only the tops show. The last one has its center at y = 1240 and radius 600, so it starts
        // at y = 640 of 800.
        foreach (var (color, x, y, radius) in discs)
        {
            paint.Color = color;
            surface.Canvas.DrawCircle(x, y, radius, paint);
        }

        using var picture = surface.Snapshot();
        using var png = picture.Encode();
        // The bytes are copied out before the image and its data are disposed.
        return png.ToArray();
    }

    /// <summary>Adds a campaign and tells the connected game.</summary>
    private void Add(string kind, string target, string point, int priority, JsonObject item) => _server.Locked(() =>
    {
        (item["targetId"], item["type"], item["priority"]) = (target, $"CONTENT_TYPE_{kind.ToUpperInvariant()}", priority);
        (item["displayPoints"], item["validFrom"], item["validTo"]) =
            (new JsonArray(point), "2020-01-01T00:00:00Z", "2100-01-01T00:00:00Z");
        // Stored before the push, so that a game which asks for the list after the notice finds
        // the campaign.
        _items.Add((kind, item));
        var push = $$"""{"targetId":"{{target}}","validDevices":["phone","tablet"],"validPlatforms":["android"]}""";
        // The notice names the target but has no content. It goes to each account that exists now,
        // and Push reaches those that are connected.
        _server.Portal.Accounts.ForEach(account => _server.Push(account, "CrmTargetCreated", push));
    });

    /// <summary>
    /// The items are cloned because a JSON node can have only one parent. Without that, the second
    /// listing would throw.
    /// </summary>
    private Answer ListContents() =>
        Answer.Ok(new JsonArray([.. _items.Select(entry => new JsonObject { [entry.Kind] = entry.Item.DeepClone() })]));

    private Answer Record(Farm farm, string reaction, Request request)
    {
        var target = request.Text("targetId")!;
        _reports.Add((reaction, target, request.Text("displayPoint")!));
        // An opened campaign stays listed. The other two reactions remove all items with this
        // target, and the report is kept even if there are none.
        if (reaction != "open")
            _items.RemoveAll(entry => (string?)entry.Item["targetId"] == target);
        // Gift stays set, so a further "allow" adds it again.
        if (reaction == "allow" && Gift is { } gift)
            farm.AddPending(new ZoneCrmRewardAvailableAction { Rewards = [gift] }, pushes: false);
        return Answer.Ok();
    }
}
