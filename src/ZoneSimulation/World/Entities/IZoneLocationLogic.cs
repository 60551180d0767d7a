namespace Modules.ZoneSimulation.Logic;

public interface IZoneLocationInfo
{
    bool HasLocation(EntityId entityId);

    /// <summary>Returns copies of all places and grids, on which placements can be tried.</summary>
    (IZoneLocationLogic LocationLogic, ZoneGridModifier GridModifier) CreateReadOnlyGridModifier();

    EntityId GetStageId(EntityId entityId);
    int GetRotation(EntityId entityId, ZoneLocationLogic.RotationType rotationType);
    ZoneVector3 GetStartPosition(EntityId stageId);
    Cell GetStartingCell(EntityId stageId);
    ZoneVector3 GetStageGridOffset(EntityId stageId);
    ZoneVector3 GetWorldPositionFromCell(ZoneVector3 stageGridOffset, int cellX, int cellY);
    ZoneVector3 GetWorldPositionFromEntity(EntityId entityId);
    ZoneVector3 GetWorldPositionFromCell(EntityId stageId, int cellX, int cellY);
    Cell GetCellFromEntity(EntityId entityId);

    /// <summary>Returns the cell at a place. Outside the stage it is the nearest one if clamp is set, and otherwise invalid.</summary>
    Cell GetCellFromWorldPosition(EntityId stageId, float worldX, float worldZ, bool clamp);

    bool IsValidCell(EntityId stageId, Cell cell);
    bool IsParked(EntityId entityId);

    /// <param name="prepareGrid">Fills the grid of a stage when it is first used, and again after the grids were invalidated.</param>
    ZoneGridModifier CreateGridModifier(Action<EntityId, GridData> prepareGrid);
}

public interface IZoneLocationLogic : IZoneLocationInfo
{
    void ChangeLocation(EntityId entityId, int x, int y, int footprintRotation);
    void RemoveIfPresent(EntityId entityId);

    /// <summary>Stores the location, unless the design has placed the entity.</summary>
    void AddIfNeeded(EntityId entityId, EntityId stageId);

    /// <summary>Removes a character from the map but keeps its record.</summary>
    void SetParked(EntityId npcId);
}
