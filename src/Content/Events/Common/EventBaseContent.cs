namespace Pallmere.Content.Events;

/// <summary>The fair ground, and the rows of the HUD that all events share.</summary>
internal static class EventBaseContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Sceneries.Include(EntityIdConstants.HomeStage, FairGround.Build);

        var (hud, services) = (content.Hud, content.Services);
        hud.Element("HudEventContainerView").On(HudStages.Played & ~(HudStages.Rift | HudStages.RiftTreasure)).AtTop();
        hud.Choice(HudTurn.ForcedEventEnd, () => services.MainHudService.HasForcedEventEndRewards(), "ForcedEventEndRewardScreenView");
        hud.Choice(HudTurn.Reminder, () => services.MainHudService.ShouldOpenEventPassReminderPopup(), "EventPassReminderPopupView");

        hud.ChooseAgainOn<EventStateChanged>(
            static changed => changed.Status is EventStatus.EventRunning or EventStatus.EventActiveAndLoaded);
        hud.ChooseAgainOn<SeasonalEventService.LoadedEventUiDefinitionChanged>();
        hud.ChooseAgainOn<TileEventService.TileEventStartedEvent>();
        AddRanks<ZoneTileEventDailyRankingDeterminedEvent, ZoneTileEventEndRankingDeterminedEvent>(
            hud, ZoneTypeNames.Key.TileEvent, () => services.MainHudService.ShouldOpenTileEventDailyRankingRewardPopup());
        AddRanks<ZoneMazeEventDailyRankingDeterminedEvent, ZoneMazeEventEndRankingDeterminedEvent>(
            hud, ZoneTypeNames.Key.MazeEvent, () => services.MainHudService.ShouldOpenMazeEventDailyRankingRewardPopup());
        AddRanks<ZoneChestEventDailyRankingDeterminedEvent, ZoneChestEventEndRankingDeterminedEvent>(
            hud, ZoneTypeNames.Key.ChestEvent, () => services.MainHudService.ShouldOpenChestEventDailyRankingRewardPopup());
    }

    private static void AddRanks<TDailyRank, TEndRank>(HudWires hud, ZoneTypeNames.Key eventType, Func<bool> hasDailyReward)
        where TDailyRank : IMessage
        where TEndRank : IMessage
    {
        hud.Choice(HudTurn.DailyRank, hasDailyReward, "EventDailyRankPopupView", () => new EventDailyRankPopupView.UiData(eventType));
        hud.ChooseAgainOn<TDailyRank>();
        hud.ChooseAgainOn<TEndRank>();
    }
}
