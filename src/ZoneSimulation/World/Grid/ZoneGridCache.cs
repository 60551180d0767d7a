namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>The grids of the stages, which are created and prepared when they are first used.</summary>
public sealed class ZoneGridCache(Func<EntityId, GridData> createGrid, Action<EntityId, GridData> prepareGrid)
{
    private readonly Dictionary<EntityId, GridData> _grids = [];
    private readonly HashSet<EntityId> _preparedGrids = [];

    public GridData GetOrCreateGrid(EntityId stageId)
    {
        if (!_grids.TryGetValue(stageId, out var grid))
            _grids.Add(stageId, grid = createGrid(stageId));

        // The stage is marked first, so that a preparation that fails does so only once and the stage stays playable.
        if (_preparedGrids.Add(stageId))
            prepareGrid(stageId, grid);

        return grid;
    }

    /// <summary>All grids are prepared again when they are next used.</summary>
    public void Invalidate() => _preparedGrids.Clear();
}
