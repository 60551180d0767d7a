namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventState
{
    public EntityId ActiveEvent;
}

[JsonRecord]
public struct ZoneForcedEventEndRewardState
{
    public List<ZoneIntData> Rewards;
}
