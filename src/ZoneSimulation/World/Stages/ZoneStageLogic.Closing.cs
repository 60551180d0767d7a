/*
 * Derives from one timer per stage, kept in _stages, whether the stage is open, closing or closed.
 * StartClosing lets the timer run for StageCloseDuration and CloseStageNow for no time; both end
 * in Close. CleanupClosedStages later removes the containers of closed stages that are still
 * loaded. StartClosing makes no checks of its own, so EnsureClosable must have passed before, as
 * VisitStage ensures.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Closes stages that the player has left. A stage is closing while its timer runs, and closed after that.</summary>
public sealed partial class ZoneStageLogic
{
    public const int MaxClosingStagesLimit = 3;

    public static readonly TimeSpan StageCloseDuration = TimeSpan.FromDays(1);

    /// <summary>
    /// A stage without a record gives the invalid id and therefore counts as open.
    /// </summary>
    public ProcessId TryGetCompletionProcess(EntityId stageId) => _stages.TryGet(stageId)?.CompletionTimerId ?? ProcessId.Invalid;

    public bool IsStageClosedOrClosing(EntityId stageId) => TryGetCompletionProcess(stageId).IsValid;

    public bool IsStageClosed(EntityId stageId, DateTime executionTime) =>
        TryGetCompletionProcess(stageId) is { IsValid: true } timer && Locator.ProcessLogic.IsFinished(timer, executionTime);

    public bool CanPreviousStageBeLocked(EntityId entityId) =>
        GetPreviousStageId(entityId) is { IsValid: true } previous && GetStageType(previous) == ZoneStageType.Exploration;

    public bool HasClosedStages(DateTime executionTime) => _stages.Any(stage => AwaitsCleanup(stage.StageId, executionTime));

    public bool HasReachedMaxClosingStagesLimit(DateTime executionTime) => GetClosingStages(executionTime).Count >= MaxClosingStagesLimit;

    /// <summary>
    /// The oldest is the one whose timer ends first.
    /// </summary>
    public EntityId FindOldestClosingStage(DateTime executionTime) =>
        GetClosingStages(executionTime).OrderBy(stage => Locator.ProcessLogic.GetEndTime(stage.CompletionTimerId)).FirstOrDefault().StageId;

    public void CloseStageNow(EntityId stageId)
    {
        EnsureClosable(stageId);
        Close(stageId, after: TimeSpan.Zero);
    }

    public void CleanupClosedStages()
    {
        // Reverse copies the ids before it returns the first, so the loop may replace records in
        // _stages.
        foreach (var stageId in _stages.Select(stage => stage.StageId).Reverse())
        {
            if (!AwaitsCleanup(stageId, Now))
                continue;

            Locator.RemoveStageContainer(stageId);

            // Stages of these types return with the next event; all others stay closed for ever.
            if (GetStageType(stageId)
                is ZoneStageType.MazeEventStage or ZoneStageType.RiftTreasureStage or ZoneStageType.MultiStageEventStage)
            {
                ResetStageCompletion(stageId);
            }
        }
    }

    public void ResetStageCompletion(EntityId stageId)
    {
        // The fresh record drops the last visit along with the timer, so the stage counts as new
        // again.
        if (_stages.Contains(stageId))
            _stages.Set(new ZoneStageMetaState { StageId = stageId });
    }

    private bool AwaitsCleanup(EntityId stageId, DateTime time) => IsStageClosed(stageId, time) && Locator.IsStageContainerLoaded(stageId);

    private List<ZoneStageMetaState> GetClosingStages(DateTime time) =>
        _stages.FilteredList(stage => stage.CompletionTimerId.IsValid && !IsStageClosed(stage.StageId, time));

    private void EnsureClosable(EntityId stageId)
    {
        if (stageId == EntityIdConstants.HomeStage)
            throw Refusal("HomeStage cannot be closed");

        // A second timer would replace the first in the record and start the closing again.
        if (IsStageClosedOrClosing(stageId))
            throw Refusal($"Process timer for stage {stageId} is not null");
    }

    private void StartClosing(EntityId stageId)
    {
        // Makes room for the new stage: with 3 stages closing, the timer that ends first is
        // skipped, so that stage needn't wait out its day.
        if (HasReachedMaxClosingStagesLimit(Now))
            Locator.ProcessLogic.Skip(TryGetCompletionProcess(FindOldestClosingStage(Now)));

        Close(stageId, StageCloseDuration);
    }

    private void Close(EntityId stageId, TimeSpan after)
    {
        // The timer is stored with the home stage, because the stage's own records are removed.
        var timer = Locator.EntityManager.CreateProcess(stageId, EntityIdConstants.HomeStage);
        Locator.ProcessLogic.Start(timer, Now, after);
        // Changes only the timer, so the time of the last visit is kept.
        _stages.Set(GetOrAdd(stageId) with { CompletionTimerId = timer });
        Locator.Quests.CleanUpActiveQuestsFromStage(stageId);
    }
}
