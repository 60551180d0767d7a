/*
 * Separates questions about stages, such as whether one is unlocked, visited or closed, from the
 * operations that change them. IZoneStageLogic inherits the queries and adds travel, closing,
 * progression and access to the stored state.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageInfo
{
    ZoneStageMetaConfig GetStageConfig(EntityId stageId);
    EntityId CurrentStage { get; }
    EntityId MaxProgressionStage { get; }
    EntityId GetPreviousStageId(EntityId stageId);
    ProcessId TryGetCompletionProcess(EntityId stageId);
    bool IsNew(EntityId stageId);
    /// <summary>
    /// The time is passed in rather than taken from a clock, so the answer can be asked for the
    /// moment at which an action runs.
    /// </summary>
    bool IsStageClosed(EntityId stageId, DateTime executionTime);
    bool CanPreviousStageBeLocked(EntityId entityId);
    bool IsStageClosedOrClosing(EntityId stageId);
    bool HasClosedStages(DateTime executionTime);
    bool IsStageUnlocked(EntityReference stageId);
    bool HasReachedMaxClosingStagesLimit(DateTime executionTime);
    EntityId FindOldestClosingStage(DateTime executionTime);
    bool WasStageVisited(EntityId stageId);
    bool IsStagePlayable(EntityId stageId, DateTime executionTime);
    ZoneStageType GetStageType(EntityId stageId);

    /// <summary>Returns the key of the stage's name.</summary>
    string GetStageName(EntityId stageId);

    DateTime GetLastVisited(EntityId stageId);
}

public interface IZoneStageLogic : IZoneStageInfo
{
    /// <summary>
    /// The switch action passes true for checkRequirements, so a travelling player is subject to
    /// the checks.
    /// </summary>
    void VisitStage(EntityId stageId, bool checkRequirements);
    void CloseStageNow(EntityId stageId);
    void CleanupClosedStages();

    /// <summary>Only stores the current stage. Use VisitStage to let the player travel.</summary>
    void SetCurrentStage(EntityId stageId);

    void SetMaxProgressionStage(EntityId stageId);
    /// <summary>
    /// Loading a procedural stage calls this after the new design is registered and before its
    /// first areas are unveiled.
    /// </summary>
    void ResetStageCompletion(EntityId stageId);
    IZoneListWriteAccess<ZoneStageMetaState, EntityId> Data { get; }
}
