namespace Pallmere.Game.Ui;

/// <summary>Opens a screen, so that a template needs no code for it.</summary>
[ForElement("Button")]
public sealed class OpenUiCommandButton : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    public UiViewType View = null!;

    public void OpenView() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(View));

    protected override void OnEnabled() => Get<Button>()!.Clicked.Add(OpenView);

    protected override void OnDisabled() => Get<Button>()?.Clicked.Remove(OpenView);
}
