/*
 * Combines a footprint with the stage, cell and rotation step.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public class ZoneGridAreaInfo
{
    public EntityId StageId;
    public int CellX;
    public int CellY;
    public int RotationStep;
    public ZoneFootprintConfig Config;
}
