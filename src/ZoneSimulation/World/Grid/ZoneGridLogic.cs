using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>
/// Where buildings may stand: on unveiled cells that nothing else covers. Grids are never saved; they follow from the state.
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

        // The modifier passes over a turn that keeps the object on its cells.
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

        // Views ask for grids too, so objects that overlap must not make this fail.
        foreach (var entityId in Locator.EntityQuery.GetAll(Has.LocationState, stageId))
        {
            if (_grids.GetAreaForWorldObject(entityId, stageId) is { } area && !ZoneGridModifier.Occupy(area, grid)
                && !MayStandAnywhere(entityId))
            {
                PallmereCoreLogger.Warning($"{NameOf(entityId)} at {area.CellX}, {area.CellY} stands on cells that are not free");
            }
        }
    }

    /// <summary>What a quest unveils, and what the map puts where the player can't build.</summary>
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
