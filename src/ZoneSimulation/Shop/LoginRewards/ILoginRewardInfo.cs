namespace Modules.ZoneSimulation.Logic;

public interface ILoginRewardInfo
{
    /// <summary>Null until the calendar was first opened.</summary>
    IReadOnlyList<ZoneLoginRewardCalendarEntryConfig>? Entries { get; }

    int CurrentRewardIndex { get; }
    bool IsCurrentRewardClaimed { get; }
    bool HasUnclaimedPremiumReward { get; }
    DateTime NextMidNight { get; }
    bool HasReward { get; }
}
