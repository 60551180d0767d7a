namespace Pallmere.Game.Ui;

/// <summary>Opens the popups and screens that tell the player about problems.</summary>
public interface ISystemPopupService : IBaseService
{
    /// <summary>Opens the error screen. Until the game is restarted, there is at most one.</summary>
    void OpenErrorScreen(string message, string stacktrace, ErrorSource errorSource, string locaKey = "");

    void RestartAfterError();

    /// <summary>Opens a popup. If one of its buttons does something, the back key doesn't close it.</summary>
    void OpenGenericPopup(GenericPopupViewData data);
    void OpenGenericPopupWithHeader(GenericPopupViewData data);

    /// <summary>Opens a popup with a text and an OK button.</summary>
    void OpenNoticePopup(string bodyLocaKey);
    void OpenNoConnectivityDialog(Action retryAction);

    /// <summary>Closes the popup, whatever it shows.</summary>
    void CloseNoConnectivityDialog();
    void OpenReferredFromWrongMarketPopup();
    void OpenCredentialsInvalidPopup(Action retryAction, Action resetAction);

    void OpenLoginUnreadablePopup(Action retryAction, Action newFarmAction);
    void OpenFarmUnusablePopup(Action retryAction, Action newFarmAction);
    void OpenPreviousFarmPopup(Action goBackAction, Action retryAction);

    /// <summary>Says why the save can't be opened.</summary>
    void OpenSaveUnreadablePopup(string bodyLocaKey, Action retryAction);
    void OpenLinkAccountErrorPopup(Action retryAction, Action cancelAction);
    void OpenMasterTokenFailedErrorPopup(Action retryAction);
    void OpenSessionInvalidErrorPopup(Action retryAction);
    void OpenAuthenticateSessionFailedErrorPopup(Action retryAction);
    void OpenServerUnreachablePopup(Action retryAction);
    void OpenServiceUnavailableErrorPopup(Action retryAction);
    void OpenAccountAlreadyConnectedPopup(Action? closeAction);

    /// <summary>Opens the support's web page, or tells the player that there is none at the moment.</summary>
    void OpenSupportPage();

    /// <summary>Opens the web page where players see and delete their data, or tells the player that there is none at the moment.</summary>
    void OpenDataPage();

    void OpenRetryScreen();
    void CloseRetryScreen();
    void OpenVersionIncompatibleDialog();
    void OpenSwitchAccountPopup(RespPlayerDetails local, RespPlayerDetails remote, Action? switchAction, Action? cancelAction);
    void OpenAccountBannedPopup(string reason, TimeSpan? timeLeft);
    void ShowOfflineIndicator();
    void HideOfflineIndicator();

    /// <summary>Whether the back key closes this view without any other effect.</summary>
    bool IsViewAClosablePopUp(UiViewType viewType);

    /// <summary>
    /// Whether the back key does nothing while this view is open. A popup that is only information can still be closed with it.
    /// </summary>
    bool IsViewANonClosablePopUp(UiViewType viewType);
}

public enum ErrorSource
{
    Client = 0,
    GameServer = 1,
}
