/*
 * Separates reading from changing: the provider returns grids and tests placements, and the
 * derived interface adds moves and the reset of cached data.
 */
namespace Modules.ZoneSimulation.Logic.Grid;

public interface IZoneGridDataProvider
{
    GridData GetGrid(EntityId stageId);
    /// <summary>
    /// Reports a bad place as false, for callers that only want to ask.
    /// </summary>
    bool IsPlacementValid(Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation);

    /// <summary>Refuses a place for which IsPlacementValid is false.</summary>
    void CheckGrid(Key zoneType, EntityId stageId, int cellX, int cellY, int footprintRotation);
}

public interface IZoneGridLogic : IZoneGridDataProvider
{
    void MoveGridObject(
        EntityId referenceId, EntityId targetGridId, int cellX, int cellY, int rotationStep, bool onlyAllowPlacementOnPreferredCells);
    void InvalidateCache();
}
