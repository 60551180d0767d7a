namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneFriendshipLevelUpState
{
    public Key NpcType;
    public int Level;
}

/// <summary>A counter with a limit, which is reset each day.</summary>
[JsonRecord]
public struct ZoneDailyLimitState
{
    public DateTime FirstTimestampOfTheDay;
    public int DailyCount;
}
