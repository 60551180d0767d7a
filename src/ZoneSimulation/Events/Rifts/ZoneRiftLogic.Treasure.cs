/*
 * Opens, closes and counts the treasure rift, and keeps the time stamp that limits the daily rift
 * quest. CanEnterTreasureRift compares the season's points with the next threshold,
 * EnterTreasureRift records the start, and FinishTreasureRift closes the stage and raises the
 * count, which moves the threshold up. The daily quest is separate from this: finishing and
 * restarting it both go through StampDailyQuest.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The treasure rift opens each time the season's points reach another step, and doesn't cost any points. The daily quest can be done once
/// each calendar day.
/// </summary>
public sealed partial class ZoneRiftLogic
{
    public EntityId GetTreasureStageId() => Config.TreasureStageId;

    /// <summary>
    /// With 100 points per stage and two rifts completed, the next one needs 300.
    /// </summary>
    public int GetTreasureStageRequiredRiftPoints() => Config.RiftPointsPerTreasureStage * (Season.CompletedTreasureRifts + 1);

    public int GetActiveRiftSeasonCompletedTreasureRifts() => HasActiveRiftSeason() ? Season.CompletedTreasureRifts : 0;

    public bool CanEnterTreasureRift(DateTime executionTime) =>
        IsRiftsFeatureEnabledAndUnlocked()
        && Config.TreasureStageId.IsValid
        && !HasOldSeason(executionTime)
        && Season.RiftPoints >= GetTreasureStageRequiredRiftPoints();

    public void EnterTreasureRift(DateTime executionTime)
    {
        State = State with { StartTime = executionTime };
        Publish(new ZoneTreasureRiftStartedEvent(GetTreasureStageRequiredRiftPoints()));
    }

    public void FinishTreasureRift()
    {
        var stage = Config.TreasureStageId;
        // Read before the count goes up, so the event reports the threshold of the rift being
        // finished.
        var threshold = new ZoneIntData(Key.RiftPoints, GetTreasureStageRequiredRiftPoints());
        if (!Locator.IsStageContainerLoaded(stage))
            throw Refusal("TreasureRift is not open!");

        // The stage is closed first, because that refuses a stage that was finished already.
        Locator.ItemLogic.EnsureGrantable(Locator.Quests.GetUncollectedRewardsFromFinishedQuests(stage));
        Locator.StageLogic.CloseStageNow(stage);
        // A rift finished after its season ended is still closed, but not counted.
        if (Season.SeasonIndex == GetRunningRiftSeason(Now))
            Season = Season with { CompletedTreasureRifts = Season.CompletedTreasureRifts + 1 };
        Locator.QuestSystems.ResetCompletedQuestsFromStage(stage);
        Publish(new ZoneFinishedTreasureRiftEvent(State.StartTime, Now, RiftPoints: 0, threshold));
        TellQuests(Key.QuestActionFinishTreasureRiftStage, stage);
    }

    public DateTime GetDailyQuestResetTime() => State.LastDailyRiftResetTime.Date.AddDays(1);

    public void SetDailyRiftQuestFinishTime() =>
        StampDailyQuest(notBefore: State.LastDailyRiftResetTime.Date, "Cannot set daily quest completion before last reset");

    public void RestartDailyRiftQuest()
    {
        // Stamping has to come first, because it requires the completed quest that the next call
        // resets. After a stamp on the 3rd at 15:00, this is possible from the 4th at 00:00.
        StampDailyQuest(notBefore: GetDailyQuestResetTime(), "Cannot restart daily quest completion before the next day");
        Locator.Quests.UpdateLogic.ResetCompletedQuest(EntityIdConstants.RiftDailyQuest);
        Locator.QuestSystems.CheckForNewQuestsToStart();
    }

    private void StampDailyQuest(DateTime notBefore, string tooEarly)
    {
        if (!Locator.Quests.IsQuestCompleted(EntityIdConstants.RiftDailyQuest))
            throw Refusal("Daily rift quest is not yet completed");
        if (Now < notBefore)
            throw Refusal(tooEarly);

        State = State with { LastDailyRiftResetTime = Now };
    }
}
