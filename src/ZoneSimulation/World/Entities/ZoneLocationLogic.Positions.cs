/*
 * Computes world positions for cells, entities and the player's start, and cells for world
 * positions. The overloads of GetWorldPositionFromCell fill in the stage offset or a footprint of
 * one cell, and all end in the last one, which leaves the arithmetic to GridUtils.
 * GetWorldPositionFromEntity first collects the cell, stage, type and rotation of the entity,
 * which can come from the state or from the design.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Converts cells to places in the world, and back.</summary>
public sealed partial class ZoneLocationLogic
{
    public ZoneVector3 GetStartPosition(EntityId stageId)
    {
        var cell = GetStartingCell(stageId);
        return GetWorldPositionFromCell(stageId, cell.X, cell.Y);
    }

    public Cell GetStartingCell(EntityId stageId)
    {
        var stage = Design.StageConfigs.Get(stageId);
        // The configured start applies to all stages but the rift, and to the rift too while it
        // has no active start group. Otherwise the player starts at the centre of that group's
        // cells.
        if (stageId != EntityIdConstants.RiftStage || !Locator.RiftLogic.TryGetActiveRiftStartUnveilGroup(out var startGroup))
            return new Cell(stage.PlayerStartX, stage.PlayerStartY);

        var (x, y) = StageObjectGenerationStep.FindUnveilGroupCenterCell(Design.StageUnveilGroups.Get(startGroup).Cells, stage.Width);
        return new Cell(x, y);
    }

    public ZoneVector3 GetStageGridOffset(EntityId stageId)
    {
        var stage = Design.StageConfigs.Get(stageId);
        return new ZoneVector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ);
    }

    public ZoneVector3 GetWorldPositionFromEntity(EntityId entityId)
    {
        var cell = GetCellFromEntity(entityId);
        var stageId = GetStageId(entityId);
        var type = Locator.ZoneTypeLogic.Get(entityId);
        // Placed as a single cell without rotation, so this type needs no footprint in the design.
        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ChestEncounter))
            return GetWorldPositionFromCell(stageId, cell.X, cell.Y);
        // An impostor takes the footprint of the type that it imitates, so that it gets the same
        // position as the real object would on this cell. Its own type isn't used for the lookup.
        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ImpostorTreasure))
            type = Locator.ImpostorLogic.GetImitatedType(entityId);

        var footprint = Design.Footprints.Get(type);
        return GetWorldPositionFromCell(
            stageId, cell.X, cell.Y, footprint.GridSizeX, footprint.GridSizeY, GetRotation(entityId, RotationType.Footprint));
    }

    public ZoneVector3 GetWorldPositionFromCell(EntityId stageId, int cellX, int cellY) =>
        GetWorldPositionFromCell(GetStageGridOffset(stageId), cellX, cellY);

    public ZoneVector3 GetWorldPositionFromCell(ZoneVector3 stageGridOffset, int cellX, int cellY) =>
        GetWorldPositionFromCell(stageGridOffset, cellX, cellY, footprintWidth: 1, footprintHeight: 1, rotation: 0);

    public ZoneVector3 GetWorldPositionFromCell(
        EntityId stageId, int cellX, int cellY, int footprintWidth, int footprintHeight, int rotation) =>
        GetWorldPositionFromCell(GetStageGridOffset(stageId), cellX, cellY, footprintWidth, footprintHeight, rotation);

    public ZoneVector3 GetWorldPositionFromCell(
        ZoneVector3 stageGridOffset, int cellX, int cellY, int footprintWidth, int footprintHeight, int rotation) =>
        GridUtils.CellToWorld(stageGridOffset, cellX, cellY, footprintWidth, footprintHeight, rotation);

    public Cell GetCellFromWorldPosition(EntityId stageId, float worldX, float worldZ, bool clamp) =>
        GridUtils.WorldToCell(Design.StageConfigs.Get(stageId), worldX, worldZ, clamp);

    public bool IsValidCell(EntityId stageId, Cell cell) => GridUtils.IsValidCell(Design.StageConfigs.Get(stageId), cell);
}
