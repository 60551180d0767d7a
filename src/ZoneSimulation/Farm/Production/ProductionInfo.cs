/*
 * A snapshot of one production building at a given time, filled by
 * ZoneProductionBuildingLogic.GetInfo from the building's state, its productions and the golden
 * pass.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneProductionInfo
{
    public ProcessId GoodInProduction;
    public DateTime ProductionStartTime;
    public List<ZoneQueuedProductionInfo> QueuedGoods;
    public List<ZoneLootInfo> FinishedProductions;
    /// <summary>
    /// Includes the golden pass slot while that is unlocked: 2 slots of the building's own give 3.
    /// </summary>
    public int SlotsUnlocked;
    public GoldenPassSlotState GoldenPassSlotState;
}

public enum GoldenPassSlotState
{
    Disable = 0,
    Locked = 1,
    Unlocked = 2,
}

[JsonRecord]
public struct ZoneQueuedProductionInfo
{
    public Key ZoneType;
    public int Value;
    public ProcessId ProductionProcessId;

    public ZoneQueuedProductionInfo(Key zoneType, int value, ProcessId productionProcessId)
    {
        ZoneType = zoneType;
        Value = value;
        ProductionProcessId = productionProcessId;
    }
}
