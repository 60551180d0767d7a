namespace Pallmere.Game.Ui;

/// <summary>A few words of help that a button brings and any click takes away.</summary>
public sealed class HelpPanelComponent : Component
{
    [UiRef] public Button HelpPanelButton = null!;
    [UiRef] public Rectangle HelpPanel = null!;
    [UiRef] public Button OkButton = null!;
    [UiRef] public Button BackgroundButton = null!;

    public void Init()
    {
        Bind(HelpPanelButton, Show);
        Bind(OkButton, Hide);
        Bind(BackgroundButton, Hide);
    }

    /// <summary>In the middle of the window, as its button may stand on an edge.</summary>
    public void Show()
    {
        HelpPanel.SceneObject.ActiveSelf = true;
        HelpPanel.Position = SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle.Position;
    }

    public void Hide() => HelpPanel.SceneObject.ActiveSelf = false;

    protected override void OnCreated() => Hide();

    private static void Bind(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}
