/*
 * Fills the popup from a BanViewData, whose BanDurationTimeLeft selects the headline: null shows
 * BannedHeadline without a timer, a value shows the temporary one and starts a countdown. The
 * countdown ends in a RestartGameAction, to which the view itself subscribes on opening, so that
 * any restart also closes it. Closing stops the timer and removes the task.
 */
namespace Pallmere.Game.Player;

/// <summary>Tells the player why the account is banned, and for how long. At the end of that time the game restarts by itself.</summary>
public sealed class BanPopupView : GameUiView
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public UrlConfig UrlConfig = null!;

    [UiRef] public SceneObject BannedHeadline = null!;
    [UiRef] public SceneObject TemporaryBannedHeadline = null!;
    [UiRef] public Label BanReasonText = null!;
    [UiRef] public TimerWithColor BanDurationLeft = null!;
    [UiRef] public Label AccountIdText = null!;
    [UiRef] public Button SupportButton = null!;

    private TimedTask _temporaryBanElapsedTask;

    public override void SetInitialData(IUiData? data)
    {
        if (data is not BanViewData ban)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Visual, $"UiData '{data}' needs to be of type {typeof(BanViewData)}");
            // Without the right data there is nothing to show, so the popup closes before any
            // label is written.
            Close();
            return;
        }

        BannedHeadline.ActiveSelf = ban.BanDurationTimeLeft == null;
        TemporaryBannedHeadline.ActiveSelf = BanDurationLeft.SceneObject.ActiveSelf = ban.BanDurationTimeLeft != null;
        BanReasonText.Text = ban.BanReason;
        BanReasonText.SceneObject.ActiveSelf = ban.BanReason != "";

        // A banned player has no session, so only the game's general address of the support can be used.
        SupportButton.SceneObject.ActiveSelf = UrlConfig.GeneralSupportFormat != "";
        // Without a session the id stored on the device is used. If there is neither, the label
        // isn't written.
        if ((NetworkService.SessionInfo?.AccountId ?? NetworkService.GetLocalPersistedAccountId()) is { } account)
            AccountIdText.Text = Loca.GetText("ui.system.accountInfo", NetworkService.GetLocalPersistedMarketAndWorldId(), account);
        if (ban.BanDurationTimeLeft is { } left)
            CountDownTo(TimeService.GetDateTimeNow() + left);
    }

    protected override void OnLoaded() =>
        SupportButton.Clicked.Add(SystemPopupService.OpenSupportPage);

    protected override void OnOpeningView() => MessageHub.Subscribe<RestartGameAction>(_ => Close(), this);

    protected override void OnClosingView()
    {
        BanDurationLeft.StopTimerUpdate();
        // Otherwise the task would still restart the game after the popup has closed.
        TimedTaskService.RemoveTask(ref _temporaryBanElapsedTask);
    }

    /// <summary>
    /// Takes a fixed end instead of a duration, so that the timer and the task count towards the
    /// same moment.
    /// </summary>
    private void CountDownTo(DateTime end)
    {
        BanDurationLeft.StartTimerUpdate(() => end - TimeService.GetDateTimeNow());
        // The extra second puts the restart after the end of the countdown: with 60 seconds left,
        // the timer reaches zero at 60 and the task is due at 61.
        _temporaryBanElapsedTask = TimedTaskService.AddTask(end.AddSeconds(1), _ => MessageHub.Publish(new RestartGameAction()));
    }
}
