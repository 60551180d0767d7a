/*
 * Assembles the simulation's design data from quests, stages and key assets, and keeps the
 * stage-dependent part current as stages are added or removed. The public constructor turns stage
 * ids into records, and the private one builds the tables in dependency order. AddStageConfig and
 * RemoveStageConfig change the shared stage list and then call ComputeStageDependentConfigs, which
 * replaces the unlock, feeding, spawn and ad tables. Snapshot does the common work of copying
 * records into a list and indexing them by a key.
 */
namespace Pallmere.Pipeline;

/// <summary>
/// The design data that the simulation reads, directly from the authoring assets. The home stage must be among the stages.
/// </summary>
public partial class DavoTransitioningDesignAccess : StageDesignAccess, ITransitioningDesignAccess
{
    /// <summary>
    /// The same instance goes to the base class and the milestone tables, so it is edited in place
    /// and must not be swapped for a new list.
    /// </summary>
    private readonly List<ZoneStageConfig> _stages;

#pragma warning disable CS8618 // Reflection fills the remaining tables.
    /// <summary>
    /// The order matters. Quests come first because the unlocks are derived from them, pricing
    /// comes before fragments, and the reflection fill comes last so that it finds the special
    /// tables already set.
    /// </summary>
    private DavoTransitioningDesignAccess(List<ZoneStageConfig> stages)
#pragma warning restore CS8618
        : base(stages)
    {
        _stages = stages;
        using (new Measure("DavoTransitioningDesignAccess_Quest"))
        {
            RawQuestsConfig = ComputeZoneQuestsConfig(GetAllQuests());
            BaseQuestGd = new ZoneStoryQuestDesignAccess(RawQuestsConfig, DataCache);
        }

        RawStageMilestonesConfig = ComputeStageMilestoneConfig(GetBaseQuests<StageMilestoneData>());
        StageMilestoneGd = new ZoneStageMilestoneDesignAccess(RawStageMilestonesConfig, stages, DataCache);
        RawEventMilestonesConfig = ComputeEventMilestoneConfig(GetBaseQuests<EventMilestoneData>());
        EventMilestoneGd = new ZoneEventMilestoneDesignAccess(RawEventMilestonesConfig, stages, DataCache);
        Recipes = new DavoRecipeWriteAccess();
        Pricing = new ZoneTypeAccessor<ZonePricingConfig>();
        using (new Measure("DavoTransitioningDesignAccess_PipelineCode"))
        {
            RawStateMetaConfigs = PipelineSharedCode.ComputeStageMetaConfigs(PipelineZoneStateSharedCode.GetExportableStages());
            StageConfigs = Snapshot(RawStateMetaConfigs, x => x.StageId);
            // Copies the pricing records into a collection for the computation, which is why
            // Pricing has to be assigned above.
            Fragments = Snapshot(PipelineSharedCode.ComputeFragmentConfigs([.. Pricing], logger: null), x => x.Key);
        }

        // Needs RawQuestsConfig and _stages, both set above.
        ComputeStageDependentConfigs(LoadedStageIds);
        using (new Measure("DavoTransitioningDesignAccess_ListConfig"))
        {
            PlayerLevels = ListConfigs.OpenPlayerLevels();
            WeightTables = ListConfigs.OpenWeightTables();
            SkipTime = DesignAccessUtilities.ToList<ZoneSkipTimeConfigListWrapper, ZoneSkipTimeConfigWrapper, ZoneSkipTimeConfig>();
        }

        // This and the next two tables index records by a field other than the owner's key, which
        // a fill by type can't choose.
        ChestEventsById = Snapshot(Registry.GetZoneKeyConfigs<ZoneChestEventConfig>(), x => x.ContainerId);
        LocalBranchByBranch = Snapshot(Registry.GetZoneKeyConfigs<ZoneLocalBranchConfig>(), x => x.LocalBranchBuilding);
        NpcConfigByBuilding = Snapshot(Registry.GetZoneKeyConfigs<ZoneNpcConfig>(), x => x.BuildingType);
        using (new Measure("DavoTransitioningDesignAccess_Reflection"))
            DesignAccessUtilities.FillPropertiesWithReflection(this, typeof(IEntityDesignAccess), typeof(IZoneTypeDesignAccess));
    }

    public DavoTransitioningDesignAccess(IEnumerable<EntityId> stageIds)
        : this(GetStageConfigs(stageIds)) { }

    /// <summary>
    /// Kept after construction because ComputeStageDependentConfigs derives the unlocks from it
    /// again on each run.
    /// </summary>
    public ZoneQuestsConfig RawQuestsConfig { get; }

    public ZoneStageMilestonesConfig RawStageMilestonesConfig { get; }

    public ZoneEventMilestonesConfig RawEventMilestonesConfig { get; }

    public List<ZoneStageMetaConfig> RawStateMetaConfigs { get; }

    private static IIdToDataService Registry => IdToDataService.Instance;

    /// <summary>
    /// Collected from the current stages on each read, so a recompute after an edit sees the new
    /// set.
    /// </summary>
    private List<EntityId> LoadedStageIds => _stages.Select(stage => stage.StageId);

    public static ZoneStageConfig CreateConfig(EntityId stageId) => Registry.GetStageData(stageId).CreateConfig();

