/*
 * Chooses what the event's HUD button does from the event's status: an announced event shows its
 * announcement, and a loaded, active one opens the board, or leads to the entry quest while that
 * is incomplete. In other states a click does nothing.
 */
namespace Pallmere.Game.Events;

public sealed class HudTileEventPanelView : AbstractHudSeasonalEventPanelView
{
    [Install] public ITileEventService TileEventService = null!;

    protected override IEventBaseService Service => TileEventService;

    protected override Key GetActiveEventCurrency() => Player.TileEvents.GetActiveEventCurrency();

    protected override void OnButtonClicked()
    {
        if (Is(EventStatus.EventAnnounced))
            ShowAnnouncement(Service.NextEvent.EventId, Service.EventName);
        else if (Is(EventStatus.EventActiveAndLoaded) && Player.TileEvents.IsEntryQuestCompleted())
            TileEventService.EnterActiveTileEvent();
        else if (Is(EventStatus.EventActiveAndLoaded))
            DeepLinkGuidanceService.GuideMeToQuest(Player.TileEvents.GetActiveTileStageEntryQuest());
    }
}
