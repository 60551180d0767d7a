/*
 * Starts recording currency changes when the bar closes, and replays them in their order when it
 * opens, so that the bar can still react to them. Nothing is recorded before the bar has closed
 * for the first time. The replay is an ordinary publication, so it isn't limited to the bar.
 */
namespace Pallmere.Game.Hud;

public interface ICurrencyBarHudService : IBaseService;

public sealed class CurrencyBarHudServiceState : IServiceData
{
    public Queue<ZoneCurrencyChangedEvent> CurrencyChangedEvents { get; } = new();
}

/// <summary>Remembers changes of currencies while the bar that shows them is closed, and publishes them again when it opens.</summary>
public sealed class CurrencyBarHudService : BaseService<CurrencyBarHudServiceState>, ICurrencyBarHudService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;

    public required UiViewType CurrencyHudType { get; init; }

    protected override void StartService()
    {
        UiServiceWrapper.UiOpened += OnUiOpened;
        UiServiceWrapper.UiClosed += OnUiClosed;
    }

    protected override void StopService()
    {
        UiServiceWrapper.UiOpened -= OnUiOpened;
        UiServiceWrapper.UiClosed -= OnUiClosed;
        MessageHub.UnsubscribeAll(this);
    }

    private void OnUiClosed(UiViewType view)
    {
        if (view == CurrencyHudType)
            MessageHub.Subscribe<ZoneCurrencyChangedEvent>(OnCurrencyChanged, this);
    }

    private void OnUiOpened(UiViewType view)
    {
        if (view != CurrencyHudType)
            return;
        // Has to come before the loop. Otherwise each published change would come back to
        // OnCurrencyChanged and join the queue again, and the loop wouldn't end.
        MessageHub.Unsubscribe<ZoneCurrencyChangedEvent>(OnCurrencyChanged, this);
        while (State.CurrencyChangedEvents.TryDequeue(out var change))
            MessageHub.Publish(change);
    }

    private void OnCurrencyChanged(ZoneCurrencyChangedEvent change) => State.CurrencyChangedEvents.Enqueue(change);
}
