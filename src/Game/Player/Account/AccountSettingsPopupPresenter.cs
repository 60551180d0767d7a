/*
 * Shows the account's address and opens the popups that change it or the password. Each opening
 * subscribes to two portal events and, if the portal is authenticated, asks for the state of an
 * email change. The answer is kept in _emailChangeState, which decides both the address shown and
 * what the email button does. OnClosed removes the two handlers again.
 */
namespace Pallmere.Game.Player;

/// <summary>Shows the address of a registered account, and lets the player change it or the password.</summary>
public sealed class AccountSettingsPopupPresenter : GameUiView
{
    private const string ResendHeader = "SocialLogin.ResendConfirmationMailHeader";

    [Install] public INetworkService NetworkService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public Label UsernameOrMail = null!;
    [UiRef] public SceneObject LoadingIndicator = null!;
    [UiRef] public Button OpenEmailChangePopup = null!;
    [UiRef] public Button OpenPasswordChangePopup = null!;
    [UiRef] public Button ResendConfirmationButton = null!;

    /// <summary>
    /// Null from each opening until the portal answers, and also after a failed request. Address
    /// then falls back to the one in the session.
    /// </summary>
    private PortalGetEmailChangeStateResponse? _emailChangeState;

    /// <summary>The new address if one is waiting for confirmation, otherwise the current one.</summary>
    private string Address =>
        _emailChangeState is { State: ChangeEmailState.ACTIVE, NewAnonymizedEmail: var mail } && !string.IsNullOrWhiteSpace(mail)
        ? mail
        : NetworkService.SessionInfo?.AnonymizedMail ?? "";

    protected override void OnLoaded()
    {
        OpenEmailChangePopup.Clicked.Add(OnOpenEmailChangeClicked);
        OpenPasswordChangePopup.Clicked.Add(() => UiService.OpenUi(UiViewTypes.Get(nameof(ChangePasswordPopupView))));
        ResendConfirmationButton.Clicked.Add(
            () => NetworkService.ResendEmailConfirmationMail(OnResendEmailConfirmationSuccess, OnResendEmailConfirmationFailed));
    }

    protected override void OnOpeningView()
    {
        var portal = NetworkService.PortalService;
        // Both handlers are added before the request is sent, so that its answer can't be missed.
        // Without the removal in OnClosed, a second opening would handle each answer twice.
        portal.OnGetEmailChangeStateError += OnGetEmailChangeStateError;
        portal.OnGetEmailChangeStateSuccess += OnGetEmailChangeStateSuccess;
        _emailChangeState = null;
        // Stays disabled until the state is known, because OnOpenEmailChangeClicked treats a
        // missing state like no running change and would open the form.
        OpenEmailChangePopup.Interactable = false;
        ResendConfirmationButton.Interactable = true;
        UsernameOrMail.Text = Address;
        // Without authentication no request is sent, so no answer would ever turn the indicator
        // off.
        LoadingIndicator.ActiveSelf = portal.IsAuthenticated();
        if (portal.IsAuthenticated())
            portal.GetEmailChangeState();
    }

    protected override void OnClosed()
    {
        NetworkService.PortalService.OnGetEmailChangeStateError -= OnGetEmailChangeStateError;
        NetworkService.PortalService.OnGetEmailChangeStateSuccess -= OnGetEmailChangeStateSuccess;
    }

    private void OnGetEmailChangeStateSuccess(PortalGetEmailChangeStateResponse response)
    {
        _emailChangeState = response;
        // Address reads the field set just above, so a new address that waits for confirmation now
        // replaces the one from the session.
        UsernameOrMail.Text = Address;
        OpenEmailChangePopup.Interactable = true;
        LoadingIndicator.ActiveSelf = false;
    }

    // This isn't logged as an error, because the game can continue without this button.
    private void OnGetEmailChangeStateError(PortalErrorResponsePayload error)
    {
        CoreLogger.Warning(
            PallmereClientLoggerCategory.PallmereClient_Network, $"Failed retrieving email change state {error.ErrorCode}: {error.Error}");
        LoadingIndicator.ActiveSelf = false;
    }

    private void OnOpenEmailChangeClicked()
    {
        const string header = "SocialLogin.ChangeEmailNotPossibleHeader";
        // A change that is active or pending blocks another one and only leads to a message. Any
        // other state opens the form.
        if (_emailChangeState is { State: ChangeEmailState.ACTIVE } active)
        {
            Tell(header, "SocialLogin.ActiveTaskMessage", active.NewAnonymizedEmail ?? "", active.OldAnonymizedEmail ?? "");
        }
        else if (_emailChangeState is { State: ChangeEmailState.PENDING } pending)
        {
            // Both times are in UTC, and fractions are cut off: 90.7 seconds left become 90. A
            // timeout that passed 5 seconds ago gives 0 instead of -5.
            var seconds = Math.Max(0, (long)(pending.ProcessTimeoutDate.ToUniversalTime() - Time.UtcNow).TotalSeconds);
            Tell(header, "SocialLogin.PendingTaskMessage", pending.NewAnonymizedEmail
                ?? "", StringViewFormatter.TimeToString(seconds));
        }
        else
        {
            UiService.OpenUi(UiViewTypes.Get(nameof(ChangeEmailPopupView)));
        }
    }

    private void OnResendEmailConfirmationSuccess()
    {
        // OnOpeningView enables the button again the next time the view opens.
        ResendConfirmationButton.Interactable = false;
        Tell(ResendHeader, "SocialLogin.ResendConfirmationMailSuccessBody", Address);
    }

    private void OnResendEmailConfirmationFailed(string errorMessage)
    {
        Tell(ResendHeader, "SocialLogin.ResendConfirmationMailFailedBody");
        ResendConfirmationButton.Interactable = true;
    }

    /// <summary>
    /// The parameters are for the body text only, in the order in which it expects them.
    /// </summary>
    private void Tell(string header, string body, params object[] parameters) =>
        SystemPopupService.OpenGenericPopupWithHeader(new GenericPopupViewData(header, body, BodyTextParameter: parameters));
}
