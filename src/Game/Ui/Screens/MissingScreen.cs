namespace Pallmere.Game.Ui;

/// <summary>Stands in for a screen that hasn't been designed yet, so that the game can continue.</summary>
public sealed class MissingScreen : GameUiView
{
    [UiRef] private readonly Label _name = null!;
    [UiRef] private readonly Button _closeButton = null!;

    public static event Action<IUiDefinition>? Shown;

    public static PrefabAssetReference Template { get; } = UiViewTypes.ReferenceTo(nameof(MissingScreen));

    protected override void OnLoaded()
    {
        _name.Text = $"{UiDefinition}";
        _closeButton.Clicked.Add(CloseView);
    }

    protected override void OnOpeningView() => Shown?.Invoke(UiDefinition);
}
