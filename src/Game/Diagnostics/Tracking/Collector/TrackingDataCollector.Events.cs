using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Diagnostics;

// Timed events, passes, offers, videos and rifts.
public sealed partial class TrackingDataCollector
{
    /// <summary>None when the message was matched with an action that is about something else.</summary>
    private static string? ProviderOf(IZoneAction action) => action switch
    {
        ZoneVideoAdStartedAction started => started.AdProvider,
        ZoneVideoAdWatchedAction watched => watched.AdProvider,
        ZoneVideoAdDismissedAction dismissed => dismissed.AdProvider,
        ZoneVideoAdErrorAction failed => failed.AdProvider,
        _ => null,
    };

    private void SetupSharedInGameEventTrackingListeners()
    {
        On<ZoneEventParticipationEvent>((e, time) => emitter.SendEventParticipationEvent(e.UniqueEventName, time));
        On<ZoneEventCompletionEvent>((e, time) => emitter.SendEventCompletionEvent(e.UniqueEventName, time));
        On<ZoneEventCompletedEventQuestEvent>((e, time) =>
        {
            if (!zone.QuestSystems.IsQuestHidden(e.QuestId))
                emitter.SendEventQuestCompletionEvent(e.QuestId, e.EventName, time);
        });
        On<ZoneEventCurrencyReceiveEvent>((e, time) => emitter.SendEventCurrencyReceiveEvent(e.Event, e.Currency, e.UsageContext, time));
        On<ZoneEventCurrencySpendEvent>((e, time) => emitter.SendEventCurrencySpendEvent(e.Event, e.Currency, e.UsageContext, time));
        On<ZoneEventMilestonesFinalRewardClaimed>(
            (e, time) => SendPrizes(GetActiveEventType(e.EventId), zone.EventMilestones.GetGrandPrizeRewards(e.EventId), time));
        On<ZoneMarketChallengeGrandPrizeClaimedEvent>((e, time) => SendPrizes(Key.MarketChallengeEvent, e.Rewards, time));

        void SendPrizes(Key eventType, IEnumerable<ZoneIntData> prizes, DateTime time)
        {
            foreach (var prize in prizes)
                emitter.SendGrandPrizeCollectedEvent(eventType, prize, time);
        }
    }

    private Key GetActiveEventType(EntityId eventId)
    {
        foreach (var type in (ReadOnlySpan<Key>)[Key.TileEvent, Key.TimedStageEvent, Key.MazeEvent])
        {
            if (zone.EventLogic.TryGetActiveEvent(type, out var active) && active.EventId == eventId)
                return active.EventType;
        }

        if (zone.ChestEventLogic.HasActiveEvent() && zone.ChestEventLogic.GetActiveEventConfig().ContainerId == eventId)
            return zone.ChestEventLogic.GetActiveEventType();
        if (zone.TimedStageEventLogic.HasActiveEvent() && zone.TimedStageEventLogic.GetActiveEventConfig().StageId == eventId)
            return Key.TimedStageEvent;
        return zone.MazeEventLogic.HasActiveEvent() && zone.MazeEventLogic.GetActiveEventConfig().EventId == eventId
            ? Key.MazeEvent
            : Key.None;
    }

    private void SetupChestEventTrackingListeners()
    {
        On<ZoneChestEventGrandPrizeCollectedEvent>((e, time) => emitter.SendGrandPrizeCollectedEvent(ChestEvent(time), e.Reward, time));
        On<ZoneChestEventChestCollectedEvent>((e, time) => emitter.SendChestEventChestOpenedEvent(
            ChestEvent(time), e.ChestType, e.TrackingEventName, e.ChestContent, e.HasWonDailyPrize, e.Cost, e.Progress.Value, time));
        On<ZoneEventBuildingUpgradedEvent>(
            (e, time) => emitter.SendEventBuildingLevelupEvent(ChestEvent(time), e.Building, e.NewLevel, e.Cycle, time));

        Key ChestEvent(DateTime time) => zone.ChestEventLogic.GetRunningEvent(time).EventSubType;
    }

    private void SetupMazeAndTileEventTrackingListeners()
    {
        On<ZoneMazeEventStageFinishedEvent>((e, time) => emitter.SendMazeEventStageFinishedEvent(e.EventId, e.StageId, e.StarRating, time));
        On<ZoneStageMilestoneQuestClaimedEvent>((e, time) => SendMazeAchievement(e.QuestId, time));
        On<ZoneTileEventStageFinishedEvent>(
            (e, time) => emitter.SendTileEventMapCompletedEvent(e.EventId, $"{e.FinishedStages}", e.StarRating, time));
    }

    private void SendMazeAchievement(EntityId quest, DateTime time)
    {
        if (!zone.MazeEventLogic.HasActiveEvent())
            return;
        var (maze, quests) = (zone.MazeEventLogic.GetActiveEventConfig().EventId, zone.EventMilestones);
        if (!quests.GetAllQuestsForEvent(maze).Contains(quest))
            return;
        var step = quests.GetCompletedQuestAmountInQuestLine(quest) + 1;
        emitter.SendMazeEventAchievementClaimed(
            maze, GameIdMeta.GetName(quests.GetFirstQuestInQuestLine(quest), nameof(EntityId)),
            $"{step}/{step + quests.GetRemainingQuestAmountInQuestLine(quest)}", time);
    }

