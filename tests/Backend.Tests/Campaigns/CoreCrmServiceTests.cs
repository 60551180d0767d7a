/*
 * Tests the campaign service against a local server: which campaign wins, what outlives a restart,
 * how pictures come and go, and how screen elements are filled. Fetch sets the server's answer and
 * runs an update, and Best then asks for the winner at "home". Start replaces the service with a
 * new one, which plays the part of a restart. The test class itself is passed in as the service's
 * handler for calls to action and for placeholders, so a test can see what a click has executed.
 */
using Com.Tarvosk.Core.Frontend.Localization;
using Pallmere.Backend.Campaigns;
using Pallmere.Engine.Canvas;
using Pallmere.Engine.Canvas.Typography;
using Pallmere.Engine.Canvas.Widgets;

namespace Pallmere.Backend.Tests;

public sealed class CoreCrmServiceTests : OnlineTest, ICallToActionHandler, IPlaceHolderReplaceService
{
    /// <summary>
    /// Answer of the two addresses whose picture has to load.
    /// </summary>
    private static readonly byte[] Pixel =
        Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    private readonly List<string?> _executed = [];
    private CoreCrmService _service = null!;

    public CoreCrmServiceTests()
    {
        Shared.NativeClasses.DesktopClasses.Register();
        Server.Map("/good", _ => new Answer(200, Pixel));
        Server.Map("/other", _ => new Answer(200, Pixel));
        // Answers with success but without a picture, so it fails later than the 404 below.
        Server.Map("/garbage", _ => Answer.Text(200, "no picture"));
        Server.Map("/missing", _ => Answer.Text(404));
        Server.Map("/core/api/crm/content/*", _ => Answer.Ok());
        Start();
    }

    void ICallToActionHandler.ExecuteAction(string? targetId, CtaContentVO? valueObject) => _executed.Add(targetId);

    /// <summary>
    /// Upper case makes a replaced placeholder easy to tell from its name.
    /// </summary>
    string IPlaceHolderReplaceService.ReplacePlaceHolder(string placeHolder) => placeHolder.ToUpperInvariant();

    /// <summary>
    /// Each item is written as priority and year of its end, and its position is its target id. In
    /// the first row two items share priority 7, and the one that ends in 2091 beats the one of
    /// 2092. With equal ends the first one stays. An item that has ended, or whose end is no date,
    /// loses to any that lasts.
    /// </summary>
    [Theory]
    [InlineData("5:2093 7:2092 7:2091", "2")]
    [InlineData("7:2091 7:2091", "0")]
    [InlineData("-3:2091 -2:2092", "1")]
    [InlineData("9:2001 1:2091", "1")]
    [InlineData("9:never 1:2091", "1")]
    public void The_highest_priority_wins_then_the_earliest_end_among_those_that_last(string items, string winner)
    {
        Fetch([.. items.Split(' ').Select((item, i) => Item("hidden", $"{i}", int.Parse(item.Split(':')[0], null), item.Split(':')[1]))]);

        Assert.Equal(winner, Best()?.TargetId);
        // Display points are compared with their case, so "Home" finds nothing.
        Assert.Null(_service.GetContentForDisplayPoint("Home", getBackendUpdate: true, CrmContentType.ALL));
    }

    [Fact]
    public void A_known_target_keeps_its_data_and_state_until_a_restart_brings_back_what_was_only_opened()
    {
        Fetch(Item("hidden", "a", priority: 2), Item("hidden", "b"));
        // Opening "a" takes it out of the choice, so the next Best is "b", as the request's body
        // below confirms.
        _service.Open(Best()!, "home");
        _service.Allow(Best()!, "home", getBackendUpdate: true, new AdditionalTrackingInformation(3, null));
        // The server now sends "a" with priority 9, but the service knows it as opened and does
        // not offer it again.
        Fetch(Item("hidden", "a", priority: 9));
        Assert.Null(Best());
        // The second tracking value is null and must be left out of the body. Single also checks
        // that only one such request was sent.
        Assert.Equal(
            """{"displayPoint":"home","targetId":"b","additionalInformation":{"buttonId":3}}""",
            Server.Requests.Single(request => request.Path.EndsWith("/allow", StringComparison.Ordinal)).Body);

        Start();
        Fetch(Item("hidden", "a", priority: 9));
        // Priority 2 shows that the data came from the cache and that the newer 9 did not replace
        // it.
        Assert.Equal(("a", 2), (Best()?.TargetId, Best()?.Priority));
    }

    /// <summary>
    /// The third row is well formed but has an old version. If it were read, "a" would be a known
    /// target and keep its priority 2, so the 9 proves that the file was dropped. The last row has
    /// nulls where entries are expected.
    /// </summary>
    [Theory]
    [InlineData("{ broken")]
    [InlineData("null")]
    [InlineData("""{"file-version":3,"hiddens":[{"data":{"targetId":"a","priority":2,"validFrom":"2020-01-01","validTo":"2099-01-01"}}]}""")]
    [InlineData("""{"hiddens":[null,{"data":null}],"screens":null}""")]
    public void A_cache_file_that_is_damaged_or_old_counts_as_empty(string json)
    {
        SafeFile.WriteText(CrmContentCache.CrmFilePath, json);
        // The constructor has made a service already, so a new one is needed to read the file.
        Start();
        Fetch(Item("hidden", "a", priority: 9));

        Assert.Equal(9, Best()?.Priority);
    }

