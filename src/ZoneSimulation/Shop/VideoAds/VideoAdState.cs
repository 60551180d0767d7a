namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneGlobalVideoAdState
{
    public int CurrentAdWatchId;
}

[JsonRecord]
public struct ZoneVideoAdState
{
    public EntityId EntityId;
    public int WatchedAdsInCycle;
}
