/*
 * Checks what the marketing services write to their journal, how invitation links are built and
 * read, and how the answer to the tracking prompt is passed on. Both SDK managers write to one
 * MarketingJournal, whose file Lines reads back in a form easy to compare. The journal asks
 * _isAllowed through a callback, so a test can allow or forbid writing midway. Resolve takes the
 * way back, from an incoming link to the DeepLink made of it.
 */
namespace Pallmere.Game.Tests;

public sealed class MarketingTests : ServiceStage
{
    private readonly MarketingJournal _journal;
    private readonly AttributionSdkManager _attribution;
    private bool _isAllowed = true;

    public MarketingTests()
    {
        _journal = new MarketingJournal(() => _isAllowed) { LongestFile = 2000 };
        _attribution = new AttributionSdkManager(_journal, new("the-key", "the-secret", "invite.pallmere.example"));
    }

    /// <summary>
    /// Drops the part before the first space of each line and keeps later spaces. Double quotes
    /// become single ones, so the expected lines need no escaping.
    /// </summary>
    private static string[] Lines =>
        [.. File.ReadAllLines(MarketingJournal.FilePath).Select(static line => line.Split(' ', 2)[1].Replace('"', '\''))];

    [Fact]
    public void The_journal_keeps_no_secret_and_nothing_that_was_said_while_it_was_not_allowed_or_stopped()
    {
        _isAllowed = false;
        _attribution.TrackTutorialFinished();
        _isAllowed = true;
        _attribution.SetEnabled(false);
        _attribution.TrackGuestRegistration();
        _attribution.SetEnabled(true);
        _attribution.TrackPurchase(1.99, "EUR");

        // The finished tutorial fell in the time without permission and the guest registration in
        // the time when attribution was switched off. Neither is made up for later, so only the
        // purchase follows.
        Assert.Equal(["attribution initialize []", "attribution revenue ['purchase','EUR',1.99]"], Lines[2..]);
    }

    [Fact]
    public void The_journal_does_not_grow_without_end()
    {
        for (var i = 0; i < 200; i++)
            _attribution.TrackTutorialFinished();
        // All journal files count together. With a limit of 2000 for one file, the sum may reach
        // about two full files, however many events are written.
        Assert.InRange(Directory.GetFiles(DataFolder.Path, "marketing-journal*").Sum(static path => new FileInfo(path).Length), 2000, 4400);
    }

    [Fact]
    public void Attribution_counts_its_facts_and_knows_only_five_retention_keys_while_analytics_takes_any()
    {
        // The key "4" is unknown to attribution and leaves no line there, while analytics wraps
        // whatever it gets, even "retention_3d". A missing ad impression writes nothing in either.
        // Energy and tutorial events carry a running count, and the retention event carries the
        // user built from market and account.
        IMarketingSDKManager[] managers = [_attribution, new AnalyticsSdkManager(_journal)];
        _attribution.TrackEnergyChange(10, 0, "Energy", "Home", []);
        _attribution.TrackTutorialStep("merge-summary-2", []);
        foreach (var manager in managers)
        {
            manager.SetAccountInfo("7", "en");
            manager.TrackRetention("4");
            manager.TrackRetention("retention_3d");
            manager.TrackAdImpression(null);
        }

        Assert.Equal(
            [
                "attribution event ['energy-spent',{'event_data':{'energy_total':10,'energy_change':0,'energy_type':'Energy','stage_name':'Home'},"
                    + "'context':{'session_tracking_count':'1'}}]",
                "attribution event ['tutorial-end',{'event_data':{},'context':{'session_tracking_count':'2'}}]",
                "attribution user ['qyv_en_7']",
                "attribution event ['retention_3d',{'user':'qyv_en_7'}]",
                "analytics event ['retention_4d',{}]",
                "analytics event ['retention_retention_3dd',{}]",
            ],
            Lines[3..]);
    }

    /// <summary>
    /// The passthrough is URL-encoded JSON in which the account is a number without quotes. The
    /// space becomes a plus and the ampersand %26, so that it cannot end the parameter. Without
    /// account and market an empty object is sent, which reads back as account 0.
    /// </summary>
    [Theory]
    [InlineData("123", "x y&z", "%7B%22referringAccountId%22%3A123%2C%22market%22%3A%22x+y%26z%22%7D", 123)]
    [InlineData(null, null, "%7B%7D", 0)]
    public void An_invitation_brings_its_account_and_market_to_the_friend(string? account, string? market, string passthrough, int referrer)
    {
        Assert.Equal(
            "https://invite.pallmere.example/E1kuy/uvm7?_dl=dozudevezovadov%3A%2F%2Fdeeplink.registration&_smtype=3&_p=" + passthrough,
            _attribution.GenerateFriendReferralLink(account, market));
        var link = Resolve(passthrough);
        Assert.Equal((referrer, market), (link.FriendReferral, link.Market));
    }

    /// <summary>
    /// Besides nothing at all, these are an encoded array instead of an object and an account
    /// number beyond the range of an int. They give null, unlike the empty object, which gives 0.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("%5B1%5D")]
    [InlineData("{\"referringAccountId\":99999999999}")]
    public void A_link_without_a_readable_invitation_names_nobody(string? passthrough) =>
        Assert.Equal((null, null), (Resolve(passthrough).FriendReferral, Resolve(passthrough).Market));

    [Theory]
    [InlineData(ATTrackingAuthorizationStatus.Authorized, TrackingTransparencyAction.Accept)]
    [InlineData(ATTrackingAuthorizationStatus.Restricted, TrackingTransparencyAction.Suppressed)]
    [InlineData(ATTrackingAuthorizationStatus.NotDetermined, null)]
    public void The_answer_to_the_systems_prompt_is_told_a_moment_later(
        ATTrackingAuthorizationStatus status, TrackingTransparencyAction? told)
    {
        var prompt = new AppTrackingTransparencyService { MessageHub = Hub };
        var answers = Heard<TrackingAuthorizationEvent>();
        var isClosed = false;
        prompt.RequestTrackingAuthorization(() => isClosed = true);
        prompt.OnTrackingAuthorizationRequested(status);
        // The prompt counts as closed at once, but the message has to wait for a later frame.
        Assert.Equal((true, 0), (isClosed, answers.Count));
        Pass(0.1);
        // The cast to a nullable type makes an empty list yield null. Without it SingleOrDefault
        // would return the enum's zero value, which could pass for a real answer.
        Assert.Equal(told, answers.Select(static answer => (TrackingTransparencyAction?)answer.Action).SingleOrDefault());
    }

    private DeepLink Resolve(string? passthrough)
    {
        DeepLink? link = null;
        _attribution.SetDeepLinkResponse(resolved => link = resolved);
        // Calls the handler as an arriving link would. The callback above runs inside this call,
        // so the link is there when the method returns.
        _journal.LinkHandler!.OnLinkResolved("link", passthrough, isDeferred: false);
        return link!;
    }
}
