namespace Modules.ZoneSimulation.Actions.Buildings;

public struct ZoneMoveObjectOnGridAction : ISinglePlayerAction, IEntityReference
{
    public EntityId Id { get; set; }
    public EntityId TargetGridId;
    public int CellX;
    public int CellY;
    public int RotationStep;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public ZoneTypeNames.Key Name;

    public readonly MainFeature FeatureMainType => MainFeature.Building;
    public readonly string FeatureSubType => "move";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.GridLogic.MoveGridObject(Id, TargetGridId, CellX, CellY, RotationStep, false);
}
