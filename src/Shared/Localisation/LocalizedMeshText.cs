namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>
/// Shows its text in the label on the same object. Without a key, the label keeps its text. Listeners aren't told of changes.
/// </summary>
[Pallmere.Shared.Ui.Templates.ForElement("Label")]
public sealed class LocalizedMeshText : LocalizedText
{
    private Label? _meshTextComponent;

    public override void UpdateComponent()
    {
        if (Key == "")
            return;
        if (!_meshTextComponent.IsAlive())
            _meshTextComponent = Get<Label>();
        if (_meshTextComponent != null)
            _meshTextComponent.Text = GetTranslatedText();
    }
}
