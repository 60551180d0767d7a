/*
 * Forwards the engine's four callbacks per frame to the TickProvider, and the host's background,
 * focus and quit events to the MessageHub. Both targets are null until CompositionRoot calls
 * StartLifecycle, and whatever arrives earlier is dropped, not queued. The host's events are
 * subscribed in OnCreated and released in OnDestroyed.
 */
namespace Pallmere.Game.Startup;

/// <summary>Converts the engine's frames into ticks, and events of the window into messages.</summary>
public sealed class ApplicationLifecycle : Component, IUpdate, ILateUpdate, IAfterCameraUpdate, IEndOfFrameUpdate
{
    private TickProvider? _tickProvider;
    private MessageHub? _messageHub;

    /// <summary>Starts ticks and messages. There are none before this.</summary>
    public void StartLifecycle(TickProvider tickProvider, MessageHub messageHub)
    {
        _tickProvider = tickProvider;
        _messageHub = messageHub;
    }

    public void Update() => _tickProvider?.Tick(Time.Delta);

    public void LateUpdate() => _tickProvider?.LateUpdateTick();

    public void AfterCameraUpdate() => _tickProvider?.LateUpdateAfterCameraTick();

    public void EndOfFrameUpdate() => _tickProvider?.LateUpdateEndOfFrameTick();

    protected override void OnCreated()
    {
        GameHost.BackgroundChanged += OnBackgroundChanged;
        GameHost.FocusChanged += OnFocusChanged;
        GameHost.Quitting += OnQuitting;
    }

    /// <summary>
    /// Mirrors OnCreated; an event added there has to be removed here, or the host would go on
    /// calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed()
    {
        GameHost.BackgroundChanged -= OnBackgroundChanged;
        GameHost.FocusChanged -= OnFocusChanged;
        GameHost.Quitting -= OnQuitting;
    }

    /// <summary>
    /// A return to the foreground publishes two messages, the general change first; going to the
    /// background publishes one.
    /// </summary>
    private void OnBackgroundChanged(bool isInBackground)
    {
        _messageHub?.Publish(new ApplicationLifecycleChangedEvent(isInBackground ? AppLifecycle.ToBackground : AppLifecycle.ToForeground));
        if (!isInBackground)
            _messageHub?.Publish(new ApplicationBroughtToForegroundEvent());
    }

    /// <summary>
    /// Only the loss of focus is published; regaining it sends nothing.
    /// </summary>
    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
            _messageHub?.Publish(new ApplicationFocusLostEvent());
    }

    /// <summary>
    /// Listeners hear that the game is about to quit before they get the Exit state.
    /// </summary>
    private void OnQuitting()
    {
        _messageHub?.Publish(new ApplicationAboutToQuitEvent());
        _messageHub?.Publish(new ApplicationLifecycleChangedEvent(AppLifecycle.Exit));
    }
}
