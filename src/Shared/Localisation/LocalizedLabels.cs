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

/// <summary>One text of a component that shows several.</summary>
public abstract class TextEntry
{
    public string Key { get; set; } = "";

    public int PluralCount { get; set; }

    public abstract string GetName();

    public abstract bool IsTextSet();

    public abstract void SetText(string text);
}

public abstract class LabelEntry : TextEntry
{
    public Label? Text { get; set; }

    public override string GetName() => Text.IsAlive() ? Text.SceneObject.Name : "";

    public override bool IsTextSet() => Text.IsAlive();

    public override void SetText(string text) => Text!.Text = text;
}

public sealed class UiTextEntry : LabelEntry;

public sealed class MeshTextEntry : LabelEntry;

public abstract class MultiLocalizationComponent<T> : AbstractMultiLocalizationComponent
    where T : TextEntry
{
    public List<T> Entries { get; } = [];

    public static string GetTranslatedText(string key, int pluralCount) => LocalizationService.Instance.GetText(key, null, pluralCount);

    public override void UpdateComponent()
    {
        for (var i = 0; i < Entries.Count; i++)
        {
            if (Entries[i].IsTextSet())
            {
                Entries[i].SetText(GetTranslatedText(Entries[i].Key, Entries[i].PluralCount));
            }
            else
            {
                CoreLogger.Error(LocalizationLoggerTags.Localization_Component,
                    $"Please assign text to multi text component: {SceneObject.Name} entry: {i + 1}");
            }
        }
    }
}

[Spare]
public sealed class MultiLocalizeUiTextComponent : MultiLocalizationComponent<UiTextEntry>;

public sealed class MultiLocalizeMeshTextComponent : MultiLocalizationComponent<MeshTextEntry>;

public static class LocalizationMeshText
{
    /// <summary>Makes the current service refresh all components with several texts when its language changes.</summary>
    public static void Enable() => LocalizationService.Instance.OnLocalizationLoaded += UpdateComponents;

    public static void UpdateComponents(Locale locale)
    {
        foreach (var component in LoadedScenes.FindAll<MultiLocalizeMeshTextComponent>(includeInactive: true))
            component.UpdateComponent();
    }
}
