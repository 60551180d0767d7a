namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// One reward for each calendar day. A free entry stays until it is claimed, but a day that was missed before a paid entry starts the
/// calendar again.
/// </summary>
public sealed class ZoneLoginRewardCalendarLogic(IZoneLocator locator, ILoginRewardCalendarDataResolver calendar)
    : ZoneLogic(locator), IZoneLoginRewardCalendarLogic
{
    /// <summary>
    /// Returns the state of the calendar. Midnight itself still belongs to the old day. After the last claim, the index is -1 until the
    /// next day.
    /// </summary>
    public ILoginRewardInfo GetInfo(DateTime now)
    {
        var state = calendar.LoginRewardCalendar;
        var info = new Info(state.ActiveConfig.Entries, MidnightAfter(now));
        if (state is { LastClaimedRewardDay: 0, LastClaimedRewardTime.Ticks: 0 } || IsRunBroken(state, now))
            return info;

        return now > MidnightAfter(state.LastClaimedRewardTime)
            ? info with { CurrentRewardIndex = state.LastClaimedRewardDay, HasUnclaimedPremiumReward = IsNextEntryPaid(state) }
            : info with { CurrentRewardIndex = state.LastClaimedRewardDay - 1, IsCurrentRewardClaimed = true };
    }

    public void OpenLoginReward()
    {
        var state = calendar.LoginRewardCalendar;
        if (state is { LastClaimedRewardDay: 0, ActiveConfig.Entries: null or [] } || IsRunBroken(state, Now))
            calendar.LoginRewardCalendar = ResetProgress(state);
    }

    public void ClaimCurrentReward()
    {
        var state = calendar.LoginRewardCalendar;
        var info = GetInfo(Now);
        if (info.IsCurrentRewardClaimed)
            throw Refusal("Try to claim reward more than once in one day");

        var day = info.CurrentRewardIndex + 1;
        if (info.Entries is not { } entries || day > entries.Count)
            throw Refusal($"The login calendar has no reward for day {day}");

        var entry = entries[day - 1];
        Locator.ItemLogic.EnsureGrantable([entry.Reward]);
        if (info.HasUnclaimedPremiumReward)
            Locator.ItemLogic.Deduct(Key.HardCurrency, entry.PremiumCost, useHardCurrency: true);

        GrantItem(entry.Reward);
        state = state with { LastClaimedRewardTime = Now, LastClaimedRewardDay = day };
        calendar.LoginRewardCalendar = day >= entries.Count ? ResetProgress(state) : state;
        Locator.LoginRewardMilestonesLogic.AddProgress();
        Publish(new ZoneLoginRewardCalendarClaimedEvent(day, entry.Reward));
    }

    /// <summary>Starts the calendar again. It keeps these entries until its end, even if the design changes.</summary>
    private ZoneLoginRewardCalendarState ResetProgress(ZoneLoginRewardCalendarState state) =>
        state with { LastClaimedRewardDay = 0, ActiveConfig = new() { Entries = [.. Design.LoginRewardCalendarConfig.Entries ?? []] } };

    private static bool IsRunBroken(ZoneLoginRewardCalendarState state, DateTime now) =>
        IsNextEntryPaid(state) && now > MidnightAfter(state.LastClaimedRewardTime).AddDays(1);

    private static bool IsNextEntryPaid(ZoneLoginRewardCalendarState state) =>
        state.ActiveConfig.Entries?.ElementAtOrDefault(state.LastClaimedRewardDay).PremiumCost > 0;

    private static DateTime MidnightAfter(DateTime time) => time.AddDays(1).Date;

    private sealed record Info(IReadOnlyList<ZoneLoginRewardCalendarEntryConfig>? Entries, DateTime NextMidNight) : ILoginRewardInfo
    {
        public int CurrentRewardIndex { get; init; }

        public bool IsCurrentRewardClaimed { get; init; }

        public bool HasUnclaimedPremiumReward { get; init; }

        public bool HasReward => Entries == null || !IsCurrentRewardClaimed;
    }
}