    private void SetupVideoAdsTrackingListeners()
    {
        Report<ZoneVideoAdStartedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.WatchStart, action));
        Report<ZoneVideoAdWatchedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.WatchFinish, action));
        Report<ZoneVideoAdChestDismissedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.Dismiss, action));
        Report<ZoneVideoAdErrorOccuredEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.Error, action, e.ErrorCode));
        SubscribeToEventAndExecutedAction<ZoneVideoAdWatchedProductionFinishEvent>((e, action) =>
            emitter.SendVideoAdProductionFinishBackendTrackingEvent(
                Video(e.VideoAdEntityId, e.LastAdWatchedTime, VideoAdAction.WatchFinish, action), action.ExecutionTime,
                    e.SecondsToCompletion,
                e.CostToCompletion, e.ProducedItemZoneType, GetAppliedBoostsForProcess(TypeOf(e.BuildingEntityId), action.ExecutionTime),
                e.BuildingEntityId));

        void Report<T>(Func<T, IZoneAction, VideoAdTrackingData> describe)
            where T : IMessage =>
            SubscribeToEventAndExecutedAction<T>(
                (e, action) => emitter.SendVideoAdBackendTrackingEvent(describe(e, action), action.ExecutionTime));

        VideoAdTrackingData Video(EntityId placement, DateTime lastWatched, VideoAdAction step, IZoneAction action, int error = 0)
        {
            var (videos, time) = (zone.VideoAdsLogic, action.ExecutionTime);
            var cap = videos.GetCycleAdCap(placement);
            return new(
                videos.GetCurrentAdWatchId(), videos.GetPlacementTypeName(placement), step,
                    cap - videos.GetWatchedAdsInCycle(placement, time), cap,
                (int)(time - lastWatched).TotalSeconds, ProviderOf(action), error);
        }
    }

    private void SetupPassTrackingListeners()
    {
        var pass = zone.GoldenPassEventLogic;
        On<ZoneFinishedGoldenPassTaskEvent>((e, time) =>
            emitter.SendGoldenPassTaskFinishedEvent(pass.GetActiveEventId(), e.FinishedTask.EntityId, e.FinishedTask.ProgressReward, time));
        On<ZoneGoldenPassEventPassUnlockedEvent>(
            (e, time) => emitter.SendGoldenPassPassBoughtEvent(
                pass.GetActiveEventId(), e.UnlockedPass, pass.GetDayOfActiveEvent(time), time));
        On<ZoneCollectedGoldenPassRewardEvent>((e, time) => emitter.SendGoldenPassRewardCollectedEvent(
            pass.GetActiveEventId(), e.RewardInfo.GetReward(e.PassType), e.PassType, e.RewardInfo.RewardIndex,
                e.RewardInfo.IsMilestoneReward,
            time));
        On<ZoneEventPassProgressEvent>(
            (e, time) => emitter.SendEventPassProgressEvent(
                e.EventPassEvent, e.Reward, e.Step, e.IsPremiumLaneUnlocked, e.IsCompleted, time));
    }

    private void SetupShopListeners()
    {
        On<EndlessSaleClaimRewardsEvent>((e, _) => emitter.SendEndlessSaleClaimRewardEvent(e.RewardIndex, e.ShopOffer, e.ExecutionTime));
        On<ZoneCashShopFreeGiftClaimedEvent>((e, _) => emitter.SendCashShopFreeGiftClaimedEvent(e.ExecutionTime));
    }

    private void SetupChestEncounterListeners()
    {
        On<ZoneChestEncounterChestSpawnedEvent>((e, _) => emitter.SendChestEncounterChestSpawnedEvent($"{e.Rarity}", e.ExecutionTime));
        On<ZoneChestEncounterChestOpenedEvent>(
            (e, _) => emitter.SendChestEncounterChestOpenedEvent($"{e.Rarity}", e.IsOpenedWithKey, e.ExecutionTime));
    }

    private void SetupRiftsListeners()
    {
        On<ZoneActiveRiftStartedEvent>(
            (e, time) => emitter.SendActiveRiftStartedEvent(e.Seed, e.AccessCost, e.SelectedNpcs, e.Theme, time));
        On<ZoneFinishedActiveRiftEvent>((e, time) => emitter.SendActiveRiftFinishedEvent(e.Seed, time));
        On<ZoneTreasureRiftStartedEvent>((e, time) => emitter.SendTreasureRiftStartedEvent(e.RiftPointsCost, time));
        On<ZoneFinishedTreasureRiftEvent>((_, time) => emitter.SendTreasureRiftFinishedEvent(time));
        On<ZoneItemAddedOrRemovedEvent>((e, time) =>
        {
            if (e.ResourceType == Key.RiftPoints)
                emitter.SendRiftPointsChangedEvent(e.DeltaAmount, e.NewAmount, time);
        });
    }
}
