namespace Modules.ZoneSimulation.Logic;

public interface IZoneVideoAdsInfo
{
    int GetCurrentAdWatchId();
    int GetWatchedAdsInCycle(EntityId entityId, DateTime executionTime);
    bool IsCycleAdCapReached(EntityId entityId, DateTime executionTime);
    ProcessId GetProcessIdForNextPossibleAdWatch(EntityId entityId, DateTime executionTime);
    ProcessId GetCycleProcessId(EntityId entityId);
    ProcessId GetCooldownProcessId(EntityId entityId);
    TimeSpan GetTimeToNextPossibleAdWatch(EntityId entityId, DateTime executionTime);
    DateTime GetLastAdWatchedTime(EntityId entityId);
    EntityId GetAdTargetIdForProcess(ProcessId processId);
    VideoAdsCooldownType GetCooldownType(EntityId entityId, ProcessId process);
    int GetCycleAdCap(EntityId entityId);
    string GetPlacementTypeName(EntityId entityId);
}

public interface IZoneVideoAdsLogic : IZoneVideoAdsInfo
{
    void GenerateNewAdWatchId();

    /// <summary>Refuses if no advertisement may be played now.</summary>
    void ValidateAdPlayAllowed(EntityId entityId, DateTime executionTime);

    void AdPlayed(EntityId entityId);
    void AddIfNeeded(EntityId entityId);
    void AdDismissed(EntityId entityId);
}
