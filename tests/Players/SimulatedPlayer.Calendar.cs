/*
 * Lets the simulated player follow the calendar: daily gifts and tasks, the pass, the large events
 * and the timed stages. JoinIn does the housekeeping every two minutes, which means claiming,
 * joining and leaving. PlayEvents does the actual work in events that are joined and not over, and
 * gives way once _hasActed is set. An event passes through JoinOrLeave several times: it is joined
 * in one check, and after its end a later check claims, ranks and finishes it. What goes wrong on
 * the way is collected in Unpaid and Lost for the caller to examine.
 */
using Modules.ZoneSimulation.Actions.ChestEvent;
using Modules.ZoneSimulation.Actions.DailyChallenge;
using Modules.ZoneSimulation.Actions.EventMilestones;
using Modules.ZoneSimulation.Actions.EventRanking;
using Modules.ZoneSimulation.Actions.GoldenPassEvent;
using Modules.ZoneSimulation.Actions.LoginReward;
using Modules.ZoneSimulation.Actions.MazeEvent;
using Modules.ZoneSimulation.Actions.MultiStageEvent;
using Modules.ZoneSimulation.Actions.TimedStage;
using Modules.ZoneSimulation.Actions.TimedStageEvent;

namespace Pallmere.Design.Tests;

// This part deals with everything that depends on the day and the calendar.
public sealed partial class SimulatedPlayer
{
    /// <summary>The coins that are kept for seeds, feed and repairs.</summary>
    private const int Savings = 1000;

    /// <summary>
    /// The earliest time for the next check. The default lies far in the past, so the first call
    /// always goes through.
    /// </summary>
    private DateTime _nextLook;

    /// <summary>Whether the player also uses the daily gifts, tasks and packs, and plays the events.</summary>
    public bool JoinsIn { get; init; }

    /// <summary>Rewards that the last screen of an event has shown but that were never paid.</summary>
    public List<string> Unpaid { get; } = [];

    /// <summary>The player's rank in each event that has ended, beginning with 0.</summary>
    public List<(Key Event, int Points, int Place)> Rankings { get; } = [];

    /// <summary>Achievements that can't be completed, although nothing is left to do where they are earned.</summary>
    public List<string> Lost { get; } = [];

    /// <summary>Called for each kind of event that the player has left or hasn't joined.</summary>
    public Action<Key>? BeforeJoining { get; set; }

    /// <summary>
    /// Loads the initial state of a stage that an earlier edition has closed, as the game does when the player returns to it.
    /// </summary>
    public Action<EntityId>? LoadStage { get; set; }

    private IZoneEventLogic Schedule => game.EventLogic;

    /// <summary>Plays the events. Checking every two minutes is enough.</summary>
    private void JoinIn()
    {
        if (!JoinsIn || Now < _nextLook)
            return;
        _nextLook = Now.AddMinutes(2);
        TakeLoginReward();
        TakeDailyChallenge();
        TakeGoldenPass();
        // Opens free packs until none is left. When nothing matches, Find returns a default value,
        // whose Value of 0 ends the loop.
        while (game.NpcGachaLogic.FindAvailablePacks(Now).Find(IsFree) is { Value: > 0 } pack)
            Execute(new ZoneOpenNpcGachaPackAction { PackType = pack.ZoneType, Seed = NextSeed }, Journey);
        // The feature is asked for again before each kind, although the lambda ignores its
        // argument.
        foreach (var kind in EventWeeks.Kinds.Where(_ => game.UnlockLogic.IsFeatureUnlocked(SeasonalEventsFeature)))
            JoinOrLeave(kind);
        if (game.UnlockLogic.IsFeatureUnlocked(TimedStageEventsFeature))
            JoinOrLeaveTimedStage();
        if (game.StageLogic.HasClosedStages(Now))
            Execute(new ZoneCleanupClosedStagesAction(), seconds: 0);
        if (Here == HomeStage)
            BuyOrnament();

        static bool IsFree(ZoneIntData pack) => pack.ZoneType is not (NpcGachaPackPremium or NpcGachaPackFilm);
    }

