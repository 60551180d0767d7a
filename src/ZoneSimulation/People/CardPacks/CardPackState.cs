namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneNpcGachaNpcState
{
    public ZoneTypeNames.Key Key;
    public EntityId EntityId;
    public int Level;
    public EntityId ProcessSpeedBoost;
    public ProcessId ProductionAmountProcessId;
    public ZoneTypeNames.Key ProductionAmountTargetKey;
    public ProcessId ProductionAdditionalResourceProcessId;
    public ZoneTypeNames.Key ProductionAdditionalResourceTargetKey;
    public ProcessId RiftCooldownProcessId;
}

[JsonRecord]
public struct ZonePlayerNpcGachaState
{
    public DateTime LastDailyFreePackOpening;
    public int LastSeenUnopenedPackCount;
    public DateTime LastSeenFeaturedGachaPackOffer;
}

[JsonRecord]
public struct ZonePityCounterState
{
    public ZoneTypeNames.Key PityType;
    public List<ZoneIntData> PityCounters;
}
