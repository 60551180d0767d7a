namespace Modules.ZoneSimulation.Logic;

public interface IZoneStagePrefabsInfo
{
    ZoneTypeNames.Key GetStagePrefabsConfig(EntityId stageId);
}

public interface IZoneStagePrefabsLogic : IZoneStagePrefabsInfo
{
    void SetStagePrefabsConfig(EntityId stageId, ZoneTypeNames.Key stagePrefabsConfigId);
}
