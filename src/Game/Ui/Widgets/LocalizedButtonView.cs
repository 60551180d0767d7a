namespace Pallmere.Game.Ui;

/// <summary>A button whose text and job are given while the game runs.</summary>
public sealed class LocalizedButtonView : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public LocalizedMeshText ButtonText = null!;

    /// <summary>In place of all that the button did before.</summary>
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
