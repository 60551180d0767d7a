namespace Pallmere.Game.Player;

/// <summary>
/// Two input fields and a button that sends them. It is used for logging in, signing up and changing the address or password.
/// </summary>
public sealed class AccountForm : Component
{
    [Install] public PasswordConfig PasswordConfig = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public GenericValidatedTextView FirstField = null!;
    [UiRef] public GenericValidatedTextView SecondField = null!;
    [UiRef] public Button ConfirmButton = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    private Action<string, string>? _send;
    private bool _isFirstValid;
    private bool _isSecondValid;
    private bool _requestInProgress;

    /// <summary>Returns the text key for an error. The portal's name for the error is only used if the game has a text for it.</summary>
    public static string TextKeyOf(PortalErrorResponsePayload error)
    {
        var name = error switch
        {
            { ErrorCode: PortalErrorCode.CREDENTIALS_INVALID } => nameof(PortalErrorCode.CREDENTIALS_INVALID),
            { HttpStatusCode: null or 0 } => nameof(PortalErrorCode.NETWORK_UNREACHABLE),
            _ => error.Error ?? "",
        };
        return Loca.GetPortalErrorLocaKey(name) is var key && Loca.HasKey(key) ? key : PublicErrorScreenView.UsualLocaKey;
    }

    /// <param name="send">Called with the address and the password.</param>
    /// <param name="longestMail">The maximum length of the address, or 0 for no limit.</param>
    public void AskForMailAndPassword(Action<string, string> send, int longestMail = 0)
    {
        Begin(send);
        FirstField.SetData(
            OnFirstChanged, TextValidationUtil.ValidateEmail, FirstField.Text, 0, longestMail, hideCharacterLimitLabel: true);
        AskForPassword(SecondField, OnSecondChanged, null);
    }

    public void AskForNewPassword(Action<string> send)
    {
        Begin((password, _) => send(password));
        AskForPassword(SecondField, OnSecondChanged, repeated => TextValidationUtil.ValidateRepeatPassword(repeated, FirstField.Text));
        AskForPassword(FirstField, OnFirstChanged + (TextChangeDelegate)(_ => SecondField.Validate()), null);
    }

    /// <summary>Ends the request. The button stays disabled until the player edits a field.</summary>
    public void Finish() => LoadingSpinner.ActiveSelf = _requestInProgress = false;

    /// <summary>Ends the request, and lets the player send the same texts again.</summary>
    public void AllowRetry()
    {
        Finish();
        UpdateConfirmButton();
    }

    public void RestartGame()
    {
        Finish();
        MessageHub.Publish(new RestartGameAction());
    }

    /// <summary>Returns a callback that shows the reason for a failure, and lets the player try again.</summary>
    /// <param name="report">The name of the entry in the crash log.</param>
    public Action<PortalErrorResponsePayload> Failing(string report) => error =>
    {
        CrashtrackingLogService.LogNonFatal(report, error.ToDetailedString());
        Selection.Set(null); // Return now closes the message, instead of sending the form behind it again.
        SystemPopupService.OpenGenericPopup(new GenericPopupViewData("SocialLogin.logIn", TextKeyOf(error)));
        AllowRetry();
    };

    protected override void OnCreated()
    {
        ConfirmButton.Clicked.Add(OnConfirm);
        FirstField.Submitted.Add(_ => ConfirmButton.Click());
        SecondField.Submitted.Add(_ => ConfirmButton.Click());
    }

    protected override void OnDisabled()
    {
        foreach (var field in (GenericValidatedTextView[])[FirstField, SecondField])
        {
            if (field.ContentType == ContentType.Password)
                field.Text = "";
        }
    }

    private void Begin(Action<string, string> send)
    {
        _send = send;
        _isFirstValid = false;
        _isSecondValid = false;
        AllowRetry();
    }

    private void AskForPassword(GenericValidatedTextView field, TextChangeDelegate onChange, ValidateTextDelegate? validate) =>
        field.SetData(onChange, validate, field.Text, PasswordConfig.MinLength, PasswordConfig.MaxLength, hideCharacterLimitLabel: true);

    private void OnFirstChanged(bool isValid)
    {
        _isFirstValid = isValid;
        UpdateConfirmButton();
    }

    private void OnSecondChanged(bool isValid)
    {
        _isSecondValid = isValid;
        UpdateConfirmButton();
    }

    private void UpdateConfirmButton() => ConfirmButton.Interactable = _isFirstValid && _isSecondValid && !_requestInProgress;

    private void OnConfirm()
    {
        LoadingSpinner.ActiveSelf = _requestInProgress = true;
        UpdateConfirmButton();
        _send?.Invoke(FirstField.Text, SecondField.Text);
    }
}
