/*
 * Holds the player's progress in the chest event as one struct, which the logic replaces as a
 * whole instead of changing single fields.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneChestEventState
{
    public Key ActiveEvent;
    public int NextGrandPrizeIndex;
    /// <summary>
    /// Counts single grand prizes, not passes through the list: after two collected prizes it is 2.
    /// </summary>
    public int CompletedGrandPrizeRounds;
    public int BronzeChestIndex;
    public int SilverChestIndex;
    public int GoldChestIndex;
    public int Progress;
    public int PreviousDailyRewardEventDay;
    public ChestEventChestType LastChestType;
    public bool HasCompletedQuestLineOnce;
    public bool ShowRankingNotification;
    public int EventEndRank;
    public int EventEndGlobalRank;
    public int EventEndTeamRank;
    public int DailyRankingDay;
    public int CollectedChests;
    public int CollectedChestsToday;
    public int DailyRank;
    public DateTime LastEventEndTimeStamp;
}

public enum ChestEventChestType
{
    None = 0,
    Bronze = 1,
    Silver = 2,
    Gold = 3,
}
