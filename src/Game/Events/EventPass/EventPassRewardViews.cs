/*
 * Draws the steps of a pass with two cooperating components: a column for the step and an item for
 * each of its rewards. SetReward works out whether the step is reached, whether the pass lane is
 * visible and which item takes the pass reward, and then hands each item its flags and a claim
 * callback. The item turns the flags into an animator state. A click travels the other way, from
 * the item's button through OnClaim to the callback given to the column.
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
        // The comparison includes the last unlocked step itself: with index 0 unlocked, step 0 is
        // reached and step 1 isn't.
        var isReached = lastUnlockedIndex >= rewardInfo.RewardIndex;
        var showsPass = ShopService.ShowsPassLane(hasPass);
        Get<LayoutItem>()!.Height = showsPass ? HeightOfBothLanes : HeightOfOneLane;
        GoldenMilestoneReward.SceneObject.ActiveSelf = showsPass && rewardInfo.IsMilestoneReward;
        PremiumReward.SceneObject.ActiveSelf = showsPass && !rewardInfo.IsMilestoneReward;
        Show(FreeReward, rewardInfo.NormalReward, isFree: true);
        // Only the item that fits the step is filled. The other keeps its earlier contents, which
        // is harmless because it was deactivated above.
        Show(rewardInfo.IsMilestoneReward ? GoldenMilestoneReward : PremiumReward, rewardInfo.PassReward, isFree: false);

        void Show(EventPassRewardItemView item, ZoneIntData reward, bool isFree)
        {
            var canBeClaimed = InfoService.Player.EventPassEvents.CanRewardBeClaimed(eventPassId, rewardInfo.EntityId, isFree);
            item.UpdateView(reward, isReached, canBeClaimed, isUnlocked: isFree || hasPass);
            // The flag is bound here, so the item needn't know its lane. Assigning instead of
            // adding drops the callback of a reward shown earlier.
            item.OnClaim = () => claim(isFree);
        }
    }
}

/// <summary>
/// Holds no reward data of its own beyond the state and the callback, so UpdateView has to be
/// called again whenever progress, claims or the lock change.
/// </summary>
public sealed class EventPassRewardItemView : Component
{
    [UiRef] public RewardImageWithTooltip Reward = null!;
    [UiRef] public Button CollectButton = null!;
    [UiRef] public Animator Animator = null!;

    public enum AnimatorState
    {
        /// <summary>
        /// These values are cast to int for the animator, so renumbering them would break its
        /// transitions.
        /// </summary>
        Normal = 1,
        Active = 2,
        Finished = 3,
        NormalToLocked = 4,
        ActiveToLocked = 5,
    }

    public Action? OnClaim { get; set; }

    public AnimatorState State { get; private set; }

    /// <param name="isActive">Whether the player's progress has reached the reward.</param>
    public void UpdateView(ZoneIntData reward, bool isActive, bool canBeClaimed, bool isUnlocked)
    {
        Reward.Set(reward);
        // Unlocked, reached and claimable gives Active; the same reward after its claim gives
        // Finished; unlocked but not reached gives Normal.
        Show(!isUnlocked ? isActive ? AnimatorState.ActiveToLocked : AnimatorState.NormalToLocked
            : !isActive ? AnimatorState.Normal
            : canBeClaimed ? AnimatorState.Active
            : AnimatorState.Finished, canBeClaimed);
    }

    protected override void OnCreated() => CollectButton.Clicked.Add(ClaimReward);

    private void ClaimReward()
    {
        // The button is disabled before the callback runs, so a second click can't claim again
        // while the claim is being handled.
        Show(AnimatorState.Finished, canBeClaimed: false);
        OnClaim?.Invoke();
    }

    private void Show(AnimatorState state, bool canBeClaimed)
    {
        State = state;
        CollectButton.Interactable = canBeClaimed;
        Animator.SetInteger("RewardStates", (int)state);
    }
}
