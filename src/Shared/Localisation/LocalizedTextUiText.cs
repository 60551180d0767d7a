namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Shows its text in the plain label on the same object.</summary>
[Spare]
public sealed class LocalizedTextUiText : LocalizedText
{
    private Label? _textComponent;

    public override void UpdateComponent()
    {
        if (!_textComponent.IsAlive())
            _textComponent = Get<Label>();
        if (_textComponent != null)
            _textComponent.Text = GetTranslatedText();
        InvokeTextChangedAction();
    }
}
