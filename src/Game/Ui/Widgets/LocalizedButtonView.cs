namespace Pallmere.Game.Ui;

/// <summary>A button whose text and action are set while the game is running.</summary>
public sealed class LocalizedButtonView : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public LocalizedMeshText ButtonText = null!;

    /// <summary>Sets the action, in place of all earlier ones.</summary>
    public void Init(Action action)
    {
        Button.Clicked.Clear();
        Button.Clicked.Add(action);
    }

    public void Init(string buttonLocaKey, Action action)
    {
        Init(action);
        ButtonText.Key = buttonLocaKey;
    }
}
