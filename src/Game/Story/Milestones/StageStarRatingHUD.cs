namespace Pallmere.Game.Story;

public sealed class StageStarRatingHUD : StageMilestonesHUD
{
    [UiRef] public SceneObject[] StarFills = [];

    /// <summary>On a stage with a final reward, the button with the flag shows the same.</summary>
    protected override bool ShowsAdvance => Milestones.GetFinalRewards(InfoService.Player.Stage.CurrentStage).Count == 0;

    protected override void UpdateProgress()
    {
        base.UpdateProgress();
        foreach (var (i, star) in StarFills.Index())
            star.ActiveSelf = i < Milestones.GetStarProgress(InfoService.Player.Stage.CurrentStage);
    }
}
