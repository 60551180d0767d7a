namespace Pallmere.Game.Ui;

/// <summary>The popups and screens with which the game tells of trouble.</summary>
public interface ISystemPopupService : IBaseService
{
    /// <summary>At most one until the game restarts.</summary>
    void OpenErrorScreen(string message, string stacktrace, ErrorSource errorSource, string locaKey = "");

    void RestartAfterError();

    /// <summary>The back key doesn't close it if something follows from a button.</summary>
    void OpenGenericPopup(GenericPopupViewData data);
    void OpenGenericPopupWithHeader(GenericPopupViewData data);

    /// <summary>A text with an OK button.</summary>
    void OpenNoticePopup(string bodyLocaKey);
    void OpenNoConnectivityDialog(Action retryAction);

    /// <summary>Closes the generic popup, whatever it shows.</summary>
    void CloseNoConnectivityDialog();
    void OpenReferredFromWrongMarketPopup();
    void OpenCredentialsInvalidPopup(Action retryAction, Action resetAction);

    void OpenLoginUnreadablePopup(Action retryAction, Action newFarmAction);
    void OpenFarmUnusablePopup(Action retryAction, Action newFarmAction);
    void OpenLinkAccountErrorPopup(Action retryAction, Action cancelAction);
    void OpenMasterTokenFailedErrorPopup(Action retryAction);
    void OpenSessionInvalidErrorPopup(Action retryAction);
    void OpenAuthenticateSessionFailedErrorPopup(Action retryAction);
    void OpenServerUnreachablePopup(Action retryAction);
    void OpenServiceUnavailableErrorPopup(Action retryAction);
    void OpenAccountAlreadyConnectedPopup(Action? closeAction);

    void OpenRetryScreen();
    void CloseRetryScreen();
    void OpenVersionIncompatibleDialog();
    void OpenSwitchAccountPopup(RespPlayerDetails local, RespPlayerDetails remote, Action? switchAction, Action? cancelAction);
    void OpenAccountBannedPopup(string reason, TimeSpan? timeLeft);
    void ShowOfflineIndicator();
    void HideOfflineIndicator();

    /// <summary>The back key closes it, and does nothing else.</summary>
    bool IsViewAClosablePopUp(UiViewType viewType);

    /// <summary>The back key does nothing while it is open, unless it is a mere notice.</summary>
    bool IsViewANonClosablePopUp(UiViewType viewType);
}

public enum ErrorSource
{
    Client = 0,
    GameServer = 1,
}
