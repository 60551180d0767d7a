/*
 * The cancel button is controlled by a single timed task. Opening the screen starts a long or a
 * short wait, a loaded video starts a new short one, and the start, reward or end of the video
 * cancels the wait and hides the button. The screen closes itself only when
 * CloseVideoAdOverlayScreenEvent arrives.
 */
namespace Pallmere.Game.Shop;

/// <summary>Covers the game while a video is loading and playing. If loading takes long, it shows a button to cancel.</summary>
public sealed class VideoAdOverlayView : GameUiView, IBackKeyHandler
{
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IVideoAdsService VideoAdsService = null!;

    [UiRef] public Button AbortButton = null!;
    [UiRef] public SceneObject ConnectionLostLabel = null!;
    [UiRef] public SceneObject FirstAdAfterConsentMessage = null!;

    public float TimeToAbortButtonShow = 5;
    public float FirstTimeAfterConsentToAbortButtonShow = 45;

    private TimedTask _showAbortButtonTask;

    public override void SetInitialData(IUiData? data)
    {
        MessageHub.Subscribe<VideoAdOpenedEvent>(_ => HideAbortButton(), this);
        // A film that is available at once has already started when this screen opens. The button is hidden here too, so that it doesn't
        // appear when the film ends.
        MessageHub.Subscribe<VideoAdRewardedEvent>(_ => HideAbortButton(), this);
        MessageHub.Subscribe<VideoAdClosedEvent>(_ => HideAbortButton(), this);
        MessageHub.Subscribe<CloseVideoAdOverlayScreenEvent>(_ => CloseView(), this);
        MessageHub.Subscribe<VideoAdLoadingStatusChangedEvent>(OnLoadingStatusChanged, this);
        // False if the data is null or of another type, so the short wait applies by default.
        var isFirst = FirstAdAfterConsentMessage.ActiveSelf = data is UiData { IsFirstAdAfterConsent: true };
        ShowAbortButtonIn(isFirst ? FirstTimeAfterConsentToAbortButtonShow : TimeToAbortButtonShow, isConnectionLost: true);
    }

    public void OnBackKey()
    {
        // The back key does the same as the button, and nothing while the button is hidden.
        if (AbortButton.SceneObject.ActiveSelf)
            AbortButton.Click();
    }

    protected override void OnLoaded() => AbortButton.Clicked.Add(VideoAdsService.AbortWaitingForVideoAd);

    /// <summary>
    /// A task that is still pending would otherwise change the closed view.
    /// </summary>
    protected override void OnClosingView() => TimedTaskService.RemoveTask(ref _showAbortButtonTask);

    private void OnLoadingStatusChanged(VideoAdLoadingStatusChangedEvent status)
    {
        // Replaces the current wait. If the first video after the consent has loaded after 10
        // seconds, the button is due at 15 seconds instead of 45, and without the text about the
        // lost connection.
        if (status.VideoAdAvailable && IsOpen)
            ShowAbortButtonIn(TimeToAbortButtonShow, isConnectionLost: false);
    }

    private void HideAbortButton()
    {
        // Hiding alone isn't enough, since a pending task would show the button again.
        TimedTaskService.RemoveTask(ref _showAbortButtonTask);
        AbortButton.SceneObject.ActiveSelf = ConnectionLostLabel.ActiveSelf = false;
    }

    private void ShowAbortButtonIn(float seconds, bool isConnectionLost)
    {
        HideAbortButton();
        _showAbortButtonTask = TimedTaskService.AddTask(seconds, _ =>
        {
            AbortButton.SceneObject.ActiveSelf = true;
            ConnectionLostLabel.ActiveSelf = isConnectionLost;
            // Only ever hides the message: if the connection counts as lost it goes away,
            // otherwise it stays as it is.
            FirstAdAfterConsentMessage.ActiveSelf &= !isConnectionLost;
        });
    }

    public readonly record struct UiData(bool IsFirstAdAfterConsent) : IUiData;
}
