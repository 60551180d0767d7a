namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageExitInfo
{
    ZoneTypeNames.Key GetStageExitForStage(EntityId stageId);
    ZoneIntData GetStageExitCosts(ZoneTypeNames.Key stageExitType);
    bool IsStageExitPossible(ZoneTypeNames.Key stageExitType);
}

public interface IZoneStageExitLogic : IZoneStageExitInfo
{
    void PayStageExit(ZoneTypeNames.Key stageExitType);
}
