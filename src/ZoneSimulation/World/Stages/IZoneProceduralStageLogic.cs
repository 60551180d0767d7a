namespace Modules.ZoneSimulation.Logic;

public interface IZoneProceduralStageLogic
{
    /// <summary>Refuses as <see cref="LoadProceduralStage"/> would. To be asked before the rift is paid for.</summary>
    void EnsureLoadable(ZoneProceduralStageData stageData);
    void LoadProceduralStage(ZoneProceduralStageData stageData, Key weather);
}
