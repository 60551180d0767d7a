namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>The grids of the stages, made and prepared when they are first asked for.</summary>
public sealed class ZoneGridCache(Func<EntityId, GridData> createGrid, Action<EntityId, GridData> prepareGrid)
{
    private readonly Dictionary<EntityId, GridData> _grids = [];
    private readonly HashSet<EntityId> _preparedGrids = [];

    public GridData GetOrCreateGrid(EntityId stageId)
    {
        if (!_grids.TryGetValue(stageId, out var grid))
            _grids.Add(stageId, grid = createGrid(stageId));

        // Marked first, so that a preparation that fails does so once and the stage can then be played on.
        if (_preparedGrids.Add(stageId))
            prepareGrid(stageId, grid);

        return grid;
    }

    /// <summary>Every grid is prepared anew, in place.</summary>
    public void Invalidate() => _preparedGrids.Clear();
}
