/*
 * Presents a reward either straight away or behind a chest that waits for a click. The base class
 * calls Present while opening; with a chest, it passes the first click on to OpenContainer, and
 * both routes end in TransitionToNormalState, which creates the cards and turns them over. When
 * the screen closes, SendOff adds the flying star before the callback runs.
 */
namespace Pallmere.Game.Goods;

/// <summary>Shows all rewards at once. They may come out of a chest, which a click opens.</summary>
public sealed class RewardScreenView : RewardCardsView
{
    [UiRef] public AnimatorLight RootAnimator = null!;
    [UiRef] public SceneObject RewardContainer = null!;
    [UiRef] public ZoneTypeImage RewardContainerImage = null!;
    [UiRef] public SceneObject StarEffectGroup = null!;
    public AudioContainer? OpenContainerSound;
    public AudioContainer? RewardSound;

    protected override void Present(RewardScreenViewData data)
    {
        StarEffectGroup.ActiveSelf = data.ShowStar;
        if (data.RewardContainer == Key.None)
        {
            TransitionToNormalState();
            return;
        }

        RewardContainer.ActiveSelf = true;
        RewardContainerImage.ZoneType = data.RewardContainer;
        RootAnimator.SetAnimationStateImmediately("ShowRewardContainer");
        RootAnimator.AnimationState = "RewardPending";
    }

    protected override void OpenContainer()
    {
        AudioService.PlayAudio(OpenContainerSound, 0, AudioChannel.Effects);
        TransitionToNormalState();
    }

    protected override void SendOff(RewardScreenViewData data)
    {
        if (data.ShowStar)
        {
            FlyingResourceUtilities.Spawn(
                [new ZoneIntData(Key.StageMilestoneStarRatingStar, 1)], (Rectangle)ClaimButton.Transform, MessageHub);
        }
    }

    private void TransitionToNormalState()
    {
        RewardContainer.ActiveSelf = false;
        // Has to run before OpenAllRewards, which walks the cards made here. It also activates
        // RewardParent, so the next click claims instead of opening the chest again.
        CreateRewardViews();
        RootAnimator.SetAnimationStateImmediately("NormalReward");
        AudioService.PlayAudio(RewardSound, 0, AudioChannel.Effects);
        OpenAllRewards(skipAnimation: false);
    }
}
