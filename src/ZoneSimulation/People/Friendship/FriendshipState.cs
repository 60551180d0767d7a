namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneFriendshipLevelUpState
{
    public Key NpcType;
    public int Level;
}

/// <summary>Counts up to a limit that starts anew each day.</summary>
[JsonRecord]
public struct ZoneDailyLimitState
{
    public DateTime FirstTimestampOfTheDay;
    public int DailyCount;
}
