namespace Pallmere.Game.Shop;

/// <summary>
/// Opens the calendar. The button has a badge while today's gift can be claimed for free, and a clock while it costs diamonds, because such
/// a gift is lost at midnight.
/// </summary>
public sealed class LoginRewardHUDView : FeatureUnlockedGameUiView, IUpdate
{
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public BadgeView BadgeReward = null!;
    [UiRef] public SceneObject BadgeTime = null!;

    private DateTime _nextTimeToCheck;

    public void Update()
    {
        if (IsOpen && Root.ActiveSelf)
            CheckAndUpdate();
    }

    protected override void OnOpeningView()
    {
        ResetView();
        base.OnOpeningView();
    }

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var visible = editor.State("Visible");
        editor.Initial().Transition().Target(visible);
        visible.Entry(CheckAndUpdate);
        visible.EventEffect<ZoneLoginRewardCalendarClaimedEvent>(_ => ResetView());
    }

    private void ResetView() => _nextTimeToCheck = DateTime.MinValue;

    private void CheckAndUpdate()
    {
        if (TimeService.GetDateTimeNow() is var now && now > _nextTimeToCheck)
            RefreshBadges(now);
    }

    private void RefreshBadges(DateTime now)
    {
        var info = InfoService.Player.LoginRewardCalendar.GetInfo(now);
        BadgeTime.ActiveSelf = info.HasUnclaimedPremiumReward;
        BadgeReward.Show(info is { HasReward: true, HasUnclaimedPremiumReward: false });
        _nextTimeToCheck = info.NextMidNight;
    }
}
