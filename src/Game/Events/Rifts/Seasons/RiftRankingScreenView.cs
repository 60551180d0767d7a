namespace Pallmere.Game.Events;

/// <summary>Shows the rankings of the current season. The tab inside it fills itself.</summary>
public sealed class RiftRankingScreenView : EventScreenView
{
    [UiRef] public TimerWithColor RiftSeasonEndTimer = null!;

    protected override void OnOpeningView() =>
        RiftSeasonEndTimer.StartTimerUpdate(() => TimeSpan.FromSeconds(Player.RiftInfo.GetSecondsUntilNextRiftSeason(Now)));

    protected override void OnClosingView() => RiftSeasonEndTimer.StopTimerUpdate();
}
