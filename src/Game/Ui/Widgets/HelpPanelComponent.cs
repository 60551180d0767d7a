namespace Pallmere.Game.Ui;

/// <summary>A short explanation that a button opens and any click closes.</summary>
public sealed class HelpPanelComponent : Component, ILateUpdate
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

    public void Show()
    {
        HelpPanel.SceneObject.ActiveSelf = true;
        Place();
    }

    public void Hide() => HelpPanel.SceneObject.ActiveSelf = false;

    /// <summary>The window may be resized while the panel is shown.</summary>
    public void LateUpdate()
    {
        if (HelpPanel.SceneObject.ActiveSelf)
            Place();
    }

    protected override void OnCreated() => Hide();

    /// <summary>
    /// Places the panel over its card, and not below that, where the next card would cover it. In a wide window it is centred, because the
    /// card may be at the lower edge.
    /// </summary>
    private void Place()
    {
        var plate = (Rectangle)OkButton.SceneObject.Parent!.Transform;
        HelpPanel.AnchoredPosition = new Vector2(0, Math.Max(0, (plate.Size.Y - HelpPanel.Size.Y) / 2));
        if (SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle is { Size.X: >= Split.WideCanvas } window)
            HelpPanel.Position = window.Position;
    }

    private static void Bind(Button button, Action action)
    {
        button.Clicked.Clear();
        button.Clicked.Add(action);
    }
}
