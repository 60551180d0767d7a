namespace Pallmere.Game.Diagnostics;

/// <summary>A screen that shows the state of the game, and whether the game has recovered from an error since the screen opened.</summary>
public abstract class DeveloperView : GameUiView
{
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public SceneObject GameReloadedIndicator = null!;
    [UiRef] public SceneObject ContinueButtonClickedIndicator = null!;

    /// <summary>The version of the server, or null until it has answered.</summary>
    protected string? ServerVersion { get; private set; }

    protected abstract TriggerType Beat { get; }

    protected abstract void Refresh();

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<BackendVersionReceivedEvent>(received => ServerVersion = received.Version, this);
        MessageHub.Subscribe<GameRestartedEvent>(_ => GameReloadedIndicator.ActiveSelf = true, this);
        MessageHub.Subscribe<ContinueButtonOnErrorScreenPressedEvent>(_ => ContinueButtonClickedIndicator.ActiveSelf = true, this);
        TickProvider.Subscribe(OnBeat, SubscriptionOrigin.System, Beat);
        Refresh();
    }

    protected override void OnClosingView()
    {
        MessageHub.UnsubscribeAll(this);
        TickProvider.Unsubscribe(OnBeat, Beat);
    }

    private void OnBeat(float delta) => Refresh();
}
