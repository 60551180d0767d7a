namespace Pallmere.Game.Ui;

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
