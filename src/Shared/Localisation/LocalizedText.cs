namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Shows the text for a key in the current language. Subclasses know the element that displays it.</summary>
public abstract class LocalizedText : Component
{
    private string _key = "";
    private int _pluralCount;
    private object?[]? _parameters;

    public event Action? OnLocalizedTextChanged;

    public string Key
    {
        get => _key;
        set => Set(value, _pluralCount, _parameters);
    }

    public int PluralCount
    {
        get => _pluralCount;
        set => Set(_key, value, _parameters);
    }

    public void SetParameters(params object?[]? values) => Set(_key, _pluralCount, values);

    public void Set(string key, object?[]? parameters) => Set(key, 0, parameters);

    public void Set(string key, int pluralCount, object?[]? parameters)
    {
        _key = key;
        _pluralCount = pluralCount;
        _parameters = parameters;
        // A template may set fields before the component has its object.
        if (SceneObject != null)
            UpdateComponent();
    }

    public string GetTranslatedText() => LocalizationService.Instance.GetText(_key, _parameters, _pluralCount);

    public void InvokeTextChangedAction() => OnLocalizedTextChanged?.Invoke();

    public virtual void UpdateComponent() => InvokeTextChangedAction();

    protected override void OnCreated() => UpdateComponent();
}
