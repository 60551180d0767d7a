namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>
/// Decides where buildings may stand: on unveiled cells that nothing else covers. Grids are never saved, because they are computed from the
/// state.
/// </summary>
public sealed class ZoneGridLogic : ZoneLogic, IZoneGridLogic
{
    private readonly ZoneGridModifier _grids;

    public ZoneGridLogic(IZoneLocator locator)
        : base(locator) =>
        _grids = locator.LocationLogic.CreateGridModifier(PrepareGrid);

    public GridData GetGrid(EntityId stageId) => _grids.GetGrid(stageId);

    public void InvalidateCache() => _grids.InvalidateCache();

    public bool IsPlacementValid(Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation)
    {
        var area = _grids.CreateAreaFor(zoneType, cellX, cellY, footprintRotation, stageId);
        return ZoneGridModifier.IsValidTargetArea(area, GetGrid(stageId), onlyAllowPlacementOnPreferredCells: false);
    }

    public void CheckGrid(Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation)
    {
        if (!IsPlacementValid(zoneType, stageId, cellX, cellY, footprintRotation))
            throw Refusal($"Cannot construct building: {NameOf(zoneType)}, because its not on a valid grid position");
    }

    public void MoveGridObject(
        EntityId referenceId, EntityId targetGridId, int cellX, int cellY, int rotationStep, bool onlyAllowPlacementOnPreferredCells)
    {
        _grids.MoveGridObject(referenceId, targetGridId, cellX, cellY, rotationStep, onlyAllowPlacementOnPreferredCells);

        // The grid ignores a rotation that doesn't change the object's cells, so the location is always stored here.
        Locator.LocationLogic.ChangeLocation(referenceId, cellX, cellY, rotationStep);
        Publish(new ZoneBuildingMovedEvent(referenceId));
    }

    private void PrepareGrid(EntityId stageId, GridData grid)
    {
        Array.Clear(grid.Cells);
        if (grid.Cells.Length == 0)
            return;

        foreach (var group in Design.StageUnveilGroups.Where(group => group.StageId == stageId))
            MarkGround(group, grid);

        // Objects that overlap must not cause an error here, because views use grids too.
        foreach (var entityId in Locator.EntityQuery.GetAll(Has.LocationState, stageId))
        {
            if (_grids.GetAreaForWorldObject(entityId, stageId) is { } area && !ZoneGridModifier.Occupy(area, grid)
                && !MayStandAnywhere(entityId))
            {
                PallmereCoreLogger.Warning($"{NameOf(entityId)} at {area.CellX}, {area.CellY} stands on cells that are not free");
            }
        }
    }

    /// <summary>Whether the object may stand where players can't build. Quests and the map place such objects.</summary>
    private bool MayStandAnywhere(EntityId entityId) => Design.StageObjects.TryGet(entityId, out var placed)
        && (placed.Hidden
            || Design.StageUnveilGroups.TryGet(placed.UnveilAreaId)?.Flags.IsSet(ZoneStageUnveilGroupFlags.BlockBuilding) == true);

    private void MarkGround(ZoneStageUnveilGroupConfig group, GridData grid)
    {
        var stageWidth = Design.StageConfigs.Get(group.StageId).Width;
        var isUsable = Locator.UnveilLogic.IsGroupUnveiled(group.Id) && !group.Flags.IsSet(ZoneStageUnveilGroupFlags.BlockBuilding);
        foreach (var index in group.Cells ?? [])
        {
            ZoneStageUnveilGroupConfig.ToCellCoords(index, stageWidth, out var x, out var y);
            if (grid.IsValidGridPosition(x, y))
                grid[x, y] = isUsable ? ZoneGridFlags.Usable : ZoneGridFlags.InvalidCell;
        }
    }
}
