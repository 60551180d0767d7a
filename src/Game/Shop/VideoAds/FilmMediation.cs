/*
 * Plays an in-game film in the role of a rewarded video and gives the listener the matching calls.
 * Loading, showing and ending all go through Answer, which queues them on the main thread, so the
 * results come after the call has returned. Loading makes a video available and showing uses it
 * up. FilmView reports its end through the callback that it was given.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Shop;

/// <summary>Shows a film from the game instead of an advertisement. It needs no network and earns nothing.</summary>
public sealed class FilmMediation : ConfiguredAsset, IAdMediation
{
    private const string Network = "pallmere";

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    private string _userId = "";
    private Dictionary<string, string> _serverParameters = [];
    private bool _isPaused;

    public required UiViewType FilmViewType { get; init; }

    public string Title => $"Village film {ApplicationHelper.Version}";

    public string AdvertiserId => "";

    public bool IsRewardedVideoAvailable { get; private set; }

    /// <summary>The listener. Replacing it ends the film that was started for it.</summary>
    public IAdMediationListener? Listener
    {
        get;
        set
        {
            // A film that is closed here reports neither a reward nor a closing, because closing
            // the view doesn't call End. The new listener must load a video before one is
            // available.
            field = value;
            IsRewardedVideoAvailable = false;
            _isPaused = false;
            UiService.CloseUi(FilmViewType);
        }
    }

    public void Initialize(AdMediationSettings settings) => _userId = settings.UserId;

    /// <summary>
    /// The copy keeps later changes by the caller out of the request that End sends.
    /// </summary>
    public void SetServerParameters(IReadOnlyDictionary<string, string> parameters) => _serverParameters = parameters.ToDictionary();

    public void OnApplicationPause(bool isPaused) => _isPaused = isPaused;

    public void LoadRewardedVideo() => Answer(listener =>
    {
        IsRewardedVideoAvailable = true;
        listener.OnAvailable(Network);
    });

    public void ShowRewardedVideo(string placementName) => Answer(listener =>
    {
        IsRewardedVideoAvailable = false;
        // The pause flag is passed as a function, because the view asks for it again in each
        // update.
        UiService.OpenUi(FilmViewType, new FilmView.UiData(() => _isPaused, wasWatched => End(placementName, wasWatched)));
        listener.OnOpened(Network);
        listener.OnImpressionDataReady(new MediationImpressionData(Network, Placement: placementName));
    });

    private void End(string placementName, bool wasWatched) => Answer(listener =>
    {
        if (wasWatched)
        {
            // Session and flag decide only whether the server is told too; the listener gets its
            // reward either way, and before OnClosed.
            if (NetworkService.SessionInfo != null && FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.VIDEO_ADS_S2S_VERIFICATION))
            {
                NetworkService.CheatSendVideoAdCallbackRequest(
                    [new("userId", _userId), new("placementName", placementName)], _serverParameters);
            }

            listener.OnRewarded(placementName);
        }

        listener.OnClosed();
    });

    /// <summary>
    /// The listener is read when the queued call runs. If it is null by then, the whole step is
    /// dropped, so no film opens.
    /// </summary>
    private void Answer(Action<IAdMediationListener> answer) => MainThreadQueueService.QueueOnMainThread(() =>
    {
        if (Listener != null)
            answer(Listener);
    });
}
