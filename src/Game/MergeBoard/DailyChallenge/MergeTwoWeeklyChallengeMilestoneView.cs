/*
 * Draws one weekly prize with the points it needs; a claimed one is faded and ticked, and both are
 * reset for an unclaimed one because markers are reused.
 */
namespace Pallmere.Game.MergeBoard;

public sealed class MergeTwoWeeklyChallengeMilestoneView : Component
{
    [UiRef] public ImageWithNumber Reward = null!;
    [UiRef] public CanvasGroup RewardCanvasGroup = null!;
    [UiRef] public Label ProgressRequirementText = null!;
    [UiRef] public SceneObject CompletedTick = null!;

    public float RewardClaimedAlpha = 0.5f;

    public void UpdateView(WeeklyChallengeMilestone milestone, bool isClaimed)
    {
        Reward.Set(milestone.Reward);
        ProgressRequirementText.Text = $"{milestone.RequiredProgressPoints}";
        RewardCanvasGroup.Alpha = isClaimed ? RewardClaimedAlpha : 1;
        CompletedTick.ActiveSelf = isClaimed;
    }
}
