/*
 * Builds grid modifiers for testing placements, either on this instance or on a copy of its
 * locations and cells. The copied logic writes locations to its own list, so a trial placement
 * leaves the stored ones as they are.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Creates the grids on which placements are tested.</summary>
public sealed partial class ZoneLocationLogic
{
    public ZoneGridModifier CreateGridModifier(Action<EntityId, GridData> prepareGrid) =>
        new(prepareGrid, Locator.ZoneTypeLogic, Design, locationLogic: this, Locator.ImpostorLogic);

    public (IZoneLocationLogic LocationLogic, ZoneGridModifier GridModifier) CreateReadOnlyGridModifier()
    {
        var stage = new KeyContainerClass<ZoneLocationState, EntityId> { Key = CurrentStage, Data = [.. _locations] };
        var copy = new ZoneLocationLogic(
            Locator, ZoneDataAccessFactory.CreateZoneCompositeListResolver([stage], x => ref x.Data, (ZoneLocationState x) => x.EntityId));
        return (copy, copy.CreateGridModifier(CopyLiveCells));
    }

    /// <summary>
    /// The slice has the length of the copy, so this throws if the live grid has fewer cells.
    /// </summary>
    private void CopyLiveCells(EntityId stageId, GridData copy) =>
        Locator.GridLogic.GetGrid(stageId).Cells.AsSpan(0, copy.Cells.Length).CopyTo(copy.Cells);
}
