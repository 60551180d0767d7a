/*
 * The time in _shownUntil controls when the calendar is rebuilt. Update checks it while the view
 * is open and does nothing until the current time has passed it. Opening the view and a claimed
 * event reset it to the earliest date, which forces a rebuild, and UpdateView then moves it to the
 * next midnight.
 */
using DayState = Pallmere.Game.Shop.LoginRewardEntryView.State;

namespace Pallmere.Game.Shop;

/// <summary>The calendar of daily gifts. It is updated after a claim and at midnight.</summary>
public sealed class LoginRewardMainView : GameUiView, IUpdate
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Template NormalRewardPrefab = null!;
    [UiRef] public Template SpecialRewardPrefab = null!;
    [UiRef] public SceneObject RewardsContainer = null!;
    [UiRef] public SceneObject InfoText = null!;
    [UiRef] public SceneObject TimerContainer = null!;
    [UiRef] public TimerWithColor Timer = null!;
    [UiRef] public LoginRewardMilestonesView Milestones = null!;

    private DateTime _shownUntil;

    public List<LoginRewardEntryView> Entries { get; } = [];

    private DateTime Now => TimeService.GetDateTimeNow();

    public void Update()
    {
        if (IsOpen)
            CheckAndUpdateView();
    }

    protected override void OnOpeningView()
    {
        // The handler only resets the time and leaves the rebuild to a later Update, so the
        // existing entries can still react to the same event and let the reward fly.
        MessageHub.Subscribe<ZoneLoginRewardCalendarClaimedEvent>(_ => _shownUntil = default, this);
        _shownUntil = default;
        CheckAndUpdateView();
        Milestones.Show();
    }

    protected override void OnClosed() => Timer.StopTimerUpdate();

    /// <summary>
    /// If the current index is 2 and unclaimed, entries 0 and 1 are Finish, 3 is Normal, and 2 is
    /// Active at cost 0 or PremiumActive from cost 1. Once claimed, 2 is Finish too.
    /// </summary>
    private static DayState GetState(ILoginRewardInfo info, int index) =>
        index > info.CurrentRewardIndex ? DayState.Normal
        : index < info.CurrentRewardIndex || info.IsCurrentRewardClaimed ? DayState.Finish
        : info.Entries![index].PremiumCost < 1 ? DayState.Active
        : DayState.PremiumActive;

    private ILoginRewardInfo GetInfo() => InfoService.Player.LoginRewardCalendar.GetInfo(Now);

    private void CheckAndUpdateView()
    {
        if (Now <= _shownUntil)
            return;
        if (GetInfo().HasReward)
            MessageHub.Publish(new ZoneOpenLoginRewardAction());
        // The info is read again because handling the published action may have changed it.
        UpdateView(GetInfo());
    }

    private void UpdateView(ILoginRewardInfo info)
    {
        _shownUntil = info.NextMidNight;
        InfoText.ActiveSelf = !info.IsCurrentRewardClaimed;
        TimerContainer.ActiveSelf = info.IsCurrentRewardClaimed;
        // The timer is stopped first, so that one started by an earlier rebuild doesn't go on once
        // the reward is unclaimed again.
        Timer.StopTimerUpdate();
        if (info.IsCurrentRewardClaimed)
            Timer.StartTimerUpdate(() => info.NextMidNight - Now);

        Entries.ForEach(static entry => entry.SceneObject.DestroyNow());
        Entries.Clear();
        foreach (var (index, config) in (info.Entries ?? []).Index())
        {
            var entry = (config.IsSpecial ? SpecialRewardPrefab : NormalRewardPrefab)
                .Instantiate(RewardsContainer)
                .Get<LoginRewardEntryView>()!;
            // The index begins with 0, but the day with 1.
            entry.Initialize(index + 1, config, GetState(info, index), info.NextMidNight);
            Entries.Add(entry);
        }
    }
}
