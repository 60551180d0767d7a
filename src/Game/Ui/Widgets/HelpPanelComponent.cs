namespace Pallmere.Game.Ui;

/// <summary>A short explanation that a button opens and any click closes.</summary>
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

    /// <summary>Shows the panel over its card. In a wide window it is centred, because the card may be at the lower edge.</summary>
    public void Show()
    {
        HelpPanel.SceneObject.ActiveSelf = true;
        HelpPanel.AnchoredPosition = Vector2.Zero;
        if (SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle is { Size.X: >= Split.WideCanvas } window)
            HelpPanel.Position = window.Position;
    }

    public void Hide() => HelpPanel.SceneObject.ActiveSelf = false;

    protected override void OnCreated() => Hide();

    private static void Bind(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}
