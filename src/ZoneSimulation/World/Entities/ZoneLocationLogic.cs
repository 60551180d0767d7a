/*
 * Resolves the stage, cell and rotation of an entity, reading the state first and the design
 * second. An attached entity has the stage and rotation of its parent, and its cell is the
 * parent's plus an offset that depends on the parent's type. ChangeLocation serves both moves and
 * parking: it updates the state entry, or adds one when a designed object is moved for the first
 * time. Removing that entry brings a designed object back to its designed place.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The places of all entities. The design contains most of them; the state only stores those of entities that were built or moved.
/// </summary>
public sealed partial class ZoneLocationLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneLocationState, EntityId, EntityId> locations)
    : ZoneLogic(locator), IZoneLocationLogic
{
    /// <summary>A coordinate far outside every map.</summary>
    private const int ParkedPosition = -10000;

    public static readonly Cell ParkedCell = new(ParkedPosition, ParkedPosition);

    private readonly IZoneCompositeListWriteAccess<ZoneLocationState, EntityId, EntityId> _locations = locations;

    /// <summary>
    /// A state entry is enough, but a designed place only counts once the object is unveiled.
    /// GetStageId and GetCellFromEntity don't check this and also answer for hidden objects.
    /// </summary>
    public bool HasLocation(EntityId entityId)
    {
        var rootId = Locator.ParentObjectLogic.GetRootId(entityId);
        return _locations.Contains(rootId) || (Design.StageObjects.Contains(rootId) && Locator.UnveilLogic.IsEntityUnveiled(rootId));
    }

    public EntityId GetStageId(EntityId entityId)
    {
        var rootId = Locator.ParentObjectLogic.GetRootId(entityId);
        return _locations.TryGet(rootId, out var location) ? location.StageId : Design.StageObjects.Get(rootId).StageId;
    }

    /// <summary>
    /// The sum for Both isn't wrapped at 360: footprint step 1 with a view rotation of 30 gives
    /// 120, and step 3 with 180 gives 450.
    /// </summary>
    public int GetRotation(EntityId entityId, RotationType rotationType)
    {
        var rootId = Locator.ParentObjectLogic.GetRootId(entityId);
        return rotationType switch
        {
            RotationType.Footprint => GetFootprintRotation(rootId),
            RotationType.WorldObject => GetViewRotation(rootId),
            RotationType.Both => GetFootprintRotation(rootId) * 90 + GetViewRotation(rootId),
            _ => throw new ArgumentOutOfRangeException(nameof(rotationType)),
        };
    }

    public Cell GetCellFromEntity(EntityId entityId)
    {
        if (Locator.ParentObjectLogic.GetParent(entityId) is not { } parentId)
            return FindCell(entityId, entityId);

        // The child's own id only serves for the marker, which is used when the parent is neither
        // in the state nor among the stage objects.
        var cell = FindCell(parentId, entityId);
        var offset = Design.ChildOffsets.Get(Locator.ZoneTypeLogic.Get(parentId));
        return cell.ApplyOffset(offset.X, offset.Y);
    }

    public bool IsParked(EntityId entityId) => GetCellFromEntity(entityId) == ParkedCell;

    public void ChangeLocation(EntityId entityId, int x, int y, int footprintRotation)
    {
        // Must be read before the write, because IsParked looks at the current cell. The event is
        // published only when the entity leaves the parked cell, so parking it twice or moving it
        // between two normal cells publishes nothing.
        var wasParked = IsParked(entityId);

        if (_locations.TryGet(entityId, out var location))
            _locations.Set(location with { X = x, Y = y, FootprintRotation = footprintRotation });
        else
            Add(entityId, GetStageId(entityId), x, y, footprintRotation);

        if (wasParked && !IsParked(entityId))
            Publish(new ZoneParkedNpcVisibleEvent(entityId));
    }

    public void SetParked(EntityId npcId) => ChangeLocation(npcId, ParkedPosition, ParkedPosition, 0);

    public void AddIfNeeded(EntityId entityId, EntityId stageId)
    {
        // Stage objects already have a place in the design. Others start at cell 0, 0 and stay
        // there until ChangeLocation is called.
        if (!Design.StageObjects.Contains(entityId))
            Add(entityId, stageId, x: 0, y: 0, footprintRotation: 0);
    }

    public void RemoveIfPresent(EntityId entityId) => _locations.RemoveIfPresent(entityId);

    private void Add(EntityId entityId, EntityId stageId, int x, int y, int footprintRotation) =>
        _locations.Add(
            new ZoneLocationState { EntityId = entityId, StageId = stageId, X = x, Y = y, FootprintRotation = footprintRotation }, stageId);

    private int GetFootprintRotation(EntityId entityId) =>
        _locations.TryGet(entityId, out var location)
            ? location.FootprintRotation
            : Design.StageObjects.TryGet(entityId)?.FootprintRotation ?? 0;

    /// <summary>
    /// Comes from the design alone, so it survives a move and is 0 for entities that aren't stage
    /// objects.
    /// </summary>
    private int GetViewRotation(EntityId entityId) => Design.StageObjects.TryGet(entityId)?.ViewRotation ?? 0;

    /// <summary>
    /// The order matters: a moved object is still in the design with its old cell, so the state has
    /// to be asked first.
    /// </summary>
    private Cell FindCell(EntityId placedId, EntityId markerId)
    {
        if (_locations.TryGet(placedId, out var location))
            return new Cell(location.X, location.Y);
        if (Design.StageObjects.TryGet(placedId, out var stageObject))
            return new Cell(stageObject.X, stageObject.Y);
        if (Design.Markers.TryGet(markerId, out var marker))
            return new Cell(marker.X, marker.Y);

        throw new InvalidOperationException($"Cannot find cell of entity: {markerId}");
    }
}
