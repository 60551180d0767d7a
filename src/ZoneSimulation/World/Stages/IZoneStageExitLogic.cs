/*
 * Splits stage exits into queries about cost and availability and the one operation that pays.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStageExitInfo
{
    Key GetStageExitForStage(EntityId stageId);
    ZoneIntData GetStageExitCosts(Key stageExitType);
    bool IsStageExitPossible(Key stageExitType);
}

public interface IZoneStageExitLogic : IZoneStageExitInfo
{
    void PayStageExit(Key stageExitType);
}
