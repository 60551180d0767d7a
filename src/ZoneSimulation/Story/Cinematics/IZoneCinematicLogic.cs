/*
 * Splits access to waiting cinematics in two: IZoneCinematicInfo answers questions about the list
 * and the settings, and IZoneCinematicLogic adds the methods that change the list.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCinematicInfo
{
    bool HasPendingCinematic();
    /// <summary>
    /// An invalid sync id means no sequence is preferred. When nothing can play, the result is the
    /// default value.
    /// </summary>
    bool TryGetNextPendingCinematic(out ZoneTypeEntityTouple result, EntityId cinematicSyncId);
    bool IsInGameCinematic(Key cinematicType);
    bool IsUnSkippableCinematic(Key cinematicType);
    bool IsCinematicWaitingForMainHud(Key cinematicType);
    bool ShouldShowMergeNudgeEffect(Key cinematicType);
    bool ShouldShowMergeHintFingerEffect(Key cinematicType);
    bool IsAbortPlayerInteractionWhenStartingCinematic(Key cinematicType);
    EntityId GetSyncId(Key cinematicType);
    bool IsCinematicScheduled(Key cinematicType);
    List<ZoneTypeEntityTouple> GetScheduledCinematics();
}

public interface IZoneCinematicLogic : IZoneCinematicInfo
{
    void ScheduleCinematic(Key cinematic);
    void ScheduleCinematic(Key cinematic, EntityId id);
    /// <summary>
    /// Both values must match; the same cinematic waiting for another entity stays.
    /// </summary>
    void RemoveCinematicFromScheduled(Key cinematic, EntityId id);
    void SetCinematicFinished(Key cinematic, EntityId id);
    void SkipCinematics();
}
