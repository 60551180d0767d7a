/*
 * Drives VideoAdsService through the course of a rewarded video and checks the order of what the
 * player and the log get to see. The services around it are stubs whose answers depend on two
 * flags, and events on the hub play the part of the ad provider. Whatever happens is written to
 * one list of words, the story, which is compared as a whole. A separate test checks where the
 * balloon's chest may land.
 */
using Modules.ZoneSimulation.Actions.VideoAds;

namespace Pallmere.Game.Tests;

public sealed class VideoAdsServiceTests : ServiceStage
{
    private readonly VideoAdsService _service;
    /// <summary>
    /// Holds events, logged errors and payments in one list, so that their order is tested too and
    /// not just their number.
    /// </summary>
    private readonly List<string> _story = [];
    /// <summary>
    /// The stubs read this flag and the next at each call, so a step can change the answer after
    /// the service has started.
    /// </summary>
    private bool _isLoaded = true;
    private bool _isQueueBusy;

    public VideoAdsServiceTests()
    {
        var videos = Answers.Of<IZoneVideoAdsInfo>(
            ("GetCurrentAdWatchId", _ => 1), ("GetPlacementTypeName", _ => "balloon"), ("GetLastAdWatchedTime", _ => DateTime.UnixEpoch),
            ("GetWatchedAdsInCycle", _ => 0));
        // LogNonFatal writes its first argument to the story, which is how error names such as
        // InvalidVideoAdRequest appear there. Plain log calls are dropped.
        _service = new VideoAdsService
        {
            MessageHub = Hub, TimeService = Clock, OverlayViewType = null!,
            InfoService = new InfoService { Player = Answers.Of<IZonePlayerInfo>(("VideoAdsInfo", _ => videos)) },
            CrashtrackingLogService = Answers.Of<ICrashtrackingLogService>(("Log", _ => null), ("LogNonFatal", args => Tell($"{args[0]}"))),
            Mediator = Answers.Of<IVideoAdsMediatorService>(
                ("IsInitialized", _ => true), ("IsRewardedVideoAdAvailable", _ => _isLoaded), ("LoadVideoAd", _ => null),
                ("SetServerParameters", _ => null)),
            ConsentManagementService = Answers.Of<IConsentManagementService>(("HasConsent", _ => true)),
            AnrWatchService = Answers.Of<IAnrWatchService>(("SetAdvertisementRunningStatus", _ => null)),
            ZoneActionQueueService = Answers.Of<IZoneActionQueueService>(
                ("CreateBatchFromBuffer", _ => null), ("HasQueuedZoneActionBatch", _ => _isQueueBusy)),
            NetworkService = Answers.Of<INetworkService>(("PermanentlyOffline", _ => false)),
        };
        Hub.Subscribe<MediationShowRewardedVideoAdEvent>(_ => Tell("shown"), this);
        Hub.Subscribe<ZoneVideoAdErrorAction>(error => Tell($"error{error.ErrorCode}"), this);
        Hub.Subscribe<VideoAdAndLoadingOverlayClosedEvent>(closed => Tell(closed.SuccessfulWatch ? "watched" : "left"), this);
        _service.Start();
    }

    /// <summary>
    /// A reward that comes before the close is paid after it. One that comes late is paid with a
    /// log entry, and a second one is ignored. A request made before the video is loaded, or while
    /// the action queue is busy, waits for the matching event; an error or an abort ends that wait.
    /// Persisted actions alone do not show the video as long as the queue still reports a batch.
    /// </summary>
    [Theory]
    [InlineData("ask reward close", "shown watched paid")]
    [InlineData("ask close", "shown left")]
    [InlineData("ask close reward reward", "shown left VideoRewardGivenComingInLate paid")]
    [InlineData("ask reward fail", "shown error7 left")]
    [InlineData("ask ask reward close", "shown InvalidVideoAdRequest watched paid")]
    [InlineData("ask close ask", "shown left VideoAdPlayedNewlyWithoutCollectedPreviousReward shown")]
    [InlineData("unload ask fail", "")]
    [InlineData("unload ask load", "shown")]
    [InlineData("unload ask abort load", "left")]
    [InlineData("queue ask persist", "")]
    [InlineData("queue ask drain persist", "shown")]
    [InlineData("ask stop reward", "shown left")]
    public void A_video_is_shown_when_all_is_ready_and_paid_at_most_once(string steps, string story)
    {
        // Each word of a case stands for one step. Steps that only set a flag tell the service
        // nothing; "load" also publishes the change, while "drain" needs a "persist" after it to
        // be noticed.
        var actions = new Dictionary<string, Action>
        {
            ["ask"] = () => _service.ShowRewardedVideoAd(EntityIdConstants.VideoAdBalloon, () => Tell("paid")),
            ["reward"] = () => Hub.Publish(new VideoAdRewardedEvent()),
            ["close"] = () => Hub.Publish(new VideoAdClosedEvent()),
            ["fail"] = () => Hub.Publish(new VideoAdErrorOccuredEvent(7)),
            ["unload"] = () => _isLoaded = false,
            ["load"] = () => Hub.Publish(new VideoAdLoadingStatusChangedEvent(_isLoaded = true)),
            ["queue"] = () => _isQueueBusy = true,
            ["drain"] = () => _isQueueBusy = false,
            ["persist"] = () => Hub.Publish(new ZoneActionPersistedEvent()),
            ["abort"] = _service.AbortWaitingForVideoAd,
            ["stop"] = _service.Stop,
        };
        foreach (var step in steps.Split(' '))
            actions[step]();

        Assert.Equal(story, string.Join(' ', _story));
    }

    /// <summary>
    /// Find refuses (26, 20), which is as far from the farmer as (20, 26), so the first answer has
    /// to be on the other axis. With free cells only from x = 35 on, 15 cells away, one is still
    /// found; beyond that the search gives up and returns null.
    /// </summary>
    [Fact]
    public void The_balloon_lands_on_the_nearest_free_cells_outside_the_farmers_square()
    {
        Assert.Equal(new Cell(20, 26), Find(_ => true));
        Assert.Equal(new Cell(12, 20), Find(cell => cell.X < 20 && cell.Y == 20));
        Assert.Equal(new Cell(35, 20), Find(cell => cell.X >= 35));
        Assert.Null(Find(cell => cell.X > 35));

        static Cell? Find(Func<Cell, bool> isFree) =>
            VideoAdChestService.FindGridCellForChest(new Cell(20, 20), 3, 3, cell => cell != new Cell(26, 20) && isFree(cell));
    }

    /// <summary>
    /// Returns null so that it can also serve as the answer of a stub.
    /// </summary>
    private object? Tell(string step)
    {
        _story.Add(step);
        return null;
    }
}
