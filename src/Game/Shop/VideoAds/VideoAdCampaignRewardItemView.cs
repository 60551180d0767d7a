/*
 * Shows one reward of a campaign row.
 */
namespace Pallmere.Game.Shop;

public sealed class VideoAdCampaignRewardItemView : Component
{
    [UiRef] public RewardImageWithTooltip Reward = null!;
    [UiRef] public Animator Animator = null!;

    public void Set(ZoneIntData reward, bool isEarned, bool isLocked)
    {
        Reward.Set(reward);
        // Earned wins over locked: both flags give 1, neither gives 0.
        Animator.SetInteger("States", isEarned ? 1 : isLocked ? 2 : 0);
    }
}
