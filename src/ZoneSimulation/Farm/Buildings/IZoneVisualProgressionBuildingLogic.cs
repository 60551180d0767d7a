/*
 * Splits landmarks into queries on their progress and the calls that change it. PlaceBuilding
 * comes first, since the other changes work on the state it adds; ScheduleCompleteStep then feeds
 * HandleNextScheduledStep.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneVisualProgressionBuildingInfo
{
    IReadOnlyList<ZoneIntData> GetUnlockCost(Key zoneKey);
    List<ZoneIntData> GetUnlockRewards(Key zoneKey);
    IReadOnlyList<ZoneIntData> GetNextStepCost(Key zoneKey);
    List<ZoneIntData> GetUpgradeRewards(Key zoneKey);
    bool TryGet(Key zoneKey, out ZoneVisualProgressionBuildingState state);
    bool TryGet(EntityId entityId, out ZoneVisualProgressionBuildingState state);
    /// <summary>
    /// Compares the level with the number of levels, so it also holds for a landmark that has only
    /// been placed.
    /// </summary>
    bool IsUnderConstruction(Key zoneKey);
    bool IsBuildingPlaced(Key zoneKey);
    bool HasPendingUpgradeStep();
    bool HasPendingUpgradeStep(Key zoneKey);
    bool IsExplorationStageUnlocked(Key zoneKey);
    /// <summary>
    /// Needs a scheduled step, so ask HasPendingUpgradeStep first.
    /// </summary>
    Key GetNextPendingUpgradeStep();
    IReadOnlyList<Key> GetProgressableBuildings();
    bool CanProgress(Key zoneKey);
    (uint, uint) GetStepProgress(Key zoneKey);
    uint GetMaxLevel(Key zoneKey);
    uint GetLevel(Key zoneKey);
    /// <summary>
    /// Gives the rewards of the last step in the current level, not in the whole construction.
    /// </summary>
    List<ZoneIntData> GetFinalStepRewards(Key zoneKey);
    ZoneDialogChapter GetUpgradeDialog(Key buildingType, uint level);
    EntityId GetExplorationStage(Key zoneKey);
    EntityId GetExplorationQuestRequirement(Key zoneKey);
    Key GetProgressionBuilding(EntityId currentStage);
    Key GetProgressionBuildingCharacter(EntityId currentStage);
}

public interface IZoneVisualProgressionBuildingLogic : IZoneVisualProgressionBuildingInfo
{
    void Unlock(Key zoneKey);
    void HandleNextScheduledStep();
    void ScheduleCompleteStep(Key zoneKey);
    void PlaceBuilding(Key zoneKey, EntityId entityId, EntityId stageId);
}
