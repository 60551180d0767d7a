/*
 * Fills the reward widgets from the stage challenge's final reward when the tooltip receives its
 * data.
 */
namespace Pallmere.Game.Ui;

public sealed class StageChallengeFinalRewardTooltipView : GameTooltipView
{
    [UiRef] public ImageWithNumber[] Rewards = [];

    protected override void Fill() => ShowRewards(Rewards, Stage.StageChallenge.GetFinalReward());
}
