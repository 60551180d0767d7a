namespace Pallmere.Game.Events;

/// <summary>Shows the building that the event gives, growing into view.</summary>
[Spare]
public sealed class ChestEventSpecialRewardScreenView : EventScreenView
{
    [UiRef] public Animator Animator = null!;
    [UiRef] public RewardImageWithTooltip RewardSlot = null!;

    protected override void OnOpeningView()
    {
        if (Player.ChestEvents.HasActiveEvent())
            RewardSlot.Set(Player.ChestEvents.GetActiveEventConfig().UpgradableEventBuilding, 1);
        Animator.SetBool("Show", true);
    }
}
