namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>Waits for the reward screen and claims its cards when all of them are visible.</summary>
    public IEnumerator ClaimRewards()
    {
        yield return UntilOpen<RewardScreenView>();
        // Otherwise the key would close the tooltip of a reward.
        Robot.Move(1, 1);
        yield return Wait(2);
        yield return Escape();
        yield return UntilClosed<RewardScreenView>();
        yield return Wait(0.3f);
    }
}
