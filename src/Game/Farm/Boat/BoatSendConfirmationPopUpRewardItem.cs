namespace Pallmere.Game.Farm;

public sealed class BoatSendConfirmationPopUpRewardItem : Component
{
    private const float CompleteTierAlpha = 1;
    private const float IncompleteTierAlpha = 0.5f;

    [UiRef] public SceneObject LockedStatusImage = null!;
    [UiRef] public SceneObject UnlockedStatusImage = null!;
    [UiRef] public SceneObject UnlockedBackground = null!;
    [UiRef] public RewardItem[] Rewards = [];
    [UiRef] public CanvasGroup DisabledCanvasRewards = null!;

    public void SetData(IReadOnlyList<ZoneIntData> rewards, bool tierComplete)
    {
        LockedStatusImage.ActiveSelf = !tierComplete;
        UnlockedStatusImage.ActiveSelf = tierComplete;
        UnlockedBackground.ActiveSelf = tierComplete;
        DisabledCanvasRewards.Alpha = tierComplete ? CompleteTierAlpha : IncompleteTierAlpha;
        RewardItem.ShowAll(Rewards, rewards);
    }
}