    /// <summary>Buys one of each decoration, beginning with the cheapest, with coins that the farm doesn't need.</summary>
    private void BuyOrnament()
    {
        // An ornament is wished for only while none of its type is owned, so the list shrinks with
        // each purchase.
        var wished = ZoneKeyLookUp.GetZoneTypes(Group.Decorations).Where(ornament => IsForSale(ornament) && All(ornament) is []).ToList();
        // The count comes first because MinBy throws on an empty list of keys. With Savings at
        // 1000, an ornament for 300 needs 1300 coins. If there is no free ground, TryPurchase
        // returns null and nothing is bought.
        if (wished.Count > 0 && wished.MinBy(PriceOf) is var cheapest && PriceOf(cheapest) + Savings <= AmountOf(SoftCurrency)
            && FirstChapter.TryPurchase(game, cheapest) is { } purchase)
        {
            Execute(purchase, Journey);
        }
    }

    private void TakeLoginReward()
    {
        if (!game.UnlockLogic.IsFeatureUnlocked(LoginRewardFeature))
            return;
        // Without entries the calendar hasn't been opened yet. Opening it changes the information,
        // so the next condition reads it again.
        if (game.LoginRewardCalendarLogic.GetInfo(Now).Entries is null)
            Execute(new ZoneOpenLoginRewardAction(), seconds: 0);
        if (game.LoginRewardCalendarLogic.GetInfo(Now) is { IsCurrentRewardClaimed: false, HasUnclaimedPremiumReward: false })
            Execute(new ZoneLoginRewardClaimCurrentRewardAction(), Errand);
        // Copied first, because each claim changes which milestones are unclaimed.
        foreach (var milestone in game.LoginRewardMilestonesLogic.GetUnclaimedMilestones().ToList())
            Execute(new ZoneLoginRewardClaimMilestoneAction { Id = milestone }, Tap);
    }

    private void TakeDailyChallenge()
    {
        var challenge = game.DailyChallengeLogic;
        if (!challenge.IsFeatureUnlocked())
            return;
        // The finished challenge is claimed before a new one is started in the same check.
        if (challenge.IsCurrentDailyChallengeClaimable())
            Execute(new ZoneDailyChallengeClaimDailyRewardAction(), Tap);
        if (challenge.CanStartNewDailyChallenge(Now) && challenge.GetTimeUntilNextDailyChallenge(Now) <= TimeSpan.Zero)
            Execute(new ZoneDailyChallengeStartNewDailyChallengeAction(), seconds: 0);
    }

    private void TakeGoldenPass()
    {
        var pass = game.GoldenPassEventLogic;
        if (!pass.IsEventFeatureUnlocked())
            return;
        // The order lets one check finish an old season and join the next: finishing clears the
        // active event, which the condition for joining requires.
        if (pass.HasActiveEvent() && pass.IsActiveEventOver(Now))
            Execute(new ZoneFinishGoldenPassEventAction(), Errand);
        if (pass.HasActiveEvent() && pass.GetTimeUntilNextEventDay(Now) <= TimeSpan.Zero)
            Execute(new ZoneUpdateGoldenPassDailyTasksAction(), seconds: 0);
        if (!pass.HasActiveEvent() && pass.TryGetRunningEvent(Now, out var season))
            Execute(new ZoneParticipateOnGoldenPassEventAction { EventId = season.EventId }, Errand);
        // Goes through all the rewards at each check, so one that was reached since the last check
        // is found wherever it stands. Only the free row is claimed.
        for (var index = 0; index < pass.GetRewardCount(); index++)
        {
            if (pass.GetRewardInfo(index).EntityId is var reward && pass.CanRewardBeClaimed(reward, ZoneGoldenPassPassType.FreePass))
                Execute(new ZoneClaimGoldenPassRewardAction { RewardId = reward, PassType = ZoneGoldenPassPassType.FreePass }, Tap);
        }
    }

