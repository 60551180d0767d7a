namespace Modules.ZoneSimulation.Logic;

public interface IZoneVisualProgressionBuildingInfo
{
    IReadOnlyList<ZoneIntData> GetUnlockCost(ZoneTypeNames.Key zoneKey);
    List<ZoneIntData> GetUnlockRewards(ZoneTypeNames.Key zoneKey);
    IReadOnlyList<ZoneIntData> GetNextStepCost(ZoneTypeNames.Key zoneKey);
    List<ZoneIntData> GetUpgradeRewards(ZoneTypeNames.Key zoneKey);
    bool TryGet(ZoneTypeNames.Key zoneKey, out ZoneVisualProgressionBuildingState state);
    bool TryGet(EntityId entityId, out ZoneVisualProgressionBuildingState state);
    bool IsUnderConstruction(ZoneTypeNames.Key zoneKey);
    bool IsBuildingPlaced(ZoneTypeNames.Key zoneKey);
    bool HasPendingUpgradeStep();
    bool HasPendingUpgradeStep(ZoneTypeNames.Key zoneKey);
    bool IsExplorationStageUnlocked(ZoneTypeNames.Key zoneKey);
    ZoneTypeNames.Key GetNextPendingUpgradeStep();
    IReadOnlyList<ZoneTypeNames.Key> GetProgressableBuildings();
    bool CanProgress(ZoneTypeNames.Key zoneKey);
    (uint, uint) GetStepProgress(ZoneTypeNames.Key zoneKey);
    uint GetMaxLevel(ZoneTypeNames.Key zoneKey);
    uint GetLevel(ZoneTypeNames.Key zoneKey);
    List<ZoneIntData> GetFinalStepRewards(ZoneTypeNames.Key zoneKey);
    ZoneDialogChapter GetUpgradeDialog(ZoneTypeNames.Key buildingType, uint level);
    EntityId GetExplorationStage(ZoneTypeNames.Key zoneKey);
    EntityId GetExplorationQuestRequirement(ZoneTypeNames.Key zoneKey);
    ZoneTypeNames.Key GetProgressionBuilding(EntityId currentStage);
    ZoneTypeNames.Key GetProgressionBuildingCharacter(EntityId currentStage);
}

public interface IZoneVisualProgressionBuildingLogic : IZoneVisualProgressionBuildingInfo
{
    void Unlock(ZoneTypeNames.Key zoneKey);
    void HandleNextScheduledStep();
    void ScheduleCompleteStep(ZoneTypeNames.Key zoneKey);
    void PlaceBuilding(ZoneTypeNames.Key zoneKey, EntityId entityId, EntityId stageId);
}
