namespace Modules.ZoneSimulation.Logic;

public interface IZoneProceduralStageLogic
{
    /// <summary>Refuses whenever <see cref="LoadProceduralStage"/> would. Callers check this before the player pays for the rift.</summary>
    void EnsureLoadable(ZoneProceduralStageData stageData);
    void LoadProceduralStage(ZoneProceduralStageData stageData, Key weather);
}