    private void JoinOrLeave(Key kind)
    {
        if (!Schedule.TryGetActiveEvent(kind, out var joined))
        {
            // Called before the schedule is read, so the callback can still change the times that
            // decide whether the event is running.
            BeforeJoining?.Invoke(kind);
            if (!Schedule.TryGetRunningEvent(kind, Now, out var running))
                return;
            Load(running.EventId);
            // The chest event keeps its quests in a container of its own, which has to be loaded
            // besides the event.
            if (kind == ChestEvent)
                Load(game.ChestEventLogic.GetCurrentEventQuestContainer(Now));
            Execute(JoiningOf(kind, running.EventId), Journey);
            return;
        }

        // Tile and maze events claim at each check. The others wait until the event would end
        // before the next visit. After the end the difference is negative, so a last claim still
        // happens before the event is finished.
        if (kind is TileEvent or MazeEvent || joined.EndTime - Now < FromVisitToVisit)
            ClaimAchievements(joined.EventId);
        if (!Schedule.IsActiveEventOver(kind, Now))
            return;
        // Must come after the claims, or achievements that were about to be claimed would be
        // listed as lost, and before Leave, which ends the event.
        if (kind == Key.MultiStageEvent)
            NoteLost(joined.EventId, game.MultiStageEventLogic.GetEventInfo(joined.EventId).EventStages);
        var place = FindPlace(kind);
        // The final rank is set before the end rewards are read below, so they are worked out with
        // the rank already known. The same place serves for all three rankings.
        Execute(new ZoneSetFinalEventRankingAction
        {
            EventId = joined.EventId, InGameEventType = kind, Day = Schedule.GetLastDayOfActiveEvent(kind),
            Rank = place, GlobalRank = place, DailyRank = place,
        }, seconds: 0);
        Leave(kind switch
        {
            TileEvent => (game.TileEventLogic.GetEventEndRewardsAfterConversion(Now), new ZoneFinishTileEventAction()),
            ChestEvent => (game.ChestEventLogic.GetEventEndRewardsAfterConversion(Now), new ZoneFinishChestEventAction()),
            MazeEvent => (game.MazeEventLogic.GetEventEndRewardsAfterConversion(Now, false), new ZoneFinishMazeEventAction()),
            _ => (game.MultiStageEventLogic.GetEventEndRewardsAfterConversion(Now), new ZoneFinishMultiStageEventAction()),
        });
    }

    private int FindPlace(Key kind)
    {
        var points = kind switch
        {
            TileEvent => game.TileEventLogic.GetFinishedStageAmount(),
            ChestEvent => game.ChestEventLogic.GetActiveEventTotalProgressAmount(),
            MazeEvent => game.MazeEventLogic.GetFinishedStageAmount(),
            _ => game.MultiStageEventLogic.GetRankingPoints(),
        };
        // The rivals and the player together fill the bracket. The seed is the number of events
        // ranked so far, 0 for the first and 1 for the second, so a run can be repeated exactly.
        var rivals = RivalScores.Of(kind, BracketSize - 1, share: 1, new Random(Rankings.Count));
        Rankings.Add((kind, points, RivalScores.PlaceOf(points, rivals)));
        return Rankings[^1].Place;
    }

    /// <summary>
    /// The last arm stands for the multi-stage event, the only other kind in EventWeeks.Kinds. A
    /// new kind would end up there too and needs its own arm.
    /// </summary>
    private static IZoneAction JoiningOf(Key kind, EntityId eventId) => kind switch
    {
        TileEvent => new ZoneParticipateOnTileEventAction { EventId = eventId },
        ChestEvent => new ZoneParticipateOnChestEventAction { EventType = kind, EventContainer = eventId },
        MazeEvent => new ZoneParticipateOnMazeEventAction { EventId = eventId },
        _ => new ZoneParticipateOnMultiStageEventAction { EventId = eventId },
    };

    private void JoinOrLeaveTimedStage()
    {
        var stages = game.TimedStageEventLogic;
        if (!stages.HasActiveEvent())
        {
            // Starts a stage of the player's own journey when no event is running. The next
            // condition asks again, so an event that has just begun this way is joined in the same
            // check.
            if (stages.GetRunningEvent(Now) is null && stages.GetAvailableUserJourneyTimedStage(Now).IsValid)
                Execute(new ZoneStartTimedStageEventUserJourneyAction(), Errand);
            if (stages.GetRunningEvent(Now) is not { } running)
                return;
            Load(running.EventStage);
            Execute(new ZoneParticipateOnTimedStageEventAction { EventStage = running.EventStage }, Errand);
            return;
        }

        if (stages.GetTimeUntilActiveEventEnd(Now) < FromVisitToVisit)
            ClaimAchievements(stages.GetActiveEventStageId());
        if (!stages.IsActiveEventOver(Now))
            return;
        // Here the stage is the event as well, so it serves both as the holder of the achievements
        // and as the only stage to examine.
        NoteLost(stages.GetActiveEventStageId(), [stages.GetActiveEventStageId()]);
        Leave((stages.GetEventEndRewardsAfterConversion(Now), new ZoneFinishTimedStageEventAction()));
    }

