namespace Pallmere.Game.Story;

public sealed class StageStarRatingHUD : StageMilestonesHUD
{
    [UiRef] public SceneObject[] StarFills = [];

    protected override void UpdateProgress()
    {
        base.UpdateProgress();
        foreach (var (i, star) in StarFills.Index())
            star.ActiveSelf = i < Milestones.GetStarProgress(InfoService.Player.Stage.CurrentStage);
    }
}
