namespace Pallmere.Game.Server;

/// <summary>
/// Logs the player in with the stored login, with the platform's account, or with a new account. A social account is connected in the same
/// process.
/// </summary>
public sealed partial class NetworkMasterAuthenticationState : GameState
{
    private static readonly IStateChartEvent TryToAuthenticate = StateChartFactory.CreateEvent(nameof(TryToAuthenticate));
    private static readonly IStateChartEvent NetworkUnreachableEvent = StateChartFactory.CreateEvent(nameof(NetworkUnreachableEvent));
    private static readonly IStateChartEvent AuthenticationFailedEvent = StateChartFactory.CreateEvent(nameof(AuthenticationFailedEvent));
    private static readonly IStateChartEvent AccountBannedEvent = StateChartFactory.CreateEvent(nameof(AccountBannedEvent));
    private static readonly IStateChartEvent SocialLoginFailedEvent = StateChartFactory.CreateEvent(nameof(SocialLoginFailedEvent));
    private static readonly IStateChartEvent RegistrationFailedEvent = StateChartFactory.CreateEvent(nameof(RegistrationFailedEvent));
    private static readonly IStateChartEvent ChooseLocalAccountEvent = StateChartFactory.CreateEvent(nameof(ChooseLocalAccountEvent));
    private static readonly IStateChartEvent ChooseRemoteAccountEvent = StateChartFactory.CreateEvent(nameof(ChooseRemoteAccountEvent));

    private static readonly IStateChartEvent TarvoskCredentialsInvalidEvent =
        StateChartFactory.CreateEvent(nameof(TarvoskCredentialsInvalidEvent));

    private static readonly IStateChartEvent UserRequestedTarvoskAccountCredentialsDeletionEvent =
        StateChartFactory.CreateEvent(nameof(UserRequestedTarvoskAccountCredentialsDeletionEvent));

    private static readonly IStateChartEvent UserRequestedNewAccountEvent =
        StateChartFactory.CreateEvent(nameof(UserRequestedNewAccountEvent));

    private static readonly IStateChartEvent SocialLoginFailedWithSavedMasterTokenEvent =
        StateChartFactory.CreateEvent(nameof(SocialLoginFailedWithSavedMasterTokenEvent));

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IAccountService AccountService = null!;
    [Install] public ILoadingScreenService LoadingScreenService = null!;

    private IStateChart _stateChart = null!;
    private NetworkAccountBannedEvent _ban;
    private bool _isServerSilent;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        _stateChart = editor.StateChart;
        var to = new Crossings(editor);
        var requestToken = editor.State("requestAuthTokenState");
        var authenticate = editor.State("authenticateSessionState");
        var decide = editor.Choice("sessionStateChoice");
        var socialLogin = editor.State("trySocialLoginState");

        editor.Initial("init SSO").Transition().Target(to.Start);
        to.Start.Transition().Target(requestToken);
        requestToken.Do(RequestSingleSignOnAuthToken);
        requestToken.Transition().Target(authenticate);

        ShowWait(authenticate);
        authenticate.Do(AuthenticateSession);
        SetupRefusals(editor, authenticate, to);
        authenticate.Transition().Effect(static () => TechTracking.SendEvent("Authenticate session done")).Target(decide);

        decide.Transition().Condition(NetworkService.HasSession).Condition(HasSocialToken).Target(to.Link);
        decide.Transition().Condition(NetworkService.HasSession).Target(to.Success);
        decide.Transition().Condition(HasSocialToken).Target(socialLogin);
        decide.Transition().Condition(NetworkService.HasSavedMasterToken).Target(to.MasterTokenFailed);
        decide.Transition().ElseCondition().Target(to.NewAccount);

