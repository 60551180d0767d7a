/*
 * Turns messages about timed events, video ads, passes, shop gifts, chest encounters and rifts
 * into calls on the emitter. Each Setup method only registers listeners; a callback runs later,
 * when ServeWaits receives the executed action, so what it reads from _zone is the state at that
 * moment, not when the message was published. Where a message lacks a fact, such as the event type
 * or the ads left, helper methods look it up in the zone's logic classes.
 */
namespace Pallmere.Game.Diagnostics;

// This part collects facts about timed events, passes, offers, videos and rifts.
public sealed partial class TrackingDataCollector
{
    /// <summary>Returns the provider of a video, or null if the action has nothing to do with videos.</summary>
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
        On<ZoneEventParticipationEvent>((e, time) => _emitter.SendEventParticipationEvent(e.UniqueEventName, time));
        On<ZoneEventCompletionEvent>((e, time) => _emitter.SendEventCompletionEvent(e.UniqueEventName, time));
        On<ZoneEventCompletedEventQuestEvent>((e, time) =>
        {
            // Hidden quests send no record here, whereas SetupQuestListeners sends them with a
            // flag.
            if (!_zone.QuestSystems.IsQuestHidden(e.QuestId))
                _emitter.SendEventQuestCompletionEvent(e.QuestId, e.EventName, time);
        });
        On<ZoneEventCurrencyReceiveEvent>((e, time) => _emitter.SendEventCurrencyReceiveEvent(e.Event, e.Currency, e.UsageContext, time));
        On<ZoneEventCurrencySpendEvent>((e, time) => _emitter.SendEventCurrencySpendEvent(e.Event, e.Currency, e.UsageContext, time));
        // The message has only the event id, so both the type and the prizes are looked up when
        // the action arrives. The type is Key.None if no active event matches the id by then.
        On<ZoneEventMilestonesFinalRewardClaimed>(
            (e, time) => SendPrizes(GetActiveEventType(e.EventId), _zone.EventMilestones.GetGrandPrizeRewards(e.EventId), time));
        On<ZoneMarketChallengeGrandPrizeClaimedEvent>((e, time) => SendPrizes(Key.MarketChallengeEvent, e.Rewards, time));

