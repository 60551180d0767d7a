namespace Pallmere.Game.Events;

/// <summary>Shows how much the player has of an event's currency. The number rises when flying icons land.</summary>
public sealed class EventCurrencyView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public DropTargetProgress Counter = null!;
    [UiRef] public BrellowResourceDropTarget DropTarget = null!;
    [UiRef] public ZoneTypeImage Image = null!;

    public void Show(Key currency)
    {
        Image.ZoneType = currency;
        DropTarget.ResourceCategory = ResourceDropsView.GetFlyingResourceGroup(currency);
        DropTarget.SubType = currency;
        Counter.Init<ZoneItemAddedOrRemovedEvent>(
            default, currency, () => InfoService.Player.Items.GetAmount(currency, TimeService.GetDateTimeNow()));
    }
}
