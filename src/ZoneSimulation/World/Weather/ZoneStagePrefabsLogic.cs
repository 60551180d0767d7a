using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>Each stage's set of scenery: the design's, unless another one was set.</summary>
public sealed class ZoneStagePrefabsLogic(IZoneLocator locator, IZoneDictionaryWriteAccess<EntityId, Key> overrides)
    : ZoneLogic(locator), IZoneStagePrefabsLogic
{
    public Key GetStagePrefabsConfig(EntityId stageId) =>
        overrides.Get(stageId) is var stored and not Key.None ? stored : Design.StageConfigs.Get(stageId).StagePrefabsConfig;

    public void SetStagePrefabsConfig(EntityId stageId, Key stagePrefabsConfigId)
    {
        if (overrides.Get(stageId) == stagePrefabsConfigId)
            return;

        overrides.Set(stageId, stagePrefabsConfigId);
        Publish(new ZoneStagePrefabsChangedEvent(GetStagePrefabsConfig(stageId)));
    }
}
