namespace Modules.ZoneSimulation.Logic;

public interface IZoneLocationInfo
{
    bool HasLocation(EntityId entityId);

    /// <summary>Copies of all places and grids, to try placements out.</summary>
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

    /// <summary>Outside the stage the nearest cell with clamp, else the invalid one.</summary>
    Cell GetCellFromWorldPosition(EntityId stageId, float worldX, float worldZ, bool clamp);

    bool IsValidCell(EntityId stageId, Cell cell);
    bool IsParked(EntityId entityId);

    /// <param name="prepareGrid">Fills a stage's grid when it is first asked for, and again after the grids were invalidated.</param>
    ZoneGridModifier CreateGridModifier(Action<EntityId, GridData> prepareGrid);
}

public interface IZoneLocationLogic : IZoneLocationInfo
{
    void ChangeLocation(EntityId entityId, int x, int y, int footprintRotation);
    void RemoveIfPresent(EntityId entityId);

    /// <summary>Stores a location only where the design does not place the entity.</summary>
    void AddIfNeeded(EntityId entityId, EntityId stageId);

    /// <summary>Takes a character off the map, but keeps its location.</summary>
    void SetParked(EntityId npcId);
}
