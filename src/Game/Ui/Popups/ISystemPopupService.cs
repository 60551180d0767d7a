namespace Pallmere.Game.Ui;

/// <summary>The popups and screens with which the game tells of trouble.</summary>
public interface ISystemPopupService : IBaseService
{
    /// <summary>At most one until the game restarts.</summary>
    void OpenErrorScreen(string message, string stacktrace, ErrorSource errorSource, string locaKey = "");

    /// <summary>A text with an OK button.</summary>
    void OpenNoticePopup(string bodyLocaKey);

    void OpenRetryScreen();

    void CloseRetryScreen();

    void OpenServiceUnavailableErrorPopup(Action retryAction);

    void OpenSessionInvalidErrorPopup(Action retryAction);

    void OpenReferredFromWrongMarketPopup();
}

public enum ErrorSource
{
    Client = 0,
    GameServer = 1,
}