    /// <summary>
    /// Does nothing for a stage that is already loaded, so its progress isn't replaced by the
    /// initial state.
    /// </summary>
    private void Load(EntityId stage)
    {
        if (!game.IsStageContainerLoaded(stage))
            LoadStage?.Invoke(stage);
    }

    private void NoteLost(EntityId eventId, List<EntityId> stages)
    {
        // Achievements count as lost only if no stage has anything left. Otherwise the player may
        // just have run out of time or energy, which says nothing about the design.
        if (stages.TrueForAll(stage => LeftOn(stage).Count == 0))
        {
            Lost.AddRange(game.EventMilestonesLogic.GetAllQuestsForEvent(eventId)
                .Where(quest => !game.EventMilestonesLogic.IsQuestClaimed(quest)).Select(quest => DesignIds.NameOf(quest.Key)));
        }
    }

    /// <summary>
    /// Claims achievements. On stages this happens as late as possible, when nothing is left that could count for the next ones.
    /// </summary>
    private void ClaimAchievements(EntityId eventId)
    {
        var achievements = game.EventMilestonesLogic;
        // Searches again after each claim, which must make the quest unclaimable for the loop to
        // end. If none is found, the default identifier isn't valid and the loop stops.
        while (achievements.GetAllQuestsForEvent(eventId).FirstOrDefault(achievements.IsQuestClaimable) is { IsValid: true } done)
            Execute(new ZoneCompleteEventMilestoneQuestAction { Quest = done }, Tap);
    }

    private void Leave((IReadOnlyList<ZoneIntData> Shown, IZoneAction Finish) end)
    {
        if (Here != HomeStage)
            TravelTo(HomeStage);
        // Read after the journey home and right before finishing, so the comparison covers only
        // what the final action pays.
        var before = end.Shown.Select(prize => AmountOf(prize.ZoneType)).ToList();
        Execute(end.Finish, Journey);
        // A prize is unpaid if the amount has risen by less than was shown: with 200 coins before
        // and 50 shown, 249 afterwards is reported and 250 isn't.
        Unpaid.AddRange(end.Shown.Zip(before).Where(x => AmountOf(x.First.ZoneType) < x.Second + x.First.Value)
            .Select(x => $"{end.Finish.GetType().Name}: {x.First.Value} {DesignIds.NameOf(x.First.ZoneType)}"));
    }

    /// <summary>Plays one event after the other until the energy runs out.</summary>
    private void PlayEvents()
    {
        if (!JoinsIn)
            return;
        // The order of these calls is the order of preference. IsOn and Clear test _hasActed each
        // time, so an event further down gets its turn only if nothing above has acted.
        FetchForDailyChallenge();
        WorkForGoldenPass();
        if (IsOn(ChestEvent))
            OpenChests();
        if (IsOn(TileEvent))
            DigForTruffles();
        if (IsOn(MazeEvent))
            CrossMaze();
        // Clear returns at once after something has been done, so the stages are worked on in
        // their order, one piece of work at a time.
        if (IsOn(Key.MultiStageEvent))
            Array.ForEach([.. game.MultiStageEventLogic.GetActiveEventInfo()!.Value.EventStages], Clear);
        if (game.TimedStageEventLogic is var stages && stages.HasActiveEvent() && !stages.IsActiveEventOver(Now))
            Clear(stages.GetActiveEventStageId());

        bool IsOn(Key kind) => !_hasActed && Schedule.HasActiveEvent(kind) && !Schedule.IsActiveEventOver(kind, Now);
    }

    /// <summary>Works on the tasks that need special goods. The others are completed during normal play.</summary>
    private void FetchForDailyChallenge()
    {
        var challenge = game.DailyChallengeLogic;
        // While the feature is locked, the list is empty and the loop is skipped.
        var tasks = challenge.IsFeatureUnlocked() ? challenge.GetAllDailyChallengeTasks(includeBonusTasks: true) : [];
        foreach (var (index, task) in tasks.Index())
        {
            if (!_hasActed && task is { TaskType: DailyChallengeTaskType.CollectItems, TaskItemType: not SoftCurrency }
                && challenge.IsTaskUnlocked(index) && !challenge.IsTaskCompleted(index))
            {
                // Asks only for the rest: a task for 10 items with 4 already counted asks for 6.
                ProvideMore(task.TaskItemType, task.RequiredAmount - challenge.GetTaskProgress(index));
            }
        }
    }

