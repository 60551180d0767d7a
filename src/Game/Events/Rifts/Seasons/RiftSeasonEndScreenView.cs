/*
 * Opens either with the results or with a waiting panel, depending on whether the end ranking is
 * known. In the second case a message about the ranking leads to the same ShowEventEnd. The close
 * buttons share one handler, which publishes the action that finishes the season before it closes
 * the view.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the places and rewards of a season that has ended. Closing it in any way pays the rewards and finishes the season.
/// </summary>
public sealed class RiftSeasonEndScreenView : EventScreenView
{
    [Install] public INetworkService NetworkService = null!;
    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public Button ClaimRewardButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Label RiftPointsText = null!;
    [UiRef] public SceneObject WaitingForRankingPanel = null!;
    [UiRef] public SceneObject ResultPanel = null!;
    [UiRef] public RiftPlaceView RankingBadge = null!;
    [UiRef] public RiftPlaceView GlobalRankingBadge = null!;
    [UiRef] public RiftPlaceView TeamRankingBadge = null!;
    [UiRef] public EventRewardListView ClaimableRewardsPanel = null!;

    private IZoneRiftInfo Rifts => Player.RiftInfo;

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(CloseScreenAndEndEvent));

    protected override void OnOpeningView()
    {
        RiftPointsText.Text = $"{Rifts.GetRiftPoints()}";
        if (!Rifts.IsMissingSeasonEndRanking())
        {
            ShowEventEnd();
            return;
        }

        WaitingForRankingPanel.ActiveSelf = true;
        ResultPanel.ActiveSelf = false;
        // With the season over and the ranking missing, closing has to wait. Before the season's
        // end there is nothing to finish, so the buttons work.
        SetCloseButtonsEnabled(!Rifts.HasActiveSeasonEnded(Now));
        MessageHub.Subscribe<ZoneRiftSeasonEndRankingDeterminedEvent>(_ => ShowEventEnd(), this);
    }

    private void ShowEventEnd()
    {
        WaitingForRankingPanel.ActiveSelf = false;
        ResultPanel.ActiveSelf = true;
        // A player without points gets -1, which the badge shows as no place. Otherwise ranks
        // count from 0, so rank 4 is shown as place 5.
        foreach (var badge in new[] { RankingBadge, GlobalRankingBadge })
            badge.Show(Rifts.GetRiftPoints() < 1 ? -1 : Rifts.GetEndRanking(badge.RankingType) + 1);
        TeamRankingBadge.SceneObject.ActiveSelf = InfoService.Server.GuildInfo.IsInGuild() && !NetworkService.PermanentlyOffline;
        if (TeamRankingBadge.SceneObject.ActiveSelf)
            TeamRankingBadge.Show(Rifts.GetEndRanking(EventRankingType.Team) + 1);

        var rewards = Rifts.GetRiftSeasonEndRewards(Now);
        ClaimableRewardsPanel.Show(rewards);
        // Exactly one of these two buttons is visible, depending on whether there is a reward to
        // claim.
        ClaimRewardButton.SceneObject.ActiveSelf = rewards.Count > 0;
        CloseButton.SceneObject.ActiveSelf = rewards.Count == 0;
        SetCloseButtonsEnabled(true);
    }

    private void SetCloseButtonsEnabled(bool isEnabled) => Array.ForEach(CloseButtons, button => button.Interactable = isEnabled);

    private void CloseScreenAndEndEvent()
    {
        if (Rifts.HasActiveSeasonEnded(Now))
        {
            // The season can end while the screen is open with its buttons enabled, so the ranking
            // is checked again here. Without it, the click has no effect.
            if (Rifts.IsMissingSeasonEndRanking())
                return;
            MessageHub.Publish(new ZoneFinishActiveRiftSeasonAction());
        }

        CloseView();
    }
}
