namespace Pallmere.Game.Player;

/// <summary>Asks for the character's name. It closes when the server has accepted the name.</summary>
public sealed class CharacterNameView : GameUiView
{
    public const int MinLength = 4;
    public const int MaxLength = 20;

    [Install] public IInfoService InfoService = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public ICinematicService CinematicService = null!;

    [UiRef] public InputField NameInput = null!;
    [UiRef] public Button Confirm = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Label CharactersLeft = null!;
    [UiRef] public Label NameLengthHint = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    private bool IsWaiting => LoadingSpinner.ActiveSelf;

    public override void SetInitialData(IUiData? data)
    {
        NameLengthHint.Text = Loca.GetText("ui.tutorial.NameInputMinLength", [$"{MinLength}"]);
        NameInput.Text = InfoService.Player.Customization.CharacterName;
        ValidateName(NameInput.Text);
        NameInput.Select();
        NameInput.SelectAll();
        // The arrival goes on only with a name, so it would open the screen again without what the player has typed.
        CloseButton.SceneObject.ActiveSelf = !CinematicService.IsCinematicPlaying();
    }

    protected override void OnLoaded()
    {
        NameInput.CharacterLimit = MaxLength;
        // A name consists of letters and digits, and those beyond the first plane don't count as such.
        NameInput.Filter = static character => character.IsBmp && Fonts.Has(character);
        NameInput.Changed.Add(ValidateName);
        NameInput.Submitted.Add(_ => SaveName());
        Confirm.Clicked.Add(SaveName);
        CloseButton.Clicked.Add(CloseView);
        Confirm.Refused.Add(NameInput.Select);
    }

    protected override void OnClosed() => StopWaiting();

    private void ValidateName(string text)
    {
        Confirm.Interactable = InfoService.Player.Customization.IsValidName(text);
        CharactersLeft.Text = $"{MaxLength - text.Length}";
    }

    private void SaveName()
    {
        if (IsWaiting || !Confirm.Interactable)
            return;
        LoadingSpinner.ActiveSelf = true;
        ServerRequestService.Request(new NicknameUpdateRequest(NameInput.Text), OnSuccess, OnError);
    }

    private void OnSuccess()
    {
        if (StopWaiting())
            CloseView();
    }

    private void OnError(PallmereErrorCode errorCode)
    {
        if (!StopWaiting())
            return;
        Confirm.Interactable = false;
        var isBlacklisted = errorCode == PallmereErrorCode.ACCOUNT_NICKNAME_BLACKLISTED;
        SystemPopupService.OpenGenericPopup(new GenericPopupViewData(
            BodyTextLocaKey: isBlacklisted ? "Character.ChangeName.NicknameBlacklisted" : "Character.ChangeName.GenericError",
            OptionalGreenButtonTextLocaKey: "ButtonTexts.ok",
            OptionalGreenButtonCallback: isBlacklisted ? null : CloseView));
    }

    /// <returns>False for an answer that comes after the screen has closed.</returns>
    private bool StopWaiting()
    {
        if (!this.IsAlive() || !IsWaiting)
            return false;
        LoadingSpinner.ActiveSelf = false;
        return true;
    }
}
