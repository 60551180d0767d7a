namespace Modules.ZoneSimulation.Logic;

public interface IZoneCinematicInfo
{
    bool HasPendingCinematic();
    bool TryGetNextPendingCinematic(out ZoneTypeEntityTouple result, EntityId cinematicSyncId);
    bool IsInGameCinematic(ZoneTypeNames.Key cinematicType);
    bool IsUnSkippableCinematic(ZoneTypeNames.Key cinematicType);
    bool IsCinematicWaitingForMainHud(ZoneTypeNames.Key cinematicType);
    bool ShouldShowMergeNudgeEffect(ZoneTypeNames.Key cinematicType);
    bool ShouldShowMergeHintFingerEffect(ZoneTypeNames.Key cinematicType);
    bool IsAbortPlayerInteractionWhenStartingCinematic(ZoneTypeNames.Key cinematicType);
    EntityId GetSyncId(ZoneTypeNames.Key cinematicType);
    bool IsCinematicScheduled(ZoneTypeNames.Key cinematicType);
    List<ZoneTypeEntityTouple> GetScheduledCinematics();
}

public interface IZoneCinematicLogic : IZoneCinematicInfo
{
    void ScheduleCinematic(ZoneTypeNames.Key cinematic);
    void ScheduleCinematic(ZoneTypeNames.Key cinematic, EntityId id);
    void RemoveCinematicFromScheduled(ZoneTypeNames.Key cinematic, EntityId id);
    void SetCinematicFinished(ZoneTypeNames.Key cinematic, EntityId id);
    void SkipCinematics();
}
