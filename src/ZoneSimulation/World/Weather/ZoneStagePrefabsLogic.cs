namespace Modules.ZoneSimulation.Logic;

/// <summary>The scenery of each stage. It is that of the design, unless another one was set.</summary>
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
