/*
 * Splits reading a stage's scenery from setting it, so that readers cannot change it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneStagePrefabsInfo
{
    Key GetStagePrefabsConfig(EntityId stageId);
}

public interface IZoneStagePrefabsLogic : IZoneStagePrefabsInfo
{
    void SetStagePrefabsConfig(EntityId stageId, Key stagePrefabsConfigId);
}
