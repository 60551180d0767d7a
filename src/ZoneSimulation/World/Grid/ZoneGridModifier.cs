/*
 * Turns objects and building types into areas of cells, and marks those cells on one grid per
 * stage. GetGrid creates and prepares a stage's grid on first use, and adding, removing or moving
 * marks by stage goes through it. Permanent marks record what stands on a cell, so a move changes
 * them together with the stored location, while temporary marks may lie on taken cells.
 */
namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>Checks and marks the cells of objects. Rules use the real grid; views try placements on a copy, with temporary marks.</summary>
public sealed partial class ZoneGridModifier
{
    private readonly ZoneGridCache _gridCache;
    private readonly IZoneTypeDataProvider _typeProvider;
    private readonly IZoneGameDesign _gameDesign;
    private readonly IZoneLocationLogic _locationLogic;
    private readonly IZoneImpostorLogic _impostorLogic;

    public ZoneGridModifier(
        Action<EntityId, GridData> prepareGrid,
        IZoneTypeDataProvider typeProvider,
        IZoneGameDesign gameDesign,
        IZoneLocationLogic locationLogic,
        IZoneImpostorLogic impostorLogic)
    {
        // The cache only keeps the delegates here and calls CreateGrid at the first GetGrid, so it
        // may be built before _gameDesign is set.
        _gridCache = new ZoneGridCache(CreateGrid, prepareGrid);
        _typeProvider = typeProvider;
        _gameDesign = gameDesign;
        _locationLogic = locationLogic;
        _impostorLogic = impostorLogic;
    }

    public GridData GetGrid(EntityId gridId) => _gridCache.GetOrCreateGrid(gridId);

    public void InvalidateCache() => _gridCache.Invalidate();

    /// <summary>
    /// All cells start as InvalidCell, so nothing can be placed until the preparation marks some as
    /// Usable.
    /// </summary>
    public GridData CreateGrid(EntityId stageId)
    {
        var stage = _gameDesign.StageConfigs.Get(stageId);
        return new GridData
        {
            StageId = stageId,
            OffsetX = stage.BuildingGridX,
            OffsetY = stage.BuildingGridY,
            CellCountX = stage.BuildingGridWidth,
            CellCountY = stage.BuildingGridHeight,
            Cells = new ZoneGridFlags[stage.BuildingGridWidth * stage.BuildingGridHeight],
        };
    }

    public ZoneGridAreaInfo CreateAreaFor(Key zoneType, int cellX, int cellY, int rotationStep, EntityId gridId) => new()
    {
        StageId = gridId,
        CellX = cellX,
        CellY = cellY,
        RotationStep = rotationStep,
        Config = _gameDesign.Footprints.Get(zoneType),
    };

    /// <summary>Returns the object's area, or null if it isn't on a stage.</summary>
    public ZoneGridAreaInfo? GetAreaForWorldObject(EntityId referenceId, EntityId stageId)
    {
        if (!_locationLogic.HasLocation(referenceId))
            return null;

        var cell = _locationLogic.GetCellFromEntity(referenceId);
        var rotation = _locationLogic.GetRotation(referenceId, ZoneLocationLogic.RotationType.Footprint);
        var type = _typeProvider.Get(referenceId);
        // An impostor takes up the footprint of the type it imitates, not of its own.
        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ImpostorTreasure))
            type = _impostorLogic.GetImitatedType(referenceId);

        return CreateAreaFor(type, cell.X, cell.Y, rotation, stageId);
    }

    public void AddToZoneGrid(ZoneGridAreaInfo area, EntityId gridId, bool temporary, bool onlyAllowPlacementOnPreferredCells) =>
        ApplyToZoneGrid(area, GetGrid(gridId), temporary, onlyAllowPlacementOnPreferredCells, add: true);

    /// <summary>
    /// The temporary flag is worked out again from the current cells, so pass the same area and
    /// arguments as when adding, before the blocking marks under it change.
    /// </summary>
    public void RemoveFromZoneGrid(ZoneGridAreaInfo area, bool temporary, bool onlyAllowPlacementOnPreferredCells) =>
        ApplyToZoneGrid(area, GetGrid(area.StageId), temporary, onlyAllowPlacementOnPreferredCells, add: false);

    /// <summary>Moves an object and its marks. Nothing happens as long as it covers the same cells, whatever its rotation is.</summary>
    public void MoveGridObject(
        EntityId referenceId, EntityId targetGridId, int cellX, int cellY, int rotationStep, bool onlyAllowPlacementOnPreferredCells)
    {
        var area = GetAreaForWorldObject(referenceId, targetGridId) ?? throw new ZoneSimulationException(
            $"Can not move world object {referenceId}, since the last area of the object could not be found!");
        var target = CreateAreaFor(area.Config.ZoneType, cellX, cellY, rotationStep, targetGridId);
        // A 2x2 object turned in place ends here, so this method doesn't store its new rotation.
        if (area.CellX == cellX && area.CellY == cellY && GetSize(area) == GetSize(target))
            return;

        var grid = GetGrid(targetGridId);
        // Checked before any mark changes, so a refusal leaves grid and location as they were.
        // Moving a 2x2 object from x 3 to x 4 overlaps its old cells at x 4, whose own mark is
        // ignored.
        RefuseTakenCells(target, grid, onlyAllowPlacementOnPreferredCells, vacated: area);

        // The old marks must go first, because adding permanent marks checks again and would throw
        // on the overlap.
        ApplyToZoneGrid(area, grid, temporary: false, onlyAllowPlacementOnPreferredCells, add: false);
        ApplyToZoneGrid(target, grid, temporary: false, onlyAllowPlacementOnPreferredCells, add: true);
        _locationLogic.ChangeLocation(referenceId, cellX, cellY, rotationStep);
    }
}