    /// <summary>Works on one of the daily tasks. The permanent ones are completed during normal play.</summary>
    private void WorkForGoldenPass()
    {
        var pass = game.GoldenPassEventLogic;
        if (!pass.HasActiveEvent() || pass.HasReachedFinalReward())
            return;
        // If all tasks are finished, FirstOrDefault gives a default task without a valid
        // identifier, and there is nothing to do.
        if (pass.GetCurrentDailyTasks().FirstOrDefault(task => !task.IsFinished) is not { EntityId.IsValid: true } next)
            return;
        if (next.TaskType == ZoneTaskType.CompleteOrder)
            FillOrder();
        else
            ProvideMore(next.Goal.ZoneType, next.Goal.Value - next.ProgressCount);
    }

    private void Clear(EntityId stage)
    {
        // Multi-stage, timed and maze stages all come through here. A stage that isn't playable at
        // this time is passed over without being loaded.
        if (_hasActed || !game.StageLogic.IsStagePlayable(stage, Now))
            return;
        Load(stage);
        DealWithOne(LeftOn(stage));
    }

    private void OpenChests()
    {
        // One call takes one step, and the first that applies wins: the daily currency, new quests
        // when none of the event is open, the grand prize, then a gold chest if the currency is
        // enough. Other chests are left alone, so the currency is saved for gold.
        var chests = game.ChestEventLogic;
        var errands = game.ChestEventLogic.GetActiveEventQuestContainer();
        if (chests.GetPreviousDailyRewardEventDay() < chests.GetDayOfActiveEvent(Now))
            Act(new ZoneCollectDailyCurrencyRewardAction(), Tap);
        else if (!OpenQuests.Exists(quest => game.Quests.GetQuestStageId(quest) == errands))
            Act(new ZoneChestEventResetQuestsAction { EntityId = errands }, seconds: 0);
        else if (chests.IsGrandPrizeCollectable())
            Act(new ZoneCollectChestEventGrandPrizeAction(), Errand);
        else if (chests.GetActiveChestOfType(ChestEventChestType.Gold).Costs <= chests.GetActiveEventCurrencyAmount(Now))
            Act(new ZoneCollectChestEventChestAction { ChestType = ChestEventChestType.Gold, Seed = NextSeed }, Errand);
    }

    private void DigForTruffles()
    {
        var hunt = game.TileEventLogic;
        // A cleared stage is finished first and the call ends there, so no tile is chosen with the
        // dimensions of the old stage.
        if (hunt.IsActiveTileEventStageReadyToBeFinished())
        {
            Act(new ZoneFinishTileEventStageAction(), Errand);
            return;
        }

        var (width, height) = hunt.GetStageDimensions();
        // The flat index holds both coordinates: with a width of 6, tile 15 is column 3, row 2.
        // Only visible normal obstacles are kept, and the highest column comes first.
        var tiles = Enumerable.Range(0, width * height).Where(tile => hunt.IsTileVisible(tile) && !hunt.IsTileEmpty(tile))
            .Where(tile => hunt.TryGetTileInfo(tile % width, tile / width, out var info)
                && info.TileType == ZoneTileEventTileType.NormalObstacle)
            .OrderByDescending(tile => tile % width);
        // The explicit -1 is needed because 0 is a real tile. With the usual default, "none found"
        // would look like the first one.
        if (tiles.FirstOrDefault(tile => hunt.HasEnoughToolsToUseOnTile(tile, Energy, Now), -1) is >= 0 and var next)
            Act(new ZoneTileEventUseToolAction { Tool = Energy, FlatIndex = next }, Tap);
    }

    private void CrossMaze()
    {
        var maze = game.MazeEventLogic;
        // Finishing goes before clearing, since it is what moves the event on when a stage is
        // done. Until then the stage is worked on like any other.
        if (maze.IsActiveMazeEventStageReadyToBeFinished())
            Act(new ZoneFinishMazeEventStageAction(), Journey);
        else
            Clear(maze.GetActiveEventMazeStage());
    }
}
