namespace Pallmere.Game.Ui;

/// <summary>Shows a text with one or two buttons. Each closes the popup before it calls back.</summary>
public sealed class GenericPopupView : GameUiView, IUpdate
{
    private const float SecondsToRead = 1;

    [UiRef(Optional = true)] public Button? CloseButton;
    [UiRef] public Button GreenButton = null!;
    [UiRef] public Button RedButton = null!;
    [UiRef(Optional = true)] public LocalizedMeshText? TranslatedHeaderText;
    [UiRef] public LocalizedMeshText TranslatedBodyText = null!;
    [UiRef] public LocalizedMeshText GreenButtonLocaText = null!;
    [UiRef] public LocalizedMeshText RedButtonLocaText = null!;

    private GenericPopupViewData _data;

    public bool IsNotice => _data.IsNotice;

    public override void SetInitialData(IUiData? data)
    {
        _data = data as GenericPopupViewData? ?? default;
        RedButton.SceneObject.ActiveSelf = _data.OptionalRedButtonCallback != null;
        RedButton.Interactable = !_data.IsRedFinal;
        if (_data.IsRedFinal)
            StartRoutine(AllowRed());
        if (_data.BodyTextLocaKey is not { Length: > 0 } body)
        {
            CloseView();
            return;
        }

        if (_data.HeaderTextLocaKey is { Length: > 0 } header)
            TranslatedHeaderText?.Key = header;
        GreenButtonLocaText.Key = _data.OptionalGreenButtonTextLocaKey is { Length: > 0 } green ? green : "ButtonTexts.ok";
        RedButtonLocaText.Key = _data.OptionalRedButtonTextLocaKey is { Length: > 0 } red ? red : "ButtonTexts.cancel";
        TranslatedBodyText.Set(body, _data.BodyTextParameter);
    }

    public void Update()
    {
        if (_data.IsSettled?.Invoke() != true)
            return;
        _data = _data with { IsSettled = null };
        CloseView();
    }

    protected override void OnLoaded()
    {
        CloseButton?.Clicked.Add(CloseView);
        GreenButton.Clicked.Add(() => CloseWith(_data.OptionalGreenButtonCallback));
        RedButton.Clicked.Add(() => CloseWith(_data.OptionalRedButtonCallback));
    }

    private IEnumerator AllowRed()
    {
        yield return new WaitForSeconds(SecondsToRead);
        RedButton.Interactable = true;
    }

    private void CloseWith(Action? callback)
    {
        CloseView();
        callback?.Invoke();
    }
}
