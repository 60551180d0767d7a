namespace Modules.ZoneSimulation;

/// <summary>The design of all stages. Records are found whichever stage they belong to.</summary>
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

    /// <summary>Keeps the old configuration when the stage has one.</summary>
    void AddStageConfig(ZoneStageConfig stageConfig);

    /// <summary>The stage must be present.</summary>
    void RemoveStageConfig(EntityId stageId);

    /// <inheritdoc cref="RemoveStageConfig"/>
    ZoneStageConfig GetStageConfig(EntityId stageId);

    /// <summary>A copy of the list.</summary>
    List<ZoneStageConfig> GetStages();

    /// <summary>False when the stage has no configuration to replace.</summary>
    bool ReplaceStageConfig(EntityId stageId, ZoneStageConfig stageConfig);
}