    [Theory]
    [InlineData("/good", true)]
    [InlineData("/garbage", false)]
    [InlineData("/missing", false)]
    [InlineData(null, false)]
    public void An_interstitial_is_ready_only_with_its_picture_whose_file_goes_with_it(string? path, bool isReady)
    {
        var item = Item("interstitial", "a");
        // The row without a path points to a local file instead of the server, and the item must
        // not become ready through it.
        item["interstitial"]!["imageLocation"] = path == null ? "file:///etc/passwd" : Server.Address + path;
        Fetch(item);

        var file = Path.Combine(DataFolder.Path, CachedWebImage.FileNameOf(Server.Address + path));
        // The item is offered exactly when its picture's file exists.
        Assert.Equal((isReady, isReady), (Best() != null, File.Exists(file)));
        if (Best() is { } shown)
        {
            var picture = shown.Images[0].Image;
            // Dismissing deletes the file, but the loaded picture has to outlive it.
            _service.Dismiss(shown, "home", getBackendUpdate: false);
            Assert.True(picture.IsAlive(), "The card that is closing still shows the picture.");
        }

        Assert.False(File.Exists(file));
    }

    [Fact]
    public void A_screen_asks_again_for_a_picture_that_failed_before_its_other_one_came()
    {
        var release = new TaskCompletionSource();
        Server.FailNext("/good", Fault.Answers(500));
        Server.FailNext("/other", Fault.HoldUntil(release.Task));
        var item = Item("screen", "a");
        item["screen"]!["components"] =
            JArray.FromObject(new[] { "/good", "/other" }.Select(path => new { image = new { url = Server.Address + path } }));
        Server.Map("/core/api/crm/contents", _ => Answer.Text(200, $"[{item}]"));
        _service.GetContentUpdateFromCrmBackendModule();
        // The three requests are the contents and both pictures. Waiting for them makes sure that
        // "/good" was asked for while "/other" is still held back.
        Until(() => Server.Requests.Count == 3);
        release.SetResult();

        // The screen is offered only when both pictures are there, which takes a second request
        // for "/good".
        Until(() => _service.GetContentForDisplayPoint("home", getBackendUpdate: false, CrmContentType.CONTENT_TYPE_SCREEN) != null);
        Assert.All(Best()!.Images, image => Assert.NotNull(image.Image));
    }

    /// <summary>
    /// Colons, slashes, backslashes, question marks and angle brackets are dropped, and dots become
    /// underscores, so ".." cannot lead to a parent folder. In the second row the four dots give
    /// the four underscores.
    /// </summary>
    [Theory]
    [InlineData("a:b/c.d", "abc_d.png")]
    [InlineData(@"https://x/..\..\e?v=<1>", "httpsx____ev=1.png")]
    public void A_pictures_file_name_names_no_folder(string url, string name) => Assert.Equal(name, CachedWebImage.FileNameOf(url));

    [Fact]
    public void Elements_take_the_latest_campaign_in_plain_text_and_fall_back_to_the_translations_id()
    {
        var text = Element<CrmScreenTextElement>("t");
        var button = Element<CrmScreenButtonElement>("b");
        var unused = Element<CrmScreenTextElement>("u");
        // The JSON also has a component of another kind with a known id and a text whose id no
        // element has; neither may disturb the rest. "go" has no translation.
        var screen = JsonConvert.DeserializeObject<ScreenVO>("""
            {"targetId":"old","translations":{"de_DE":{"hello":"Hi {a}, {b}{a} {"}},"components":[
              {"text":{"id":"t","translation":"hello"}},{"enum":{"id":"t"}},{"text":{"id":"nobody"}},
              {"button":{"id":"b","title":{"translation":"go"}}}]}
            """)!;
        _service.LoadDataIntoScreenElements([text, button, unused], screen);
        // Loading twice checks that a click runs the latest target only, and runs it once.
        _service.LoadDataIntoScreenElements([text, button, unused], screen with { TargetId = "new" });
        button.ButtonWidget.Clicked.Raise();

        // Both placeholders are replaced wherever they occur, while the single brace at the end
        // stays as it is.
        Assert.Equal(("Hi A, BA {", false), (text.Get<Label>()!.Text, text.Get<Label>()!.HasTags));
        Assert.Equal(("go_de_DE", true, false), (button.Get<Label>()!.Text, button.SceneObject.ActiveSelf, unused.SceneObject.ActiveSelf));
        Assert.Equal(["new"], _executed);
    }

    private static T Element<T>(string id)
        where T : CRMScreenElementBase, new()
    {
        var element = new SceneObject(id, null, new Rectangle());
        // Tags are on at first, so that the test can see the service turn them off.
        element.Add(new Label { HasTags = true }).SceneObject.Add<Button>();
        return element.Add(new T { CrmId = id, Optional = true });
    }

    /// <summary>
    /// Wraps the data under its kind. The start lies in 2098, yet the tests expect the items at
    /// once, so a start in the future does not hold an item back.
    /// </summary>
    private static JObject Item(string kind, string targetId, int priority = 1, string year = "2099") => new()
    {
        [kind] = JObject.FromObject(
            new { targetId, priority, displayPoints = (string[])["home"], validFrom = "2098-01-01", validTo = $"{year}-01-01T00:00:00Z" }),
    };

    private void Start() => _service = new CoreCrmService(Locale.de_DE, new CrmNetwork(Server.Address, new NetworkHttp(), []), this, this);

    private IContentModel? Best() => _service.GetContentForDisplayPoint("home", getBackendUpdate: true, CrmContentType.ALL);

    /// <summary>
    /// Replaces the earlier answer of the same address, so each call stands for a new state of the
    /// server.
    /// </summary>
    private void Fetch(params JObject[] items)
    {
        Server.Map("/core/api/crm/contents", _ => Answer.Text(200, JsonConvert.SerializeObject(items)));
        _service.GetContentUpdateFromCrmBackendModule();
        Pass(0);
        Pass(0);
    }
}
