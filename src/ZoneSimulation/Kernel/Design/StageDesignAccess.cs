/*
 * Exposes the contents of a zone's stages as lookup tables over one shared list of stage configs.
 * The constructor builds the tables, and StageTable and the challenge table use the DataCache that
 * is created here for the base class. Derived classes supply the methods that read and change the
 * stage list. ZoneGameDesignAccess invalidates that cache after it removes or replaces a stage.
 */
namespace Modules.ZoneSimulation;

public abstract class StageDesignAccess : BaseDesignAccess, IStageDesignAccess
{
    protected StageDesignAccess(IReadOnlyList<ZoneStageConfig> stageConfigs)
        : base(new ZoneDataAccessFactory.DataCache())
    {
        // Must be set before the first StageTable call, because StageTable reads this property and
        // would otherwise pass null to the factory.
        StageConfigList = stageConfigs;
        StageUnveilGroups = StageTable(stage => ref stage.StageUnveilGroups, group => group.Id);
        ZoneTypes = StageTable(stage => ref stage.ZoneTypeConfigs, type => type.EntityId);
        StageObjects = StageTable(stage => ref stage.StageObjects, worldObject => worldObject.EntityId);
        Markers = StageTable(stage => ref stage.StageMarkers, marker => marker.Entity);
        InitialProductions = StageTable(stage => ref stage.InitialProductions, production => production.EntityId);
        // Challenges are looked up by stage first, so this table also needs a key for the stage.
        // StageTable only takes a key for the rows, hence the direct call with the same DataCache.
        StageChallenges = ZoneDataAccessFactory.CreateDictionaryListResolver(
            stageConfigs, stage => stage.StageId, (ZoneStageConfig stage) => ref stage.StageChallenges, DataCache);
        StageChallengeRewards = StageValue(stageConfigs, stage => stage.StageChallengeReward);
        WorldPuzzles = StageTable(stage => ref stage.WorldPuzzles, puzzle => puzzle.ZoneType);
    }

    public IZoneListReadAccess<ZoneStageUnveilGroupConfig, UnveilGroupId> StageUnveilGroups { get; }
    public IZoneListReadAccess<ZoneTypeConfig, EntityId> ZoneTypes { get; }
    public IZoneListReadAccess<ZoneWorldObjectConfig, EntityId> StageObjects { get; }
    public IZoneListReadAccess<ZoneMarkerConfig, EntityId> Markers { get; }
    public IZoneListReadAccess<ZoneInitialProductionConfig, EntityId> InitialProductions { get; }
    public IZoneDictionaryListReadAccess<ZoneStageChallengeConfig, EntityId> StageChallenges { get; }
    public IZoneDictionaryReadAccess<EntityId, ZoneStageChallengeRewardConfig> StageChallengeRewards { get; }
    public IZoneListReadAccess<ZoneWorldPuzzleConfig, Key> WorldPuzzles { get; }

    protected IReadOnlyList<ZoneStageConfig> StageConfigList { get; }

    public abstract void AddStageConfig(ZoneStageConfig stageConfig);

    public abstract void RemoveStageConfig(EntityId stageId);

    public abstract ZoneStageConfig GetStageConfig(EntityId stageId);

    public abstract List<ZoneStageConfig> GetStages();

    /// <summary>
    /// ZoneGameDesignAccess returns false and changes nothing when no stage has this id.
    /// </summary>
    public abstract bool ReplaceStageConfig(EntityId stageId, ZoneStageConfig stageConfig);

    /// <summary>
    /// The list delegate returns the stage's field by reference, so the factory reaches the field
    /// itself and not just the list it held.
    /// </summary>
    private IZoneListReadAccess<TDataType, TKeyType> StageTable<TDataType, TKeyType>(
        InnerListResolver<TDataType, ZoneStageConfig> list, Func<TDataType, TKeyType> keyResolver)
        where TDataType : struct
        where TKeyType : notnull =>
        ZoneDataAccessFactory.CreateZoneCompositeListResolver(StageConfigList, list, keyResolver, DataCache);
}
