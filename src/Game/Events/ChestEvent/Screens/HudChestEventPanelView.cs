/*
 * Adds the chest event's service, currency and click action to the seasonal HUD panel, and aims a
 * drop target at the event's progress currency.
 */
namespace Pallmere.Game.Events;

public sealed class HudChestEventPanelView : AbstractHudSeasonalEventPanelView
{
    [Install] public IChestEventService ChestEventService = null!;

    [UiRef] public BrellowResourceDropTarget EventProgressResourceDropTarget = null!;

    protected override IEventBaseService Service => ChestEventService;

    protected override Key GetActiveEventCurrency() => Player.ChestEvents.GetActiveEventCurrency();

    protected override void ShowActiveEvent()
    {
        base.ShowActiveEvent();
        var progress = Player.ChestEvents.GetActiveEventProgressCurrency();
        // Category and subtype come from the same currency, so that flying progress items are
        // matched to this panel.
        EventProgressResourceDropTarget.ResourceCategory = ResourceDropsView.GetFlyingResourceGroup(progress);
        EventProgressResourceDropTarget.SubType = progress;
    }

    protected override void OnButtonClicked() => ChestEventService.OpenChestEvent();
}
