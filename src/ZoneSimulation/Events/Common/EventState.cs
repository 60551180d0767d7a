namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventState
{
    public EntityId ActiveEvent;

    /// <summary>Of the window in which the player joined: the same event comes again and again. Games before version 2 lack it.</summary>
    public DateTime StartTime;
}

[JsonRecord]
public struct ZoneForcedEventEndRewardState
{
    public List<ZoneIntData> Rewards;
}
