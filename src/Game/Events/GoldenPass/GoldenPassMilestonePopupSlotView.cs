/*
 * Draws one lane of the milestone popup. The popup calls UpdateView for the contents and Show for
 * the state, which leaves at most one of checkmark, claim button and buy button visible.
 */
namespace Pallmere.Game.Events;

public sealed class GoldenPassMilestonePopupSlotView : MultipleShopOfferSlotView
{
    [UiRef] public LocalizedMeshText PassName = null!;
    [UiRef] public LocalizedMeshText AdditionalRewardText = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public SceneObject Checkmark = null!;
    [UiRef] public Animator LockAnimator = null!;
    [UiRef] public RewardImageWithTooltip Reward = null!;

    public void UpdateView(ZoneIntData reward, Key progressType)
    {
        PassName.SetParameters(UiLoca.NameOf(progressType));
        Reward.Set(reward);
    }

    public void Show(MilestoneState state)
    {
        Checkmark.ActiveSelf = state == MilestoneState.Claimed;
        ClaimButton.SceneObject.ActiveSelf = state == MilestoneState.Claimable;
        // A slot may have no buy button, in which case the assignment is skipped.
        BuyButtonView?.SceneObject.ActiveSelf = state == MilestoneState.Purchasable;
        // Claimable and claimed rewards both count as unlocked.
        LockAnimator.SetBool("isUnlocked", state != MilestoneState.Purchasable);
    }

    public void SetAdditionalRewardTextValue(bool visible, int value)
    {
        AdditionalRewardText.SceneObject.ActiveSelf = visible;
        AdditionalRewardText.SetParameters(value);
    }

    /// <summary>
    /// Opens the lock without waiting for the next call of Show, which sets the same parameter from
    /// the new state.
    /// </summary>
    public override void OnPurchaseComplete() => LockAnimator.SetBool("isUnlocked", true);
}
