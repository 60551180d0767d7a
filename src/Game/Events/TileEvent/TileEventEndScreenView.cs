/*
 * Supplies what the shared end screen needs for this event: its key, the converted rewards, the
 * finish message and the event that reports the final ranking. When the view opens, the summary is
 * filled before the base class continues.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public TileEventEndSummary Summary = null!;

    protected override Key EventType => Key.TileEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.TileEvents.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishTileEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneTileEventEndRankingDeterminedEvent>();

    protected override void OnOpeningView()
    {
        Summary.PlayerVisualizationView.OpenView(Player.Customization.Customization);
        var errands = Player.TileEvents.GetMissionsInfo(Now);
        // Missions that are done but not claimed count as completed too: 4 claimed and 2 claimable
        // ones show as 6.
        var unclaimed = errands.ActiveMissions.Count(errand => Player.TileEvents.IsMissionClaimable(errand.Mission));
        Summary.Show(Player.TileEvents.GetCompletedStageCount(), errands.ClaimedMissionsAmount + unclaimed);
        base.OnOpeningView();
    }
}
