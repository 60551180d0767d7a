/*
 * Finds stages by id with a linear search and edits the container's own list, so holders of that
 * list see the changes. Removing or replacing a stage also invalidates DataCache, so that results
 * from the former stages aren't reused.
 */
namespace Modules.ZoneSimulation;

/// <summary>The design data of a running game, in which stages are added and removed.</summary>
public sealed class ZoneGameDesignAccess(ZoneConfigContainer container) : JsonDesignAccess(container), IZoneGameDesignBootstrap
{
    private readonly IList<ZoneStageConfig> _stages = container.Stages;

    public override void AddStageConfig(ZoneStageConfig stageConfig)
    {
        // A stage whose id is already present is left as it is. Use ReplaceStageConfig to change
        // it.
        if (FindStage(stageConfig.StageId) < 0)
            _stages.Add(stageConfig);
    }

    public override void RemoveStageConfig(EntityId stageId)
    {
        // The stage must exist: for an unknown id FindStage returns -1, and RemoveAt throws.
        _stages.RemoveAt(FindStage(stageId));
        ZoneDataAccessFactory.InvalidateCaches(DataCache);
    }

    public override ZoneStageConfig GetStageConfig(EntityId stageId) => _stages[FindStage(stageId)];

    /// <summary>
    /// Returns a new list, so adding to it doesn't change the zone.
    /// </summary>
    public override List<ZoneStageConfig> GetStages() => [.. _stages];

    public override bool ReplaceStageConfig(EntityId stageId, ZoneStageConfig stageConfig)
    {
        var position = FindStage(stageId);
        if (position < 0)
            return false;

        _stages[position] = stageConfig;
        ZoneDataAccessFactory.InvalidateCaches(DataCache);
        return true;
    }

    private int FindStage(EntityId stageId)
    {
        for (var i = 0; i < _stages.Count; i++)
        {
            if (_stages[i].StageId == stageId)
                return i;
        }

        return -1;
    }
}
