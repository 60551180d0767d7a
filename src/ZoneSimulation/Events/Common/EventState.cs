namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneEventState
{
    public EntityId ActiveEvent;

    /// <summary>
    /// The start of the event that the player has joined. It is needed because the same event takes place repeatedly. Saves of the first
    /// version don't contain it.
    /// </summary>
    public DateTime StartTime;
}

[JsonRecord]
public struct ZoneForcedEventEndRewardState
{
    public List<ZoneIntData> Rewards;
}
