/*
 * Answers whether tracking is allowed, and turns a status from the system's question into a
 * message for the rest of the game. Here the status is fixed as not supported, tracking counts as
 * allowed, and asking only leaves a mark in the preferences. RequestTrackingAuthorization stores a
 * callback, which OnTrackingAuthorizationRequested calls once a status is known.
 */
namespace Pallmere.Game.Diagnostics;

public enum ATTrackingAuthorizationStatus
{
    /// <summary>
    /// Lies outside the system's own values, which run from 0 to 3.
    /// </summary>
    NotSupported = -1,
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
}

public readonly record struct TrackingAuthorizationEvent(TrackingTransparencyAction Action) : IMessage;

/// <summary>Asks the operating system's own question about tracking. None of the game's platforms shows it.</summary>
public interface IAppTrackingTransparencyService
{
    void AskForTrackingAuthorizationIfNeeded();

    bool IsTrackingAllowed();
}

/// <inheritdoc cref="IAppTrackingTransparencyService"/>
public sealed class AppTrackingTransparencyService : BaseService, IAppTrackingTransparencyService
{
    public const string PlayerPrefAttFirstAskTime = "AppTrackingTransparencyService.PlayerPrefAttFirstAskTime";

    [Install] public IMessageHubService MessageHub = null!;

    private Action? _onAttPromptClosedAction;

    public static ATTrackingAuthorizationStatus GetTrackingAuthorizationStatus() => ATTrackingAuthorizationStatus.NotSupported;

    public void AskForTrackingAuthorizationIfNeeded() => Preferences.SetInt(PlayerPrefAttFirstAskTime, 1);

    public bool IsTrackingAllowed() => true;

    /// <summary>
    /// Keeps a single callback, so a second request replaces the first.
    /// </summary>
    public void RequestTrackingAuthorization(Action onAttPromptClosed) => _onAttPromptClosedAction = onAttPromptClosed;

    /// <summary>Called with the player's answer on platforms that ask the question.</summary>
    public void OnTrackingAuthorizationRequested(ATTrackingAuthorizationStatus status)
    {
        // Runs for every status and before the message, so the caller can go on even if nothing
        // was decided.
        _onAttPromptClosedAction?.Invoke();
        // NotDetermined and NotSupported are no decision. They become null, and no message is
        // published.
        TrackingTransparencyAction? action = status switch
        {
            ATTrackingAuthorizationStatus.Authorized => TrackingTransparencyAction.Accept,
            ATTrackingAuthorizationStatus.Denied => TrackingTransparencyAction.Decline,
            ATTrackingAuthorizationStatus.Restricted => TrackingTransparencyAction.Suppressed,
            _ => null,
        };
        if (action != null)
            MessageHub.PublishDeferred(new TrackingAuthorizationEvent(action.Value));
    }
}
