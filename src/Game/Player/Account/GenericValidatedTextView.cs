namespace Pallmere.Game.Player;

/// <summary>Called after each edit with whether the text is valid.</summary>
public delegate void TextChangeDelegate(bool isValid);

/// <summary>Returns the reason why a text isn't valid, or an empty text.</summary>
public delegate string ValidateTextDelegate(string text);

/// <summary>An input field that shows what is wrong with its text and how many characters are left.</summary>
public sealed class GenericValidatedTextView : Component
{
    [UiRef] private readonly InputField _textField = null!;
    [UiRef(Optional = true)] private readonly SceneObject? _placeholder;
    [UiRef] private readonly Label _characterLimitLabel = null!;
    [UiRef] private readonly SceneObject _errorBubble = null!;
    [UiRef] private readonly Label _errorText = null!;

    private TextChangeDelegate? _onTextChange;
    private ValidateTextDelegate? _onValidateText;
    private int _minLength;
    private int _maxLength;

    /// <summary>Raised when the player presses Enter in the field.</summary>
    public Signal<string> Submitted => _textField.Submitted;

    public string Text
    {
        get => _textField.Text;
        set => _textField.Text = value;
    }

    public ContentType ContentType
    {
        get => _textField.ContentType;
        set => _textField.ContentType = value;
    }

    /// <param name="onTextChange">Called after each edit.</param>
    /// <param name="onValidateText">Checks anything other than the length.</param>
    /// <param name="initialText">The initial text.</param>
    /// <param name="minLength">The minimum length. Without a positive value there is no limit.</param>
    /// <param name="maxLength">The maximum length. Without a positive value there is no limit.</param>
    /// <param name="hideCharacterLimitLabel">Whether the maximum length applies without being shown.</param>
    public void SetData(
        TextChangeDelegate? onTextChange,
        ValidateTextDelegate? onValidateText,
        string? initialText = null,
        int minLength = 0,
        int maxLength = 0,
        bool hideCharacterLimitLabel = false)
    {
        // The previous callback must not be called for the new text.
        _onTextChange = null;
        _textField.Text = initialText ?? "";
        ShowError("");
        _characterLimitLabel.SceneObject.ActiveSelf = false;
        _onTextChange = onTextChange;
        _onValidateText = onValidateText;
        _minLength = minLength;
        _maxLength = maxLength;
        if (_maxLength > 0)
        {
            _characterLimitLabel.SceneObject.ActiveSelf = !hideCharacterLimitLabel;
            _textField.CharacterLimit = _maxLength;
            ShowCount(Text.Length);
        }

        if (Text.Length > 0)
            HandleChange(Text);
        else
            ShowPlaceholder(true);
    }

    /// <summary>Checks the text again. This is needed if the check depends on another field that has changed.</summary>
    public void Validate() => HandleChange(Text);

    public void ShowError(string message)
    {
        _errorText.Text = message;
        _errorBubble.ActiveSelf = message.Length > 0;
    }

    protected override void OnEnabled() => _textField.Changed.Add(HandleChange);

    protected override void OnDisabled() => _textField.Changed.Clear();

    private void HandleChange(string text)
    {
        ShowPlaceholder(text.Length == 0);
        if (_maxLength > 0)
            ShowCount(text.Length);
        var message = text.Length > 0 ? FindFault(text) : "";
        ShowError(message);
        // An empty field is only valid if it may be empty.
        _onTextChange?.Invoke(text.Length > 0 ? message.Length == 0 : _minLength <= 0 && _onValidateText == null);
    }

    /// <summary>Returns what is wrong with the text. A wrong length is reported first.</summary>
    private string FindFault(string text)
    {
        if (_maxLength > 0 && text.Length > _maxLength)
            return Loca.GetText("SocialLogin.ErrorTooLong");
        if (_minLength > 0 && text.Length < _minLength)
            return Loca.GetText("SocialLogin.ErrorTooShort", _minLength);
        return _onValidateText?.Invoke(text) ?? "";
    }

    private void ShowPlaceholder(bool isShown)
    {
        if (_placeholder != null)
            _placeholder.ActiveSelf = isShown;
    }

    private void ShowCount(int length) => _characterLimitLabel.Text = Loca.GetText("SocialLogin.CharacterLimit", length, _maxLength);
}
