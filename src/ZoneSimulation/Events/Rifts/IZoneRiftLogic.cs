/*
 * Splits the access to rifts into `IZoneRiftInfo`, which mainly answers questions, and
 * `IZoneRiftLogic`, which adds the commands that change the state. A visit begins with
 * `StartRiftInSlot`, goes on with the missions and ends with `FinishActiveRift`, which pays the
 * points and starts the cooldowns. A season spans many visits and gets its places through the
 * ranking methods. Methods that take an `executionTime` answer for that time.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Logic;

public interface IZoneRiftInfo
{
    bool IsRiftsFeatureEnabled();
    bool IsRiftFeatureUnlocked();
    bool IsRiftsFeatureEnabledAndUnlocked();
    bool IsRiftSlotUpdateRequired(DateTime executionTime);
    IReadOnlyList<ZoneRiftSlotState>? GetAvailableRiftSlots();
    bool HasActiveRiftSlot();
    bool TryGetActiveRiftSlot(out ZoneRiftSlotState activeRiftSlot);
    bool TryGetRunningCooldown(EntityId riftSlotId, DateTime executionTime, out ProcessId cooldown);
    int GetSkipTimerCost(EntityId riftSlotId, DateTime executionTime);
    int GetNpcSkipTimerCost(ProcessId cooldown, DateTime executionTime);
    bool CanEnterRiftSlot(int slotIndex, List<Key> npcs);
    ZoneIntData GetCostsToEnterRift(EntityId riftSlotId);
    int GetNpcBonusEnergy(Key npc);
    bool IsNpcMatchingTheme(Key npcType, Key theme);
    bool TryGetSelectedRiftNpcs([NotNullWhen(true)] out List<Key>? npcs);
    bool TryGetActiveRiftSeed(out uint seed);
    bool TryGetActiveRiftAssetVariationTheme(out AssetVariation theme);
    bool TryGetActiveRiftMissions([NotNullWhen(true)] out IReadOnlyList<EntityId>? questIds);
    /// <summary>
    /// Also false during an active rift as long as the stored group isn't valid.
    /// </summary>
    bool TryGetActiveRiftStartUnveilGroup(out UnveilGroupId unveilGroupId);
    IReadOnlyList<LineInt> GetPathEdges();
    /// <summary>
    /// Covers the treasure rift too, which counts as open while its stage is loaded, even without
    /// an active slot.
    /// </summary>
    bool TryGetActiveRiftStartTime(out DateTime startTime);
    bool IsUserInProceduralStage();
    bool IsEntityInProceduralStage(EntityId entityId);
    /// <summary>
    /// True for an empty list of missions as well, so it doesn't prove that a rift is active.
    /// </summary>
    bool AreAllRiftMissionsFinished();
    int GetRiftPointsFromMission(EntityId questId);
    /// <summary>
    /// With `countOnlySolved` false, the result is what the missions of the active rift can give in
    /// total, without the tasks.
    /// </summary>
    bool TryGetRiftPointsFromMissionsOfActiveRift(bool countOnlySolved, out int gainedRiftPoints);
    int GetRiftPointsFromFinishedTasks();
    int GetTotalRiftPointsFromTasks();
    /// <summary>
    /// Throws without an active rift, unlike the `TryGet` methods.
    /// </summary>
    int GetCurrentRiftPointsOfActiveRift();
    List<ZoneIntData> GetRiftTaskRewards();
    List<ZoneIntData> GetRewardsFromFinishedTasks();
    /// <summary>
    /// Uses the real missions for the active slot, and the slot's balancing for another one, whose
    /// missions needn't exist yet.
    /// </summary>
    int GetMaxPossibleFinishRiftPoints(EntityId riftSlotId);
    /// <summary>
    /// A preview of what finishing now would leave after the conversion; empty without an active
    /// rift.
    /// </summary>
    List<ZoneIntData> GetRiftStageEndRewardsIncludingConversion(DateTime executionTime);
    EntityId GetTreasureStageId();
    int GetTreasureStageRequiredRiftPoints();
    bool CanEnterTreasureRift(DateTime executionTime);
    void EnterTreasureRift(DateTime executionTime);
    int GetActiveRiftSeasonCompletedTreasureRifts();
    int GetRiftPoints();
    int GetRunningRiftSeason(DateTime executionTime);
    DateTime GetRunningRiftSeasonStartTime(DateTime executionTime);
    DateTime GetRunningRiftSeasonEndTime(DateTime executionTime);
    bool HasActiveRiftSeason();
    int GetActiveRiftSeasonIndex();
    bool TryGetActiveRiftSeasonStartTime(out DateTime startTime);
    bool TryActiveRiftSeasonEndTime(out DateTime endTime);
    /// <summary>
    /// `RiftSeasonRankingHandler` asks this before it passes on a final ranking.
    /// </summary>
    bool HasActiveSeasonEnded(DateTime executionTime);
    int GetSecondsUntilNextRiftSeason(DateTime executionTime);
    int GetActiveRiftSeasonCompletedRifts();
    DateTime GetDailyQuestResetTime();
    IReadOnlyList<ZoneIntData> GetRiftSeasonEndRewards(DateTime executionTime);
    bool IsMissingSeasonEndRanking();
    int GetEndRanking(EventRankingType rankingType);
    int GetRankingBracketSize(EventRankingType rankingType);
    IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType, DateTime executionTime);
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(
        int sectionIndex, EventRankingType rankingType, DateTime executionTime);
    bool IsParticipatingOnRanking(EventRankingType rankingType);
}

public interface IZoneRiftLogic : IZoneRiftInfo
{
    void UpdateAvailableRiftSlots();
    /// <summary>
    /// Must come before `StartAllRiftMissions`, which throws without an active slot.
    /// </summary>
    void StartRiftInSlot(
        int slotIndex,
        uint seed,
        List<Key> riftNpcs,
        List<LineInt> pathEdges,
        List<EntityId> missions,
        DateTime stageGenerationTime);
    void SetPlayerStartUnveilGroup(UnveilGroupId unveilGroupId);
    void SkipRiftCooldown(EntityId riftSlotId, bool payHardCurrency);
    void StartAllRiftMissions();
    /// <summary>
    /// Throws if the starter isn't unveiled yet.
    /// </summary>
    void StartRiftMission(EntityId riftMissionStarterId);
    /// <summary>
    /// Throws without an active rift, during the slot's cooldown or with unfinished missions.
    /// Unfinished tasks don't prevent it.
    /// </summary>
    void FinishActiveRift();
    void FinishTreasureRift();
    void AddRiftPoints(int riftPoints);
    void DeductRiftPoints(int riftPoints);
    void SetDailyRiftQuestFinishTime();
    void RestartDailyRiftQuest();
    void FinishActiveRiftSeason();
    void SetRiftSeasonEndRanking(EntityId eventId, long? seasonStartTime, int rank, int globalRank, int teamRank);
    void SetFinalRiftSeasonEndRanking(EntityId eventId, long? seasonStartTime, int rank, int globalRank, int teamRank, int day);
    void SetDummyFinalRankingForActiveEvent();
}
