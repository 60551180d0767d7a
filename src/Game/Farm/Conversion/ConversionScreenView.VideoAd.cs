/*
 * Offers a rewarded video for the building and pays out its reward. UpdateVideoAdsElements chooses
 * between the watch button and a countdown, and runs when the screen state is entered and when the
 * pause between two videos ends. The button leads the chart into the watching state, from where an
 * error or an aborted video returns to the screen and a watched one goes on to the rewards and the
 * closed state.
 */
namespace Pallmere.Game.Farm;

public sealed partial class ConversionScreenView
{
    [Install] public IVideoAdsService VideoAdsService = null!;

    [UiRef] public Button WatchVideoAdButton = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label RewardAmount = null!;
    [UiRef] public SceneObject CooldownTimerRect = null!;
    [UiRef] public CountdownView CooldownTimer = null!;

    private readonly IStateChartEvent _watchVideoAdRequestedEvent = StateChartFactory.CreateEvent("WatchVideoAdRequestedEvent");
    private readonly IStateChartEvent _videoAdWatchedEvent = StateChartFactory.CreateEvent("VideoAdWatchedEvent");

    private IZoneVideoAdsPlacementInfo Placements => InfoService.Player.VideoAdsPlacementInfo;

    private void SetupVideoAdStates(IStateChartEditor editor, IStateChartStateEditor screen, IStateChartStateEditor closed)
    {
        var watching = editor.State("WatchVideoAdState");
        var rewarding = editor.State("StoreRewardsInMainHud");

        screen.EventDelayed<ZoneProcessFinishedEvent>(IsEndOfVideoPause).Effect(UpdateVideoAdsElements);
        screen.Event(_watchVideoAdRequestedEvent).Target(watching);

        watching.Entry(StartWatchVideoAd);
        // Going back to the screen state runs its entry effects again, so the button and the
        // countdown match what is available after the failure.
        watching.On<ZoneVideoAdErrorOccuredEvent>().Target(screen);
        watching.On<VideoAdAndLoadingOverlayClosedEvent>(overlay => !overlay.SuccessfulWatch).Target(screen);
        watching.Event(_videoAdWatchedEvent).Target(rewarding);
        // The screen state is left while the video runs, so its own reaction to closing doesn't
        // apply and has to be repeated here.
        watching.Event(ScreenClosedEvent).Target(closed);

        // The rewards are stored a moment later, because this closes the screen, which triggers the chart.
        rewarding.Entry(() => TickProvider.TriggerDelayed(StoreVideoAdRewards));
        // The chart is already in the closed state when the rewards are stored, and that state has
        // no transition for ScreenClosedEvent.
        rewarding.Transition().Target(closed);
    }

    private bool IsVideoOffered() =>
        Placements.IsVideoAdsFeatureUnlockedAndEnabled(Key.ConversionBuildingVideoAdsFeature)
            && Placements.HasVideoAdPlacement(BuildingId);

    private bool IsEndOfVideoPause(ZoneProcessFinishedEvent finished) =>
        IsVideoOffered() && InfoService.Player.VideoAdsInfo.IsTimerOf(BuildingId, finished.ProcessId);

    private void UpdateVideoAdsElements()
    {
        var isOffered = IsVideoOffered();
        var isAvailable = isOffered && Placements.HasAvailableVideoAd(BuildingId, Now);
        WatchVideoAdButton.SceneObject.ActiveSelf = isAvailable;
        // An available video shows the button, an offered one that isn't available yet shows the
        // countdown, and without an offer both are hidden.
        CooldownTimerRect.ActiveSelf = isOffered && !isAvailable;
        DropTargetProgress.NotifyValueChanged();
        // The button has room for one reward, so the first of the list is taken.
        if (isAvailable && Placements.GetNextVideoAdWatchRewards(BuildingId, Now, usePeekRandom: true) is [var reward, ..])
        {
            RewardIcon.ZoneType = reward.ZoneType;
            RewardAmount.Text = $"{reward.Value}";
        }
        else if (isOffered)
        {
            // The service returns a remaining time, which is added to the current time because the
            // countdown takes its end.
            CooldownTimer.StartUpdate(Now + InfoService.Player.VideoAdsInfo.GetTimeToNextPossibleAdWatch(BuildingId, Now));
        }
    }

    private void StartWatchVideoAd() =>
        VideoAdsService.ShowRewardedVideoAd(BuildingId, () => Statemachine.TriggerDelayed(_videoAdWatchedEvent));

    private void StoreVideoAdRewards()
    {
        VideoAdsService.ClaimWatchReward(BuildingId);
        if (Placements.IsVideoAdsServerConfirmationEnabled())
            CloseView();
        else
            CloseByItself();
    }
}
