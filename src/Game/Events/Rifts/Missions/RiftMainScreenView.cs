namespace Pallmere.Game.Events;

public sealed class RiftMainScreenView : GameUiView
{
    [UiRef] public RiftMainScreenMissionsTabView MissionsTab = null!;
    [UiRef] public RiftRankingBadgeView RankingBadge = null!;

    public override void SetInitialData(IUiData? data) => MissionsTab.SetInitialData();

    protected override void OnOpeningView() => RankingBadge.StartUpdatingRankingBadge();

    protected override void OnClosingView() => RankingBadge.StopUpdatingRankingBadge();
}
