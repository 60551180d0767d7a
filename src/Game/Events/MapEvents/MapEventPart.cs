namespace Pallmere.Game.Events;

/// <summary>A part of a screen that works for both events. Its subscriptions end when it is switched off.</summary>
public abstract class MapEventPart : SubPresenter
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;

    public Key EventType;

    public MapEventSource Source => field ??= MapEventSource.Of(EventType, InfoService, MessageHub);

    protected IZonePlayerInfo Player => InfoService.Player;
    protected DateTime Now => TimeService.GetDateTimeNow();

    protected void On<T>(Action react) where T : IMessage => MessageHub.Subscribe<T>(_ => react(), this);

    protected override void OnClosed() => Unsubscribe();

    protected override void OnDisabled() => Unsubscribe();

    private void Unsubscribe()
    {
        MessageHub.Forget(this);
    }
}
