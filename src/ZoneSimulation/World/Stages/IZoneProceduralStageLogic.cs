namespace Modules.ZoneSimulation.Logic;

public interface IZoneProceduralStageLogic
{
    void LoadProceduralStage(ZoneProceduralStageData stageData, ZoneTypeNames.Key weather);
}
