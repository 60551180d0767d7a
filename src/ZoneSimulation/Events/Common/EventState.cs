namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventState
{
    public EntityId ActiveEvent;

    /// <summary>When the event began that the player has joined, for it comes again and again. Games of the first version lack it.</summary>
    public DateTime StartTime;
}

[JsonRecord]
public struct ZoneForcedEventEndRewardState
{
    public List<ZoneIntData> Rewards;
}
