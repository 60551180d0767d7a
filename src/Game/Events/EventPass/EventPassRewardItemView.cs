/*
 * Turns the condition of one reward into an animator state and a button that can or can't be
 * clicked. UpdateView derives both from its flags. A click runs ClaimReward, which shows the
 * reward as finished and then calls OnClaim.
 */
namespace Pallmere.Game.Events;

public sealed class EventPassRewardItemView : Component
{
    [UiRef] public RewardImageWithTooltip Reward = null!;
    [UiRef] public Button CollectButton = null!;
    [UiRef] public Animator Animator = null!;

    /// <summary>
    /// The numbers go to the animator as RewardStates, so its transitions depend on them.
    /// </summary>
    public enum AnimatorState
    {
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
        // The lock is checked first: a reached reward without the pass gives ActiveToLocked,
        // whatever canBeClaimed says. Finished remains for a reward that is unlocked and reached
        // but can't be claimed.
        Show(!isUnlocked ? isActive ? AnimatorState.ActiveToLocked : AnimatorState.NormalToLocked
            : !isActive ? AnimatorState.Normal
            : canBeClaimed ? AnimatorState.Active
            : AnimatorState.Finished, canBeClaimed);
    }

    protected override void OnCreated() => CollectButton.Clicked.Add(ClaimReward);

    private void ClaimReward()
    {
        // This comes before the callback, so that a state set by a refresh during OnClaim isn't
        // overwritten.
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
