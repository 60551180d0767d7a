/*
 * Fills a column with the free reward and the pass reward of one step. The pass reward goes to the
 * golden item for a milestone and to the premium item otherwise, and neither is visible while the
 * pass lane is hidden. A click on an item comes back through its OnClaim to the claim callback,
 * which learns from the flag which of the two rewards is meant.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows one step of a pass.</summary>
public sealed class EventPassRewardColumnView : Component
{
    private const float HeightOfBothLanes = 664, HeightOfOneLane = 380;

    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;
    [UiRef] public EventPassRewardItemView FreeReward = null!;
    [UiRef] public EventPassRewardItemView PremiumReward = null!;
    [UiRef] public EventPassRewardItemView GoldenMilestoneReward = null!;

    /// <param name="claim">Claims a reward. Its parameter tells whether it is the free one.</param>
    public void SetReward(EntityId eventPassId, ZoneEventPassRewardInfo rewardInfo, bool hasPass, int lastUnlockedIndex, Action<bool> claim)
    {
        // If the last unlocked index is 3, the steps 0 to 3 are reached and step 4 isn't.
        var isReached = lastUnlockedIndex >= rewardInfo.RewardIndex;
        var showsPass = ShopService.ShowsPassLane(hasPass);
        Get<LayoutItem>()!.Height = showsPass ? HeightOfBothLanes : HeightOfOneLane;
        GoldenMilestoneReward.SceneObject.ActiveSelf = showsPass && rewardInfo.IsMilestoneReward;
        PremiumReward.SceneObject.ActiveSelf = showsPass && !rewardInfo.IsMilestoneReward;
        Show(FreeReward, rewardInfo.NormalReward, isFree: true);
        Show(rewardInfo.IsMilestoneReward ? GoldenMilestoneReward : PremiumReward, rewardInfo.PassReward, isFree: false);

        void Show(EventPassRewardItemView item, ZoneIntData reward, bool isFree)
        {
            var canBeClaimed = InfoService.Player.EventPassEvents.CanRewardBeClaimed(eventPassId, rewardInfo.EntityId, isFree);
            item.UpdateView(reward, isReached, canBeClaimed, isUnlocked: isFree || hasPass);
            // Replaced on each call, so a column that is filled again claims the reward it shows
            // now and not the earlier one.
            item.OnClaim = () => claim(isFree);
        }
    }
}
