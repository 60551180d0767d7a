namespace Pallmere.Game.Server;

// This part tells the player about work that the server doesn't have: while it waits, before the window closes, and when it is lost.
public sealed partial class NetworkStateMachine
{
    /// <summary>The seconds after which a batch must have been delivered, unless the connection is lost.</summary>
    private const float UsualDelivery = 5;

    /// <summary>The login with which the farm was loaded. Work on the farm can't be sent with another one.</summary>
    private SessionInfo? _farmLogin;

    private bool _isDeliveryLate;
    private bool _isAskedAboutClosing;

    public bool TryDeliverWork()
    {
        // Another account has nothing to do with the work.
        if (_farmLogin == null || _farmLogin != NetworkService.SessionInfo)
            return true;
        NetworkZoneActionQueueState.DeliverLastBatches();
        return !ZoneActionQueueService.HasQueuedZoneActionBatch();
    }

    private void SetupDeliveryWatch(IStateChartEditor editor)
    {
        var idle = editor.State("NothingToDeliver");
        var delivering = editor.State("Delivering");
        var late = editor.State("DeliveryIsLate");
        var next = editor.Choice("HasMoreToDeliverChoice", ZoneActionQueueService.HasQueuedZoneActionBatch, ifSo: delivering, ifNot: idle);

        editor.Initial().Transition().Target(next);
        idle.Entry(() => _isAskedAboutClosing = false);
        idle.On<ZoneActionBatchQueuedEvent>().Target(next);
        delivering.TransitionDelayed(late, UsualDelivery);
        late.Entry(() => _isDeliveryLate = true);
        late.Entry(SystemPopupService.ShowOfflineIndicator);
        late.EventEffect<ZoneActionOfflineTimeOutEvent>(_ => TellOfOutage());
        late.Exit(() => _isDeliveryLate = false);
        late.Exit(SystemPopupService.HideOfflineIndicator);
        foreach (var waiting in new[] { delivering, late })
        {
            waiting.On<ZoneActionPersistedEvent>().Target(next);
            waiting.On<ZoneActionSendingLogicFailedEvent>().Target(idle);
        }
    }

    /// <summary>
    /// Keeps the player from doing much more that would be lost with the connection. It takes no other message's place, because it comes again
    /// after the next try.
    /// </summary>
    private void TellOfOutage()
    {
        if (UiService.IsUiOpen(SystemPopupService.IsViewANonClosablePopUp))
            return;
        SystemPopupService.OpenGenericPopup(new GenericPopupViewData(
            null, "ui.save.movesWait", "ui.GenericNotifications.retryButtonText", null, NetworkZoneActionQueueState.TryAtOnce,
            IsSettled: () => !_isDeliveryLate));
    }

    /// <summary>Asks the player before work is lost. Closing the window once more ends the program in any case.</summary>
    private bool MayClose()
    {
        if (_isAskedAboutClosing)
            return true;
        var unsaved = ZoneActionFilePersistenceService.TrySave();
        if (unsaved == null && !IsWorkLeft())
            return true;
        _isAskedAboutClosing = true;
        SystemPopupService.OpenGenericPopup(new GenericPopupViewData(
            null, unsaved ?? "ui.exitGame.undelivered", "ui.exitGame.stay", "ui.exitGame.quit", () => _isAskedAboutClosing = false, GameHost.Quit,
            IsSettled: () => unsaved == null && !ZoneActionQueueService.HasQueuedZoneActionBatch()));
        return false;

        bool IsWorkLeft()
        {
            if (_farmLogin == null || NetworkInfoService.IsOfflineMode())
                return false;
            // The latest moves may not have been sent yet.
            if (!_isDeliveryLate)
                NetworkZoneActionQueueState.DeliverLastBatches();
            return ZoneActionQueueService.HasQueuedZoneActionBatch();
        }
    }

    /// <summary>Sends what can be sent within a few seconds before the farm is loaded again. What isn't, may be lost.</summary>
    private bool DeliverBeforeRestart<T>(T reason)
    {
        TryDeliverWork();
        return true;
    }

    private void RememberFarmLogin()
    {
        if (NetworkService.SessionInfo?.AccountId != _farmLogin?.AccountId)
            ZoneActionQueueService.TakeLoss();
        _farmLogin = NetworkService.SessionInfo;
    }

    private void TellOfLoss()
    {
        if (ZoneActionQueueService.TakeLoss())
            SystemPopupService.OpenNoticePopup("ui.save.movesLost");
    }
}
