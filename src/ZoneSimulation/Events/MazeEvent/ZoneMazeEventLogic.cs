/*
 * Runs the life of a maze event: SetupEventState opens the first stage, FinishMazeEventStage rates
 * a stage and moves to the next, and CleanUpEventState pays out and wipes the record. The
 * protected overrides are steps for the flow of the base class, while the public methods are
 * entered from outside, for instance by actions. They share State, so a value belonging to the old
 * stage must be read before ActiveMazeStage is replaced.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A series of designed stages that repeats. The player pays a toll to leave each stage, which is rated by its challenges.
/// </summary>
public sealed partial class ZoneMazeEventLogic(IZoneLocator locator, IMazeEventDataResolver data)
    : ZoneMapEventLogic<ZoneMazeEventConfig>(locator), IZoneMazeEventLogic
{
    private readonly IMazeEventDataResolver _data = data;

    /// <summary>Returns the next stage. After the last one, the series continues at the stage that its config names.</summary>
    public static EntityId GetNextEventStage(int currentStageIndex, ZoneMazeEventConfig eventConfig)
    {
        var index = currentStageIndex + 1;
        var count = eventConfig.StageList.Count;
        var offset = eventConfig.StageCyclingIndexOffset;
        // Only the part from offset on repeats. With 5 stages and offset 2, a current index of 4
        // gives 2 + (5 - 2) % 3 = 2, and 5 gives 2 + (6 - 2) % 3 = 3. The check on offset keeps
        // the divisor count - offset above 0.
        if (index >= count && offset >= 0 && offset < count)
            index = offset + (index - offset) % (count - offset);
        // Without a usable offset the whole list repeats: index 5 of 5 becomes 0. An empty list
        // ends in a division by zero.
        return eventConfig.StageList[index % count];
    }

    public void OnEnergyInvested(EntityId stageId)
    {
        if (!IsCurrentActiveMazeStage(stageId))
            return;

        Publish(new ZoneEventParticipationEvent(NameOf(State.ActiveEvent)));
        // The participation message goes out on every investment in the active stage, the next one
        // once per event, as the flag is reset on joining.
        if (State.SpentEnergyDuringEvent)
            return;

        Publish(new ZoneMazeEventFirstEnergySpendEvent(NameOf(State.ActiveEvent)));
        State = State with { SpentEnergyDuringEvent = true };
    }

    public void FinishMazeEventStage()
    {
        if (!MayFinishStage(IsActiveMazeEventStageReadyToBeFinished))
            return;

        var eventId = GetActiveEventId();
        var stage = State.ActiveMazeStage;
        // Taken before the stage changes, since the rating counts the challenges of the active
        // stage.
        var stars = GetStarRatingOnCurrentStage();
        ZoneIntData[] rewards = stars < 1
            ? []
            : [new(Key.MazeEventStar, stars), .. stars < AllStars ? [] : Locator.StageChallengeLogic.GetFinalReward()];
        // Checks the stage's rewards and its uncollected quest rewards together before anything is
        // granted or paid, so a refusal here leaves the state as it was.
        Locator.ItemLogic.EnsureGrantable([.. rewards, .. Locator.Quests.GetUncollectedRewardsFromFinishedQuests(stage)]);

        GrantLoot(EntityId.Invalid, rewards);
        if (stars >= AllStars)
            TellQuests(Key.QuestActionFinishMazeStageWithAllStars, eventId);
        AddStars(stars);
        if (Locator.StageExitLogic.GetStageExitForStage(stage) is not Key.None and var exit)
            Locator.StageExitLogic.PayStageExit(exit);
        CloseForReuse(stage);
        // The next stage is derived from the finished count, so CountFinishedStage has to follow:
        // at count 0 this picks index 1, but after counting it would skip to 2.
        State = State with { ActiveMazeStage = GetActiveEventNextMazeStage() };
        CountFinishedStage();
        Publish(new ZoneMazeEventStageFinishedEvent(eventId, stage, stars));
        TellQuests(Key.QuestActionFinishMazeStage, eventId);
    }

    public override void CollectDailyRankingRewards()
    {
        base.CollectDailyRankingRewards();
        Publish(new ZoneFinishedMazeEventEvent());
    }

    protected override void SetupEventState(ZoneMazeEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent, DateTime executionTime)
    {
        GrantItem(new(eventConfig.EventCurrency, eventConfig.InitialEventCurrency));
        TryGetShopGoalFragmentBuildingProgress(eventConfig, out var buildings);
        // The copy keeps the fields not named here, such as LastEventEndTimeStamp from the
        // previous event.
        State = State with
        {
            ActiveEvent = scheduledEvent.EventId,
            ActiveMazeStage = eventConfig.StageList[0],
            SpentEnergyDuringEvent = false,
            InitialShopGoalFragmentBuildingProgress = buildings,
        };
        StartPlaying<ZoneParticipateOnMazeEventEvent>(ZoneEventPassHost.MazeEvent);
    }

    protected override void CleanUpEventState(ZoneMazeEventConfig eventConfig, DateTime executionTime)
    {
        // Has to run while State still names the active stage, as the reset further down clears
        // it.
        PayOut(State.ActiveMazeStage);
        // The ids are copied to an array first, so that removing processes cannot disturb the
        // enumeration.
        foreach (var stage in eventConfig.StageList)
            Array.ForEach([.. Locator.ProcessLogic.GetProcessIds(stage)], Locator.ProcessLogic.Remove);
        Locator.RemoveStageContainer(eventConfig.EventId);
        State = new() { LastEventEndTimeStamp = executionTime };
        Publish(new ZoneFinishedMazeEventEvent());
    }

    protected override void EnsureRegularOfferAvailable(int offerIndex)
    {
        if (IsActiveEventCurrentShopOfferPurchased(offerIndex))
            throw Refusal("This offer was already purchased before!");
    }

    protected override void OnShopOfferPurchased(int offerIndex)
    {
        Publish(new ZoneMazeEventShopOfferPurchasedEvent(offerIndex));
        TellQuests(Key.QuestActionPurchaseMazeOffer, EntityId.Invalid);
    }

    protected override void OnStarMeterMilestoneClaimed(EntityId milestoneId, List<ZoneIntData> rewards) =>
        Publish(new ZoneMazeEventStarMeterMilestoneClaimedEvent(milestoneId, [.. rewards]));

    private void AddStars(int stars)
    {
        // If either reward list is missing, the star meter gets no progress and nothing is logged;
        // an empty InfiniteRewards list is reported as an error instead.
        if (Config.StarMeterMilestoneConfig is not { NormalRewards: not null, InfiniteRewards: { } round })
            return;

        if (round.Count == 0)
            PallmereCoreLogger.Error("Can't add StarMeter progress MazeEvent - there are no InfiniteRewards defined");
        else if (Config.EventId != State.ActiveEvent)
            PallmereCoreLogger.Error("Can't add StarMeter progress MazeEvent - Maze event state does not match the active event!");
        else
            AddStarMeterProgress<ZoneMazeEventStarMeterProgressChangedEvent>(stars);
    }
}