        void SendPrizes(Key eventType, IEnumerable<ZoneIntData> prizes, DateTime time)
        {
            foreach (var prize in prizes)
                _emitter.SendGrandPrizeCollectedEvent(eventType, prize, time);
        }
    }

    /// <summary>
    /// Finds the type by comparing the id with the ids of active events, and returns the first
    /// match or Key.None. The general EventLogic is asked first, then the logic of chest, timed
    /// stage and maze events, each of which compares a different property: ContainerId, StageId or
    /// EventId.
    /// </summary>
    private Key GetActiveEventType(EntityId eventId)
    {
        foreach (var type in (ReadOnlySpan<Key>)[Key.TileEvent, Key.TimedStageEvent, Key.MazeEvent])
        {
            if (_zone.EventLogic.TryGetActiveEvent(type, out var active) && active.EventId == eventId)
                return active.EventType;
        }

        if (_zone.ChestEventLogic.HasActiveEvent() && _zone.ChestEventLogic.GetActiveEventConfig().ContainerId == eventId)
            return _zone.ChestEventLogic.GetActiveEventType();
        if (_zone.TimedStageEventLogic.HasActiveEvent() && _zone.TimedStageEventLogic.GetActiveEventConfig().StageId == eventId)
            return Key.TimedStageEvent;
        return _zone.MazeEventLogic.HasActiveEvent() && _zone.MazeEventLogic.GetActiveEventConfig().EventId == eventId
            ? Key.MazeEvent
            : Key.None;
    }

    private void SetupChestEventTrackingListeners()
    {
        On<ZoneChestEventGrandPrizeCollectedEvent>((e, time) => _emitter.SendGrandPrizeCollectedEvent(ChestEvent(time), e.Reward, time));
        On<ZoneChestEventChestCollectedEvent>((e, time) => _emitter.SendChestEventChestOpenedEvent(
            ChestEvent(time), e.ChestType, e.TrackingEventName, e.ChestContent, e.HasWonDailyPrize, e.Cost, e.Progress.Value, time));
        On<ZoneEventBuildingUpgradedEvent>(
            (e, time) => _emitter.SendEventBuildingLevelupEvent(ChestEvent(time), e.Building, e.NewLevel, e.Cycle, time));

        // Asks for the event running at the time of the action and reports its EventSubType, so
        // the records of chest events depend on that time.
        Key ChestEvent(DateTime time) => _zone.ChestEventLogic.GetRunningEvent(time).EventSubType;
    }

    private void SetupMazeAndTileEventTrackingListeners()
    {
        On<ZoneMazeEventStageFinishedEvent>(
            (e, time) => _emitter.SendMazeEventStageFinishedEvent(e.EventId, e.StageId, e.StarRating, time));
        // The quest may belong to something else, so SendMazeAchievement sends nothing unless it
        // is among the quests of the active maze.
        On<ZoneStageMilestoneQuestClaimedEvent>((e, time) => SendMazeAchievement(e.QuestId, time));
        On<ZoneTileEventStageFinishedEvent>(
            (e, time) => _emitter.SendTileEventMapCompletedEvent(e.EventId, $"{e.FinishedStages}", e.StarRating, time));
    }

    private void SendMazeAchievement(EntityId quest, DateTime time)
    {
        if (!_zone.MazeEventLogic.HasActiveEvent())
            return;
        var maze = _zone.MazeEventLogic.GetActiveEventConfig().EventId;
        var quests = _zone.EventMilestones;
        if (!quests.GetAllQuestsForEvent(maze).Contains(quest))
            return;
        // Counts the claimed quest as one step after the completed ones. With 2 completed and 3
        // remaining quests, step is 3 and the progress text is "3/6". The name sent with it is
        // that of the first quest in the line, so the steps of a line share one name.
        var step = quests.GetCompletedQuestAmountInQuestLine(quest) + 1;
        _emitter.SendMazeEventAchievementClaimed(
            maze, GameIdMeta.GetName(quests.GetFirstQuestInQuestLine(quest), nameof(EntityId)),
            $"{step}/{step + quests.GetRemainingQuestAmountInQuestLine(quest)}", time);
    }

    private void SetupVideoAdsTrackingListeners()
    {
        Report<ZoneVideoAdStartedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.WatchStart, action));
        Report<ZoneVideoAdWatchedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.WatchFinish, action));
        Report<ZoneVideoAdChestDismissedEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.Dismiss, action));
        Report<ZoneVideoAdErrorOccuredEvent>((e, action) => Video(e.EntityId, e.LastWatchedTime, VideoAdAction.Error, action, e.ErrorCode));
        // Finishing a production with a video has its own record, which combines the usual video
        // data with the cost, the remaining time and the boosts applied to the building at the
        // time of the action.
        SubscribeToEventAndExecutedAction<ZoneVideoAdWatchedProductionFinishEvent>((e, action) =>
            _emitter.SendVideoAdProductionFinishBackendTrackingEvent(
                Video(e.VideoAdEntityId, e.LastAdWatchedTime, VideoAdAction.WatchFinish, action), action.ExecutionTime,
                e.SecondsToCompletion,
                e.CostToCompletion, e.ProducedItemZoneType, GetAppliedBoostsForProcess(TypeOf(e.BuildingEntityId), action.ExecutionTime),
                e.BuildingEntityId));

        void Report<T>(Func<T, IZoneAction, VideoAdTrackingData> describe)
            where T : IMessage =>
            SubscribeToEventAndExecutedAction<T>(
                (e, action) => _emitter.SendVideoAdBackendTrackingEvent(describe(e, action), action.ExecutionTime));

        // Builds the common video data. Ads left are the cap minus those watched in the cycle, so
        // a cap of 5 with 2 watched gives 3. The time since the last video is cut to whole
        // seconds: 90.9 becomes 90. The provider is null if the executed action is not one of the
        // four in ProviderOf, and error stays 0 except for the error message.
        VideoAdTrackingData Video(EntityId placement, DateTime lastWatched, VideoAdAction step, IZoneAction action, int error = 0)
        {
            var videos = _zone.VideoAdsLogic;
            var time = action.ExecutionTime;
            var cap = videos.GetCycleAdCap(placement);
            return new(
                videos.GetCurrentAdWatchId(), videos.GetPlacementTypeName(placement), step,
                cap - videos.GetWatchedAdsInCycle(placement, time), cap,
                (int)(time - lastWatched).TotalSeconds, ProviderOf(action), error);
        }
    }

    private void SetupPassTrackingListeners()
    {
        // Only the logic object is kept here; the active event id is read anew whenever a callback
        // needs it.
        var pass = _zone.GoldenPassEventLogic;
        On<ZoneFinishedGoldenPassTaskEvent>(
            (e, time) => _emitter.SendGoldenPassTaskFinishedEvent(
                pass.GetActiveEventId(), e.FinishedTask.EntityId, e.FinishedTask.ProgressReward, time));
        On<ZoneGoldenPassEventPassUnlockedEvent>(
            (e, time) => _emitter.SendGoldenPassPassBoughtEvent(
                pass.GetActiveEventId(), e.UnlockedPass, pass.GetDayOfActiveEvent(time), time));
        On<ZoneCollectedGoldenPassRewardEvent>((e, time) => _emitter.SendGoldenPassRewardCollectedEvent(
            pass.GetActiveEventId(), e.RewardInfo.GetReward(e.PassType), e.PassType, e.RewardInfo.RewardIndex,
            e.RewardInfo.IsMilestoneReward,
            time));
        On<ZoneEventPassProgressEvent>(
            (e, time) => _emitter.SendEventPassProgressEvent(
                e.EventPassEvent, e.Reward, e.Step, e.IsPremiumLaneUnlocked, e.IsCompleted, time));
    }

    private void SetupShopListeners()
    {
        // Shop messages carry their own ExecutionTime, which is sent instead of the action's time.
        // The record still waits for the next executed action.
        On<EndlessSaleClaimRewardsEvent>((e, _) => _emitter.SendEndlessSaleClaimRewardEvent(e.RewardIndex, e.ShopOffer, e.ExecutionTime));
        On<ZoneCashShopFreeGiftClaimedEvent>((e, _) => _emitter.SendCashShopFreeGiftClaimedEvent(e.ExecutionTime));
    }

    private void SetupChestEncounterListeners()
    {
        On<ZoneChestEncounterChestSpawnedEvent>((e, _) => _emitter.SendChestEncounterChestSpawnedEvent($"{e.Rarity}", e.ExecutionTime));
        On<ZoneChestEncounterChestOpenedEvent>(
            (e, _) => _emitter.SendChestEncounterChestOpenedEvent($"{e.Rarity}", e.IsOpenedWithKey, e.ExecutionTime));
    }

    private void SetupRiftsListeners()
    {
        On<ZoneActiveRiftStartedEvent>(
            (e, time) => _emitter.SendActiveRiftStartedEvent(e.Seed, e.AccessCost, e.SelectedNpcs, e.Theme, time));
        On<ZoneFinishedActiveRiftEvent>((e, time) => _emitter.SendActiveRiftFinishedEvent(e.Seed, time));
        On<ZoneTreasureRiftStartedEvent>((e, time) => _emitter.SendTreasureRiftStartedEvent(e.RiftPointsCost, time));
        On<ZoneFinishedTreasureRiftEvent>((_, time) => _emitter.SendTreasureRiftFinishedEvent(time));
        // SetupResourceListeners listens to the same message, so this record comes in addition to
        // what is sent there. The delta keeps its sign, so losing points gives a negative amount.
        On<ZoneItemAddedOrRemovedEvent>((e, time) =>
        {
            if (e.ResourceType == Key.RiftPoints)
                _emitter.SendRiftPointsChangedEvent(e.DeltaAmount, e.NewAmount, time);
        });
    }
}