        SetupSocialLogin(socialLogin, to);
        SetupRegistration(editor, to);
        SetupLinking(editor, to);
        SetupEnds(editor, to);
    }

    private void ShowWait(IStateChartStateEditor state)
    {
        state.Entry(LoadingScreenService.ShowDownloadMode);
        state.Exit(LoadingScreenService.HideDownloadMode);
    }

    private void SetupRefusals(IStateChartEditor editor, IStateChartStateEditor authenticate, Crossings to)
    {
        var unreachable = editor.State("networkUnreachableState");
        var invalid = editor.State("TarvoskAccountCredentialsInvalidState");
        var landingPage = editor.State("redirectToLandingPageState");

        to.LeaveOnTrouble(authenticate);
        authenticate.Event(NetworkUnreachableEvent).Target(unreachable);
        authenticate.Event(TryToAuthenticate).Target(to.Start);
        authenticate.Event(TarvoskCredentialsInvalidEvent).NotCondition(ApplicationHelper.IsWebGL).Target(invalid);
        authenticate.Event(TarvoskCredentialsInvalidEvent).Condition(ApplicationHelper.IsWebGL)
            .Effect(static () => TechTracking.SendEvent("XVTR token invalid"))
            .Target(landingPage);

        unreachable.Entry(() => MessageHub.PublishDeferred(new NetworkPortalUnreachableEvent()));
        landingPage.Entry(NetworkService.RedirectToLandingPage);

        invalid.Entry(() => SystemPopupService.OpenCredentialsInvalidPopup(
            Triggering(TryToAuthenticate),
            () => AccountService.ReplaceFarm(
                Triggering(UserRequestedTarvoskAccountCredentialsDeletionEvent), Triggering(TryToAuthenticate))));
        invalid.Event(TryToAuthenticate).Target(to.Start);
        invalid.Event(UserRequestedTarvoskAccountCredentialsDeletionEvent)
            .Effect(NetworkService.DeletePlayerCredentialsForCurrentServer)
            .Target(to.Start);
    }

    private void SetupSocialLogin(IStateChartStateEditor state, Crossings to)
    {
        state.Do(TrySocialLogin);
        state.Transition().Target(to.Success);
        state.Event(SocialLoginFailedEvent).Target(to.NewAccount);
        state.Event(SocialLoginFailedWithSavedMasterTokenEvent).Target(to.MasterTokenFailed);
        to.LeaveOnTrouble(state);
    }

    private void SetupRegistration(IStateChartEditor editor, Crossings to)
    {
        var registered = editor.Choice("registrationSuccessfulChoice");
        var ask = editor.State("askForNewAccountState");

        to.NewAccount.Transition().Condition(NetworkService.HasUnreadableLogin).Target(ask);
        to.NewAccount.Transition().ElseCondition().Target(to.Register);

        ask.Entry(() => SystemPopupService.OpenLoginUnreadablePopup(Triggering(TryToAuthenticate), Triggering(UserRequestedNewAccountEvent)));
        ask.Event(TryToAuthenticate).Target(to.Start);
        ask.Event(UserRequestedNewAccountEvent).Target(to.Register);

        ShowWait(to.Register);
        to.Register.Do(activity => NetworkService.Register(() => OnRegistered(activity), OnRegistrationFailed));
        to.Register.Transition().Target(registered);
        to.Register.On<RestartGameAction>().Target(to.Start);
        to.Register.Event(RegistrationFailedEvent).Target(to.Failed);

        registered.Transition().Condition(HasSocialToken).Target(to.Link);
        registered.Transition().ElseCondition().Target(to.Success);
    }

    private void SetupLinking(IStateChartEditor editor, Crossings to)
    {
        var useRemote = editor.State("trySocialLoginForRemoteAccountState");
        var useLocal = editor.Step("chooseLocalAccountState", to.Success, NetworkService.SignOutFromSocialAccount);

        to.Link.Do(activity => NetworkService.LinkAccount(Completing(activity), OnLinkError));
        to.LeaveOnTrouble(to.Link);
        to.Link.Event(ChooseLocalAccountEvent).Target(useLocal);
        to.Link.Event(ChooseRemoteAccountEvent).Target(useRemote);
        to.Link.Event(TryToAuthenticate).Target(to.Start);
        to.Link.Transition().Target(to.Success);

        SetupSocialLogin(useRemote, to);
    }

    private void SetupEnds(IStateChartEditor editor, Crossings to)
    {
        to.MasterTokenFailed.Entry(() => SystemPopupService.OpenMasterTokenFailedErrorPopup(Triggering(TryToAuthenticate)));
        to.MasterTokenFailed.Event(TryToAuthenticate).Target(to.Start);

        to.Failed.Entry(OpenFailedPopup);
        to.Failed.Entry(static () => TechTracking.SendEvent("Authentication failed"));
        to.Failed.On<UserRequestsRetryInternetConnectionEvent>().Target(to.Start);

        to.Banned.Entry(() => MessageHub.PublishDeferred(_ban));
        to.Banned.On<RestartGameAction>().Target(to.Start);

        to.Success.Entry(static () => TechTracking.SendEvent("Login done"));
        to.Success.Entry(NetworkInfoService.UpdateLastHttpResponseTime);
        to.Success.Entry(AccountService.UpdateIdfv);
        to.Success.Transition().Target(editor.Final("final SSO"));
    }

    /// <summary>The states that can be reached from several others.</summary>
    private sealed class Crossings(IStateChartEditor editor)
    {
        public IStateChartStateEditor Start { get; } = editor.State("initSessionState");
        public IStateChartVertexEditor NewAccount { get; } = editor.Choice("newAccountChoice");
        public IStateChartStateEditor Register { get; } = editor.State("registerState");
        public IStateChartStateEditor Link { get; } = editor.State("connectAccountState");
        public IStateChartStateEditor MasterTokenFailed { get; } = editor.State("masterTokenLoginFailedState");
        public IStateChartStateEditor Failed { get; } = editor.State("authenticationFailedState");
        public IStateChartStateEditor Banned { get; } = editor.State("AccountBannedState");
        public IStateChartStateEditor Success { get; } = editor.State("authenticationSuccessfulState");

        public void LeaveOnTrouble(IStateChartStateEditor state)
        {
            state.Event(AuthenticationFailedEvent).Target(Failed);
            state.Event(AccountBannedEvent).Target(Banned);
            state.On<RestartGameAction>().Target(Start);
        }
    }
}
