/*
 * Rebuilds the pooled markers on each Show call, placing every threshold at its share of the
 * stage's total points.
 */
namespace Pallmere.Game.Story;

/// <summary>Adds a marker for each threshold of the current stage to a bar.</summary>
public sealed class StageMilestoneMarkers : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public UiPooledItemsHandler Pool = null!;

    public void Show()
    {
        var milestones = InfoService.Stage.StageMilestones;
        var stage = InfoService.Player.Stage.CurrentStage;
        // At least 1, so that a stage without points isn't divided by zero. A threshold of 50 out
        // of 200 points lands at 0.25.
        var total = (float)Math.Max(1, milestones.GetTotalPoints(stage));
        Pool.DespawnAll();
        foreach (var (index, threshold) in milestones.GetThresholds(stage).Index())
            Pool.Spawn<StageMilestoneRewardView>().SetInitialData(index, threshold, threshold.Points / total);
    }
}
