/*
 * Shows the currency of the active chest event whenever this view opens.
 */
namespace Pallmere.Game.Events;

public sealed class HudChestEventCurrencyView : EventScreenView
{
    [UiRef] public EventCurrencyView Currency = null!;

    protected override void OnOpeningView() => Currency.Show(Player.ChestEvents.GetActiveEventCurrency());
}
