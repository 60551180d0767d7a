/*
 * Fills the maze's end screen with the player's figure and two separate reward lists, and finishes
 * the event through an action.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public MazeEventEndSummary Summary = null!;

    protected override Key EventType => Key.MazeEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.MazeEvents.GetEventEndRewardsAfterConversion(Now, false);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishMazeEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneMazeEventEndRankingDeterminedEvent>();

    protected override void OnOpeningView()
    {
        Summary.PlayerVisualizationView.OpenView(Player.Customization.Customization);
        // Empties the ranking list, so that nothing from an earlier opening shows while the end
        // ranking is awaited.
        Summary.ClaimableRankingRewardsPanel.Show([]);
        base.OnOpeningView();
    }

    protected override void ShowEventEnd()
    {
        base.ShowEventEnd();
        // Ranking rewards are left out here because the summary lists them; otherwise they would
        // show twice.
        Window.ClaimableRewardsPanel.Show(Player.MazeEvents.GetEventEndRewardsAfterConversion(Now, excludeRankingRewards: true));
        Summary.ClaimableRankingRewardsPanel.Show(Player.MazeEvents.GetUncollectedRankingRewards());
    }
}
