/*
 * Carries out the login steps of the authentication state chart and translates portal errors into
 * chart events, popups and crash reports. A step that receives an activity either completes it,
 * which lets the chart go on normally, or triggers an event that leads elsewhere. Where the player
 * has to decide, the event is only triggered by the popup's callback. The fields _isServerSilent
 * and _ban keep the details of a failure and are set before the event that announces it.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Pallmere.Backend.WebPage;
using static Pallmere.Backend.Portal.PortalErrorCode;
using static Pallmere.Game.Server.NetworkErrorEvent;

namespace Pallmere.Game.Server;

// This part contains the actions of the states, and the reactions to each error of the portal.
public sealed partial class NetworkMasterAuthenticationState
{
    private static Action Completing(IStateChartDoActivity activity) => () => activity.Complete();

    private bool HasSocialToken() => NetworkService.GetSocialAuthToken() != null;

    private void Trigger(IStateChartEvent chartEvent) => _stateChart.Trigger(chartEvent);

    private Action Triggering(IStateChartEvent chartEvent) => () => Trigger(chartEvent);

    /// <summary>
    /// Completes in all three cases, disabled, successful or failed, because the login can go on
    /// without a social token. Later steps ask HasSocialToken instead.
    /// </summary>
    private void RequestSingleSignOnAuthToken(IStateChartDoActivity activity)
    {
        if (NetworkService.IsSsoDisabled)
            activity.Complete();
        else
            NetworkService.AuthenticateForSocialToken(_ => activity.Complete(), (_, _) => activity.Complete(), force: false);
    }

    private void AuthenticateSession(IStateChartDoActivity activity)
    {
        // In a browser the session token is tried first, unless the debug parameter is in the
        // address. Elsewhere the stored login is used directly. If TryLogin returns false, the
        // activity is completed here, so that the chart doesn't wait for a login that wasn't
        // started.
        if (ApplicationHelper.IsWebGL() && !GameWebUtils.TryGetQueryParam(GameWebUtils.DebugLoginParameter, out _))
            NetworkService.TryLoginWithSessionToken(Completing(activity), OnSessionRefused);
        else if (!TryStoredLogin())
            activity.Complete();

        bool TryStoredLogin() => NetworkService.TryLogin(Completing(activity), error => OnLoginError(error, activity));

        void OnSessionRefused(PortalErrorResponsePayload error)
        {
            // Only refused credentials lead to the stored login; other errors, such as a ban, are
            // handled at once. Without a stored login the refusal is reported to the chart instead
            // of completing the step.
            if (error.ErrorCode != CREDENTIALS_INVALID)
                OnLoginError(error, activity);
            else if (!TryStoredLogin())
                Trigger(TarvoskCredentialsInvalidEvent);
        }
    }

    /// <summary>If a guest's login couldn't be stored, the player would have a new farm at the next start without knowing why.</summary>
    private void OnRegistered(IStateChartDoActivity activity)
    {
        // The notice waits until the game is ready to play, while the activity completes
        // immediately. Without a session the pattern doesn't match, and no notice follows.
        if (NetworkService.SessionInfo is { Cached: false })
            MessageHub.SubscribeOnce<ReadyToPlayEvent>(_ => SystemPopupService.OpenNoticePopup("ui.save.loginNotKept"), this);
        activity.Complete();
    }

    private void OnRegistrationFailed(PortalErrorResponsePayload error)
    {
        // Null or 0 means that no HTTP status was received. It is stored before the trigger,
        // because OpenFailedPopup chooses its text by it.
        _isServerSilent = error.HttpStatusCode is null or 0;
        Trigger(RegistrationFailedEvent);
    }

    private void OpenFailedPopup()
    {
        if (_isServerSilent)
            SystemPopupService.OpenServerUnreachablePopup(Retry);
        else
            SystemPopupService.OpenAuthenticateSessionFailedErrorPopup(Retry);
        // Reset after use, so that a later failure with another cause doesn't show the popup for
        // an unreachable server.
        _isServerSilent = false;

        void Retry() => MessageHub.Publish(new UserRequestsRetryInternetConnectionEvent());
    }

    private void OnLoginError(PortalErrorResponsePayload error, IStateChartDoActivity activity)
    {
        switch (error.ErrorCode)
        {
            case NETWORK_UNREACHABLE:
            // Without an HTTP status an unknown error counts as a missing connection. With one,
            // for example 500, it goes to the default case and is reported as unhandled.
            case UNKNOWN when error.HttpStatusCode == null:
                MessageHub.Publish(new NetworkErrorEvent(
                    ErrorCase.PortalErrorCodeNetworkUnreachable,
                    $"Network unreachable error: {error.Error} ErrorCode: {error.ErrorCode}"));
                Trigger(NetworkUnreachableEvent);
                break;
            case ACCOUNT_BANNED:
                HandleAccountBannedPayload(error);
                break;
            // Not a failure yet: with a social token and no saved master token, the step completes
            // and the chart can go on.
            case CREDENTIALS_INVALID when HasSocialToken() && !NetworkService.HasSavedMasterToken():
                activity.Complete();
                break;
            case CREDENTIALS_INVALID:
                Trigger(TarvoskCredentialsInvalidEvent);
                break;
            default:
                // The user id is set before the exception is logged, so that the report can be
                // matched to the account.
                if (NetworkService.GetLocalPersistedAccountId() is { } account)
                    CrashtrackingLogService.SetUserId(account.ToString(CultureInfo.InvariantCulture));
                CrashtrackingLogService.LogNonFatalException(new UnhandledPortalLoginException(error));
                Trigger(AuthenticationFailedEvent);
                break;
        }
    }

    private void TrySocialLogin(IStateChartDoActivity activity) => NetworkService.TrySocialLogin(Completing(activity), error =>
    {
        // A ban comes first, since it has its own event and details. Refused credentials are the
        // expected failure here and get one of two events, depending on whether a saved master
        // token remains. Everything else ends the authentication.
        if (error.ErrorCode == ACCOUNT_BANNED)
            HandleAccountBannedPayload(error);
        else if (error.ErrorCode != CREDENTIALS_INVALID)
            Trigger(AuthenticationFailedEvent);
        else
            Trigger(NetworkService.HasSavedMasterToken() ? SocialLoginFailedWithSavedMasterTokenEvent : SocialLoginFailedEvent);
    });

    private void OnLinkError(PortalErrorResponsePayload error)
    {
        switch (error.ErrorCode)
        {
            case ACCOUNT_CONFLICT_ALREADY_CONNECTED:
                SystemPopupService.OpenAccountAlreadyConnectedPopup(Triggering(ChooseLocalAccountEvent));
                break;
            // The popup shows the players of both accounts, so each side needs at least one entry.
            // With one entry on one side and none on the other, the next case logs the conflict
            // and fails.
            case ACCOUNT_CONFLICT when error is { ExistingAccountWorldDetails.Count: > 0, NewAccountWorldDetails.Count: > 0 }:
                SystemPopupService.OpenSwitchAccountPopup(
                    NetworkService.DeserializePlayerDetailsFromAccountDetails(error.ExistingAccountWorldDetails),
                    NetworkService.DeserializePlayerDetailsFromAccountDetails(error.NewAccountWorldDetails),
                    Triggering(ChooseRemoteAccountEvent), Triggering(ChooseLocalAccountEvent));
                break;
            case ACCOUNT_CONFLICT:
                CrashtrackingLogService.LogNonFatal(
                    "PortalErrorCode.ACCOUNT_CONFLICT",
                    $"Connect account {error.ErrorCode} had not all account data. {error.ErrorCode} > {error.ToDetailedString()}");
                Trigger(AuthenticationFailedEvent);
                break;
            case NETWORK_UNREACHABLE:
                Trigger(AuthenticationFailedEvent);
                break;
            case NEW_CREDENTIALS_INVALID or CREDENTIALS_INVALID or TOKEN_EXPIRED:
                CrashtrackingLogService.LogNonFatalException(
                    $"There was an account connect error: {error.ToDetailedString()} Error: {error.Error}");
                // The player chooses between restarting the game and keeping the local account;
                // until then no event is triggered.
                SystemPopupService.OpenLinkAccountErrorPopup(
                    () => MessageHub.Publish(new RestartGameAction()), Triggering(ChooseLocalAccountEvent));
                break;
            case ACCOUNT_BANNED:
                HandleAccountBannedPayload(error);
                break;
            default:
                Trigger(AuthenticationFailedEvent);
                CrashtrackingLogService.LogNonFatalException(
                    $"Unhandled PortalErrorCode in {nameof(NetworkStateMachine)}.TryLinkAccounts. errorCode: {error.ErrorCode}; "
                    + $"Payload: {error.ToDetailedString()}");
                break;
        }
    }

    private void HandleAccountBannedPayload(PortalErrorResponsePayload error)
    {
        var reason = error.AdditionalData?.GetValueOrDefault("banReason")?.ToString() ?? "";
        // Accepts only a JSON integer that isn't negative: 86400000 becomes one day, while a
        // missing value, a text or -1 becomes null, a ban without a known end. The upper limit,
        // half of the largest TimeSpan, keeps FromMilliseconds from throwing an overflow
        // exception.
        var timeLeft = error.AdditionalData?.GetValueOrDefault("banDuration") is JValue { Value: long milliseconds and >= 0 }
            && milliseconds < TimeSpan.MaxValue.TotalMilliseconds / 2
                ? TimeSpan.FromMilliseconds(milliseconds)
                : (TimeSpan?)null;
        // The reason may be a localization key or plain text; without a matching key it is shown
        // as it is.
        _ban = new NetworkAccountBannedEvent(Loca.HasKey(reason) ? Loca.GetText(reason) : reason, timeLeft);
        Trigger(AccountBannedEvent);
    }
}
