/*
 * Turns a stage into the ZoneStageConfig that the simulation reads, in two steps.
 * ComputeUnveilGroupConfigs derives the unveil groups from the cells and objects and stores them
 * in UnveilGroupConfigs. CreateConfig then builds the record from that stored result and the
 * stage's current lists, so the groups must be computed again after cells, flags or objects
 * change. Parked characters are moved only in the exported records, not on the stage itself.
 */
namespace Pallmere.Pipeline;

/// <summary>Converts the asset to the simulation's record.</summary>
public sealed partial class DavoStageData
{
    public void ComputeUnveilGroupConfigs()
    {
        using var measure = new Measure("DavoStageData.ComputeUnveilGroupConfigs");
        ComputeUnveilGroupConfigs(IdToDataService.Instance);
    }

    /// <summary>
    /// Takes the registry as a parameter, while the overload without one uses the global instance
    /// and measures the time.
    /// </summary>
    public void ComputeUnveilGroupConfigs(IIdToDataService registry)
    {
        // The spread runs the lazy export to its end before the field is assigned. If a check
        // throws, the previous groups stay and the asset isn't marked as changed.
        UnveilGroupConfigs = [.. registry.ExportStageObjectsAndGroups(StageMeta, this)];
        RuntimeEditorCode.SetAssetDirty(this);
    }

    /// <summary>Computes the record only to measure how long <see cref="CreateConfig"/> takes.</summary>
    public void ComputeZoneStageConfig()
    {
        using var measure = new Measure("DavoStageData.ComputeZoneStageConfig");
        CreateConfig();
    }

    /// <summary>Creates the record with the unveil groups as they were last computed.</summary>
    public ZoneStageConfig CreateConfig()
    {
        var registry = IdToDataService.Instance;
        // A stage may have no challenge data. Its reward is then the default value.
        var challenges = registry.GetStageChallengeData(StageId);
        // WorldObjects is copied into a new list because AdjustParkedWorldObjectPositions changes
        // the list that it gets. The types of placed objects are listed for each stage, and the
        // home stage adds those without a place.
        return new ZoneStageConfig
        {
            StageId = StageId,
            Name = GetStageName(),
            StageMarkers = Markers.Markers.Select(marker => marker.ToConfig(StageId)),
            StageUnveilGroups = UnveilGroupConfigs.Select(group => group.ToConfig(StageId)),
            ZoneTypeConfigs =
            [
                .. _worldObjWrappers.Select(
                    wrapper => new ZoneTypeConfig { EntityId = wrapper.EntityId, ZoneType = wrapper.GetZoneType() }),
                .. StageId == EntityIdConstants.HomeStage ? GetTypesWithoutPlace(registry) : [],
            ],
            StageObjects = AdjustParkedWorldObjectPositions([.. WorldObjects]),
            InitialProductions = PipelineSharedCode.ComputeInitialProductionConfig(
                this, registry.GetZoneKeyConfigs<ZoneRecipeConfig>(), registry, new EngineLogPipelineLogger()),
            StageChallenges = (challenges?.Challenges).Select(challenge => challenge.ToConfig()),
            StageChallengeReward = challenges?.Reward.ToConfig() ?? default,
            StageMilestonesReward = registry.GetStageEmbeddedData<ZoneStageMilestonesRewardConfig>(StageId),
            EventMilestonesReward = registry.GetStageEmbeddedData<ZoneEventMilestonesRewardConfig>(StageId),
            WorldPuzzles = [.. registry.GetZoneKeyConfigs<ZoneWorldPuzzleConfig>().Where(puzzle => puzzle.StageId == StageId)],
        };
    }

    /// <summary>
    /// Changes the given list and returns the same one. A parked character at (12, 7) gets the
    /// Parked constant as both X and Y, and its other values stay. Characters that aren't parked
    /// keep their position.
    /// </summary>
    public List<ZoneWorldObjectConfig> AdjustParkedWorldObjectPositions(List<ZoneWorldObjectConfig> stageObjects)
    {
        foreach (var npc in NpcConfigs.FindAll(npc => npc.Parked))
        {
            // A parked character must also have an object on the stage, since only the position of
            // an existing record is replaced.
            if (!stageObjects.TryFindIndex(placed => placed.EntityId == npc.EntityId, out var index))
            {
                throw new InvalidOperationException(
                    $"Cannot find world object with id {npc.EntityId} in stage {GameIdMeta.GetName(StageId, nameof(EntityId))}");
            }

            stageObjects[index] =
                stageObjects[index] with { X = ZoneWorldObjectConfigWrapper.Parked, Y = ZoneWorldObjectConfigWrapper.Parked };
        }

        return stageObjects;
    }

    /// <summary>Returns the types of objects that stand on no stage. They belong to the home stage, because it is always loaded.</summary>
    private static IEnumerable<ZoneTypeConfig> GetTypesWithoutPlace(IIdToDataService registry) =>
    [
        .. ZavirazozAzureduvService.GetAllStageIds().Select(stage => new ZoneTypeConfig { EntityId = stage, ZoneType = Key.Stages }),
        .. PipelineSharedCode.VideoAdsZoneTypeConfigs(),
        .. registry.GetEntityConfigs<ZoneTypeConfig>(),
    ];
}
