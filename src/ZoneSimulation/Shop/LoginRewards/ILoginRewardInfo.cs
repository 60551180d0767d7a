namespace Modules.ZoneSimulation.Logic;

public interface ILoginRewardInfo
{
    /// <summary>The entries, or null until the calendar was opened for the first time.</summary>
    IReadOnlyList<ZoneLoginRewardCalendarEntryConfig>? Entries { get; }

    int CurrentRewardIndex { get; }
    bool IsCurrentRewardClaimed { get; }
    bool HasUnclaimedPremiumReward { get; }
    DateTime NextMidNight { get; }
    bool HasReward { get; }
}
