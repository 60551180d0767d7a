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

/// <summary>Tells the player why a disabled button can't be used when it is clicked.</summary>
public sealed class RefusedButtonNotice : Component
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The key of the text.</summary>
    public string Text = "";

    protected override void OnCreated() => Get<Button>()!.Refused.Add(() => MessageHub.Publish(
        new ShowNotificationTextEvent(Loca.GetText(Text), SpawnPositions.Center, DiscardDuplicates: true, FloatingTime: 2)));
}

/// <summary>Closes a screen, after an animation if there is one.</summary>
[ForElement("Button")]
public sealed class CloseUiCommandButton : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    public UiViewType? View;
    [UiRef(Optional = true)] public SimpleUiAnimationBase? CloseAnimation;

    [UiRef(Own = true)] private readonly Button _button = null!;

    public void CloseView()
    {
        if (CloseAnimation == null)
        {
            Publish();
        }
        else if (!CloseAnimation.Playing)
        {
            CloseAnimation.OnAnimationFinishedOnce = OnAnimationFinished;
            CloseAnimation.Play(backwards: true);
        }
    }

    protected override void OnCreated() => _button.Clicked.Add(CloseView);

    protected override void OnDestroyed() => _button.Clicked.Remove(CloseView);

    /// <summary>If the screen was closed in another way meanwhile, this only runs when it opens again.</summary>
    private void OnAnimationFinished()
    {
        if (CloseAnimation!.Backwards)
            Publish();
    }

    private void Publish() => MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(View!));
}
