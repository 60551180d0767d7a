/*
 * Holds the summary's widgets, which MazeEventEndScreenView fills; has no logic itself.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventEndSummary : Component
{
    [UiRef] public PlayerVisualizationView PlayerVisualizationView = null!;
    [UiRef] public EventRewardListView ClaimableRankingRewardsPanel = null!;
}
