namespace Pallmere.Game.Events;

/// <summary>The rankings of the running season. The shared tab in it fills itself.</summary>
public sealed class RiftRankingScreenView : EventScreenView
{
    [UiRef] public TimerWithColor RiftSeasonEndTimer = null!;

    protected override void OnOpeningView() =>
        RiftSeasonEndTimer.StartTimerUpdate(() => TimeSpan.FromSeconds(Player.RiftInfo.GetSecondsUntilNextRiftSeason(Now)));

    protected override void OnClosingView() => RiftSeasonEndTimer.StopTimerUpdate();
}
