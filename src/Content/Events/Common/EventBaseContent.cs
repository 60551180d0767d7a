namespace Pallmere.Content.Events;

/// <summary>The HUD's rows that all events share.</summary>
internal static class EventBaseContent
{
    public static void AddTo(ContentBuilder content)
    {
        var (hud, services) = (content.Hud, content.Services);
        hud.Element("HudEventContainerView").On(HudStages.Played & ~(HudStages.Rift | HudStages.RiftTreasure)).AtTop();
        hud.Choice(HudTurn.ForcedEventEnd, () => services.MainHudService.HasForcedEventEndRewards(), "ForcedEventEndRewardScreenView");

        hud.ChooseAgainOn<EventStateChanged>(static changed => changed.Status is EventStatus.EventRunning or EventStatus.EventActiveAndLoaded);
        hud.ChooseAgainOn<SeasonalEventService.LoadedEventUiDefinitionChanged>();
        hud.ChooseAgainOn<TileEventService.TileEventStartedEvent>();
        hud.ChooseAgainOn<ZoneTileEventDailyRankingDeterminedEvent>();
        hud.ChooseAgainOn<ZoneTileEventEndRankingDeterminedEvent>();
        hud.ChooseAgainOn<ZoneMazeEventDailyRankingDeterminedEvent>();
        hud.ChooseAgainOn<ZoneMazeEventEndRankingDeterminedEvent>();
        hud.ChooseAgainOn<ZoneChestEventDailyRankingDeterminedEvent>();
        hud.ChooseAgainOn<ZoneChestEventEndRankingDeterminedEvent>();
    }
}
