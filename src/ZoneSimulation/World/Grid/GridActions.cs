/*
 * Carries a player's request to move an object to another cell, grid or rotation, and passes it to
 * the grid logic when executed.
 */
namespace Modules.ZoneSimulation.Actions.Buildings;

public struct ZoneMoveObjectOnGridAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }
    public required EntityId TargetGridId;
    public required int CellX;
    public required int CellY;
    public required int RotationStep;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required Key Name;

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "move";

    /// <summary>
    /// The last argument turns off the limit to preferred cells, so the move may target others too.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.GridLogic.MoveGridObject(Id, TargetGridId, CellX, CellY, RotationStep, false);
}
