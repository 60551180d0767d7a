/*
 * Adds the fairground to the home stage and the HUD rows that several events share. AddTo calls
 * AddRanks for the tile, maze and chest events, which gives each the same pair of rows for its
 * daily ranking reward. The event services are read inside functions when a row is checked, so
 * they needn't be set yet when AddTo runs.
 */
namespace Pallmere.Content.Events;

/// <summary>Adds the fair, and the parts of the HUD that all events share.</summary>
internal static class EventBaseContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Sceneries.Include(EntityIdConstants.HomeStage, FairGround.Build);

        var hud = content.Hud;
        var services = content.Services;
        // The mask takes the two rift stages out of the played ones.
        hud.Element("HudEventContainerView").On(HudStages.Played & ~(HudStages.Rift | HudStages.RiftTreasure)).AtTop();
        hud.Choice(HudTurn.ForcedEventEnd, () => services.ZoneInfoService.Player.ForcedEventEndInfo.HasRewardData(),
            "ForcedEventEndRewardScreenView");
        hud.Choice(HudTurn.Reminder, () => services.TimedReminderService.ShouldOpenEventPassReminderPopup(), "EventPassReminderPopupView");

        // The filter ignores changes to other statuses.
        hud.ChooseAgainOn<EventStateChanged>(
            static changed => changed.Status is EventStatus.EventRunning or EventStatus.EventActiveAndLoaded);
        hud.ChooseAgainOn<SeasonalEventService.LoadedEventUiDefinitionChanged>();
        AddRanks<ZoneTileEventDailyRankingDeterminedEvent, ZoneTileEventEndRankingDeterminedEvent>(
            hud, services, Key.TileEvent, () => services.TileEventService);
        AddRanks<ZoneMazeEventDailyRankingDeterminedEvent, ZoneMazeEventEndRankingDeterminedEvent>(
            hud, services, Key.MazeEvent, () => services.MazeEventService);
        AddRanks<ZoneChestEventDailyRankingDeterminedEvent, ZoneChestEventEndRankingDeterminedEvent>(
            hud, services, Key.ChestEvent, () => services.ChestEventService);
    }

    /// <summary>When the event has ended, the goods of the last day are part of its final reward.</summary>
    private static void AddRanks<TDailyRank, TEndRank>(
        HudWires hud, MainInstaller services, Key eventType, Func<IEventBaseService> service)
        where TDailyRank : IMessage
        where TEndRank : IMessage
    {
        // IsDue keeps the two rows apart, because one needs an event that is no longer running and
        // the other a running one. After the end, the row calls CollectDailyRankingRewards instead
        // of opening the daily popup.
        hud.Choice(HudTurn.DailyRank, () => IsDue(isRunning: false),
            () => services.EventRankingService.SourceOf(eventType).CollectDailyRankingRewards!());
        hud.Choice(HudTurn.DailyRank, () => IsDue(isRunning: true), "EventDailyRankPopupView",
            () => new EventDailyRankPopupView.UiData(eventType));
        hud.ChooseAgainOn<TDailyRank>();
        hud.ChooseAgainOn<TEndRank>();

        bool IsDue(bool isRunning) =>
            service().ShouldOpenDailyEventRankingRewardPopup() && service().HasActiveRunningEvent() == isRunning;
    }
}
