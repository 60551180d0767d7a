namespace Modules.ZoneSimulation;

/// <summary>The design of all stages. A record can be found without knowing its stage.</summary>
public interface IStageDesignAccess
{
    IZoneListReadAccess<ZoneStageUnveilGroupConfig, UnveilGroupId> StageUnveilGroups { get; }
    IZoneListReadAccess<ZoneTypeConfig, EntityId> ZoneTypes { get; }
    IZoneListReadAccess<ZoneWorldObjectConfig, EntityId> StageObjects { get; }
    IZoneListReadAccess<ZoneMarkerConfig, EntityId> Markers { get; }
    IZoneListReadAccess<ZoneInitialProductionConfig, EntityId> InitialProductions { get; }
    IZoneDictionaryListReadAccess<ZoneStageChallengeConfig, EntityId> StageChallenges { get; }
    IZoneDictionaryReadAccess<EntityId, ZoneStageChallengeRewardConfig> StageChallengeRewards { get; }
    IZoneListReadAccess<ZoneWorldPuzzleConfig, Key> WorldPuzzles { get; }

    /// <summary>Adds a stage. If the stage exists already, its old configuration is kept.</summary>
    void AddStageConfig(ZoneStageConfig stageConfig);

    /// <summary>Removes a stage, which must exist.</summary>
    void RemoveStageConfig(EntityId stageId);

    /// <inheritdoc cref="RemoveStageConfig"/>
    ZoneStageConfig GetStageConfig(EntityId stageId);

    /// <summary>Returns a copy of the list.</summary>
    List<ZoneStageConfig> GetStages();

    /// <summary>Replaces the configuration of a stage. Returns false if the stage has none.</summary>
    bool ReplaceStageConfig(EntityId stageId, ZoneStageConfig stageConfig);
}