    /// <summary>
    /// Keeps the order of the ids and doesn't remove repeats. An id given twice yields two records,
    /// of which FindStage finds the first.
    /// </summary>
    public static List<ZoneStageConfig> GetStageConfigs(IEnumerable<EntityId> stageIds) => [.. stageIds.Select(CreateConfig)];

    /// <summary>Returns the records of entity assets, and then those of the objects on the stages.</summary>
    public static IEnumerable<TConfig> GetWorldObjectConfigs<TConfig>(IEnumerable<EntityId> stageIds) where TConfig : IWorldObjectConfig =>
        Registry.GetEntityConfigs<TConfig>().Concat(
            stageIds.SelectMany(stage => Registry.GetStageData(stage).WorldObjConfigs).SelectMany(placed => placed.GetConfigs<TConfig>()));

    /// <summary>Adds a stage. Only the id of the given record is used, because the stage is read from its asset.</summary>
    public override void AddStageConfig(ZoneStageConfig newStageConfig)
    {
        // A stage that is already loaded is neither added twice nor read again, but the dependent
        // tables are still recomputed.
        if (FindStage(newStageConfig.StageId) < 0)
            _stages.Add(CreateConfig(newStageConfig.StageId));
        ComputeStageDependentConfigs(LoadedStageIds);
    }

    /// <summary>
    /// The stage must be loaded. For an unknown id FindStage gives -1, and RemoveAt throws
    /// ArgumentOutOfRangeException.
    /// </summary>
    public override void RemoveStageConfig(EntityId stageId)
    {
        _stages.RemoveAt(FindStage(stageId));
        ZoneDataAccessFactory.InvalidateCaches(DataCache);
        ComputeStageDependentConfigs(LoadedStageIds);
    }

    /// <summary>
    /// Throws ArgumentOutOfRangeException if the stage isn't loaded, because the index is then -1.
    /// </summary>
    public override ZoneStageConfig GetStageConfig(EntityId stageId) => _stages[FindStage(stageId)];

    /// <summary>
    /// Hands out the live list, so changes a caller makes to it are changes to this object and skip
    /// the recompute.
    /// </summary>
    public override List<ZoneStageConfig> GetStages() => _stages;

    /// <summary>
    /// Stores the given record itself, at the old position, while AddStageConfig reads the asset.
    /// Returns false and changes nothing if the stage isn't loaded.
    /// </summary>
    public override bool ReplaceStageConfig(EntityId stageId, ZoneStageConfig newStageConfig)
    {
        var position = FindStage(stageId);
        if (position < 0)
            return false;
        _stages[position] = newStageConfig;
        ZoneDataAccessFactory.InvalidateCaches(DataCache);
        return true;
    }

    /// <summary>
    /// The ids affect only the two video ad tables; the other tables use the home stage, the quests
    /// and _stages. The sequence is enumerated once for each ad table, so it must allow repeated
    /// enumeration.
    /// </summary>
    public void ComputeStageDependentConfigs(IEnumerable<EntityId> stageIds)
    {
        using (new Measure("DavoTransitioningDesignAccess_Derivative"))
        {
            PipelineSharedCode.ExportIdUnlocks(
                RawQuestsConfig, Registry.GetZoneKeyConfigs<ZoneUnlockConfig>(), out var types, out var groups, out var entities);
            UnlocksById = Snapshot(entities, x => x.EntityId);
            UnlocksByType = Snapshot(types, x => x.ZoneType);
            UnlocksByUnveilGroupId = Snapshot(groups, x => x.UnveilGroupId);

            // Read from the registry rather than from _stages, since the computations need the
            // asset and its StageMeta.
            var home = Registry.GetStageData(EntityIdConstants.HomeStage);
            var logger = new EngineLogPipelineLogger();
            // The result is used twice, for the table and as input for the spawn points.
            var slots = PipelineSharedCode.ComputeAnimalFeedingSlot(home.StageMeta, home, Registry, logger);
            FeedingSlots = Snapshot(slots, x => x.EntityId);
            AnimalSpawnPoint = Snapshot(
                PipelineSharedCode.ComputeAnimalSpawnPoint(home.StageMeta, home, _stages, slots, Registry, logger), x => x.AnimalId);
        }

        using (new Measure("DavoTransitioningDesignAccess_VideoAds"))
        {
            VideoAdRewards = Snapshot(GetWorldObjectConfigs<ZoneVideoAdRewardsConfig>(stageIds), x => x.AdPlacementId);
            VideoAds = Snapshot(GetWorldObjectConfigs<ZoneVideoAdConfig>(stageIds), x => x.EntityId);
        }
    }

    /// <summary>
    /// Index of the first stage with the id, or -1 if there is none. Callers have to handle -1
    /// themselves.
    /// </summary>
    private int FindStage(EntityId stageId) => _stages.FindIndex(stage => stage.StageId == stageId);

    private IZoneListReadAccess<TConfig, TKey> Snapshot<TConfig, TKey>(IEnumerable<TConfig> records, Func<TConfig, TKey> key)
        where TConfig : struct
        where TKey : notnull
    {
        // Copying runs a lazy sequence now, so later asset edits don't add or remove entries. The
        // local variable is also needed because Table takes the list by ref.
        List<TConfig> list = [.. records];
        return Table(key, ref list);
    }
}
